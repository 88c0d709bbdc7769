namespace Toybox.Engine.Tests;

/// <summary>Tests for muted and suppressed sounds, which keep playing inaudibly.</summary>
public sealed class SilencedSoundTests
{
    public SilencedSoundTests() => TestSoundLibrary.Install();

    [Fact]
    public void Muted_music_continues_silently()
    {
        var music = Sound.Play("mus_loop")!;

        Sound.GetKindBus(SoundKind.Music).IsMuted = true;
        World.Step();

        Assert.Equal(0, music.CurrentGain);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Second_voice_of_a_character_suppresses_the_first()
    {
        Transform speaker = new SceneObject(name: "Speaker").Transform;
        Transform otherSpeaker = new SceneObject(name: "Other speaker").Transform;
        PlayingSound laugh = Sound.Play("vo_laugh_1", speaker)!;
        PlayingSound hello = Sound.Play("vo_hello_1", otherSpeaker)!;
        World.Simulate(.2f);

        PlayingSound cheer = Sound.Play("vo_cheer_1", speaker)!;

        Assert.True(laugh.IsSilencedByOthers);
        Assert.False(hello.IsSilencedByOthers);
        Assert.False(cheer.IsSilencedByOthers);
        Assert.True(laugh.IsPlaying);
    }
}
