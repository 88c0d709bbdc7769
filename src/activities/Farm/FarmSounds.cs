using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.Farm;

/// <summary>Music of the farm play set, and definitions for sounds that need more than their id.</summary>
static class FarmSounds
{
    const string Harvest = """
        # Berries for tea: a waltz with sticky fingers.
        tempo 138
        beats 3
        part melody  glockenspiel 0.55
        part answer  marimba      0.70
        part chords  ukulele      0.26 waltz
        part bass    bass         0.40 roots

        section A
        chords | F | C | Dm | Bb | F | Bb | C7 | F |
        melody | c' - a | g a bb | a g f | d' - - | f' - c' | d' c' bb | c' bb g | f - - |
        answer | . | . | . | . f d | . | . | . | . c a, |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F |
        answer | d' c' bb | a - f | bb a g | c' - - | d' c' bb | c' a f | g - e | f - - |
        melody | . | . | . | . e' g' | . | . | . | . a c' |

        section C
        chords | Dm | Am | Bb | F | Gm | Dm | C | C |
        answer | a - d' | c' - a | f - bb | a - - | bb - g | a - f | g a bb | c' - - |
        melody | . | . | . | . f' a' | . | . | . | . e' g' |

        play A B A-answer C B-melody-chords A B C
        """;

    public static readonly SoundBook Book = new("farm")
    {
        Tunes = { ["harvest"] = Harvest },
        Recipes =
        [
            // The sound ids of the farm begin with the animal, followed by the type of call.
            SoundRecipe.Alias("rooster+cluck", "hen_cluck"),
            SoundRecipe.Alias("rooster+call rooster+sound", "rooster"),
            SoundRecipe.Alias("match+finished", "round_complete"),
            SoundRecipe.Alias("card+tap", "tap"),
            SoundRecipe.Alias("card+sweep", "swish"),
            SoundRecipe.Alias("heart+pop", "pop"),
            SoundRecipe.Alias("tractor+tap", "horn_beep"),
            SoundRecipe.Alias("deposit+brick", "brick_drop"),
            SoundRecipe.Alias("pug+wave pug+laugh pug+startled", "bark_pug"),
            SoundRecipe.Alias("star+transition", "swish"),
            new("plate+clink", Loudness: -29, _ => Material.Glass.Hit(1150, hardness: .35)) { SharedSound = "plate_clink" },
        ],
    };
}
