using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>The tunes and the air of the park.</summary>
static class ParkSounds
{
    const string Clockwork = """
        # A musical box that takes its time: cogs on the off-beat, and a bassoon that winds it up.
        tempo 100
        part melody  glockenspiel 0.5
        part low     clarinet     0.5
        part cogs    marimba      0.34
        part chords  kalimba      0.3 pluck
        part bass    bass         0.44 roots

        section A
        chords | C | G | Am | F | C | G | F G | C |
        melody | g' - e' c' - e' | d' - b g - . | c' - a e - a | c' - . f' - . | g' - e' c' - e' | d' - g' d' - . | a f' - b d' - | c' - - . . . |
        cogs   | . e . . g . | . d . . g . | . e . . a . | . f . . a . |

        section B
        chords | F | C | Dm | G | F | C | G | C |
        low    | a - f c' - f | e - g c' - . | f - a d' - a | b - g d - . | a - c' f' - c' | e' - c' g - . | f - d b, - d | c - - . . . |
        cogs   | . f . . a . | . e . . g . | . f . . a . | . d . . g . |

        play A B A-melody A
        """;

    const string Fairground = """
        # The organ of the carousel: a waltz that leans out a little at every turn.
        tempo 138
        beats 3
        part melody  accordion    0.62
        part bells   glockenspiel 0.4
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

    const string Whirl = """
        # Six seconds that hold their breath and then let go.
        tempo 176
        beats 3
        part melody  accordion    0.7
        part bells   glockenspiel 0.5
        part chords  ukulele      0.3 waltz
        part bass    bass         0.44 roots

        section A
        chords | C | F | G | C | F | G | C |
        melody | g c' e' | f' e' d' | g' f' d' | e' g' e' | a' f' d' | b d' g' | c'' - - |
        bells  | . . g' | . . a' | . . b' | . . c'' | . . a' | . . g' | c'' - - |

        play A
        """;

    public static readonly SoundBook Book = new("park")
    {
        Claims = "teacups+celebration teacup+spin *crowd-ahh*",
        Tunes = { ["clockwork"] = Clockwork, ["fairground"] = Fairground, ["celebration"] = Whirl },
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
