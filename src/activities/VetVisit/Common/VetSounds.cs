using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;
using static Toybox.Toys.Practices.RoomSounds;

namespace Mobbi.AtTheVet;

/// <summary>The vet's own tune, and what can be heard from next door.</summary>
static class VetSounds
{
    const string Paws = """
        # Four small feet on a cool floor, and a tail that wags.
        tempo 96
        part melody  kalimba      0.80
        part answer  clarinet     0.40
        part chords  ukulele      0.24 pluck
        part bass    bass         0.36 roots
        part steps   marimba      0.60 melody
        part lick    flute        0.50 melody
        part swing   whistle      0.40 melody
        stem treat   melody answer chords bass
        stem yard    swing answer chords bass
        stem hotel   lick answer chords bass

        section A
        chords | F | Bb | C | F | Dm | Bb | C | F |
        melody | f . g . a . f . | bb . c' . bb - . . | g . a . bb . g . | a . g . f - . . |
        melody | d' . d' c' a . f . | bb . a g f - . . | e . g . c' . bb . | a - f - . . . . |
        answer | . | . . . (f' d') | . | . . . (c' a) | . | . | . | . c' a f |

        section B
        chords | Bb | F | C | F | Bb | F | C | F |
        answer | d' c' bb - | c' bb a - | g a bb g | a - - . | d' c' bb d' | c' bb a f | g a g e | f - - . |
        melody | . | . | . | . . (f a) (c' f') | . | . | . | . . f . |

        play A B A-answer B-chords A B
        """;

    public static readonly SoundBook Book = new("vet")
    {
        Tunes = { ["paws"] = Paws },
        Recipes =
        [
            // Next door a dog is glad, and birds sing.
            Around("yard", 5, static take => take % 3 == 2 ? Borrowed("vo_dog_bark", take).Low(900).Room(.5) * .03
                : Borrowed("songbird", take) * .06),
            Around("kennel", 4, static take => Borrowed("songbird", take) * .05),
        ],
    };
}
