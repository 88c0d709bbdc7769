using Toybox.Toys.Sounds;

namespace Mobbi.Treehouse;

/// <summary>Four tunes for one day: wheels at noon, the disco on the radio, a song for the fire, and a lullaby that climbs.</summary>
static class TreeSounds
{
    const string Skatepark = """
        # Wheels on plywood: the guitar strolls, the whistle shows off.
        tempo 112
        part melody  whistle  0.50
        part second  marimba  0.64
        part chords  guitar   0.28 strum
        part bass    bass     0.46 octaves
        part beat    drums    0.30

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
        part melody  vibes    0.55
        part chords  piano    0.30 stabs
        part bass    bass     0.52 octaves
        part beat    drums    0.42

        section A
        chords | Am | F | C | G |
        melody | a . a b . c' b a | c' . c' b . a g f | e . e f . g f e | d . d e . g - . |
        beat   | k h s h k h s h |

        section B
        chords | F | G | Am | Am | F | G | C | C |
        melody | c' . a . f a c' . | d' . b . g b d' . | e' - - c' a - . . | . | c' . a . f a c' . | d' . b . g b d' . | e' - - - c' - . . | . |
        beat   | k h s h k k s h |

        play A A B A-melody B
        """;

    const string Evening = """
        # Around the fire nobody hurries: a ukulele, a whistle from the branch above, and room for the crickets.
        tempo 84
        part melody  accordion 0.40
        part answer  flute     0.50
        part chords  ukulele   0.42 pluck
        part bass    bass      0.40 roots

        section A
        chords | F | C | Bb | F | Dm | Bb | C | F |
        melody | a - c' - f - . . | g - e - c - . . | bb - a - f - . . | a - - - . . . . | d' - c' - a - . . | bb - a - g - . . | g - bb - a - g - | f - - - . . . . |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F |
        answer | d' - c' - bb - d' - | c' - - a f - . . | bb - a - g - bb - | c' - - - . . . . |
        answer | d' - c' - bb - f' - | c' - - a f - . . | e - g - bb - g - | f - - - . . . . |

        play A B A B-melody
        """;

    const string Dream = """
        # Up, and up, and round the trunk: each bar climbs a step and looks back.
        tempo 76
        part melody  musicbox 0.64
        part answer  strings  0.36
        part chords  harp     0.36 roll
        part bass    pad      0.26 roots

        section A
        chords | C | Em | F | G | Am | F | G | C |
        melody | c - e - g - e - | e - g - b - g - | f - a - c' - a - | g - b - d' - b - | a - c' - e' - c' - | f' - e' - c' - a - | b - d' - g - b - | c' - - - . . . . |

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
