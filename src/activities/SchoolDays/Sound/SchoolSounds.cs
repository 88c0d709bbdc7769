using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>
/// Music and sound effects for the art class and the classroom. The bus and the yard use the school song shared by all play sets.
/// </summary>
static class SchoolSounds
{
    const string Stickers = """
        # A calm round for two instruments, for busy hands.
        tempo 94
        part melody  kalimba  0.84
        part answer  marimba  0.61
        part chords  ukulele  0.29 pluck
        part bass    bass     0.33 roots

        section A
        chords | F | C F | F | C F | F | C F | F | C F |
        melody | a - a bb c' - a . | g - g a f - . . | f' - - - c' - - . | bb - g - a - - . |
        melody | c . f . c . f . | c . e . f - . . | a - a bb c' - a . | g - g a f - . . |
        answer | . | . | a - a bb c' - a . | g - g a f - . . | f' - - - c' - - . | bb - g - a - - . | c . f . c . f . | c . e . f - . . |

        section B
        chords | Bb | F | C | F | Bb | F | Gm C | F C |
        answer | f - - g f - d - | c - - - . . . . | g - - a g - e - | f - - - . . . . |
        answer | bb - - c' bb - g - | a - - - f - . . | bb - - a g - c' - | a - f - . . . . |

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
        chords | C | C | G C | C | Am | F | G7 | C |
        melody | c - d - e - - . | e - f - g - - . | g - a b c' - - . | c' - g - e - . . |
        melody | c' - b - a - - . | a - g - f - - . | f - e - d - g . | c - - - . . . . |

        section B
        chords | F | C | Dm | G | F | C | G | C G |
        second | a - - b c' - a - | g - a g e - . . | f - - g a - f - | g - - - b - . . |
        second | a - - b c' - f' - | e' - - c' g - . . | f - - e d - g - | e - - - g - d - |

        play A B A-melody B
        """;

    public static readonly SoundBook Book = new("school")
    {
        Tunes = { ["stickers"] = Stickers, ["counting"] = Counting },
        Recipes =
        [
            SoundRecipe.Alias("ambience+yard", "ambience_fair"),
            SoundRecipe.Alias("ambience+class", "ambience_house_interior"),
            SoundRecipe.Alias("ambience+street", "ambience_city"),
            new("crayon", Loudness: -31, Scribble),
        ],
    };

    /// <summary>Generates the sound of a crayon scribbling on rough paper.</summary>
    static Audio Scribble(SoundRequest request)
    {
        const double StrokesPerSecond = 11;
        var pitch = ((Curve)1700).WithVibrato(StrokesPerSecond, depth: .35);
        var scratching = Noise.Pink(.42, request.Random).BandPass(pitch, resonance: .8);
        var volume = Curve.FadeInOut(.03, .16).WithVibrato(StrokesPerSecond, depth: .7);
        return scratching * volume;
    }
}
