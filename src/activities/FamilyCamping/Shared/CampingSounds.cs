using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FamilyCamping;

/// <summary>Music of the camping play set, and the sounds of its river and waterfall.</summary>
static class CampingSounds
{
    /// <summary>Name of the guitar song for the campfire, 38 seconds long.</summary>
    public const string FiresideSong = "fireside";

    /// <summary>Name of the guitar song for the camp, 7.4 seconds long.</summary>
    public const string CampSong = "ditty";

    const double LoopSeconds = 8;

    const string Trail = """
        # Boots on a path: a banjo walks ahead and somebody whistles after it.
        tempo 106
        swing 0.2
        part lead    banjo    0.55
        part melody  whistle  0.64
        part answer  marimba  0.70
        part chords  guitar   0.30 pluck
        part bass    bass     0.36 roots
        part beat    drums    0.15

        section A
        chords | G | Em | C | D | G | Am | G D | G |
        lead   | b b a g b - g . | e - g a b - - . | c' c' b a g - e . | d - - - . . b c' |
        lead   | d' b d' e' g' - d' . | e' - d' c' a - . . | b - a g a . f# . | g . d . g . . . |
        beat   | b h w h |

        section B
        chords | C | G | Am | Em | C | G | Am | D |
        melody | e - - g e - c . | d - - - b, - . . | c - e - a - g e | g - - - e - . . |
        melody | e - g - a - g e | d - g - b - . . | a - g e c - e . | d - - - . . . . |
        beat   | b h w (h h) |

        section C
        chords | Em | C | G | D |
        answer | e - f# g b - g . | e - g - c' - - . | b - a g b - d' . | a - - - . . . . |

        play A B A C C-answer B-beat A-chords
        """;

    const string Fireside = """
        # Sixteen bars to sway to.
        tempo 101
        part voice   clarinet 0.61
        part sparks  kalimba  0.34
        part chords  guitar   0.26 strum
        part bass    bass     0.26 roots

        section A
        chords | C | Em | F | C | F | C | Dm | G |
        voice  | g - e - g - - a | g - e - - - . . | a - f - a - - c' | g - - - . . . . |
        voice  | a - b c' a - f - | g - a g e - c - | d - e f a - f - | g - - - . . . . |

        section B
        chords | Am | Em | F | C | F | C | Dm G | C |
        voice  | e' - d' c' a - - . | b - a g e - - . | a - b c' f' - e' d' | e' - - - c' - - . |
        voice  | a - b c' a - f - | g - a c' e' - c' - | d' - e' f' d' - b - | c' - - - - - . . |
        sparks | . . . . . . a' e' | . . . . . . g' e' | . | . . . . g' e' c' g |
        sparks | . . . . . . f' c' | . . . . . . e' g' | . | . . . . g' e' c' g |

        play A B
        """;

    const string Ditty = """
        # Four bars, quick and cheeky.
        tempo 130
        swing 0.3
        part tune    ukulele  0.52
        part chords  guitar   0.30 strum
        part bass    bass     0.24 roots

        section A
        chords | C | F | C G | C |
        tune   | e g g a g - e . | f a a c' a - f . | c' b a g f e d b, | c - . . c' - . . |

        play A
        """;

    public static readonly SoundBook Book = new("trip")
    {
        Recipes =
        [
            new("river+loop", Loudness: -38, name => CreateWater(name, pitch: 620, gurglesPerSecond: 5)) { Kind = SoundKind.Ambience },
            new("falls+loop", Loudness: -38, name => CreateWater(name, pitch: 1050, gurglesPerSecond: 2)) { Kind = SoundKind.Ambience },
        ],
        Tunes = { ["trail"] = Trail, [FiresideSong] = Fireside, [CampSong] = Ditty },
    };

    static Audio CreateWater(SoundRequest request, double pitch, double gurglesPerSecond)
    {
        var noise = Noise.Pink(LoopSeconds + 1, request.Random);
        var cutoff = ((Curve)pitch).WithVibrato(3 / LoopSeconds, depth: .2);
        var volume = ((Curve).3).WithVibrato(2 / LoopSeconds, depth: .25);
        var rush = noise.BandPass(cutoff, resonance: .6) * volume;
        var gurgles = Noise.Grains(LoopSeconds - .5, gurglesPerSecond, request.Random,
            _ => CreateGurgle(request.Random.Range(380.0, 820.0)));
        return (rush + gurgles).MakeLoop(fadeSeconds: 1);
    }

    static Audio CreateGurgle(double pitch)
    {
        const double Seconds = .07;
        var risingPitch = Curve.Exponential((0, pitch), (Seconds, pitch * 1.7));
        return Oscillator.Sine(Seconds, risingPitch) * Curve.FadeInOut(.008, .05) * .05;
    }
}
