using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.Farm;

/// <summary>The farm's own tune, and those of its sounds whose names do not say enough.</summary>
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
        chords | F | C | Dm | Bb | F | C | Bb C | F |
        melody | a - c' | g - e | f a d' | d' - - | c' - a | g e g | f - e | f - - |
        answer | . | . | . | . f d | . | . | . | . c a, |

        section B
        chords | Bb | F | Gm | C | Bb | F | C | F |
        answer | d f bb | a - f | g bb d' | c' - - | d' bb f | c' a f | g - e | f - - |
        melody | . | . | . | . e' g' | . | . | . | . a c' |

        play A B A-answer B-melody-chords A B
        """;

    public static readonly SoundBook Book = new("farm")
    {
        Tunes = { ["harvest"] = Harvest },
        Recipes =
        [
            // The farm's ids name the animal, and then what it does with its voice.
            Recipe.Like("rooster+cluck", "hen_cluck"),
            Recipe.Like("rooster+call rooster+sound", "rooster"),
            Recipe.Like("match+finished", "round_complete"),
            Recipe.Like("card+tap", "tap"),
            Recipe.Like("card+sweep", "swish"),
            Recipe.Like("heart+pop", "pop"),
            Recipe.Like("mud+splash", "mud_splat"),
            Recipe.Like("tractor+tap", "horn_beep"),
            Recipe.Like("deposit+brick", "brick_drop"),
            Recipe.Like("wateringcan+pick wateringcan+pickup", "bucket_ontap"),
            Recipe.Like("pug+wave pug+laugh pug+startled", "bark_pug"),
            Recipe.Like("star+transition", "swish"),
            new("plate+clink", -29, _ => Material.Glass.Hit(1150, .35)) { Means = "plate_clink" },
        ],
    };
}
