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
        part answer  flute    0.34
        part chords  guitar   0.34 pluck
        part bass    bass     0.36 roots

        section A
        chords | F | Bb | F | C | Dm | Bb | C | F |
        melody | f . a . c' - a . | bb . d' . bb - . . | a . f . a c' f' - | e' - c' - . . . . | d' . a . f - a . | bb . d' . f' - d' . | c' e' c' bb g - e . | f - - - . . . . |

        section B
        chords | Bb | F | Gm | F | Bb | Am | Gm | C |
        answer | . . . . f' - d' f' | c' - - - . . . . | . . . . bb - d' bb | a - - - . . . . | . . f' - d' - bb - | c' - - a c' - . . | bb - d' - bb - g - | e - g - c' - . . |

        play A A B A-answer
        """;

    const string Stubble = """
        # A diesel in no hurry: the bassoon is the engine, the banjo sits on the mudguard.
        tempo 112
        part melody  banjo     0.50
        part second  accordion 0.34
        part chords  ukulele   0.34 stabs
        part bass    bassoon   0.40 octaves
        part beat    drums     0.26

        section A
        chords | G | G | C | G | G | Em | D | G |
        melody | g b d' b g b d' . | g b d' e' d' b g . | c' e' g' e' c' e' g' . | d' b g b d' - . . | g b d' b g b d' . | e' d' b g e g b . | a d' a f# d f# a . | g - - . g . . . |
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
        part bells   glockenspiel 0.30
        part chords  clarinet     0.24 waltz
        part bass    bassoon      0.38 roots

        section A
        chords | C | C | G | G | G | G | C | C | C | C | F | F | G | G | C | C |
        melody | e' - g' - e' - | c' - - - g - | f' - e' - d' - | b - - - . . | d' - f' - d' - | b - - - g - | e' - d' - e' - | c' - - - . . | e' - g' - e' - | c' - - - g - | a - c' - f' - | a' - - - . . | g' - f' - d' - | b - g - b - | c' - - - - - | . |

        section B
        chords | F | F | C | C | G | G | C | C | F | F | C | C | D | D | G | G |
        bells  | a c' f' - c' - | a - . . . . | g c' e' - c' - | g - . . . . | g b d' - b - | f' - d' - b - | c' - e' - g' - | e' - . . . . | a c' f' - c' - | a' - f' - c' - | g c' e' - c' - | g' - e' - c' - | a - d' - f#' - | a' - f#' - d' - | g' - f' - d' - | b - . . . . |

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
