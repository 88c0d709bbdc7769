using Toybox.Toys.Sounds;

namespace Mobbi.OnTheRoad;

/// <summary>Sounds and music of the road trip, including those of the car radio.</summary>
static class RoadSounds
{
    /// <summary>Names of the car radio's stations, from the slowest music to the fastest.</summary>
    public static readonly string[] Stations = ["snail", "tortoise", "duck", "rabbit", "horse"];

    const string Atlas = """
        # A finger walks along the dotted road.
        tempo 100
        part melody  clarinet 0.62
        part second  kalimba  0.72
        part chords  guitar   0.34 pluck
        part bass    bass     0.34 roots

        section A
        chords | C | C | F | G | Em | Am | Dm G | C |
        melody | e - - f g - - e | c' - - b g - - . | a - - b c' - - a | d' - - - b - . . |
        melody | b - - c' b - - g | a - - b a - e . | f - - g a - b - | c' - - - . . . . |
        second | . | . . . . . . c' e' | . | . . . . . . d' g' | . | . . . . . . c' e' | . | . . . . e' c' g . |

        section B
        chords | F | C | G | Am | F | C | Dm G | C |
        second | c' b a - f - a - | e' d' c' - g - . . | d' c' b - g - b - | c' b a - e - . . |
        second | a b c' - f' - c' - | e' d' c' - g' - . . | f' - - d' b - g - | c' - - - . . c d |

        play A B A-second B A
        """;

    const string Worksite = """
        # Sleeves up: a brick for each beat.
        tempo 116
        part melody  xylophone 0.62
        part horns   bassoon   0.55
        part chords  banjo     0.24 pluck
        part bass    bass      0.38 octaves
        part beat    drums     0.26

        section A
        chords | F | F | Bb | C | F | Dm | Gm C | F |
        melody | f f f . a - g . | f f f . c' - . . | bb bb bb . d' - c' . | c' c' c' . g - . . |
        melody | f f f . a - g . | f f f . d' - . . | bb . a . g . e . | f - - . f . . . |
        horns  | . | . . . . . . c f | . | . . . . g e c . | . | . . . . . . d f | . | . . . . f c f . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h s . s . |

        section B
        chords | Bb | F | C | F | Bb | F | G | C |
        horns  | bb - a - bb - d' - | c' - a - f - . . | e - f - g - bb - | a - - - f - . . |
        horns  | bb - a - bb - d' - | c' - a - c' - . . | b . c' . d' . b . | c' . c' . c' . . . |
        beat   | k - s - k k s - |

        play A B A-horns B A
        """;

    const string Strum = """
        # One guitar, one fire.
        tempo 88
        part melody guitar 0.62
        part chords guitar 0.29 strum

        section A
        chords | C | Em | F | C | F | C | G | C |
        melody | g - a b c' - - - | b - - - g - . . | a - b c' a - f - | g - - - . . . . |
        melody | a - a g f - a - | g - f - e - . . | d - e d b, - d - | c - - - . . . . |

        section B
        chords | Am | Em | F | C | Dm | G | F G | C |
        melody | c' - c' b a - c' - | b - - - g - . . | a - a g f - a - | g - - - e - . . |
        melody | f - f e d - f - | g - - - b - . . | a - - c' b - g - | c' - - - . . . . |

        play A B
        """;

    public static readonly SoundBook Book = new("OnTheRoad")
    {
        Tunes =
        {
            ["atlas"] = Atlas,
            ["strum"] = Strum,
            ["worksite"] = Worksite,
            ["snail"] = RadioTunes.Snail,
            ["tortoise"] = RadioTunes.Tortoise,
            ["duck"] = RadioTunes.Duck,
            ["rabbit"] = RadioTunes.Rabbit,
            ["horse"] = RadioTunes.Horse,
        },
        Events = { ["RadioSelectUp"] = PlayRadioStation, ["RadioSelectDown"] = PlayRadioStation },
    };

    // Called when the player changes the station of the car radio: plays the music of the selected station.
    static void PlayRadioStation(Transform? radio)
    {
        Sound.PlayIfIdle(SFX.or_radio_noise, radio);
        string station = Stations[RoadtripSceneController.Instance.radio.station - 1];
        Sound.GetPlaylist().Play(Book[$"mus_{station}_loop"]);
    }
}
