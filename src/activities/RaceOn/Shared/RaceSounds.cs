using Toybox.Synth;

namespace Mobbi.RacingCars;

/// <summary>The tunes of the four places, and the sounds that only they have.</summary>
static class RaceSounds
{
    const string Garage = """
        # Spanners swing: a clarinet strolls past the tool wall.
        tempo 100
        part melody  clarinet 0.62
        part answer  marimba  0.62
        part chords  ukulele  0.3 strum
        part bass    bass     0.34 roots
        part beat    drums    0.16

        section A
        chords | F | F | Bb | F | C | Bb | F | C |
        melody | c - f - a - - . | g f d - f - - . | d - f - bb - a g | a - f - c - - . | g - g - bb - g - | f - d - f - - . | a - g f c - d - | e - - - . . . . |
        beat   | k . h . s . h . |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F |
        answer | d' c' bb - d' - . . | c' bb a - f - . . | bb a g - bb - . . | g f e - g - . . |
        answer | d' - c' - bb - d' - | c' - bb - a - f - | g - a - bb - e - | f - - - . . . . |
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
        melody | g . a . b - g - | c' . b . c' - . . | b . c' . d' - b - | a - - - f# - . . |
        melody | g . a . b - d' - | e' . d' . c' - e' - | d' . c' . a - f# - | g - - - . . . . |
        beat   | k . h . s . h . |

        section B
        chords | C | G | Am | D | C | G | D | G |
        answer | e' - d' - c' - g - | b - c' - d' - . . | c' - b - a - e - | f# - a - d' - . . |
        answer | e' - d' - c' - e' - | d' - b - d' - g' - | f# - a - c' - a - | g - - - . . . . |
        beat   | k . h . s . h . |

        play A B A-beat B
        """;

    const string GrandPrix = """
        # Full throttle. While everybody waits for green, only the band that keeps the time is heard.
        tempo 138
        part melody  banjo     0.8
        part harp    accordion 0.58
        part chords  guitar    0.32 strum
        part bass    bass      0.42 octaves
        part beat    drums     0.28
        stem intro chords bass beat

        section A
        chords | C | C | F | G | C | Am | F G | C |
        melody | c' c' d' e' c' - g . | e' e' f' g' e' - . . | f' f' e' d' c' - a . | d' - e' - d' - . . |
        melody | c' c' d' e' c' - g . | c' b a b c' - e' . | f' e' d' c' b a b d' | c' - - - . . . . |
        beat   | k+h h s+h h k+h k s+h h |

        section B
        chords | F | C | F | C | F | C | Dm | G |
        harp   | a' - - - f' - a' - | g' - - - e' - - . | a' - - - c'' - a' - | g' - - - . . . . |
        harp   | f' g' a' - f' - c' . | e' f' g' - e' - c' . | d' - f' - a' - f' - | g' - d' - b - d' - |
        melody | . . . . . . . . | . . . . c' e' g' e' | . . . . . . . . | . . . . e' g' c'' g' | . | . | . | . |
        beat   | k h s h k k s h |

        play A A B A B-chords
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
