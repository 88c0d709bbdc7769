using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class IdleActionTests : FigureFixture
{
    [Fact]
    public void Calls_are_queued_until_the_figure_is_idle()
    {
        leo.WhenIdle(() => events.Add("at once"));
        Assert.Equal("at once", TakeEvents());

        leo.Laugh();
        void LogOnce() => events.Add("once");
        leo.WhenIdle(LogOnce);
        leo.WhenIdle(() =>
        {
            events.Add(leo.Seek(Camera.Main!.Transform) ? "seek accepted" : "seek refused");
            leo.WhenIdle(() => events.Add("nested action"));
        });
        leo.WhenIdle(LogOnce);
        leo.WhenIdle(() => events.Add(leo.TurnTo(Camera.Main!.Transform) ? "turn accepted" : "turn refused"));
        play.Wait(.9f);
        Assert.Equal("", TakeEvents());

        play.WaitUntil(() => events.Count > 0);
        Assert.Equal("once, seek accepted, turn refused, nested action", TakeEvents());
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
}
