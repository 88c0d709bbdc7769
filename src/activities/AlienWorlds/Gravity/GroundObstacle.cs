namespace Mobbi.SpaceShuttle;

/// <summary>Obstacle on the ground, which landing props must avoid.</summary>
/// <param name="X">X coordinate of the obstacle's centre, in world space.</param>
/// <param name="MinDistance">Minimum distance between the centres of the obstacle and the prop, in units.</param>
readonly record struct GroundObstacle(float X, float MinDistance)
{
    /// <summary>Closest possible landing positions to the left and right of the obstacle, as x coordinates.</summary>
    public float[] PositionsBeside => [X - MinDistance, X + MinDistance];

    /// <summary>Whether a prop that lands at the given x coordinate clears the obstacle.</summary>
    public bool IsFree(float x)
    {
        // Without a tolerance, rounding errors could exclude the positions right beside the object.
        const float Tolerance = .99f;
        return GetClearance(x) > Tolerance;
    }

    /// <summary>Returns the distance of a prop that lands at the given x coordinate, as a fraction of the minimum distance.</summary>
    public float GetClearance(float x) => MathF.Abs(x - X) / MinDistance;
}
