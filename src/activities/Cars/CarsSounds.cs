using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.Cars;

/// <summary>
/// Sounds shared by all sub-scenes of the car play set: the music, the horns and the sirens. Each sub-scene also has its own <see
/// cref="SoundBook"/>.
/// </summary>
static class CarsSounds
{
    const string SundayDrive = """
        # Sunday drive: elbows out of the window, a clarinet that hums along, and a horn that answers.
        tempo 126
        part melody clarinet  0.75
        part answer xylophone 0.6
        part chords banjo     0.26 strum
        part bass   bass      0.42 roots
        part beat   drums     0.3
        part garage bassoon   0.62 melody
        part toy    vibes     0.62 melody
        stem build garage answer chords bass beat
        stem maze toy answer bass

        section A
        chords | F | F | Bb | F | Bb | F | Gm C | F |
        melody | c' - c' bb a - f . | a - g a f - - . | bb - bb c' d' - bb . | c' - a - . . . . |
        melody | f' - - d' bb - d' . | c' - - a f - - . | g . a bb c' . e . | f - - - . . . . |
        answer | . | . . . . (f' f') c' f' . | . | . . . . (f' f') c' f' . | . | . . . . (a' a') f' a' . | . | . . . . (f' f') c' f' . |
        beat   | k h (s h) h | k (h k) s h |

        section B
        chords | C7 | F | C7 | F | Dm | Gm | G | C |
        answer | g . g a bb . g . | a . c' . f - . . | g . g a bb . d' . | c' - a - . . . . |
        answer | d' . d' c' d' . f' . | d' . bb . g - . . | b . a b d' . b . | c' . e' . g' - . . |
        beat   | k (k w) s w |

        section C
        chords | Dm | Dm | Gm | Gm | C7 | C7 | F | C7 |
        melody | d' - - c' a - f . | a - - - . . . . | bb - - a g - d . | g - - - . . . . |
        melody | g . a . bb . c' . | d' . c' . bb . g . | a - c' - f' - c' . | bb - g - . . . . |
        answer | . | . . . . (a' a') f' a' . | . | . . . . (d' d') bb d' . | . | . | . | . |
        beat   | k h (s h) h | k (h k) s h |

        play A B A-chords C A B-beat
        """;

    const int BeepLoudness = -27;
    const int SirenLoudness = -30;

    public static readonly SoundBook Book = new("cars")
    {
        ClaimedWords = "engine+beep engine+siren buuble+spawn",
        Recipes =
        [
            new("vintage+beep", BeepLoudness, CreateKlaxon),
            new("brisko+beep", BeepLoudness, CreateChime),
            new("race+beep", BeepLoudness, static _ => CreateHorn(key: 76, blasts: [.07, .07, .16])),
            new("digger+beep", BeepLoudness, static _ => CreateHorn(key: 55, blasts: [.42])),
            new("fire+beep", BeepLoudness, static _ => CreateHorn(key: 60, blasts: [.2, .34])),
            new("police+beep", BeepLoudness, static _ => CreateHorn(key: 71, blasts: [.12, .12])),
            new("police+siren", SirenLoudness, static _ => CreateSiren(lowKey: 62, highKey: 74, period: .5)),
            new("siren", SirenLoudness, static _ => CreateSiren(lowKey: 64, highKey: 69, period: 1)) { SharedSound = "siren" },
            SoundRecipe.Alias("buuble+spawn", "bubbles_loop"),
        ],
        Tunes = { ["sundaydrive"] = SundayDrive },
    };

    /// <summary>Duration of a siren and its flashing lights, in seconds.</summary>
    const double SirenTime = 3;

    /// <summary>Returns the arrangement of the car play set's music for a sub-scene.</summary>
    /// <param name="place">"build" for the arrangement with bassoon, "maze" with bells, or "road" with all instruments.</param>
    public static SoundClip GetMusic(string place) => Book.GetClip($"mus_sundaydrive_{place}_loop");

    /// <summary>Generates the sound of a bulb horn, whose pitch rises and falls.</summary>
    static Audio CreateKlaxon(SoundRequest request)
    {
        const double Seconds = .62;
        var pitch = Exponential((0, 250), (.16, 420), (.34, 430), (Seconds, 210));
        var bulb = Oscillator.Saw(Seconds, pitch.WithVibrato(24, depth: .03)) * .6;
        var horn = Oscillator.Square(Seconds, pitch);
        return (bulb + horn).LowPass(1500, resonance: 1) * FadeInOut(.02, .18);
    }

    /// <summary>Generates the four-note chime of a street vendor's van.</summary>
    static Audio CreateChime(SoundRequest request)
    {
        int[] keys = [67, 72, 76, 79];
        return Audio.Sequence(keys.Length, interval: .13, i =>
            Oscillator.Square(.2, Pitch.FromMidiKey(keys[i])).LowPass(2200, resonance: 1) * FadeInOut(.01, .1));
    }

    /// <summary>Generates one or more blasts of a two-tone horn.</summary>
    /// <param name="key">MIDI key of the lower tone.</param>
    /// <param name="blasts">Duration of each blast, in seconds.</param>
    static Audio CreateHorn(int key, double[] blasts)
    {
        const double MajorThird = 1.26;
        const double Pause = .05;
        double pitch = Pitch.FromMidiKey(key);
        double start = 0;
        var sounds = new List<(double Start, Audio Sound)>();
        foreach (double duration in blasts)
        {
            var lowerTone = Oscillator.Square(duration, pitch);
            var upperTone = Oscillator.Square(duration, pitch * MajorThird) * .8;
            sounds.Add((start, (lowerTone + upperTone).LowPass(1700, resonance: 1) * FadeInOut(.012, .05)));
            start += duration + Pause;
        }
        return Audio.Mix([.. sounds]);
    }

    /// <summary>Generates a siren that alternates between two tones. It is soft, so that it does not frighten small children.</summary>
    /// <param name="lowKey">MIDI key of the lower tone.</param>
    /// <param name="highKey">MIDI key of the higher tone.</param>
    /// <param name="period">Duration of one cycle of both tones, in seconds.</param>
    static Audio CreateSiren(int lowKey, int highKey, double period)
    {
        double lowPitch = Pitch.FromMidiKey(lowKey);
        double highPitch = Pitch.FromMidiKey(highKey);
        var pitches = new List<(double Time, double Pitch)>();
        for (double time = 0; time < SirenTime; time += period)
        {
            pitches.Add((time, lowPitch));
            pitches.Add((time + period * .45, lowPitch));
            pitches.Add((time + period * .5, highPitch));
            pitches.Add((time + period * .95, highPitch));
        }
        pitches.Add((SirenTime, lowPitch));
        return Oscillator.WarmSine(SirenTime, Linear([.. pitches]), overtones: 1.3).LowPass(1800) * FadeInOut(.03, .3);
    }
}
