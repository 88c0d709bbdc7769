using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;
using static Toybox.Toys.Practices.RoomSounds;

namespace Mobbi.AtTheVet;

/// <summary>Music and ambience of the vet play set.</summary>
static class VetSounds
{
    const string Paws = """
        # Four small feet on a cool floor, and a tail that wags.
        tempo 96
        part melody  kalimba      0.82
        part answer  clarinet     0.48
        part chords  ukulele      0.29 pluck
        part bass    bass         0.43 roots
        part steps   marimba      0.72 melody
        part lick    flute        0.60 melody
        part swing   whistle      0.57 melody
        stem treat   melody answer chords bass
        stem yard    swing answer chords bass
        stem hotel   lick answer chords bass

        section A
        chords | F C | F | C F | C7 | F Bb | F | C | F |
        melody | f . a . g . bb . | a - f - . . . . | g . bb . a . c' . | bb - g - . . . . |
        melody | a . c' . bb . d' . | c' . bb a f - . . | e . g . c' . bb . | a - f - . . . . |
        answer | . | . . . (f' c') | . | . . . (c' g) | . | . | . | . c' a f |

        section B
        chords | Dm | Bb | C | F | Dm | Bb | C | F |
        answer | d' - a - | bb - - . | g a bb c' | a - - . | d' - a - | f' - d' . | c' bb g e | f - - . |
        melody | . | . | . | . . (f a) (c' f') | . | . | . | . . f . |

        play A B A-answer B-chords A B
        """;

    public static readonly SoundBook Book = new("vet")
    {
        Tunes = { ["paws"] = Paws },
        Recipes =
        [
            CreateAmbience("yard", 5, CreateYardSound),
            CreateAmbience("kennel", 4, static take => CreateSharedSound("songbird", take) * .05),
        ],
    };

    // Creates one of the random sounds in the yard's ambience: birdsong or, for every third index, muffled barking from next door.
    static Audio CreateYardSound(int take)
    {
        bool isBarking = take % 3 == 2;
        if (isBarking) return CreateSharedSound("vo_dog_bark", take).LowPass(900).Reverb(amount: .5) * .03;
        return CreateSharedSound("songbird", take) * .06;
    }
}
