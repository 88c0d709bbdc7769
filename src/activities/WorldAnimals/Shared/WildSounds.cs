using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;
using static Toybox.Toys.Practices.RoomSounds;

namespace Mobbi.WorldAnimals;

/// <summary>Music and sounds of the world animals play set.</summary>
static class WildSounds
{
    const string Pagoda = """
        # Lanterns sway, and somebody tiptoes from door to door. Five tones are enough.
        tempo 84
        part melody  harp         0.57
        part answer  flute        0.51
        part chords  kalimba      0.31 pluck
        part bass    bass         0.41 roots

        section A
        chords | C | Am | C | G | C | Am | G Am | C |
        melody | e' - g' e' d' - c' . | a - c' d' e' - - . | g' - e' d' c' - a . | g - a c' d' - - . | g' - a' g' e' - d' . | c' - d' e' a - c' . | d' - e' d' c' a g . | c' - - . . . . . |
        answer | . | . . . (g' a') | . | . . . (d'' c'') | . | . | . | . e' g' c'' |

        section B
        chords | Am | C | Am | G | Am | C | G | C |
        answer | a' - g' e' | g' - - e' | a' - c'' a' | g' - - - | a' g' e' d' | e' - g' - | d' e' g' a' | g' - - - |
        melody | . | . . . (c' e') | . | . . . (d' g') | . | . | . | . . e' c' |

        play A B A-answer B-melody A B
        """;

    const string Jetty = """
        # A line in the water, and all the time in the world.
        tempo 76
        part melody  clarinet     0.46
        part answer  harp         0.50
        part chords  guitar       0.26 pluck
        part bass    bass         0.32 roots

        section A
        chords | F | Dm | Bb | C | F | Dm | C | F |
        melody | c' - - a | f - a - | bb - a g | a g - . | c' - - a | d' - c' a | g - a g | f - - . |
        answer | . | . . d'' a' | . | . . e' g' | . | . | . | . a' c'' f'' |

        section B
        chords | Bb | F | C | Dm | Bb | F | C7 | F |
        answer | . | . . c'' a' | . | . . d'' a' | . | . | . | . a' c'' f'' |
        melody | bb - - d' | c' - a - | g - bb - | a - - . | bb - - d' | f' - c' - | bb - g - | f - - . |

        play A B A-answer B
        """;

    const string Woods = """
        # Up the hill in six hops, and down again on the other side.
        tempo 112
        part melody  bassoon      0.54
        part answer  whistle      0.55
        part chords  guitar       0.24 strum
        part bass    bass         0.33 roots
        part beat    drums        0.16

        section A
        chords | C | C | F | G | C | Am | G | C C7 |
        melody | c d e f g a g - | g f e d c - . . | f g a bb c' d' c' - | b a g f g - . . | c d e f g a g - | a g a b c' - a - | g f e d e f d - | c - - - . . . . |
        answer | . | . . . . . . (g' a') c'' | . | . . . . . . (d'' b') g' | . | . | . | . . . . g' - c'' - |
        beat   | k . t . k . t . |

        section B
        chords | F | C | G | C | F | C | D | G |
        answer | a' - f' a' | g' - e' - | b' a' g' b' | c'' - g' - | a' - g' f' | e' - g' - | d' e' f#' a' | g' - - - |
        melody | . | . . . c' | . | . . . e | . | . | . | . . g f |
        beat   | k . t . k . t t |

        play A B A-answer B-beat
        """;

