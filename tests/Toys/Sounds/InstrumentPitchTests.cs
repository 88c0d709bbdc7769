using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class InstrumentPitchTests
{
    [Fact]
    public void Instruments_play_the_right_pitch()
    {
        string[] instruments =
        [
            "marimba", "xylophone", "glockenspiel", "musicbox", "vibes", "kalimba", "steeldrum", "piano", "ukulele", "guitar", "banjo",
            "harp", "bass", "flute", "whistle", "clarinet", "accordion", "strings", "horn", "bassoon",
        ];
        int[] midiKeys = [55, 60, 65, 71, 76];
        Assert.Empty(instruments.AsParallel()
            .SelectMany(name => midiKeys.Select(key => FindFault(Instrument.Find(name), key))).OfType<string>());
    }

    static string? FindFault(Instrument instrument, int key)
    {
        const int BinCount = 16384;
        // The spectrum extends to half of the sample rate (Nyquist frequency).
        const double BinsPerHertz = 2.0 * BinCount / Audio.SampleRate;
        const double MaxCents = 25;
        const double MinRelativePower = .002;
        var powers = Spectrum.ComputePower(instrument.CreateNote(key, seconds: .6).Samples, BinCount);
        double expectedBin = Pitch.FromMidiKey(key + instrument.Transposition) * BinsPerHertz;
        int fundamental = FindPeak(powers, expectedBin);
        int octaveBelow = FindPeak(powers, expectedBin / 2);
        double cents = 1200 * Math.Log2(fundamental / expectedBin);
        bool isAudible = powers[fundamental] >= MinRelativePower * powers.Max();
        if (Math.Abs(cents) <= MaxCents && isAudible && powers[octaveBelow] <= powers[fundamental]) return null;
        return $"{instrument.Name} {key}: {cents:0} cents, {powers[fundamental] / powers.Max():0.000}, "
            + $"octave below {powers[octaveBelow] / powers.Max():0.000}";
    }

    // Returns the strongest bin of the spectrum within a quarter tone of the given bin. Vibrato may shift the frequency slightly.
    static int FindPeak(double[] powers, double bin)
    {
        const double QuarterTone = 1.03;
        int firstBin = (int)(bin / QuarterTone);
        int binCount = (int)(bin * .06) + 2;
        return Enumerable.Range(firstBin, binCount).MaxBy(i => powers[i]);
    }
}
