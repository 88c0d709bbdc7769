using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>Music of the family home play set.</summary>
static class HomeSounds
{
    const string Romance = """
        # Two stools, one guitar, and the children are asleep at last.
        tempo 84
        part melody  guitar   0.69
        part chords  guitar   0.30 pluck
        part bass    bass     0.23 roots

        section A
        chords | Am | F | C | G | Am | F | G | Am |
        melody | e - a - c' - b a | a - - g f - . . | e - g - c' - d' c' | b - - - . . c' d' |
        melody | e' - - d' c' - b a | c' - - b a - . . | b - - c' d' - c' b | a - - - . . . . |

        section B
        chords | F | G | C | Am | F | G | Am | Am |
        melody | a - - b c' - a - | b - - c' d' - . . | e' - d' - c' - g - | a - - - . . . . |
        melody | a - - b c' - a - | b - - c' d' - b - | c' - b - a - e - | a - - - - - . . |

        play A B A
        """;

    const string Lullaby = """
        # Slower and slower, until only the strings are awake.
        tempo 66
        beats 3
        part melody  guitar   0.8
        part chords  harp     0.3 waltz
        part air     pad      0.1 hold

        section A
        chords | F | C | Dm | Bb | F | C | F | F |
        melody | a - g | e - - | f - a | bb - - | a - g | g - e | f - - | - - . |

        section B
        chords | Bb | F | C | Dm | Bb | F | C | F |
        melody | d' - bb | c' - a | g - e | f - - | bb - g | a - f | g - e | f - - |

        play A B A
        """;

    // The music for the morning, noon and evening consists of variations of the same song.
    const string Morning = """
        # Toast, shoes, and where is the other shoe?
        tempo 124
        part melody  whistle  0.67
        part answer  kalimba  0.95
        part chords  ukulele  0.30 strum
        part bass    bass     0.34 roots
        part beat    drums    0.18

        section A
        chords | C | F | G | G | C | F | G | C |
        melody | e . e g a g . . | f . f a c' a . . | b . b a g . b . | d' - - - . . . . |
        melody | e' . e' d' c' g . . | a . a c' d' a . . | b . b a g . f . | e - c - . . . . |
        beat   | k h s h | k h s h | k h s h | k h s (s s) |

        section B
        chords | Am | F | C | G | Am | F | G | G |
        answer | c' . c' b a - . . | a . a g f - . . | g . g f e . g . | d - - - g - . . |
        answer | c' . c' b a . c' . | a . a g f . a . | b . b a g . b . | d' - - - . . . . |
        beat   | k h s h | k h s h | k h s h | k h (s h) s |

        play A B A-beat B
        """;

    const string Noon = """
        # Nobody at home but the cat, the dog and the sun.
        tempo 92
        part melody  marimba  0.75
        part chords  guitar   0.4 pluck
        part bass    bass     0.3 roots

        section A
        chords | F | Bb | C | C | F | Bb | C7 | F |
        melody | a - a c' d' - c' . | bb - bb d' f' - d' . | e' - e' d' c' - e' . | g' - - - . . . . |
        melody | a' - a' g' f' - c' . | d' - d' f' g' - d' . | e' - e' d' c' - bb . | a - f - . . . . |

        section B
        chords | Dm | Am | Bb | F | Dm | Am | Gm C | F C |
        melody | a . a . f - . . | c' . c' . a - . . | d' . c' . bb . d' . | c' - - - . . . . |
        melody | a . a . f - . . | c' . c' . a - . . | bb . bb . c' . bb . | a - - - . . . . |

        section C
        chords | Bb | F | C7 | F | Bb | F | Gm C | F C |
        melody | . . d' - - c' bb - | c' - a - . . . . | . . bb - - a g - | a - f - . . . . |
        melody | . . d' - - c' bb - | c' - f' - . . . . | d' - - bb g a bb g | a - f - . . . . |

        play A B A C
        """;

    const string Evening = """
        # The car is back, and something smells good.
        tempo 88
        part melody  clarinet 0.53
        part chords  guitar   0.34 pluck
        part bass    bass     0.26 roots

        section A
        chords | C | F | G | G | C | Dm | G7 | C |
        melody | e - - g a - g - | f - - a c' - a - | b - - a g - b - | d' - - - . . . . |
        melody | e' - - d' c' - g - | a - - c' d' - a - | b - - a g - f - | e - - - c - . . |

        section B
        chords | Am | F | C | G | Am | F | G | G |
        melody | c' - - b a - - . | a - - g f - - . | g - - f e - g - | d - - - g - . . |
        melody | c' - - b a - c' - | a - - g f - a - | b - - a g - b - | d' - - - . . . . |

        section C
        chords | C | Em | F | G | Am | Em | Dm G | C G |
        melody | g - - - c' - - - | b - - - . . g a | a - - - f - - - | g - - - . . . . |
        melody | c' - - - e' - - - | b - - - . . c' d' | d' - - c' b - g - | c' - - - . . . . |

        play A B A C
        """;

    const string Stairs = """
        # Up the stairs, and down by the banister.
        tempo 120
        part melody  accordion 0.50
        part answer  marimba  0.87
        part chords  banjo    0.37 pluck
        part bass    bass     0.42 roots
        part beat    drums    0.20

        section A
        chords | G | Am | D7 | G | Em | C | D7 | G |
        melody | g a b c' d' - . . | e' d' c' b a - . . | f# g a b c' - a - | b - d' - g - . . |
        melody | g a b d' e' - . . | e' d' c' a g - . . | f# g a b c' . a . | g . . . . . . . |
        beat   | k h s h | k h s h | k h s h | k (h h) s h |

        section B
        chords | C | G | Am | D | C | G | Am | D |
        answer | g' - - f#' e' - . . | d' - - c' b - . . | c' . b . a . c' . | d' - - - . . . . |
        answer | g' - - f#' e' - . . | d' - - e' g' - . . | c' . b . a . g . | f# - a - d' - . . |
        beat   | k h s h | k h s h | k h s h | k h s (h h) |

        play A B A-beat B
        """;

    const string Vegetables = """
        # It has rained, and one can hear the carrots grow.
        tempo 94
        part melody  kalimba  0.87
        part answer  flute    0.58
        part chords  harp     0.36 roll
        part bass    bass     0.34 roots

        section A
        chords | C | F | C | G | Dm | G | G | C |
        melody | e . f . g - c' . | a - - - . . . . | g . a . g - e . | d - - - . . . . |
        melody | f . g . a - d' . | b - - - . . . . | g . a . b - d' . | c' - - - . . . . |

        section B
        chords | Am | Em | F | C | Am | Em | F G | C G |
        answer | e' - - - c' - . . | b - - - g - . . | a - b - c' - a - | g - - - . . . . |
        answer | e' - - - c' - . . | b - d' - e' - . . | f' - - - e' - d' - | c' - - - . . g f |

        section C
        chords | F | C | Dm | G | F | C | G | C |
        melody | a . . g f - . . | g . . f e - . . | f . . e d . f . | g - - - . . . . |
        melody | a . . g f - . . | g . . f e . c' . | b . a . g a b . | c' - - - . . . . |

        play A B A C
        """;

    public static readonly SoundBook Book = new("home")
    {
        ClaimedWords = "hh",
        Tunes =
        {
            ["romantic"] = Romance, ["instrumental"] = Lullaby, ["morning"] = Morning, ["day"] = Noon, ["evening"] = Evening,
            ["roomtoroam"] = Stairs, ["gardentime"] = Vegetables,
        },
    };
}
