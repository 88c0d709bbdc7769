using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of cats.</summary>
static class CatSounds
{
    public static Audio Cat(SoundRequest request)
    {
        if (request.HasAny("purr*", "snore", "snoring")) return Purr(request);
        var cat = new SpeechVoice { Pitch = 520, Age = 2, FormantScale = 1.05, Breathiness = .1, CutoffFrequency = 2200 };
        return AnimalCall.Create(request, cat, "miAou", seconds: .62, pitches: [0, 5, 4, -3]);
    }

    static Audio Purr(SoundRequest request)
    {
        var throatVolume = Curve.Constant(.5).WithVibrato(24, depth: .85);
        var breathVolume = Curve.Constant(.75).WithVibrato(1, depth: .3);
        var throat = Noise.Pink(SoundLoop.UncutSeconds, request.Random).LowPass(650, resonance: 1.3) * throatVolume * breathVolume;
        var chest = Oscillator.Sine(SoundLoop.UncutSeconds, 48) * Curve.Constant(.3).WithVibrato(24, depth: .8);
        var purr = throat + chest;
        return request.IsLoop ? purr.MakeLoop() : purr.CutTo(1.2 * request.Size) * FadeInOut(.15, .3);
    }
}
