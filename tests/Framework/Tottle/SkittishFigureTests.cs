using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class SkittishFigureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SkittishTottle mum = TestFigures.Create<SkittishTottle>(name: "Mum");
    readonly Transform ball = FlatTestScene.AddBox("Ball", 4).Transform;

    public SkittishFigureTests()
    {
        play.Wait(.1f);
        mum.AttachToPoint(TestFigures.CreateSeat("Chair", 0, 1.5f));
        mum.animator.IsSitting = true;
    }

    [Theory]
    [InlineData(false, "Freaking, Jumping, Idle")]
    [InlineData(true, "Freaking, Falling, Landing, StandUp, TurnToObject, Idle")]
    public void Frightened_figure_flees_from_its_seat_to_a_free_one_or_to_the_floor(bool isTaken, string expectedStates)
    {
        var stool = TestFigures.CreateSeat("Stool", 3);
        stool.shouldTriggerSit = false;
        if (isTaken) TestFigures.Create<MobbiTottle>(name: "Dad", 3).AttachToPoint(stool);
        mum.Alarm(stool, ball);
        var states = new List<string> { mum.StateName() };
        for (int i = 0; i < 300; i++)
        {
            play.Wait(Time.FrameSeconds);
            if (mum.StateName() != states[^1]) states.Add(mum.StateName());
        }

        Assert.Equal(expectedStates, string.Join(", ", states));
        Assert.Equal(isTaken ? null : stool, mum.AttachPoint);
        Assert.False(mum.IsSitting);
        if (isTaken) Assert.Equal(0, mum.Transform.Position.Y);
    }

    [Fact]
    public void Sitting_figure_does_not_turn_and_a_dragged_one_cannot_be_frightened()
    {
        Assert.False(mum.TurnTo(ball));

        mum.animator.IsSitting = false;
        Assert.True(mum.TurnTo(ball));

        play.Wait(2);
        int pointerId = play.Press("Mum");
        play.Move(pointerId, FlatTestScene.PixelAt(-3, 2));
        Assert.False(mum.Freak());
        Assert.False(mum.CanEnterState(new TurnToObjectState(ball)));

        play.Release(pointerId);
    }

    [Fact]
    public void Fright_during_a_fall_does_not_leave_the_figure_in_the_air()
    {
        play.Drag("Mum", new Vector3(-3, 2, 0)).Wait(.1f);
        Assert.True(mum.IsInAir);
        mum.Freak();
        play.Wait(2);
        Assert.Equal(0, mum.Transform.Position.Y);
    }
}
