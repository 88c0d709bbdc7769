using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FamilyCamping;

/// <summary>The tunes of the trip, and the sounds of its waters.</summary>
static class CampingSounds
{
    /// <summary>The songs of the guitar: 38 seconds at the fire, 7.4 at the camp.</summary>
    public const string FiresideSong = "fireside", CampSong = "ditty";

    const double LoopSeconds = 8;

    const string Trail = """
        # Boots on a path: a banjo walks ahead and somebody whistles after it.
        tempo 106
        swing 0.2
        part lead    banjo    0.55
        part melody  whistle  0.50
        part answer  marimba  0.70
        part chords  guitar   0.30 pluck
        part bass    bass     0.36 roots
        part beat    drums    0.15

        section A
        chords | G | C | G | D | G | C | G D | G |
        lead   | d g g a b - g . | c' - e' c' g - . . | b - d' b g - b . | a - f# a d - . . |
        lead   | d g g a b - d' . | e' - c' e' g' - e' . | d' - b - a - f# a | g - - - . . . . |
        beat   | b h w h |

        section B
        chords | C | G | Am | Em | C | G | Am | D |
        melody | e - - g e - c . | d - - - b, - . . | c - e - a - g e | g - - - e - . . |
        melody | e - g - a - g e | d - g - b - . . | a - e - c - e - | d - - - . . . . |
        beat   | b h w (h h) |

        section C
        chords | Em | C | G | D |
        answer | b - g - e g b . | c' - g - e g c' . | d' - b - g b d' . | a - f# - d - . . |

        play A B A C C-answer B-beat A-chords
        """;

    const string Fireside = """
        # Sixteen bars to sway to.
        tempo 101
        part voice   clarinet 0.60
        part sparks  kalimba  0.40
        part chords  guitar   0.40 strum
        part bass    bass     0.30 roots

        section A
        chords | C | Em | F | C | F | C | Dm | G |
        voice  | e - g - c' - - b | b - g - e - - . | f - a - c' - a f | g - - - e - . . |
        voice  | a - a b c' - a - | g - e - c - e - | f - e - d - a - | g - - - . . . . |

        section B
        chords | Am | Em | F | C | F | C | Dm G | C |
        voice  | a - c' - e' - - d' | b - g - b - - . | a - c' - f' - e' d' | e' - - - c' - . . |
        voice  | c' - a - f - a - | g - c' - e' - c' - | d' - a - b - d' - | c' - - - - - . . |
        sparks | . . . . . . a' e' | . . . . . . g' e' | . . . . . . . . | . . . . g' e' c' g |

        play A B
        """;

    const string Ditty = """
        # Four bars, quick and cheeky.
        tempo 130
        swing 0.3
        part tune    ukulele  0.66
        part chords  guitar   0.38 strum
        part bass    bass     0.30 roots

        section A
        chords | C | F | C G | C |
        tune   | g g e g c' - g . | a a f a c' - a . | g e' c' g b d' b g | c' g e g c' - . . |

        play A
        """;

    public static readonly SoundBook Book = new("trip")
    {
        Recipes =
        [
            new("river+loop", -38, name => Water(name, pitch: 620, gurgles: 5)) { Kind = SoundKind.Place },
            new("falls+loop", -38, name => Water(name, pitch: 1050, gurgles: 2)) { Kind = SoundKind.Place },
        ],
        Tunes = { ["trail"] = Trail, [FiresideSong] = Fireside, [CampSong] = Ditty },
    };

    static Audio Water(SoundName name, double pitch, double gurgles)
    {
        var rush = Noise.Soft(LoopSeconds + 1, name.Dice).Band(((Curve)pitch).Wobble(3 / LoopSeconds, .2), .6)
            * ((Curve).3).Wobble(2 / LoopSeconds, .25);
        return (rush + Noise.Grains(LoopSeconds - .5, gurgles, name.Dice, _ => Gurgle(name.Dice.Between(380.0, 820.0)))).Loop(1);
    }

    static Audio Gurgle(double pitch) => Wave.Sine(.07, Curve.Glide((0, pitch), (.07, pitch * 1.7))) * Curve.Swell(.008, .05) * .05;
}
