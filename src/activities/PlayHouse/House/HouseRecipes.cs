using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.PlayHouse;

/// <summary>Synthesises the sound effects that only the play house uses.</summary>
static class HouseRecipes
{
    /// <summary>Synthesises a bang, such as a bursting balloon.</summary>
    public static Audio Bang(SoundRequest request)
    {
        var burst = Noise.Pink(.14, request.Random).BandPass(900, resonance: .7) * Decay(.1, attackSeconds: .001);
        var thump = Oscillator.Sine(.12, Exponential((0, 520), (.12, 170))) * Decay(.12, attackSeconds: .002);
        return burst + thump;
    }

    /// <summary>Synthesises the rising squeak of a deflating balloon.</summary>
    public static Audio Deflate(SoundRequest request)
    {
        const double Seconds = 1.3;
        var pitch = Exponential((0, 170), (.9, 330), (Seconds, 620)).WithVibrato(19, depth: .12);
        var flutter = Oscillator.Saw(Seconds, pitch).LowPass(1700);
        var air = Noise.Pink(Seconds, request.Random).BandPass(1800) * .4;
        return (flutter + air) * FadeInOut(.03, .3);
    }

    /// <summary>Synthesises the loopable hum of an oven.</summary>
    public static Audio Hum(SoundRequest request)
    {
        const double Seconds = 2.1;
        var tone = Oscillator.WarmSine(Seconds, 220, overtones: .8) * .5;
        var air = Noise.Pink(Seconds, request.Random).BandPass(520, resonance: 1.2);
        return (tone + air).MakeLoop(fadeSeconds: .1);
    }

    /// <summary>Synthesises the blip of a small bubble. Each variant has a different pitch.</summary>
    public static Audio Blip(SoundRequest request)
    {
        const double Seconds = .08;
        double startPitch = 620 + 60 * request.Take;
        return Oscillator.Sine(Seconds, Exponential((0, startPitch), (Seconds, 1350))) * Decay(Seconds, attackSeconds: .003);
    }

    public static Audio Knocks(SoundRequest request) => Audio.Sequence(3, interval: .22, _ => KnockOnWood(request.Random));

    static Audio KnockOnWood(SeededRandom random) => Material.Wood.Hit(random.Range(310, 350), hardness: .5, decayFactor: .5);

    public static Audio UrgentKnocks(SoundRequest request) => Audio.Sequence(6, interval: .11, _ => KnockOnWood(request.Random));
}
