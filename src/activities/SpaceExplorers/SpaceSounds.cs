using Toybox.Synth;

namespace Mobbi.SpaceExplorers;

/// <summary>Music and ambient sounds of the SpaceExplorers play set.</summary>
static class SpaceSounds
{
    /// <summary>Duration of each ambient sound loop, in seconds.</summary>
    const double AmbienceSeconds = 10;

    const string Countdown = """
        # A short march: everybody on board.
        tempo 120
        part melody  clarinet     0.6
        part bells   glockenspiel 0.34
        part chords  ukulele      0.28 strum
        part bass    bass         0.4 roots
        part beat    drums        0.22
        section A
        chords | G | G | Am | D7 | Em | C | C D | G |
        melody | d' . b . d' - . d' | e' . d' . b - - . | c' . a . c' - . c' | d' . c' . a - - . |
        melody | b . g . b - . b | c' . d' . e' - - . | e' . e' d' c' . a . | g . d . g . . . |
        bells  | . | . . . . b d' g' . | . | . . . . d' c' a . | . | . . . . g' e' c' . | . | . . . . g' . . . |
        beat   | k h s h | k h s h | k h s h | k h s (s s) |
        section B
        chords | C | G | C | G | Am | Em | C | D |
        melody | e' - - e' d' - c' . | b - - . d' - - . | e' - - f#' g' - e' . | d' - - - . . . . |
        melody | c' - a . e - a - | b - g . e - g - | c' . b . a . g . | a - - - d' - - - |
        beat   | k+h h s+h h | k+h h s+h h | k+h h s+h h | k+h h s (s h) |
        play A B A-beat B-melody A
        """;

    const string Planet = """
        # Small hops on an unknown planet.
        tempo 96
        part melody  marimba   0.92
        part far     theremin  0.55
        part chords  kalimba   0.39 pluck
        part bass    bass      0.41 octaves
        part beat    drums     0.18
        section A
        chords | Am | F | C | G | Am | F | G | C |
        melody | a . . c' . . e' . | f' . . e' . . c' . | g . . c' . . e' . | d' - - . b . . . |
        melody | a . . c' . . e' . | a' . . g' . . f' . | e' . d' . b . g . | c' - - - . . . . |
        beat   | k . h . s . h . | k . h . s . h . | k . h . s . h . | k . h . s . . s |
        section B
        chords | F | C | Dm | Am | F | C | G | G |
        far    | c' - - - - b a - | g - - - - - e - | a - - - - g f - | e - - - - - - . |
        far    | c' - - - - b a - | g - - - c' - e' - | d' - - - - e' d' - | b - - - - - - . |
        play A B A A-melody B
        """;

    public static readonly SoundBook Book = new("SpaceExplorers")
    {
        Tunes = { ["countdown"] = Countdown, ["planet"] = Planet },
        Recipes =
        [
            new("desert", Loudness: -41, static request => Wind(request, pitch: 520, gusts: 3)) { Kind = SoundKind.Ambience },
            new("orbit", Loudness: -42, static request => Wind(request, pitch: 210, gusts: 1) + Hum(pitch: 110) + Hum(pitch: 164.8))
            {
                Kind = SoundKind.Ambience,
            },
            new("crater", Loudness: -42, static request => Wind(request, pitch: 300, gusts: 2) + Hum(pitch: 98))
            {
                Kind = SoundKind.Ambience,
            },
        ],
        Events =
        {
            // The engine sound is a loop, which must be stopped first.
            ["Rover_Engine_Stop"] = static source =>
            {
                Sound.Stop("Rover_Engine_Loop");
                Sound.Play("Rover_Engine_Stop", source);
            },
        },
    };

    /// <summary>Generates a looping wind sound.</summary>
    /// <param name="pitch">Centre frequency, in hertz.</param>
    /// <param name="gusts">Number of gusts per loop.</param>
    static Audio Wind(SoundRequest request, double pitch, int gusts)
    {
        const double Crossfade = 1;
        double gustsPerSecond = gusts / AmbienceSeconds;
        var pitchCurve = ((Curve)pitch).WithVibrato(gustsPerSecond, depth: .3);
        var air = Noise.Pink(AmbienceSeconds + Crossfade, request.Random).BandPass(pitchCurve, resonance: .7);
        var volume = ((Curve).25).WithVibrato(gustsPerSecond, depth: .35);
        return (air * volume).MakeLoop(Crossfade);
    }

    /// <summary>Generates a looping low hum. The pitch is rounded to whole cycles per loop, so that the loop does not click.</summary>
    /// <param name="pitch">Frequency, in hertz.</param>
    static Audio Hum(double pitch)
    {
        var tone = Oscillator.Sine(AmbienceSeconds, Oscillator.RoundToWholeCycles(pitch, AmbienceSeconds));
        var volume = ((Curve).03).WithVibrato(2 / AmbienceSeconds, depth: .5);
        return tone * volume;
    }
}
