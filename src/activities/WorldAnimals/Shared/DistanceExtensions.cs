namespace Mobbi.WorldAnimals;

/// <summary>Extension methods for distances on the ground.</summary>
static class DistanceExtensions
{
    /// <summary>Returns the horizontal distance between two positions, ignoring their heights.</summary>
    public static float GroundDistanceTo(this Vector3 from, Vector3 to) => Vector2.Distance(new(from.X, from.Z), new(to.X, to.Z));
}
