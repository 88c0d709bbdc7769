using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.MarketFair;

/// <summary>Generates the music of the harvest fair play set and the ticking of the scale.</summary>
static class FairSounds
{
    const string Sprouts = """
        # Dew on the beds: the kalimba looks out of the ground, and the flute is the first bird.
        tempo 92
        part melody  kalimba  0.71
        part answer  flute    0.66
        part chords  guitar   0.42 pluck
        part bass    bass     0.44 roots

        section A
        chords | F | Gm | F | C | F | Bb | C | F |
        melody | . . f g a - . . | . . a g bb - . . | . . c' bb a - f . | g - - - . . . . |
        melody | . . f g a - . . | . . a g d' - . . | c' . bb a g - a . | f - - - . . . . |

        section B
        chords | Bb | F | Gm | F | Bb | Am | Gm | C |
        answer | d' - - c' d' - f' - | c' - - - . . . . | bb - - a bb - d' - | a - - - . . . . |
        answer | d' - - c' d' - f' - | e' - - c' a - . . | bb - c' - d' - bb - | c' - - - . . . . |

        play A A B A-chords B
        """;

    const string Stubble = """
        # A diesel in no hurry: the bassoon is the engine, the banjo sits on the mudguard.
        tempo 94
        part melody  banjo     0.62
        part second  accordion 0.60
        part chords  ukulele   0.18 stabs
        part bass    bassoon   0.26 octaves
        part beat    drums     0.18

        section A
        chords | G | G | C | G | Em | G | Am D | G |
        melody | g g a b d' - b . | b a b d' b - g . | e' - d' c' e' - g' . | d' - b - d' - . . |
        melody | g e g a b - e' . | d' b a b g - e . | c' b a g a - f# . | g - - . g . . . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k h s s |

        section B
        chords | C | G | D | G | C | G | D | G |
        second | e' - e' - d' c' . . | d' - d' - c' b . . | c' . b . a . c' . | b - - - g - . . |
        second | e' - e' - d' c' . . | d' - d' - d' g' . . | f#' . e' . d' . f#' . | g' - - . g' . . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h s . s . |

        play A B A B-melody
        """;

    const string Marquee = """
        # The fair's own organ, which has swallowed a glockenspiel: round and round under the canvas.
        tempo 138
        beats 3
        part melody  accordion    0.55
        part bells   glockenspiel 0.70
        part chords  clarinet     0.24 waltz
        part bass    bassoon      0.38 roots

        section A
        chords | G | G | D7 | D7 | D7 | D7 | G | G | G | G | C | C | D7 | D7 | G | G |
        melody | b - c' | d' - b | a - b | c' - . | a - b | c' - a | b - - | . . . |
        melody | b - c' | d' - g' | e' - d' | c' - . | d' c' a | f# - a | g - - | . . . |

        section B
        chords | C | C | G | G | D7 | D7 | G | G | C | C | G | G | Am | Am | D | D |
        bells  | e' - f#' | g' - e' | d' - e' | d' - b | c' - d' | c' - a | b - - | . . . |
        bells  | e' - f#' | g' - e' | d' - g' | b - . | a - b | c' - e' | d' - - | . . . |

        play A B A-melody-bells A B
        """;

    public static readonly SoundBook Book = new("marketfair")
    {
        ClaimedWords = "mf+timer",
        Recipes = [new("timer+up", -30, Ticking)],
        Tunes = { ["sprouts"] = Sprouts, ["stubble"] = Stubble, ["marquee"] = Marquee },
    };

    // Generates the sound of the wobbling scale: ticks with increasing pitch and volume, until the scale has settled.
    static Audio Ticking(SoundRequest request) => Audio.Sequence(26, interval: .162, static i =>
        Material.Marimba.Hit(Pitch.FromPentatonicStep(i / 5), hardness: .35, decayFactor: .3) * (.4 + .02 * i)
        + Material.Plastic.Hit(i % 2 == 0 ? 1100 : 900, hardness: .3) * .3);
}
