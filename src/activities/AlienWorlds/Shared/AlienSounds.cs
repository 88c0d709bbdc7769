using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Sound definitions for the alien worlds: the music, the aliens' voices, and sounds that are timed to match an animation.
/// </summary>
static class AlienSounds
{
    const string Greetings = """
        # Hello, you down there! It is played in four tempi.
        tempo 124
        part melody  kalimba   0.75
        part answer  theremin  0.62
        part chords  ukulele   0.26 stabs
        part bass    bass      0.38 octaves
        part beat    drums     0.24
        section A
        chords | Am | Am | G | Am | F | C | G | Am |
        melody | a a . a c' . a . | e' . d' . c' . . . | b b . b d' . b . | c' . b . a . . . |
        melody | f' f' . e' c' . a . | e' . d' . c' . . . | d' d' . c' b . g . | a . e' . a . . . |
        beat   | k . h s k k h s |
        section B
        chords | C | G | F | C | C | G | F G | Am |
        answer | e' - - f' g' - - - | d' - - c' b - - - | c' - - b a - - - | g - - - . . . . |
        answer | e' - - f' g' - - - | d' - - e' g' - - - | f' - - e' d' - b - | a - - - . . . . |
        melody | . . . . . . e' g' | . . . . . . d' g' | . . . . . . c' f' | . e' . d' . c' . . | . . . . . . e' g' | . . . . . . d' g' | . | . a . c' . a . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h s . s . |
        play A B A-beat B A
        """;

    const string BuildRocket = """
        # Spanner, bolt, brick on brick: who wants to fly will soon be able to.
        tempo 108
        part melody  whistle   0.64
        part answer  marimba   0.75
        part chords  guitar    0.26 strum
        part bass    bass      0.36 roots
        part beat    drums     0.18
        section A
        chords | C | G | Am | F | Dm | C | G | C G |
        melody | g - c' e' - - d' - | b - a g - - . . | a - c' e' - - d' - | c' - - - a - . . |
        melody | f' - e' d' - - a - | e' - d' c' - - . . | d' - c' b - - d' - | c' - - - . . . . |
        beat   | k . h . s . h h | k . h . s . h h | k . h . s . h h | k . h . s s h . |
        section B
        chords | C | G | C | G | C | F | G | G |
        answer | e . e . g f e . | d . d . f e d . | e . e . g f e . | d - g - . . . . |
        answer | e . e . g f e . | f . f . a g f . | g . a . b . a . | g - - - . d e f |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . s s |
        play A B A B-beat
        """;

    const string Stargazing = """
        # A blanket, a thermos flask, and all the time in the world.
        tempo 72
        part melody  musicbox  0.66
        part far     theremin  0.55
        part chords  harp      0.38 roll
        part air     pad       0.1 hold
        section A
        chords | C | F | Dm | G | C | F | Dm G | C |
        melody | e' - - d' g' - - . | e' - - d' c' - - . | f' - - e' c' - a - | b - d' - - - . . |
        melody | e' - - d' g' - - . | a' - - g' e' - - . | f' - - a' g' - d' - | e' - - - . . . . |
        section B
        chords | F | C | F | G | F | Em | Dm | G |
        far    | c' - - - a - - - | g - - - - - . . | a - - - c' - - - | d' - - - - - . . | c' - - - f' - - - | e' - - - b - - - | d' - - - a - - - | b - - - - - . . |
        play A B A-far
        """;

    /// <summary>Duration of the sound for the rocket's flight to the next planet, in seconds.</summary>
    const double FlightSeconds = 24.5;

    /// <summary>Duration of the sound for the rocket's landing, in seconds.</summary>
    const double LandingSeconds = 5;

    /// <summary>Duration of the sound for the appearing picture of a finished constellation, in seconds.</summary>
    const double RealizationSeconds = 7;

    public static readonly SoundBook Book = new("AlienWorlds")
    {
        ClaimedWords = "spsh",
        Tunes = { ["greetingsearthlings"] = Greetings, ["buildrocket"] = BuildRocket, ["stargazing"] = Stargazing },
        Recipes =
        [
            new("hyperspace", Loudness: -29, CreateFlight) { SharedSound = "rocket" },
            new("shuttle+landing", Loudness: -29, CreateLanding),
            new("realization", Loudness: -27, CreateRealization),
            new("blowup", Loudness: -25, CreateCollapse),
            // The fourth world is the Earth, which has the ambience of the countryside.
            SoundRecipe.Alias("ambience+05", "ambience_country"),
            CreateAlienVoice("red", loudness: -25, pitch: 430, rise: 9),
            CreateAlienVoice("blue", loudness: -26, pitch: 250, rise: 5),
            CreateAlienVoice("green", loudness: -26, pitch: 290, rise: 7),
            CreateAlienVoice("purple", loudness: -26, pitch: 220, rise: 4),
            CreateAlienVoice("pink", loudness: -26, pitch: 370, rise: 7),
            CreateAlienVoice("yellow", loudness: -26, pitch: 330, rise: 3),
        ],
    };

    /// <summary>Creates the sound recipe for an alien's voice: three syllables, with a rising pitch on the last one.</summary>
    /// <param name="colour">Colour of the alien, which is part of the sound's name.</param>
    /// <param name="pitch">Pitch of the voice, in hertz.</param>
    /// <param name="rise">Pitch rise on the last syllable, in semitones.</param>
    static SoundRecipe CreateAlienVoice(string colour, double loudness, double pitch, double rise)
    {
        return new($"alien+{colour}", loudness, _ => SayGreeting()) { Kind = SoundKind.Voice, SharedSound = "alien" };

        Audio SayGreeting()
        {
            var alien = new SpeechVoice { Pitch = pitch, Age = 2.2, Vibrato = 1.2, Breathiness = .05 };
            return alien.Say(new("bwi", .12, 0, rise / 2), new("wu", .1, rise / 2, 2), new("wiu", .24, 2, rise)).Reverb(amount: .2);
        }
    }

