using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.WinterHoliday;

/// <summary>Music for the three sub-scenes of the winter play set, and snow and ice sounds.</summary>
static class WinterSounds
{
    const string Grotto = """
        # Presents by lantern light: a music box on tiptoe, a bassoon with boots that are too large, and bells on the sleigh.
        tempo 94
        swing 0.1
        part melody  musicbox 0.62
        part warm    clarinet 0.52
        part boots   bassoon  0.30
        part chords  harp     0.32 pluck
        part bass    bass     0.30 roots
        part bells   drums    0.18

        section A
        chords | C | Am | F | G | C | Am | Dm G | C |
        melody | g - e f g - . . | a - - - e - . . | a - f g a - . . | b - - - g - . . |
        melody | e' - c' d' e' - . . | c' - - - a - . . | a - f g b - d' - | c' - - - . . . . |
        boots  | c . g, . | a, . c . | f . c . | g, . d . | c . g, . | a, . e . | d . g, . | c g, c . |
        bells  | j . j . |

        section B
        chords | F | C | G | C | F | C | D7 | G |
        warm   | a b c' a | e' - c' - | d' c' b g | c' - . . | a b c' f' | g' - e' - | f#' e' d' f#' | g' - - . |
        melody | . . . . | . . . g' | . . . . | . e' g' c' | . . . . | . . . g' | . . . . | . d' b g |
        bells  | j . j j |

        play A A-boots B A-bells B
        """;

    const string Lake = """
        # Long strokes on blue ice: a waltz that leans into each bar, with the harp for the glitter.
        tempo 116
        beats 3
        part melody  clarinet     0.58
        part bells   glockenspiel 0.85
        part chords  harp         0.34 waltz
        part bass    bass         0.36 roots

        section A
        chords | G | G | D | D | D7 | D7 | G | G | G | G | C | C | D7 | D7 | G | G |
        melody | b - - | d' - c' | a - - | . . . | c' - - | d' - c' | b - - | . . . |
        melody | b - - | d' - g' | e' - - | c' - e' | d' - c' | a - f# | g - - | . . . |

        section B
        chords | C | C | G | G | D | D | G | G | C | C | G | Em | Am | Am | D | D |
        bells  | e' - - | g' - f#' | d' - - | . . . | f#' - - | a' - g' | b' - - | g' - . |
        bells  | e' - - | g' - f#' | d' - - | b - - | c' - - | e' - c' | d' - - | . . . |

        play A B A-melody B
        """;

    const string Snowman = """
        # Mittens, a carrot and a hat that is too large: short steps, and a hop at the end of each line.
        tempo 124
        swing 0.14
        part melody  xylophone 0.71
        part answer  bassoon   0.78
        part chords  ukulele   0.26 strum
        part bass    bass      0.36 octaves
        part beat    drums     0.22

        section A
        chords | F | F | Bb | F | C | C | F | C | F | F | Bb | F | C | C | F | F |
        melody | f g a g | a - c' . | bb c' d' c' | c' - a . | g a bb a | g - e . | f - a - | g - - . |
        melody | c' d' c' a | c' - f . | d' c' bb d' | c' - a . | bb a g bb | g - e . | f - c' . | f - . . |
        beat   | k s k s |

        section B
        chords | Bb | F | C | F | Bb | F | G | C |
        answer | d - f . | a, - c . | e - g . | f - - . | bb, - d . | c - a, . | b, - d . | c - - . |
        melody | . . . d' | . . . c' | . . . bb | . . a c' | . . . d' | . . . c' | . . . b | c' . c' . |
        beat   | k h s h | k h s h | k h s h | k h s (h h) |

        play A B A-beat B
        """;

    public static readonly SoundBook Book = new("WinterHoliday")
    {
        Tunes = { ["grotto"] = Grotto, ["lake"] = Lake, ["snowman"] = Snowman },
        Recipes =
        [
            new("crunch", Loudness: -35, GenerateCrunch),
            new("footstep", Loudness: -35, GenerateCrunch) { BackgroundVolume = .4f, SharedSound = "snow" },
            new("stroke", Loudness: -33, GenerateSkateStroke) { BackgroundVolume = .4f },
            new("glide", Loudness: -40, GenerateGlide),
            new("snowball", Loudness: -27, GenerateThrow) { SharedSound = "swish" },
            new("puff", Loudness: -29, GeneratePuff),
        ],
    };

    // Generates the sound of crunching snow, which consists of many short bursts of noise.
    static Audio GenerateCrunch(SoundRequest request)
    {
        var grains = Noise.Grains(seconds: .16, density: 130, request.Random, GenerateGrain);
        var thud = Noise.Pink(.12, request.Random).LowPass(420) * Decay(.1, attackSeconds: .01) * .4;
        return grains + thud;

        Audio GenerateGrain(double progress)
        {
            var noise = Noise.Pink(.014, request.Random).BandPass(request.Random.Range(900, 2400), resonance: 1.6);
            return noise * Decay(.02, attackSeconds: .002) * (1 - .8 * progress);
        }
    }

    static Audio GenerateSkateStroke(SoundRequest request)
    {
        var pitch = Curve.Exponential((0, 1500), (.12, 2400), (.34, 1700));
        return Noise.Pink(.34, request.Random).BandPass(pitch, resonance: 2.2) * FadeInOut(.05, .22);
    }

    static Audio GenerateGlide(SoundRequest request)
    {
        Curve pitch = 1700;
        Curve volume = .7;
        var glide = Noise.Pink(2.25, request.Random).BandPass(pitch.WithVibrato(1, depth: .12), resonance: 2.5);
        return (glide * volume.WithVibrato(2, depth: .25)).MakeLoop();
    }

    static Audio GenerateThrow(SoundRequest request)
    {
        var pitch = Curve.Exponential((0, 500), (.12, 1300), (.3, 700));
        return Noise.Pink(.3, request.Random).BandPass(pitch, resonance: 1.3) * FadeInOut(.06, .16);
    }

    static Audio GeneratePuff(SoundRequest request)
    {
        var thump = Noise.Pink(.22, request.Random).LowPass(1500) * Decay(.16, attackSeconds: .006);
        var crumbs = Noise.Grains(seconds: .3, density: 70, request.Random, GenerateCrumb);
        return thump + crumbs * .5;

        Audio GenerateCrumb(double progress)
        {
            var noise = Noise.Pink(.012, request.Random).BandPass(request.Random.Range(1500, 3600), resonance: 2);
            return noise * Decay(.02, attackSeconds: .002) * (1 - progress);
        }
    }
}
