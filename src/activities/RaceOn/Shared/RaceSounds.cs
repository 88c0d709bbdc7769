using Toybox.Synth;

namespace Mobbi.RacingCars;

/// <summary>The tunes of the four places, and the sounds that only they have.</summary>
static class RaceSounds
{
    const string Garage = """
        # Spanners swing: a clarinet strolls past the tool wall.
        tempo 100
        part melody  clarinet 0.62
        part answer  marimba  0.5
        part chords  ukulele  0.3 strum
        part bass    bass     0.34 roots
        part beat    drums    0.16

        section A
        chords | F | F | Bb | F | C | Bb | F | C |
        melody | c - f - a - - . | g f d - f - - . | d - f - bb - a g | a - f - c - - . | g - g - bb - g - | f - d - f - - . | a - g f c - d - | e - - - . . . . |
        beat   | k . h . s . h . |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F |
        answer | f' d' bb - d' - . . | c' a f - a - . . | bb g d - g - . . | g e c - e - g - | f' - d' - bb - d' - | c' - a - f - a - | g - bb - g - e - | f - - - . . . . |
        beat   | k . h . s . h . |

        play A B A-beat B
        """;

    const string Maze = """
        # Little wheels on a large board: a marimba that looks round each corner.
        tempo 116
        part melody  marimba 0.62
        part answer  kalimba 0.55
        part chords  ukulele 0.26 pluck
        part bass    bass    0.3 roots
        part beat    drums   0.12

        section A
        chords | G | C | G | D | G | C | D | G |
        melody | g . b . d' - b - | c' . e' . c' - . . | b . d' . b - g - | a - - - f# - . . | g . b . d' - b - | e' . c' . a - c' - | b . a . f# - a - | g - - - . . . . |
        beat   | k . h . s . h . |

        section B
        chords | C | G | Am | D | C | G | D | G |
        answer | e' - c' - g - c' - | d' - b - g - . . | c' - a - e - a - | f# - a - d' - . . | e' - g' - e' - c' - | d' - b - d' - g' - | f# - a - c' - a - | g - - - . . . . |
        beat   | k . h . s . h . |

        play A B A-beat B
        """;

    const string GrandPrix = """
        # Full throttle. While everybody waits for green, only the band that keeps the time is heard.
        tempo 138
        part melody  banjo     0.8
        part harp    accordion 0.45
        part chords  guitar    0.32 strum
        part bass    bass      0.42 octaves
        part beat    drums     0.28
        stem intro chords bass beat

        section A
        chords | C | C | F | G | C | Am | F G | C |
        melody | c' e' g' e' c' g e . | g - c' e' g' - . . | f' a' f' c' a c' f' . | g' - d' - b - . . |
        melody | c' e' g' e' c' g e . | a - c' e' a' - . . | f' - a' f' g' - b d' | c' - - - . . . . |
        beat   | k+h h s+h h k+h k s+h h |

        section B
        chords | F | C | F | C | F | C | Dm | G |
        harp   | a' - - - f' - a' - | g' - - - e' - - . | a' - - - c'' - a' - | g' - - - . . . . |
        harp   | f' g' a' - f' - c' . | e' f' g' - e' - c' . | d' - f' - a' - f' - | g' - d' - b - d' - |
        melody | . . . . . . . . | . . . . c' e' g' e' | . . . . . . . . | . . . . e' g' c'' g' | . | . | . | . |
        beat   | k h s h k k s h |

        play A A B A B-chords A
        """;

    public static readonly SoundBook Book = new("RaceOn")
    {
        Claims = "mus+grandprix rcrs+flag",
        Tunes = { ["garage"] = Garage, ["maze"] = Maze, ["grandprix"] = GrandPrix },
        Recipes =
        [
            Recipe.Like("ambience+street", "ambience_city"),
            Recipe.Like("turntable+loop", "sfx_th_winch_loop"),
            new("flag", -27, Flutter) { Means = "flutter" },
        ],
    };

    /// <summary>A large cloth that is swung past: air, and its folds that clap.</summary>
    static Audio Flutter(SoundName name) =>
        Noise.Soft(1, name.Dice).Band(((Curve)900).Wobble(9, .5), .8) * Curve.Swell(.2, .45).Wobble(9, .8);
}
