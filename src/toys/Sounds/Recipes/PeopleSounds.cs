using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for human voices. The characters do not speak a real language. Melody, tempo and breath express what they mean.
/// </summary>
static class PeopleSounds
{
    static readonly string[] menWords = ["dad", "male", "mvo", "man", "adult", "chef", "doctor", "santa", "driver", "farmer"];
    static readonly string[] womenWords = ["mum", "female", "fvo", "woman", "lady", "grandma", "parent"];
    static readonly string[] toddlerWords = ["baby", "toddler"];

    static readonly string[] babbleSounds = ["ba", "do", "mi", "nu", "we", "la", "gu", "bI", "dA", "mo"];
    static readonly string[] storySounds = ["ba", "no", "di", "mA", "la", "we", "mu", "d@", "nI", "lo"];

    /// <summary>
    /// Returns the voice of the character in a sound's name, or of a child if there is none. The pitch of a character is always the same,
    /// but the intonation is different in each take.
    /// </summary>
    internal static SpeechVoice GetVoice(SoundName name)
    {
        var voice = GetSinger(name);
        return name.Take switch
        {
            0 => voice,
            1 => voice with { PitchRange = 1.2, Pace = 1.06 },
            _ => voice with { PitchRange = .8, Pace = .94 },
        };
    }

    // Speech

    public static Audio Babble(SoundName name)
    {
        var line = new Syllable[4 + (int)(name.Random.Next() * 3)];
        for (int i = 0; i < line.Length; i++)
        {
            double pitch = name.Random.Range(-2, 4);
            string sounds = name.Random.Pick<string>(babbleSounds);
            double seconds = name.Random.Range(.15, .23);
            line[i] = new(sounds, seconds, StartPitch: pitch, EndPitch: pitch + name.Random.Range(-2, 2));
        }
        line[^1] = line[^1] with { Seconds = .32, EndPitch = name.Random.Pick(-4.0, 5.0) };
        return GetVoice(name).Say(line);
    }

    /// <summary>Generates the reaction of a character, whose mood is selected by the number in the sound's name.</summary>
    public static Audio React(SoundName name) => (name.Number % 5) switch
    {
        0 => Laugh(name),
        1 => Wow(name),
        2 => Babble(name),
        3 => Hello(name),
        _ => Woo(name),
    };

    public static Audio Hello(SoundName name) => GetVoice(name).Say(
        new("yu", Seconds: .24, StartPitch: 7, EndPitch: 7),
        new("huu", Seconds: .42, StartPitch: 4, EndPitch: 3));

    /// <summary>
    /// Generates the call of a character shouting someone's name from afar, with the falling minor third that children use.
    /// </summary>
    public static Audio Calling(SoundName name)
    {
        var voice = GetVoice(name) with { PitchRange = 1 };
        if (name.Take == 1)
        {
            return voice.Say(
                new("da", Seconds: .18, StartPitch: 7, EndPitch: 7),
                new("da", Seconds: .18, StartPitch: 7, EndPitch: 7),
                new("nii", Seconds: .5, StartPitch: 4, EndPitch: 3.5));
        }
        double endPitch = name.Take > 1 ? 5 : 3.5;
        return voice.Say(
            new("da", Seconds: .3, StartPitch: 7, EndPitch: 7),
            new("nii", Seconds: .55, StartPitch: 4, endPitch));
    }

    /// <summary>Generates a shout in a tunnel, with two echoes.</summary>
    public static Audio Echo(SoundName name)
    {
        var call = Hello(name);
        var firstEcho = call.LowPass(1500) * .4;
        var secondEcho = call.LowPass(900) * .16;
        return (call + firstEcho.Delayed(.6) + secondEcho.Delayed(1.2)).Reverb(amount: .4, seconds: .7);
    }

