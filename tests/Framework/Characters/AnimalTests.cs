using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalTests
{
    static readonly Vector3 mouseOffset = new(5, 1, .5f);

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

        Assert.Equal(1, arrivals);
        Assert.Equal(2, maxSpeed);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.Equal(3, pony.Transform.Position.X, .05f);
    }

    [Fact]
    public void Point_straight_above_an_animal_counts_as_reached()
    {
        var pony = TestCharacters.Add<Animal>("Pony");
        bool hasArrived = false;
        play.Wait(Time.FrameSeconds);

        pony.WalkTo(pony.Transform.Position + Vector3.UnitY, () => hasArrived = true);

        Assert.True(hasArrived);
    }

    [Fact]
    public void Wide_turn_of_the_neck_causes_a_blink()
    {
        var owl = AddOwlWithNeck();
        owl.blinks = 0;

        owl.ObjectOfInterest = AddMouse(owl);
        play.Wait(.1f);

        Assert.Equal(1, owl.blinks);
    }

    [Fact]
    public void Neck_turns_to_the_object_of_interest()
    {
        var owl = AddOwlWithNeck();

        owl.ObjectOfInterest = AddMouse(owl);
        play.Wait(1.5f);

        float expectedNeckAngle = float.RadiansToDegrees(MathF.Atan2(mouseOffset.X, mouseOffset.Z));
        Assert.Equal(expectedNeckAngle, GetNeckAngle(owl), 1f);
    }

    [Fact]
    public void Walking_animal_looks_ahead()
    {
        var owl = AddOwlWithNeck();
        owl.ObjectOfInterest = AddMouse(owl);
        play.Wait(1.5f);

        owl.WalkTo(new(20, 0, 0));
        play.Wait(.5f);

        Assert.Equal(0, GetNeckAngle(owl), 1f);
    }

    [Fact]
    public void Animal_knows_whether_it_is_visible()
    {
        var owl = TestCharacters.Add<Owl>("Owl");
        play.Wait(.1f);
        Assert.True(owl.IsVisible);
        Assert.Equal(["visible"], owl.events);

        owl.Transform.Position = new(30, 0, 0);
        play.Wait(.1f);
        Assert.False(owl.IsVisible);
        Assert.Equal(["visible", "invisible"], owl.events);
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

    Owl AddOwlWithNeck()
    {
        var owl = TestCharacters.Add<Owl>("Owl",
            configure: static owl => owl.neckSegments = [owl.Object.AddChild("Neck", new(0, 1, 0)).Transform]);
        play.Wait(1.5f);
        return owl;
    }

    // Adds a mouse beside an owl.
    static Transform AddMouse(Owl owl)
    {
        var mouse = new SceneObject(name: "Mouse").Transform;
        mouse.Position = owl.Transform.PointToWorld(mouseOffset);
        return mouse;
    }

    // Returns the angle between the directions of the body and the neck, in degrees.
    static float GetNeckAngle(Owl owl) => Angle.Between(owl.Transform.Forward, owl.neckSegments[0].Forward);

    sealed class Owl : Animal
    {
        public int blinks;
        public readonly List<string> events = [];

        public override void BlinkEyes()
        {
            base.BlinkEyes();
            blinks++;
        }

        protected override void OnBecomeVisible() => events.Add("visible");

        protected override void OnBecomeInvisible() => events.Add("invisible");
    }
}
