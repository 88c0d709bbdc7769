using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for bird calls.</summary>
static class BirdSounds
{
    static readonly string[] songRecordings = ["bird", "thrush", "songbird", "warbler"];

    /// <summary>
    /// Returns recorded birdsong, with a different bird for each take. The sound for a wrong answer consists of only the first notes, at a
    /// lower pitch.
    /// </summary>
    public static Audio Song(SoundName name)
    {
        int index = (name.Take + (int)(name.Random.Next() * 4)) % 4;
        if (!AnimalSounds.IsSad(name)) return RecordedSound.CreateAudio(name, songRecordings[index], speed: .72);
        var slowSong = RecordedSound.CreateAudio(name, songRecordings[index], speed: .55);
        int length = Math.Min(slowSong.Samples.Length, Audio.ToSampleCount(.5));
        return new Audio(slowSong.Samples[..length]) * FadeInOut(0, .2);
    }

    /// <summary>Generates the sound of a chick: three peeps.</summary>
    public static Audio Chick(SoundName name)
    {
        var peep =
            Oscillator.WarmSine(seconds: .09, Exponential((0, 2300), (.03, 3100), (.09, 2500)), overtones: .25) * FadeInOut(.01, .04);
        return Audio.Sequence(3, interval: .19, i => peep * (1 - .15 * i));
    }

    public static Audio Gull(SoundName name)
    {
        var gull = new SpeechVoice { Pitch = 640, Age = 2.2, Roughness = .1, CutoffFrequency = 3200, Breathiness = .1 };
        return gull.Call("kiAo", seconds: .5, pitches: [2, 8, 6, -3])
            .FollowedBy(gull.Call("yAo", seconds: .17, pitches: [6, 1]), gap: .05)
            .FollowedBy(gull.Call("yAo", seconds: .17, pitches: [5, 0]), gap: .05)
            .FollowedBy(gull.Call("yAo", seconds: .16, pitches: [4, -1]), gap: .05);
    }

    public static Audio Crow(SoundName name)
    {
        var crow = new SpeechVoice
        {
            Pitch = 330, Age = 1.5, Roughness = .75, CutoffFrequency = 3000, Breathiness = .35, Tremolo = (47, .5),
        };
        return Audio.Sequence(2, interval: .42, _ => crow.Call("kRAA", seconds: .28, pitches: [1, 2, 0, -3]));
    }

    /// <summary>Generates the sound of a parrot: a screech, followed by a whistle that the parrot has learnt.</summary>
    public static Audio Parrot(SoundName name)
    {
        var parrot = new SpeechVoice { Pitch = 560, Age = 2.1, Roughness = .5, CutoffFrequency = 3400, Breathiness = .2 };
        var screech = parrot.Call("kRAk", seconds: .22, pitches: [0, 6, 3]);
        var risingNote = Oscillator.WarmSine(seconds: .16, Exponential((0, 900), (.16, 1700)), overtones: .2) * FadeInOut(.02, .05);
        var fallingNote =
            Oscillator.WarmSine(seconds: .3, Exponential((0, 1750), (.1, 1700), (.3, 900)), overtones: .2) * FadeInOut(.02, .1);
        var whistle = risingNote.FollowedBy(fallingNote, gap: .05) * .8;
        return screech.FollowedBy(whistle, gap: .12);
    }

    /// <summary>Generates the sound of a toucan: a clattering beak, followed by two croaks. A sad toucan only croaks.</summary>
    public static Audio Toucan(SoundName name)
    {
        var toucan = new SpeechVoice { Pitch = 300, Age = 1.6, Roughness = .3, Tremolo = (36, .9), CutoffFrequency = 2400 };
        if (AnimalSounds.IsSad(name)) return toucan.Call("RRo", seconds: .6, pitches: [0, 1, -6]);
        var beak = Audio.Sequence(5, interval: .055, _ => Material.Wood.Hit(1150, hardness: .6, decayFactor: .2)) * .7;
        var croaks = Audio.Sequence(2, interval: .2, _ => toucan.Call("RR", seconds: .15, pitches: [0, 2]));
        return beak + croaks.Delayed(.36);
    }

    /// <summary>Generates the sound of an ostrich: deep booming with a closed beak.</summary>
    public static Audio Ostrich(SoundName name)
    {
        var ostrich = new SpeechVoice { Pitch = 190, Age = .2, Breathiness = .1, CutoffFrequency = 900 };
        var shortBoom = ostrich.Call("mu", seconds: .18, pitches: [0, 0]);
        var longBoom = ostrich.Call("muuu", seconds: .7, pitches: [0, 4, 4, -1]);
        return shortBoom.FollowedBy(shortBoom, gap: .12).FollowedBy(longBoom, gap: .12);
    }

    public static Audio Flamingo(SoundName name)
    {
        var flamingo = new SpeechVoice { Pitch = 420, Age = 1.6, Roughness = .4, CutoffFrequency = 2600 };
        return Audio.Sequence(6, interval: .105, i =>
        {
            int step = i % 3;
            return flamingo.Call("gA", seconds: .07, pitches: [step * 2, step * 2 + 2]) * (step == 1 ? 1 : .65);
        });
    }

    /// <summary>Generates the sound of a pelican: a beak snapping shut, followed by a gulp.</summary>
    public static Audio Pelican(SoundName name)
    {
        var beak = Material.Wood.Hit(560, hardness: .7, decayFactor: .6);
        var pouch = Material.Skin.Hit(380, hardness: .5, decayFactor: .7) * .8;
        var gulp = Food.Swallow(new SoundName("sip").Random);
        var splash = WaterSounds.Splat(new("splat", name.Take)) * .3;
        return beak + pouch.Delayed(.02) + gulp.Delayed(.22) + splash.Delayed(.05);
    }

    /// <summary>Generates the sound of a goose: two honks, each of which jumps to a higher note.</summary>
    public static Audio Goose(SoundName name)
    {
        var goose = new SpeechVoice { Pitch = 330, Age = 1.2, Roughness = .15, CutoffFrequency = 3000 };
        return goose.Call("hoA", seconds: .3, pitches: [-4, -3, 5, 4])
            .FollowedBy(goose.Call("hoA", seconds: .34, pitches: [-4, -3, 6, 3]), gap: .16);
    }

    /// <summary>Generates the gobbling of a turkey.</summary>
    public static Audio Turkey(SoundName name)
    {
        var turkey = new SpeechVoice { Pitch = 420, Age = 1.7, Roughness = .2, CutoffFrequency = 2600, Tremolo = (13, .95) };
        return turkey.Call("gobo@lo", seconds: .8, pitches: [3, 5, 4, 2, -1, -5]);
    }

    public static Audio Pterosaur(SoundName name)
    {
        var pterosaur = new SpeechVoice { Pitch = 700, Age = 1.8, Roughness = .4, CutoffFrequency = 3400, Breathiness = .3 };
        var wings = AnimalSounds.Wings(new("wings")) * .6;
        var scream = pterosaur.Call("iiiA", seconds: .6, pitches: [4, 7, 8, -2]);
        return wings + scream.Delayed(.3);
    }
}
