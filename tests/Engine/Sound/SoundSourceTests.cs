using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class SoundSourceTests
{
    readonly SoundSource source;

    public SoundSourceTests()
    {
        World.Start();
        source = new SceneObject("Source").Add<SoundSource>();
    }

    static SoundClip Tone(double seconds) => new("tone", TestSoundLibrary.Tone(seconds, loops: false));

    [Fact]
    public void It_plays_pauses_and_goes_on_where_it_was()
    {
        source.Clip = Tone(1);
        source.Play();
        World.Simulate(.5f);
        source.Pause();
        World.Simulate(2);
        Assert.False(source.IsPlaying);
        Assert.Equal(.5f, source.Position);
        source.Play();
        World.Simulate(.4f);
        Assert.Equal(.9f, source.Position, 4);
        World.Simulate(.2f);
        Assert.False(source.IsPlaying);
        Assert.Equal(0f, source.Position);
        source.Position = .8f;
        source.Play();
        World.Simulate(.3f);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData("hum_loop", .6f)]
    [InlineData("mus_loop", .2f)]
    public void An_engine_that_is_started_again_runs_on_and_a_tune_begins_anew(string clip, float position)
    {
        Sound.Library = new TestSoundLibrary();
        source.Clip = Sound.GetClip(clip);
        source.Loops = true;
        source.Play();
        World.Simulate(.4f);
        source.Play();
        World.Simulate(.2f);
        Assert.Equal(position, source.Position, 4);
    }

    [Fact]
    public void Another_clip_or_the_sleep_of_its_object_stops_it()
    {
        source.Loops = true;
        source.Clip = Tone(1);
        source.Play();
        World.Simulate(3);
        Assert.True(source.IsPlaying);
        source.Clip = Tone(1);
        Assert.False(source.IsPlaying);
        source.Play();
        source.PlayOneShot(Tone(2));
        source.Clip = Tone(1);
        Assert.True(source.IsPlaying);
        source.Object.IsActive = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Single_sounds_overlap_and_a_copy_is_silent()
    {
        source.PlayOneShot(Tone(.3));
        World.Simulate(.1f);
        source.PlayOneShot(Tone(.3));
        World.Simulate(.25f);
        Assert.True(source.IsPlaying);
        Assert.False(source.Object.Copy().Get<SoundSource>()!.IsPlaying);
        World.Simulate(.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_sound_that_is_played_again_and_again_is_another_take_each_time()
    {
        Sound.Library = new TestSoundLibrary();
        var pop = Sound.GetClip("pop");
        for (int i = 0; i < 4; i++, World.Simulate(.1f)) source.PlayOneShot(pop);
        var played = Sound.Playing.Select(static sound => sound.Clip).ToList();
        Assert.Equal(pop, played[0]);
        Assert.Equal(pop, played[3]);
        Assert.Equal(3, played.Distinct().Count());
    }

    [Theory]
    [InlineData(0, 1, .5)]
    [InlineData(.02f, 1, .5)]
    [InlineData(.1f, 1, 1)]
    [InlineData(0, 2, .88)]
    public void The_same_sound_from_two_sources_at_once_is_not_louder(float apart, float pitch, double peak)
    {
        SoundSource first = new SceneObject("First").Add<SoundSource>();
        SoundSource second = new SceneObject("Second").Add<SoundSource>();
        second.Pitch = pitch;
        // Far below the limiter.
        second.Volume = .5f;
        first.Volume = .5f;
        var mix = Sound.StartRecording();
        first.PlayOneShot(Tone(1));
        World.Simulate(apart);
        second.PlayOneShot(Tone(1));
        World.Simulate(.3f);
        Assert.Equal(peak / 2, mix.Peak, .05);
        Assert.True(second.IsPlaying);
    }

    [Fact]
    public void Clips_that_are_scheduled_one_after_the_other_join_to_the_sample()
    {
        var second = new SceneObject("Second").Add<SoundSource>();
        // Two halves of one wave, cut at an odd place between two steps and two chunks.
        var whole = TestSoundLibrary.Tone(1, loops: false).Samples;
        const int Cut = 20011;
        (source.Clip, second.Clip) = (new("first", new Audio(whole[..Cut])), new("second", new Audio(whole[Cut..])));
        var mix = Sound.StartRecording();
        source.PlayAt(.1);
        second.PlayAt(.1 + source.Clip.Seconds);
        World.Simulate(1.2f);
        int start = (int)(.1 * Audio.SampleRate) + 144;
        for (int i = 1000; i < whole.Length - 1000; i++) Assert.Equal(whole[i], mix.Samples[2 * (start + i)], 3);
    }
}
