using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;
using static Toybox.Toys.Practices.RoomSounds;

namespace Mobbi.DoctorDoctor;

/// <summary>Sounds and music of the doctor play set, such as the patients' heartbeats and the hum of the X-ray machine.</summary>
static class DoctorSounds
{
    const string Tiptoe = """
        # Next, please: brave little steps down the corridor.
        tempo 104
        part melody  marimba      0.80
        part answer  flute        0.68
        part chords  ukulele      0.24 pluck
        part bass    bass         0.36 roots
        part nurse   clarinet     0.55 melody
        part plaster kalimba      0.80 melody
        stem checkup nurse answer chords bass
        stem treatit plaster answer chords bass

        section A
        chords | G | Em | C | D | C | G | Am D | G |
        melody | g . a . b a g . | e . f# . g - . . | c' . b a g . e . | f# g a - d - . . |
        melody | c' . e' . d' c' a . | b . d' . g - . . | c' b a . a g f# . | g - - - . . . . |
        answer | . | . . . (e' d') | . | . . . (a b) | . | . | . | . d' b g |

        section B
        chords | Em | D | G | D | G | Am | D | G D |
        answer | e - - f# g - . . | f# - - g a - . . | g - - a b - . . | a - - b c' - . . |
        answer | b - - c' d' - . . | c' - - b a - . . | d' - c' - b - a - | g - - - . . a f# |
        melody | . | . | . | . . (d f#) (a d') | . | . | . | . . d . |

        play A B A-answer B-chords A B
        """;

    const string Wiggle = """
        # Nobody can sit still.
        tempo 124
        part melody  glockenspiel 0.49
        part chords  piano        0.21 stabs
        part bass    bass         0.44 octaves
        part beat    drums        0.35

        section A
        chords | Am | G | F | G | Am | G | F G | Am |
        melody | e' . d' . c' b a . | d' . c' . b a g . | c' . b . a g f . | g - a - b - d' - |
        melody | a . b . c' d' e' . | d' . e' . d' b g . | c' . c' a b . g . | a . a . . . . . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k s . s |

        section B
        chords | F | G | Em | Am | F | G | Am | G |
        melody | a - - c' f' - . . | b - - d' g' - . . | g' . f' . e' d' b . | c' - b - a - . . |
        melody | a - - c' f' - . . | g' - - f' d' - . . | c' . d' . e' . c' . | b - - - . . . . |
        beat   | k h s h k k s s |

        play A A B A-melody B
        """;

    const string ScannerHumSound = "doctor/scanner_hum_loop";

    // Volume factors of the quiet sounds in the rooms, which must not distract from the patients.
    const double MonitorVolume = .02;

    const double ClockVolume = .03;
    const double LaughterVolume = .04;
    const double SongbirdVolume = .05;

    public static readonly SoundBook Book = new("doctor")
    {
        ClaimedWords = "heartbeat+beat heartbeat+xray checkup+pump checkup+tick checkup+ruler medicine+case",
        Tunes = { ["tiptoe"] = Tiptoe, ["wiggle"] = Wiggle },
        Recipes =
        [
            new("healthy+beat", Loudness: -24, static request => CreateHeartbeat(request, toy: null)),
            .. HeartbeatSceneController.AudioId.Toys.Select(CreateToyRecipe),
            new("scanner+hum", Loudness: -35, CreateScannerHum),
            CreateAmbience("clock", 10, CreateClockTick),
            CreateAmbience("monitor", 6, static _ => Oscillator.Sine(seconds: .14, 523) * FadeInOut(.03, .08) * MonitorVolume),
            CreateAmbience("window", 3, static take => CreateSharedSound("songbird", take) * SongbirdVolume),
            CreateAmbience("playground", 3, CreateMuffledLaughter),
            new("pump", Loudness: -27, CreatePumpSound),
            new("tick", Loudness: -30, CreatePenTick),
            new("ruler", Loudness: -28, static _ => CreateRulerClicks()),
            SoundRecipe.Alias("medicine+case", "lid_open"),
            SoundRecipe.Alias("xray+complete", "swish"),
        ],
        Events =
        {
            [HeartbeatXRayUI.xrayLoopStart] = static target => Sound.PlayIfIdle(ScannerHumSound, target),
            [HeartbeatXRayUI.xrayLoopStop] = static _ => Sound.Stop(ScannerHumSound),
        },
    };

