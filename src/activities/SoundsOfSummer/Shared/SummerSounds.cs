using Toybox.Toys.Sounds;

namespace Mobbi.SoundsOfSummer;

/// <summary>Sound bank with the pool party's music.</summary>
static class SummerSounds
{
    const string Vibes = """
        # Feet in the water: the steel drum has all the time in the world, and the flute answers from a deck chair.
        tempo 104
        part melody  steeldrum 0.75
        part answer  flute     0.46
        part chords  ukulele   0.24 stabs
        part bass    bass      0.37 roots
        part beat    drums     0.24

        section A
        chords | C | F | G | C | Am | C | G | C |
        melody | . c' - d' e' - c' . | a - - - . . . . | . b - c' d' - b . | g - - - . . . . |
        melody | . a - b c' - e' . | g' - - e' c' - . . | . f' - e' d' - b . | c' - - - . . . . |
        answer | . | . . . . c' d' f' . | . | . . . . c' e' g' . | . | . . . . . . a' g' | . | . . . . e' - d' c' |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h s . s . |

        section B
        chords | F | C | G | Am | F | C | G | C |
        melody | f' - e' - c' a - . | e' - d' - c' g - . | d' - . b g - . . | c' - b a - - . . |
        melody | f' - e' - c' a - . | e' - d' - c' g - . | b - c' - d' b - . | c' - - - - . . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k s s h |

        play A B A-answer B
        """;

    public static readonly SoundBook Book = new("summer") { ClaimedWords = "sosu", Tunes = { ["summervibes"] = Vibes } };
}
