namespace Toybox.Engine.Tests;

static class SoundClipExtensions
{
    /// <summary>Plays a clip that is not in the sound library as a sound effect.</summary>
    public static PlayingSound PlayAsEffect(this SoundClip clip)
    {
        var sound = new PlayingSound(clip, Sound.GetKindBus(SoundKind.Effect), Sound.FrameAt(Sound.Now), loops: false);
        Sound.StartSound(sound);
        return sound;
    }
}
