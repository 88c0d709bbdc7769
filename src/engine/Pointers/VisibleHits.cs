namespace Toybox;

/// <summary>
/// Corrects the order in which a ray hits colliders, so that a touch reaches the object that the player sees. For example, a car's box
/// collider includes the air above its bonnet.
/// </summary>
static class VisibleHits
{
    // Maximum ratio between the bounding radii of two objects at which the first one counts as smaller.
    const float SmallerRatio = .7f;

    // Distance from the pointer within which a visible part of an object blocks the objects behind it, in fingertip radii. This makes thin
    // parts, such as the rungs of a ladder, easier to hit.
    const float Clearance = .25f;

    static readonly Vector2[] clearanceOffsets = [new(Clearance, 0), new(-Clearance, 0), new(0, Clearance), new(0, -Clearance)];

    static readonly List<Renderer> renderers = SceneCollections.CreateList<Renderer>();

    /// <summary>Moves the first visible object to the front of the hits if only invisible parts of colliders cover it.</summary>
    /// <param name="hits">Hits of the ray, nearest first.</param>
    /// <param name="position">Screen position of the ray, in pixels.</param>
    public static void MoveFirstToFront(List<RayHit> hits, Camera camera, Ray ray, Vector2 position)
    {
        int index = 0;
        while (index < hits.Count && IsMissed(hits[index].Object, ray)) index++;
        if (index == 0 || index == hits.Count || !CanMoveToFront(hits, index, ray, camera, position)) return;
        var visible = hits[index];
        hits.RemoveAt(index);
        hits.Insert(0, visible with { Distance = hits[0].Distance });
    }

    // Whether a ray hits the collider of an object but misses its mesh. For an object without a renderer, a pointer listener is sufficient.
    static bool IsMissed(SceneObject item, Ray ray) =>
        RendererOf(item) is { } renderer ? renderer.Intersect(ray) is null : PointerListeners.Find<IPointerListener>(item) is null;

    static bool CanMoveToFront(List<RayHit> hits, int index, Ray ray, Camera camera, Vector2 position)
    {
        var item = hits[index].Object;
        if (PointerListeners.Find<IPointerListener>(item) is not { } listener || PointerListeners.IsBackdrop(listener)) return false;
        if ((RendererOf(item) ?? FindHitRenderer(listener, ray)) is not { } renderer) return false;
        for (int i = 0; i < index; i++)
            if (!CanBePassedOver(hits[i].Object, renderer, camera, position)) return false;
        return true;
    }

    // Whether a touch passes through the front object to the renderer behind it. Never true if the front object is smaller, or a parent of
    // the renderer.
    static bool CanBePassedOver(SceneObject front, Renderer behind, Camera camera, Vector2 position)
    {
        if (RendererOf(front) is not { } renderer) return true;
        if (HitTest.IsWithin(behind.Object, front) || renderer.Bounds.Radius < SmallerRatio * behind.Bounds.Radius) return false;
        if (behind is RiggedModelRenderer figure && figure[Joint.Head] is not null) return true;
        foreach (var offset in clearanceOffsets)
            if (renderer.Intersect(camera.RayThrough(position + offset * Pointers.FingertipPixels)) is not null) return false;
        return true;
    }

    // Returns the object's renderer, or that of the ancestor that receives its pointer events. Null if there is none or it is disabled.
    static Renderer? RendererOf(SceneObject item)
    {
        var renderer = item.Get<Renderer>() ?? PointerListeners.Find<IPointerListener>(item)?.Get<Renderer>();
        return renderer is { IsActiveAndEnabled: true } ? renderer : null;
    }

    // Returns the first renderer below an object whose mesh a ray hits, or null. The mesh of an object may belong to a child without a
    // collider.
    static Renderer? FindHitRenderer(SceneObject root, Ray ray)
    {
        renderers.Clear();
        root.GetAllInChildren(renderers);
        foreach (var renderer in renderers)
            if (renderer is { IsActiveAndEnabled: true } and not FlatRenderer && renderer.Intersect(ray) is not null) return renderer;
        return null;
    }
}
