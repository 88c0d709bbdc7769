namespace Mobbi.OnTheRoad;

/// <summary>
/// Music of the car radio's five stations, from slowest to fastest. Each station is named after the animal shown in the radio's window.
/// </summary>
static class RadioTunes
{
    public const string Snail = """
        # A slow waltz out of an open window.
        tempo 104
        beats 3
        part melody accordion 0.45
        part chords guitar    0.25 waltz
        part bass   bass      0.28 roots

        section A
        chords | C | C | F | C | Am | D7 | G | G | C | C | F | C | F | G7 | C | C |
        melody | e' - e' | e' d' c' | a - c' | g - - | a - c' | d' c' a | b - - | . . . |
        melody | g' - g' | g' f' e' | a - c' | e' - - | f' - d' | b - d' | c' - - | . . . |

        section B
        chords | F | F | C | C | G7 | G7 | C | C |
        melody | f' - e' | f' - c' | e' - d' | e' - c' | d' - c' | b - d' | c' - - | . . . |

        section C
        chords | Am | Am | Dm | Dm | G7 | G7 | C | C |
        melody | a b c' | e' - c' | d' - - | . . . | g a b | d' - b | c' - - | . . . |

        play A B A C C
        """;

    public const string Tortoise = """
        # Elbows out, no hurry at all.
        tempo 90
        part melody steeldrum 0.76
        part chords ukulele   0.28 strum
        part bass   bass      0.38 roots
        part beat   drums     0.22

        section A
        chords | F | Bb | F | C | F | Bb | C | F |
        melody | a - . f . g a . | bb - . a . g f . | a - . f . g a . | g - - - . . . . |
        melody | a - . f . g a . | d' - . c' . bb a . | g - . a . g e . | f - - - . . . . |
        beat   | k h h s h k s h |

        section B
        chords | Dm | Am | Gm | C | Dm | F | Bb C | F C |
        melody | f - - - g - a - | e - - - . . . . | d - - - e - f - | g - - - . . . . |
        melody | f - - - g - a - | c' - - - a - . . | bb - - a g - bb - | a - - - . . bb g |
        beat   | k h h s h k s h |

        section C
        chords | Bb | F | Gm | C | Bb | F | C | F C |
        melody | . . bb d' - . c' . | . . a c' - . bb . | . . g bb - . a . | g - - - . . . . |
        melody | . . bb d' - . c' . | . . a c' - . f' . | e' - . d' . c' e' . | f' - - - . . c' bb |
        beat   | k h h s h k s h |

        play A B A C
        """;

    public const string Duck = """
        # Everybody sings, nobody knows the words.
        tempo 116
        part melody  whistle 0.57
        part answer  clarinet 0.70
        part chords  guitar  0.26 strum
        part bass    bass    0.38 octaves
        part beat    drums   0.26

        section A
        chords | G | C | D7 | G | G | C | D7 | G |
        melody | d' d' d' b d' - . . | e' e' e' c' e' - . . | f#' - e' - d' - c' - | b - - - . . b c' |
        melody | d' d' d' b d' - . . | e' e' e' c' g' - . . | f#' - e' - d' - f#' - | g' - - - . . . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k s s h |

        section B
        chords | C | G | Am | D | C | G | D7 | G D |
        answer | e - e d e - g . | b - b a g - . . | c' - c' b a - c' . | d' - - - a - . . |
        answer | e - e d e - g . | b - b a g - . . | a - a b c' . a . | g - - - . a b c' |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k k s s |

        play A B A-chords B A
        """;

    public const string Rabbit = """
        # Hands off the wheel for the clap. Not really.
        tempo 134
        part melody  xylophone 0.69
        part horns   horn      0.61
        part chords  piano     0.18 stabs
        part bass    bass      0.34 octaves
        part beat    drums     0.24

        section A
        chords | C | C | F | C | G | F | C | G |
        melody | g . a g . e . c | d - e - . . . . | a . c' a . g . f | g - e - . . . . |
        melody | b . c' b . a . g | a . bb a . g . f | e . e f . f# g . | g - - - . . . . |
        horns  | . | . . . . . . g+e . | . | . . . . . . g+e . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k s . s |

        section B
        chords | F | C | F | G | F | C | G | C G |
        horns  | a+f - - . a+f - . . | g+e - - . g+e - . . | a+f - - . c'+a - . . | b+g - - - . . . . | a+f - - . a+f - . . | g+e - - . c'+g - . . | b+g - d'+b - . . . . | c'+g - - - . . . . |
        beat   | k h s h k k s s |

        section C
        chords | F | F | C | C | D7 | D7 | G | G |
        melody | a . a c' . a f . | c' - a - . . . . | g . g c' . g e . | c' - g - . . . . |
        melody | f# . f# a . c' d' . | c' - a - . . . . | b . c' . d' . b . | g - - - . . . . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k h s s |

        play A B A C
        """;

    public const string Horse = """
        # At a gallop, with dust.
        tempo 152
        part melody  banjo     0.58
        part fiddle  accordion 0.63
        part chords  guitar    0.20 strum
        part bass    bass      0.31 octaves
        part beat    drums     0.22

        section A
        chords | G | C | G | D | G | C | G D | G |
        melody | b a b c' d' - g - | e' d' e' f#' g' - . . | d' c' b c' d' - b - | a - - - d - . . |
        melody | g' f#' g' d' b - d' - | c' b c' e' g' - e' - | d' c' b g a b a f# | g - - . g . . . |
        beat   | k+h h s+h h k+h h s+h h |

        section B
        chords | C | G | C | D | C | G | D | G D |
        fiddle | g' - f#' - e' - - - | d' - - - b - . . | e' - d' - c' - - - | a - - - d' - . . |
        fiddle | g' - f#' - e' - - - | d' - - - g' - . . | f#' - - e' d' - a - | g - - - . . . . |
        beat   | k+h h s+h h k+h k s+h s |

        section C
        chords | Em | Em | D | D | C | G | Am D | G |
        melody | e' d' e' b g - . . | e' d' e' b g - b . | d' c' d' a f# - . . | d' c' d' a f# - a . |
        melody | c' b c' g e - g . | b a b d' g' - . . | e' d' c' a d' c' a f# | g - - . g . . . |
        beat   | k+h h s+h h k+h h s+h h |

        play A B A C
        """;
}
