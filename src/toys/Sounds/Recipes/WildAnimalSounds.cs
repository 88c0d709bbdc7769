using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for the sounds of animals of the forest, the savannah and the ice. Animals without a well-known voice make the sound of a
/// typical movement.
/// </summary>
static class WildAnimalSounds
{
    static Audio Call(SpeechVoice voice, string sounds, double seconds, params double[] pitches) => voice.Call(sounds, seconds, pitches);

    static Audio Rest(double seconds) => Audio.Silence(seconds);

    public static Audio Lion(SoundName name) => RecordedSound.CreateAudio(name, "lion", name.HasAny("cub", "baby") ? 1.6 : 1);

    public static Audio Tiger(SoundName name) => AnimalSounds.FromRecording(name, "growl", name.Has("jaguar") ? 1.15 : 1);

    public static Audio Monkey(SoundName name) => AnimalSounds.FromRecording(name, "monkey");

    /// <summary>Generates the sound of a gorilla that beats its chest.</summary>
    public static Audio Gorilla(SoundName name) =>
        Audio.Sequence(7, .085, i => Material.Skin.Hit(i % 2 == 0 ? 300 : 340, .4, .5) * (.5 + .07 * i))
        .FollowedBy(Call(new() { Pitch = 190, Age = .6, Breathiness = .2 }, "hu", .3, 0, 4, 1), .05);

    /// <summary>Generates the growl of a bear.</summary>
    public static Audio Bear(SoundName name)
    {
        var bear = new SpeechVoice { Pitch = 120, Age = .3, Roughness = .5, Breathiness = .15, CutoffFrequency = 1900, Tremolo = (19, .6) };
        return AnimalSounds.Call(name, bear, "gRRo@m", .9, 0, 2, 3, 0, -3);
    }

    /// <summary>Generates the sound of a panda: two high bleats.</summary>
    public static Audio Panda(SoundName name)
    {
        var panda = new SpeechVoice { Pitch = 380, Age = 2, Breathiness = .08, Tremolo = (6.5, .35) };
        return Call(panda, "mi", .2, 0, 5, 4).FollowedBy(AnimalSounds.Call(name, panda, "miAe", .42, 2, 6, 1), .08);
    }

    /// <summary>Generates the growl of an old teddy bear that is tipped over.</summary>
    public static Audio Teddy(SoundName name) => Noise.Pink(.12, name.Random).LowPass(700) * FadeInOut(.02, .07) * .5
        + (Oscillator.Saw(.75, Exponential((0, 210), (.12, 330), (.4, 300), (.75, 190))).BandPass(820, 1.4) * FadeInOut(.05,
        .3)).Delayed(.1);

    public static Audio Sloth(SoundName name) =>
        AnimalSounds.Call(name, new() { Pitch = 300, Age = 1.4, Breathiness = .25 }, "a@", 1.3, 7, 6, 3, -2, -8);

    public static Audio Deer(SoundName name)
    {
        var deer = new SpeechVoice { Pitch = name.Has("fawn") ? 520 : 390, Age = 1.6, Breathiness = .15, CutoffFrequency = 2400 };
        return Call(deer, "nA", .14, 5, 1).FollowedBy(Material.Wood.Hit(420, .4, .4) * .25,
            .12).FollowedBy(Material.Wood.Hit(380, .4, .4) * .25, .04);
    }

    /// <summary>Generates the long, deep call of a moose.</summary>
    public static Audio Moose(SoundName name) =>
        Call(new() { Pitch = 170, Age = .5, Roughness = .15, Breathiness = .1, CutoffFrequency = 2200 }, "uoAAou", 1.3, -5, 0, 7, 8, 2, -6);

    /// <summary>Generates the sound of a giraffe that tears off leaves and chews.</summary>
    public static Audio Giraffe(SoundName name) => Springs.Rustle(new("leaves", name.Variant)) * .8
        + (Food.Munch(new("munch", name.Variant)) * .7).Delayed(.4)
            + (Call(new() { Pitch = 180, Age = .8 }, "mm", .4, 0, 2, -1) * .5).Delayed(.95);

