using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of objects that fall or are knocked on, by material.</summary>
static class ImpactSounds
{
    public static Audio Metal(SoundName name) =>
        Material.Tin.Hit(1250 * name.Random.Range(.95, 1.05), .9, 1.6) + Material.Metal.Hit(2900, .6, .35) * .5;

    /// <summary>Generates the sound of a short knock on stone, with falling crumbs.</summary>
    public static Audio Stone(SoundName name) =>
        Material.Wood.Hit(1500 * name.Random.Range(.92, 1.08), 1, .07) + Noise.Pink(.02, name.Random) * Decay(.02, .0005)
        + Audio.Mix(new[] { .09, .13, .15 }.Select(at => (at, Material.Wood.Hit(name.Random.Range(2200, 3000), 1, .05) * .25)));

    /// <summary>Generates the sound of a porcelain cup that rattles on its saucer.</summary>
    public static Audio Cup(SoundName name) => Material.Glass.Hit(1750 * name.Random.Range(.96, 1.04), .9, .35)
        + Audio.Sequence(3, .045, i => Material.Glass.Hit(2300, .8, .18) * (.35 - .1 * i)).Delayed(.07);

    /// <summary>Generates the sound of a ringing glass.</summary>
    public static Audio Glass(SoundName name) => Material.Glass.Hit(Pitch.FromPentatonicStep(8 + name.Variant), .7, 3)
        + Oscillator.Sine(1, Pitch.FromPentatonicStep(8 + name.Variant) * 1.004) * Decay(1) * .4;

    /// <summary>Generates the sound of a coin that falls onto other coins and spins.</summary>
    public static Audio Coin(SoundName name) => Material.Metal.Hit(1950, .7, .5) + (Material.Metal.Hit(2500, .7, .9) * .9).Delayed(.07)
        + Audio.Sequence(4, .03, i => Material.Metal.Hit(2900, .7, .08) * (.35 - .07 * i)).Delayed(.2);

    /// <summary>Generates the sound of a lid that spins on its rim, faster and faster, until it lies flat.</summary>
    public static Audio Lid(SoundName name)
    {
        var turns = new List<(double, Audio)>();
        for (double at = 0, gap = .13; gap > .022; at += gap, gap *= .86)
            turns.Add((at, Material.Tin.Hit(680 + 500 * (.13 - gap), .6, .35) * (.35 + 4.5 * gap)));
        return Audio.Mix(turns);
    }

    /// <summary>Generates the sound of three knocks on a door.</summary>
    public static Audio Door(SoundName name) => Audio.Sequence(3, .17, i =>
        Material.Wood.Hit(290, .55, .6) + Material.Skin.Hit(420, .4, .3) * .4 + Noise.Pink(.02, name.Random) * Decay(.02) * .5);

    /// <summary>Generates the sound of beads that slide along the wire of an abacus.</summary>
    public static Audio Abacus(SoundName name) =>
        Noise.Pink(.25, name.Random).BandPass(Exponential((0, 1500), (.25, 3200)), 2) * FadeInOut(.05, .05) * .3
        + Audio.Mix(Enumerable.Range(0, 7).Select(i =>
            (.2 + .03 * i - .0012 * i * i, Material.Wood.Hit(1350 + 70 * i, .9, .2) * (.5 + .07 * i))));

    /// <summary>
    /// Generates the sound of half a swing of a rocking horse: backward for names with "left", and forward for all others.
    /// </summary>
    public static Audio RockingHorse(SoundName name) =>
        new Audio(Bricks.Creak(name).Samples[..Audio.ToSampleCount(.28)]) * FadeInOut(0, .08) * .6
            + Material.Wood.Hit(name.Has("left") ? 260 : 310, .3, 1).Delayed(.2);

    /// <summary>Generates the sound of turning cogwheels.</summary>
    public static Audio Gears(SoundName name) => Audio.Sequence(9, .075, i => Material.Metal.Hit(i % 3 == 0 ? 1150 : 1700, .7, .07)
        + Material.Plastic.Hit(800, .6, .5) * (i % 3 == 0 ? .9 : .4));

    /// <summary>Generates the sound of a bucket whose handle falls back.</summary>
    public static Audio Bucket(SoundName name) =>
        Material.Tin.Hit(360, .5, 1.1) + Audio.Sequence(3, .06, i => Material.Metal.Hit(1900, .7, .08) * (.5 - .12 * i)).Delayed(.16);

    public static Audio Pot(SoundName name) => Material.Tin.Hit(560, .7, 2) + (Material.Tin.Hit(840, .8, 1.3) * .7).Delayed(.2);

    /// <summary>Generates the sound of a rubber traffic cone that bends and straightens again.</summary>
    public static Audio Cone(SoundName name) => Material.Skin.Hit(380, .2, .5)
        + (Oscillator.WarmSine(.3, Exponential((0, 330), (.3, 290)).WithVibrato(15, .16), .5) * Decay(.35, .01) * .7).Delayed(.03);
}
