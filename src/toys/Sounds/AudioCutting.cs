using Toybox.Synth;

namespace Toybox.Toys.Sounds;

static class AudioCutting
{
    /// <summary>Trims the end of a sound to the given length in seconds. The sound must be at least that long.</summary>
    public static Audio CutTo(this Audio sound, double seconds) => new(sound.Samples[..Audio.ToSampleCount(seconds)]);

    /// <summary>Trims the end of a sound that is longer than the given time in seconds. Returns shorter sounds unchanged.</summary>
    public static Audio LimitTo(this Audio sound, double maxSeconds)
    {
        bool isLonger = sound.Samples.Length > Audio.ToSampleCount(maxSeconds);
        return isLonger ? sound.CutTo(maxSeconds) : sound;
    }
}
