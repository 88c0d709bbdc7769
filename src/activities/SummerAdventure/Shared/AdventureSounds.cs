using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.SummerAdventure;

/// <summary>Music of the summer adventure play set, and the sound of its bees.</summary>
static class AdventureSounds
{
    const string Wander = """
        # Barefoot through wet moss: the clarinet tiptoes, the kalimba drips, and somebody answers from behind a tree.
        tempo 92
        part melody  clarinet     0.58
        part answer  glockenspiel 0.40
        part chords  kalimba      0.40 pluck
        part bass    bass         0.47 roots
        part beat    drums        0.16

        section A
        chords | Am | F | C | G | F | C | G | Am |
        melody | a . e . a . b . | c' - - - . . . . | g . e . g . a . | b - - - . . . . |
        melody | c' . a . c' . d' . | e' - - - . . . . | d' . b . d' . g . | a - - - . . . . |
        answer | . | . . . . . . c'' a' | . | . . . . . . b' g' | . | . . . . . . g' c'' | . | . . . . e'' - c'' - |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . s s |

        section B
        chords | F | C | Dm | Am | F | C | G | C |
        melody | c' - - d' f' - . . | e' - - d' c' - . . | a - - b d' - . . | c' - - b a - . . |
        melody | c' - - d' f' - . . | g' - - f' e' - . . | d' . c' . b . d' . | c' - - - - - . . |

        play A B A-beat B-melody
        """;

    const string Conga = """
        # One, two, three, kick! The line hops on the first beat and sticks out a leg on the fourth; everybody knows it after one round.
        tempo 94.5
        part melody  steeldrum 0.63
        part answer  accordion 0.59
        part chords  ukulele   0.22 stabs
        part bass    bass      0.42 roots
        part beat    drums     0.29

        section A
        chords | C | C | G | G | G | G | C | C C7 |
        melody | c' . c' . c' . g' - | . . e' d' c' - . . | b . b . b . g' - | . . f' e' d' - . . |
        melody | d' . d' . d' . g' - | . . f' e' d' - . . | c' . e' . g' . e' - | c' - - - . . . . |
        beat   | k h k h k h s s |

        section B
        chords | F | C | G | C | F | C | G | C |
        answer | c' - b a - - c' . | e' - d' c' - - . . | d' - c' b - - d' . | e' - d' c' - - . . |
        answer | a - b c' - - f' . | e' - d' c' - - . . | d' - e' d' - b - . | c' - - - - . . . |
        melody | . | . . . . . . g' - | . | . . . . . . g' - | . | . . . . . . g' - | . | . . . . g' . c'' - |
        beat   | k h k h k h s s |

        play A B A-chords B
        """;

    public static readonly SoundBook Book = new("adventure")
    {
        ClaimedWords = "sa+bees",
        Tunes = { ["wander"] = Wander, ["conga"] = Conga },
        Recipes = [new("bees", -31, CreateSwarm)],
    };

    /// <summary>Synthesises the sound of a swarm of bees that flies out, passes twice and returns.</summary>
    static Audio CreateSwarm(SoundRequest request)
    {
        var lowBee = CreateBee(pitch: 196, passesPerSecond: .23);
        var middleBee = CreateBee(pitch: 233, passesPerSecond: .31);
        var highBee = CreateBee(pitch: 262, passesPerSecond: .41);
        return (lowBee + middleBee * .7 + highBee * .5) * Curve.FadeInOut(.5, 1.6);
    }

    /// <summary>Synthesises the buzz of a single bee. Its pitch and volume rise and fall as it flies past.</summary>
    static Audio CreateBee(double pitch, double passesPerSecond)
    {
        const double Seconds = 9;
        var wingPitch = ((Curve)pitch).WithVibrato(passesPerSecond, depth: .07).WithVibrato(7, depth: .02);
        var volume = ((Curve).5).WithVibrato(passesPerSecond, depth: .6).WithVibrato(26, depth: .2);
        return Oscillator.Saw(Seconds, wingPitch).LowPass(1400, resonance: .9) * volume;
    }
}
