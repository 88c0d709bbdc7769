namespace Mobbi.RacingCars;

/// <summary>The tunes of the four places, and the sounds that only they have.</summary>
static class RaceSounds
{
    const string Garage = """
        # Spanners swing: a clarinet strolls past the tool wall.
        tempo 100
        part melody  clarinet 0.62
        part answer  marimba  0.5
        part chords  ukulele  0.3 strum
        part bass    bass     0.34 roots
        part beat    drums    0.16

        section A
        chords | F | F | Bb | F | C | Bb | F | C |
        melody | c - f - a - - . | g f d - f - - . | d - f - bb - a g | a - f - c - - . | g - g - bb - g - | f - d - f - - . | a - g f c - d - | e - - - . . . . |
        beat   | k . h . s . h . |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F |
        answer | f' d' bb - d' - . . | c' a f - a - . . | bb g d - g - . . | g e c - e - g - | f' - d' - bb - d' - | c' - a - f - a - | g - bb - g - e - | f - - - . . . . |
        beat   | k . h . s . h . |

        play A B A-beat B
        """;

    const string Podium = """
        # The brass is off duty: a soft night tune for those who wait for their turn.
        tempo 92
        part melody  clarinet 0.55
        part bells   glockenspiel 0.4
        part chords  guitar   0.34 pluck
        part bass    bass     0.36 roots

        section A
        chords | C | Am | F | G | C | Am | F G | C |
        melody | e - g - c' - - . | b - a - e - - . | f - a - c' - a - | g - - - d - . . | e - g - c' - e' - | c' - a - e - - . | f - a - g - b, - | c - - - . . . . |

        section B
        chords | F | C | G | Am | F | C | Dm G | C |
        bells  | c' . a . f - . . | e' . c' . g - . . | d' . b . g - . . | c' . e' . a - . . | f . a . c' - . . | g . c' . e' - . . | d' . f . g . b . | c' - - - . . . . |

        play A B A-bells B
        """;

    public static readonly SoundBook Book = new("race")
    {
        Tunes = { ["garage"] = Garage, ["podium"] = Podium },
        Recipes =
        [
            Recipe.Like("ambience+street", "ambience_city"),
            Recipe.Like("turntable+loop", "sfx_tsg_windturbine_loop"),
        ],
    };
}
