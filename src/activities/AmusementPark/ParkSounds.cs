using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>Music and sound definitions for the amusement park.</summary>
static class ParkSounds
{
    const string Clockwork = """
        # A musical box that takes its time: cogs on the off-beat, and a clarinet that winds it up.
        tempo 75
        beats 3
        part melody  glockenspiel 0.62
        part low     clarinet     0.6
        part cogs    marimba      0.34
        part chords  kalimba      0.3 pluck
        part bass    bass         0.44 roots

        section A
        chords | C | G | Am | F | C | G | F G | C |
        melody | g' - f' e' - c' | d' - c' b - g | c' - b a - e | a - c' f' - . |
        melody | e' - g' e' - c' | d' - f' d' - b | c' - a b - d' | c' - - . . . |
        cogs   | . e . . g . | . d . . g . | . e . . a . | . f . . a . | . e . . g . | . d . . g . | . f . . g . | . e . . g . |

        section B
        chords | F | C | Dm | G | F | C | G | C |
        low    | c' - b a - f | g - f e - . | a - g f - d | g - a b - . | c' - b a - f | g - f e - . | d - e d - b, | c - - . . . |
        cogs   | . f . . a . | . e . . g . | . f . . a . | . d . . g . | . f . . a . | . e . . g . | . d . . g . | . e . . g . |

        play A B A-melody B
        """;

    const string Fairground = """
        # The organ of the carousel: a waltz that leans out a little at every turn.
        tempo 138
        beats 3
        part melody  accordion    0.74
        part bells   glockenspiel 0.70
        part chords  ukulele      0.26 waltz
        part bass    bass         0.42 roots
        part beat    drums        0.16

        section A
        chords | C | C | G | G | Dm | G | C | C | C | C | F | F | G | G | C | C |
        melody | e' f' e' | c' - g | d' e' d' | b - d' | f' - e' | d' c' b | c' - e' | g' - . |
        melody | g' a' g' | e' - c' | f' g' f' | c' - a | b c' d' | f' - b | c' - - | - - . |
        beat   | k h h | k h h | k h h | k . s |

        section B
        chords | F | F | C | C | G | G | C | C7 | F | F | C | Am | D | D | G | G |
        bells  | a - - | c' - a | g - - | - - . | b - - | d' - b | c' - - | - - . |
        bells  | a - - | c' - f' | e' - d' | c' - - | d' - c' | a - f# | g - - | - - . |
        beat   | k h h | k h h | k h h | k h . |

        play A B A-beat B
        """;

    public static readonly SoundBook Book = new("park")
    {
        ClaimedWords = "teacup+spin *crowd-ahh*",
        Tunes = { ["clockwork"] = Clockwork, ["fairground"] = Fairground },
        Recipes =
        [
            SoundRecipe.Alias("ambience+shed", "ambience_house_interior"),
            new("gear+click", -30, Click),
            SoundRecipe.Alias("teacup+spin", "parasol_spin"),
            SoundRecipe.Alias("*crowd-ahh*", "crowd_ohh"),
        ],
    };

    /// <summary>Generates the click of meshing gears.</summary>
    static Audio Click(SoundRequest request) =>
        Material.Wood.Hit(760 + 60 * request.Take, hardness: .5) + Material.Metal.Hit(2100, hardness: .2) * .12;
}
