using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.MarketFair;

/// <summary>A tune for each place: the garden wakes up, the tractor rattles along, and the marquee has an organ.</summary>
static class FairSounds
{
    const string Sprouts = """
        # Dew on the beds: the kalimba looks out of the ground, and the flute is the first bird.
        tempo 92
        part melody  kalimba  0.58
        part answer  flute    0.44
        part chords  guitar   0.34 pluck
        part bass    bass     0.36 roots

        section A
        chords | F | Bb | F | C | Dm | Bb | C | F |
        melody | c . f . a - g . | f . d . f - . . | a . a bb c' - a . | g - - - . . . . |
        melody | d' . c' . a - f . | bb . c' . d' - bb . | c' . bb a g - e . | f - - - . . . . |

        section B
        chords | Bb | F | Gm | F | Bb | Am | Gm | C |
        answer | . . . . f' - d' f' | c' - - - . . . . | . . . . bb - d' bb | a - - - . . . . | . . f' - d' - bb - | c' - - a c' - . . | bb - d' - bb - g - | e - g - c' - . . |

        play A A B A-chords B
        """;

    const string Stubble = """
        # A diesel in no hurry: the bassoon is the engine, the banjo sits on the mudguard.
        tempo 112
        part melody  banjo     0.50
        part second  accordion 0.48
        part chords  ukulele   0.26 stabs
        part bass    bassoon   0.40 octaves
        part beat    drums     0.26

        section A
        chords | G | G | C | G | G | Em | D | G |
        melody | g g a b d' - b . | b a b d' b - g . | e' - d' c' e' - g' . | d' - b - d' - . . |
        melody | g g a b d' - b . | e' d' b a b - g . | a b c' a f# - d . | g - - . g . . . |
        beat   | k h s h k h s h |

        section B
        chords | C | G | D | G | C | G | D | G |
        second | e' - - c' g - c' e' | d' - - b g - . . | f# - a - d' - c' a | b - - - . . . . | e' - - c' g - c' e' | d' - - b d' - g' - | f#' - e' - d' - a - | g - - - . . . . |
        beat   | k h s h k k s h |

        play A B A B-melody
        """;

    const string Marquee = """
        # The fair's own organ, which has swallowed a glockenspiel: round and round under the canvas.
        tempo 138
        beats 3
        part melody  accordion    0.44
        part bells   glockenspiel 0.56
        part chords  clarinet     0.24 waltz
        part bass    bassoon      0.38 roots

        section A
        chords | G | G | D | D | D | D | G | G | G | G | C | C | D | D | G | G |
        melody | b - c' | d' - b | a - b | c' - . | a - b | c' - a | b - - | . . . |
        melody | b - c' | d' - g' | e' - d' | c' - . | d' c' a | f# - a | g - - | . . . |

        section B
        chords | C | C | G | G | D | D | G | G | C | C | G | G | Am | Am | D | D |
        bells  | e' - f#' | g' - e' | d' - e' | d' - b | c' - d' | c' - a | b - - | . . . |
        bells  | e' - f#' | g' - e' | d' - g' | b - . | a - b | c' - e' | d' - - | . . . |

        play A B A-melody-bells A B
        """;

    public static readonly SoundBook Book = new("marketfair")
    {
        Claims = "mf+timer",
        Recipes = [new("timer+up", -30, Ticking)],
        Tunes = { ["sprouts"] = Sprouts, ["stubble"] = Stubble, ["marquee"] = Marquee },
    };

    // For as long as the judges look at the scale, and a little higher each time.
    static Audio Ticking(SoundName name) => Audio.Row(26, .162, static i =>
        Material.Marimba.Hit(Pitch.Step(i / 5), .35, .3) * (.4 + .02 * i) + Material.Plastic.Hit(i % 2 == 0 ? 1100 : 900, .3) * .3);
}
