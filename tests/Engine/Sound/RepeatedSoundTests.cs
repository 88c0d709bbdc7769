namespace Toybox.Engine.Tests;

/// <summary>Tests for retriggered sounds, which are started again while they are still playing.</summary>
public sealed class RepeatedSoundTests
{
    public RepeatedSoundTests() => TestSoundLibrary.Install();

    [Fact]
    public void PlayIfIdle_does_nothing_while_the_sound_plays()
    {
        var source = new SceneObject(name: "Source").Transform;
        Assert.NotNull(Sound.PlayIfIdle("tone_2", source));

        World.Simulate(.5f);

        Assert.Null(Sound.PlayIfIdle("tone_2"));
        Assert.Single(Sound.GetGroup("tone_2").Sounds);
    }

    [Fact]
    public void Sound_that_fades_out_counts_as_idle()
    {
        Sound.Play("hum_loop");
        Sound.FadeOut("hum_loop", seconds: 1);
        World.Simulate(.7f);

        Assert.True(Sound.IsPlaying("hum_loop"));
        Assert.NotNull(Sound.PlayIfIdle("hum_loop"));
    }

    [Fact]
    public void Restart_replaces_the_playing_sound()
    {
        Sound.Play("tone_2", new SceneObject(name: "Source").Transform);
        World.Simulate(.5f);

        var restarted = Sound.Restart("tone_2")!;
        Assert.Equal(0, restarted.Position);

        World.Step();
        Assert.Same(restarted, Assert.Single(Sound.GetGroup("tone_2").Sounds));
    }

    [Fact]
    public void Same_sound_in_the_same_frame_is_played_once()
    {
        var first = Sound.Play("tone_1");
        Assert.Same(first, Sound.Play("tone_1"));

        World.Simulate(.05f);
        Assert.NotSame(first, Sound.Play("tone_1"));
        Assert.NotSame(Sound.Play("hum_loop"), Sound.Play("hum_loop"));
    }
}
