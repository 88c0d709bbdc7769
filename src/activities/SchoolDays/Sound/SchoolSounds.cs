using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>The tunes of the lessons. On the bus and in the yard the school's own song is heard, which all sets know.</summary>
static class SchoolSounds
{
    const string Stickers = """
        # Tongue out, hands busy: two kalimbas take turns.
        tempo 104
        part melody  kalimba  0.84
        part answer  marimba  0.61
        part chords  ukulele  0.29 pluck
        part bass    bass     0.33 roots

        section A
        chords | F | C | Dm | Bb | F | C | Bb C | F |
        melody | a - a bb a - f . | g - g a g - e . | f - g a d' - . . | d' - c' - bb - . . |
        melody | a - a bb a - f . | g - a bb c' - . . | bb - a bb g - e - | f - - - . . . . |
        answer | . . . . . . c' a | . . . . . . e' c' | . | . . . . . . d' f' | . . . . . . c' a | . . . . . . e' c' | . | . . a - c' - f' - |

        section B
        chords | Bb | F | C | F | Bb | F | Gm C | F |
        answer | f - - g f - d - | c - - - . . . . | g - - a g - e - | f - - - . . . . |
        answer | bb - - c' bb - g - | a - - - f - . . | bb - a - g - e - | f - - - . . . . |

        play A B A-answer B A
        """;

    const string Counting = """
        # One step at a time, up the scale and down again.
        tempo 96
        part melody  glockenspiel 0.82
        part second  clarinet     0.66
        part chords  guitar       0.48 pluck
        part bass    bass         0.46 roots

        section A
        chords | C | F | G | C | Am | F | G | C |
        melody | c - d - e - - . | f - e - f - a . | g - a - b - - . | c' - - - g - . . |
        melody | e - a - c' - - . | a - g - f - - . | d - e - d - b, - | c - - - . . . . |

        section B
        chords | F | C | Dm | G | F | C | G | C |
        second | a - b - c' - a - | g - a - g - e - | f - g - a - f - | g - - - b - . . |
        second | a - b - c' - a - | g - a - g - e - | d - e - d - b, - | c - - - . . . . |

        play A B A-melody B
        """;

    public static readonly SoundBook Book = new("school")
    {
        Tunes = { ["stickers"] = Stickers, ["counting"] = Counting },
        Recipes =
        [
            Recipe.Like("ambience+yard", "ambience_fair"),
            Recipe.Like("ambience+class", "ambience_house_interior"),
            Recipe.Like("ambience+street", "ambience_city"),
            new("crayon", -31, Scribble),
        ],
    };

    /// <summary>To and fro on rough paper.</summary>
    static Audio Scribble(SoundName name) =>
        Noise.Soft(.42, name.Dice).Band(((Curve)1700).Wobble(11, .35), .8) * Curve.Swell(.03, .16).Wobble(11, .7);
}
