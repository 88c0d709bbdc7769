namespace Toybox.Engine.Tests;

/// <summary>Tests for ducking: music and ambience become quieter while other sounds are playing.</summary>
public sealed class DuckingTests
{
    public DuckingTests() => TestSoundLibrary.Install();

    static double ToDecibels(float gain) => 20 * Math.Log10(gain);

    [Fact]
    public void Voice_reduces_the_volume_of_the_music_for_some_seconds()
    {
        var music = Sound.Play("mus_loop")!;
        World.Simulate(.5f);
        Assert.Equal(1, music.CurrentGain);

        Sound.Play("vo_1");
        World.Simulate(.3f);
        Assert.Equal(-4, ToDecibels(music.CurrentGain), .1);

        World.Simulate(1.5f);
        Assert.Equal(-4, ToDecibels(music.CurrentGain), .1);

        World.Simulate(4.5f);
        Assert.Equal(1, music.CurrentGain);
    }

    [Fact]
    public void Ambience_is_louder_without_music()
    {
        var source = new SceneObject(name: "Air").Add<SoundSource>();
        source.Clip = new("air", static () => TestSoundLibrary.SynthesiseTone(seconds: 1, loops: true), loops: true, SoundKind.Ambience);
        source.Loops = true;
        source.Play();
        var ambience = Sound.Playing[0];
        World.Simulate(3.1f);
        Assert.Equal(8, ToDecibels(ambience.CurrentGain), .1);

        var music = Sound.Play("mus_loop")!;
        World.Simulate(1.1f);
        Assert.Equal(0, ToDecibels(ambience.CurrentGain), .1);

        music.IsPaused = true;
        World.Simulate(3.1f);
        Assert.Equal(8, ToDecibels(ambience.CurrentGain), .1);
    }
}
