using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Sound of striking an object, for use in sound recipes.</summary>
/// <param name="Pitch">Fundamental frequency of the object, in hertz.</param>
/// <param name="Hardness">Hardness of the beater, from 0 (soft) to 1 (hard).</param>
/// <param name="DecayFactor">Factor by which the decay time of the material is multiplied.</param>
sealed record Strike(Material Material, double Pitch, double Hardness, double DecayFactor = 1, double Loudness = 1)
{
    /// <summary>Generates the audio of the strike.</summary>
    /// <param name="pitchFactor">Factor by which the pitch is multiplied. Below 1 for a larger object, above 1 for a smaller one.</param>
    public Audio Play(double pitchFactor = 1) => Material.Hit(Pitch * pitchFactor, Hardness, DecayFactor) * Loudness;
}
