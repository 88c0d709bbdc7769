using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for the sounds of animals of the forest, the savannah and the ice. Animals without a well-known voice make the sound of a
/// typical movement.
/// </summary>
static class WildAnimalSounds
{
    // Big cats, apes and bears

    public static Audio Lion(SoundName name) => RecordedSound.CreateAudio(name, "lion", name.HasAny("cub", "baby") ? 1.6 : 1);

    public static Audio Tiger(SoundName name) => AnimalSounds.FromRecording(name, "growl", name.Has("jaguar") ? 1.15 : 1);

    public static Audio Monkey(SoundName name) => AnimalSounds.FromRecording(name, "monkey");

    /// <summary>Generates the sound of a gorilla beating its chest.</summary>
    public static Audio Gorilla(SoundName name)
    {
        var chest = Audio.Sequence(7, interval: .085,
            i => Material.Skin.Hit(i % 2 == 0 ? 300 : 340, hardness: .4, decayFactor: .5) * (.5 + .07 * i));
        var gorilla = new SpeechVoice { Pitch = 190, Age = .6, Breathiness = .2 };
        return chest.FollowedBy(gorilla.Call("hu", seconds: .3, pitches: [0, 4, 1]), gap: .05);
    }

    /// <summary>Generates the growl of a bear.</summary>
    public static Audio Bear(SoundName name)
    {
        var bear = new SpeechVoice { Pitch = 120, Age = .3, Roughness = .5, Breathiness = .15, CutoffFrequency = 1900, Tremolo = (19, .6) };
        return AnimalSounds.Call(name, bear, "gRRo@m", seconds: .9, pitches: [0, 2, 3, 0, -3]);
    }

    /// <summary>Generates the sound of a panda: two high bleats.</summary>
    public static Audio Panda(SoundName name)
    {
        var panda = new SpeechVoice { Pitch = 380, Age = 2, Breathiness = .08, Tremolo = (6.5, .35) };
        return panda.Call("mi", seconds: .2, pitches: [0, 5, 4])
            .FollowedBy(AnimalSounds.Call(name, panda, "miAe", seconds: .42, pitches: [2, 6, 1]), gap: .08);
    }

    /// <summary>Generates the snoring grunt of a koala.</summary>
    public static Audio Koala(SoundName name)
    {
        var koala = new SpeechVoice { Pitch = 130, Age = .9, Roughness = .7, Breathiness = .5, CutoffFrequency = 1900 };
        var breathOut = (koala with { Breathiness = .8 }).Call("hu", seconds: .3, pitches: [-4, -6]);
        return koala.Call("hRR", seconds: .4, pitches: [5, 2, 0]).FollowedBy(breathOut, gap: .1);
    }

    /// <summary>Generates the growl of an old teddy bear being tipped over.</summary>
    public static Audio Teddy(SoundName name)
    {
        var stuffing = Noise.Pink(.12, name.Random).LowPass(700) * FadeInOut(.02, .07) * .5;
        var growlPitch = Exponential((0, 210), (.12, 330), (.4, 300), (.75, 190));
        var growl = Oscillator.Saw(.75, growlPitch).BandPass(820, resonance: 1.4) * FadeInOut(.05, .3);
        return stuffing + growl.Delayed(.1);
    }

    // Animals of the forest

    public static Audio Deer(SoundName name)
    {
        var deer = new SpeechVoice { Pitch = name.Has("fawn") ? 520 : 390, Age = 1.6, Breathiness = .15, CutoffFrequency = 2400 };
        var firstHoof = Material.Wood.Hit(420, hardness: .4, decayFactor: .4) * .25;
        var secondHoof = Material.Wood.Hit(380, hardness: .4, decayFactor: .4) * .25;
        return deer.Call("nA", seconds: .14, pitches: [5, 1]).FollowedBy(firstHoof, gap: .12).FollowedBy(secondHoof, gap: .04);
    }

    /// <summary>Generates the long, deep call of a moose.</summary>
    public static Audio Moose(SoundName name)
    {
        var moose = new SpeechVoice { Pitch = 170, Age = .5, Roughness = .15, Breathiness = .1, CutoffFrequency = 2200 };
        return moose.Call("uoAAou", seconds: 1.3, pitches: [-5, 0, 7, 8, 2, -6]);
    }

    public static Audio Badger(SoundName name)
    {
        var badger = new SpeechVoice { Pitch = 210, Age = 1, Roughness = .45, Breathiness = .35, Tremolo = (27, .5) };
        return Audio.Sequence(3, interval: .22, i => badger.Call("mR", seconds: .17, pitches: [i, i + 3, i - 2]) * (1 - .1 * i));
    }

