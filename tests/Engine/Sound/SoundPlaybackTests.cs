namespace Toybox.Engine.Tests;

public sealed class SoundPlaybackTests
{
    public SoundPlaybackTests() => TestSoundLibrary.Install();

    [Fact]
    public void Sound_ends_after_its_length()
    {
        Sound.Play("tone_0.5");

        World.Simulate(.4f);
        Assert.True(Sound.IsPlaying("tone_0.5"));

        World.Simulate(.2f);
        Assert.False(Sound.IsPlaying("tone_0.5"));
        Assert.Equal(.6, Sound.Now, 6);
    }

    [Fact]
    public void Sound_with_a_low_pitch_lasts_longer_and_ignores_the_time_scale()
    {
        var slowTone = Sound.Play("tone_0.5", pitch: .5f)!;
        Time.Scale = 0;

        World.Simulate(.9f);
        Assert.True(slowTone.IsPlaying);

        World.Simulate(.2f);
        Assert.False(slowTone.IsPlaying);
    }
}
