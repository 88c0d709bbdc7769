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
    public void Every_tune_can_be_read_and_each_part_has_something_to_play()
    {
        Assert.True(TuneCatalogue.Tunes.Count() >= 15);
        foreach (string tune in TuneCatalogue.Tunes)
        {
            var score = TuneCatalogue.LoadScore(tune);
            Assert.InRange(score.Seconds, 30, 180);
            Assert.All(score.Parts, part => Assert.NotEmpty(part.Notes));
            Assert.All(score.Stems.SelectMany(stem => stem.Value), player => Assert.Contains(score.Parts, part => part.Name == player));
        }
    }

    [Theory]
    [InlineData("mus_farm_loop", "C")]
    [InlineData("mus_sea_loop", "F")]
    [InlineData("mus_train_loop", "G")]
    [InlineData("mus_disco_loop", "C")]
    public void Fanfares_know_the_key_of_a_tune(string tune, string key) =>
        Assert.Equal(Pitch.ParseNote(key), TuneCatalogue.GetMusicKey(new(tune)));

    [Fact]
    public void Recorded_instruments_play_the_notes_that_are_written()
    {
        string[] names = ["marimba", "xylophone", "glockenspiel", "musicbox", "vibes", "kalimba", "steeldrum", "piano", "ukulele",
            "guitar", "banjo",
            "harp", "bass", "flute", "whistle", "clarinet", "accordion", "strings", "horn", "bassoon"];
        Assert.Empty(names.AsParallel().SelectMany(name =>
            new[] { 55, 60, 65, 71, 76 }.Select(key => Judge(Instrument.Find(name), key))).OfType<string>());

        static string? Judge(Instrument player, int key)
        {
            const int Pitches = 16384;
            var powers = Spectrum.ComputePower(player.CreateNote(key, .6).Samples, Pitches);
            double wanted = Pitch.FromMidiKey(key + player.Transposition) * 2 * Pitches / Audio.SampleRate;
            // The pitch may deviate slightly because of vibrato. Finds the strongest frequencies within a quarter-tone of the note, and of
            // the note an octave below.
            int found = Strongest(wanted);
            int below = Strongest(wanted / 2);
            double cents = 1200 * Math.Log2(found / wanted);
            return Math.Abs(cents) > 25 || powers[found] < .002 * powers.Max() || powers[below] > powers[found]
                ? $"{player.Name} {key}: {cents:0} cents, {powers[found] / powers.Max():0.000}, below {powers[below] / powers.Max():0.000}"
                : null;

            int Strongest(double at) => Enumerable.Range((int)(at / 1.03), (int)(at * .06) + 2).MaxBy(i => powers[i]);
        }
    }

    [Fact]
    public void A_round_joins_the_next_without_a_click()
    {
        float[] round = new Tune(TuneCatalogue.LoadScore("school")).Render();
        float usual = 0;
        for (int i = 2; i < 96000; i += 2) usual = Math.Max(usual, Math.Abs(round[i] - round[i - 2]));
        Assert.True(Math.Abs(round[0] - round[^2]) <= usual);
    }

    [Fact]
    public void The_last_notes_ring_on_into_the_next_round()
    {
        // Latency of the limiter, in samples.
        const int Ahead = 144;
        float[] round = new Tune(TuneCatalogue.LoadScore("school")).Render();
        var song = Sound.Play("mus_school_loop")!;
        song.Position = song.Clip.Seconds - 1;
        var mix = Sound.StartRecording();
        World.Simulate(1.5f);
        for (int i = 0; i < Audio.SampleRate / 4; i++) Assert.Equal(round[i], mix.Samples[2 * (Audio.SampleRate + Ahead) + i], .002f);
    }

    [Fact]
    public void Players_who_come_in_later_are_in_step()
    {
        Sound.Play("mus_stl_springup_level_01_loop");
        World.Simulate(7.3f);
        Sound.Stop("mus_stl_springup_level_01_loop");
        var more = Sound.Play("mus_stl_springup_level_02_loop")!;
        Sound.Play("mus_sd_wheelsonbus_driver_loop");
        World.Simulate(1);
        var kid = Sound.Play("mus_sd_wheelsonbus_one_kid_loop")!;
        World.Step();
        Assert.Equal(8.3 + Time.FrameSeconds, more.Position, 3);
        Assert.Equal(1 + Time.FrameSeconds, kid.Position, 3);
        Assert.Equal(0, Sound.Restart("mus_stl_springup_level_02_loop")!.Position);
        World.Simulate(.5f);
        Assert.Equal(.5, Sound.GetGroup("mus_stl_springup_level_02_loop").Sounds[^1].Position, 3);
    }

    [Fact]
    public void Stems_add_up_to_the_whole()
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
    public void Playing_allocates_nothing()
    {
        var player = new Tune(TuneCatalogue.LoadScore("train")).Open();
        var piece = new float[2 * 800];
        // After this warm-up, all notes have been synthesised, and the maximum number of simultaneous notes has been reached.
        int round = 0;
        for (; round < 3000; round++) player.Read(800 * round, piece, mayWait: true);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (; round < 3300; round++) player.Read(800 * round, piece, mayWait: false);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Numbers_are_spoken_in_the_language_of_their_folder()
    {
        var numbers = Sound.GetClipsInFolder("VO/German");
        Assert.Equal("one", numbers[0].Name);
        Assert.Equal("seven", numbers[6].Name);
        Assert.Equal(20, numbers.Count);
        Assert.InRange(numbers[6].Seconds, .3, 1.2);
        Assert.Empty(Sound.GetClipsInFolder("VO/Nowhere"));
    }

    [Fact]
    public void Numbers_have_one_pitch_in_all_languages()
    {
        const int Window = 240;
        var heard = SpokenNumbers.Languages.AsParallel().Select(language => (language, Pitch: PitchOf(language))).ToList();
        Assert.All(heard, static voice => Assert.InRange(voice.Pitch, 150, 210));

        // Returns the median pitch of the loud parts of the spoken numbers from one to ten, in hertz, determined by autocorrelation.
        static double PitchOf(string language)
        {
            const int Thin = 8;
            const int Rate = Audio.SampleRate / Thin;
            const int Shortest = Rate / 400;
            const int Longest = Rate / 65;
            var pitches = new List<double>();
            foreach (int number in Enumerable.Range(1, 10))
            {
                float[] all = SpokenNumbers.Say(language, number).LowPass(700).Samples;
                float[] sound = [.. all.Where((_, i) => i % Thin == 0)];
                double loud = sound.Average(sample => sample * sample);
                for (int start = 0; start + Window + Longest < sound.Length; start += Window / 2)
                {
                    if (Match(sound, start, 0) < loud * Window) continue;
                    double[] likeness = [.. Enumerable.Range(Shortest, Longest - Shortest)
                        .Select(lag => Match(sound, start, lag) / Math.Sqrt(Match(sound, start, 0) * Match(sound, start + lag, 0)))];
                    // Two periods correlate as well as one, so the shortest lag with a high correlation is used.
                    pitches.Add((double)Rate / (Shortest + Array.FindIndex(likeness, match => match > likeness.Max() - .06)));
                }
            }
            return pitches.Order().ElementAt(pitches.Count / 2);
        }

        static double Match(float[] sound, int start, int lag)
        {
            double sum = 0;
            for (int i = start; i < start + Window; i++) sum += sound[i] * sound[i + lag];
            return sum;
        }
    }
}
