using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.FireRescue;

/// <summary>
/// Sounds of the hose puzzle. Extending the hose plays a rubbery click that rises in pitch as the hose gets longer. Shortening it plays a
/// lower click.
/// </summary>
static class HoseSounds
{
    public static readonly SoundBook Book = new("hose")
    {
        Recipes =
        [
            new("laid", -28, static name => CreateClick(name, pitch: 1)),
            new("taken", -29, static name => CreateClick(name, pitch: .72)) { SharedSound = "hose/laid" },
        ],
    };

    static Audio CreateClick(SoundRequest request, double pitch)
    {
        double endPitch = (560 + 30 * request.Take) * pitch;
        var rubber =
            Oscillator.WarmSine(seconds: .13, Exponential((0, 330 * pitch), (.05, endPitch)), overtones: .4) * FadeInOut(.004, .09);
        var tap = Material.Plastic.Hit(700 * pitch, hardness: .05) * .25;
        return rubber + tap;
    }
}
