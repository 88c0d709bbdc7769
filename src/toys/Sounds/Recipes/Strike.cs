using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Impact sound of an object being struck, for use in sound recipes.</summary>
/// <param name="Pitch">Fundamental frequency of the object, in hertz.</param>
/// <param name="Hardness">Hardness of the beater, from 0 (soft) to 1 (hard).</param>
/// <param name="DecayFactor">Multiplier for the decay time of the material.</param>
sealed record Strike(Material Material, double Pitch, double Hardness, double DecayFactor = 1, double Loudness = 1)
{
    /// <summary>Generates the audio of the strike.</summary>
    /// <param name="pitchFactor">Pitch multiplier. Below 1 for a larger object, above 1 for a smaller one.</param>
    public Audio Play(double pitchFactor = 1) => Material.Hit(Pitch * pitchFactor, Hardness, DecayFactor) * Loudness;
}