    const string Waddle = """
        # Left foot, right foot, and all of a sudden down on the belly.
        tempo 126
        part melody  xylophone    0.69
        part answer  clarinet     0.59
        part chords  accordion    0.22 stabs
        part bass    bass         0.40 roots
        part beat    drums        0.22

        section A
        chords | G | G | C | D | C | G | D | G |
        melody | d' . b . d' . b . | g a b c' d' - . . | e' . c' . e' . g' . | f#' e' d' c' a - . . |
        melody | g' . e' . g' . e' . | d' c' b a g - . . | a . c' . d' . f#' . | g' - . . . . . . |
        answer | . | . . . . . . (b' d'') . | . | . . . . . . (a' f#') . | . | . | . | . . g' . b' . g'' . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k s . s |

        section B
        chords | C | G | D | D7 G | C | G | A7 | D |
        answer | e' - g' - e' - . . | d' c' b a g - . . | d' - f#' - d' - . . | c' b a f# g - . . |
        answer | e' - g' - e' - . . | d' c' b a g - . . | a - c#' - e' - c#' - | d' - - - . . . . |
        melody | . | . | . | . . . . d' b g . | . | . | . | . . . . c' b a . |
        beat   | k h s h k h s s |

        play A B A-answer B-beat
        """;

    const string Shore = """
        # Sand between the toes, and one more tower.
        tempo 118
        part melody  steeldrum    0.65
        part answer  vibes        0.61
        part chords  ukulele      0.27 strum
        part bass    bass         0.34 roots
        part beat    drums        0.18

        section A
        chords | F | F | Bb | C | F | Dm | C | F |
        melody | a . bb a . g f - | a . g f . g a - | d' . c' bb . a bb - | c' - bb a g - . . |
        melody | c' . d' c' . bb a - | f . g a . f d - | bb . a g . a e - | f - - - . . . . |
        answer | . | . | . | . . . . . . e' g' | . | . | . | . . a' c'' f'' - . . |
        beat   | k . s w k k s w |

        section B
        chords | Dm | Am | Bb | F | Dm | Am | G | C |
        answer | f' . e' d' . . . . | e' . d' c' . . . . | d' . c' bb . c' d' . | c' - - - . . . . |
        answer | f' . e' d' . . . . | e' . d' c' . . . . | b . c' d' . b g . | c' - g - e - g - |
        melody | . | . | . | . . . . c' a f . | . | . | . | . . . . e' d' c' g |
        beat   | k . s w k . s s |

        play A B A-answer B-melody A
        """;

    const string Savannah = """
        # Long grass, long necks, and a long walk to the water.
        tempo 100
        part melody  marimba      0.70
        part answer  kalimba      0.71
        part chords  guitar       0.24 strum
        part bass    bass         0.36 roots
        part beat    drums        0.20

        section A
        chords | C | Am | F | G | C | Am | F G | C |
        melody | e g - g a g - e | a c' - c' b a - e | f a - a g f - a | g - d - - - . . |
        melody | c' e' - e' d' c' - g | e' - - d' c' - a - | f a - f g b - d' | c' - - - - - . . |
        answer | . | . | . . . . c'' a' f' a' | . | . | . | . . . . d'' b' g' b' | c'' - - - . . . . |
        beat   | k . w w k . w . |

        section B
        chords | F | C | G | C | F | C | G | C |
        answer | a' . g' . f' - . . | g' . f' . e' - . . | f' . e' . d' - g' - | e' - - - . . . . |
        answer | a' . g' . f' - a' - | g' . f' . e' - g' - | f' . e' . d' - b - | c' - - - . . . . |
        melody | . . . . . . f a | . . . . . . e g | . . . . . . d g | . | . | . | . . . . . . g d | c - - - . . . . |
        beat   | k . w w k . w w |

        play A B A-answer B-beat
        """;

