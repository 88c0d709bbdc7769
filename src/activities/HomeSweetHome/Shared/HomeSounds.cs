using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>The family's own tunes.</summary>
static class HomeSounds
{
    const string Romance = """
        # Two stools, one guitar, and the children are asleep at last.
        tempo 84
        part melody  guitar   0.85
        part chords  guitar   0.34 pluck
        part bass    bass     0.26 roots

        section A
        chords | Am | F | C | G | Am | F | G | Am |
        melody | e - a - c' - b a | a - - g f - . . | e - g - c' - d' c' | b - - - . . d e | f - a - e' - d' c' | c' - - b a - . . | g - b - d' - c' b | a - - - . . . . |

        section B
        chords | F | G | C | Am | F | G | Am | Am |
        melody | f - a - c' - a - | g - b - d' - . . | e' - - d' c' - g - | a - - - . . . . | f - a - c' - e' - | d' - - c' b - g - | a - - - - - . . | . |

        play A B A
        """;

    const string Lullaby = """
        # Slower and slower, until only the strings are awake.
        tempo 66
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

    // The song of the house, as it sounds in the morning, at noon and in the evening.
    const string Morning = """
        # Toast, shoes, and where is the other shoe?
        tempo 116
        part melody  whistle  0.55
        part answer  kalimba  0.82
        part chords  ukulele  0.30 strum
        part bass    bass     0.34 roots
        part beat    drums    0.18

        section A
        chords | C | F | G | C | C | F | G | C |
        melody | g - a g e - . . | a - b a f - . . | b - c' b g - b - | c' - - - . . . . |
        melody | g - a g e - c' - | a - b a f - . . | g - a - b - d' - | c' - - - . . . . |
        beat   | k h s h |

        section B
        chords | Am | F | C | G | Am | F | G | G |
        answer | c' - b - a - . . | a - g - f - . . | g - f - e - g - | d - - - . . . . |
        answer | c' - b - a - c' - | a - g - f - a - | b - a - g - b - | d' - - - . . . . |
        beat   | k h s h |

        play A B A-beat B
        """;

    const string Noon = """
        # Nobody at home but the cat, the dog and the sun.
        tempo 92
        part melody  marimba  0.75
        part chords  guitar   0.4 pluck
        part bass    bass     0.3 roots

        section A
        chords | F | C | Dm | Bb | F | C | Bb C | F |
        melody | f - g a c' - . . | c' - bb g e - . . | f - e f d - . . | bb - - - . . . . |
        melody | f - g a c' - . . | c' - d' c' g - . . | bb - a - g - e - | f - - - . . . . |

        section B
        chords | Bb | F | C | F | Bb | F | C | F |
        melody | d' - f' - d' - . . | c' - a - f - . . | e - g - c' - bb - | a - - - . . . . | d' - f' - d' - bb - | c' - a - f - . . | g - e - c - e - | f - - - . . . . |

        play A B A
        """;

    const string Evening = """
        # The car is back, and something smells good.
        tempo 88
        part melody  clarinet 0.66
        part chords  guitar   0.42 pluck
        part bass    bass     0.32 roots

        section A
        chords | G | C | D | G | Em | C | D | G |
        melody | b - - a g - d - | c' - - b g - . . | a - - b c' - a - | b - - - . . . . |
        melody | e' - - d' b - g - | c' - - d' e' - . . | d' - c' - a - f# - | g - - - . . . . |

        section B
        chords | C | G | D | G | C | G | D | G |
        melody | e' - c' - g - . . | d' - b - g - . . | a - d' - f#' - e' - | d' - - - . . . . | e' - c' - g - c' - | b - d' - g' - . . | f#' - d' - a - c' - | b - g - - - . . |

        play A B A
        """;

    const string Stairs = """
        # Up the stairs, and down by the banister.
        tempo 108
        part melody  accordion 0.4
        part answer  marimba  0.7
        part chords  banjo    0.3 pluck
        part bass    bass     0.34 roots
        part beat    drums    0.16

        section A
        chords | G | C | D | G | Em | C | D | G |
        melody | g a b c' d' - . . | e' d' c' b a - . . | f# g a b c' - a - | b - d' - g - . . | g a b d' e' - . . | e' d' c' a g - . . | f# - a - c' - a - | g - - - . . . . |
        beat   | k h s h |

        section B
        chords | C | G | C | G | Am | Em | A | D |
        answer | c' - e' - g' - e' - | d' - b - g - . . | c' - e' - g' - e' - | d' - - - . . . . | e' - c' - a - c' - | b - g - e - . . | c#' - e' - a' - g' - | f#' - d' - . . . . |
        beat   | k h s h |

        play A B A-beat B
        """;

    const string Vegetables = """
        # It has rained, and one can hear the carrots grow.
        tempo 94
        part melody  kalimba  0.8
        part answer  flute    0.34
        part chords  harp     0.3 roll
        part bass    bass     0.28 roots

        section A
        chords | C | F | C | G | Am | F | G | C |
        melody | g - f - e - . . | a - g - f - . . | g - f - e - g - | d - - - . . . . |
        melody | c' - b - a - . . | a - g - f - a - | g - a - b - d' - | c' - - - . . . . |

        section B
        chords | F | C | Dm | G | F | C | G | C |
        answer | c' - - a f - . . | e - - g c' - . . | d' - - a f - a - | g - - - . . . . |
        answer | c' - - a f - . . | e - - g c' - . . | b - a - g - d - | c - - - . . . . |

        play A B A
        """;

    public static readonly SoundBook Book = new("home")
    {
        Claims = "hh",
        Tunes =
        {
            ["romantic"] = Romance, ["instrumental"] = Lullaby, ["morning"] = Morning, ["day"] = Noon, ["evening"] = Evening,
            ["roomtoroam"] = Stairs, ["gardentime"] = Vegetables,
        },
    };
}
