using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of insects.</summary>
static class InsectSounds
{
    public static Audio Bee(SoundRequest request)
    {
        if (request.IsLoop)
        {
            var steadyPitch = Curve.Constant(SoundLoop.RoundPitch(196)).WithVibrato(1.5, depth: .05);
            return Buzz(SoundLoop.UncutSeconds, steadyPitch).MakeLoop();
        }
        var pitch = Exponential((0, 185), (.3, 247), (.7, 208)).WithVibrato(9, depth: .03);
        return Buzz(.7, pitch) * FadeInOut(.06, .2);

        static Audio Buzz(double seconds, Curve pitch) =>
            Oscillator.Saw(seconds, pitch).LowPass(1300, resonance: .9) * Curve.Constant(.7).WithVibrato(26, depth: .25);
    }

    /// <summary>Generates the sound of a butterfly: fluttering wings and tiny bells.</summary>
    public static Audio Butterfly(SoundRequest request)
    {
        var wings = Audio.Sequence(9, interval: .07,
            i => Noise.Pink(.05, request.Random).BandPass(2600 + 300 * (i % 2), resonance: 1.8) * FadeInOut(.015, .03));
        var bells = Audio.Sequence(3, interval: .2,
            i => Material.Metal.Hit(Pitch.FromPentatonicStep(7 + 2 * i), hardness: .15, decayFactor: .4) * .3);
        return wings * .5 + bells;
    }

    /// <summary>Generates the sound of a ladybird: a short buzz and a soft landing.</summary>
    public static Audio Ladybird(SoundRequest request)
    {
        const double BuzzSeconds = .45;
        var pitch = Exponential((0, 240), (.2, 310), (BuzzSeconds, 200));
        var buzz = Oscillator.Saw(BuzzSeconds, pitch).BandPass(1500, resonance: 1) * FadeInOut(.05, .06);
        var landing = TapSounds.Pop(seconds: .04, startPitch: 500, endPitch: 700) * .5;
        return buzz + landing.Delayed(.47);
    }

    public static Audio Dragonfly(SoundRequest request) => Audio.Sequence(3, interval: .2, i =>
    {
        var pitch = Glide(330 + 60 * i, 380 + 60 * i);
        return Oscillator.Saw(.13, pitch).BandPass(2600, resonance: 1.1) * FadeInOut(.03, .05).WithVibrato(70, depth: .6);
    });

    public static Audio Ant(SoundRequest request)
    {
        const int StepCount = 14;
        var step = Material.Wood.Hit(1700, hardness: .3, decayFactor: .08);
        return Audio.Sequence(StepCount, interval: .04, i => step * (.5 + .5 * Math.Sin(Math.PI * (i + 1) / (StepCount + 1))));
    }
}
