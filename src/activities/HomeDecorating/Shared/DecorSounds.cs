using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>Music and photo sounds of the home decorating play set.</summary>
static class DecorSounds
{
    const string Kitchen = """
        # The window is open, and somebody whistles while the dough rises.
        tempo 112
        part melody  marimba  0.80
        part answer  whistle  0.73
        part chords  ukulele  0.28 strum
        part bass    bass     0.32 roots
        part beat    drums    0.16

        section A
        chords | G | C | G | D | C | Am | G D | G |
        melody | b - - a b - g - | c' - - b c' - . . | d' - - c' b - g - | a - - - . . c' d' |
        melody | e' - - d' c' - g - | a - - b c' - . . | b - - g a - f# - | g - - - . . . . |
        beat   | k h s h | k h s h | k h s h | k (h h) s h |

        section B
        chords | Em | C | G | D | Em | C | Am D | G D |
        answer | g' - - f#' e' - . . | e' - - d' c' - . . | b . c' . d' - b . | a - - - d' - . . |
        answer | g' - - f#' e' - . . | e' - - f#' g' - . . | c' . e' . d' . f#' . | g' - - - . . d' c' |
        beat   | k h s h | k h s h | k h s h | k h s (h h) |

        play A B A-beat B
        """;

    const string Bedroom = """
        # Blue outside, and inside the stars come on one by one.
        tempo 76
        part melody  musicbox 0.71
        part chords  harp     0.37 roll
        part air     pad      0.14 hold

        section A
        chords | C | G | F | G | C | Em | F G | C |
        melody | c' - - b c' - e' - | d' - - - . . . . | a - - g a - c' - | b - - - . . a b |
        melody | c' - - b c' - e' - | g' - - - . . e' - | f' - - e' d' - g - | c' - - - . . . . |

        section B
        chords | F | C | Dm | Am | F | C | G | C |
        melody | a - - b c' - - - | g - - - . . . . | f - - g a - - - | e - - - . . . . |
        melody | a - - b c' - - - | e' - - d' c' - . . | d' - - c' b - d' - | c' - - - . . . . |

        section C
        chords | Am | Em | F | C | Am | Em | Dm G | C G |
        melody | e' - - - - - d' - | b - - - . . . . | c' - - - - - a - | g - - - . . . . |
        melody | e' - - - - - d' - | b - - - g' - . . | f' - d' - b - g' - | e' - - - . . . . |

        play A B A C
        """;

    const string Pictures = """
        # An afternoon on the sofa, with a box full of photos.
        tempo 116
        beats 3
        part melody  clarinet 0.47
        part chords  guitar   0.33 pluck
        part bass    bass     0.25 roots
        part beat    drums    0.08

        section A
        chords | F | Bb | F | F | Bb | Gm | C | C | F | F | Gm | Bb | Gm | C7 | F | F |
        melody | f' - e' | d' - c' | a - bb | c' - - | d' - c' | bb - g | c' - - | . . . |
        melody | c' - d' | c' - a | bb - c' | d' - - | d' - bb | g - e | f - - | . . . |
        beat   | k h h | k h h | k h h | k . s |

        section B
        chords | Bb | Bb | F | F | C | C | F | F | Bb | Bb | F | Dm | Gm | C | F | F |
        melody | d' - - | bb - d' | c' - - | a - . | bb - a | g - c' | a - - | . . . |
        melody | d' - - | bb - d' | f' - - | d' - . | bb - d' | c' - bb | a - - | . . . |

        section C
        chords | Dm | Dm | Gm | Gm | C7 | C7 | F | F | Dm | Dm | Gm | Gm | C7 | C7 | F | F |
        melody | a - d' | d' - c' | bb - g | bb - . | g - c' | c' - bb | a - f | a - . |
        melody | a - d' | f' - e' | d' - bb | g - . | c' - bb | g - bb | a - - | f - . |

        play A B A C
        """;

    public static readonly SoundBook Book = new("decor")
    {
        ClaimedWords = "hd",
        Recipes =
        [
            SoundRecipe.Alias("hi*", "vo_character_wave"),
            SoundRecipe.Alias("vine+shake", "leaves_rustle"),
            // Sounds of the photos.
            SoundRecipe.Alias("sticker+iceskating", "ice_slide"),
            SoundRecipe.Alias("sticker+fancycar", "racing_car_engine_rev"),
            SoundRecipe.Alias("sticker+car", "car_horn"),
            SoundRecipe.Alias("sticker+campvan", "truck_horn"),
            SoundRecipe.Alias("sticker+firefighter", "siren"),
            SoundRecipe.Alias("sticker+song", "guitar_strum"),
            SoundRecipe.Alias("sticker+carrot", "munch"),
            SoundRecipe.Alias("sticker+cake", "vo_character_yum_yum"),
            SoundRecipe.Alias("sticker+doc", "vo_character_relief"),
            SoundRecipe.Alias("sticker+feelinggood", "vo_character_laugh"),
            SoundRecipe.Alias("sticker+girl", "vo_character_weee"),
            SoundRecipe.Alias("sticker+boating", "splash"),
            SoundRecipe.Alias("sticker+submarine", "bubbles_short"),
            SoundRecipe.Alias("sticker+duckyonaskate", "duck_quack"),
            SoundRecipe.Alias("sticker+fire", "campfire_crackle"),
            SoundRecipe.Alias("sticker+summer", "seagull"),
        ],
        Tunes = { ["kitchen"] = Kitchen, ["bedroom"] = Bedroom, ["pictures"] = Pictures },
    };
}
