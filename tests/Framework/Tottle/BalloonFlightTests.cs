using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class BalloonFlightTests : BalloonFigureFixture
{
    [Fact]
    public void Two_balloons_lift_a_figure_off_its_seat()
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        leo.Require<BalloonHoldingBehavior>().OnFloatBegin += _ => events.Add("up");

        GiveTwoBalloonsToSitting(leo);

        Assert.Equal("FloatWithBalloon", leo.StateName());
        Assert.False(leo.IsAttached);
        Assert.Equal(["up"], events);
    }

    [Fact]
    public void Floating_figure_rises_by_one_unit_in_one_and_a_half_seconds()
    {
        const float StartY = 1;
        var leo = AddFigure<BalloonHoldingBehavior>();
        GiveTwoBalloonsToSitting(leo);

        play.Wait(.25f * 1.5f);

        Assert.Equal(StartY + .25f, leo.Transform.Position.Y, .03f);
    }

    [Fact]
    public void Floating_figure_sits_in_the_air_at_its_final_height()
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        GiveTwoBalloonsToSitting(leo);

        play.Wait(5.4f);

        Assert.Equal(1.5f, leo.Transform.Position.Y, .11f);
        Assert.True(leo.IsSitting);
    }

    [Fact]
    public void Floating_figure_that_loses_a_balloon_falls_gently()
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        GiveTwoBalloonsToSitting(leo);
        play.Wait(5.4f);

        blue.Detach();
        Assert.Equal("FallingWithBalloon", leo.StateName());

        // The figure falls at a fifteenth of the usual gravity.
        play.Wait(1);
        Assert.InRange(leo.Transform.Position.Y, .3f, .7f);

        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal("IdleWithBalloon", leo.StateName());
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.False(leo.animator.IsInAir);
    }

    [Theory]
    [InlineData(0, 2, "Falling")]
    [InlineData(0, 0, "TurnToObject")]
    [InlineData(1, 2, "FallingWithBalloon")]
    [InlineData(1, 0, "TurnToObjectWithBalloon")]
    [InlineData(2, 2, "FloatWithBalloon")]
    [InlineData(2, 0, "FloatWithBalloon")]
    public void Released_figure_falls_depending_on_its_balloons(int balloons, float height, string expectedState)
    {
        var leo = AddFigure<BalloonHoldingBehavior>();
        if (balloons > 0) leo.Hand(LeftHand).Attach(red);
        if (balloons > 1) leo.Hand(RightHand).Attach(blue);
        var finger = play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(-2, .6f), seconds: .3f);
        Assert.Equal(balloons > 0 ? "DraggingWithBalloon" : "Dragging", leo.StateName());

        finger.MoveTo(FlatTestScene.PixelAt(-2, height + .6f), seconds: .2f).Lift();
        Assert.Equal(expectedState, leo.StateName());
        Assert.Equal(height, leo.Transform.Position.Y, .2f);
    }

    [Fact]
    public void Figures_that_rise_at_the_same_spot_float_side_by_side_inside_the_view()
    {
        const float MinSpacing = .89f;
        const float MaxX = 5.95f;
        MobbiTottle[] friends = [.. new[] { "Leo", "Mia", "Tom" }.Select(static (name, i) =>
            TestFigures.Create<MobbiTottle>(name, 5.9f + .1f * i,
                configure: static sceneObject => sceneObject.Add<BalloonHoldingBehavior>()))];
        play.Wait(Time.FrameSeconds);
        foreach (var friend in friends) friend.TrySetState(new FloatWithBalloonState());
        play.Wait(8);
        float[] positions = [.. friends.Select(static friend => friend.Transform.Position.X).Order()];
        string message = string.Join(" ", positions);

        Assert.True(positions[1] - positions[0] >= MinSpacing, message);
        Assert.True(positions[2] - positions[1] >= MinSpacing, message);
        Assert.True(positions[2] <= MaxX, message);
    }

    [Fact]
    public void Floating_figure_returns_into_a_narrower_window()
    {
        Screen.Resize(1680, 720);
        new SceneObject(name: "Place").Add<OffscreenRecovery>();
        var leo = AddFigure<BalloonHoldingBehavior>();
        leo.Transform.Position = new(-7.8f, 0, 0);
        leo.Hand(LeftHand).Attach(red);
        leo.Hand(RightHand).Attach(blue);
        play.Wait(5);
        Assert.Equal(-7.8f, leo.Transform.Position.X, .1f);

        Screen.Resize(1280, 720);
        play.Wait(8);

        Assert.InRange(leo.Transform.Position.X, -6, -5);
        Assert.Equal("FloatWithBalloon", leo.StateName());
    }

    void GiveTwoBalloonsToSitting(MobbiTottle figure)
    {
        figure.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        figure.Hand(LeftHand).Attach(red);
        play.Wait(.3f);
        figure.Hand(RightHand).Attach(blue);
    }
}
