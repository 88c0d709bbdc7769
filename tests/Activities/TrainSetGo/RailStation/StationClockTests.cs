using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the station clock and the other tappable objects on the platform.</summary>
public sealed class StationClockTests : RailStationFixture
{
    [Fact]
    public void The_clock_keeps_time_through_a_spin()
    {
        var clock = play.Find<TrainStationClock_RAIL>("Station clock");
        var now = new DateTime(2026, 1, 1, 21, 44, 0);
        clock.clock = () => now;
        int spins = 0;
        clock.OnClockSpin += () => spins++;
        play.Tap(clock.Name).Wait(.2f).Tap(clock.Name);
        Assert.Equal(1, spins);

        now = now.AddMinutes(1);
        play.Wait(1.2f);
        Assert.Equal(Quaternion.Identity, clock.handsParent.LocalRotation);
        // At a quarter to ten, both hands of the clock point to the left for the player.
        Assert.True(Vector3.Distance(-Vector3.UnitX, clock.minuteHand.Up) < .01f);
        Assert.Equal(22.5f, Angle.Between(clock.hourHand.Up, -Vector3.UnitX), .1f);
        Assert.True(clock.hourHand.Up.Y > 0);
    }

    [Fact]
    public void Waiting_figures_laugh_when_the_clock_spins()
    {
        play.Tap("Station clock").Wait(.2f);
        Assert.IsType<LaughingState>(FindFigure(Girl).CurrentState);
        Assert.True(FindFigure(Porter).IsIdle);
    }

    [Fact]
    public void Objects_on_the_platform_react_to_taps()
    {
        play.Tap("Timetable").Tap("Hay bale");
        Assert.True(Sound.IsPlaying(SFX.tsg_brick_station_tannoy));
        Assert.True(Sound.IsPlaying(SFX.tsg_hay_ontap));
    }
}
