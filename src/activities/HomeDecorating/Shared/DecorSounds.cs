using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>The home's own tunes.</summary>
static class DecorSounds
{
    const string Kitchen = """
        # The window is open, and somebody whistles while the dough rises.
        tempo 112
        part melody  marimba  0.8
        part answer  whistle  0.52
        part chords  ukulele  0.28 strum
        part bass    bass     0.32 roots
        part beat    drums    0.16

        section A
        chords | G | C | G | D | G | C | D | G |
        melody | b - b a g - d - | e' - d' c' g - . . | d' - c' b g - b - | a - - - . . . . |
        melody | b - b a g - d - | c' - d' - e' - c' - | d' - c' - a - f# - | g - - - . . . . |
        beat   | k h s h |

        section B
        chords | C | G | Am | D | C | G | D | G |
        answer | e' - d' - c' - e' - | d' - c' - b - . . | c' - b - a - c' - | d' - - - . . . . |
        answer | e' - d' - c' - e' - | d' - e' - g' - . . | f#' - e' - d' - a - | g - - - . . . . |
        beat   | k h s h |

        play A B A-beat B
        """;

    const string Bedroom = """
        # Blue outside, and inside the stars come on one by one.
        tempo 76
        part melody  musicbox 0.62
        part chords  harp     0.32 roll
        part air     pad      0.12 hold

        section A
        chords | C | Am | F | G | C | Em | F | C |
        melody | e' - d' - c' - g - | a - - - . . . . | a - b - c' - a - | g - - - . . . . |
        melody | e' - d' - c' - g - | b - - - . . g - | a - c' - f' - d' - | c' - - - . . . . |

        section B
        chords | F | C | Dm | G | F | C | G | C |
        melody | f' - - e' - - c' - | g - - - . . . . | a - - d' - - f' - | e' - d' - . . . . | f' - - e' - - c' - | e' - - - . . g - | b - d' - f' - d' - | c' - - - . . . . |

        play A B A
        """;

    const string Pictures = """
        # An afternoon on the sofa, with a box full of photos.
        tempo 96
        part melody  clarinet 0.6
        part chords  guitar   0.42 pluck
        part bass    bass     0.32 roots
        part beat    drums    0.12

        section A
        chords | F | Dm | Bb | C | F | Dm | C | F |
        melody | a - bb - c' - a - | d' - - - a - . . | bb - c' - d' - bb - | c' - - - . . . . |
        melody | a - bb - c' - f' - | d' - c' - a - . . | bb - a - g - e - | f - - - . . . . |
        beat   | k h s h |

        section B
        chords | Bb | F | C | F | Bb | F | C | F |
        melody | d' - bb - f - . . | c' - a - f - . . | e - g - bb - g - | a - - - . . . . | d' - f' - d' - bb - | c' - a - f - a - | g - c' - bb - e - | f - - - . . . . |

        play A B A
        """;

    public static readonly SoundBook Book = new("decor")
    {
        Claims = "hd",
        Recipes =
        [
            Recipe.Like("hi*", "vo_character_wave"),
            Recipe.Like("vine+shake", "leaves_rustle"),
            // What the photos tell.
            Recipe.Like("sticker+iceskating", "ice_slide"),
            Recipe.Like("sticker+fancycar", "racing_car_engine_rev"),
            Recipe.Like("sticker+car", "car_horn"),
            Recipe.Like("sticker+campvan", "truck_horn"),
            Recipe.Like("sticker+firefighter", "siren"),
            Recipe.Like("sticker+song", "guitar_strum"),
            Recipe.Like("sticker+carrot", "munch"),
            Recipe.Like("sticker+cake", "vo_character_yum_yum"),
            Recipe.Like("sticker+doc", "vo_character_relief"),
            Recipe.Like("sticker+feelinggood", "vo_character_laugh"),
            Recipe.Like("sticker+girl", "vo_character_weee"),
            Recipe.Like("sticker+boating", "splash"),
            Recipe.Like("sticker+submarine", "bubbles_short"),
            Recipe.Like("sticker+duckyonaskate", "duck_quack"),
            Recipe.Like("sticker+fire", "campfire_crackle"),
            Recipe.Like("sticker+summer", "seagull"),
        ],
        Tunes = { ["kitchen"] = Kitchen, ["bedroom"] = Bedroom, ["pictures"] = Pictures },
    };
}
