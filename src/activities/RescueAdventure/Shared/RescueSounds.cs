using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.RescueAdventure;

/// <summary>
/// Sounds of the play set about the emergency services: the music of the chase, and sounds that the shared library does not contain.
/// </summary>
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
            new("step+note", -26, CreateStepNote),
            new("long+siren", -31, CreateSiren) { SharedSound = "siren" },
            SoundRecipe.Alias("cat+scream", "cat_meow_short"),
            new("robber+taunt", -25, CreateTaunt) { Kind = SoundKind.Voice },
            new("officer+threat", -25, CreateThreat) { Kind = SoundKind.Voice },
            new("prisoner+grumble", -28, CreateGrumble) { Kind = SoundKind.Voice },
        ],
    };

    // Generates the note for a step of the cat rescue's staircase: a marimba, followed by a quiet chime one octave higher.
    static Audio CreateStepNote(SoundName name)
    {
        var marimba = Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Number + 1), hardness: .5, decayFactor: .7);
        var chime = Material.Glass.Hit(Pitch.FromPentatonicStep(name.Number + 6), hardness: .3) * .25;
        return marimba + chime.Delayed(.03);
    }

    // Generates the sound of a siren with two soft alternating notes.
    static Audio CreateSiren(SoundName name)
    {
        double low = Pitch.FromMidiKey(64);
        double high = Pitch.FromMidiKey(69);
        var pitch = Linear(
            (0, low), (.48, low),
            (.52, high), (.98, high),
            (1.02, low), (1.48, low),
            (1.52, high), (1.98, high),
            (2.02, low), (2.48, low),
            (2.52, high), (3.4, high));
        var tone = Oscillator.WarmSine(seconds: 3.4, pitch, overtones: 1.3).LowPass(1800);
        return tone * FadeInOut(.03, .35) * .8;
    }

    // Generates a teasing melody, as children sing it.
    static Audio CreateTaunt(SoundName name)
    {
        var voice = SpeechVoice.Man with { Pitch = 158, Breathiness = .1 };
        return name.Number % 2 == 1
            ? voice.Say(new("na", .3, 7, 7), new("na", .2, 4, 4), new("na", .3, 9, 9), new("na", .26, 7, 7), new("naa", .45, 4, 4))
            : voice.Say(new("bu", .14, 4, 4), new("bu", .14, 4, 4), new("bI", .2, 9, 8), new("duu", .4, 2, -1));
    }

    static Audio CreateThreat(SoundName name)
    {
        var voice = SpeechVoice.Woman with { Pitch = 228 };
        return name.Number % 2 == 1
            ? voice.Say(new("he", .2, 8, 10), new(".", .08, 0, 0, Loudness: 0), new("du", .15, 5, 4), new("da", .34, 5, -1))
            : voice.Say(new("na", .16, 3, 4), new("na", .16, 6, 7), new("waa", .14, 8, 8), new("de", .34, 5, 0));
    }

    static Audio CreateGrumble(SoundName name)
    {
        var voice = SpeechVoice.Man with { Pitch = 108, Roughness = .25 };
        return name.Number % 2 == 1
            ? voice.Say(new("m@", .16, 2, 0), new("b@", .14, 1, 0), new("l@", .14, 2, 1), new("buu", .36, 0, -4))
            : voice.Say(new("hm", .2, 0, 2), new("du", .15, 3, 2), new("wo", .34, 2, -4));
    }
}
