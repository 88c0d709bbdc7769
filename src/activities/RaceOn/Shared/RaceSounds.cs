using Toybox.Synth;

namespace Mobbi.RacingCars;

/// <summary>Music and synthesised sounds for the RaceOn play set.</summary>
static class RaceSounds
{
    const string Garage = """
        # Spanners swing: a clarinet strolls past the tool wall.
        tempo 100
        part melody  clarinet 0.56
        part answer  marimba  0.79
        part chords  ukulele  0.27 strum
        part bass    bass     0.31 roots
        part beat    drums    0.14

        section A
        chords | F | F | Bb | F | C7 | F | Dm | C |
        melody | c . f . a - g f | a - c' - . . . . | d . f . bb - a g | a - f - . . . . |
        melody | g . g a bb - g . | a . a bb c' - a . | d' . c' a f - d . | e - c - . . . . |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . . s |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F C |
        answer | bb . bb c' . d' . . | a . a bb . c' . . | g . g a . bb . . | c' - - - g - . . |
        answer | bb . bb c' . d' . . | a . a bb . f' . . | e' . d' . c' . bb . | a - f - . . . . |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . s s |

        play A B A-beat B
        """;

    const string Maze = """
        # Little wheels on a large board: a marimba that looks round each corner.
        tempo 116
        part melody  marimba 0.83
        part answer  kalimba 0.74
        part chords  ukulele 0.35 pluck
        part bass    bass    0.40 roots
        part beat    drums   0.16

        section A
        chords | G | C | G | D | Am | G | D | G |
        melody | d' . b . g - . . | . . a b c' - . . | b . g . d - . . | . . e f# a - . . |
        melody | e' . c' . a - . . | . . b c' d' - . . | d' . . c' a . f# . | g - - - . . . . |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . . s |

        section B
        chords | C | G | Am | D | C | G | D | G |
        answer | e' . e' d' c' - g . | b . b c' d' - . . | c' . c' b a - e . | f# . a . d' - . . |
        answer | e' . e' d' c' - e' . | d' . b . g' - . . | f#' . e' . d' - a . | g - - - b - c' - |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . s s |

        play A B A-beat B
        """;

    const string GrandPrix = """
        # Full throttle. While everybody waits for green, only the band that keeps the time is heard.
        tempo 138
        part melody  banjo     0.63
        part harp    accordion 0.52
        part chords  guitar    0.25 strum
        part bass    bass      0.33 octaves
        part beat    drums     0.22
        stem intro chords bass beat

        section A
        chords | C | Dm | C | G | C | Dm | F G | C |
        melody | c' c' c' d' e' - c' . | d' d' d' e' f' - d' . | e' e' e' f' g' - e' . | d' - g' - d' - . . |
        melody | g' g' g' f' e' - c' . | f' f' f' e' d' - . . | a b c' a b g b d' | c' - - - . . . . |
        beat   | k+h h s+h h k+h k s+h h |

        section B
        chords | F | C | Dm | C | F | C | Dm | G |
        harp   | f - g - a - - . | g - f - e - - . | d - e - f - - . | e - d - c - - . |
        harp   | f - g - a - - . | c' - b - g - - . | a - g - f - d - | g - - - - - . . |
        melody | . . . . . . . . | . . . . c' e' g' e' | . . . . . . . . | . . . . e' g' c'' g' | . | . | . | . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k k s s |

        play A A B A B-chords
        """;

    public static readonly SoundBook Book = new("RaceOn")
    {
        ClaimedWords = "mus+grandprix rcrs+flag",
        Tunes = { ["garage"] = Garage, ["maze"] = Maze, ["grandprix"] = GrandPrix },
        Recipes =
        [
            SoundRecipe.Alias("ambience+street", "ambience_city"),
            SoundRecipe.Alias("turntable+loop", "conveyor_loop"),
            new("flag", -27, CreateFlutter) { SharedSound = "flutter" },
        ],
    };

    /// <summary>Synthesises the flutter of a large chequered flag waved once.</summary>
    static Audio CreateFlutter(SoundRequest request)
    {
        var pitch = ((Curve)900).WithVibrato(9, depth: .5);
        var volume = Curve.FadeInOut(.2, .45).WithVibrato(9, depth: .8);
        return Noise.Pink(1, request.Random).BandPass(pitch, resonance: .8) * volume;
    }
}