    /// <summary>Generates a bedtime story in babbled syllables, with the intonation of a person reading aloud.</summary>
    public static Audio Story(SoundName name)
    {
        int phraseCount = name.IsLoop ? 7 : 3;
        var syllables = new List<Syllable>();
        for (int phrase = 0; phrase < phraseCount; phrase++)
        {
            int count = 6 + phrase % 2 - phrase / 3;
            for (int i = 0; i < count; i++)
            {
                double pitch = 3 - 5.0 * i / count + name.Random.Range(-1, 1);
                syllables.Add(new(name.Random.Pick<string>(storySounds), Seconds: name.Random.Range(.17, .24), StartPitch: pitch,
                    EndPitch: pitch - .5));
            }
            syllables.Add(Syllable.Pause(.45));
        }
        var voice = name.Has("parent") ? SpeechVoice.Woman : SpeechVoice.Man;
        var story = voice.Say([.. syllables]);
        return name.IsLoop ? story.MakeLoop(fadeSeconds: .05) : story;
    }

    // Joy

    /// <summary>Generates laughter with about five short syllables per second. Their pitch falls, and they slow down.</summary>
    public static Audio Laugh(SoundName name)
    {
        string sounds = name.HasAny("giggle*", "kid*") ? "hi" : name.Random.Pick("he", "ha", "hI");
        int count = name.Has("long") ? 9 : 5;
        var syllables = new List<Syllable>();
        for (int i = 0; i < count; i++)
        {
            double pitch = 6 - 8.0 * i / count + (i % 3 == 0 ? 1.5 : 0);
            syllables.Add(new(sounds, Seconds: .115 + .006 * i, StartPitch: pitch + 2, EndPitch: pitch - 1, Loudness: 1 - .05 * i));
            syllables.Add(new("h.", Seconds: .08, StartPitch: pitch, EndPitch: pitch, Loudness: .35));
        }
        return GetVoice(name).Say([.. syllables]);
    }

    public static Audio HoHoHo(SoundName name)
    {
        var santa = SpeechVoice.Man with { Pitch = 112 };
        return santa.Say(
            new("hoo", Seconds: .26, StartPitch: 3, EndPitch: 1),
            new("hoo", Seconds: .26, StartPitch: 2, EndPitch: 0),
            new("hooo", Seconds: .45, StartPitch: 1, EndPitch: -3));
    }

    /// <summary>Generates the cheer of a single character or of a crowd.</summary>
    public static Audio Cheer(SoundName name)
    {
        if (name.HasAny("kids", "crowd", "group", "crew")) return Crowd(name);
        double seconds = name.Has("long") ? 1.1 : .65;
        return GetVoice(name).Call(name.Random.Pick("yei", "yAAi", "wuhu"), seconds, pitches: [2, 9, 10, 5]);
    }

    /// <summary>Generates a long shout of joy, as on a ride.</summary>
    public static Audio Whee(SoundName name) => GetVoice(name).Call("wiii", seconds: .95, pitches: [4, 11, 12, 8, 4]);

    public static Audio Woo(SoundName name) => GetVoice(name).Call("wuoo", seconds: .75, pitches: [0, 7, 5, 1]);

    public static Audio Wow(SoundName name) => GetVoice(name).Call("waau", seconds: .65, pitches: [0, 6, 8, 1]);

    public static Audio Yum(SoundName name) => GetVoice(name).Say(
        new("yam", Seconds: .24, StartPitch: 2, EndPitch: 5),
        new("yam", Seconds: .34, StartPitch: 4, EndPitch: 0));

    public static Audio Triumph(SoundName name)
    {
        double secondPitch = name.Take == 1 ? 7 : 4;
        double lastSeconds = name.Has("long") ? .8 : .5;
        var lastNote = name.Take == 0
            ? new Syllable("daaa", Seconds: lastSeconds, StartPitch: 7, EndPitch: 7.5)
            : new Syllable("daaa", Seconds: lastSeconds, StartPitch: 12, EndPitch: 12);
        return GetSinger(name).Say(
            new("ta", Seconds: .14, StartPitch: 0, EndPitch: 0),
            new("da", Seconds: .14, StartPitch: secondPitch, EndPitch: secondPitch),
            lastNote);
    }

    public static Audio Kiss(SoundName name)
    {
        var lipsPitch = Exponential((0, 1300), (.09, 2100), (.13, 2600)).WithVibrato(55, depth: .04);
        var lips = Oscillator.Sine(.13, lipsPitch) * FadeInOut(.05, .02) * .4;
        var pop = Bricks.Pop(seconds: .04, startPitch: 700, endPitch: 1900);
        var breath = Noise.Pink(.03, name.Random).BandPass(2800, resonance: 1.2) * Decay(.03);
        return lips + (pop + breath).Delayed(.12);
    }

