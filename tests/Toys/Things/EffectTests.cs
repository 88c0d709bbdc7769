using Toybox.Toys.Effects;

namespace Toybox.Toys.Tests.Things;

public class EffectTests
{
    readonly PlaySession play = PlaySession.Open<Fair>();

    [Theory]
    [InlineData(CelebrationEffect.Kind.Fireworks)]
    [InlineData(CelebrationEffect.Kind.Stars)]
    [InlineData(CelebrationEffect.Kind.Bubbles)]
    public void All_shots_burst_on_the_screen_and_are_destroyed(CelebrationEffect.Kind kind)
    {
        var effect = play.Find<CelebrationEffect>("CelebrationEffect");
        var visibleBursts = new HashSet<Transform>();
        effect.kind = kind;
        effect.Emit(20);
        play.WaitUntil(() =>
        {
            visibleBursts.UnionWith(effect.Transform.Children.Where(static shot => shot.Find("Burst") is not null && IsOnScreen(shot)));
            return effect.Transform.Children.Count == 0;
        }, timeout: 12);
        Assert.Equal(20, visibleBursts.Count);

        static bool IsOnScreen(Transform shot) => Camera.Main!.ToViewport(shot.Position) is { X: > 0 and < 1, Y: > 0 and < 1 };
    }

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
    public void Last_call_determines_the_state_of_gauge_and_rainbow()
    {
        var gauge = play.Find<BatteryGauge>("BatteryGauge");
        var rainbow = play.Find<RainbowTrail>("RainbowTrail");
        gauge.Hide();
        gauge.SetAmount(1, seconds: 5);
        rainbow.Play(growSeconds: 1, holdSeconds: 1, shrinkSeconds: 1);
        play.Wait(.3f);
        gauge.Show();
        gauge.SetAmount(.1f, seconds: 1);
        rainbow.Show(seconds: .6f, waveHeight: .2f);
        play.Wait(6);
        Assert.True(gauge.IsShown);
        Assert.True(gauge.IsLow);
        Assert.True(rainbow.IsShown);

        rainbow.Hide(1);
        play.Wait(1.1f);
        Assert.False(rainbow.IsShown);
    }

    sealed class Fair : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -24));
            Add<CelebrationEffect>();
            Add<ScreenSplat>();
            Add<BatteryGauge>();
            Add<RainbowTrail>();
        }
    }
}
