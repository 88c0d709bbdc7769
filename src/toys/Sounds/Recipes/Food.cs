using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of eating, drinking and cooking.</summary>
static class Food
{
    /// <summary>
    /// Generates the sound of three bites that are crisp at first and then soft. For names such as "munch_long", there are six bites.
    /// </summary>
    public static Audio Munch(SoundName name)
    {
        if (name.HasAny("pug", "dog") && !name.Has("bite")) return Munch(new("bite")) + AnimalSounds.Dog(new("pug_snuffle")) * .5;
        Audio Bite(double loud) => (Noise.Grains(.09, 110, name.Random, at =>
            Noise.Pink(.018, name.Random).BandPass(name.Random.Range(700, 2300), 1.4) * Decay(.025, .002) * (1 - .6 * at))
            + Oscillator.Sine(.07, Exponential((0, 260), (.07, 170))) * Decay(.08) * .35) * loud;
        return Audio.Mix(Enumerable.Range(0, name.Has("long") ? 6 : 3)
            .Select(i => (i * .19 + name.Random.Range(0, .03), Bite(1 - .1 * i))));
    }

    public static Audio Gulp(SoundName name) => Audio.Sequence(name.HasAny("sip") ? 1 : 3, .23, i =>
        Oscillator.Sine(.11, Exponential((0, 400), (.04, 310), (.11, 680))) * FadeInOut(.015, .05)
        + Noise.Pink(.05, name.Random).BandPass(700, 1.2) * Decay(.05) * .3);

    /// <summary>Generates the sound of a sip through a straw, followed by a gulp.</summary>
    public static Audio Sip(SoundName name) =>
        Noise.Pink(.4, name.Random).BandPass(Exponential((0, 900), (.4, 1900)).WithVibrato(24, .2), 2.2) * FadeInOut(.08, .06) * .7
        + Gulp(name).Delayed(.42);

    public static Audio Egg(SoundName name) => Material.Glass.Hit(900, .35, .12) * .5 + Material.Plastic.Hit(1250, .5, .6)
        + (Material.Plastic.Hit(980, .5, .6) * .9).Delayed(.09)
        + (name.Has("crack*") ? (WaterSounds.Splat(new("splat")) * .6).Delayed(.2) : Audio.Silence(.01));

    public static Audio Squeeze(SoundName name) =>
        Noise.Pink(.4, name.Random).BandPass(Exponential((0, 500), (.4, 1200)).WithVibrato(16, .3), 1.6) * FadeInOut(.08, .12) * .8
        + (WaterSounds.Splat(name) * .5).Delayed(.32);

    /// <summary>Generates the sound of an ingredient that drops into a bowl or onto a pizza.</summary>
    public static Audio Plop(SoundName name) => Bricks.Pop(.09, 420, 240) + Material.Skin.Hit(260, .4, .5) * .7
        + (Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Number % 5), .3, .5) * .4).Delayed(.05);
}
