using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Hit on a particular object, as a part of a sound recipe.</summary>
/// <param name="Pitch">Frequency of the fundamental, in hertz.</param>
/// <param name="Hardness">Hardness of the beater, from 0 to 1.</param>
/// <param name="DecayFactor">Multiplier for the decay time of the material.</param>
sealed record Strike(Material Material, double Pitch, double Hardness, double DecayFactor = 1, double Loudness = 1)
{
    /// <summary>Generates the sound of the hit.</summary>
    /// <param name="pitchFactor">Multiplier for the pitch: below 1 for larger objects, and above 1 for smaller ones.</param>
    public Audio Play(double pitchFactor = 1) => Material.Hit(Pitch * pitchFactor, Hardness, DecayFactor) * Loudness;
}
