using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.FoodFun;

/// <summary>Music for the food play set, and kitchen sounds that are not in the shared sound book.</summary>
static class FoodSounds
{
    const string Bakery = """
        # Bakery: an accordion strolls by with a tray of warm buns.
        tempo 116
        part melody  accordion 0.62
        part answer  marimba  0.70
        part chords  ukulele  0.28 strum
        part bass    bass     0.40 roots
        part beat    drums    0.24
        part pizza   guitar   0.75 melody
        part cafe    piano    0.62 melody
        part stroll  whistle  0.67 melody
        part errand  clarinet 0.73 melody
        stem house pizza answer chords bass beat
        stem evening cafe answer bass
        stem park stroll answer chords bass
        stem city errand answer chords bass beat

        section A
        chords | F | Dm | Gm | C | F | Bb | F C | F |
        melody | f . g a a - g f | f . e f d - . . | g . a bb bb - a g | g . f g e - . . |
        melody | a . bb c' c' - bb a | d' . c' d' bb - . . | a . g a g . e . | f - - - . . . . |
        beat   | k h s h | k h s h | k h s h | k h s (s s) |

        section B
        chords | Bb | F | C | F | Bb | F | G | C |
        answer | d' d' . bb c' . d' . | c' c' . a bb . c' . | g . a bb c' . bb g | a - f - . . . . |
        answer | d' d' . bb c' . d' . | f' f' . d' c' . a . | b . b c' d' . b . | c' - g - c' . . . |
        beat   | k . h h s . h . |

        section C
        chords | Dm | Am | Bb | F | Gm | Dm | G | C |
        melody | d' . d' c' a - f . | c' . c' bb a - c' . | bb . bb a f - d . | f . g a f - . . |
        melody | bb . a g d - g . | a . g f d - f . | g . a b d' - b . | c' - - - g - . . |
        beat   | k h s h | k h s h | k h s h | k h (s h) s |

        play A B A C A B-beat A-melody
        """;

    public static readonly SoundBook Book = new("food")
    {
        Tunes = { ["bakery"] = Bakery },
        Recipes =
        [
            new("flour+loop", Loudness: -32, GeneratePouring),
            new("oven+loop", Loudness: -36, GenerateOvenHum),
            new("slot", Loudness: -28, GenerateHarpNote),
        ],
    };

    /// <summary>Returns the names of numbered sounds with rising pitch, for objects that appear one by one.</summary>
    public static IEnumerable<string> GetNumberedNames(string sound, int count) =>
        Enumerable.Range(1, count).Select(number => $"{sound}_{number:00}");

    static Audio GeneratePouring(SoundRequest request)
    {
        var trickle = Noise.Pink(2.5, request.Random).BandPass(2400, resonance: .8) * ((Curve).5).WithVibrato(4, depth: .95);
        var taps =
            Audio.Sequence(20, interval: .125, static i => Material.Tin.Hit(i % 2 == 0 ? 900 : 1050, hardness: .4, decayFactor: .2) * .25);
        return (trickle + taps).MakeLoop(fadeSeconds: .5);
    }

    static Audio GenerateOvenHum(SoundRequest request)
    {
        var hum = Oscillator.WarmSine(seconds: 2.5, 156, overtones: 2) * ((Curve).3).WithVibrato(2, depth: .2);
        var crackle = Noise.Grains(seconds: 2.3, density: 14, request.Random,
            _ => Noise.Pink(.02, request.Random).BandPass(2600, resonance: 1.5) * Decay(.02) * .3);
        return (hum + crackle).MakeLoop(fadeSeconds: .5);
    }

    static Audio GenerateHarpNote(SoundRequest request) =>
        PluckedString.Harp.Pluck(Pitch.FromPentatonicStep(request.Name.LastNumber - 1), seconds: .6);
}
