using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class SoundSourceTests
{
    readonly SoundSource source;

    public SoundSourceTests()
    {
        World.Start();
        source = new SceneObject(name: "Source").Add<SoundSource>();
    }

    static SoundClip CreateTone(double seconds) => new("tone", TestSoundLibrary.Tone(seconds, loops: false));

    [Fact]
    public void Source_can_be_paused_and_continues_at_the_same_position()
    {
        source.Clip = CreateTone(1);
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
    }

    [Fact]
    public void Source_can_start_at_any_position()
    {
        source.Clip = CreateTone(1);
        source.Position = .8f;

        source.Play();
        World.Simulate(.1f);
        Assert.True(source.IsPlaying);

        World.Simulate(.2f);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData("hum_loop", .6f)]
    [InlineData("mus_loop", .2f)]
    public void Playing_again_restarts_music_but_not_an_effect_loop(string clip, float position)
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
    public void Changing_the_clip_stops_the_source_but_not_its_one_shots()
    {
        source.Loops = true;
        source.Clip = CreateTone(1);
        source.Play();
        World.Simulate(3);
        Assert.True(source.IsPlaying);

        source.Clip = CreateTone(1);
        Assert.False(source.IsPlaying);

        source.PlayOneShot(CreateTone(2));
        source.Clip = CreateTone(1);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Inactive_source_is_silent()
    {
        source.Clip = CreateTone(1);
        source.Play();
        source.PlayOneShot(CreateTone(2));

        source.Object.IsActive = false;
        Assert.False(source.IsPlaying);

        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void One_shots_overlap_and_a_copied_source_is_silent()
    {
        source.PlayOneShot(CreateTone(.3));
        World.Simulate(.1f);
        source.PlayOneShot(CreateTone(.3));
        World.Simulate(.25f);
        Assert.True(source.IsPlaying);
        Assert.False(source.Object.Copy().Get<SoundSource>()!.IsPlaying);

        World.Simulate(.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Repeated_one_shots_use_all_takes_in_turn()
    {
        Sound.Library = new TestSoundLibrary();
        var pop = Sound.GetClip("pop");
        for (int i = 0; i < 4; i++)
        {
            source.PlayOneShot(pop);
            World.Simulate(.1f);
        }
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
    public void Same_sound_from_two_sources_is_not_louder(float delay, float pitch, double peak)
    {
        // With a low volume, the limiter has no effect.
        const float Volume = .5f;
        SoundSource first = new SceneObject(name: "First").Add<SoundSource>();
        SoundSource second = new SceneObject(name: "Second").Add<SoundSource>();
        first.Volume = Volume;
        second.Volume = Volume;
        second.Pitch = pitch;
        var recording = Sound.StartRecording();

        first.PlayOneShot(CreateTone(1));
        World.Simulate(delay);
        second.PlayOneShot(CreateTone(1));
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
        var second = new SceneObject(name: "Second").Add<SoundSource>();
        source.Clip = new("first", new Audio(wave[..Cut]));
        second.Clip = new("second", new Audio(wave[Cut..]));
        var recording = Sound.StartRecording();

        source.PlayAt(StartTime);
        second.PlayAt(StartTime + source.Clip.Seconds);
        World.Simulate(1.2f);

        int start = (int)(StartTime * Audio.SampleRate) + LimiterDelay;
        for (int i = 1000; i < wave.Length - 1000; i++) Assert.Equal(wave[i], recording.Samples[2 * (start + i)], 3);
    }
}
