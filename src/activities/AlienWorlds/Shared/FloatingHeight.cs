namespace Mobbi.SpaceShuttle;

/// <summary>Target height of a weightless object, which a throw changes within limits.</summary>
/// <param name="min">Minimum target height, in units.</param>
/// <param name="max">Maximum target height, in units.</param>
/// <param name="maxDifference">Height difference above which the object does not approach its target height any faster, in units.</param>
sealed class FloatingHeight(float min, float max, float maxDifference)
{
    /// <summary>Vertical speed per unit of height difference, in units per second.</summary>
    const float SpeedFactor = 1.4f;

    /// <summary>Height that the object approaches, in units.</summary>
    public float Target { get; set; }

    /// <summary>
    /// Moves the target height by the vertical part of a velocity. Returns the velocity with which the object approaches that height.
    /// </summary>
    public Vector3 Steer(Vector3 velocity, float currentHeight, float deltaTime)
    {
        Target = Math.Clamp(Target + velocity.Y * deltaTime, min, max);
        float difference = Math.Clamp(Target - currentHeight, -maxDifference, maxDifference);
        return velocity with { Y = difference * SpeedFactor };
    }
}
