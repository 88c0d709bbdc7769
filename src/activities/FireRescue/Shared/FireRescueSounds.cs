using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.FireRescue;

/// <summary>
/// Music and sounds of the fire brigade. The main theme is a march, with a lullaby version for the station at night and a fast version for
/// the alarm.
/// </summary>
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
        melody | g . f e g - c' . | a . g f a - - . | b . a g b - d' . | c' - g - e - . . |
        melody | c' . b a c' - e' . | a . g f a - c' . | g . g a b . d' . | c' . g . c' . . . |
        answer | . | . . . . . . f' a' | . | . . . . . . g' e' | . | . . . . . . a' f' | . | . . . . e' g' c'' . |
        beat   | k h s h k h s (h h) |

        section B
        chords | G | C | G | C | F | C | D | G |
        melody | d' . d' d' b - d' . | c' - - - g - . . | d' . d' d' b - d' . | e' - c' - g - . . |
        melody | a . b . c' - a . | g . c' . e' - - . | d' - d' c' a - f# . | g - - - . . . . |
        answer | . | . . . . c' e' g' . | . | . | . | . . . . e' g' . . | . | . . . . g' b' d'' . |
        beat   | (k+h h) (s h) (k+h h) (s h) |

        section C
        chords | Am | Em | F | C | Dm | C | D7 | G |
        melody | c' . c' b c' - e' . | b - g - e - . . | a . a g a - c' . | g - e - c - . . |
        melody | f . f e f - a . | e - g - c' - . . | d' - c' - a - f# . | g - b - . . . . |
        answer | . | . . . . . . g' e' | . | . . . . e' g' c'' . | . | . . . . . . g' e' | . | . |
        beat   | k h s h | k h s h | k h s h | k h s (h h) |

        play A B A-beat C A-melody B A
        """;

    const string Nightwatch = """
        # The engine sleeps, and so does the brigade.
        tempo 76
        part melody  glockenspiel 0.55
        part chords  harp      0.50 roll
        part bass    bass      0.42 roots

        section A
        chords | C | F | G | C | Am | F | G | C |
        melody | g - f e g - c' - | a - g f a - - . | b - a g b - d' - | c' - g - e - . . |
        melody | c' - b a c' - e' - | a - g f a - c' - | g - g a b - d' - | c' - - - . . . . |

        section B
        chords | F | C | G | C |
        melody | a - c' - a - - . | g - c' - g - - . | f - g f d - f - | e - - - . . . . |

        play A B A-melody B
        """;

    const string Scramble = """
        # Where are my boots?
        tempo 168
        part melody  xylophone 0.57
        part honk    horn      0.25
        part chords  piano     0.21 stabs
        part bass    bass      0.34 octaves
        part beat    drums     0.29

        section A
        chords | Am | Am | Dm | Am | F | Am | E | Am |
        melody | a b c' a e' - c' . | a b c' a e' - . . | d' e' f' d' a' - f' . | e' c' a c' e' - . . |
        melody | f' e' d' c' a - c' . | e' d' c' b a - . . | g# a b g# e' - b . | a - a' - a . . . |
        honk   | . | . . . . . . e' a | . | . . . . . . e' a | . | . . . . . . c' a | . | . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k k s s |

        section B
        chords | C | G | Am | E | Dm | Am | E | E |
        melody | c' e' e' d' c' - g . | b d' d' c' b - g . | a c' c' b a - e . | g# . b . e' - . . |
        melody | d' f' f' e' d' - a . | c' e' e' d' c' - a . | b c' d' b g# - b . | e' - e - e' . . . |
        honk   | c' . c' . . . . . | b . b . . . . . | a . a . . . . . | . . . . e' . e' . |
        honk   | a . a . . . . . | a . a . . . . . | b . b . . . . . | . . . . e' . e' . |
        beat   | k s k s k s k (s s) |

        play A B A
        """;

    public static readonly SoundBook Book = new("fire")
    {
        ClaimedWords = "smoke+billowing fire+extinguisher helicopter+flying",
        Recipes =
        [
            new("smoke", -33, Smoke),
            new("extinguisher", -31, Foam),
            // This sound is quiet, because it plays in the background for minutes.
            SoundRecipe.Alias("flying", "helicopter_loop") with { Loudness = -34 },
        ],
        Tunes = { ["brigade"] = Brigade, ["nightwatch"] = Nightwatch, ["scramble"] = Scramble },
    };

    // Generates the sound of billowing clouds of smoke.
    static Audio Smoke(SoundRequest request)
    {
        const double BillowsPerSecond = 4 / 3.0;
        var pitch = ((Curve)520).WithVibrato(BillowsPerSecond, depth: .45);
        var volume = ((Curve).7).WithVibrato(BillowsPerSecond, depth: .55);
        var smoke = Noise.Pink(3.5, request.Random).BandPass(pitch, resonance: .8) * volume;
        return smoke.MakeLoop(fadeSeconds: .5);
    }

    // Generates the sound of foam. It is softer than that of water, with many small bubbles.
    static Audio Foam(SoundRequest request)
    {
        var hiss = Noise.Pink(2.5, request.Random).BandPass(((Curve)2600).WithVibrato(2.5, depth: .15), resonance: .9);
        var hissVolume = ((Curve).7).WithVibrato(7, depth: .8);
        var bubbles = Noise.Grains(seconds: 2.4, density: 30, request.Random, _ => CreateBubble(request.Random.Range(700, 1300)));
        return (hiss * hissVolume + bubbles).MakeLoop(fadeSeconds: .5);
    }

    static Audio CreateBubble(double endPitch) => Oscillator.Sine(.05, Exponential((0, 500), (.05, endPitch))) * Decay(.05) * .6;

    /// <summary>
    /// Returns the arrangement of the fire brigade's march for a sub-scene: xylophone for the training tower, flute for the helicopter
    /// flight, and horn for all others.
    /// </summary>
    public static SoundClip GetTune(string place) => Book.GetClip($"mus_brigade_{place}_loop");
}
