using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of glass and porcelain.</summary>
static class GlassSounds
{
    /// <summary>Generates the sound of a porcelain cup rattling on its saucer.</summary>
    public static Audio Cup(SoundRequest request)
    {
        var cup = Material.Glass.Hit(1750 * request.Random.Range(.96, 1.04), hardness: .9, decayFactor: .35);
        var saucer = Audio.Sequence(3, interval: .045, i => Material.Glass.Hit(2300, hardness: .8, decayFactor: .18) * (.35 - .1 * i));
        return cup + saucer.Delayed(.07);
    }

    /// <summary>Generates the ring of a glass being tapped.</summary>
    public static Audio Glass(SoundRequest request)
    {
        double pitch = Pitch.FromPentatonicStep(8 + request.Take);
        var glass = Material.Glass.Hit(pitch, hardness: .7, decayFactor: 3);
        // The second tone is slightly detuned, so that the glass shimmers.
        var shimmer = Oscillator.Sine(1, pitch * 1.004) * Decay(1) * .4;
        return glass + shimmer;
    }
}
