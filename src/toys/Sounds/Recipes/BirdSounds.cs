using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for bird calls.</summary>
static class BirdSounds
{
    static readonly string[] songs = ["bird", "thrush", "songbird", "warbler"];

    /// <summary>
    /// Returns recorded birdsong, with a different bird for each take. The sound for a wrong answer consists of only the first notes, at a
    /// lower pitch.
    /// </summary>
    public static Audio Song(SoundName name)
    {
        bool isSad = AnimalSounds.IsSad(name);
        var song = RecordedSound.CreateAudio(name, songs[(name.Variant + (int)(name.Random.Next() * 4)) % 4], isSad ? .55 : .72);
        return isSad ? new Audio(song.Samples[..Math.Min(song.Samples.Length, Audio.ToSampleCount(.5))]) * FadeInOut(0, .2) : song;
    }

    /// <summary>Generates the sound of a chick: three peeps.</summary>
    public static Audio Chick(SoundName name) => Audio.Sequence(3, .19, i =>
        Oscillator.WarmSine(.09, Exponential((0, 2300), (.03, 3100), (.09, 2500)), .25) * FadeInOut(.01, .04) * (1 - .15 * i));

    public static Audio Gull(SoundName name)
    {
        var gull = new SpeechVoice { Pitch = 640, Age = 2.2, Roughness = .1, CutoffFrequency = 3200, Breathiness = .1 };
        return gull.Call("kiAo", .5, 2, 8, 6, -3).FollowedBy(gull.Call("yAo", .17, 6, 1), .05).FollowedBy(gull.Call("yAo", .17, 5, 0), .05)
            .FollowedBy(gull.Call("yAo", .16, 4, -1), .05);
    }

    public static Audio Crow(SoundName name)
    {
        var crow = new SpeechVoice { Pitch = 330, Age = 1.5, Roughness = .75, CutoffFrequency = 3000, Breathiness = .35,
            Tremolo = (47, .5) };
        return Audio.Sequence(2, .42, _ => crow.Call("kRAA", .28, 1, 2, 0, -3));
    }

    /// <summary>Generates the sound of a parrot: a screech, followed by a whistle that the parrot has learnt.</summary>
    public static Audio Parrot(SoundName name) =>
        new SpeechVoice { Pitch = 560, Age = 2.1, Roughness = .5, CutoffFrequency = 3400, Breathiness = .2 }
        .Call("kRAk", .22, 0, 6, 3).FollowedBy((Oscillator.WarmSine(.16, Exponential((0, 900), (.16, 1700)), .2) * FadeInOut(.02, .05))
        .FollowedBy(Oscillator.WarmSine(.3, Exponential((0, 1750), (.1, 1700), (.3, 900)), .2) * FadeInOut(.02, .1), .05) * .8, .12);

    /// <summary>Generates the sound of a toucan: a clattering beak, followed by two croaks. A sad toucan only croaks.</summary>
    public static Audio Toucan(SoundName name)
    {
        var bird = new SpeechVoice { Pitch = 300, Age = 1.6, Roughness = .3, Tremolo = (36, .9), CutoffFrequency = 2400 };
        if (AnimalSounds.IsSad(name)) return bird.Call("RRo", .6, 0, 1, -6);
        return Audio.Sequence(5, .055, _ => Material.Wood.Hit(1150, .6, .2)) * .7
            + Audio.Sequence(2, .2, _ => bird.Call("RR", .15, 0, 2)).Delayed(.36);
    }

    /// <summary>Generates the sound of an ostrich: deep booming with a closed beak.</summary>
    public static Audio Ostrich(SoundName name)
    {
        var neck = new SpeechVoice { Pitch = 190, Age = .2, Breathiness = .1, CutoffFrequency = 900 };
        return neck.Call("mu", .18, 0, 0).FollowedBy(neck.Call("mu", .18, 0, 0), .12).FollowedBy(neck.Call("muuu", .7, 0, 4, 4, -1), .12);
    }

    public static Audio Flamingo(SoundName name)
    {
        var bird = new SpeechVoice { Pitch = 420, Age = 1.6, Roughness = .4, CutoffFrequency = 2600 };
        return Audio.Mix(Enumerable.Range(0, 6).Select(i =>
            (i * .105, bird.Call("gA", .07, i % 3 * 2, i % 3 * 2 + 2) * (i % 3 == 1 ? 1 : .65))));
    }

    /// <summary>Generates the sound of a pelican: a beak that snaps shut, followed by a gulp.</summary>
    public static Audio Pelican(SoundName name) => Material.Wood.Hit(560, .7, .6) + (Material.Skin.Hit(380, .5, .7) * .8).Delayed(.02)
        + Food.Gulp(new("sip")).Delayed(.22) + (WaterSounds.Splat(new("splat", name.Variant)) * .3).Delayed(.05);

    /// <summary>Generates the sound of a goose: two honks, each of which jumps to a higher note.</summary>
    public static Audio Goose(SoundName name)
    {
        var goose = new SpeechVoice { Pitch = 330, Age = 1.2, Roughness = .15, CutoffFrequency = 3000 };
        return goose.Call("hoA", .3, -4, -3, 5, 4).FollowedBy(goose.Call("hoA", .34, -4, -3, 6, 3), .16);
    }

    /// <summary>Generates the gobbling of a turkey.</summary>
    public static Audio Turkey(SoundName name) =>
        new SpeechVoice { Pitch = 420, Age = 1.7, Roughness = .2, CutoffFrequency = 2600, Tremolo = (13, .95) }
        .Call("gobo@lo", .8, 3, 5, 4, 2, -1, -5);

    public static Audio Pterosaur(SoundName name)
    {
        var voice = new SpeechVoice { Pitch = 700, Age = 1.8, Roughness = .4, CutoffFrequency = 3400, Breathiness = .3 };
        return AnimalSounds.Wings(new("wings")) * .6 + voice.Call("iiiA", .6, 4, 7, 8, -2).Delayed(.3);
    }
}
