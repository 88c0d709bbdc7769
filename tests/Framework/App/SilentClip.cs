using Toybox.Synth;

namespace Toybox.Framework.Tests;

static class SilentClip
{
    public static SoundClip Create(string name, double seconds = 1) => new(name, Audio.Silence(seconds));
}
