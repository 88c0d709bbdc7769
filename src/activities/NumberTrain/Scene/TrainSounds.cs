namespace Mobbi.NumberTrain;

/// <summary>A tune that trots along with the wheels, and gets company when the train is fast.</summary>
static class TrainSounds
{
    public const float Tempo = 112;

    public static readonly SoundBook Book = new("numbertrain")
    {
        Tunes =
        {
            ["trot"] = """
                tempo 112
                part melody  clarinet 0.62
                part chords  banjo    0.24 strum
                part bass    bass     0.36 octaves
                part answer  whistle  0.4
                part rails   drums    0.34
                part bells   xylophone 0.45 melody
                stem base melody chords bass
                stem rich answer rails bells

                section A
                chords | C | C | F | C | Am | Dm | G | C |
                melody | c . e . g . e . | c' - g . e - . . | a . a g f . a . | g - - - . . . . |
                melody | a . c' . e' . c' . | d' - a . f - . . | g . a . b . d' . | c' - - - . . . . |
                answer | . | . . . . e' g' e' . | . | . . . . g' e' g' . | . | . . . . f' a' f' . | . | . . . . c'' g' c'' . |
                rails  | (k h) (h h) (s h) (h h) |

                section B
                chords | F | C | G | C | F | C | D7 | G |
                melody | f - a - c' - a - | g - e - c - . . | b, . d . g . b . | c' - g - e - . . |
                melody | f - a - c' - a - | g - c' - e' - . . | d' . c' . a . f# . | g - - - . . . . |
                answer | c'' - a' - | . . e' . | d'' - b' - | . . g' . | c'' - a' - | . . e' . | f#' a' d'' . | b' - - . |
                rails  | (k h) (h h) (s h) (s s) |

                play A A B A
                """,
            ["drumfill"] = """
                tempo 112
                part beat drums 0.5
                section A
                beat | (s s) (s s) (s s) k |
                play A
                once A
                """,
        },
    };
}
