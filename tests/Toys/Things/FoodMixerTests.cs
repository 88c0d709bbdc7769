using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class FoodMixerTests
{
    const float SecondsPerTap = 1.1f;

    readonly PlaySession play = PlaySession.Open<Kitchen>();

    FoodMixer Mixer => play.Find<FoodMixer>("Mixer");

    [Fact]
    public void Fourth_tap_on_the_mixer_causes_a_splat_and_then_the_mixer_is_reset()
    {
        TapMixer(3);
        Assert.True(Mixer.IsMixing);
        Assert.True(Mixer.bowlDirty.IsActive);
        Assert.False(Mixer.splatEffect.IsShowing);
        Assert.True(Mixer.splatParticles.IsPlaying);

        TapMixer(1);
        Assert.False(Mixer.IsMixing);
        Assert.True(Mixer.splatEffect.IsShowing);
        Assert.False(Mixer.IsTouchable);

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
