using Toybox.Synth;

namespace Mobbi.SpaceExplorers;

/// <summary>The tunes of the journey, and what the air sounds like where there is any.</summary>
static class SpaceSounds
{
    const double AmbienceSeconds = 10;

    const string Countdown = """
        # A march for short legs: everybody on board.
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
        # Somebody hops where nobody has hopped before.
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
            new("desert", -41, static name => Air(name, 520, 3)) { Kind = SoundKind.Ambience },
            new("orbit", -42, static name => Air(name, 210, 1) + Hum(110) + Hum(164.8)) { Kind = SoundKind.Ambience },
            new("crater", -42, static name => Air(name, 300, 2) + Hum(98)) { Kind = SoundKind.Ambience },
        ],
        // The rover's motor runs until it is told to stop.
        Events = { ["Rover_Engine_Stop"] = static from => { Sound.Stop("Rover_Engine_Loop"); Sound.Play("Rover_Engine_Stop", from); } },
    };

    static Audio Air(SoundName name, double pitch, int gusts) =>
        (Noise.Pink(AmbienceSeconds + 1, name.Random).BandPass(((Curve)pitch).Wobble(gusts / AmbienceSeconds, .3), .7)
        * ((Curve).25).Wobble(gusts / AmbienceSeconds, .35)).Loop(1);

    // Whole cycles, or the seam would click.
    static Audio Hum(double pitch) =>
        Oscillator.Sine(AmbienceSeconds, Oscillator.LoopPitch(pitch, AmbienceSeconds)) * ((Curve).03).Wobble(2 / AmbienceSeconds, .5);
}
