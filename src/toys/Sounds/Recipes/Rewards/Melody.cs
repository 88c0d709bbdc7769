using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Generates short melodies for rewards, prompts and magic effects.</summary>
static class Melody
{
    /// <summary>Generates a melody on tuned bars, like those of a xylophone.</summary>
    /// <param name="interval">Interval between two notes, in seconds.</param>
    /// <param name="ring">Multiplier for the decay time of the notes.</param>
    /// <param name="steps">Notes, as steps of the pentatonic scale.</param>
    public static Audio Play(Material bars, double interval, double ring, params int[] steps) =>
        Audio.Sequence(steps.Length, interval, i =>
            bars.Hit(Pitch.FromPentatonicStep(steps[i]), hardness: .45, ring) * (.75 + .25 * i / steps.Length));
}
