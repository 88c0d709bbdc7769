using Toybox.Toys.Sounds;

namespace Mobbi.SoundsOfSummer;

/// <summary>The tune of the summer, which the DJ plays.</summary>
static class SummerSounds
{
    const string Vibes = """
        # Feet in the water: the steel drum has all the time in the world, and the flute answers from a deck chair.
        tempo 104
        part melody  steeldrum 0.72
        part answer  flute     0.42
        part chords  ukulele   0.28 stabs
        part bass    bass      0.44 roots
        part beat    drums     0.28

        section A
        chords | C | F | G | C | Am | F | G | C |
        melody | . g e' - d' c' - . | a - c' - a f - . | . g b - d' b - . | c' - - g e - . . |
        melody | . a c' - e' c' - . | a - f' - e' c' - . | . b d' - g b - . | c' - - - - . . . |
        answer | . | . . . . . . c' d' | . | . . . . . g a b | . | . . . . . . a g | . | . . . . e' - d' c' |
        beat   | k h s h k k s h |

        section B
        chords | F | C | G | Am | F | C | G | C |
        melody | f' - e' - c' a - . | e' - d' - c' g - . | d' - . b g - . . | c' - b a - - . . |
        melody | f' - e' - c' a - . | e' - d' - c' g - . | b - d' - f' d' - . | c' - - - - . . . |
        beat   | k h s h k k s h |

        play A B A-answer B
        """;

    public static readonly SoundBook Book = new("summer") { Claims = "sosu", Tunes = { ["summervibes"] = Vibes } };
}
