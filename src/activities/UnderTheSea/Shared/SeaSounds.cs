using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.UnderTheSea;

/// <summary>Music, ambience and sound effects of the underwater scenes.</summary>
static class SeaSounds
{
    const string Drifting = """
        # Drifting down: a slow calypso. The steel drum sings, and the harp sends bubbles up between its lines.
        tempo 96
        part melody  steeldrum 0.78
        part answer  kalimba   0.75
        part bubbles harp      0.30 roll
        part chords  pad       0.18 hold
        part bass    bass      0.43 roots
        part glow    vibes     0.69 melody
        stem garden glow answer chords bass
        section A
        chords | C | Am | F | G | F | C | Dm G | C |
        melody | e - . c - . d e | a - - g e - . . | f - . a - . g f | d - - g - . . . |
        melody | a - . c' - . b a | g - - a e - . . | f - . a - . g b | c' - - - . . . . |
        answer | . | . . . . . a c' e' | . | . . . . . g b d' | . | . | . | . . . . e g c' . |
        section B
        chords | Am | Em | F | G | Am | Em | F G | C |
        answer | a - . b - . c' . | b - - g e - . . | f - . g - . a . | g - - a b - . . |
        answer | a - . b - . c' . | e' - - d' b - . . | a - f . g - b . | c' - . g - . . . |
        play A B A-bubbles B-bass A
        """;

    const string Barnacles = """
        # An old ship rolls on the sea floor, and somebody still sings its song. Where there is no treasure, a whale whistles along.
        tempo 132
        beats 3
        part melody  accordion 0.42
        part answer  kalimba   0.60
        part chords  guitar    0.24 waltz
        part bass    bass      0.36 roots
        part beat    drums     0.20
        part whale   whistle   0.49 melody
        stem cave melody answer chords bass beat
        stem ocean whale answer chords bass
        section A
        chords | Am | Am | G | G | Am | F | Em | Am | Am | Am | G | C | F | G | Am | Am |
        melody | a b c' | a - e | g a b | g - - | c' - d' | c' - a | b - g | a - - |
        melody | a b c' | a - e' | d' - b | g - c' | a - f | g - b | a - - | . . . |
        answer | . | . | . | . | . | . | . | . e' a' | . | . | . | . . g' | . | . | . | . a' e' |
        beat   | k h h | k h h | k h h | k h . |
        section B
        chords | F | C | G | Am | F | C | Em | Am |
        melody | a a c' | g - e | d g b | c' - a | a a c' | e' - c' | b a g | a - - |
        answer | . | . c' g' | . | . e' a' | . | . | . | . c' e' |
        beat   | k h s |
        play A B A-beat B-melody B
        """;

    public static readonly SoundBook Book = new("uts")
    {
        Recipes =
        [
            new("blub", -29, CreateSmallBubble),
            new("string", -27, CreatePluckedWeed),
            new("screw", -33, CreatePropeller),
            new("cannon", -24, CreateCannonShot),
            new("timbers", -28, CreateCreakingTimbers),
            new("rising", -28, CreateRisingBubbles),
            new("shallows", -38, CreateShallows) { Kind = SoundKind.Ambience },
            new("garden", -39, CreateGarden) { Kind = SoundKind.Ambience },
            new("ocean", -38, CreateOcean) { Kind = SoundKind.Ambience },
            new("cave", -39, CreateCave) { Kind = SoundKind.Ambience },
        ],
        Tunes = { ["drifting"] = Drifting, ["barnacles"] = Barnacles },
    };

    /// <summary>
    /// Returns the music loop for an underwater sub-scene. The deep-water sub-scenes share a melody, but each plays it on a different
    /// instrument.
    /// </summary>
    /// <param name="water">Name of the kind of water.</param>
    public static SoundClip GetMusic(string water)
    {
        bool isDeepWater = water is "ocean" or "cave";
        string tune = isDeepWater ? "barnacles" : "drifting";
        return Book.GetClip($"mus_{tune}_{water}_loop");
    }

    /// <summary>Returns the sound of a single bubble popping.</summary>
    public static SoundClip GetBubbleSound() => Book.GetClip("blub");

    /// <summary>Returns the notes of a steel drum scale, from lowest to highest.</summary>
    public static SoundClip[] GetNotes(int count) =>
        [.. Enumerable.Range(1, count).Select(step => Sound.GetClip($"musicalnotes_steeldrum_0{step}"))];

    static Audio CreateSmallBubble(SoundRequest request) => CreateBubble(request.Random.Range(330, 430));

    static Audio CreateBubble(double pitch)
    {
        const double Seconds = .14;
        var risingPitch = Exponential((0, pitch), (Seconds, pitch * 2.1));
        return Oscillator.Sine(Seconds, risingPitch) * FadeInOut(.008, .1);
    }

