using Mobbi.AttachPoints;
using Mobbi.Props;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests.Scenery;

public sealed class NightTests
{
    readonly PlaySession play = PlaySession.Open<Camp>();

    sealed class Fire : GrowingFire
    {
        protected override (string Burning, string Blaze, string Bubbling) Sounds => ("campfire_loop", "campfire_blaze", "bubble_loop");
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

    sealed class Camp : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -12), name: "Camera").IsMain = true;
            Add<LightingZone>();
            AddFire();
            AddPot();
            AddSky();
        }

        void AddFire()
        {
            var hearth = Add("Fire").WithBoxCollider(new(1, 1, 1));
            var point = Add("Cook point", new(0, 1, 0)).Add<AttachPoint>();
            hearth.Add<Fire>(fire =>
            {
                fire.flame = new Flame().Instantiate(hearth.Transform).Require<Flicker>();
                fire.smokeParticleSystem = ParticleEffect.Smoke.Instantiate(hearth.Transform).Require<ParticleSystem>();
                fire.potCookPoint = point;
            });
        }

        void AddPot() => Add("Pot", new(3, 0, 0)).WithBoxCollider(new(.5f, .5f, .5f)).Add<BaseProp>();

        void AddSky()
        {
            var star = Add("Star", new(0, 0, 2)).WithBoxCollider(new(1, 1, 1));
            star.IsActive = false;
            star.Add<NightLight>(light => light.visual = star.Add<SpriteRenderer>());
            var sky = Add<StarrySky>(new(-3, 3, 0), name: "Sky");
            sky.template = star.Require<NightLight>();
            sky.box = default;
        }
    }

    [Fact]
    public void Fire_grows_with_each_tap()
    {
        var fire = play.Find<Fire>("Fire");
        Assert.Equal(0, fire.CurrentFireLevel);

        play.Tap("Fire").Wait(1);
        Assert.Equal(.3f, fire.CurrentFireLevel, 3);

        for (int i = 0; i < 4; i++) play.Tap("Fire").Wait(1);
        Assert.Equal(1, fire.CurrentFireLevel);
        Assert.InRange(fire.flame.Transform.LocalScale.Y, .95f, 1.01f);
    }

    [Fact]
    public void Pot_keeps_the_fire_small()
    {
        var fire = play.Find<Fire>("Fire");
        for (int i = 0; i < 5; i++) play.Tap("Fire").Wait(1);
        var pot = play.Find<BaseProp>("Pot");
        pot.AttachToPoint(fire.potCookPoint);
        int smokeParticles = fire.smokeParticleSystem.Count;

        play.Tap("Fire");

        Assert.InRange(fire.smokeParticleSystem.Count, smokeParticles + 3, int.MaxValue);
        Assert.Equal(.1f, fire.CurrentFireLevel, 3);

        pot.Detach();

        Assert.False(fire.flame.Object.IsActive);
    }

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
}
