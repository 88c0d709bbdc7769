namespace Mobbi.WinterHoliday;

/// <summary>A round lake. People skate in the ring between its two radii.</summary>
public sealed class FrozenLake : Component
{
    public float innerRadius = 2, outerRadius = 10;

    public float InnerRadius => innerRadius;

    public float OuterRadius => outerRadius;

    /// <summary>How far from its middle, along the ground.</summary>
    public float DistanceTo(Vector3 place) => (place - Transform.Position).With(y: 0).Length();
}
