namespace Mobbi.WorldAnimals;

/// <summary>Distances as somebody on the ground counts them.</summary>
static class DistanceExtensions
{
    /// <summary>How far it is from one place to another, whatever their heights.</summary>
    public static float GroundDistanceTo(this Vector3 from, Vector3 to) => Vector2.Distance(new(from.X, from.Z), new(to.X, to.Z));
}
