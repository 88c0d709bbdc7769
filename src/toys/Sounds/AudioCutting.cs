using Toybox.Synth;

namespace Toybox.Toys.Sounds;

static class AudioCutting
{
    /// <summary>Returns the first seconds of a sound, which must be at least as long.</summary>
    public static Audio CutTo(this Audio sound, double seconds) => new(sound.Samples[..Audio.ToSampleCount(seconds)]);
}
