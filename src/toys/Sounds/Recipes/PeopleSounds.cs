using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for human voices. The characters do not speak a real language. Melody, tempo and breath express what they mean.
/// </summary>
static class PeopleSounds
{
    static readonly string[] men = ["dad", "male", "mvo", "man", "adult", "chef", "doctor", "santa", "driver", "farmer"];
    static readonly string[] women = ["mum", "female", "fvo", "woman", "lady", "grandma", "parent"];
    static readonly string[] small = ["baby", "toddler"];

    /// <summary>
    /// Returns the voice of the character in a sound's name, or of a child if there is none. The pitch of a character is always the same,
    /// but the intonation is different in each take.
    /// </summary>
    internal static SpeechVoice GetVoice(SoundName name) =>
        name.Variant == 0
        ? GetSinger(name) : GetSinger(name) with { PitchRange = name.Variant == 1 ? 1.2 : .8, Pace = name.Variant == 1 ? 1.06 : .94 };

    /// <summary>Returns the voice of the character in a sound's name for singing, without random intonation.</summary>
    static SpeechVoice GetSinger(SoundName name)
    {
        if (Array.Find(men, name.Has) is { } man) return SpeechVoice.Man with { Pitch = Own(man).Range(118, 142) };
        if (Array.Find(women, name.Has) is { } woman) return SpeechVoice.Woman with { Pitch = Own(woman).Range(205, 235) };
        if (name.HasAny(small)) return SpeechVoice.Toddler;
        // "Char01" and "Char02" are two children. One has a higher voice than the other.
        return name.Has("char")
            ? SpeechVoice.Child with { Pitch = name.Numbers is [var child, ..] && child % 2 == 0 ? 268 : 318 } : SpeechVoice.Child;

        static SeededRandom Own(string character) => new((uint)NameHash.Compute(character));
    }

    /// <summary>Generates a chorus of random voices that speak at almost the same time.</summary>
    /// <param name="spread">Maximum delay of a voice, in seconds.</param>
    static Audio Chorus(SoundName name, int count, double spread, Func<SpeechVoice, int, Audio> line)
    {
        var voices = new List<(double, Audio)>();
        for (int i = 0; i < count; i++)
        {
            var voice = new SpeechVoice { Pitch = name.Random.Range(240, 370), Age = name.Random.Range(1.7, 2.4), Breathiness = .12 };
            voices.Add((name.Random.Range(0, spread), line(voice, i) * name.Random.Range(.5, 1)));
        }
        return Audio.Mix(voices).Reverb(.25, .4);
    }

    public static Audio Babble(SoundName name)
    {
        string[] sounds = ["ba", "do", "mi", "nu", "we", "la", "gu", "bI", "dA", "mo"];
        var line = new Syllable[4 + (int)(name.Random.Next() * 3)];
        for (int i = 0; i < line.Length; i++)
        {
            double pitch = name.Random.Range(-2, 4);
            line[i] = new(name.Random.Pick<string>(sounds), name.Random.Range(.15, .23), pitch, pitch + name.Random.Range(-2, 2));
        }
        line[^1] = line[^1] with { Seconds = .32, EndPitch = name.Random.Pick(-4.0, 5.0) };
        return GetVoice(name).Say(line);
    }

    /// <summary>Generates the reaction of a character, whose mood is selected by the number in the sound's name.</summary>
    public static Audio React(SoundName name) =>
        (name.Number % 5) switch { 0 => Laugh(name), 1 => Wow(name), 2 => Babble(name), 3 => Hello(name), _ => Woo(name) };

    /// <summary>Generates laughter with about five short syllables per second. Their pitch falls, and they slow down.</summary>
    public static Audio Laugh(SoundName name)
    {
        var voice = GetVoice(name);
        string sound = name.HasAny("giggle*", "kid*") ? "hi" : name.Random.Pick("he", "ha", "hI");
        int count = name.Has("long") ? 9 : 5;
        var line = new List<Syllable>();
        for (int i = 0; i < count; i++)
        {
            double fall = 6 - 8.0 * i / count + (i % 3 == 0 ? 1.5 : 0);
            line.Add(new(sound, .115 + .006 * i, fall + 2, fall - 1, 1 - .05 * i));
            line.Add(new("h.", .08, fall, fall, .35));
        }
        return voice.Say([.. line]);
    }

