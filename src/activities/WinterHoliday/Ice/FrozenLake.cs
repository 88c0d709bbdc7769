namespace Mobbi.WinterHoliday;

/// <summary>A round lake. People skate in the ring between its two radii.</summary>
public sealed class FrozenLake : Component
{
    public float innerRadius = 2;
    public float outerRadius = 10;

    /// <summary>A place, or the nearest one to that where people skate.</summary>
    public Vector3 ClampToLake(Vector3 position)
    {
        float far = DistanceTo(position);
        return far <= outerRadius ? position : Vector3.Lerp(Transform.Position with { Y = position.Y }, position, outerRadius / far);
    }

    /// <summary>How far from its middle, along the ground.</summary>
    public float DistanceTo(Vector3 position) => (position - Transform.Position).With(y: 0).Length();
}
