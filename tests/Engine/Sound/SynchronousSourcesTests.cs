namespace Toybox.Engine.Tests;

/// <summary>Tests for the peak amplitude when two sound sources play the same tone.</summary>
public sealed class SynchronousSourcesTests
{
    // Amplitude of the test tone, and the volume of both sources. With a low volume, the limiter has no effect.
    const double Amplitude = .5;
    const float Volume = .5f;

    readonly SoundSource first;
    readonly SoundSource second;

    public SynchronousSourcesTests()
    {
        World.Start();
        first = new SceneObject(name: "First").Add<SoundSource>();
        second = new SceneObject(name: "Second").Add<SoundSource>();
        first.Volume = Volume;
        second.Volume = Volume;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.02f)]
    public void Same_sound_is_not_louder_if_it_starts_almost_at_the_same_time(float delay) =>
        Assert.Equal(Amplitude * Volume, PlayBothAndGetPeak(delay), .05);

    [Fact]
    public void Same_sound_is_added_if_it_starts_later() =>
        Assert.Equal(2 * Amplitude * Volume, PlayBothAndGetPeak(delay: .1f), .05);

    [Fact]
    public void Same_sound_is_added_if_its_pitch_differs()
    {
        // Lower than the sum of both amplitudes, because the peaks of a sine wave and its octave do not coincide.
        const double PeakOfSum = 1.76 * Amplitude;
        second.Pitch = 2;

        Assert.Equal(PeakOfSum * Volume, PlayBothAndGetPeak(delay: 0), .05);
    }

    /// <summary>Plays the test tone with both sources, and returns the peak amplitude.</summary>
    /// <param name="delay">Time between the starts of the two tones, in seconds.</param>
    double PlayBothAndGetPeak(float delay)
    {
        var recording = Sound.StartRecording();
        first.PlayOneShot(TestSoundLibrary.CreateTone(1));
        World.Simulate(delay);
        second.PlayOneShot(TestSoundLibrary.CreateTone(1));
        World.Simulate(.3f);
        Assert.True(second.IsPlaying);
        return recording.Peak;
    }
}
