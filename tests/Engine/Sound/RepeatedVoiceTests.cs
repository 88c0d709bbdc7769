namespace Toybox.Engine.Tests;

/// <summary>
/// Tests for a voice clip that is triggered several times in a row: the repetitions are quieter or muted, unless the player touches the
/// screen. The clip lasts one second.
/// </summary>
public sealed class RepeatedVoiceTests
{
    const string Voice = "vo_1";

    public RepeatedVoiceTests() => TestSoundLibrary.Install();

    [Fact]
    public void Repeated_voice_is_played_rarely_and_more_quietly()
    {
        const int Interval = 8;
        const float SecondsUntilMeasurement = .9f;
        var audibleVoices = new List<(int Second, float Gain)>();
        for (int second = 0; second < 90; second += Interval)
        {
            var voice = Sound.Play(Voice)!;
            World.Simulate(SecondsUntilMeasurement);
            if (voice.CurrentGain > 0) audibleVoices.Add((second, voice.CurrentGain));
            World.Simulate(Interval - SecondsUntilMeasurement);
        }

        Assert.Equal([0, 32, 64], audibleVoices.Select(static voice => voice.Second));
        Assert.Equal(1, audibleVoices[0].Gain);
        Assert.True(audibleVoices[1].Gain < .8f);
        Assert.True(audibleVoices[2].Gain < audibleVoices[1].Gain);
    }

    [Fact]
    public void Repeated_voice_keeps_its_length_even_if_it_is_quieter_or_muted()
    {
        for (int repetition = 0; repetition < 12; repetition++)
        {
            var voice = Sound.Play(Voice)!;
            World.Simulate(.9f);
            Assert.True(voice.IsPlaying);

            World.Simulate(.2f);
            Assert.False(voice.IsPlaying);

            // Waits so long that some of the repetitions are audible, though quieter.
            World.Simulate(6.9f);
        }
    }

    [Fact]
    public void Muted_voice_counts_as_playing()
    {
        PlayMutedVoice();

        Assert.Null(Sound.PlayIfIdle(Voice));
    }

    [Fact]
    public void Touch_stops_a_muted_voice()
    {
        PlayMutedVoice();
        Assert.True(Sound.IsPlaying(Voice));

        Finger.Touch(0);

        Assert.False(Sound.IsPlaying(Voice));
    }

    [Fact]
    public void Voice_has_full_volume_after_a_touch()
    {
        PlayMutedVoice();
        Finger.Touch(0);

        var response = Sound.PlayIfIdle(Voice)!;
        World.Step();
        Assert.Equal(1, response.CurrentGain);

        World.Simulate(3);
        Assert.Equal(1, Sound.Play(Voice)!.CurrentGain);
    }

    /// <summary>
    /// Plays the voice clip twice within a few seconds, so that the second playback is muted. Returns while it is playing.
    /// </summary>
    static void PlayMutedVoice()
    {
        Sound.Play(Voice);
        World.Simulate(5);
        Assert.Equal(0, Sound.Play(Voice)!.CurrentGain);
        World.Simulate(.5f);
    }
}
