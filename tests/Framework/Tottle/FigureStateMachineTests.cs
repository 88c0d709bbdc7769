using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class FigureStateMachineTests : FigureFixture
{
    readonly RecordingState cook;

    public FigureStateMachineTests() => cook = new("cook", events);

    [Fact]
    public void Figure_is_idle_at_first() => Assert.Equal("Idle", leo.StateName());

    [Fact]
    public void State_ends_before_the_next_one_begins()
    {
        leo.TrySetState(cook);
        play.Wait(Time.FrameSeconds);
        cook.next = new RecordingState("wash", events);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal("enter cook, cook, cook, exit cook, enter wash, wash", TakeEvents());
    }

    [Fact]
    public void No_other_state_can_begin_while_a_state_ends()
    {
        ITottleState? stateDuringExit = null;
        bool? wasAccepted = null;
        cook.next = new RecordingState("wash", events);
        cook.onExit = () =>
        {
            stateDuringExit = leo.CurrentState;
            wasAccepted = leo.TrySetState(new IdleState());
        };
        leo.TrySetState(cook);
        play.Wait(2 * Time.FrameSeconds);

        Assert.Same(cook, stateDuringExit);
        Assert.False(wasAccepted);
        Assert.Equal("enter cook, cook, exit cook, enter wash, wash", TakeEvents());
    }

    [Fact]
    public void State_continues_while_its_successor_cannot_begin()
    {
        cook.next = new LaughingState(null);
        leo.TrySetState(cook);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal("enter cook, cook, cook", TakeEvents());
    }
}