    // Crowds and applause

    /// <summary>Generates the sound of a cheering crowd with applause.</summary>
    public static Audio Crowd(SoundName name)
    {
        var cheer = CreateChorus(name, count: 7, spread: .16, Shout);
        var applause = Applause(name).Samples[Audio.ToSampleCount(.4)..][..cheer.Samples.Length];
        var hands = new Audio(applause) * FadeInOut(.1, .4);
        return Loudness.Normalize(cheer, -20) + Loudness.Normalize(hands, -27);

        static Audio Shout(SpeechVoice voice, int i) =>
            voice.Call(i % 3 == 0 ? "wuuu" : "yAei", seconds: .9 + .1 * (i % 3), pitches: [1, 8, 10, 8, 3]);
    }

    public static Audio CrowdOh(SoundName name)
    {
        string sounds = name.Has("ahh*") ? "aaa" : "ooo";
        return CreateChorus(name, count: 5, spread: .08, (voice, _) => voice.Call(sounds, seconds: .8, pitches: [3, 5, 2, -3]));
    }

    /// <summary>Returns recorded applause of a large audience.</summary>
    public static Audio Applause(SoundName name) => RecordedSound.CreateAudio(name, "applause");

    /// <summary>Generates the clapping of a few children.</summary>
    public static Audio Clap(SoundName name) => Audio.Sequence(6, interval: .17, _ =>
    {
        var clap = Noise.Pink(.06, name.Random).BandPass(name.Random.Range(900, 1500), resonance: 1.4) * Decay(.07, attackSeconds: .001);
        return clap.Delayed(name.Random.Range(0, .02));
    });

    // Music

    public static Audio Hum(SoundName name)
    {
        double[] tune = name.Take switch
        {
            1 => [7, 5, 4, 5, 7, 4, 0],
            2 => [0, 2, 4, 7, 4, 2, 0],
            _ => [0, 4, 7, 4, 5, 2, 0],
        };
        int last = tune.Length - 1;
        return GetSinger(name).Say([.. tune.Select((pitch, i) =>
            new Syllable(i == 0 ? "mmu" : "mu", Seconds: i == last ? .5 : .24, StartPitch: pitch, EndPitch: pitch, Loudness: .9))]);
    }

    /// <summary>Generates the tune that a waiting character whistles.</summary>
    public static Audio Whistle(SoundName name)
    {
        int[] tune = [0, 2, 3, 2, 4, 3];
        return Audio.Sequence(tune.Length, interval: .2, i => Blow(Pitch.FromPentatonicStep(tune[i]))).Reverb(amount: .18);

        Audio Blow(double pitch)
        {
            var tone = Oscillator.Sine(.19, Exponential((0, pitch * .97), (.03, pitch)).WithVibrato(5.5, depth: .006));
            var breath = Noise.Pink(.19, name.Random).BandPass(pitch, resonance: 8) * .25;
            return (tone + breath) * FadeInOut(.03, .05);
        }
    }

    // Surprise, effort and relief

    /// <summary>Generates the gasp of a surprised character.</summary>
    public static Audio Gasp(SoundName name)
    {
        var voice =
            (GetVoice(name) with { Breathiness = .9 }).Say(new Syllable("h@a", Seconds: .26, StartPitch: 6, EndPitch: 12, Loudness: .5));
        var air = Noise.Pink(.24, name.Random).BandPass(Exponential((0, 900), (.24, 1900)), resonance: 1.4) * FadeInOut(.1, .05) * .25;
        return voice + air;
    }

    public static Audio Startled(SoundName name) => GetVoice(name).Call("wAa", seconds: .38, pitches: [4, 12, 10, 6]);

    public static Audio FreakOut(SoundName name) =>
        GetVoice(name).Say(
            new("wa", Seconds: .15, StartPitch: 6, EndPitch: 9),
            new("wa", Seconds: .15, StartPitch: 9, EndPitch: 6),
            new("wa", Seconds: .15, StartPitch: 7, EndPitch: 10),
            new("wAAa", Seconds: .4, StartPitch: 10, EndPitch: 4));