    // The recorded pitch is low, because the seaweed plays the sound at least an octave higher.
    static Audio CreatePluckedWeed(SoundRequest request)
    {
        const double Seconds = 1.2;
        var pitch = Exponential((0, 285), (.1, 262), (Seconds, 262)).WithVibrato(6, depth: .015);
        return Oscillator.WarmSine(Seconds, pitch, overtones: .6) * Decay(Seconds, attackSeconds: .004);
    }

    static Audio CreatePropeller(SoundRequest request)
    {
        const double StrokeSeconds = .125;
        return Audio.Sequence(16, StrokeSeconds, CreateStroke).MakeLoop(fadeSeconds: StrokeSeconds);

        Audio CreateStroke(int i)
        {
            var bubble = CreateBubble(i % 2 == 0 ? 300 : 380) * .7;
            var water = Noise.Pink(.1, request.Random).BandPass(600, resonance: 1) * Decay(.1) * .3;
            return bubble + water;
        }
    }

    static Audio CreateCannonShot(SoundRequest request)
    {
        var shot = Material.Skin.Hit(170, hardness: .9, decayFactor: 1.3);
        var blast = Noise.Pink(.4, request.Random).BandPass(450, resonance: 1) * Decay(.4) * .7;
        var bubbles = Noise.Grains(seconds: .7, density: 16, request.Random, _ => CreateBubble(request.Random.Range(350, 800)) * .3);
        return shot + blast + bubbles;
    }

    static Audio CreateCreakingTimbers(SoundRequest request)
    {
        const double Seconds = 1.4;
        var pitch = Exponential((0, 62), (.5, 96), (.8, 70), (Seconds, 110));
        var creak = Oscillator.Saw(Seconds, pitch).BandPass(620, resonance: 2) * FadeInOut(.15, .4) * .7;
        var knocks = Noise.Grains(seconds: 1.3, density: 9, request.Random,
            _ => Material.Wood.Hit(request.Random.Range(300, 560), hardness: .5, decayFactor: .3) * .4);
        return creak + knocks;
    }

    static Audio CreateRisingBubbles(SoundRequest request) =>
        Audio.Sequence(12, interval: .1, i => CreateBubble(300 * Math.Pow(1.1, i)) * (1 - i * .05));

    /// <summary>Generates an ambience loop of flowing water, with other sounds mixed in at random times.</summary>
    /// <param name="pitch">Centre frequency of the water, in hertz.</param>
    /// <param name="soundsPerSecond">Average number of extra sounds per second.</param>
    /// <param name="createSound">Creates an extra sound. Called for each one.</param>
    static Audio CreateWaterLoop(SoundRequest request, double pitch, double soundsPerSecond, Func<Audio> createSound)
    {
        const double LoopSeconds = 9;
        var wavePitch = ((Curve)pitch).WithVibrato(2 / LoopSeconds, depth: .25);
        var waveVolume = ((Curve).3).WithVibrato(1 / LoopSeconds, depth: .35);
        var water = Noise.Pink(LoopSeconds + 1, request.Random).BandPass(wavePitch, resonance: .7) * waveVolume;
        var sounds = Noise.Grains(LoopSeconds - 2, soundsPerSecond, request.Random, _ => createSound() * request.Random.Range(.4, 1));
        return (water + sounds).MakeLoop(fadeSeconds: 1);
    }

    // Generates the ambience of the flower shop's shallow water, with many small bubbles.
    static Audio CreateShallows(SoundRequest request) =>
        CreateWaterLoop(request, pitch: 520, soundsPerSecond: 3, () => CreateBubble(request.Random.Range(600, 1200)) * .07);

    // Generates the ambience of the creature garden, with jellyfish that ring like glass in the key of the music.
    static Audio CreateGarden(SoundRequest request) => CreateWaterLoop(request, pitch: 300, soundsPerSecond: .7, () =>
    {
        int step = (int)request.Random.Range(0, 6);
        var pitch = ((Curve)Pitch.FromPentatonicStep(step)).WithVibrato(4, depth: .004);
        return Oscillator.Sine(1.8, pitch) * FadeInOut(.4, 1.2) * .04;
    });

    // Generates the ambience of the open sea, with distant whale song.
    static Audio CreateOcean(SoundRequest request) => CreateWaterLoop(request, pitch: 360, soundsPerSecond: .45, () =>
    {
        double highestPitch = request.Random.Range(440, 620);
        var pitch = Exponential((0, 330), (.8, highestPitch), (2, 370)).WithVibrato(5, depth: .012);
        return Oscillator.Sine(2, pitch) * FadeInOut(.7, 1) * .05;
    });

    // Generates the ambience of the treasure cave, with slow, large bubbles that echo from the rock.
    static Audio CreateCave(SoundRequest request) => CreateWaterLoop(request, pitch: 250, soundsPerSecond: .8, () =>
    {
        var bubble = CreateBubble(request.Random.Range(260, 420));
        return Audio.Sequence(4, interval: .28, echo => bubble * (.14 * Math.Pow(.45, echo)));
    });
}
