using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.ConstructionSite;

/// <summary>Music and sounds of the construction site. The names of sounds that only exist here begin with "site".</summary>
static class SiteSounds
{
    const string HardHats = """
        # Hard hats on: a work song, whistled, that the hammers answer.
        tempo 112
        part melody whistle   0.64
        part answer marimba   0.82
        part chords accordion 0.16 stabs
        part bass   bass      0.38 roots
        part beat   drums     0.30
        part sand   bassoon   0.55 melody
        part crane  horn      0.50 melody
        stem desert sand answer chords bass beat
        stem beach crane answer chords bass beat

        section A
        chords | G | G | C | G | G | C | Am D | G |
        melody | d . g a b . g . | a - g - . . . . | c' . c' b c' . e' . | d' - b - . . . . |
        melody | b . b c' d' . b . | e' - c' - . . . . | a . b c' a . d . | g . g . . . . . |
        answer | . | . . . . g g d . | . | . . . . b b g . | . | . . . . c' c' g . | . | . . . . d d g . |
        beat   | k w (k k) s+w |

        section B
        chords | C | G | Am | D | C | G | Am D | G D |
        answer | g g a . g . e . | b b a . g . b . | c' c' b . a . c' . | a - f# - d - . . |
        answer | g g a . c' . e' . | d' d' c' . b . g . | c' . b a f# . a . | g - - - . . . . |
        beat   | (k w) (t w) (k w) (s w) |

        section C
        chords | Em | C | G | D | Em | C | Am | D |
        melody | e - e f# g - e . | e - g - c' - - . | d' - c' b g - b . | a - - - . . . . |
        melody | e - e f# g - b . | c' - b a g - e . | a . b c' a . e . | d - f# - a - - . |
        answer | . | . | . | . . . . d d a . | . | . | . | . |
        beat   | (k w) (t w) (k w) (s w) |

        play A B A-chords C B-beat A
        """;

    const string Sandwiches = """
        # The hats are off: a lazy song on upturned buckets. "Sandwiches, sandwiches, what is in today?"
        tempo 92
        swing 0.3
        part melody clarinet 0.62
        part answer marimba  0.72
        part chords ukulele  0.26 strum
        part bass   bass     0.38 roots
        part beat   drums    0.24
        part moon   vibes    0.60 melody
        stem rooftop melody answer chords bass beat
        stem night moon answer chords bass

        section A
        chords | F | F | Bb | F | Bb | F | Gm C | F |
        melody | a - f a c' - . . | a - f a c' - . . | d' . d' c' bb . g . | a - - - . . . . |
        melody | bb . bb a bb . d' . | c' - a - f - . . | g . a bb . a g . | f - - - . . . . |
        answer | . . . . . . c' d' | . . . . . . f' c' | . | . . . . c' a f . | . | . . . . . . a c' | . | . . . . . c f . |
        beat   | k b s (. b) |

        section B
        chords | Dm | Bb | F | C | Dm | Bb | Gm C | F C |
        answer | f' . e' d' a - . . | d' . c' bb f - . . | a . bb . c' . d' . | e' - c' - e' - . . |
        answer | f' . e' d' a . d' . | d' c' bb . bb . . . | d' . d' c' bb . g . | f - - - . . f g |
        beat   | k b (s s) b |

        play A B A-answer B-chords A
        """;

    public static readonly SoundBook Book = new("site")
    {
        ClaimedWords = "site",
        Recipes =
        [
            new("jackhammer", Loudness: -30, Jackhammer),
            new("hydraulics", Loudness: -33, Hydraulics),
            new("reversing", Loudness: -32, Reversing) { SharedSound = "reverse_beep" },
            new("scoop", Loudness: -28, Scoop),
            new("wrecking+hit", Loudness: -24, Crash),
            new("winch", Loudness: -33, Winch),
            // The horn has no cooldown, because it announces the next truck and must always be audible.
            SoundRecipe.Alias("horn", "truck_horn") with { Cooldown = 0 },
        ],
        Tunes = { ["hardhats"] = HardHats, ["sandwiches"] = Sandwiches },
    };

    /// <summary>
    /// Returns the music for an ambience: one song for work, and another for the break and the night. The ambience also determines the lead
    /// instrument.
    /// </summary>
    public static SoundClip GetTune(string ambience)
    {
        string song = ambience is "ambience_rooftop" or "night" ? "sandwiches" : "hardhats";
        return Book.GetClip($"mus_{song}_{ambience}_loop");
    }

    static Audio Jackhammer(SoundRequest request)
    {
        const double HitInterval = .0625;
        return Audio.Sequence(20, HitInterval, CreateHit).MakeLoop(fadeSeconds: HitInterval);

        Audio CreateHit(int index)
        {
            var metal = Material.Tin.Hit(360 + 25 * (index % 3), hardness: .5, decayFactor: .12);
            var air = Noise.Pink(.05, request.Random).BandPass(900, resonance: 1) * Decay(.05) * .8;
            return metal + air;
        }
    }

    static Audio Hydraulics(SoundRequest request)
    {
        const double Seconds = .7;
        var motor = Oscillator.Saw(Seconds, Exponential((0, 190), (.3, 280), (Seconds, 250))).LowPass(1100, resonance: 2) * .5;
        var hiss = Noise.Pink(Seconds, request.Random).BandPass(1600, resonance: 1.5) * .35;
        return (motor + hiss) * FadeInOut(.08, .25);
    }

    static Audio Winch(SoundRequest request)
    {
        const int ClickCount = 18;
        const double ClickInterval = .125;
        var saw = Oscillator.Saw(ClickCount * ClickInterval, 110);
        var motor = saw.LowPass(700) * .3 + saw.BandPass(660, resonance: 1);
        Curve volume = .8;
        var trembling = volume.WithVibrato(8, depth: .25);
        var ratchet =
            Audio.Sequence(ClickCount, ClickInterval, i => Material.Tin.Hit(i % 2 == 0 ? 520 : 580, hardness: .3, decayFactor: .12) * .5);
        return (motor * trembling + ratchet).MakeLoop();
    }

    static Audio Reversing(SoundRequest request) =>
        Oscillator.WarmSine(seconds: .3, Pitch.FromMidiKey(79), overtones: .3) * FadeInOut(.015, .05);

    static Audio Scoop(SoundRequest request)
    {
        var bucket = Material.Tin.Hit(310, hardness: .35, decayFactor: .3) * .6;
        var sand = Noise.Pink(.5, request.Random).BandPass(Exponential((0, 900), (.5, 380)), resonance: 1) * FadeInOut(.02, .3);
        var pebbles = Noise.Grains(seconds: .45, density: 40, request.Random,
            _ => Material.Wood.Hit(request.Random.Range(400, 900), hardness: .4, decayFactor: .15) * .25);
        return bucket + sand + pebbles;
    }

    static Audio Crash(SoundRequest request)
    {
        var thud = Material.Skin.Hit(190, hardness: .8, decayFactor: 1.4);
        var clang = Material.Bell.Hit(330, hardness: .4, decayFactor: .3) * .35;
        var bricks = Noise.Grains(seconds: .6, density: 30, request.Random,
            _ => Material.Plastic.Hit(request.Random.Range(500, 1300), hardness: .6) * .45);
        return thud + clang + bricks;
    }
}
