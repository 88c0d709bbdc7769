using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Music and sounds of the beekeeping play set. The meadow has a fast tune, the farmyard a calm one, and the inside of the hive a slow one.
/// </summary>
static class BeeSounds
{
    public const string StartFlight = "play_music_flight_honeybee";
    public const string EndFlight = "stop_music_flight_honeybee";
    public const string InTheAir = "play_music_bee_flying";
    public const string AtRest = "play_music_bee_notflying";

    const string Honeybee = """
        # From flower to flower: the flute cannot sit still, the kalimba waits on the petals.
        tempo 126
        part melody  flute    0.56
        part answer  kalimba  0.70
        part chords  ukulele  0.26 strum
        part bass    bass     0.36 roots
        part beat    drums    0.18

        section A
        chords | C | Am | Dm | G | C | Am | Dm G | C |
        melody | g a g e g - c' . | a b a e a - c' . | f g a c' a - f . | g a b d' b - g . |
        melody | e' d' e' g' e' - c' . | c' b a e a - - . | f' e' d' c' b c' d' b | c' - - - . . . . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k h s s |

        section B
        chords | F | C | G | C | F | C | D | G |
        answer | c' . . b a - f . | g . . a g - e . | b . . a g - b . | c' - g - e - . . |
        answer | c' . . b a - f' . | e' . . d' c' - . . | d' - e' d' a - c' - | b - - - . d' b a |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k s s h |

        section C
        chords | Am | Em | F G | C | Dm | Am | D | G |
        melody | e' - - - d' - c' - | b - - - . . . . | c' - - - b - a - | g - - - . . . . |
        melody | a - b - c' - d' - | e' - - - c' - . . | d' - - c' a - f# - | g - - - . . . . |
        beat   | k h s h | k h s h | k h s h | k (h h) s h |

        play A B A C A-beat B
        """;

    const string Lavender = """
        # Late sun on the yard: a clarinet with its sleeves rolled up.
        tempo 92
        part melody  clarinet  0.60
        part second  accordion 0.60
        part chords  guitar    0.34 pluck
        part bass    bass      0.36 roots

        section A
        chords | F | C | Dm | Bb | F | C | Bb C | F |
        melody | c' - bb a c' - - . | g - a bb g - - . | a - g f d' - - . | bb - - - . . . . |
        melody | c' - bb a f' - - . | e' - d' c' g - - . | bb - c' d' c' - e' - | f' - - - . . . . |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F C |
        second | . . d' - f' - e' - | d' - c' - a - - . | . . bb - d' - c' - | bb - a - g - - . |
        second | . . d' - f' - e' - | d' - c' - f' - - . | e' - - d' c' - bb - | a - - - . . a bb |

        play A A B A-chords B
        """;

    const string Amber = """
        # It is warm in here, and something drips from the ceiling.
        tempo 76
        part melody  kalimba      0.62
        part drops   glockenspiel 0.24
        part chords  clarinet     0.18 hold
        part bass    bassoon      0.32 roots

        section A
        chords | Am | F | C | G | Am | F | G | C |
        melody | a - b c' e' - - . | c' - b a f - - . | g - a c' e' - - d' | d' - b - g - - . |
        melody | a - b c' e' - - . | a' - g' f' c' - - . | b - - a g - d' - | c' - - - . . . . |

        section B
        chords | F | C | Dm | Am | F | C | G | G |
        drops  | . . a' . . . f' . | . . . . e' . . . | . . f' . . . a' . | . . . . e' . . . | . . a' . f' . . . | . . . . g' . e' . | . . d' . . . b . | g - - - . . . . |

        play A B A
        """;

    /// <summary>Sound bank of the beekeeping play set. The music of the meadow is quieter while the bee rests.</summary>
    public static readonly SoundBook Book = new("beekeeping")
    {
        ClaimedWords = "honeybee",
        Recipes =
        [
            new("jar", -28, ClinkJar) { SharedSound = "glass_clink" },
            new("ambience+hive", -40, static _ => Hum()) { Kind = SoundKind.Ambience },
        ],
        Tunes = { ["honeybee"] = Honeybee, ["lavender"] = Lavender, ["amber"] = Amber },
        Events =
        {
            [InTheAir] = static _ => SetVolume(1),
            [AtRest] = static _ => SetVolume(.55f),
            [EndFlight] = static _ =>
            {
                SetVolume(1);
                Sound.GetPlaylist().Stop(fadeSeconds: .5f);
            },
        },
    };

    static void SetVolume(float volume)
    {
        if (Sound.GetPlaylist() is { CurrentName: StartFlight } list) list.Volume = volume;
    }

    static Audio ClinkJar(SoundRequest request)
    {
        var pitch = Pitch.FromPentatonicStep(7 + request.Take);
        return Material.Glass.Hit(pitch, hardness: .5);
    }

    // Generates the hum of many bees, mixed from three voices with different pitches.
    static Audio Hum()
    {
        var lowVoice = CreateWings(148, beat: .5);
        var middleVoice = CreateWings(196, beat: .75);
        var highVoice = CreateWings(247, beat: 1.25);
        return (lowVoice + middleVoice + highVoice).MakeLoop();
    }

    static Audio CreateWings(double pitch, double beat)
    {
        var wobblingPitch = ((Curve)Oscillator.RoundToWholeCycles(pitch, seconds: 4)).WithVibrato(beat, depth: .03);
        var volume = ((Curve).5).WithVibrato(beat, depth: .3);
        return Oscillator.Saw(4.25, wobblingPitch).LowPass(700, resonance: .9) * volume;
    }
}
