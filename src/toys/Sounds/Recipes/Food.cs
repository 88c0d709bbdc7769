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
        bool isDog = name.HasAny("pug", "dog") && !name.Has("bite");
        if (isDog) return Munch(new("bite")) + AnimalSounds.Dog(new("pug_snuffle")) * .5;
        return Chew(biteCount: name.Has("long") ? 6 : 3, name.Random);
    }

    static Audio Chew(int biteCount, SeededRandom random)
    {
        const double Interval = .19;
        const double MaxDelay = .03;
        const double LoudnessLossPerBite = .1;
        return Audio.Mix(Enumerable.Range(0, biteCount).Select(i =>
            (i * Interval + random.Range(0, MaxDelay), Bite(random) * (1 - LoudnessLossPerBite * i))));
    }

    static Audio Bite(SeededRandom random)
    {
        var crumbs = Noise.Grains(seconds: .09, density: 110, random, progress => Crumb(random) * (1 - .6 * progress));
        var jaw = Oscillator.Sine(.07, Glide(260, 170)) * Decay(.08);
        return crumbs + jaw * .35;
    }

    static Audio Crumb(SeededRandom random) =>
        Noise.Pink(.018, random).BandPass(random.Range(700, 2300), resonance: 1.4) * Decay(.025);

    /// <summary>Generates the sound of drinking: three swallows.</summary>
    public static Audio Gulp(SoundName name) => Audio.Sequence(3, interval: .23, _ => Swallow(name.Random));

    public static Audio Swallow(SeededRandom random)
    {
        var throat = Oscillator.Sine(.11, Exponential((0, 400), (.04, 310), (.11, 680))) * FadeInOut(.015, .05);
        var liquid = Noise.Pink(.05, random).BandPass(700, resonance: 1.2) * Decay(.05);
        return throat + liquid * .3;
    }

    /// <summary>Generates the sound of sipping through a straw, followed by a swallow.</summary>
    public static Audio Sip(SoundName name)
    {
        var gurgle = Glide(900, 1900).WithVibrato(rate: 24, depth: .2);
        var straw = Noise.Pink(.4, name.Random).BandPass(gurgle, resonance: 2.2) * FadeInOut(.08, .06) * .7;
        return straw.FollowedBy(Swallow(name.Random), gap: .02);
    }

    /// <summary>Generates the sound of knocking an egg on the edge of a bowl twice.</summary>
    public static Audio KnockEgg(SoundName name)
    {
        var shell = Material.Glass.Hit(900, hardness: .35, decayFactor: .12);
        return shell * .5 + Knock(1250) + Knock(980).Delayed(.09) * .9;

        static Audio Knock(double pitch) => Material.Plastic.Hit(pitch, hardness: .5, decayFactor: .6);
    }

    /// <summary>Generates the sound of cracking an egg: two knocks, and a splat when the egg falls into the bowl.</summary>
    public static Audio CrackEgg(SoundName name) => KnockEgg(name) + WaterSounds.Splat(new("splat")).Delayed(.2) * .6;

    /// <summary>Generates the sound of squeezing a tube until its contents splat out.</summary>
    public static Audio Squeeze(SoundName name)
    {
        var gurgle = Glide(500, 1200).WithVibrato(rate: 16, depth: .3);
        var tube = Noise.Pink(.4, name.Random).BandPass(gurgle, resonance: 1.6) * FadeInOut(.08, .12) * .8;
        return tube.FollowedBy(WaterSounds.Splat(name) * .5, gap: -.08);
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
