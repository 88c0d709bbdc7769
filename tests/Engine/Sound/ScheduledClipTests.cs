using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class ScheduledClipTests
{
    // Latency of the mixer's limiter, in samples.
    const int LimiterDelay = 144;

    public ScheduledClipTests() => World.Start();

    [Fact]
    public void Scheduled_clips_follow_each_other_without_a_gap()
    {
        // Length of the first of two clips that are cut from one wave. The cut is not at the boundary of a frame or buffer.
        const int SamplesInFirstClip = 20011;
        const double StartTime = .1;
        float[] wave = TestSoundLibrary.SynthesiseTone(seconds: 1, loops: false).Samples;
        var first = AddSource(wave[..SamplesInFirstClip]);
        var second = AddSource(wave[SamplesInFirstClip..]);
        var recording = Sound.StartRecording();

        first.PlayAt(StartTime);
        second.PlayAt(StartTime + first.Clip!.Seconds);
        World.Simulate(1.2f);

        int firstSample = (int)(StartTime * Audio.SampleRate) + LimiterDelay;
        AssertContains(wave, recording, firstSample);
    }

    static SoundSource AddSource(float[] samples)
    {
        var source = new SceneObject(name: "Source").Add<SoundSource>();
        source.Clip = new("section", new Audio(samples));
        return source;
    }

    /// <summary>Asserts that a stereo recording contains a waveform. Ignores the waveform's start and end, which are faded.</summary>
    /// <param name="firstSample">Sample position in the recording at which the waveform starts.</param>
    static void AssertContains(float[] wave, Recording recording, int firstSample)
    {
        const int FadedSamples = 1000;
        const int Channels = 2;
        for (int i = FadedSamples; i < wave.Length - FadedSamples; i++)
            Assert.Equal(wave[i], recording.Samples[Channels * (firstSample + i)], 3);
    }
}