    public static Audio HoHoHo(SoundName name) =>
        (SpeechVoice.Man with { Pitch = 112 }).Say(new("hoo", .26, 3, 1), new("hoo", .26, 2, 0), new("hooo", .45, 1, -3));

    /// <summary>Generates the cheer of a single character or of a crowd.</summary>
    public static Audio Cheer(SoundName name)
    {
        if (name.HasAny("kids", "crowd", "group", "crew")) return Crowd(name);
        return GetVoice(name).Call(name.Random.Pick("yei", "yAAi", "wuhu"), name.Has("long") ? 1.1 : .65, 2, 9, 10, 5);
    }

    /// <summary>Generates the sound of a cheering crowd with applause.</summary>
    public static Audio Crowd(SoundName name)
    {
        var cheer = Chorus(name, 7, .16, (voice, i) => voice.Call(i % 3 == 0 ? "wuuu" : "yAei", .9 + .1 * (i % 3), 1, 8, 10, 8, 3));
        var hands = new Audio(Applause(name).Samples[Audio.ToSampleCount(.4)..][..cheer.Samples.Length]) * FadeInOut(.1, .4);
        return Loudness.Normalize(cheer, -20) + Loudness.Normalize(hands, -27);
    }

    public static Audio CrowdOh(SoundName name) =>
        Chorus(name, 5, .08, (voice, _) => voice.Call(name.HasAny("ahh*") ? "aaa" : "ooo", .8, 3, 5, 2, -3));

    /// <summary>Generates a long shout of joy, as on a ride.</summary>
    public static Audio Whee(SoundName name) => GetVoice(name).Call("wiii", .95, 4, 11, 12, 8, 4);

    public static Audio Woo(SoundName name) => GetVoice(name).Call("wuoo", .75, 0, 7, 5, 1);

    /// <summary>Generates a shout in a tunnel, with two echoes.</summary>
    public static Audio Echo(SoundName name)
    {
        var call = Hello(name);
        return (call + (call.LowPass(1500) * .4).Delayed(.6) + (call.LowPass(900) * .16).Delayed(1.2)).Reverb(.4, .7);
    }

    /// <summary>Generates the gasp of a surprised character.</summary>
    public static Audio Gasp(SoundName name) => (GetVoice(name) with { Breathiness = .9 }).Say(new Syllable("h@a", .26, 6, 12, .5))
        + Noise.Pink(.24, name.Random).BandPass(Exponential((0, 900), (.24, 1900)), 1.4) * FadeInOut(.1, .05) * .25;

    public static Audio Startled(SoundName name) => GetVoice(name).Call("wAa", .38, 4, 12, 10, 6);

    public static Audio UhOh(SoundName name) => GetVoice(name).Say(new("@", .16, 5, 5), new(".", .09, 0, 0, 0), new("ou", .36, 1, -1));

    public static Audio NoNo(SoundName name) => GetVoice(name).Say(new("no", .2, 4, 2), new(".", .06, 0, 0, 0), new("no", .34, 2, -2));

    public static Audio Hello(SoundName name) => GetVoice(name).Say(new("yu", .24, 7, 7), new("huu", .42, 4, 3));

    /// <summary>
    /// Generates the call of a character who shouts someone's name from afar, with the falling minor third that children use.
    /// </summary>
    public static Audio Calling(SoundName name) => (GetVoice(name) with { PitchRange = 1 }).Say(name.Variant == 1
        ? [new("da", .18, 7, 7), new("da", .18, 7, 7), new("nii", .5, 4, 3.5)]
        : [new("da", .3, 7, 7), new("nii", .55, 4, name.Variant > 1 ? 5 : 3.5)]);

