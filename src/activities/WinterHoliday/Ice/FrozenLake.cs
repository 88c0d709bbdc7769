namespace Mobbi.WinterHoliday;

/// <summary>Round frozen lake. Skaters stay in the ring between its inner and outer radius.</summary>
public sealed class FrozenLake : Component
{
    public float innerRadius = 2;
    public float outerRadius = 10;

    /// <summary>Returns the point on the lake nearest to a position.</summary>
    public Vector3 ClampToLake(Vector3 position)
    {
        float distance = GetDistanceTo(position);
        if (distance <= outerRadius) return position;
        return Vector3.Lerp(Transform.Position with { Y = position.Y }, position, outerRadius / distance);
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
