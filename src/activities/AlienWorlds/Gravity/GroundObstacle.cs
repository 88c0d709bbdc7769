namespace Mobbi.SpaceShuttle;

/// <summary>Object on the ground that a landing prop must not hit.</summary>
/// <param name="X">X coordinate of the object's centre, in world space.</param>
/// <param name="MinDistance">Minimum distance between the centres of the object and the prop, in units.</param>
readonly record struct GroundObstacle(float X, float MinDistance)
{
    /// <summary>X coordinates at which the prop lands right beside the object, to the left and to the right.</summary>
    public float[] PositionsBeside => [X - MinDistance, X + MinDistance];

    /// <summary>Whether a prop at the given x coordinate does not hit the object.</summary>
    public bool IsFree(float x)
    {
        // Without a tolerance, rounding errors could exclude the positions right beside the object.
        const float Tolerance = .99f;
        return MathF.Abs(x - X) > Tolerance * MinDistance;
    }
}