    public static readonly SoundBook Book = new("worldanimals")
    {
        Tunes =
        {
            ["pagoda"] = Pagoda,
            ["jetty"] = Jetty,
            ["woods"] = Woods,
            ["waddle"] = Waddle,
            ["savannah"] = Savannah,
            ["shore"] = Shore,
        },
        Recipes =
        [
            new("gong", Loudness: -24, CreateGong),
            new("crocodile+snap", Loudness: -25, CreateCrocodileSnap),
            new("step+note", Loudness: -26, CreateStepNote) { SharedSound = "musicalnotes" },
            new("lion+cub+roar", Loudness: -26, CreateLionCubRoar) { SharedSound = "lion", Cooldown = 30 },
            new("lion+roar", Loudness: -23, CreateLionRoar) { SharedSound = "lion", Cooldown = 30 },

            CreateAmbience("ice", 4, CreateIceSound),
            CreateAmbience("crickets", 6, CreateCricket),
            CreateAmbience("lake", 4, CreateLakeSound),
            CreateAmbience("bamboo", 5, CreateBambooSound),

            SoundRecipe.Alias("lantern", shared: "paper"),
            SoundRecipe.Alias("struggle", shared: "splash"),
            SoundRecipe.Alias("skittle", shared: "bump"),
            SoundRecipe.Alias("lapping", shared: "drip"),
            SoundRecipe.Alias("reed", shared: "grass_rustle"),
            SoundRecipe.Alias("humming", shared: "humming"),
        ],
    };

    static Audio CreateGong(SoundRequest request)
    {
        var pitch = Exponential((0, 108), (.4, 104), (3.2, 102)).WithVibrato(4.5, depth: .01);
        var hum = Oscillator.WarmSine(seconds: 3.2, pitch, overtones: .6) * Decay(1.5, attackSeconds: .01);
        var lowRing = Material.Metal.Hit(212, hardness: .5, decayFactor: 2) * .35;
        var highRing = Material.Metal.Hit(331, hardness: .35, decayFactor: 1.6) * .3;
        var shimmer = Noise.Pink(1.2, request.Random).BandPass(1500, resonance: .8) * FadeInOut(.25, .9) * .12;
        return (hum + lowRing + highRing + shimmer).Reverb(amount: .4);
    }

    /// <summary>Creates the sound of a crocodile snapping its jaws shut.</summary>
    static Audio CreateCrocodileSnap(SoundRequest request)
    {
        var teeth = Material.Wood.Hit(240, hardness: .8, decayFactor: .5);
        var jaws = Material.Skin.Hit(150, hardness: .5, decayFactor: .5) * .8;
        var air = Noise.Pink(.12, request.Random).BandPass(900, resonance: 1) * Decay(.04) * .5;
        return teeth + jaws + air;
    }

    /// <summary>Creates the note that plays when the girl lands on a step of the hill. Each step has its own note of the scale.</summary>
    static Audio CreateStepNote(SoundRequest request)
    {
        var pitch = Pitch.FromPentatonicStep(request.Name.LastNumber - 1);
        var note = Material.Marimba.Hit(pitch, hardness: .45, decayFactor: 1.1);
        var octave = Material.Metal.Hit(2 * pitch, hardness: .2, decayFactor: .5) * .3;
        return note + octave;
    }

    static Audio CreateLionCubRoar(SoundRequest request) => RecordedSound.CreateAudio(request, "lion", speed: 1.45);

    static Audio CreateLionRoar(SoundRequest request) => RecordedSound.CreateAudio(request, "lion", speed: .65).Reverb(amount: .25);

    static Audio CreateCricket(int take)
    {
        double pitch = 3900 + 130 * take;
        return Audio.Sequence(5, interval: .045, _ => Oscillator.Sine(.03, pitch) * FadeInOut(.008, .012)) * .012;
    }

    static Audio CreateIceSound(int take) => take % 2 == 0
        ? Material.Glass.Hit(640, hardness: .2).Reverb(amount: .6) * .05
        : CreateSharedSound("penguin", take).LowPass(800).Reverb(amount: .6) * .04;

    static Audio CreateLakeSound(int take) => take % 2 == 0
        ? CreateSharedSound("frog", take).LowPass(900).Reverb(amount: .5) * .03
        : CreateSharedSound("songbird", take) * .04;

    static Audio CreateBambooSound(int take) => take % 2 == 0
        ? Material.Wood.Hit(520, hardness: .3) * .05
        : CreateSharedSound("owl", take).Reverb(amount: .5) * .04;
}
