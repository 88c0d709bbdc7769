using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.FireRescue;

/// <summary>The brigade's march, the same tune as a lullaby for its station at night, and once more in a great hurry.</summary>
static class FireRescueSounds
{
    const string Brigade = """
        # All aboard the big red engine!
        tempo 112
        part melody  horn      0.72
        part answer  glockenspiel 0.40
        part chords  ukulele   0.26 strum
        part bass    bass      0.42 roots
        part beat    drums     0.28
        part drill   xylophone 0.60 melody
        part breeze  flute     0.58 melody
        stem tower drill chords bass beat
        stem helicopter breeze answer chords bass

        section A
        chords | C | F | G | C | Am | F | G | C |
        melody | g . g a g - e . | f . f g a - - . | g . g a b - g . | c' - g - e - . . |
        melody | c' . c' b a - e . | f . f g a - f . | g - a - b - d' - | c' - - - . . . . |
        answer | . | . . . . . . f' a' | . | . . . . . . g' e' | . | . . . . . . a' f' | . | . . . . e' g' c'' . |
        beat   | k h s h k h s (h h) |

        section B
        chords | F | C | G | C | F | C | D | G |
        melody | a a a c' a - f . | g g g c' g - e . | d' d' b g b - d' . | e' - c' - g - . . | a a a c' a - f . | g - c' - e' - c' . | d' - c' a f# - a - | g - - - . . . . |
        answer | . | . . . . c' e' g' . | . | . | . | . . . . e' g' . . | . | . . . . g' b' d'' . |
        beat   | (k+h h) (s h) (k+h h) (s h) |

        section C
        chords | Am | Em | F | C | Dm | Am | D7 | G |
        melody | c' - b a e - - . | b - a g e - - . | a - g f c' - a . | g - - - . . . . |
        melody | f - e d a - f . | e - d c a - e . | f# - a - c' - a - | b - d' - . . . . |
        answer | . | . . . . . . g' e' | . | . . . . e' g' c'' . | . | . . . . . . e' a' | . | . |
        beat   | k h s h |

        play A B A-beat C A-melody B A
        """;

    const string Nightwatch = """
        # The engine sleeps, and so does the brigade.
        tempo 76
        part melody  glockenspiel 0.72
        part chords  harp      0.50 roll
        part bass    bass      0.42 roots

        section A
        chords | C | F | G | C | Am | F | G | C |
        melody | g - g a g - e - | f - f g a - - . | g - g a b - g - | c' - g - e - . . |
        melody | c' - c' b a - e - | f - f g a - f - | g - a - b - d' - | c' - - - . . . . |

        section B
        chords | F | C | G | C |
        melody | a - g - f - a - | g - f - e - g - | d - e - g - b - | c' - - - . . . . |

        play A B A-melody B
        """;

    const string Scramble = """
        # Where are my boots?
        tempo 168
        part melody  xylophone 0.62
        part honk    horn      0.34
        part chords  piano     0.28 stabs
        part bass    bass      0.46 octaves
        part beat    drums     0.40

        section A
        chords | Am | Am | Dm | Am | F | Am | E | Am |
        melody | a c' e' c' a c' e' c' | a c' e' a' e' - . . | f' d' a d' f' d' a d' | e' c' a c' e' - . . | f' e' d' c' a c' f' - | e' d' c' b a - . . | g# b e' b g# b e' b | a - a' - a . . . |
        honk   | . | . . . . . . e' a | . | . . . . . . e' a | . | . . . . . . c' a | . | . |
        beat   | k h s h k k s h |

        section B
        chords | C | G | Am | E |
        melody | c' e' g' e' c' e' g' e' | b d' g' d' b d' g' d' | a c' e' c' a c' e' c' | g# b e' g# b - . . |
        honk   | c' . c' . . . . . | b . b . . . . . | a . a . . . . . | . . . . e' . e' . |
        beat   | k s k s k s k (s s) |

        play A B A
        """;

    public static readonly SoundBook Book = new("fire")
    {
        Claims = "smoke+billowing fire+extinguisher helicopter+flying",
        Recipes =
        [
            new("smoke", -33, Smoke),
            new("extinguisher", -31, Foam),
            // It is heard for minutes, and people talk below it.
            Recipe.Like("flying", "helicopter_loop") with { Loudness = -34 },
        ],
        Tunes = { ["brigade"] = Brigade, ["nightwatch"] = Nightwatch, ["scramble"] = Scramble },
    };

    // Fat clouds that roll out one after the other.
    static Audio Smoke(SoundName name) =>
        (Noise.Soft(3.5, name.Dice).Band(((Curve)520).Wobble(4 / 3.0, .45), .8) * ((Curve).7).Wobble(4 / 3.0, .55)).Loop(.5);

    // Softer than water, and full of small bubbles.
    static Audio Foam(SoundName name) => (Noise.Soft(2.5, name.Dice).Band(((Curve)2600).Wobble(2.5, .15), .9) * ((Curve).7).Wobble(7, .8)
        + Noise.Grains(2.4, 30, name.Dice, _ => Wave.Sine(.05, Glide((0, 500), (.05, name.Dice.Between(700, 1300)))) * Strike(.05) * .6))
            .Loop(.5);

    /// <summary>The horn leads the march; on the tower a xylophone does, and a flute in the air, where the rotor beats time.</summary>
    public static SoundClip TuneOf(string place) => Book.Clip($"mus_brigade_{place}_loop");
}
