using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class TunePlaybackTests
{
    public TunePlaybackTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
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
    public void Stem_joins_the_one_that_is_playing()
    {
        Sound.Play("mus_sd_wheelsonbus_driver_loop");
        World.Simulate(1);
        var kid = Sound.Play("mus_sd_wheelsonbus_one_kid_loop")!;
        World.Step();
        Assert.Equal(1 + Time.FrameSeconds, kid.Position, 3);
    }

    [Fact]
    public void Stem_continues_where_the_previous_one_was_stopped_unless_it_is_restarted()
    {
        const string FirstLevel = "mus_stl_springup_level_01_loop";
        const string SecondLevel = "mus_stl_springup_level_02_loop";
        Sound.Play(FirstLevel);
        World.Simulate(7.3f);
        Sound.Stop(FirstLevel);
        var music = Sound.Play(SecondLevel)!;
        World.Simulate(1);
        Assert.Equal(7.3 + 1, music.Position, 3);

        Assert.Equal(0, Sound.Restart(SecondLevel)!.Position);

        World.Simulate(.5f);
        Assert.Equal(.5, Sound.GetGroup(SecondLevel).Sounds[^1].Position, 3);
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
}
