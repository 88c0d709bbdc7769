using Toybox.Synth;

namespace Toybox.Engine.Tests;

/// <summary>Tests of two sound sources that play at the same time, or one directly after the other.</summary>
public sealed class SynchronousSourcesTests
{
    readonly SoundSource first;
    readonly SoundSource second;

    public SynchronousSourcesTests()
    {
        World.Start();
        first = new SceneObject(name: "First").Add<SoundSource>();
        second = new SceneObject(name: "Second").Add<SoundSource>();
    }

    [Theory]
    [InlineData(0, 1, .5)]
    [InlineData(.02f, 1, .5)]
    [InlineData(.1f, 1, 1)]
    [InlineData(0, 2, .88)]
    public void Same_sound_from_two_sources_is_not_louder(float delay, float pitch, double peak)
    {
        // With a low volume, the limiter has no effect.
        const float Volume = .5f;
        first.Volume = Volume;
        second.Volume = Volume;
        second.Pitch = pitch;
        var recording = Sound.StartRecording();

        first.PlayOneShot(TestSoundLibrary.CreateTone(1));
        World.Simulate(delay);
        second.PlayOneShot(TestSoundLibrary.CreateTone(1));
        World.Simulate(.3f);

        Assert.Equal(peak * Volume, recording.Peak, .05);
        Assert.True(second.IsPlaying);
    }

    [Fact]
    public void Scheduled_clips_follow_without_a_gap()
    {
        // Both clips are sections of one wave. The cut does not coincide with the boundary of a frame or buffer.
        const int Cut = 20011;
        const double StartTime = .1;
        const int LimiterDelay = 144;
        var wave = TestSoundLibrary.Tone(seconds: 1, loops: false).Samples;
        first.Clip = new("first", new Audio(wave[..Cut]));
        second.Clip = new("second", new Audio(wave[Cut..]));
        var recording = Sound.StartRecording();

        first.PlayAt(StartTime);
        second.PlayAt(StartTime + first.Clip.Seconds);
        World.Simulate(1.2f);

        int start = (int)(StartTime * Audio.SampleRate) + LimiterDelay;
        for (int i = 1000; i < wave.Length - 1000; i++) Assert.Equal(wave[i], recording.Samples[2 * (start + i)], 3);
    }
}