    static SoundRecipe CreateToyRecipe(string toy) =>
        new(toy.Replace('_', '+') + "+beat", Loudness: -24, request => CreateHeartbeat(request, toy));

    /// <summary>Generates the sound of four heartbeats. If the patient has swallowed a toy, its sound follows each beat.</summary>
    /// <param name="toy">Name of the swallowed toy, as used in sound names, or null for a healthy heart.</param>
    static Audio CreateHeartbeat(SoundRequest request, string? toy)
    {
        var beat = GetNormalisedSound("heartbeat_healthy_beat");
        if (toy is not null)
        {
            var fadeOut = Linear((0, .8), (.5, .8), (.7, 0));
            var toySound = (GetNormalisedSound($"heartbeat_{toy}_reveal") * fadeOut).Trim();
            beat += toySound.Delayed(.22);
        }
        return Audio.Sequence(4, interval: 1, _ => beat);

        Audio GetNormalisedSound(string sound)
        {
            var audio = SoundRecipe.Alias("beat", sound).Generate(request);
            float peak = audio.Samples.Max(MathF.Abs);
            return audio * (1.0 / peak);
        }
    }

    static Audio CreateClockTick(int beat)
    {
        double pitch = beat % 2 == 0 ? 820 : 640;
        return Material.Wood.Hit(pitch, hardness: .4, decayFactor: .3) * ClockVolume;
    }

    /// <summary>Generates the muffled laughter of kids who play outside.</summary>
    static Audio CreateMuffledLaughter(int take) =>
        CreateSharedSound("vo_kid_laugh", take).LowPass(1200).Reverb(amount: .4) * LaughterVolume;

    static Audio CreateRulerClicks() =>
        Audio.Sequence(5, interval: .055, static step => Material.Wood.Hit(420 + 50 * step, hardness: .35, decayFactor: .4));

    /// <summary>Generates the sound of a squeezed rubber bulb. The pitch rises with each take.</summary>
    static Audio CreatePumpSound(SoundRequest request)
    {
        double pitch = 1 + .14 * request.Take;
        var airPitch = Exponential((0, 480 * pitch), (.2, 1050 * pitch), (.34, 700));
        var squeakPitch = Exponential((0, 290 * pitch), (.2, 430 * pitch));
        var air = Noise.Pink(.34, request.Random).BandPass(airPitch, resonance: 1.1) * FadeInOut(.04, .16);
        var squeak = Oscillator.WarmSine(seconds: .22, squeakPitch, overtones: .4) * FadeInOut(.03, .1) * .35;
        return air + squeak;
    }

    /// <summary>Generates the sound of a pen drawing a tick: a short stroke, and then a long one.</summary>
    static Audio CreatePenTick(SoundRequest request)
    {
        var shortStroke = Noise.Pink(.06, request.Random).BandPass(Exponential((0, 1500), (.06, 1000)), resonance: 1.5)
            * FadeInOut(.01, .03);
        var longStroke = Noise.Pink(.13, request.Random).BandPass(Exponential((0, 1000), (.13, 2000)), resonance: 1.5)
            * FadeInOut(.02, .06);
        return shortStroke + longStroke.Delayed(.08);
    }

    static Audio CreateScannerHum(SoundRequest request)
    {
        var wobblingTone = Oscillator.WarmSine(2, Oscillator.RoundToWholeCycles(330, seconds: 2)) * ((Curve)1.0).WithVibrato(4, depth: .4);
        var fifth = Oscillator.Sine(2, Oscillator.RoundToWholeCycles(495, seconds: 2)) * .3;
        return new((wobblingTone + fifth).Samples) { Loops = true };
    }
}
