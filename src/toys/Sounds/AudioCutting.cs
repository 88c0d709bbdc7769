using Toybox.Synth;

namespace Toybox.Toys.Sounds;

static class AudioCutting
{
    /// <summary>Cuts a sound to the given length in seconds. The sound must be at least as long.</summary>
    public static Audio CutTo(this Audio sound, double seconds) => new(sound.Samples[..Audio.ToSampleCount(seconds)]);
}
