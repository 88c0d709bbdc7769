namespace Mobbi.OnTheRoad;

/// <summary>What the five stations of the car radio play, from the slowest to the fastest.</summary>
static class RadioTunes
{
    public const string Snail = """
        # A slow waltz out of an open window.
        tempo 104
        beats 3
        part melody accordion 0.55
        part chords guitar    0.30 waltz
        part bass   bass      0.34 roots

        section A
        chords | C | C | F | C | Am | D | G | G | C | C | F | C | F | G | C | C |
        melody | c' - b | c' - g | a - c' | g - - | a - c' | a - f# | g - - | . . . |
        melody | c' - b | c' - e' | c' - a | g - - | a - g | f - d | c - - | . . . |

        section B
        chords | F | F | C | C | G | G | C | C |
        melody | a - c' | f' - - | e' - c' | g - - | b - d' | f' - d' | c' - - | . . . |

        play A B A
        """;

    public const string Tortoise = """
        # Elbows out, no hurry at all.
        tempo 100
        part melody steeldrum 0.55
        part chords ukulele   0.28 strum
        part bass   bass      0.38 roots
        part beat   drums     0.22

        section A
        chords | F | Bb | C | F | F | Bb | C | F |
        melody | c' - bb a c' - . . | d' - c' bb d' - . . | c' - bb - g - bb . | a - - - . . . . |
        melody | c' - bb a c' - f' . | d' - c' bb d' - . . | c' - bb - g - e - | f - - - . . . . |
        beat   | k h h s h k s h |

        section B
        chords | Dm | Am | Bb | C | Dm | Am | Bb C | F |
        melody | f - a - d' - . . | e - a - c' - . . | d - f - bb - a - | g - - - . . . . | f - a - d' - f' - | e' - c' - a - . . | bb - d' - c' - e - | f - - - . . . . |
        beat   | k h h s h k s h |

        play A B A
        """;

    public const string Duck = """
        # Everybody sings, nobody knows the words.
        tempo 116
        part melody  whistle 0.50
        part answer  clarinet 0.58
        part chords  guitar  0.26 strum
        part bass    bass    0.38 octaves
        part beat    drums   0.26

        section A
        chords | G | C | D | G | G | C | D | G |
        melody | d' d' d' b d' - . . | e' e' e' c' e' - . . | f#' - e' - d' - c' - | b - - - . . . . |
        melody | d' d' d' b d' - . . | e' e' e' c' g' - . . | f#' - e' - d' - f#' - | g' - - - . . . . |
        beat   | k h s h k k s h |

        section B
        chords | C | G | Am | D | C | G | D | G |
        answer | e - d - e - g - | b - a - g - . . | c' - b - a - c' - | d' - - - . . . . |
        answer | e - d - e - g - | b - a - g - . . | a - b - c' - a - | g - - - . . . . |
        beat   | k h s h k k s h |

        play A B A-chords B A
        """;

    public const string Rabbit = """
        # Hands off the wheel for the clap. Not really.
        tempo 134
        part melody  xylophone 0.55
        part horns   horn      0.50
        part chords  piano     0.22 stabs
        part bass    bass      0.42 octaves
        part beat    drums     0.30

        section A
        chords | C | C | F | C | G | F | C | G |
        melody | c - e - g - a - | c' - a - g - e - | f - a - c' - d' - | e' - c' - g - . . | b - d' - g' - d' - | a - c' - f' - c' - | e' - c' - a - g - | g - - - . . . . |
        horns  | . | . . . . . . g+e . | . | . . . . . . g+e . |
        beat   | k h s h k h s h |

        section B
        chords | F | C | F | G | F | C | G | C |
        horns  | a+f - - . a+f - . . | g+e - - . g+e - . . | a+f - - . c'+a - . . | b+g - - - . . . . | a+f - - . a+f - . . | g+e - - . c'+g - . . | b+g - d'+b - . . . . | c'+g - - - . . . . |
        beat   | k h s h k k s s |

        play A B A
        """;

    public const string Horse = """
        # At a gallop, with dust.
        tempo 152
        part melody  banjo     0.72
        part fiddle  accordion 0.54
        part chords  guitar    0.28 strum
        part bass    bass      0.42 octaves
        part beat    drums     0.30

        section A
        chords | G | G | C | G | G | Em | Am D | G |
        melody | g b d' b g b d' b | g' - d' - b - . . | e' c' g c' e' c' g c' | d' - b - g - . . | g b d' b g b d' b | e' - b - g - . . | c' e' a c' d' a f# a | g - - - . . . . |
        beat   | k+h h s+h h k+h h s+h h |

        section B
        chords | C | G | C | D | C | G | D | G |
        fiddle | e' - - - g' - e' - | d' - - - b - - . | e' - c' - e' - g' - | f#' - - - d' - - . | e' - - - g' - e' - | d' - b - g - . . | a - d' - f#' - d' - | g' - - - . . . . |
        beat   | k+h h s+h h k+h k s+h s |

        play A B A
        """;
}
