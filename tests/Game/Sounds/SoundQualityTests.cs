using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

public sealed class SoundQualityTests
{
    public SoundQualityTests()
    {
        AppSetup.Initialise();
        Scenes.ResolveAllLazy();
    }

    /// <summary>If this fails, change one of the sounds, or add both names to Means if they have the same meaning.</summary>
    [Fact]
    public void Sounds_with_different_meanings_are_distinguishable()
    {
        Assert.Empty(SimilarSounds.Find());
    }

    [Theory]
    [InlineData("sfx_beee_gloopy_honey")]
    [InlineData("mus_teacups_celebration")]
    public void Splats_and_fanfares_do_not_loop(string name)
    {
        Assert.False(Sound.Library.GetTraits(name).Loops);
    }

    [Fact]
    public void Sounds_are_not_harsh_and_do_not_click_at_their_ends()
    {
        // Limits for levels, in decibels, and for the jump of the waveform at the start and end of a sound.
        const double MaxHarshness = -15;
        const double MaxPeak = -3;
        const double MaxEdgeJump = .02;
        var faulty = SimilarSounds.GetNames(static _ => true).AsParallel()
            .Select(static name => (Name: name, Metrics: AudioMetrics.Measure(SoundSynthesis.Generate(name))))
            .Where(static sound => IsFaulty(sound.Metrics));
        Assert.Empty(faulty.Select(static sound => $"{sound}"));

        static bool IsFaulty(AudioMetrics metrics) =>
            metrics.Harshness > MaxHarshness || metrics.PeakDecibels > MaxPeak || metrics.MaxEdgeJump > MaxEdgeJump;
    }
}
