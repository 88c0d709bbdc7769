using Toybox.Synth;
using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class VoicePitchTests
{
    [Fact]
    public void Pitch_of_voices_depends_on_age_and_gender()
    {
        Appearance[] characters = [Characters.Mei, Characters.Rulla, Characters.Caspel];
        int[] periods = [.. characters.Select(static character => MeasurePeriod(Voice.ForAppearance(character).GetSoundName("wave")))];
        Assert.True(periods[0] < .9 * periods[1], string.Join(' ', periods));
        Assert.True(periods[1] < .9 * periods[2], string.Join(' ', periods));

        // Returns the period of the sound's second syllable in samples, measured by autocorrelation.
        static int MeasurePeriod(string name)
        {
            const int MinPeriod = 90;
            const int WindowLength = 1500;
            float[] samples = SoundSynthesis.Generate(name).Samples[Audio.ToSampleCount(.4)..];
            return Enumerable.Range(MinPeriod, 300).MaxBy(period =>
            {
                float correlation = Enumerable.Range(0, WindowLength).Sum(i => samples[i] * samples[i + period]);
                // Prefers the shortest of several similar periods.
                return correlation * (1 - period / 1e3);
            });
        }
    }
}