    public static Audio Raccoon(SoundName name)
    {
        var raccoon = new SpeechVoice { Pitch = 430, Age = 2.1, Breathiness = .1, Tremolo = (15, .95), CutoffFrequency = 2500 };
        return raccoon.Call("RRIi", seconds: .75, pitches: [0, 2, 5, 9]);
    }

    /// <summary>Generates the sound of a skunk stamping and spraying.</summary>
    public static Audio Skunk(SoundName name)
    {
        var stamps = Audio.Sequence(2, interval: .12, _ => Material.Skin.Hit(480, hardness: .3, decayFactor: .3) * .6);
        var spray = Noise.Pink(.5, name.Random).BandPass(Exponential((0, 3800), (.5, 2000)), resonance: 1.2) * FadeInOut(.02, .35);
        return stamps + spray.Delayed(.3);
    }

    /// <summary>Generates the sound of a mole digging, followed by a small sneeze.</summary>
    public static Audio Mole(SoundName name)
    {
        var digging = Audio.Sequence(4, interval: .13,
            i => Noise.Grains(seconds: .08, density: 130, name.Random, _ => CreateCrumb()) * (.6 + .1 * (i % 2)));
        var mole = new SpeechVoice { Pitch = 700, Age = 2.4, Breathiness = .3 };
        return digging.FollowedBy(mole.Call("ti", seconds: .12, pitches: [6, 2]), gap: .1);

        Audio CreateCrumb() => Noise.Pink(.015, name.Random).BandPass(name.Random.Range(600, 1500), resonance: 1.2) * Decay(.02);
    }

    /// <summary>Generates the sound of a beaver gnawing, followed by a splash of its tail.</summary>
    public static Audio Beaver(SoundName name)
    {
        var gnawing = Audio.Sequence(6, interval: .075, i =>
        {
            var teeth = Material.Wood.Hit(i % 2 == 0 ? 980 : 860, hardness: .6, decayFactor: .15);
            var shavings = Noise.Pink(.04, name.Random).BandPass(1900, resonance: 1.5) * FadeInOut(.01, .02) * .5;
            return teeth + shavings;
        });
        var tail = WaterSounds.Splash(new("splash", name.Take));
        return gnawing * .6 + tail.Delayed(.6);
    }

    /// <summary>Generates the sound of a hedgehog sniffing and sneezing.</summary>
    public static Audio Hedgehog(SoundName name)
    {
        var sniffs = Audio.Sequence(5, interval: .075, i =>
            Noise.Pink(.05, name.Random).BandPass(1500 + 130 * i, resonance: 2.5) * FadeInOut(.015, .025) * (.5 + .1 * i));
        var sneeze = Noise.Pink(.16, name.Random).BandPass(3000, resonance: 1) * Decay(.18, attackSeconds: .004);
        return sniffs.FollowedBy(sneeze, gap: .12);
    }

    /// <summary>Generates the sound of a hamster in a squeaking wheel.</summary>
    public static Audio Hamster(SoundName name)
    {
        var steps =
            Audio.Sequence(12, interval: .055, i => Material.Plastic.Hit(i % 2 == 0 ? 950 : 800, hardness: .4, decayFactor: .4) * .5);
        var squeak = Oscillator.Sine(.07, Exponential((0, 2300), (.07, 2700))) * FadeInOut(.02, .03) * .35;
        return steps + Audio.Sequence(3, interval: .22, _ => squeak);
    }

    // Animals of distant countries

    /// <summary>Generates the alarm call of a meerkat.</summary>
    public static Audio Meerkat(SoundName name)
    {
        var meerkat = new SpeechVoice { Pitch = 620, Age = 2.3, Breathiness = .12, CutoffFrequency = 2600 };
        var bark = meerkat.Call("wA", seconds: .1, pitches: [6, 9, 0]);
        return Audio.Mix([(0, bark), (.24, bark), (.36, bark * .7), (.6, bark)]);
    }

    /// <summary>Generates the sound of a giraffe tearing off leaves and chewing.</summary>
    public static Audio Giraffe(SoundName name)
    {
        var leaves = Springs.Rustle(new("leaves", name.Take)) * .8;
        var chewing = Food.Munch(new("munch", name.Take)) * .7;
        var giraffe = new SpeechVoice { Pitch = 180, Age = .8 };
        var hum = giraffe.Call("mm", seconds: .4, pitches: [0, 2, -1]) * .5;
        return leaves + chewing.Delayed(.4) + hum.Delayed(.95);
    }

