using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class IdleActionTests : FigureFixture
{
    [Fact]
    public void Idle_figure_calls_an_action_at_once()
    {
        leo.WhenIdle(() => events.Add("at once"));
        Assert.Equal("at once", TakeEvents());
    }

    [Fact]
    public void Busy_figure_calls_its_actions_in_their_order_when_it_is_idle()
    {
        leo.Laugh();
        leo.WhenIdle(() => events.Add("first"));
        leo.WhenIdle(() => events.Add("second"));
        play.Wait(.9f);
        Assert.Equal("", TakeEvents());

        WaitForQueuedCalls();
        Assert.Equal("first, second", TakeEvents());
    }

    [Fact]
    public void Same_action_is_queued_only_once()
    {
        void LogOnce() => events.Add("once");
        leo.Laugh();
        leo.WhenIdle(LogOnce);
        leo.WhenIdle(() => events.Add("other"));
        leo.WhenIdle(LogOnce);

        WaitForQueuedCalls();
        Assert.Equal("once, other", TakeEvents());
    }

    [Fact]
    public void Action_is_called_even_if_the_previous_one_has_made_the_figure_busy()
    {
        bool isSeekAccepted = false;
        bool isTurnAccepted = true;
        leo.Laugh();
        leo.WhenIdle(() => isSeekAccepted = leo.Seek(Camera.Main!.Transform));
        leo.WhenIdle(() =>
        {
            isTurnAccepted = leo.TurnTo(Camera.Main!.Transform);
            events.Add("called");
        });

        WaitForQueuedCalls();
        Assert.True(isSeekAccepted);
        Assert.False(isTurnAccepted);
    }

    [Fact]
    public void Action_that_is_queued_by_another_one_is_called_last()
    {
        leo.Laugh();
        leo.WhenIdle(() =>
        {
            leo.Seek(Camera.Main!.Transform);
            leo.WhenIdle(() => events.Add("nested"));
        });
        leo.WhenIdle(() => events.Add("queued before"));

        WaitForQueuedCalls();
        Assert.Equal("queued before, nested", TakeEvents());
    }

    [Fact]
    public void Queued_calls_can_be_cleared()
    {
        leo.Laugh();
        leo.WhenIdle(() => events.Add("never"));
        leo.ClearWhenIdleActions();
        leo.TrySetState(new IdleState());
        play.Wait(1);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Action_that_follows_a_walk_runs_in_the_next_frame()
    {
        leo.Seek(TestFigures.CreateSeat("Seat", x: 1, y: 0).Transform, stoppingDistance: 0,
            doOnComplete: () => leo.WhenIdle(() => events.Add(leo.StateName())));
        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal("", TakeEvents());
        play.Wait(Time.FrameSeconds);
        Assert.Equal("Idle", TakeEvents());
    }

    void WaitForQueuedCalls() => play.WaitUntil(() => events.Count > 0);
}