    /// <summary>Generates a playful scream, as on a roller coaster.</summary>
    public static Audio Scream(SoundName name) => GetVoice(name).Call("aaa", seconds: .9, pitches: [8, 13, 12, 11, 7]);

    public static Audio Effort(SoundName name) => GetVoice(name).Say(
        new("hmm", Seconds: .16, StartPitch: 0, EndPitch: 3, Loudness: .8),
        new("n@", Seconds: .24, StartPitch: 4, EndPitch: 1));

    public static Audio Impact(SoundName name) =>
        GetVoice(name).Say(new Syllable("uh", Seconds: .16, StartPitch: 4, EndPitch: -2)) + Bricks.Land(name) * .4;

    public static Audio Relief(SoundName name) =>
        (GetVoice(name) with { Breathiness = .3 }).Call("ha@", seconds: .85, pitches: [4, 2, -2, -6]);

    // Refusal, sadness and disgust

    public static Audio UhOh(SoundName name) => GetVoice(name).Say(
        new("@", Seconds: .16, StartPitch: 5, EndPitch: 5),
        Syllable.Pause(.09),
        new("ou", Seconds: .36, StartPitch: 1, EndPitch: -1));

    public static Audio NoNo(SoundName name) => GetVoice(name).Say(
        new("no", Seconds: .2, StartPitch: 4, EndPitch: 2),
        Syllable.Pause(.06),
        new("no", Seconds: .34, StartPitch: 2, EndPitch: -2));

    public static Audio Cry(SoundName name)
    {
        var voice = GetVoice(name) with { Breathiness = .2 };
        return voice.Say(
            new("hu", Seconds: .16, StartPitch: 5, EndPitch: 3, Loudness: .7),
            new("h", Seconds: .08, StartPitch: 0, EndPitch: 0, Loudness: .5),
            new("hu", Seconds: .16, StartPitch: 5, EndPitch: 2, Loudness: .7),
            new("h", Seconds: .1, StartPitch: 0, EndPitch: 0, Loudness: .5),
            new("wuAA", Seconds: .7, StartPitch: 6, EndPitch: 0));
    }

    public static Audio Sad(SoundName name) => GetVoice(name).Call("ou", seconds: .7, pitches: [3, 2, -3]);

    /// <summary>Generates an expression of disgust.</summary>
    public static Audio Yuck(SoundName name) =>
        GetVoice(name).Call("bluAe", seconds: .55, pitches: [0, 2, -4]) + (WaterSounds.Splat(name) * .3).Delayed(.4);

    /// <summary>Generates the urgent whimpering of a character who needs a toilet.</summary>
    public static Audio NeedsToPee(SoundName name) =>
        GetVoice(name).Say(
            new("u", Seconds: .1, StartPitch: 4, EndPitch: 7),
            new("u", Seconds: .1, StartPitch: 5, EndPitch: 8),
            new("u", Seconds: .1, StartPitch: 4, EndPitch: 7),
            new("uii", Seconds: .4, StartPitch: 6, EndPitch: 10));

    // Breathing, sleeping and digestion

    public static Audio Yawn(SoundName name) =>
        (GetVoice(name) with { Breathiness = .3 }).Call("haaoom", seconds: 1.4, pitches: [0, 5, 6, 1, -5]);

    /// <summary>Generates a snore: a rattling breath in and a whistling breath out.</summary>
    public static Audio Snore(SoundName name)
    {
        if (name.HasAny("cat", "kitten")) return AnimalSounds.Cat(name);
        double pitch = name.HasAny("animals", "adult", "bear", "elephant", "cow", "*pony") ? .75 : 1;
        var snore = BreatheIn() + BreatheOut().Delayed(1.05);
        return name.IsLoop ? (snore + Audio.Silence(2.5)).MakeLoop(fadeSeconds: .1) : snore;

        Audio BreatheIn()
        {
            var air = Noise.Pink(.9, name.Random).BandPass(420 * pitch, resonance: 1.4);
            var throat = Oscillator.Saw(.9, 62 * pitch).LowPass(500) * .5;
            return (air + throat) * Curve.Constant(.6).WithVibrato(27 * pitch, depth: .6) * FadeInOut(.25, .2);
        }

        Audio BreatheOut()
        {
            var air = Noise.Pink(.8, name.Random).BandPass(1100 * pitch, resonance: 3) * FadeInOut(.15, .5) * .45;
            var whistle = Oscillator.Sine(.7, Exponential((0, 700 * pitch), (.7, 520 * pitch))) * FadeInOut(.2, .4) * .22;
            return air + whistle;
        }
    }

