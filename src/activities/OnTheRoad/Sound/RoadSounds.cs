using Toybox.Toys.Sounds;

namespace Mobbi.OnTheRoad;

/// <summary>The tunes of the journey, and what the car radio's five stations play.</summary>
static class RoadSounds
{
    const string Atlas = """
        # A finger walks along the dotted road.
        tempo 100
        part melody  clarinet 0.62
        part second  kalimba  0.60
        part chords  guitar   0.34 pluck
        part bass    bass     0.34 roots

        section A
        chords | C | Am | F | G | C | Am | F G | C |
        melody | e - g - c' - b - | a - - - . . e - | f - a - c' - a - | g - - - . . . . | e - g - c' - d' - | e' - c' - a - . . | f - a - b - d' - | c' - - - . . . . |
        second | . | . . . . c' e' a' . | . | . . . . b d' g' . | . | . . . . c' e' a' . | . | . . . . e' c' g . |

        section B
        chords | F | C | G | Am | F | C | Dm G | C |
        second | a c' f' - c' - a - | g c' e' - c' - g - | b d' g' - d' - b - | c' - e' - a' - . . | a c' f' - c' - a - | g c' e' - g' - . . | f' - d' - b - g - | c' - - - . . . . |

        play A B A-second B A
        """;

    public static readonly SoundBook Book = new("road")
    {
        Tunes = { ["atlas"] = Atlas },
    };
}
