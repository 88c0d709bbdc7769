namespace Toybox.Engine.Tests;

static class SoundClipExtensions
{
    /// <summary>Plays a clip as a sound effect. The clip need not be in the sound library.</summary>
    public static PlayingSound PlayAsEffect(this SoundClip clip)
    {
        var sound = new PlayingSound(clip, Sound.GetKindBus(SoundKind.Effect), Sound.FrameAt(Sound.Now), loops: false);
        Sound.StartSound(sound);
        return sound;
    }
}
