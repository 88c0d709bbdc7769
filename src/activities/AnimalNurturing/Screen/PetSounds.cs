using Toybox.Toys.Sounds;

namespace Mobbi.AnimalNurturing;

/// <summary>A tune that grows: the ukulele is alone with a pet that nobody knows yet, and for each heart a friend joins in.</summary>
static class PetSounds
{
    const string Hearts = """
        # One player a heart: ukulele, bass, kalimba, flute, and at last the drum that makes it a dance.
        tempo 104
        part chords  ukulele 0.42 pluck
        part bass    bass    0.40 roots
        part melody  kalimba 0.56
        part answer  flute   0.34
        part beat    drums   0.28

        section A
        chords | F | Dm | Bb | C | F | Dm | Bb C | F |
        melody | a . c' a f - . . | d' - a . f - . . | bb . d' bb f' - d' . | e' - c' - . . . . | a . c' a f - . . | d' - a . f - . a | bb - d' - c' - e' - | f' - - - . . . . |
        answer | . . . . . . c' d' | f' - - - . . . . | . . . . . . bb c' | g - - - . . . . | . . . . . . c' d' | f' - - - . . . . | d' - - - e' - - - | c' - a - f - . . |
        beat   | k . h . s . h h |

        section B
        chords | Bb | F | Gm | C | Bb | F | Gm C | F |
        melody | f' - d' . bb - . . | c' - a . f - . . | g . bb . d' . bb . | c' - - - . . . . | f' - d' . bb - . . | a - c' . f' - . . | d' . bb . e' . c' . | f' - - - . . . . |
        answer | d' - f' - d' - - - | a - c' - a - - - | bb - - - g - - - | e' - g' - e' - c' - | d' - f' - d' - - - | c' - - - a - - - | bb - - - c' - - - | a - - - . . . . |
        beat   | k . h . s . h h | k . h k s . h . |

        play A B
        """;

    public static readonly SoundBook Book = new("animalnurturing") { Claims = "pets+background", Tunes = { ["background"] = Hearts } };
}
