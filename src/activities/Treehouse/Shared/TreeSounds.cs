using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>Music of the treehouse.</summary>
static class TreeSounds
{
    const string Skatepark = """
        # Wheels on plywood: the guitar strolls, the whistle shows off.
        tempo 122
        part melody  whistle  0.60
        part second  marimba  0.79
        part chords  guitar   0.24 strum
        part bass    bass     0.39 octaves
        part beat    drums    0.25

        section A
        chords | C | F | C | G | Am | F | G | C C7 |
        second | g . e g . a g . | a . f a . c' a . | g . e g . a g . | g - f e d - . . |
        second | c' . a c' . d' c' . | a . f a . c' a . | b . g b . d' b . | c' . . g c' . . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k k s s |

        section B
        chords | F | C | F | G | F | C | G | C G |
        melody | . . a b c' - a . | g - - a g - . . | . . a b c' - d' . | b - - - . . . . |
        melody | . . a b c' - a . | g - - c' e' - . . | d' - c' b - a g - | c' - - - . . . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h s . s . |

        play A B A-beat B
        """;

    const string Disco = """
        # The radio knows only one song, and means it.
        tempo 120
        part melody  vibes    0.54
        part chords  piano    0.22 stabs
        part bass    bass     0.37 octaves
        part beat    drums    0.30

        section A
        chords | Am | F | C | G |
        melody | a . a b . c' b a | c' . c' b . a g f | e . e f . g f e | d . d e . g - . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k h s s |

        section B
        chords | F | G | Am | Am | F | G | C | C |
        melody | c' . c' d' . c' a . | d' . d' e' . d' b . | e' - - c' a - . . | . |
        melody | c' . c' d' . c' a . | d' . d' e' . d' b . | e' - - d' c' - . . | . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k s s h |

        play A A B A-melody B
        """;

    const string Evening = """
        # Around the fire nobody hurries: a ukulele, a whistle from the branch above, and room for the crickets.
        tempo 84
        part melody  accordion 0.48
        part answer  flute     0.61
        part chords  ukulele   0.42 pluck
        part bass    bass      0.40 roots

        section A
        chords | F | C | Bb | F | Bb | F | Gm C | F |
        melody | a - - bb c' - - . | bb - - a g - - . | d' - - c' bb - d' - | c' - - - . . . . |
        melody | f' - - d' bb - d' - | c' - - bb a - f - | bb - - a g - bb - | a - - - . . . . |

        section B
        chords | Bb | F | Gm | C | Bb | F | Gm C | F C |
        answer | . . c' - d' - bb - | c' - - - a - . . | . . a - bb - g - | c' - - - g - . . |
        answer | . . c' - d' - bb - | f' - - - c' - . . | bb - a - g - e - | f - - - . . g bb |

        play A B A B-melody
        """;

    const string Dream = """
        # Up, and up, and round the trunk: each bar climbs a step and looks back.
        tempo 76
        part melody  musicbox 0.64
        part answer  strings  0.64
        part chords  harp     0.36 roll
        part bass    pad      0.26 roots

        section A
        chords | C G | G7 C | C F | F C | Em Am | Am G | G7 | C |
        melody | e - c - d - - . | f - d - e - - . | g - e - f - - . | a - f - g - - . |
        melody | b - g - a - - . | c' - a - b - - . | d' - - c' b - g - | c' - - - . . . . |

        section B
        chords | F | C | Dm | Am | F | C | G | C |
        answer | a - - - g - f - | g - - - - - e - | f - - - e - d - | e - - - - - c - |
        answer | a - - - g - f - | e - - - g - c' - | b - - - a - g - | c' - - - - - - - |
        melody | . . f' - . . c' - | . . e' - . . g - | . . d' - . . a - | . . c' - . . e' - | . . f' - . . c' - | . . g' - . . e' - | . . d' - . . b - | c' - - - . . . . |

        play A B A-answer B
        """;

    public static readonly SoundBook Book = new("treehouse")
    {
        ClaimedWords = "th",
        Tunes = { ["skatepark"] = Skatepark, ["skateparkradio"] = Disco, ["evening"] = Evening, ["dream"] = Dream },
    };
}
