using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SoundFadeTests : AppSoundTestBase
{
    readonly AudioSourceAsset sounds;

    public SoundFadeTests() => sounds = TestSoundBank.Create();

    [Fact]
    public void Paused_sound_continues_where_it_was_paused()
    {
        sounds.Play("Engine");
        World.Simulate(1);
        var engine = sounds.GetAudioSource("Engine")!;

        sounds.Pause("Engine", fadeDuration: 1);
        World.Simulate(1.1f);
        float pausedPosition = engine.Position;
        Assert.True(engine.IsPaused);
        Assert.True(pausedPosition > 0);

        sounds.Play("Engine");
        World.Simulate(.1f);
        Assert.True(engine.IsPlaying);
        Assert.Equal(.8f, engine.Volume);
        Assert.InRange(engine.Position, pausedPosition, pausedPosition + .3f);
    }

    [Fact]
    public void Stopped_sound_fades_out()
    {
        sounds.Play("Engine");
        World.Simulate(.1f);
        var engine = sounds.GetAudioSource("Engine")!;

        sounds.Stop("Engine", fadeDuration: 2);
        World.Simulate(1);
        Assert.True(engine.IsPlaying);
        Assert.Equal(.4f, MathF.Round(engine.Volume, 1));

        World.Simulate(1.1f);
        Assert.False(engine.IsPlaying);

        sounds.Play("Engine");
        sounds.StopAll(0);
        Assert.False(engine.IsPlaying);
    }
}