    public static Audio Sneeze(SoundName name) =>
        GetVoice(name).Say(
            new("ha", Seconds: .22, StartPitch: 2, EndPitch: 5, Loudness: .6),
            new("ha", Seconds: .24, StartPitch: 5, EndPitch: 9, Loudness: .8),
            new("tSuu", Seconds: .36, StartPitch: 8, EndPitch: 0));

    public static Audio Cough(SoundName name)
    {
        var voice = GetVoice(name) with { Breathiness = .6 };
        return voice.Say(
            new("k@h", Seconds: .16, StartPitch: 0, EndPitch: -3),
            Syllable.Pause(.1),
            new("k@h", Seconds: .18, StartPitch: 1, EndPitch: -4, Loudness: .9));
    }

    public static Audio Sniff(SoundName name)
    {
        var frequency = Exponential((0, 1000), (.14, 1700));
        return Audio.Sequence(3, interval: .2, _ => Noise.Pink(.14, name.Random).BandPass(frequency, resonance: 1.5) * FadeInOut(.05, .03));
    }

    public static Audio Burp(SoundName name)
    {
        var belly = new SpeechVoice { Pitch = 95, Age = 1.6, Roughness = .4, Tremolo = (31, .4), CutoffFrequency = 1500 };
        return belly.Call("boa", seconds: .38, pitches: [0, 3, -2]);
    }

    public static Audio Drink(SoundName name)
    {
        if (name.Has("ah")) return Relief(name);
        return name.Has("sip") ? Food.Sip(name) : Food.Gulp(name);
    }

    /// <summary>Returns the singing voice of the character named in a sound's name. It has no random intonation.</summary>
    static SpeechVoice GetSinger(SoundName name)
    {
        if (Array.Find(menWords, name.Has) is { } man) return SpeechVoice.Man with { Pitch = PickPitch(man, 118, 142) };
        if (Array.Find(womenWords, name.Has) is { } woman) return SpeechVoice.Woman with { Pitch = PickPitch(woman, 205, 235) };
        if (name.HasAny(toddlerWords)) return SpeechVoice.Toddler;
        if (!name.Has("char")) return SpeechVoice.Child;
        // "Char01" and "Char02" are two children, one of whom has a higher voice.
        bool isEven = name.Numbers.Length > 0 && name.Numbers[0] % 2 == 0;
        return SpeechVoice.Child with { Pitch = isEven ? 268 : 318 };

        // Returns a random pitch for a character's voice. It depends only on the character, so that it is always the same.
        static double PickPitch(string character, double min, double max) =>
            new SeededRandom((uint)NameHash.Compute(character)).Range(min, max);
    }

    /// <summary>Generates a chorus of random voices that speak at almost the same time.</summary>
    /// <param name="spread">Maximum delay of a voice, in seconds.</param>
    /// <param name="speak">Generates the line of a single voice. The second argument is the voice's index.</param>
    static Audio CreateChorus(SoundName name, int count, double spread, Func<SpeechVoice, int, Audio> speak)
    {
        var voices = new List<(double, Audio)>();
        for (int i = 0; i < count; i++)
        {
            var voice = new SpeechVoice { Pitch = name.Random.Range(240, 370), Age = name.Random.Range(1.7, 2.4), Breathiness = .12 };
            double start = name.Random.Range(0, spread);
            voices.Add((start, speak(voice, i) * name.Random.Range(.5, 1)));
        }
        return Audio.Mix(voices).Reverb(amount: .25, seconds: .4);
    }
}
