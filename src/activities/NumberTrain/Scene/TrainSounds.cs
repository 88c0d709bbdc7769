using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Mobbi.NumberTrain;

/// <summary>Sounds and music of the number train. The music gains a second layer while the train is fast.</summary>
static class TrainSounds
{
    /// <summary>Tempo of the number train's music, in beats per minute.</summary>
    public const float Tempo = 112;

    // Score of the music. The second layer, which is added while the train is fast, consists of the stem "rich".
    static readonly string trot = $"""
        tempo {Tempo}
        part melody  clarinet 0.62
        part chords  banjo    0.24 strum
        part bass    bass     0.36 octaves
        part answer  whistle  0.50
        part rails   drums    0.16
        part bells   xylophone 0.45 melody
        stem base melody chords bass
        stem rich answer rails bells

        section A
        chords | C | C | F | C | Am | Dm | G | C |
        melody | e . e d e . g . | e . d . c - . . | f . f g a . f . | g - - - . . . . |
        melody | c' . c' b a . c' . | a . g . f - . . | g . g f e . d . | c - - - . . . . |
        answer | . | . . . . e' g' e' . | . | . . . . g' e' g' . | . | . . . . f' a' f' . | . | . . . . c'' g' c'' . |
        rails  | (k h) (h h) (s h) (h h) |

        section B
        chords | F | C | G | C | F | C | D7 | G |
        melody | a - - g f - a - | g - - f e - . . | b, . d . g . f . | e - g - c - . . |
        melody | a - - g f - a - | c' - - b g - . . | a . g . f# . a . | g - - - . . . . |
        answer | c'' - a' - | . . e' . | d'' - b' - | . . g' . | c'' - a' - | . . e' . | f#' a' d'' . | b' - - . |
        rails  | (k h) (h h) (s h) (s s) |

        section C
        chords | Am | Em | F | C | Dm | Am | D7 | G |
        melody | a - . b c' . a . | g - . a b . g . | f - . g a . c' . | g - - - . . . . |
        melody | f - . e d . f . | e - . d c . e . | f# - . a c' . a . | b - g - . . . . |
        answer | . | . | . | . . . . e' g' e' . | . | . | . | . . . . d'' b' g' . |
        rails  | (k h) (h h) (s h) (h h) |

        play A A B A C
        """;

    public static readonly SoundBook Book = new("numbertrain")
    {
        Recipes =
        [
            new("toot", -26, GenerateToot), new("squeal", -27, GenerateSqueal), new("plate", -30, Plate), new("roll", -27, Roll),
        ],
        Tunes =
        {
            ["trot"] = trot,
            ["drumfill"] = $"""
                tempo {Tempo}
                part beat drums 0.5
                section A
                beat | (s s) (s s) (s s) k |
                play A
                once A
                """,
        },
    };

    /// <summary>Generates the sound of a short two-tone whistle.</summary>
    static Audio GenerateToot(SoundRequest request)
    {
        const double Seconds = .2;
        var bend = Exponential((0, .93), (.05, 1), (Seconds, 1.03));
        var lowTone = Oscillator.WarmSine(Seconds, bend * Pitch.FromMidiKey(72), overtones: .8);
        var highTone = Oscillator.WarmSine(Seconds, bend * Pitch.FromMidiKey(76), overtones: .8) * .7;
        var steam = Noise.Pink(Seconds, request.Random).BandPass(1400, resonance: .8) * .5;
        return (lowTone + highTone + steam) * FadeInOut(.03, .08);
    }

    /// <summary>Generates the squeal of air escaping from a balloon.</summary>
    static Audio GenerateSqueal(SoundRequest request)
    {
        const double CrossfadeSeconds = .25;
        const double ShortSeconds = .7;
        if (request.IsLoop) return CreateSqueak(1 + CrossfadeSeconds, pitch: 430, flapsPerSecond: 22).MakeLoop();
        double flapsPerSecond = request.Random.Range(24, 30);
        var pitch = Exponential((0, 700), (.15, 820), (ShortSeconds, 330));
        return CreateSqueak(ShortSeconds, pitch, flapsPerSecond) * FadeInOut(.02, .2);
    }

    // Generates the sound of the neck of a balloon, which flaps in the escaping air.
    static Audio CreateSqueak(double seconds, Curve pitch, double flapsPerSecond)
    {
        var volume = ((Curve).6).WithVibrato(flapsPerSecond, depth: .5);
        return Oscillator.Saw(seconds, pitch.WithVibrato(flapsPerSecond, depth: .09)).BandPass(900, resonance: .9) * volume;
    }

    static Audio Plate(SoundRequest request)
    {
        var clink = Material.Glass.Hit(request.Random.Range(760, 860), hardness: .3, decayFactor: .5);
        var table = Material.Wood.Hit(300, hardness: .4, decayFactor: .4) * .5;
        return clink + table;
    }

    /// <summary>Generates the sound of the gift boxes rolling in, with bumps at increasing intervals.</summary>
    static Audio Roll(SoundRequest request)
    {
        const int BumpCount = 9;
        return Audio.Mix([.. Enumerable.Range(0, BumpCount).Select(CreateBump)]);

        (double Start, Audio Bump) CreateBump(int i)
        {
            double start = .09 * i + .012 * i * i;
            var box = Material.Skin.Hit(request.Random.Range(170, 250), hardness: .5 + .05 * i);
            var ground = Material.Wood.Hit(380, hardness: .4, decayFactor: .3) * .3;
            return (start, box + ground);
        }
    }
}
