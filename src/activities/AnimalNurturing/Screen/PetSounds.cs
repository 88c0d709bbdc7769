using Toybox.Toys.Sounds;

namespace Mobbi.AnimalNurturing;

/// <summary>Music definition for the pet's house. Starts with a ukulele, and each of the pet's hearts adds an instrument.</summary>
static class PetSounds
{
    const string Hearts = """
        # One player a heart: ukulele, bass, kalimba, flute, and at last the drum that makes it a dance.
        tempo 104
        part chords  ukulele 0.32 pluck
        part bass    bass    0.40 roots
        part melody  kalimba 0.78
        part answer  flute   0.42
        part beat    drums   0.28

        section A
        chords | F | Dm | Bb | C | F | Dm | Gm C | F |
        melody | a . a bb c' - a . | f . g f d - . . | bb . bb c' d' - bb . | c' - g - . . . . |
        melody | f' . e' d' c' - a . | a . bb a f - . . | bb . a g c' . e' . | f' - c' - . . . . |
        answer | . . . . . . c' d' | f' - - - . . . . | . . . . . . bb c' | g - - - . . . . |
        answer | . . . . . . c' d' | f' - - - . . . . | d' - - - e' - - - | c' - a - f - . . |
        beat   | k . h . s . h h | k . h . s . h h | k . h . s . h h | k . h . s . s s |

        section B
        chords | Bb | F | Gm | C | Bb | F | Gm C | F C |
        melody | f' - d' c' bb - . . | c' - a g f - . . | d' - bb a g - . . | c' - - - . . . . |
        melody | f' - d' c' bb - . . | c' - a g a - . . | d' . c' . bb . g . | a - - - . . . . |
        answer | d' - f' - d' - - - | a - c' - a - - - | g - - - bb - - - | e' - g' - e' - c' - |
        answer | d' - f' - d' - - - | c' - - - a - - - | bb - - - c' - - - | a - - - . . . . |
        beat   | k . h . s . h h | k . h k s . h . |

        section C
        chords | Dm | Am | Bb | F | Dm | Am | G | C |
        melody | d' - - c' a - . . | c' - - bb a - . . | bb - a bb d' - bb . | a - - - . . . . |
        melody | d' - - c' a - . . | c' - - d' e' - . . | d' - b a g - b . | c' - - - bb - . . |
        answer | f' - - - - - . . | e' - - - - - . . | d' - - - f' - - - | c' - - - . . . . |
        answer | f' - - - - - . . | e' - - - c' - . . | b - - - d' - - - | e' - - - g' - . . |
        beat   | k . h . s . h h | k . h . s . h h | k . h . s . h h | k . h . s s h . |

        play A B A C
        """;

    public static readonly SoundBook Book = new("animalnurturing")
    {
        ClaimedWords = "pets+background", Tunes = { ["background"] = Hearts },
    };
}
