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
        melody | a - c' | g - - | f - a | d - - | c - f | e - g | f - - | - - . |

        section B
        chords | Bb | F | C | Dm | Bb | F | C | F |
        melody | d' - bb | c' - a | g - e | f - - | bb - d | a - f | g - e | f - - |

        play A B A
        """;

    public static readonly SoundBook Book = new("home")
    {
        Claims = "hh",
        Tunes = { ["romantic"] = Romance, ["instrumental"] = Lullaby },
    };
}
