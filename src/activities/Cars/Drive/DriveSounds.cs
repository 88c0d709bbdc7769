using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.Cars;

/// <summary>Sounds of the desert road.</summary>
static class DriveSounds
{
    public static readonly SoundBook Book =
        new("road") { Recipes = [new("dusk", -39, Dusk) { Kind = SoundKind.Ambience }, new("burner", -29, Burner)] };

    // Generates the ambience of the desert: warm wind, and crickets that answer each other.
    static Audio Dusk(SoundName name)
    {
        const double Seconds = 9;
        var wind = Noise.Pink(Seconds + 1, name.Random).BandPass(((Curve)420).WithVibrato(1 / Seconds, .3), resonance: .8)
            * ((Curve).3).WithVibrato(2 / Seconds, .4);
        return (wind + Noise.Grains(Seconds - 1, 1.6, name.Random, _ => Cricket(name.Random.Range(1900, 2500)) * name.Random.Range(.3, 1)))
            .MakeLoop(fade: 1);
    }

    // Generates the short roar of a balloon's gas burner.
    static Audio Burner(SoundName name) =>
        Noise.Pink(.9, name.Random).BandPass(Linear((0, 380), (.2, 900), (.9, 420)), resonance: .6) * FadeInOut(.12, .5)
        + Oscillator.WarmSine(.5, Exponential((0, 220), (.4, 420)), body: .4) * FadeInOut(.1, .3) * .3;

    static Audio Cricket(double pitch) => Audio.Sequence(5, .055, _ => Oscillator.Sine(.04, pitch) * FadeInOut(.01, .02) * .03);
}
