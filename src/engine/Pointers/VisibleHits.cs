namespace Toybox;

/// <summary>
/// Corrects the order in which a ray hits colliders, so that a touch reaches the object that the player sees. For example, a car's box
/// collider includes the air above its bonnet.
/// </summary>
static class VisibleHits
{
    // Minimum size of an object through which a touch can pass, relative to the object behind it. Smaller objects are hard to hit.
    const float MinSizeRatio = .7f;

    // Distance from the pointer within which a visible part of an object blocks the objects behind it, in fingertip radii. This makes thin
    // parts, such as the rungs of a ladder, easier to hit.
    const float Clearance = .25f;

    static readonly Vector2[] clearanceOffsets = [new(Clearance, 0), new(-Clearance, 0), new(0, Clearance), new(0, -Clearance)];

    static readonly List<Renderer> renderers = SceneCollections.CreateList<Renderer>();

    /// <summary>Moves the first visible object to the front of the hits if only invisible parts of colliders cover it.</summary>
    /// <param name="hits">Hits of the ray, nearest first.</param>
    /// <param name="position">Screen position of the ray, in pixels.</param>
    public static void MoveVisibleHitToFront(List<RayHit> hits, Camera camera, Ray ray, Vector2 position)
    {
        int index = 0;
        while (index < hits.Count && IsInvisibleAt(hits[index].Object, ray)) index++;
        if (index == 0 || index == hits.Count || !CanMoveToFront(hits, index, ray, camera, position)) return;
        var visible = hits[index];
        hits.RemoveAt(index);
        hits.Insert(0, visible with { Distance = hits[0].Distance });
    }

    // Whether a ray that hits the collider of an object misses its mesh. An object without a renderer counts as visible if it receives
    // pointer events.
    static bool IsInvisibleAt(SceneObject hitObject, Ray ray) => RendererOf(hitObject) is { } renderer
        ? renderer.Intersect(ray) is null
        : PointerListeners.Find<IPointerListener>(hitObject) is null;

    static bool CanMoveToFront(List<RayHit> hits, int index, Ray ray, Camera camera, Vector2 position)
    {
        var hitObject = hits[index].Object;
        if (PointerListeners.Find<IPointerListener>(hitObject) is not { } listenerObject) return false;
        if (PointerListeners.IsBackdrop(listenerObject)) return false;
        if ((RendererOf(hitObject) ?? FindHitRenderer(listenerObject, ray)) is not { } visibleRenderer) return false;
        for (int i = 0; i < index; i++)
            if (!CanPassThrough(hits[i].Object, visibleRenderer, camera, position)) return false;
        return true;
    }

    // Whether a touch passes through the front object to the renderer behind it.
    static bool CanPassThrough(SceneObject front, Renderer behind, Camera camera, Vector2 position)
    {
        if (RendererOf(front) is not { } frontRenderer) return true;
        bool isParent = HitTest.IsWithin(behind.Object, front);
        bool isSmall = frontRenderer.Bounds.Radius < MinSizeRatio * behind.Bounds.Radius;
        if (isParent || isSmall) return false;
        bool isFigureBehind = behind is RiggedModelRenderer rig && rig[Joint.Head] is not null;
        return isFigureBehind || !IsVisibleNear(position, frontRenderer, camera);
    }

    // Whether a visible part of an object is so close to a screen position that a touch there is meant for the object.
    static bool IsVisibleNear(Vector2 position, Renderer renderer, Camera camera)
    {
        foreach (var offset in clearanceOffsets)
            if (renderer.Intersect(camera.RayThrough(position + offset * Pointers.FingertipPixels)) is not null) return true;
        return false;
    }

    // Returns the object's renderer, or that of the ancestor that receives its pointer events. Null if there is none or it is disabled.
    static Renderer? RendererOf(SceneObject hitObject)
    {
        var renderer = hitObject.Get<Renderer>() ?? PointerListeners.Find<IPointerListener>(hitObject)?.Get<Renderer>();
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
