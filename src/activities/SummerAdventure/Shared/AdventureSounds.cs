using Toybox.Toys.Sounds;

namespace Mobbi.SummerAdventure;

/// <summary>The tunes and the air of the wild.</summary>
static class AdventureSounds
{
    const string Wander = """
        # Barefoot through wet moss: the clarinet tiptoes, the kalimba drips, and somebody answers from behind a tree.
        tempo 92
        part melody  clarinet     0.5
        part answer  glockenspiel 0.34
        part chords  kalimba      0.34 pluck
        part bass    bass         0.4 roots
        part beat    drums        0.14

        section A
        chords | Am | F | C | G | Am | F | G | C |
        melody | a . c' . e' - c' . | f . a . c' - - . | g . e . g - c' . | d' - b - g - . . |
        melody | a . c' . e' - a' . | f' - e' c' a - . . | b . d' . g - b . | c' - - - . . . . |
        answer | . | . . . . . . c'' a' | . | . . . . . . b' g' | . | . . . . . . f' a' | . | . . . . e'' - c'' - |
        beat   | k . h . s . h . |

        section B
        chords | F | C | Dm | Am | F | C | G | C |
        melody | a - - c' f' - c' . | g - - c' e' - . . | f - a - d' - a . | e' - c' - a - . . |
        melody | a - c' - f' - a' . | g' - e' - c' - . . | d' - b - g - b - | c' - - - - - . . |

        play A B A-beat B-melody
        """;

    public static readonly SoundBook Book = new("adventure")
    {
        Tunes = { ["wander"] = Wander },
    };
}
