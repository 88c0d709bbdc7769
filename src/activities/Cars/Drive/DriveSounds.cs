using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.Cars;

/// <summary>What one hears by the desert road.</summary>
static class DriveSounds
{
    public static readonly SoundBook Book = new("road") { Recipes = [new("dusk", -39, Dusk)] };

    // A warm wind, and crickets that answer each other.
    static Audio Dusk(SoundName name)
    {
        const double Seconds = 9;
        var wind = Noise.Soft(Seconds + 1, name.Dice).Band(((Curve)420).Wobble(1 / Seconds, .3), .8) * ((Curve).3).Wobble(2 / Seconds, .4);
        return (wind + Noise.Grains(Seconds - 1, 1.6, name.Dice, _ => Cricket(name.Dice.Between(1900, 2500)) * name.Dice.Between(.3, 1))).Loop(1);
    }

    static Audio Cricket(double pitch) => Audio.Row(5, .055, _ => Wave.Sine(.04, pitch) * Swell(.01, .02) * .03);
}
