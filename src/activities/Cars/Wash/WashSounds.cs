using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.Cars;

/// <summary>Music and ambience of the car wash.</summary>
static class WashSounds
{
    const string SoapSuds = """
        # Soap suds: a lazy steel drum at noon. Switched on, the radio whistles along and brings the drummer.
        tempo 118
        swing .12
        part melody  steeldrum 0.7
        part chords  ukulele   0.26 strum
        part bass    bass      0.4 roots
        part whistle whistle   0.4
        part squeeze accordion 0.16 stabs
        part beat    drums     0.34
        stem radio whistle squeeze beat

        section A
        chords  | C | C | F | C | F | C | G | C |
        melody  | g . e . g . a . | g e - d c - . . | f . g . a . f . | g - e - . . . . |
        melody  | a . a b c' - a . | g . a g e - c . | . d . f . e . d | c - - - . . . . |
        whistle | . | . . . . . . (g a) g | . | . . . . c' d' e' . | . | . . . . . . (c' d') c' | . | . . . . e' c' g . |
        beat    | k h (s h) h | k (h k) (s h) w |

        section B
        chords  | F | G | C | Am | F | G | C | C |
        melody  | c' . . b a . f . | d' . . c' b . g . | e' - d' c' g - e . | a - . . . . . . |
        melody  | a . . b c' - f' . | d' . c' . b g - . | c' . d' . e' - d' . | c' - - - . . . . |
        whistle | . | . | . | . . c' d' e' - c' . | . | . . . . d' e' f' . | . | . . . . (g a) b c' . |
        beat    | k w (s k) w |

        section C
        chords  | C | F | G | C | F | Dm | G | G |
        melody  | . e' . e' . d' c' . | a - - - . . . . | . d' . d' . c' b . | g - - - . . . . |
        melody  | . c' . c' . b a . | f - a - d' - c' . | b . a . g . d . | g - b - . . . . |
        whistle | . | . . . . c' a f . | . | . . . . c' g e . | . | . | . | . . . . b c' d' . |
        beat    | k h (s h) h | k (h k) (s h) w |

        play A B A C
        """;

    public static readonly SoundBook Book = new("carwash")
    {
        ClaimedWords = "splashes+loop",
        Recipes =
        [
            new("ambience", Loudness: -40, CreateDrips) { Kind = SoundKind.Ambience },
            // The sound of a water jet on metal.
            SoundRecipe.Alias("splashes", "spraycar_loop"),
        ],
        Tunes = { ["soapsuds"] = SoapSuds },
    };

    /// <summary>Main stem of the car wash music, which plays even while the radio is off.</summary>
    public static SoundClip Music => Book.GetClip("mus_soapsuds_level_03_loop");

    /// <summary>Stem of the car wash music that plays only while the radio is on, in sync with <see cref="Music"/>.</summary>
    public static SoundClip RadioMusic => Book.GetClip("mus_soapsuds_radio_loop");

    public static SoundClip Ambience => Book.GetClip("ambience_bay_loop");

    /// <summary>Generates the ambience of the car wash: water dripping from the ceiling.</summary>
    static Audio CreateDrips(SoundRequest request)
    {
        const double DropsPerSecond = 1.3;
        var random = request.Random;
        var roomNoise = Noise.Pink(10, random).BandPass(500, resonance: .5) * .05;
        var drops = Noise.Grains(7.6, DropsPerSecond, random, _ => CreateDrop(random.Range(620, 1150)));
        return (roomNoise + drops).MakeLoop(fadeSeconds: 1);
    }

    /// <summary>Generates the sound of a water drop that echoes off the tiled walls.</summary>
    static Audio CreateDrop(double pitch)
    {
        var risingPitch = Exponential((0, pitch), (.07, 1.7 * pitch));
        return Audio.Sequence(3, interval: .17, i => Oscillator.Sine(.11, risingPitch) * Decay(.08) * Math.Pow(.35, i + 1));
    }
}
