using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the figure who falls asleep on the bench at the railway station.</summary>
public sealed class StationSleeperTests : RailStationFixture
{
    [Fact]
    public void The_sleeper_is_not_heard_on_the_open_line()
    {
        WaitUntilAsleep();
        string snore = FindFigure(Dozer).Get<Toybox.Toys.Motion.ProceduralAnimation>()!.Voice!.GetSoundName("snore");
        Assert.True(Sound.IsPlaying(snore));

        play.LeaveStation();

        for (int second = 0; second < 5; second++)
        {
            Assert.False(Sound.IsPlaying(snore));
            play.Wait(1);
        }
    }

    [Fact]
    public void The_sleeper_still_sleeps_when_the_train_returns()
    {
        WaitUntilAsleep();

        play.LeaveStation().ReturnToStation();
        WaitForTower();

        Assert.IsType<SleepingState_RAIL>(FindFigure(Dozer).CurrentState);
        Assert.False(FindFigure(Lady).IsBusy);

        play.Tap(Dozer).Wait(.2f);
        Assert.IsType<WakingUpState_RAIL>(FindFigure(Dozer).CurrentState);
    }

    [Fact]
    public void A_tap_wakes_the_sleeper_who_stays_seated()
    {
        var dozer = FindFigure(Dozer);
        WaitUntilAsleep();

        play.Tap(Dozer).Wait(.2f);
        Assert.IsType<WakingUpState_RAIL>(dozer.CurrentState);

        play.Wait(4);
        Assert.True(dozer is { IsIdle: true, IsSitting: true, IsHoldingProp: false });
    }

    void WaitUntilAsleep() => play.WaitUntil(() => FindFigure(Dozer).CurrentState is SleepingState).Wait(.5f);

    [Theory]
    [InlineData(typeof(FallingAsleepState_RAIL))]
    [InlineData(typeof(SleepingState_RAIL))]
    [InlineData(typeof(WakingUpState_RAIL))]
    public void A_figure_pulled_off_the_bench_is_awake(Type state)
    {
        var dozer = FindFigure(Dozer);
        if (state == typeof(WakingUpState_RAIL)) play.WaitUntil(() => dozer.CurrentState is SleepingState).Tap(Dozer);
        play.WaitUntil(() => dozer.CurrentState!.GetType() == state);
        play.Drag(Dozer, to: Tower.Transform.Position + new Vector3(4.5f, 2, 0)).Wait(4);

        Assert.True(dozer is { IsIdle: true, IsAttached: false, IsSitting: false });
        Assert.False(dozer.Get<Animator>()!.GetBool("IsSleeping"));
    }
}
