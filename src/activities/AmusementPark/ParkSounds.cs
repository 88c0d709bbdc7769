using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>The tunes and the air of the park.</summary>
static class ParkSounds
{
    const string Clockwork = """
        # A musical box that takes its time: cogs on the off-beat, and a bassoon that winds it up.
        tempo 100
        part melody  glockenspiel 0.62
        part low     clarinet     0.6
        part cogs    marimba      0.34
        part chords  kalimba      0.3 pluck
        part bass    bass         0.44 roots

        section A
        chords | C | G | Am | F | C | G | F G | C |
        melody | g' - f' e' - c' | d' - c' b - g | c' - b a - e | a - g f - . |
        melody | g' - f' e' - c' | d' - c' b - . | a - c' b - d' | c' - - . . . |
        cogs   | . e . . g . | . d . . g . | . e . . a . | . f . . a . |

        section B
        chords | F | C | Dm | G | F | C | G | C |
        low    | c' - b a - f | g - f e - . | a - g f - d | g - a b - . | c' - b a - f | g - f e - . | d - e d - b, | c - - . . . |
        cogs   | . f . . a . | . e . . g . | . f . . a . | . d . . g . |

        play A B A-melody B
        """;

    const string Fairground = """
        # The organ of the carousel: a waltz that leans out a little at every turn.
        tempo 138
        beats 3
        part melody  accordion    0.62
        part bells   glockenspiel 0.52
        part chords  ukulele      0.26 waltz
        part bass    bass         0.42 roots
        part beat    drums        0.16

        section A
        chords | C | C | G | G | Dm | G | C | C | C | C | F | F | G | G | C | C |
        melody | g - e' | d' c' a | g - - | - - . | f - d' | c' b a | g - - | - . g |
        melody | c' - g' | e' d' c' | a - f' | - - . | e' d' b | a b d' | c' - - | - - . |
        beat   | k h h |

        section B
        chords | F | F | C | C | G | G | C | C7 | F | F | C | Am | D | D | G | G |
        bells  | a c' f' | a' - . | g e' c' | g' - . | f d' b | f' - . | e' g' e' | c' - . |
        bells  | a c' f' | a' - f' | e' g' c' | e' - . | d' a d' | d' c' a | b - - | - - . |
        beat   | k h h |

        play A B A-beat B
        """;

    public static readonly SoundBook Book = new("park")
    {
        Claims = "teacup+spin *crowd-ahh*",
        Tunes = { ["clockwork"] = Clockwork, ["fairground"] = Fairground },
        Recipes =
        [
            Recipe.Like("ambience+shed", "ambience_house_interior"),
            new("gear+click", -30, Click),
            Recipe.Like("teacup+spin", "parasol_spin"),
            Recipe.Like("*crowd-ahh*", "crowd_ohh"),
        ],
    };

    /// <summary>One tooth falls into the next gap.</summary>
    static Audio Click(SoundName name) => Material.Wood.Hit(760 + 60 * name.Take, .5) + Material.Metal.Hit(2100, .2) * .12;
}
