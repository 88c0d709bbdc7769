using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of tired and sleeping characters.</summary>
static class SleepSounds
{
    public static Audio Yawn(SoundRequest request) =>
        (CharacterVoice.ForName(request) with { Breathiness = .3 }).Call("haaoom", seconds: 1.4, pitches: [0, 5, 6, 1, -5]);

    /// <summary>Generates a snore: a rattling breath in and a whistling breath out.</summary>
    public static Audio Snore(SoundRequest request)
    {
        if (request.HasAny("cat", "kitten")) return CatSounds.Cat(request);
        double pitch = request.HasAny("animals", "adult", "bear", "elephant", "cow", "*pony") ? .75 : 1;
        var snore = BreatheIn() + BreatheOut().Delayed(1.05);
        return request.IsLoop ? (snore + Audio.Silence(2.5)).MakeLoop(fadeSeconds: .1) : snore;

        Audio BreatheIn()
        {
            var air = Noise.Pink(.9, request.Random).BandPass(420 * pitch, resonance: 1.4);
            var throat = Oscillator.Saw(.9, 62 * pitch).LowPass(500) * .5;
            return (air + throat) * Curve.Constant(.6).WithVibrato(27 * pitch, depth: .6) * FadeInOut(.25, .2);
        }

        Audio BreatheOut()
        {
            var air = Noise.Pink(.8, request.Random).BandPass(1100 * pitch, resonance: 3) * FadeInOut(.15, .5) * .45;
            var whistle = Oscillator.Sine(.7, Exponential((0, 700 * pitch), (.7, 520 * pitch))) * FadeInOut(.2, .4) * .22;
            return air + whistle;
        }
    }
}
