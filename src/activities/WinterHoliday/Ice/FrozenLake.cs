namespace Mobbi.WinterHoliday;

/// <summary>Round frozen lake. Skaters stay in the ring between its inner and outer radius.</summary>
public sealed class FrozenLake : Component
{
    public float innerRadius = 2;
    public float outerRadius = 10;

    /// <summary>Distance from the centre to the foot of the snowy rim, where skaters who leave the ring are stopped.</summary>
    public float iceRadius = 11;

    /// <summary>Returns the point within the outer radius nearest to a position.</summary>
    public Vector3 ClampToLake(Vector3 position) => ClampToRadius(position, outerRadius);

    /// <summary>
    /// Returns the end point of a movement, which stops at the snowy rim. A skater beyond the rim can come back, but not move further away.
    /// </summary>
    public Vector3 StopAtRim(Vector3 from, Vector3 to) => ClampToRadius(to, MathF.Max(iceRadius, GetDistanceTo(from)));

    Vector3 ClampToRadius(Vector3 position, float radius)
    {
        float distance = GetDistanceTo(position);
        if (distance <= radius) return position;
        return Vector3.Lerp(Transform.Position with { Y = position.Y }, position, radius / distance);
    }

    /// <summary>Whether a position is within the ring where skaters stay.</summary>
    public bool IsInRing(Vector3 position)
    {
        float distance = GetDistanceTo(position);
        return distance > innerRadius && distance < outerRadius;
    }

    /// <summary>Returns the horizontal distance of a position from the centre of the lake.</summary>
    public float GetDistanceTo(Vector3 position) => (position - Transform.Position).With(y: 0).Length();
}
