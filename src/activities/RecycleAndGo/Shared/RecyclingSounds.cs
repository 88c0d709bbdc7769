using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.RecycleAndGo;

/// <summary>Music and sounds for the RecycleAndGo play set. All sub-scenes play the same tune with different instruments.</summary>
static class RecyclingSounds
{
    const string TinCans = """
        # A band of tins, bottles and a leaky hose. It starts over each time as if it had just been found.
        tempo 126
        part melody marimba   0.74
        part answer clarinet  0.64
        part chords ukulele   0.26 strum
        part bass   bass      0.35 roots
        part beat   drums     0.25
        part bottle vibes     0.44 melody
        part hose   bassoon   0.72 melody
        stem belt   melody answer chords bass beat
        stem works  hose answer chords bass beat
        stem town   bottle answer bass

        section A
        chords | C | C | F | G | C | Am | Dm G | C |
        melody | e . . e f . e . | d . c . . . . . | a . . a g . f . | g . b . . . . . |
        melody | c' . . c' d' . c' . | b . a . . . . . | f . . a g . b . | c' - - . c . . . |
        answer | . | . . . . . . (g' a') g' | . | . . . . . . (d' e') d' | . | . . . . . . (e' f') e' | . | . . . . (c' c') c' . . |
        beat   | k h s h k (h h) s h |

        section B
        chords | F | C | F | C | Dm | Am | F | G |
        answer | c' - - d' c' . a . | g - - a g . e . | c' - - d' f' . a' . | g' - - - . . . . |
        answer | f' - - e' d' . . . | e' - - d' c' . . . | f' . g' . f' . c' . | d' - b - g - . . |
        beat   | k (h h) s h k k s (s s) |

        play A B A-chords B-beat A
        """;

    public static readonly SoundBook Book = new("recycleandgo")
    {
        Recipes =
        [
            new("ambience+hall", Loudness: -40, CreateHallAmbience) { Kind = SoundKind.Ambience },
            SoundRecipe.Alias("ambience+workshop", "ambience_house_interior"),
            SoundRecipe.Alias("ambience+town", "ambience_city"),
        ],
        Tunes = { ["tincans"] = TinCans },
    };

    // Generates the sound of the conveyor belts: a humming motor and clicking rollers.
    static Audio CreateHallAmbience(SoundRequest request)
    {
        const float Seconds = 9;
        var rumble = Noise.Pink(Seconds, request.Random).BandPass(170, resonance: .7) * .3;
        Curve volume = .05;
        var motor = Oscillator.WarmSine(Seconds, 64, overtones: .5) * volume.WithVibrato(.25, depth: .4);
        var rollers = Audio.Sequence(16, interval: .5, static i => Material.Plastic.Hit(i % 2 == 0 ? 420 : 360, hardness: .12) * .035);
        return (rumble + motor + rollers).MakeLoop(fadeSeconds: 1);
    }
}
