using Toybox.Toys.Sounds;

namespace Mobbi.SpringToLife;

/// <summary>Sounds of the spring play set, including the background music of all sub-scenes except the garden.</summary>
static class SpringSounds
{
    const string BoughWaltz = """
        # An egg on a bough, and a wind that takes care: up, down, up, and a little hop at the end.
        tempo 116
        beats 3
        part melody  whistle  0.52
        part answer  clarinet 0.60
        part chords  ukulele  0.21 waltz
        part bass    bassoon  0.31 roots

        section A
        chords | G | C | G | D | C | G | D | G |
        melody | b - d' - g' - | e' - - d' c' - | b - d' - b - | a - - - . . |
        melody | g' - f#' - e' - | d' - - b g - | c' - - b a - | g - - . g' . |

        section B
        chords | C | G | D | G | C | G | D7 | G |
        answer | c' - - b c' - | d' - - - b - | a - - b c' - | b - - - . . | c' - - b c' - | d' - e' - g' - | c' - - b a - | g - - - . . |

        play A B A B-answer
        """;

    const string Paintbox = """
        # Tongue between the teeth: the clarinet paints, and the glockenspiel drips.
        tempo 92
        part melody  clarinet     0.54
        part drips   glockenspiel 0.26
        part chords  guitar       0.38 pluck
        part bass    bass         0.40 roots

        section A
        chords | C | Am | F | G | C | Dm | F G | C |
        melody | g f e . c - . . | c' b a . e - . . | a g f . a - f - | g - - - . . . . |
        melody | e' d' c' . g - . . | f' e' d' . a - . . | a g f . g a b . | c' - - - . . . . |
        drips  | . . . . . . g' . | . . . . . . e' . | . . . . . . . . | . . d' . g' . b' . | . . . . . . g' . | . . . . . . . . | . | . . e' . g' . c' . |

        section B
        chords | F G | C | Dm | G | F G | C | Dm G | C G |
        melody | a - - - b - c' - | g - - - . . . . | a - - - g - f - | d - - - . . . . |
        melody | a - - - b - c' - | e' - - - c' - . . | d' . c' . b . g . | c' - - - b - a - |

        play A B A-melody B
        """;

    const string Birdsong = """
        # Noon under the birches: hammer, hammer, and somebody up there answers.
        tempo 108
        part melody  marimba  0.70
        part birds   flute    0.76
        part chords  ukulele  0.25 strum
        part bass    bass     0.38 octaves
        part beat    drums    0.22

        section A
        chords | C | F | G | C | C | F | G | C |
        melody | c' . c' . e' - c' . | a . a . c' - . . | b . b . d' - b . | g - - - . . . . |
        melody | c' . c' . d' - e' . | f' . e' . c' - . . | b . b . d' . b . | c' . c' . c' . . . |
        birds  | . | . . . . . . f' g' | . | . . e' g' . . e' g' | . | . . . . . . a' g' | . | . . g' e' . . g' . |
        beat   | k h s h | k h s h | k h s h | k h (s h) s |

        section B
        chords | Dm | C | G | C | Dm | C | G | C G |
        birds  | f' . d' . f' . d' . | e' - - - c' - . . | d' . b . d' . b . | c' - - - e' - . . |
        birds  | f' . d' . f' . a' . | g' - - - e' - . . | f' . e' f' d' . b . | c' - - - . . . . |
        beat   | k h s h | k h s h | k h s h | k (h h) s h |

        play A B A-birds B
        """;

    public static readonly SoundBook Book = new("springchicks")
    {
        ClaimedWords = "stl",
        Tunes = { ["rocknroll"] = BoughWaltz, ["paintbox"] = Paintbox, ["birdsong"] = Birdsong },
    };
}
