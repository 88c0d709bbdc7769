using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests.Scenery;

public sealed class NightLightTests
{
    readonly PlaySession play = PlaySession.Open<Night>();

    [Fact]
    public void Star_shines_for_some_seconds_after_a_tap()
    {
        play.Wait(.1f);
        var sky = play.Find<StarrySky>("Sky");
        var star = sky.light;
        Assert.Equal(.25f, star.visual.Colour.Alpha, 2);

        var scale = star.Transform.LocalScale;
        Tap();
        play.Wait(2);
        Assert.Equal(1, star.visual.Colour.Alpha, 2);

        Tap();
        Assert.Equal(1, sky.changes);

        play.Wait(10);
        Assert.Equal(.25f, star.visual.Colour.Alpha, 2);
        Assert.Equal(scale, star.Transform.LocalScale);

        Tap();
        Assert.Equal(2, sky.changes);

        void Tap() => play.Tap("Lit star");
    }

    sealed class StarrySky : NightLights<NightLight>
    {
        public NightLight template = null!;
        public NightLight light = null!;
        public int changes;

        protected override FloatRange Sizes => (.5f, 1);

        protected override NightLight Template => template;

        protected override void OnStarted()
        {
            light = Scatter(Transform.Position);
            light.Object.Name = "Lit star";
        }

        protected override void HandleTap(NightLight light) => changes += light.IsShining ? 0 : 1;
    }

    sealed class Night : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -12), name: "Camera").IsMain = true;
            var star = Add("Star", new(0, 0, 2)).WithBoxCollider(new(1, 1, 1));
            star.IsActive = false;
            star.Add<NightLight>(light => light.visual = star.Add<SpriteRenderer>());
            var sky = Add<StarrySky>(new(-3, 3, 0), name: "Sky");
            sky.template = star.Require<NightLight>();
            sky.box = default;
        }
    }
}
