using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class FoodMixerTests
{
    const int TapsUntilSplat = 4;
    const float SecondsPerTap = 1.1f;

    readonly PlaySession play = PlaySession.Open<Kitchen>();

    FoodMixer Mixer => play.Find<FoodMixer>("Mixer");

    [Fact]
    public void Mixer_gets_dirty_while_it_is_tapped()
    {
        TapMixer(TapsUntilSplat - 1);

        Assert.True(Mixer.IsMixing);
        Assert.True(Mixer.bowlDirty.IsActive);
        Assert.False(Mixer.splatEffect.IsShowing);
        Assert.True(Mixer.splatParticles.IsPlaying);
    }

    [Fact]
    public void Fourth_tap_causes_a_splat_and_stops_the_mixer()
    {
        TapMixer(TapsUntilSplat);

        Assert.False(Mixer.IsMixing);
        Assert.True(Mixer.splatEffect.IsShowing);
        Assert.False(Mixer.IsTouchable);
    }

    [Fact]
    public void Mixer_is_clean_and_can_be_used_again_after_a_splat()
    {
        TapMixer(TapsUntilSplat);

        play.Wait(3.5f);
        Assert.Equal(0, Mixer.TouchCount);
        Assert.False(Mixer.bowlDirty.IsActive);
        Assert.True(Mixer.IsTouchable);

        TapMixer(1);
        Assert.Equal(1, Mixer.TouchCount);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(1)]
    public void Mixer_stops_eight_seconds_after_the_first_tap(int taps)
    {
        TapMixer(taps);
        play.Wait(7.5f - SecondsPerTap * taps);
        Assert.True(Mixer.IsMixing);

        play.Wait(2);
        Assert.False(Mixer.IsMixing);
        Assert.Equal(0, Mixer.TouchCount);
        Assert.True(Mixer.IsTouchable);
        Assert.Equal(Quaternion.Identity, Mixer.bowl.LocalRotation);
    }

    void TapMixer(int times)
    {
        for (int i = 0; i < times; i++) play.Tap("Mixer").Wait(SecondsPerTap);
    }
}