    /// <summary>
    /// Generates the sound of the rocket's flight to the next planet: the engines start, a chord and bells play in space, and then the
    /// rocket brakes.
    /// </summary>
    static Audio CreateFlight(SoundRequest request)
    {
        const double BrakingSeconds = 3;
        var takeOff = CreateTakeOff(request);
        var stars = CreateStarChord();
        var glitter = Audio.Sequence(44, interval: .34, CreateGlitterBell);
        var brakesCutoff = Exponential((0, 1500), (BrakingSeconds, 300));
        var brakes = Noise.Pink(BrakingSeconds, request.Random).BandPass(brakesCutoff, resonance: .8) * FadeInOut(.8, 1.6) * .5;
        return takeOff + stars.Delayed(FlightSeconds - 17.5) + glitter.Delayed(8) + brakes.Delayed(FlightSeconds - BrakingSeconds);
    }

    static Audio CreateTakeOff(SoundRequest request)
    {
        const double EngineSeconds = 9;
        const double ShakingSeconds = 4;
        var engineCutoff = Exponential((0, 380), (3, 700), (5.5, 1700), (EngineSeconds, 500));
        var engineVolume = Linear((0, 0), (.3, .5), (3, .8), (5, 1), (EngineSeconds, 0));
        var engines = Noise.Pink(EngineSeconds, request.Random).LowPass(engineCutoff, resonance: .9) * engineVolume;
        var shakingPitch = Exponential((0, 98), (ShakingSeconds, 147)).WithVibrato(11, depth: .1);
        return engines + Oscillator.WarmSine(ShakingSeconds, shakingPitch, overtones: 1) * FadeInOut(.3, 1.4) * .4;
    }

    static Audio CreateStarChord()
    {
        double[] pitches = [196, 293.7, 392, 587.3];
        return Audio.Mix(pitches.Select(static (pitch, i) => (0d, CreateStarTone(pitch, i)))) * FadeInOut(2.5, 3);
    }

    static Audio CreateStarTone(double pitch, int index)
    {
        var frequency = ((Curve)pitch).WithVibrato(.3 + .1 * index, depth: .006);
        var volume = ((Curve)(.3 / (index + 1))).WithVibrato(.25 + .07 * index, depth: .5);
        return Oscillator.Sine(17, frequency) * volume;
    }

    static Audio CreateGlitterBell(int index)
    {
        double volume = .1 + .03 * (index % 3);
        return Material.Metal.Hit(Pitch.FromPentatonicStep(4 + index * 3 % 7), hardness: .2, decayFactor: .4) * volume;
    }

    /// <summary>Generates the sound of the rocket's landing, with a thud at the end.</summary>
    static Audio CreateLanding(SoundRequest request)
    {
        var exhaustCutoff = Exponential((0, 1500), (LandingSeconds, 330));
        var exhaustVolume = Linear((0, 0), (.8, .8), (4.5, 1), (LandingSeconds, 0));
        var exhaust = Noise.Pink(LandingSeconds, request.Random).LowPass(exhaustCutoff, resonance: .9) * exhaustVolume;
        var enginePitch = Exponential((0, 330), (LandingSeconds, 98));
        var engine = Oscillator.WarmSine(LandingSeconds, enginePitch, overtones: .8) * FadeInOut(.8, .4) * .25;
        var thud = Material.Metal.Hit(147, hardness: .3, decayFactor: .4) * .8 + Material.Plastic.Hit(220, hardness: .5) * .6;
        return exhaust + engine + thud.Delayed(LandingSeconds - .3);
    }

    /// <summary>Generates the sound for the picture of a finished constellation: a chord that builds up note by note, with bells.</summary>
    static Audio CreateRealization(SoundRequest request)
    {
        const double NoteInterval = .55;
        double[] notes = [196, 261.6, 329.6, 392, 523.3, 784];
        var chord = Audio.Mix(notes.Select(static (pitch, i) => (i * NoteInterval, CreateNote(pitch, i))));
        var bells = Audio.Sequence(22, interval: .26, CreateBell).Delayed(.5);
        return (chord + bells).Reverb(amount: .25, seconds: .5);

        static Audio CreateNote(double pitch, int index)
        {
            double seconds = RealizationSeconds - index * NoteInterval;
            double volume = .4 / (1 + .4 * index);
            return Oscillator.Sine(seconds, ((Curve)pitch).WithVibrato(4.5, depth: .004)) * FadeInOut(1.2, 2) * volume;
        }

        static Audio CreateBell(int index) =>
            Material.Metal.Hit(Pitch.FromPentatonicStep(3 + index / 2 % 9), hardness: .2, decayFactor: .5) * .12;
    }

    /// <summary>
    /// Generates the sound of the rocket falling apart, like many pegs popping out of their holes rather than an explosion.
    /// </summary>
    static Audio CreateCollapse(SoundRequest request)
    {
        var pegs = Audio.Sequence(11, interval: .045, _ => Material.Plastic.Hit(request.Random.Range(280, 720), hardness: .6) * .7);
        var wobblePitch = Exponential((0, 210), (.12, 620), (.9, 260)).WithVibrato(13, depth: .12);
        var wobble = Oscillator.WarmSine(seconds: .9, wobblePitch, overtones: .7) * FadeInOut(.01, .6) * .6;
        var air = Noise.Pink(.5, request.Random).LowPass(Exponential((0, 1600), (.5, 300))) * Decay(.4) * .6;
        return (pegs + wobble + air).Reverb(amount: .18);
    }
}
