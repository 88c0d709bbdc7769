using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of leaves, bags and wrapping paper.</summary>
static class RustleSounds
{
    /// <summary>Generates the sound of rustling leaves, hay or seeds.</summary>
    public static Audio Rustle(SoundName name) => Noise.Grains(.45 * name.Size, density: 45, name.Random, progress =>
    {
        var leaf = Noise.Pink(.035, name.Random).BandPass(name.Random.Range(1000, 2500), resonance: 1.8) * Decay(.05, attackSeconds: .006);
        return leaf * Math.Sin(Math.PI * Math.Clamp(progress + .08, 0, 1));
    });

    /// <summary>Generates the sound of wrapping paper being torn.</summary>
    public static Audio Tear(SoundName name)
    {
        var fibres = Noise.Grains(seconds: .5, density: 130, name.Random, TearFibre);
        var rip = Noise.Pink(.5, name.Random).BandPass(Glide(800, 2600), resonance: 1.6) * FadeInOut(.04, .03) * .3;
        var rustle = Rustle(name) * .6;
        return fibres + rip + rustle.Delayed(.44);

        Audio TearFibre(double progress)
        {
            var fibre = Noise.Pink(.016, name.Random);
            double frequency = (900 + 1700 * progress) * name.Random.Range(.8, 1.25);
            return fibre.BandPass(frequency, resonance: 1.5) * Decay(.02, attackSeconds: .001) * name.Random.Range(.3, 1);
        }
    }

    /// <summary>Generates the sound of a full bag being lifted.</summary>
    public static Audio Bag(SoundName name)
    {
        var bag = Rustle(name);
        var contents = Material.Plastic.Hit(430, hardness: .4) * .3 + (Material.Plastic.Hit(560, hardness: .4) * .25).Delayed(.05);
        return bag + contents.Delayed(.2);
    }
}
