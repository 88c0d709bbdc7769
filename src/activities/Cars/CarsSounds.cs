using Toybox.Toys.Sounds;

namespace Mobbi.Cars;

/// <summary>The tune that all places share. Each place has a book of its own for its sounds.</summary>
static class CarsSounds
{
    const string SundayDrive = """
        # Sunday drive: elbows out of the window, a clarinet that hums along, and a horn that answers.
        tempo 126
        part melody clarinet  0.75
        part answer xylophone 0.6
        part chords banjo     0.26 strum
        part bass   bass      0.42 roots
        part beat   drums     0.3

        section A
        chords | F | F | Bb | F | F | Dm | Gm C | F |
        melody | c' - a f a - c' . | d' c' a f - . . . | d' - bb f bb - d' . | c' - a - . . . . |
        melody | c' - a f a - c' . | f' e' d' a - . . . | bb . d' bb g . e c | f - - - . . . . |
        answer | . | . . . . (f' f') c' f' . | . | . . . . (f' f') c' f' . | . | . . . . (a' a') f' a' . | . | . . . . (f' f') c' f' . |
        beat   | k h (s h) h | k (h k) s h |

        section B
        chords | Bb | F | C | F | Bb | F | G | C |
        answer | d' . f' d' bb . f' . | c' . f' c' a . f' . | bb . e' bb g . e' . | a . c' a f - . . |
        answer | d' . f' d' bb . f' . | c' . f' c' a . c' . | b . d' b g . d' . | c' . e' . g' - . . |
        beat   | k (k w) s w |

        play A B A-chords B-beat A
        """;

    public static readonly SoundBook Book = new("cars")
    {
        Tunes = { ["sundaydrive"] = SundayDrive },
    };

    public static SoundClip Tune => Book.Clip("mus_sundaydrive_loop");
}
