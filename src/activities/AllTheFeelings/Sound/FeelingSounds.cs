using Toybox.Toys.Sounds;

namespace Mobbi.FeelingGood;

/// <summary>Sound definitions for the play set about feelings: a wordless voice and a short celebration tune for each feeling.</summary>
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

    public static readonly SoundBook Book = new("feelings")
    {
        ClaimedWords = "fg",
        Tunes = { ["backgroundmusic"] = Stage },
        Recipes =
        [
            new("faces", Loudness: -23, FeelingVoice.Speak) { Kind = SoundKind.Voice, SharedSound = "ohh" },
            new("celebration", Loudness: -23, FeelingJingle.Create),
        ],
    };
}
