using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Generates short melodies for rewards, hints and magic effects.</summary>
static class Melody
{
    /// <summary>Generates a melody that is played on tuned bars of a material, like those of a xylophone.</summary>
    /// <param name="interval">Interval between two notes, in seconds.</param>
    /// <param name="ring">Multiplier of the notes' decay time.</param>
    /// <param name="steps">Steps of the pentatonic scale.</param>
    public static Audio Play(Material bars, double interval, double ring, params int[] steps) =>
        Audio.Sequence(steps.Length, interval, i =>
            bars.Hit(Pitch.FromPentatonicStep(steps[i]), hardness: .45, ring) * (.75 + .25 * i / steps.Length));
}