    public static Audio Wow(SoundName name) => GetVoice(name).Call("waau", .65, 0, 6, 8, 1);

    public static Audio Relief(SoundName name) => (GetVoice(name) with { Breathiness = .3 }).Call("ha@", .85, 4, 2, -2, -6);

    public static Audio Yawn(SoundName name) => (GetVoice(name) with { Breathiness = .3 }).Call("haaoom", 1.4, 0, 5, 6, 1, -5);

    public static Audio Yum(SoundName name) => GetVoice(name).Say(new("yam", .24, 2, 5), new("yam", .34, 4, 0));

    public static Audio Kiss(SoundName name) =>
        Oscillator.Sine(.13, Exponential((0, 1300), (.09, 2100), (.13, 2600)).WithVibrato(55, .04)) * FadeInOut(.05, .02) * .4
        + (Bricks.Pop(.04, 700, 1900) + Noise.Pink(.03, name.Random).BandPass(2800, 1.2) * Decay(.03)).Delayed(.12);

    /// <summary>Returns recorded applause of a large audience.</summary>
    public static Audio Applause(SoundName name) => RecordedSound.CreateAudio(name, "applause");

    /// <summary>Generates the clapping of a few children.</summary>
    public static Audio Clap(SoundName name) => Audio.Sequence(6, .17, i =>
        (Noise.Pink(.06, name.Random).BandPass(name.Random.Range(900, 1500), 1.4) * Decay(.07, .001)).Delayed(name.Random.Range(0, .02)));

    public static Audio Effort(SoundName name) => GetVoice(name).Say(new("hmm", .16, 0, 3, .8), new("n@", .24, 4, 1));

    public static Audio Impact(SoundName name) => GetVoice(name).Say(new Syllable("uh", .16, 4, -2)) + Bricks.Land(name) * .4;

    public static Audio FreakOut(SoundName name) =>
        GetVoice(name).Say(new("wa", .15, 6, 9), new("wa", .15, 9, 6), new("wa", .15, 7, 10), new("wAAa", .4, 10, 4));

    public static Audio Triumph(SoundName name) =>
        GetSinger(name).Say(new("ta", .14, 0, 0), new("da", .14, name.Variant == 1 ? 7 : 4, name.Variant == 1 ? 7 : 4),
            new("daaa", name.Has("long") ? .8 : .5, name.Variant == 0 ? 7 : 12, name.Variant == 0 ? 7.5 : 12));

    public static Audio Hum(SoundName name)
    {
        double[] tune = name.Variant switch { 1 => [7, 5, 4, 5, 7, 4, 0], 2 => [0, 2, 4, 7, 4, 2, 0], _ => [0, 4, 7, 4, 5, 2, 0] };
        return GetSinger(name).Say([.. tune.Select((pitch, i) =>
            new Syllable(i == 0 ? "mmu" : "mu", i == 6 ? .5 : .24, pitch, pitch, .9))]);
    }

    /// <summary>Generates the tune that a waiting character whistles.</summary>
    public static Audio Whistle(SoundName name)
    {
        int[] tune = [0, 2, 3, 2, 4, 3];
        return Audio.Mix(tune.Select((step, i) =>
            (i * .2, (Oscillator.Sine(.19,
            Exponential((0, Pitch.FromPentatonicStep(step) * .97), (.03, Pitch.FromPentatonicStep(step))).WithVibrato(5.5, .006))
            + Noise.Pink(.19, name.Random).BandPass(Pitch.FromPentatonicStep(step), 8) * .25) * FadeInOut(.03, .05)))).Reverb(.18);
    }

    public static Audio Cry(SoundName name)
    {
        var voice = GetVoice(name) with { Breathiness = .2 };
        return voice.Say(new("hu", .16, 5, 3, .7), new("h", .08, 0, 0, .5), new("hu", .16, 5, 2, .7), new("h", .1, 0, 0, .5),
            new("wuAA", .7, 6, 0));
    }

    public static Audio Sad(SoundName name) => GetVoice(name).Call("ou", .7, 3, 2, -3);

