using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>Four tunes for one day: wheels at noon, the disco on the radio, a song for the fire, and a lullaby that climbs.</summary>
static class TreeSounds
{
    const string Skatepark = """
        # Wheels on plywood: the guitar strolls, the whistle shows off.
        tempo 112
        part melody  whistle  0.60
        part second  marimba  0.79
        part chords  guitar   0.24 strum
        part bass    bass     0.39 octaves
        part beat    drums    0.25

        section A
        chords | C | F | C | G | Am | F | G | C |
        second | c . d e . d c . | f . g a . g f . | c . d e . g e . | g . a b . a g . |
        second | a . b c' . b a . | f . g a . g f . | g . a b - d' b . | c' - g - c - . . |
        beat   | k h s h k k s h |

        section B
        chords | F | C | F | G | F | C | G | C |
        melody | . . a b c' - a . | g - - a g - . . | . . a b c' - d' . | b - - - . . . . |
        melody | . . a b c' - a . | g - - c' e' - . . | d' - c' - b - a - | c' - - - . . . . |
        beat   | k h s h k k s h |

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
        beat   | k h s h k h s h |

        section B
        chords | F | G | Am | Am | F | G | C | C |
        melody | c' . c' d' . c' a . | d' . d' e' . d' b . | e' - - c' a - . . | . |
        melody | c' . c' d' . c' a . | d' . d' e' . d' b . | e' - - d' c' - . . | . |
        beat   | k h s h k k s h |

        play A A B A-melody B
        """;

    const string Evening = """
        # Around the fire nobody hurries: a ukulele, a whistle from the branch above, and room for the crickets.
        tempo 84
        part melody  accordion 0.48
        part answer  flute     0.50
        part chords  ukulele   0.42 pluck
        part bass    bass      0.40 roots

        section A
        chords | F | C | Bb | F | Bb | F | Gm C | F |
        melody | a - - - c' - a - | g - - - . . . . | bb - - - d' - bb - | a - - - . . . . |
        melody | d' - - - f' - d' - | c' - - - a - . . | bb - a - g - e - | f - - - . . . . |

        section B
        chords | Bb | F | Gm | C | Bb | F | Gm C | F |
        answer | . . c' - d' - bb - | c' - - - a - . . | . . a - bb - g - | c' - - - g - . . |
        answer | . . c' - d' - bb - | f' - - - c' - . . | bb - a - g - e - | f - - - . . . . |

        play A B A B-melody
        """;

    const string Dream = """
        # Up, and up, and round the trunk: each bar climbs a step and looks back.
        tempo 76
        part melody  musicbox 0.64
        part answer  strings  0.51
        part chords  harp     0.36 roll
        part bass    pad      0.26 roots

        section A
        chords | C | Dm | Em | F | G | Am | G | C |
        melody | c - d - e - d - | d - e - f - e - | e - f - g - f - | f - g - a - g - |
        melody | g - a - b - a - | a - b - c' - - - | d' - c' - b - g - | c' - - - . . . . |

        section B
        chords | F | C | Dm | Am | F | C | G | C |
        answer | c' - - - a - - - | g - - - e - - - | f - - - a - - - | e - - - c - - - | a - - - c' - - - | e' - - - c' - - - | b - - - d' - - - | c' - - - - - - - |
        melody | . . f' - . . c' - | . . e' - . . g - | . . d' - . . a - | . . c' - . . e' - | . . f' - . . c' - | . . g' - . . e' - | . . d' - . . b - | c' - - - . . . . |

        play A B A-answer B
        """;

    public static readonly SoundBook Book = new("treehouse")
    {
        Claims = "th",
        Tunes = { ["skatepark"] = Skatepark, ["skateparkradio"] = Disco, ["evening"] = Evening, ["dream"] = Dream },
    };
}