    /// <summary>Generates the gargling groan of a camel.</summary>
    public static Audio Camel(SoundName name)
    {
        var camel = new SpeechVoice
        {
            Pitch = 150, Age = .6, Roughness = .7, Breathiness = .3, CutoffFrequency = 2300, Tremolo = (31, .85),
        };
        return camel.Call("oRAAo", seconds: 1.1, pitches: [2, 5, 0, -2, -7]) + WaterSounds.Bubbles(new("bubbles", name.Take)) * .25;
    }

    public static Audio Sloth(SoundName name)
    {
        var sloth = new SpeechVoice { Pitch = 300, Age = 1.4, Breathiness = .25 };
        return AnimalSounds.Call(name, sloth, "a@", seconds: 1.3, pitches: [7, 6, 3, -2, -8]);
    }

    public static Audio Kangaroo(SoundName name)
    {
        var leap = Bricks.Pop(seconds: .12, startPitch: 220, endPitch: 620);
        var landing = Material.Skin.Hit(340, hardness: .5, decayFactor: .4) * .7;
        return Audio.Sequence(3, interval: .3, _ => leap + landing.Delayed(.17));
    }

    /// <summary>Generates the sound of a chameleon: a tongue that shoots out and back, followed by the notes of a colour change.</summary>
    public static Audio Chameleon(SoundName name)
    {
        var tongueOut = Bricks.Pop(seconds: .05, startPitch: 500, endPitch: 1500);
        var tongueBack = Bricks.Pop(seconds: .06, startPitch: 1300, endPitch: 420) * .8;
        var colours = Audio.Sequence(4, interval: .05,
            i => Material.Metal.Hit(Pitch.FromPentatonicStep(4 + i), hardness: .2, decayFactor: .25)) * .25;
        return tongueOut + tongueBack.Delayed(.13) + colours.Delayed(.3);
    }

    public static Audio Walrus(SoundName name)
    {
        var walrus = new SpeechVoice { Pitch = 125, Age = .2, Roughness = .6, Breathiness = .2, CutoffFrequency = 1700 };
        return Audio.Sequence(4, interval: .2, i => walrus.Call("goR", seconds: .13, pitches: [0, -3]) * (1 - .12 * i));
    }

    // Dinosaurs and mythical creatures

    public static Audio Yeti(SoundName name)
    {
        var yeti = new SpeechVoice { Pitch = 160, Age = .6, Breathiness = .2, CutoffFrequency = 1700 };
        return yeti.Call("ugA", seconds: .32, pitches: [0, 1, 7]).FollowedBy(yeti.Call("ugA", seconds: .4, pitches: [0, 2, 9]), gap: .14)
            .Reverb(amount: .3, seconds: .5);
    }

    /// <summary>Generates the sound of a dinosaur: two heavy steps and a roar.</summary>
    public static Audio Dinosaur(SoundName name)
    {
        var firstStep = Material.Skin.Hit(260, hardness: .6, decayFactor: .8);
        var secondStep = Material.Skin.Hit(240, hardness: .6, decayFactor: .8) * .9;
        var lion = RecordedSound.CreateAudio(name, "lion", name.HasAny("baby", "little") ? 1.5 : .9);
        var throat = new SpeechVoice { Pitch = 420, Age = 1.4, Roughness = .5, Breathiness = .3, CutoffFrequency = 2600 };
        var scream = throat.Call("iAAe", seconds: .8, pitches: [0, 7, 5, -6]) * .5;
        return firstStep + secondStep.Delayed(.28) + (lion + scream).Delayed(.52);
    }

    /// <summary>Generates the voice of a long-necked dinosaur, which sounds like a deep horn.</summary>
    public static Audio Longneck(SoundName name)
    {
        var neck = new SpeechVoice { Pitch = 210, Age = .3, Breathiness = .1, CutoffFrequency = 1500 };
        return neck.Call("uuou", seconds: .7, pitches: [-3, 4, 4, 4]).FollowedBy(neck.Call("ouuu", seconds: .7, pitches: [9, 9, 7, 0]))
            .Reverb(amount: .2);
    }

    /// <summary>Generates the sound of a dragon: a breath in, followed by a burst of flame.</summary>
    public static Audio Dragon(SoundName name)
    {
        var breathIn = Noise.Pink(.35, name.Random).BandPass(Exponential((0, 500), (.35, 1500)), resonance: 1.5) * FadeInOut(.25, .08) * .5;
        var flame = Noise.Pink(.9, name.Random).LowPass(Exponential((0, 3800), (.9, 700)), resonance: .9) * FadeInOut(.03, .5);
        var crackle = Noise.Grains(seconds: .8, density: 30, name.Random,
            _ => Material.Wood.Hit(name.Random.Range(700, 1800), hardness: .5, decayFactor: .1) * .3);
        return breathIn + (flame + crackle).Delayed(.42);
    }
}
