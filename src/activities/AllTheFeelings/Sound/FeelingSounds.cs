using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FeelingGood;

/// <summary>Sounds for the play set about feelings: a wordless voice and a short celebration tune for each feeling.</summary>
static class FeelingSounds
{
    const string Stage = """
        # A music box on an empty stage, and somebody tries out faces to it: at last a sad one, and a glad one.
        tempo 100
        part melody  musicbox 0.7
        part answer  clarinet 0.62
        part chords  harp     0.28 pluck
        part bass    bass     0.3 roots

        section A
        chords | C | G | Am | Em | F | C | Dm G | C |
        melody | c' - d' c' g - e . | b - c' b g - d . | a - b a e - c' . | b - - - g - . . |
        melody | a - - b c' - a - | g - - a g - c - | d - e f g - b - | c' - - - . . . . |

        section B
        chords | F | C | Dm | G | F | C | G | C G |
        answer | . . c' b a - f . | . . g f e - c . | . . f g a - d' . | b - - - g - . . |
        answer | . . c' b a - d' . | . . e' d' c' - g . | f - - e d - g - | c - - - . . g b |

        section C
        chords | Am | Dm | E | Am | C | F | G | C G |
        answer | e - - d c - - . | f - - e d - - . | e - d - c - b, - | a, - - - . . . . | . | . | . | . |
        melody | . | . | . | . | c' . e' . c' . g . | a . c' . a . f . | g a b c' d' - b . | c' - - - . . . . |

        play A B A C
        """;

    // Key of a rest in a jingle.
    const int Pause = 0;

    static readonly SpeechVoice child = SpeechVoice.Child with { Pitch = 300 };

    public static readonly SoundBook Book = new("feelings")
    {
        ClaimedWords = "fg",
        Tunes = { ["backgroundmusic"] = Stage },
        Recipes =
        [
            new("faces", Loudness: -23, Voice) { Kind = SoundKind.Voice, SharedSound = "ohh" },
        new("celebration", Loudness: -23, CreateCelebration),
        ],
    };

    static Audio Voice(SoundName name) => name.Numbers.FirstOrDefault() switch
    {
        1 => Squeal(),
        2 => Sigh(),
        3 => Giggle(),
        4 => GrowlAndStamp(),
        5 => GaspAndExclaim(),
        6 => SingTwoNotes(),
        7 => ChatterWithTeeth(),
        8 => Snore(),
        9 => Sob(),
        10 => SayYeah(),
        11 => Groan(),
        12 => HumWithClosedLips(),
        14 => SmackLips(),
        _ => Exclaim(),
    };

    static Audio Squeal() => child.Call("yAei", seconds: .65, pitches: [2, 9, 10, 7]);

    static Audio Exclaim() => child.Call("waau", seconds: .65, pitches: [0, 6, 8, 1]);

    static Audio Sigh()
    {
        var voice = child with { Breathiness = .22 };
        return voice.Call("ooou", seconds: 1.1, pitches: [3, 2, -2, -6]);
    }

    static Audio Giggle()
    {
        // Six syllables that get lower and softer, with a breath after each.
        var syllables = Enumerable.Range(0, 6).SelectMany(static i => new[]
            {
                Glide("hi", seconds: .11, from: 10 - i, to: 8 - i, loudness: 1 - .06 * i),
                Glide("h.", seconds: .07, from: 0, to: 0, loudness: .3),
            });
        return child.Say([.. syllables]);
    }

    static Audio GrowlAndStamp()
    {
        var voice = child with { Pitch = 225, Roughness = .35, CutoffFrequency = 2400 };
        var growl = voice.Say(Glide("grr", seconds: .3, from: -3, to: -2), Glide("rAA", seconds: .42, from: 3, to: -4));
        var stamp = Material.Skin.Hit(150, hardness: .6) * .6;
        return growl + stamp.Delayed(.66);
    }

    static Audio GaspAndExclaim()
    {
        var voice = child with { Breathiness = .8 };
        var gasp = voice.Say(Glide("h@", seconds: .2, from: 4, to: 9, loudness: .5));
        return gasp.FollowedBy(child.Call("ouo", seconds: .5, pitches: [5, 13, 12]));
    }

    static Audio SingTwoNotes()
    {
        var voice = child with { Vibrato = .3 };
        return voice.Say(Glide("laa", seconds: .42, from: 4, to: 4), Glide("laaa", seconds: .7, from: 9, to: 8.8));
    }

    static Audio ChatterWithTeeth()
    {
        var voice = child with { Breathiness = .3, Tremolo = (13, .8) };
        return voice.Call("uuuii", seconds: 1, pitches: [7, 9, 8, 10]);
    }

