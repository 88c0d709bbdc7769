using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Mobbi.Tottle.Update2024;
using static Mobbi.Props.HoldPosition;
using Floating = Mobbi.Tottle.States.Update2024.FloatWithBalloonState;

namespace Toybox.Framework.Tests;

public sealed class HeldBalloonTests : BalloonFigureFixture
{
    [Fact]
    public void Figure_lifts_an_arm_for_one_balloon_and_lowers_it_afterwards()
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        leo.Hand(LeftHand).Attach(red);
        play.Wait(.3f);
        Assert.Equal("IdleWithBalloon", leo.StateName());
        Assert.Equal((1, 0), leo.GetArmLifts());

        red.Detach();
        Assert.Equal("Idle", leo.StateName());

        play.Wait(.3f);
        Assert.Equal((0, 0), leo.GetArmLifts());
    }

    [Fact]
    public void Figure_stays_on_the_finger_when_one_of_its_balloons_is_taken_away()
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        leo.Hand(LeftHand).Attach(red);

        AssertStaysOnFingerWithoutBalloon(leo);
    }

    [Fact]
    public void Updated_figure_stays_on_the_finger_when_one_of_its_balloons_is_taken_away()
    {
        var leo = AddFigure<BalloonHoldingBehaviorUpdate2024>();
        leo.Hand(LeftHand).Attach(red);
        leo.Require<BalloonHoldingBehaviorUpdate2024>().AddHeldBalloon(red.Require<Balloon>());

        AssertStaysOnFingerWithoutBalloon(leo);
    }

    [Theory]
    [InlineData(1, "FallingWithBalloon")]
    [InlineData(2, "FloatWithBalloon")]
    public void Reserved_balloons_also_reach_a_figure_that_is_dragged(int balloons, string expectedState)
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        var gifts = new[] { (red, leo.Hand(LeftHand)), (blue, leo.Hand(RightHand)) }[..balloons];

        foreach (var (balloon, hand) in gifts) hand.ReserveFor(balloon);
        var finger = play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(-2, 2.6f), seconds: .3f);
        foreach (var (balloon, hand) in gifts) hand.Attach(balloon);
        finger.MoveTo(FlatTestScene.PixelAt(1, 2.6f), seconds: .3f);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), leo.Transform.Position), .3f);
        Assert.Equal((1, balloons - 1), leo.GetArmLifts());

        finger.Lift();
        Assert.Equal(expectedState, leo.StateName());
    }

    [Fact]
    public void Balloon_states_require_a_balloon_holding_behaviour()
    {
        var leo = TestFigures.Create<MobbiTottle>(name: "Leo");
        leo.Transform.Position = new(0, 2, 0);

        var log = new LogRecorder();
        leo.TrySetState(new FloatWithBalloonState());
        leo.TrySetState(new Floating());
        Assert.Equal(Enumerable.Repeat("Balloon holding states require a balloon holding behavior", 2), log.Lines);
        Assert.IsType<FallingState>(leo.CurrentState!.Update(0));
    }

    [Fact]
    public void Balloon_counts_only_after_the_finger_has_released_it()
    {
        var leo = AddSittingFigure();
        var holder = leo.Require<BalloonHoldingBehaviorUpdate2024>();
        play.Drag("Red", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);
        Assert.Equal(1, holder.NumBalloonsHeld);
        Assert.Equal("Idle", leo.StateName());

        play.Tap("Leo").WaitUntil(() => leo.IsIdle).Touch("Blue").MoveTo("RightHand").Wait(.3f);

        Assert.Equal(2, leo.NumPropsHeld);
        Assert.Equal(1, holder.NumBalloonsHeld);
        Assert.True(leo.IsAttached);
    }

    [Fact]
    public void Second_balloon_lifts_the_figure_off_its_seat_when_the_finger_releases_it()
    {
        var leo = AddSittingFigure();
        leo.Require<BalloonHoldingBehaviorUpdate2024>().OnFloatBegin += _ => events.Add("up");
        play.Drag("Red", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);

        play.Touch("Blue").MoveTo("RightHand").Wait(.3f).Lift();

        Assert.True(leo.CurrentState is Floating);
        Assert.False(leo.IsAttached);
        Assert.Equal(["up"], events);
    }

    // Removes the red balloon from a figure that is being dragged, and asserts that the figure stays on the finger.
    void AssertStaysOnFingerWithoutBalloon(MobbiTottle leo)
    {
        var finger = play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(-2, 2.6f), seconds: .3f);
        red.Detach();
        finger.MoveTo(FlatTestScene.PixelAt(1, 2.6f), seconds: .3f);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), leo.Transform.Position), .3f);

        finger.Lift();
        Assert.Equal("Falling", leo.StateName());
    }

    MobbiTottle AddSittingFigure()
    {
        var leo = AddFigure<BalloonHoldingBehaviorUpdate2024>();
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0, y: .5f));
        return leo;
    }
}
