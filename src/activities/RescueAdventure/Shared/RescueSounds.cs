using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.RescueAdventure;

/// <summary>Sounds of the emergency services play set that are missing from the shared library, including the chase music.</summary>
static class RescueSounds
{
    const string Chase = """
        # On tiptoe, and then as fast as one can.
        tempo 152
        part melody  xylophone 0.60
        part sneak   horn      0.83
        part chords  piano     0.19 stabs
        part bass    bass      0.38 octaves
        part beat    drums     0.25

        section A
        chords | Am | Am | Am | E | Am | F | E7 | Am |
        sneak  | e . e . f e . . | c . c . d c . . | a, . a, . b, c . . | b, - . . e . . . |
        sneak  | e . e . f e . . | a . a . c' a . . | g# . a . b . g# . | a - - . . . . . |
        melody | . | . . . . . . e' a' | . | . . . . . . b' e' | . | . . . . . . a' c'' | . | . . . . e' a' c'' a' |
        beat   | k . s . k . s (s s) |

        section B
        chords | C | G | Am | E | F | C | E | Am |
        melody | c' d' e' f' g' - e' - | d' c' b c' d' - b - | c' b a b c' d' e' c' | b a g# a b - . . |
        melody | a b c' d' c' - a - | g a b c' e' - c' - | b c' d' b g# a b g# | a - - . a . . . |
        beat   | k s k s k s k (s s) |

        play A B A B-melody
        """;

    public static readonly SoundBook Book = new("RescueAdventure")
    {
        Tunes = { ["chase"] = Chase },
        Recipes =
        [
            new("step+note", Loudness: -26, CreateStepNote),
            new("long+siren", Loudness: -31, CreateSiren) { SharedSound = "siren" },
            SoundRecipe.Alias("cat+scream", "cat_meow_short"),
            new("robber+taunt", Loudness: -25, CreateTaunt) { Kind = SoundKind.Voice },
            new("officer+threat", Loudness: -25, CreateThreat) { Kind = SoundKind.Voice },
            new("prisoner+grumble", Loudness: -28, CreateGrumble) { Kind = SoundKind.Voice },
        ],
    };

    // Generates the note for a step of the cat rescue's staircase: a marimba, followed by a quiet chime one octave higher.
    static Audio CreateStepNote(SoundRequest request)
    {
        var marimba = Material.Marimba.Hit(Pitch.FromPentatonicStep(request.Name.LastNumber + 1), hardness: .5, decayFactor: .7);
        var chime = Material.Glass.Hit(Pitch.FromPentatonicStep(request.Name.LastNumber + 6), hardness: .3) * .25;
        return marimba + chime.Delayed(.03);
    }

    // Generates the sound of a siren with two soft alternating notes.
    static Audio CreateSiren(SoundRequest request)
    {
        const int NoteCount = 6;
        const double NoteSeconds = .5;
        const double HalfGlideSeconds = .02;
        const double TotalSeconds = 3.4;
        double low = Pitch.FromMidiKey(64);
        double high = Pitch.FromMidiKey(69);
        var pitches = new (double, double)[2 * NoteCount];
        for (int note = 0; note < NoteCount; note++)
        {
            double pitch = note % 2 == 0 ? low : high;
            double start = note == 0 ? 0 : NoteSeconds * note + HalfGlideSeconds;
            double end = note == NoteCount - 1 ? TotalSeconds : NoteSeconds * (note + 1) - HalfGlideSeconds;
            pitches[2 * note] = (start, pitch);
            pitches[2 * note + 1] = (end, pitch);
        }
        var tone = Oscillator.WarmSine(TotalSeconds, Linear(pitches), overtones: 1.3).LowPass(1800);
        return tone * FadeInOut(.03, .35) * .8;
    }

    // Generates a teasing melody, as children sing it.
    static Audio CreateTaunt(SoundRequest request)
    {
        var voice = SpeechVoice.Man with { Pitch = 158, Breathiness = .1 };
        Syllable[] teasingSong =
        [
            Sing("na", seconds: .3, pitch: 7),
            Sing("na", seconds: .2, pitch: 4),
            Sing("na", seconds: .3, pitch: 9),
            Sing("na", seconds: .26, pitch: 7),
            Sing("naa", seconds: .45, pitch: 4),
        ];
        Syllable[] boo =
        [
            Sing("bu", seconds: .14, pitch: 4),
            Sing("bu", seconds: .14, pitch: 4),
            Glide("bI", seconds: .2, from: 9, to: 8),
            Glide("duu", seconds: .4, from: 2, to: -1),
        ];
        return voice.Say(IsFirstVersion(request) ? teasingSong : boo);
    }

    static Audio CreateThreat(SoundRequest request)
    {
        var voice = SpeechVoice.Woman with { Pitch = 228 };
        Syllable[] shout =
        [
            Glide("he", seconds: .2, from: 8, to: 10),
            Sing(".", seconds: .08, pitch: 0) with { Loudness = 0 },
            Glide("du", seconds: .15, from: 5, to: 4),
            Glide("da", seconds: .34, from: 5, to: -1),
        ];
        Syllable[] scolding =
        [
            Glide("na", seconds: .16, from: 3, to: 4),
            Glide("na", seconds: .16, from: 6, to: 7),
            Sing("waa", seconds: .14, pitch: 8),
            Glide("de", seconds: .34, from: 5, to: 0),
        ];
        return voice.Say(IsFirstVersion(request) ? shout : scolding);
    }

    static Audio CreateGrumble(SoundRequest request)
    {
        var voice = SpeechVoice.Man with { Pitch = 108, Roughness = .25 };
        Syllable[] mumbling =
        [
            Glide("m@", seconds: .16, from: 2, to: 0),
            Glide("b@", seconds: .14, from: 1, to: 0),
            Glide("l@", seconds: .14, from: 2, to: 1),
            Glide("buu", seconds: .36, from: 0, to: -4),
        ];
        Syllable[] sigh =
        [
            Glide("hm", seconds: .2, from: 0, to: 2),
            Glide("du", seconds: .15, from: 3, to: 2),
            Glide("wo", seconds: .34, from: 2, to: -4),
        ];
        return voice.Say(IsFirstVersion(request) ? mumbling : sigh);
    }

    /// <summary>Whether the first of a sound's two variations is requested. Its name ends in an odd number.</summary>
    static bool IsFirstVersion(SoundRequest request) => request.Name.LastNumber % 2 == 1;

    /// <summary>Creates a syllable sung at a constant pitch.</summary>
    /// <param name="pitch">Pitch, in semitones above the voice's normal pitch.</param>
    static Syllable Sing(string sounds, double seconds, double pitch) => new(sounds, seconds, pitch, pitch);

    /// <summary>Creates a syllable that glides from one pitch to another.</summary>
    /// <param name="from">Initial pitch, in semitones above the voice's normal pitch.</param>
    /// <param name="to">Final pitch, in semitones above the voice's normal pitch.</param>
    static Syllable Glide(string sounds, double seconds, double from, double to) => new(sounds, seconds, from, to);
}