    /// <summary>Generates the gargling groan of a camel.</summary>
    public static Audio Camel(SoundName name) =>
        Call(new() { Pitch = 150, Age = .6, Roughness = .7, Breathiness = .3, CutoffFrequency = 2300, Tremolo = (31, .85) },
        "oRAAo", 1.1, 2, 5, 0, -2, -7) + WaterSounds.Bubbles(new("bubbles", name.Variant)) * .25;

    public static Audio Walrus(SoundName name)
    {
        var walrus = new SpeechVoice { Pitch = 125, Age = .2, Roughness = .6, Breathiness = .2, CutoffFrequency = 1700 };
        return Audio.Sequence(4, .2, i => Call(walrus, "goR", .13, 0, -3) * (1 - .12 * i));
    }

    public static Audio Yeti(SoundName name)
    {
        var yeti = new SpeechVoice { Pitch = 160, Age = .6, Breathiness = .2, CutoffFrequency = 1700 };
        return Call(yeti, "ugA", .32, 0, 1, 7).FollowedBy(Call(yeti, "ugA", .4, 0, 2, 9), .14).Reverb(.3, .5);
    }

    /// <summary>Generates the sound of a dinosaur: two heavy steps and a roar.</summary>
    public static Audio Dinosaur(SoundName name) => Material.Skin.Hit(260, .6, .8) + (Material.Skin.Hit(240, .6, .8) * .9).Delayed(.28)
        + (RecordedSound.CreateAudio(name, "lion", name.HasAny("baby", "little") ? 1.5 : .9)
            + Call(new() { Pitch = 420, Age = 1.4, Roughness = .5, Breathiness = .3, CutoffFrequency = 2600 }, "iAAe", .8, 0, 7, 5,
                -6) * .5).Delayed(.52);

    /// <summary>Generates the voice of a long-necked dinosaur, which sounds like a deep horn.</summary>
    public static Audio Longneck(SoundName name) =>
        (Call(new() { Pitch = 210, Age = .3, Breathiness = .1, CutoffFrequency = 1500 }, "uuou", .7, -3, 4, 4, 4)
            .FollowedBy(Call(new() { Pitch = 210, Age = .3, Breathiness = .1, CutoffFrequency = 1500 }, "ouuu", .7, 9, 9, 7,
                0))).Reverb(.2);

    /// <summary>Generates the sound of a dragon: a breath in, followed by a burst of flame.</summary>
    public static Audio Dragon(SoundName name) =>
        Noise.Pink(.35, name.Random).BandPass(Exponential((0, 500), (.35, 1500)), 1.5) * FadeInOut(.25, .08) * .5
        + (Noise.Pink(.9, name.Random).LowPass(Exponential((0, 3800), (.9, 700)), .9) * FadeInOut(.03, .5)
            + Noise.Grains(.8, 30, name.Random, _ => Material.Wood.Hit(name.Random.Range(700, 1800), .5, .1) * .3)).Delayed(.42);

    /// <summary>Generates the alarm call of a meerkat.</summary>
    public static Audio Meerkat(SoundName name)
    {
        var guard = new SpeechVoice { Pitch = 620, Age = 2.3, Breathiness = .12, CutoffFrequency = 2600 };
        return Audio.Mix(new[] { 0, .24, .36, .6 }.Select((at, i) => (at, Call(guard, "wA", .1, 6, 9, 0) * (i == 2 ? .7 : 1))));
    }

