using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>Bounding rectangle of an object on the screen, in pixels.</summary>
readonly record struct ScreenFootprint(Vector2 Min, Vector2 Max)
{
    static readonly List<Collider> colliders = SceneCollections.CreateList<Collider>();

    /// <summary>
    /// Returns the bounding rectangle on the screen of an object's active colliders and its pivot. What it carries, such as a balloon, does
    /// not count.
    /// </summary>
    public static ScreenFootprint Measure(SceneObject item, ScreenProjection projection)
    {
        Vector2 origin = projection.ToScreen(item.Transform.Position);
        var footprint = new ScreenFootprint(origin, origin);
        var attachable = item.GetInParents<IAttachable>();
        colliders.Clear();
        item.GetAllInChildren(colliders);
        foreach (var collider in colliders)
        {
            bool isCarried = collider.GetInParents<IAttachable>() != attachable;
            if (collider.IsActiveAndEnabled && !isCarried) footprint = footprint.Including(collider.Bounds, projection);
        }
        return footprint;
    }

    // The centres of the faces are used, because the corners of a bounding box can be far outside the object.
    ScreenFootprint Including(Bounds box, ScreenProjection projection)
    {
        Vector3 centre = box.Centre;
        Vector3 extents = box.Max - centre;
        return Including(projection.ToScreen(centre + extents with { Y = 0, Z = 0 }))
            .Including(projection.ToScreen(centre - extents with { Y = 0, Z = 0 }))
            .Including(projection.ToScreen(centre + extents with { X = 0, Z = 0 }))
            .Including(projection.ToScreen(centre - extents with { X = 0, Z = 0 }));
    }

    ScreenFootprint Including(Vector2 pixel) => new(Vector2.Min(Min, pixel), Vector2.Max(Max, pixel));
}
