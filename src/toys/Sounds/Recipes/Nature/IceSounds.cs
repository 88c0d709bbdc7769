using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of snow and ice.</summary>
static class IceSounds
{
    /// <summary>Generates the sound of a footstep in fresh snow.</summary>
    public static Audio Snow(SoundRequest request)
    {
        var crystals = Noise.Grains(seconds: .3, density: 170, request.Random, progress =>
        {
            var crystal = Noise.Pink(.012, request.Random)
                .BandPass(request.Random.Range(1500, 3400), resonance: 2.5) * Decay(.015, attackSeconds: .001);
            return crystal * Math.Sin(Math.PI * (.15 + .8 * progress));
        });
        var creak = Noise.Pink(.3, request.Random).BandPass(Exponential((0, 900), (.3, 1700)), resonance: 5) * FadeInOut(.12, .12) * .8;
        return crystals + creak;
    }

    /// <summary>Generates the sound of ice creaking and breaking.</summary>
    public static Audio Ice(SoundRequest request)
    {
        var cracks = Noise.Grains(seconds: .28, density: 60, request.Random, progress =>
            Material.Glass.Hit(request.Random.Range(1900, 3800), hardness: .9, decayFactor: .09) * (.25 + .6 * progress));
        int step = 6 + (int)(request.Random.Next() * 3);
        var finalBreak = Material.Glass.Hit(Pitch.FromPentatonicStep(step), hardness: .6, decayFactor: .7) * .7;
        return cracks + finalBreak.Delayed(.27);
    }
}