    /// <summary>Generates the sound of a mole that digs, followed by a small sneeze.</summary>
    public static Audio Mole(SoundName name) => Audio.Sequence(4, .13, i => Noise.Grains(.08, 130, name.Random, _ =>
            Noise.Pink(.015, name.Random).BandPass(name.Random.Range(600, 1500), 1.2) * Decay(.02)) * (.6 + .1 * (i % 2)))
        .FollowedBy(Call(new() { Pitch = 700, Age = 2.4, Breathiness = .3 }, "ti", .12, 6, 2), .1);

    /// <summary>Generates the sound of a beaver that gnaws, followed by a splash of its tail.</summary>
    public static Audio Beaver(SoundName name) => Audio.Sequence(6, .075, i => Material.Wood.Hit(i % 2 == 0 ? 980 : 860, .6, .15)
            + Noise.Pink(.04, name.Random).BandPass(1900, 1.5) * FadeInOut(.01, .02) * .5) * .6
            + WaterSounds.Splash(new("splash", name.Variant)).Delayed(.6);

    public static Audio Badger(SoundName name)
    {
        var badger = new SpeechVoice { Pitch = 210, Age = 1, Roughness = .45, Breathiness = .35, Tremolo = (27, .5) };
        return Audio.Sequence(3, .22, i => Call(badger, "mR", .17, i, i + 3, i - 2) * (1 - .1 * i));
    }

    /// <summary>Generates the sound of a skunk that stamps and sprays.</summary>
    public static Audio Skunk(SoundName name) => Audio.Sequence(2, .12, _ => Material.Skin.Hit(480, .3, .3) * .6)
        + (Noise.Pink(.5, name.Random).BandPass(Exponential((0, 3800), (.5, 2000)), 1.2) * FadeInOut(.02, .35)).Delayed(.3);

    public static Audio Raccoon(SoundName name) =>
        Call(new() { Pitch = 430, Age = 2.1, Breathiness = .1, Tremolo = (15, .95), CutoffFrequency = 2500 }, "RRIi", .75, 0, 2, 5, 9);

    /// <summary>Generates the sound of a hedgehog that sniffs and sneezes.</summary>
    public static Audio Hedgehog(SoundName name) => Audio.Sequence(5, .075, i =>
            Noise.Pink(.05, name.Random).BandPass(1500 + 130 * i, 2.5) * FadeInOut(.015, .025) * (.5 + .1 * i))
        .FollowedBy(Noise.Pink(.16, name.Random).BandPass(3000, 1) * Decay(.18, .004), .12);

    /// <summary>Generates the sound of a hamster in a squeaking wheel.</summary>
    public static Audio Hamster(SoundName name) => Audio.Sequence(12, .055, i => Material.Plastic.Hit(i % 2 == 0 ? 950 : 800, .4, .4) * .5)
        + Audio.Sequence(3, .22, _ => Oscillator.Sine(.07, Exponential((0, 2300), (.07, 2700))) * FadeInOut(.02, .03) * .35);

    /// <summary>Generates the snoring grunt of a koala.</summary>
    public static Audio Koala(SoundName name)
    {
        var koala = new SpeechVoice { Pitch = 130, Age = .9, Roughness = .7, Breathiness = .5, CutoffFrequency = 1900 };
        return Call(koala, "hRR", .4, 5, 2, 0).FollowedBy(Call(koala with { Breathiness = .8 }, "hu", .3, -4, -6), .1);
    }

    public static Audio Kangaroo(SoundName name) =>
        Audio.Sequence(3, .3, i => Bricks.Pop(.12, 220, 620) + (Material.Skin.Hit(340, .5, .4) * .7).Delayed(.17));

    /// <summary>Generates the sound of a chameleon: a tongue that shoots out and back, followed by the notes of a colour change.</summary>
    public static Audio Chameleon(SoundName name) => Bricks.Pop(.05, 500, 1500) + (Bricks.Pop(.06, 1300, 420) * .8).Delayed(.13)
        + (Audio.Sequence(4, .05, i => Material.Metal.Hit(Pitch.FromPentatonicStep(4 + i), .2, .25)) * .25).Delayed(.3);
}
