using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of objects that fall or are struck, by material.</summary>
static class ImpactSounds
{
    public static Audio Metal(SoundName name) => Material.Tin.Hit(1250 * name.Random.Range(.95, 1.05), hardness: .9, decayFactor: 1.6)
        + Material.Metal.Hit(2900, hardness: .6, decayFactor: .35) * .5;

    /// <summary>Generates the sound of a short knock on stone, with a trickle of debris.</summary>
    public static Audio Stone(SoundName name)
    {
        var stone = Material.Wood.Hit(1500 * name.Random.Range(.92, 1.08), hardness: 1, decayFactor: .07);
        var dust = Noise.Pink(.02, name.Random) * Decay(.02, attackSeconds: .0005);
        var crumbs = Audio.Mix([(.09, Crumb()), (.13, Crumb()), (.15, Crumb())]);
        return stone + dust + crumbs;

        Audio Crumb() => Material.Wood.Hit(name.Random.Range(2200, 3000), hardness: 1, decayFactor: .05) * .25;
    }

    /// <summary>Generates the sound of a porcelain cup rattling on its saucer.</summary>
    public static Audio Cup(SoundName name)
    {
        var cup = Material.Glass.Hit(1750 * name.Random.Range(.96, 1.04), hardness: .9, decayFactor: .35);
        var saucer = Audio.Sequence(3, interval: .045, i => Material.Glass.Hit(2300, hardness: .8, decayFactor: .18) * (.35 - .1 * i));
        return cup + saucer.Delayed(.07);
    }

    /// <summary>Generates the sound of a ringing glass.</summary>
    public static Audio Glass(SoundName name)
    {
        double pitch = Pitch.FromPentatonicStep(8 + name.Take);
        var glass = Material.Glass.Hit(pitch, hardness: .7, decayFactor: 3);
        // The second tone is slightly out of tune, so that the glass shimmers.
        var shimmer = Oscillator.Sine(1, pitch * 1.004) * Decay(1) * .4;
        return glass + shimmer;
    }

    /// <summary>Generates the sound of a coin falling onto other coins and spinning.</summary>
    public static Audio Coin(SoundName name)
    {
        var fall = Material.Metal.Hit(1950, hardness: .7, decayFactor: .5);
        var bounce = Material.Metal.Hit(2500, hardness: .7, decayFactor: .9) * .9;
        var spin = Audio.Sequence(4, interval: .03, i => Material.Metal.Hit(2900, hardness: .7, decayFactor: .08) * (.35 - .07 * i));
        return fall + bounce.Delayed(.07) + spin.Delayed(.2);
    }

    /// <summary>Generates the sound of a lid spinning on its rim, faster and faster, until it lies flat.</summary>
    public static Audio Lid(SoundName name)
    {
        // The lid rattles faster and faster until it rests.
        const double FirstInterval = .13, LastInterval = .022, IntervalFactor = .86;
        var hits = new List<(double, Audio)>();
        double start = 0;
        double interval = FirstInterval;
        while (interval > LastInterval)
        {
            double pitch = 680 + 500 * (FirstInterval - interval);
            double volume = .35 + 4.5 * interval;
            hits.Add((start, Material.Tin.Hit(pitch, hardness: .6, decayFactor: .35) * volume));
            start += interval;
            interval *= IntervalFactor;
        }
        return Audio.Mix(hits);
    }

    /// <summary>Generates the sound of three knocks on a door.</summary>
    public static Audio Door(SoundName name)
    {
        return Audio.Sequence(3, interval: .17, _ => Knock());

        Audio Knock()
        {
            var door = Material.Wood.Hit(290, hardness: .55, decayFactor: .6);
            var knuckles = Material.Skin.Hit(420, hardness: .4, decayFactor: .3) * .4;
            var click = Noise.Pink(.02, name.Random) * Decay(.02) * .5;
            return door + knuckles + click;
        }
    }

    /// <summary>Generates the sound of beads sliding along the wire of an abacus.</summary>
    public static Audio Abacus(SoundName name)
    {
        var wire = Noise.Pink(.25, name.Random).BandPass(Exponential((0, 1500), (.25, 3200)), resonance: 2) * FadeInOut(.05, .05) * .3;
        var beads = Audio.Mix(Enumerable.Range(0, 7).Select(i => (.2 + .03 * i - .0012 * i * i, HitBead(i))));
        return wire + beads;

        static Audio HitBead(int i) => Material.Wood.Hit(1350 + 70 * i, hardness: .9, decayFactor: .2) * (.5 + .07 * i);
    }

    /// <summary>
    /// Generates the sound of half a swing of a rocking horse: backward for names with "left", and forward for all others.
    /// </summary>
    public static Audio RockingHorse(SoundName name)
    {
        var creak = new Audio(Doors.Creak(name).Samples[..Audio.ToSampleCount(.28)]) * FadeInOut(0, .08) * .6;
        var runners = Material.Wood.Hit(name.Has("left") ? 260 : 310, hardness: .3, decayFactor: 1);
        return creak + runners.Delayed(.2);
    }

    /// <summary>Generates the sound of turning cogwheels.</summary>
    public static Audio Gears(SoundName name)
    {
        var lightTick =
            Material.Metal.Hit(1700, hardness: .7, decayFactor: .07) + Material.Plastic.Hit(800, hardness: .6, decayFactor: .5) * .4;
        var heavyTick =
            Material.Metal.Hit(1150, hardness: .7, decayFactor: .07) + Material.Plastic.Hit(800, hardness: .6, decayFactor: .5) * .9;
        return Audio.Sequence(9, interval: .075, i => i % 3 == 0 ? heavyTick : lightTick);
    }

    /// <summary>Generates the sound of a bucket's handle dropping back.</summary>
    public static Audio Bucket(SoundName name)
    {
        var bucket = Material.Tin.Hit(360, hardness: .5, decayFactor: 1.1);
        var handle = Audio.Sequence(3, interval: .06, i => Material.Metal.Hit(1900, hardness: .7, decayFactor: .08) * (.5 - .12 * i));
        return bucket + handle.Delayed(.16);
    }

    public static Audio Pot(SoundName name) =>
        Material.Tin.Hit(560, hardness: .7, decayFactor: 2) + (Material.Tin.Hit(840, hardness: .8, decayFactor: 1.3) * .7).Delayed(.2);

    /// <summary>Generates the sound of a rubber traffic cone bending and straightening again.</summary>
    public static Audio Cone(SoundName name)
    {
        var touch = Material.Skin.Hit(380, hardness: .2, decayFactor: .5);
        var pitch = Exponential((0, 330), (.3, 290)).WithVibrato(15, depth: .16);
        var wobble = Oscillator.WarmSine(seconds: .3, pitch, overtones: .5) * Decay(.35, attackSeconds: .01) * .7;
        return touch + wobble.Delayed(.03);
    }
}