    /// <summary>Generates a playful scream, as on a roller coaster.</summary>
    public static Audio Scream(SoundName name) => GetVoice(name).Call("aaa", .9, 8, 13, 12, 11, 7);

    /// <summary>Generates a snore: a rattling breath in and a whistling breath out.</summary>
    public static Audio Snore(SoundName name)
    {
        if (name.HasAny("cat", "kitten")) return AnimalSounds.Cat(name);
        double depth = name.HasAny("animals", "adult", "bear", "elephant", "cow", "*pony") ? .75 : 1;
        var breathIn = (Noise.Pink(.9, name.Random).BandPass(420 * depth, 1.4)
            + Oscillator.Saw(.9, 62 * depth).LowPass(500) * .5) * ((Curve).6).WithVibrato(27 * depth, .6) * FadeInOut(.25, .2);
        var breathOut = Noise.Pink(.8, name.Random).BandPass(1100 * depth, 3) * FadeInOut(.15, .5) * .45
            + Oscillator.Sine(.7, Exponential((0, 700 * depth), (.7, 520 * depth))) * FadeInOut(.2, .4) * .22;
        var breath = breathIn + breathOut.Delayed(1.05);
        return name.IsLoop ? (breath + Audio.Silence(2.5)).MakeLoop(.1) : breath;
    }

    public static Audio Sneeze(SoundName name) =>
        GetVoice(name).Say(new("ha", .22, 2, 5, .6), new("ha", .24, 5, 9, .8), new("tSuu", .36, 8, 0));

    public static Audio Cough(SoundName name) =>
        (GetVoice(name) with { Breathiness = .6 }).Say(new("k@h", .16, 0, -3), new(".", .1, 0, 0, 0), new("k@h", .18, 1, -4, .9));

    public static Audio Sniff(SoundName name) =>
        Audio.Sequence(3, .2, i => Noise.Pink(.14, name.Random).BandPass(Exponential((0, 1000), (.14, 1700)), 1.5) * FadeInOut(.05, .03));

    public static Audio Burp(SoundName name) =>
        new SpeechVoice { Pitch = 95, Age = 1.6, Roughness = .4, Tremolo = (31, .4), CutoffFrequency = 1500 }.Call("boa", .38, 0, 3, -2);

    /// <summary>Generates an expression of disgust.</summary>
    public static Audio Yuck(SoundName name) => GetVoice(name).Call("bluAe", .55, 0, 2, -4) + (WaterSounds.Splat(name) * .3).Delayed(.4);

    public static Audio Drink(SoundName name)
    {
        if (name.Has("ah")) return Relief(name);
        return name.Has("sip") ? Food.Sip(name) : Food.Gulp(name);
    }

    /// <summary>Generates the urgent whimpering of a character who needs a toilet.</summary>
    public static Audio NeedsToPee(SoundName name) =>
        GetVoice(name).Say(new("u", .1, 4, 7), new("u", .1, 5, 8), new("u", .1, 4, 7), new("uii", .4, 6, 10));

    /// <summary>Generates a bedtime story in babbled syllables, with the intonation of a person who reads aloud.</summary>
    public static Audio Story(SoundName name)
    {
        string[] sounds = ["ba", "no", "di", "mA", "la", "we", "mu", "d@", "nI", "lo"];
        var line = new List<Syllable>();
        for (int phrase = 0; phrase < (name.IsLoop ? 7 : 3); phrase++)
        {
            int count = 6 + phrase % 2 - phrase / 3;
            for (int i = 0; i < count; i++)
            {
                double pitch = 3 - 5.0 * i / count + name.Random.Range(-1, 1);
                line.Add(new(name.Random.Pick<string>(sounds), name.Random.Range(.17, .24), pitch, pitch - .5));
            }
            line.Add(new(".", .45, 0, 0, 0));
        }
        var story = (name.Has("parent") ? SpeechVoice.Woman : SpeechVoice.Man).Say([.. line]);
        return name.IsLoop ? story.MakeLoop(.05) : story;
    }
}
