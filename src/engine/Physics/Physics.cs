namespace Toybox;

/// <summary>Moves bodies and tells who touches whom.</summary>
public static class Physics
{
    static readonly List<Collider> colliders = [];

    /// <summary>The nearest collider on a ray, also one without a body and one that has been moved a moment ago.</summary>
    /// <param name="layers">One bit for each layer that the ray meets.</param>
    /// <param name="triggers">False lets the ray pass through triggers.</param>
    public static RayHit? RayCast(Ray ray, float length = float.PositiveInfinity, uint layers = uint.MaxValue, bool triggers = true)
    {
        RayHit? nearest = null;
        foreach (var collider in colliders)
            if (Sees(collider, layers, triggers) && collider.Cast(ray, nearest?.Distance ?? length) is { } hit) nearest = hit;
        return nearest;
    }

    /// <summary>Everything on a ray, the nearest first, put into a list that the caller keeps.</summary>
    public static void RayCastAll(Ray ray, List<RayHit> into, float length = float.PositiveInfinity, uint layers = uint.MaxValue, bool triggers = true)
    {
        into.Clear();
        foreach (var collider in colliders)
            if (Sees(collider, layers, triggers) && collider.Cast(ray, length) is { } hit) into.Add(hit);
        into.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    internal static void Step() { }

    internal static void Reset() => colliders.Clear();

    internal static void Add(Collider collider) => colliders.Add(collider);

    internal static void Remove(Collider collider) => colliders.Remove(collider);

    static bool Sees(Collider collider, uint layers, bool triggers) =>
        (layers & 1u << collider.Object.Layer) != 0 && (triggers || !collider.IsTrigger);
}
