using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalTests
{
    sealed class Owl : Animal
    {
        public int blinks;
        public int visibleEvents;
        public int invisibleEvents;

        public override void BlinkEyes()
        {
            base.BlinkEyes();
            blinks++;
        }

        protected override void OnBecomeVisible() => visibleEvents++;

        protected override void OnBecomeInvisible() => invisibleEvents++;
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Animal_accelerates_on_its_way_to_a_target_and_brakes_at_the_end()
    {
        var pony = TestCharacters.Add<Animal>("Pony", x: -3);
        int arrivals = 0;
        float maxSpeed = 0;

        pony.WalkTo(new(3, 0, 0), () => arrivals++);
        play.WaitUntil(() =>
        {
            maxSpeed = MathF.Max(maxSpeed, pony.CurrentWalkSpeed);
            return arrivals > 0;
        }, timeout: 8);
        Assert.Equal(2, maxSpeed);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.Equal(3, pony.Transform.Position.X, .05f);

        // A point straight above counts as reached.
        pony.WalkTo(pony.Transform.Position + Vector3.UnitY, () => arrivals++);
        Assert.Equal(2, arrivals);
    }

    [Fact]
    public void Stopped_walk_never_arrives()
    {
        var pony = TestCharacters.Add<Animal>("Pony", x: 3);
        int arrivals = 0;
        pony.WalkTo(new(-3, 0, 0), () => arrivals++);
        play.Wait(1);
        pony.WalkTo(new(5, 0, 0), () => arrivals++);
        play.Wait(1);
        Assert.True(pony.IsWalking());

        pony.StopWalking();
        play.Wait(5);
        Assert.Equal(0, arrivals);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.True(pony.IsIdle());
    }

    [Fact]
    public void Neck_turns_to_the_object_of_interest_and_a_wide_turn_causes_a_blink()
    {
        var owl =
            TestCharacters.Add<Owl>("Owl", configure: owl => owl.neckSegments = [owl.Object.AddChild("Neck", new(0, 1, 0)).Transform]);
        var neck = owl.neckSegments[0];
        var target = new SceneObject(name: "Mouse").Transform;
        target.Position = owl.Transform.PointToWorld(new(5, 1, .5f));

        play.Wait(1.5f);
        owl.blinks = 0;
        owl.ObjectOfInterest = target;
        play.Wait(.1f);
        Assert.Equal(1, owl.blinks);

        play.Wait(1.4f);
        float expectedNeckAngle = float.RadiansToDegrees(MathF.Atan2(5, .5f));
        Assert.Equal(expectedNeckAngle, Angle.Between(owl.Transform.Forward, neck.Forward), 1f);

        // A walking animal looks ahead.
        owl.WalkTo(new(20, 0, 0));
        play.Wait(.5f);
        Assert.Equal(0, Angle.Between(owl.Transform.Forward, neck.Forward), 1f);
    }

    [Fact]
    public void Animal_knows_whether_it_is_visible()
    {
        var owl = TestCharacters.Add<Owl>("Owl");
        play.Wait(.1f);
        Assert.True(owl.IsVisible);
        Assert.Equal(1, owl.visibleEvents);
        Assert.Equal(0, owl.invisibleEvents);

        owl.Transform.Position = new(30, 0, 0);
        play.Wait(.1f);
        Assert.False(owl.IsVisible);
        Assert.Equal(1, owl.visibleEvents);
        Assert.Equal(1, owl.invisibleEvents);
    }
}
