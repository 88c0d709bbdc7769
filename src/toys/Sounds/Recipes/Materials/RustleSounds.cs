using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of leaves, bags and wrapping paper.</summary>
static class RustleSounds
{
    /// <summary>Generates the sound of rustling leaves, hay or seeds.</summary>
    public static Audio Rustle(SoundRequest request) => Noise.Grains(.45 * request.Size, density: 45, request.Random, progress =>
    {
        var leaf = Noise.Pink(.035, request.Random).BandPass(request.Random.Range(1000, 2500), resonance: 1.8)
            * Decay(.05, attackSeconds: .006);
        return leaf * Math.Sin(Math.PI * Math.Clamp(progress + .08, 0, 1));
    });

    /// <summary>Generates the sound of wrapping paper being torn.</summary>
    public static Audio Tear(SoundRequest request)
    {
        var fibres = Noise.Grains(seconds: .5, density: 130, request.Random, TearFibre);
        var rip = Noise.Pink(.5, request.Random).BandPass(Glide(800, 2600), resonance: 1.6) * FadeInOut(.04, .03) * .3;
        var rustle = Rustle(request) * .6;
        return fibres + rip + rustle.Delayed(.44);

        Audio TearFibre(double progress)
        {
            var fibre = Noise.Pink(.016, request.Random);
            double frequency = (900 + 1700 * progress) * request.Random.Range(.8, 1.25);
            return fibre.BandPass(frequency, resonance: 1.5) * Decay(.02, attackSeconds: .001) * request.Random.Range(.3, 1);
        }
    }

    /// <summary>Generates the sound of a full bag being picked up.</summary>
    public static Audio Bag(SoundRequest request)
    {
        var bag = Rustle(request);
        var contents = Material.Plastic.Hit(430, hardness: .4) * .3 + (Material.Plastic.Hit(560, hardness: .4) * .25).Delayed(.05);
        return bag + contents.Delayed(.2);
    }
}
