using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class TuneTests
{
    public TuneTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
    }

    [Fact]
    public void All_tunes_are_valid_and_have_notes_for_every_part()
    {
        Assert.True(TuneCatalogue.Tunes.Count() >= 15);
        foreach (string tune in TuneCatalogue.Tunes)
        {
            var score = TuneCatalogue.LoadScore(tune);
            Assert.InRange(score.Seconds, 30, 180);
            Assert.All(score.Parts, part => Assert.NotEmpty(part.Notes));
            var stemParts = score.Stems.SelectMany(static stem => stem.Value);
            Assert.All(stemParts, name => Assert.Contains(score.Parts, part => part.Name == name));
        }
    }

    [Theory]
    [InlineData("mus_farm_loop", "C")]
    [InlineData("mus_sea_loop", "F")]
    [InlineData("mus_train_loop", "G")]
    [InlineData("mus_disco_loop", "C")]
    public void Key_of_a_tune_is_known(string tune, string key) =>
        Assert.Equal(Pitch.ParseNote(key), TuneCatalogue.GetMusicKey(new(tune)));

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
        // The bins cover half of the sample rate.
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

    [Fact]
    public void Tune_loops_without_a_click()
    {
        float[] samples = new Tune(TuneCatalogue.LoadScore("school")).Render();
        float maxStep = 0;
        for (int i = 2; i < 96000; i += 2) maxStep = Math.Max(maxStep, Math.Abs(samples[i] - samples[i - 2]));
        Assert.True(Math.Abs(samples[0] - samples[^2]) <= maxStep);
    }

    [Fact]
    public void Last_notes_continue_into_the_next_repetition()
    {
        // Latency of the audio limiter, in samples.
        const int Latency = 144;
        float[] expected = new Tune(TuneCatalogue.LoadScore("school")).Render();
        var music = Sound.Play("mus_school_loop")!;
        music.Position = music.Clip.Seconds - 1;
        var mix = Sound.StartRecording();
        World.Simulate(1.5f);
        for (int i = 0; i < Audio.SampleRate / 4; i++) Assert.Equal(expected[i], mix.Samples[2 * (Audio.SampleRate + Latency) + i], .002f);
    }

    [Fact]
    public void Stem_that_starts_later_is_synchronised()
    {
        Sound.Play("mus_stl_springup_level_01_loop");
        World.Simulate(7.3f);
        Sound.Stop("mus_stl_springup_level_01_loop");
        var secondLevel = Sound.Play("mus_stl_springup_level_02_loop")!;
        Sound.Play("mus_sd_wheelsonbus_driver_loop");
        World.Simulate(1);
        var kid = Sound.Play("mus_sd_wheelsonbus_one_kid_loop")!;
        World.Step();
        Assert.Equal(8.3 + Time.FrameSeconds, secondLevel.Position, 3);
        Assert.Equal(1 + Time.FrameSeconds, kid.Position, 3);
        Assert.Equal(0, Sound.Restart("mus_stl_springup_level_02_loop")!.Position);
        World.Simulate(.5f);
        Assert.Equal(.5, Sound.GetGroup("mus_stl_springup_level_02_loop").Sounds[^1].Position, 3);
    }

    [Fact]
    public void Stems_add_up_to_the_complete_tune()
    {
        var whole = Mix("mus_school_loop");
        var stems = Mix("mus_sd_wheelsonbus_driver_loop", "mus_sd_wheelsonbus_one_kid_loop", "mus_sd_wheelsonbus_two_kid_loop",
            "mus_sd_wheelsonbus_three_kid_loop");
        for (int i = 0; i < whole.Length; i++) Assert.Equal(whole[i], stems[i], .002f);

        static float[] Mix(params string[] names)
        {
            World.Start();
            var mix = Sound.StartRecording();
            foreach (string name in names) Sound.Play(name, volume: .5f);
            World.Simulate(5);
            return mix.Samples.ToArray();
        }
    }

    [Fact]
    public void Playing_a_tune_does_not_allocate()
    {
        var player = new Tune(TuneCatalogue.LoadScore("train")).Open();
        const int FramesPerBuffer = 800;
        var buffer = new float[2 * FramesPerBuffer];
        // After this time, all notes are synthesised and all lists have their maximum size.
        const int WarmUpBuffers = 3000;
        for (int i = 0; i < WarmUpBuffers; i++) player.Read(FramesPerBuffer * i, buffer, canBlock: true);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int i = WarmUpBuffers; i < WarmUpBuffers + 300; i++) player.Read(FramesPerBuffer * i, buffer, canBlock: false);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
    }

    [Fact]
    public void Spoken_numbers_are_found_by_language()
    {
        var numbers = Sound.GetClipsInFolder("VO/German");
        Assert.Equal("one", numbers[0].Name);
        Assert.Equal("seven", numbers[6].Name);
        Assert.Equal(20, numbers.Count);
        Assert.InRange(numbers[6].Seconds, .3, 1.2);
        Assert.Empty(Sound.GetClipsInFolder("VO/Nowhere"));
    }

    [Fact]
    public void Spoken_numbers_have_a_similar_pitch_in_all_languages()
    {
        var voices = SpokenNumbers.Languages.AsParallel()
            .Select(static language => (language, Pitch: PitchMeter.MeasurePitch(language))).ToList();
        Assert.All(voices, static voice => Assert.InRange(voice.Pitch, 150, 210));
    }

    /// <summary>Measures the pitch of voices by autocorrelation.</summary>
    static class PitchMeter
    {
        const int Downsampling = 8;
        const int Rate = Audio.SampleRate / Downsampling;

        // Length of the compared sections of a sound, in samples at the reduced sample rate.
        const int Window = 240;

        // Range of the pitch, in hertz.
        const int MinPitch = 65;
        const int MaxPitch = 400;
        const int MinPeriod = Rate / MaxPitch;
        const int MaxPeriod = Rate / MinPitch;

        /// <summary>Returns the median pitch of the loud sections of ten spoken numbers, in hertz.</summary>
        public static double MeasurePitch(string language)
        {
            var pitches = new List<double>();
            foreach (int number in Enumerable.Range(1, 10))
            {
                float[] original = SpokenNumbers.LoadRecording(language, number).LowPass(700).Samples;
                float[] samples = [.. original.Where(static (_, i) => i % Downsampling == 0)];
                double averagePower = samples.Average(static sample => sample * sample);
                for (int start = 0; start + Window + MaxPeriod < samples.Length; start += Window / 2)
                {
                    bool isLoud = Correlate(samples, start, 0) >= averagePower * Window;
                    if (isLoud) pitches.Add((double)Rate / FindPeriod(samples, start));
                }
            }
            return pitches.Order().ElementAt(pitches.Count / 2);
        }

        static int FindPeriod(float[] samples, int start)
        {
            const double PeakTolerance = .06;
            double power = Correlate(samples, start, 0);
            double[] correlations = [.. Enumerable.Range(MinPeriod, MaxPeriod - MinPeriod)
                .Select(period => Correlate(samples, start, period) / Math.Sqrt(power * Correlate(samples, start + period, 0)))];
            double maxCorrelation = correlations.Max();
            // Multiples of the period correlate as well, so this takes the shortest.
            return MinPeriod + Array.FindIndex(correlations, correlation => correlation > maxCorrelation - PeakTolerance);
        }

        static double Correlate(float[] samples, int start, int lag)
        {
            double sum = 0;
            for (int i = start; i < start + Window; i++) sum += samples[i] * samples[i + lag];
            return sum;
        }
    }
}
