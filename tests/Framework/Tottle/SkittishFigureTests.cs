using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class SkittishFigureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SkittishTottle mum = TestFigures.Create<SkittishTottle>(name: "Mum");
    readonly Transform ball = FlatTestScene.AddBox("Ball", 4).Transform;
    readonly AttachPoint stool;

    public SkittishFigureTests()
    {
        play.Wait(.1f);
        mum.AttachToPoint(TestFigures.CreateSeat("Chair", 0, 1.5f));
        mum.animator.IsSitting = true;
        stool = TestFigures.CreateSeat("Stool", 3);
        stool.shouldTriggerSit = false;
    }

    [Fact]
    public void Frightened_figure_jumps_to_a_free_seat()
    {
        mum.Alarm(stool, ball);

        Assert.Equal("Freaking, Jumping, Idle", RecordStates(mum));
        Assert.Equal(stool, mum.AttachPoint);
        Assert.False(mum.IsSitting);
    }

    [Fact]
    public void Frightened_figure_falls_to_the_floor_if_the_other_seat_is_taken()
    {
        TestFigures.Create<MobbiTottle>(name: "Dad", 3).AttachToPoint(stool);

        mum.Alarm(stool, ball);

        Assert.Equal("Freaking, Falling, Landing, StandUp, TurnToObject, Idle", RecordStates(mum));
        Assert.Null(mum.AttachPoint);
        Assert.False(mum.IsSitting);
        Assert.Equal(0, mum.Transform.Position.Y);
    }

    [Fact]
    public void Sitting_figure_does_not_turn()
    {
        Assert.False(mum.TurnTo(ball));

        mum.animator.IsSitting = false;
        Assert.True(mum.TurnTo(ball));
    }

    [Fact]
    public void Dragged_figure_cannot_be_frightened()
    {
        var finger = play.Touch("Mum").MoveTo(FlatTestScene.PixelAt(-3, 2));
        Assert.False(mum.Freak());
        Assert.False(mum.CanEnterState(new TurnToObjectState(ball)));

        finger.Lift();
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

    /// <summary>Records the states of a figure over the next five seconds. Returns their names, starting with the current state.</summary>
    string RecordStates(MobbiTottle figure)
    {
        var states = new List<string> { figure.StateName() };
        for (int frame = 0; frame < 300; frame++)
        {
            play.Wait(Time.FrameSeconds);
            if (figure.StateName() != states[^1]) states.Add(figure.StateName());
        }
        return string.Join(", ", states);
    }
}
