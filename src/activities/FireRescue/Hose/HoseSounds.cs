using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.FireRescue;

/// <summary>
/// Sounds of the hose puzzle: a rubbery click for each piece of hose. Its pitch rises while the hose grows, and is lower when a piece is
/// removed.
/// </summary>
static class HoseSounds
{
    public static readonly SoundBook Book = new("hose")
    {
        Recipes =
        [
            new("laid", -28, static name => Blob(name, 1)),
            new("taken", -29, static name => Blob(name, .72)) { SharedSound = "hose/laid" },
        ],
    };

    static Audio Blob(SoundName name, double pitch) =>
        Oscillator.WarmSine(.13, Exponential((0, 330 * pitch), (.05, (560 + 30 * name.Variant) * pitch)), body: .4) * FadeInOut(.004, .09)
        + Material.Plastic.Hit(700 * pitch, hardness: .05) * .25;
}
