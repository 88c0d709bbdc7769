namespace Toybox;

/// <summary>
/// Hit test for the parts of characters that stick out of their colliders, such as ears, hair and hats. Colliders are simple shapes around
/// the body, because figures also use them to walk past each other.
/// </summary>
static class VisibleParts
{
    /// <summary>Adds all characters whose mesh a ray hits, at the distance of the mesh.</summary>
    /// <param name="layers">Layer mask of the characters to include, with one bit per layer.</param>
    /// <param name="hits">Hits of the ray, nearest first.</param>
    public static void AddHits(Ray ray, uint layers, List<RayHit> hits)
    {
        var renderers = FrustumCulling.Renderers;
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not RiggedModelRenderer { IsVisible: true } character || character[Joint.Head] is null) continue;
            if (FindCollider(character.Object, layers) is not { } collider) continue;
            if (character.Bounds.GetRayEntryDistance(ray.Origin, ray.Direction) is null) continue;
            if (character.Intersect(ray) is { } distance) Insert(new(collider, ray.PointAt(distance), -ray.Direction, distance), hits);
        }
    }

    // Returns the first enabled collider of an object, or null if the object cannot be touched.
    static Collider? FindCollider(SceneObject sceneObject, uint layers)
    {
        foreach (var component in sceneObject.Components)
            if (component is Collider { IsActiveAndEnabled: true, Shape: { } shape } collider && shape.IsInQuery(layers)) return collider;
        return null;
    }

    static void Insert(RayHit hit, List<RayHit> hits)
    {
        int index = 0;
        while (index < hits.Count && hits[index].Distance <= hit.Distance) index++;
        hits.Insert(index, hit);
    }
}
