namespace Mobbi.SpaceShuttle;

/// <summary>Damped oscillation that rocks an object from side to side, to prompt the player to tap it.</summary>
/// <param name="MaxDegrees">Initial amplitude, in degrees. If negative, the object first tilts to the other side.</param>
/// <param name="Frequency">Angular frequency, in radians per wobble.</param>
readonly record struct PromptWobble(float MaxDegrees, float Frequency)
{
    /// <summary>Returns the rotation about the z axis, in degrees.</summary>
    /// <param name="progress">Progress of the wobble, from 0 to 1.</param>
    public float GetAngle(float progress)
    {
        float remaining = 1 - progress;
        return MaxDegrees * remaining * remaining * MathF.Sin(Frequency * progress);
    }
}
