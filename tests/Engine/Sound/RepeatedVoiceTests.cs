namespace Toybox.Engine.Tests;

public sealed class RepeatedVoiceTests
{
    public RepeatedVoiceTests() => TestSoundLibrary.Install();

    [Fact]
    public void Repeated_voice_is_played_rarely_and_more_quietly_until_the_next_touch()
    {
        var audibleVoices = new List<(int Second, float Gain)>();
        for (int second = 0; second < 90; second += 8)
        {
            var voice = Sound.Play("vo_1")!;
            World.Simulate(.9f);
            if (voice.CurrentGain > 0) audibleVoices.Add((second, voice.CurrentGain));
            Assert.True(voice.IsPlaying);

            World.Simulate(.2f);
            Assert.False(voice.IsPlaying);

            World.Simulate(6.9f);
        }
        Assert.Equal([0, 32, 64], audibleVoices.Select(static voice => voice.Second));
        Assert.Equal(1, audibleVoices[0].Gain);
        Assert.True(audibleVoices[1].Gain < .8f);
        Assert.True(audibleVoices[2].Gain < audibleVoices[1].Gain);
    }

    [Fact]
    public void Voice_after_a_touch_has_full_volume_even_if_it_was_muted()
    {
        Sound.Play("vo_2");
        World.Simulate(5);
        Assert.Equal(0, Sound.Play("vo_2")!.CurrentGain);

        World.Simulate(.5f);
        Assert.Null(Sound.PlayIfIdle("vo_2"));

        Finger.Touch(0);
        Assert.False(Sound.IsPlaying("vo_2"));

        var response = Sound.PlayIfIdle("vo_2")!;
        World.Step();
        Assert.Equal(1, response.CurrentGain);

        World.Simulate(3);
        Assert.Equal(1, Sound.Play("vo_2")!.CurrentGain);
    }
}
