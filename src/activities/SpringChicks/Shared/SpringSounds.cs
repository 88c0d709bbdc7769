using Toybox.Toys.Sounds;

namespace Mobbi.SpringToLife;

/// <summary>A tune for each place but the garden, which has the tune of spring.</summary>
static class SpringSounds
{
    const string Rocknroll = """
        # An egg on a bough, and a wind that takes care: up, down, up, and a little hop at the end.
        tempo 116
        beats 3
        part melody  whistle  0.50
        part answer  clarinet 0.50
        part chords  ukulele  0.28 waltz
        part bass    bassoon  0.40 roots

        section A
        chords | G | C | G | D | G | C | D | G |
        melody | b - d' - g' - | e' - d' - c' - | b - d' - b - | a - - - . . | b - d' - g' - | e' - g' - e' - | d' - c' - a - | g - - - . . |

        section B
        chords | C | G | D | G | C | G | D | G |
        answer | e - g - c' - | b - - - g - | f# - a - d' - | b - - - . . | e - g - c' - | d' - - - b - | a - f# - a - | g - - - . . |

        play A B A B-answer
        """;

    const string Paintbox = """
        # Tongue between the teeth: the clarinet paints, and the glockenspiel drips.
        tempo 104
        part melody  clarinet     0.42
        part drips   glockenspiel 0.26
        part chords  guitar       0.38 pluck
        part bass    bass         0.40 roots

        section A
        chords | C | Am | F | G | C | Am | F G | C |
        melody | g f e . c - . . | c' b a . e - . . | a g f . a - f - | g - - - . . . . |
        melody | g f e . c - . . | c' b a . c' - a - | a g f . b a g . | c' - - - . . . . |
        drips  | . . . . . . g' . | . . . . . . e' . | . . . . . . . . | . . d' . g' . b' . | . . . . . . g' . | . . . . . . . . | . | . . e' . g' . c' . |

        section B
        chords | F | C | G | C | F | C | G | C |
        melody | c' - a - f - a - | g - e - c - . . | b . d' b g - . . | c' - - - . . . . | c' - a - f - a - | g - c' - e' - . . | d' . b . g . b . | c' - - - . . . . |

        play A B A-melody B
        """;

    const string Birdsong = """
        # Noon under the birches: hammer, hammer, and somebody up there answers.
        tempo 108
        part melody  marimba  0.62
        part birds   flute    0.46
        part chords  ukulele  0.28 strum
        part bass    bass     0.42 octaves
        part beat    drums    0.24

        section A
        chords | C | F | G | C | C | F | G | C |
        melody | c' . c' . g . e . | f . a . c' - . . | b . d' . b . g . | c' - - - . . . . |
        melody | c' . c' . g . e . | f . a . f' - . . | d' . b . g . b . | c' - - - . . . . |
        birds  | . | . . . . . . f' g' | . | . . e' g' . . e' g' | . | . . . . . . a' g' | . | . . g' e' . . g' . |
        beat   | k h s h |

        section B
        chords | F | C | G | C | F | C | G | C |
        birds  | a - c' - f' - c' - | g - - e g - . . | b - d' - g' - d' - | e' - - - . . . . |
        birds  | a - c' - f' - a' - | g' - - e' c' - . . | d' - b - g - b - | c' - - - . . . . |
        beat   | k h s h |

        play A B A-birds B
        """;

    public static readonly SoundBook Book = new("springchicks")
    {
        Claims = "stl",
        Tunes = { ["rocknroll"] = Rocknroll, ["paintbox"] = Paintbox, ["birdsong"] = Birdsong },
    };
}
