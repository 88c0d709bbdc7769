using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of eating, drinking and cooking.</summary>
static class Food
{
    /// <summary>Generates the sound of three bites. For names such as "munch_long", there are six. A dog also snuffles.</summary>
    public static Audio Munch(SoundName name)
    {
        bool isDog = name.HasAny("pug", "dog") && !name.Has("bite");
        if (isDog) return Munch(new("bite")) + AnimalSounds.Dog(new("pug_snuffle")) * .5;
        int biteCount = name.Has("long") ? 6 : 3;
        return Audio.Sequence(biteCount, interval: .19, i =>
        {
            double hesitation = name.Random.Range(0, .03);
            double loudness = 1 - .1 * i;
            return (Bite(name.Random) * loudness).Delayed(hesitation);
        });
    }

    // A bite is crisp at first and then soft.
    static Audio Bite(SeededRandom random)
    {
        var crumbs = Noise.Grains(seconds: .09, density: 110, random, progress => Crumb() * (1 - .6 * progress));
        var jaw = Oscillator.Sine(.07, Glide(260, 170)) * Decay(.08);
        return crumbs + jaw * .35;

        Audio Crumb() => Noise.Pink(.018, random).BandPass(random.Range(700, 2300), resonance: 1.4) * Decay(.025);
    }

    public static Audio Gulp(SoundName name) => Audio.Sequence(name.Has("sip") ? 1 : 3, interval: .23, _ => Swallow(name.Random));

    static Audio Swallow(SeededRandom random)
    {
        var throat = Oscillator.Sine(.11, Exponential((0, 400), (.04, 310), (.11, 680))) * FadeInOut(.015, .05);
        var liquid = Noise.Pink(.05, random).BandPass(700, resonance: 1.2) * Decay(.05);
        return throat + liquid * .3;
    }

    /// <summary>Generates the sound of a sip through a straw, followed by a gulp.</summary>
    public static Audio Sip(SoundName name)
    {
        var straw = Gurgle(name.Random, Glide(900, 1900).WithVibrato(24, depth: .2), resonance: 2.2, fadeOutSeconds: .06);
        return (straw * .7).FollowedBy(Gulp(name), gap: .02);
    }

    /// <summary>Generates the sound of sauce being squeezed out of a tube, until it splats.</summary>
    public static Audio Squeeze(SoundName name)
    {
        var tube = Gurgle(name.Random, Glide(500, 1200).WithVibrato(16, depth: .3), resonance: 1.6, fadeOutSeconds: .12);
        return (tube * .8).FollowedBy(WaterSounds.Splat(name) * .5, gap: -.08);
    }

    // Generates the sound of a liquid that is forced through a narrow opening.
    static Audio Gurgle(SeededRandom random, Curve pitch, double resonance, double fadeOutSeconds) =>
        Noise.Pink(.4, random).BandPass(pitch, resonance) * FadeInOut(.08, fadeOutSeconds);

    /// <summary>Generates the sound of an egg that is knocked twice against a bowl. If it cracks, the yolk falls out.</summary>
    public static Audio Egg(SoundName name)
    {
        var shell = Material.Glass.Hit(900, hardness: .35, decayFactor: .12) * .5;
        var knocks = Knock(1250) + (Knock(980) * .9).Delayed(.09);
        if (!name.Has("crack*")) return shell + knocks;
        var yolk = WaterSounds.Splat(new("splat")) * .6;
        return shell + knocks + yolk.Delayed(.2);

        static Audio Knock(double pitch) => Material.Plastic.Hit(pitch, hardness: .5, decayFactor: .6);
    }

    /// <summary>Generates the sound of an ingredient dropping into a bowl or onto a pizza.</summary>
    public static Audio Plop(SoundName name)
    {
        var drop = Bricks.Pop(seconds: .09, startPitch: 420, endPitch: 240);
        var dough = Material.Skin.Hit(260, hardness: .4, decayFactor: .5) * .7;
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Number % 5), hardness: .3, decayFactor: .5) * .4;
        return drop + dough + note.Delayed(.05);
    }
}