    // Generates the sound of a snore: a breath in, and a breath out with a whistle.
    static Audio Snore()
    {
        var voice = child with { Breathiness = .5 };
        var breath = voice.Say(Glide("hhr@", seconds: .6, from: -6, to: -3, loudness: .6));
        var whistle = Oscillator.Sine(.6, Curve.Exponential((0, 900), (.6, 560))) * Curve.FadeInOut(.15, .3) * .3;
        return breath.FollowedBy(whistle, gap: .1);
    }

    static Audio Sob()
    {
        var voice = child with { Breathiness = .2 };
        return voice.Say(
            Glide("hu", seconds: .16, from: 5, to: 3, loudness: .7), Glide("h", seconds: .08, from: 0, to: 0, loudness: .5),
            Glide("hu", seconds: .16, from: 5, to: 2, loudness: .7), Glide("h", seconds: .1, from: 0, to: 0, loudness: .5),
            Glide("wuAA", seconds: .7, from: 6, to: 0));
    }

    static Audio SayYeah()
    {
        var voice = child with { Pitch = 240 };
        return voice.Call("ie@", seconds: .75, pitches: [3, 1, -2, -3]);
    }

    static Audio Groan()
    {
        var voice = child with { Pitch = 250, Breathiness = .2 };
        return voice.Say(Glide("b@", seconds: .2, from: -1, to: -2), Glide("lu@", seconds: .6, from: -2, to: -7));
    }

    static Audio HumWithClosedLips()
    {
        var voice = child with { FormantScale = .7 };
        return voice.Say(Glide("hm", seconds: .2, from: 0, to: 0, loudness: .8), Glide("muuu", seconds: .55, from: 1, to: 6, loudness: .8));
    }

    static Audio SmackLips() => child.Say(
        Glide("yam", seconds: .22, from: 2, to: 5),
        Glide("yam", seconds: .22, from: 4, to: 2),
        Glide("yaam", seconds: .42, from: 6, to: 1));

    /// <summary>Creates a syllable whose pitch glides between two values, in semitones above the pitch of the voice.</summary>
    static Syllable Glide(string sounds, double seconds, double from, double to, double loudness = 1) =>
        new(sounds, seconds, StartPitch: from, EndPitch: to, loudness);

    /// <summary>
    /// Generates the tune that celebrates a feeling. The tune matches the mood: bright and fast, or low, slow and in a minor key. All tunes
    /// end with the same chord.
    /// </summary>
    static Audio CreateCelebration(SoundName name)
    {
        var (instrumentName, noteSeconds, keys) = GetJingle(name.Number);
        var instrument = Instrument.Find(instrumentName);
        var harp = Instrument.Find("harp");
        List<(double Start, Audio Note)> notes = [];
        for (int i = 0; i < keys.Length; i++)
            if (keys[i] != Pause) notes.Add((i * noteSeconds, instrument.CreateNote(keys[i], noteSeconds * 1.1)));

        double end = (keys.Length + .5) * noteSeconds;
        int[] finalChord = [60, 64, 67, 72];
        for (int i = 0; i < finalChord.Length; i++) notes.Add((end + .03 * i, harp.CreateNote(finalChord[i], seconds: .9) * .55));
        return Audio.Mix(notes);
    }

    // Returns the instrument, the duration of each note and the keys of a jingle.
    static (string InstrumentName, double NoteSeconds, int[] Keys) GetJingle(int number) => number switch
    {
        1 => ("marimba", .14, [72, 76, 79, 84, Pause, 79, 84]),
        2 => ("clarinet", .3, [69, 67, 65, 64, 67]),
        3 => ("xylophone", .1, [72, 79, 72, 79, 76, 84, 76, 84, 79, 88]),
        4 => ("bassoon", .15, [57, 57, Pause, 57, 60, 57, Pause, 56, 57]),
        5 => ("steeldrum", .13, [60, Pause, Pause, 84, 83, 84]),
        6 => ("strings", .32, [72, 76, 81, 79, 84]),
        7 => ("theremin", .2, [69, 70, 69, 70, 69, 72]),
        8 => ("musicbox", .3, [76, 72, 67, 72, 67, 64]),
        9 => ("flute", .28, [69, 65, 64, 62, 65, 69]),
        10 => ("vibes", .17, [67, 70, Pause, 72, 70, 67, Pause, 72]),
        11 => ("accordion", .2, [64, 63, 62, 61, 60, Pause, 67]),
        12 => ("kalimba", .22, [67, Pause, 69, Pause, 67, 72]),
        13 => ("banjo", .1, [67, 71, 74, 79, 78, 79, 74, 71, 67, 79]),
        _ => ("ukulele", .15, [60, 64, 67, Pause, 67, 69, 72]),
    };
}
