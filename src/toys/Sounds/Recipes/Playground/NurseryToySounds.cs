using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of an abacus, a rocking horse and clockwork.</summary>
static class NurseryToySounds
{
    /// <summary>Generates the sound of beads sliding along the wire of an abacus.</summary>
    public static Audio Abacus(SoundRequest request)
    {
        var wire = Noise.Pink(.25, request.Random).BandPass(Exponential((0, 1500), (.25, 3200)), resonance: 2) * FadeInOut(.05, .05) * .3;
        var beads = Audio.Mix(Enumerable.Range(0, 7).Select(i => (.2 + .03 * i - .0012 * i * i, HitBead(i))));
        return wire + beads;

        static Audio HitBead(int i) => Material.Wood.Hit(1350 + 70 * i, hardness: .9, decayFactor: .2) * (.5 + .07 * i);
    }

    /// <summary>Generates half a swing of a rocking horse: backward for names with "left", and forward for all others.</summary>
    public static Audio RockingHorse(SoundRequest request)
    {
        var creak = new Audio(LidSounds.Creak(request).Samples[..Audio.ToSampleCount(.28)]) * FadeInOut(0, .08) * .6;
        var runners = Material.Wood.Hit(request.Has("left") ? 260 : 310, hardness: .3, decayFactor: 1);
        return creak + runners.Delayed(.2);
    }

    /// <summary>Generates the sound of turning gears.</summary>
    public static Audio Gears(SoundRequest request)
    {
        var lightTick =
            Material.Metal.Hit(1700, hardness: .7, decayFactor: .07) + Material.Plastic.Hit(800, hardness: .6, decayFactor: .5) * .4;
        var heavyTick =
            Material.Metal.Hit(1150, hardness: .7, decayFactor: .07) + Material.Plastic.Hit(800, hardness: .6, decayFactor: .5) * .9;
        return Audio.Sequence(9, interval: .075, i => i % 3 == 0 ? heavyTick : lightTick);
    }
}
