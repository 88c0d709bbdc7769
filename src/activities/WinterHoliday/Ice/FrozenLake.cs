namespace Mobbi.WinterHoliday;

/// <summary>Component for a round frozen lake. The skaters stay in the ring between its inner and outer radius.</summary>
public sealed class FrozenLake : Component
{
    public float innerRadius = 2;
    public float outerRadius = 10;

    /// <summary>Returns the position on the lake that is nearest to the given position.</summary>
    public Vector3 ClampToLake(Vector3 position)
    {
        float distance = GetDistanceTo(position);
        if (distance <= outerRadius) return position;
        return Vector3.Lerp(Transform.Position with { Y = position.Y }, position, outerRadius / distance);
    }

    /// <summary>Whether a position is in the ring in which the skaters stay.</summary>
    public bool IsInRing(Vector3 position)
    {
        float distance = GetDistanceTo(position);
        return distance > innerRadius && distance < outerRadius;
    }

    /// <summary>Returns the horizontal distance from the centre of the lake to a position.</summary>
    public float GetDistanceTo(Vector3 position) => (position - Transform.Position).With(y: 0).Length();
}
