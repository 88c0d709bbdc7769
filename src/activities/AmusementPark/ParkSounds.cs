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

    public static readonly SoundBook Book = new("park")
    {
        Tunes = { ["clockwork"] = Clockwork },
        Recipes =
        [
            Recipe.Like("ambience+shed", "ambience_house_interior"),
            new("gear+click", -30, Click),
        ],
    };

    /// <summary>One tooth falls into the next gap.</summary>
    static Audio Click(SoundName name) => Material.Wood.Hit(760 + 60 * name.Take, .5) + Material.Metal.Hit(2100, .2) * .12;
}
