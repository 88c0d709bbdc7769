using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalTests
{
    sealed class Owl : Animal
    {
        public int blinks;
        public int seen;

        public override void BlinkEyes()
        {
            base.BlinkEyes();
            blinks++;
        }

        protected override void OnBecomeVisible() => seen++;

        protected override void OnBecomeInvisible() => seen = -seen;
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void It_walks_to_a_place_with_a_run_up_and_brakes()
    {
        var pony = Farm.Add<Animal>("Pony", x: -3);
        int arrivals = 0;
        float fastest = 0;
        pony.WalkTo(new(3, 0, 0), () => arrivals++);
        play.WaitUntil(() =>
        {
            fastest = MathF.Max(fastest, pony.CurrentWalkSpeed);
            return arrivals > 0;
        }, 8);
        Assert.Equal(2, fastest);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.Equal(3, pony.Transform.Position.X, .05f);

        // Straight above it there is nothing to walk.
        pony.WalkTo(pony.Transform.Position + Vector3.UnitY, () => arrivals++);
        Assert.Equal(2, arrivals);

        pony.WalkTo(new(-3, 0, 0), () => arrivals++);
        play.Wait(1);
        pony.WalkTo(new(5, 0, 0), () => arrivals++);
        play.Wait(1);
        Assert.True(pony.IsWalking());
        pony.StopWalking();
        play.Wait(5);
        Assert.Equal(2, arrivals);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.True(pony.IsIdle());
    }

    [Fact]
    public void Its_neck_turns_to_what_interests_it_and_a_long_way_makes_it_blink()
    {
        Transform? neck = null;
        var owl = Farm.Add<Owl>("Owl", configure: owl => owl.neckSegments = [neck = owl.Object.AddChild("Neck", new(0, 1, 0)).Transform]);
        var target = new SceneObject("Mouse").Transform;
        target.Position = owl.Transform.PointToWorld(new(5, 1, .5f));
        play.Wait(1.5f);
        owl.blinks = 0;
        owl.ObjectOfInterest = target;
        play.Wait(.1f);
        Assert.Equal(1, owl.blinks);
        play.Wait(1.4f);
        Assert.Equal(84.3f, Angle.Between(owl.Transform.Forward, neck!.Forward), 1f);

        // Who walks looks ahead.
        owl.WalkTo(new(20, 0, 0));
        play.Wait(.5f);
        Assert.Equal(0, Angle.Between(owl.Transform.Forward, neck.Forward), 1f);
    }

    [Fact]
    public void It_knows_whether_it_is_in_the_picture()
    {
        var owl = Farm.Add<Owl>("Owl");
        play.Wait(.1f);
        Assert.True(owl.IsVisible);
        Assert.Equal(1, owl.seen);
        owl.Transform.Position = new(30, 0, 0);
        play.Wait(.1f);
        Assert.False(owl.IsVisible);
        Assert.Equal(-1, owl.seen);
    }
}
