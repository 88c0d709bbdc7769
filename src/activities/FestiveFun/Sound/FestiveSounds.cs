using Toybox.Toys.Sounds;

namespace Mobbi.FestiveFun;

/// <summary>Definitions of the winter holiday play set's music, and of the voices for some stickers.</summary>
static class FestiveSounds
{
    const string Icing = """
        # Sticky fingers, and the oven is still warm: a small waltz.
        tempo 126
        beats 3
        part melody  glockenspiel 0.62
        part answer  clarinet     0.72
        part chords  harp         0.25 waltz
        part bass    bass         0.3 roots

        section A
        chords | C | C | F | C | Am | F | G | G | C | Am | F | C | Dm | G | C | C |
        melody | e - f | g - e | a - c' | g - - | a - b | c' - a | g - - | . . . |
        melody | e' - d' | c' - b | a - c' | g - - | a - f | g - b | c' - - | . . . |

        section B
        chords | F | C | G | C | F | C | Dm | G | F | C | G | Am | F | G | C | C |
        answer | a b c' | g - e | f e d | e - - | a b c' | g - c' | a g f | g - - |
        answer | c' b a | g - e | b a g | a - - | f g a | b - d' | c' - - | . . . |

        play A B A
        """;

    const string Fireside = """
        # Snow at the window, a fire that crackles, and something in the chimney.
        tempo 92
        part melody  musicbox 0.6
        part answer  clarinet 0.65
        part chords  harp     0.32 roll
        part bass    bass     0.28 roots

        section A
        chords | G | Em | C | D | G | Em | D | G |
        melody | d' - - c' b - - - | b - - a g - - - | c' - d' - e' - c' - | d' - - - . . . . |
        melody | d' - - c' b - d' - | e' - - d' b - - - | c' - - a b - a - | g - - - . . . . |

        section B
        chords | C | G | Am | D | C | G | D | G D |
        answer | g - c' - e' - d' - | b - d' - g' - - . | e' - d' - c' - a - | d' - - - - - . . |
        answer | g - c' - e' - d' - | b - - a g - - . | a - - b c' - a - | g - - - . . a c' |

        play A B A
        """;

    public static readonly SoundBook Book = new("festive")
    {
        ClaimedWords = "fe",
        Tunes = { ["fireside"] = Fireside, ["cookiesandcards"] = Icing },
        Events = CarolMusic.Events,
        Recipes =
        [
            SoundRecipe.Alias("ambience+kitchen", "sfx_hh_ambience_house_activeinterior_loop"),
            SoundRecipe.Alias("mouth+01 woman", "vo_character_giggle"),
            SoundRecipe.Alias("mouth+02", "vo_character_uh_oh"),
            SoundRecipe.Alias("mouth+03", "vo_character_wooo"),
            SoundRecipe.Alias("moustache man", "vo_character_dad_laugh"),
            SoundRecipe.Alias("lights", "sparkle_short"),
            SoundRecipe.Alias("chocolate+cake christmas+cake cinnamon", "vo_character_yum_yum"),
            SoundRecipe.Alias("hot+chocolate", "vo_character_drink_ah"),
        ],
    };
}
