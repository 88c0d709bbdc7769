namespace Mobbi.SpaceShuttle;

/// <summary>Target height of a weightless object. A throw moves it within limits.</summary>
/// <param name="min">Minimum target height, in units.</param>
/// <param name="max">Maximum target height, in units.</param>
/// <param name="maxDifference">Distance from the target height at which the object reaches its maximum vertical speed, in units.</param>
sealed class FloatingHeight(float min, float max, float maxDifference)
{
    /// <summary>Vertical speed per unit of distance from the target height, in units per second.</summary>
    const float SpeedFactor = 1.4f;

    /// <summary>Target height that the object approaches, in units.</summary>
    public float Target { get; set; }

    /// <summary>
    /// Moves the target height by the vertical component of a velocity. Returns the velocity with a vertical component that steers the
    /// object towards the target height.
    /// </summary>
    public Vector3 Steer(Vector3 velocity, float currentHeight, float deltaTime)
    {
        Target = Math.Clamp(Target + velocity.Y * deltaTime, min, max);
        float difference = Math.Clamp(Target - currentHeight, -maxDifference, maxDifference);
        return velocity with { Y = difference * SpeedFactor };
    }
}
