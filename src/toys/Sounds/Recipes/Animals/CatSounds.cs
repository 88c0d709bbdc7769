using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of cats.</summary>
static class CatSounds
{
    public static Audio Cat(SoundName name)
    {
        if (name.HasAny("purr*", "snore", "snoring")) return Purr(name);
        var cat = new SpeechVoice { Pitch = 520, Age = 2, FormantScale = 1.05, Breathiness = .1, CutoffFrequency = 2200 };
        return AnimalCall.Create(name, cat, "miAou", seconds: .62, pitches: [0, 5, 4, -3]);
    }

    static Audio Purr(SoundName name)
    {
        var throatVolume = Curve.Constant(.5).WithVibrato(24, depth: .85);
        var breathVolume = Curve.Constant(.75).WithVibrato(1, depth: .3);
        var throat = Noise.Pink(SoundLoop.UncutSeconds, name.Random).LowPass(650, resonance: 1.3) * throatVolume * breathVolume;
        var chest = Oscillator.Sine(SoundLoop.UncutSeconds, 48) * Curve.Constant(.3).WithVibrato(24, depth: .8);
        var purr = throat + chest;
        return name.IsLoop ? purr.MakeLoop() : purr.CutTo(1.2 * name.Size) * FadeInOut(.15, .3);
    }
}
