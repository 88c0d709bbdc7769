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
        if (isDog) return Chew(biteCount: 3, new SoundName("bite").Random) + AnimalSounds.Dog(new("pug_snuffle")) * .5;
        return Chew(biteCount: name.Has("long") ? 6 : 3, name.Random);
    }

    static Audio Chew(int biteCount, SeededRandom random)
    {
        return Audio.Mix(Enumerable.Range(0, biteCount).Select(i => (i * .19 + random.Range(0, .03), Bite(1 - .1 * i))));

        Audio Bite(double loudness)
        {
            var crumbs = Noise.Grains(seconds: .09, density: 110, random, progress => CreateCrumb() * (1 - .6 * progress));
            var jaw = Oscillator.Sine(.07, Exponential((0, 260), (.07, 170))) * Decay(.08) * .35;
            return (crumbs + jaw) * loudness;
        }

        Audio CreateCrumb() =>
            Noise.Pink(.018, random).BandPass(random.Range(700, 2300), resonance: 1.4) * Decay(.025, attackSeconds: .002);
    }

    public static Audio Gulp(SoundName name)
    {
        return Audio.Sequence(name.Has("sip") ? 1 : 3, interval: .23, _ => Swallow());

        Audio Swallow()
        {
            var throat = Oscillator.Sine(.11, Exponential((0, 400), (.04, 310), (.11, 680))) * FadeInOut(.015, .05);
            var liquid = Noise.Pink(.05, name.Random).BandPass(700, resonance: 1.2) * Decay(.05) * .3;
            return throat + liquid;
        }
    }

    /// <summary>Generates the sound of a sip through a straw, followed by a gulp.</summary>
    public static Audio Sip(SoundName name)
    {
        var frequency = Exponential((0, 900), (.4, 1900)).WithVibrato(24, depth: .2);
        var straw = Noise.Pink(.4, name.Random).BandPass(frequency, resonance: 2.2) * FadeInOut(.08, .06) * .7;
        return straw + Gulp(name).Delayed(.42);
    }

    public static Audio Egg(SoundName name)
    {
        var shell = Material.Glass.Hit(900, hardness: .35, decayFactor: .12) * .5;
        var firstKnock = Material.Plastic.Hit(1250, hardness: .5, decayFactor: .6);
        var secondKnock = Material.Plastic.Hit(980, hardness: .5, decayFactor: .6) * .9;
        var yolk = name.Has("crack*") ? (WaterSounds.Splat(new("splat")) * .6).Delayed(.2) : Audio.Silence(.01);
        return shell + firstKnock + secondKnock.Delayed(.09) + yolk;
    }

    public static Audio Squeeze(SoundName name)
    {
        var frequency = Exponential((0, 500), (.4, 1200)).WithVibrato(16, depth: .3);
        var tube = Noise.Pink(.4, name.Random).BandPass(frequency, resonance: 1.6) * FadeInOut(.08, .12) * .8;
        var splat = WaterSounds.Splat(name) * .5;
        return tube + splat.Delayed(.32);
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
