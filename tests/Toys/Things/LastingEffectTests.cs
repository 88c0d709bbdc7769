using Toybox.Toys.Effects;

namespace Toybox.Toys.Tests.Things;

/// <summary>Tests for restarting effects that are still running.</summary>
public sealed class LastingEffectTests
{
    readonly PlaySession play = PlaySession.Open<Fair>();

    [Fact]
    public void Wiped_splat_does_not_shorten_the_next_one()
    {
        var lens = play.Find<ScreenSplat>("ScreenSplat");
        lens.splatDelay = .1f;
        Assert.True(lens.TrySplat(ScreenSplat.MudColor));

        play.Wait(1.5f);
        Assert.False(lens.TrySplat(ScreenSplat.WaterColor));

        lens.Wipe();
        Assert.True(lens.TrySplat(ScreenSplat.WaterColor));

        play.Wait(1);
        Assert.NotNull(Camera.Main!.Overlay);

        play.Wait(1);
        Assert.Null(Camera.Main.Overlay);
    }

    [Fact]
    public void Last_call_determines_the_state_of_a_gauge()
    {
        var gauge = play.Find<BatteryGauge>("BatteryGauge");
        gauge.Hide();
        gauge.SetAmount(1, seconds: 5);
        play.Wait(.3f);
        gauge.Show();
        gauge.SetAmount(.1f, seconds: 1);
        play.Wait(6);
        Assert.True(gauge.IsShown);
        Assert.True(gauge.IsLow);
    }

    [Fact]
    public void Rainbow_that_is_shown_while_it_plays_stays_until_it_is_hidden()
    {
        var rainbow = play.Find<RainbowTrail>("RainbowTrail");
        rainbow.Play(growSeconds: 1, holdSeconds: 1, shrinkSeconds: 1);
        play.Wait(.3f);
        rainbow.Show(seconds: .6f, waveHeight: .2f);
        play.Wait(6);
        Assert.True(rainbow.IsShown);

        rainbow.Hide(1);
        play.Wait(1.1f);
        Assert.False(rainbow.IsShown);
    }
}
