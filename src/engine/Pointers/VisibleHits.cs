namespace Toybox;

/// <summary>
/// Reorders the hits of a touch by what the player sees, because colliders can be larger than their objects. For example, a car's box
/// collider includes the air above its bonnet.
/// </summary>
static class VisibleHits
{
    /// <summary>Touch as seen by a camera.</summary>
    /// <param name="Position">Screen position in pixels.</param>
    /// <param name="Ray">Ray from the camera through the position.</param>
    public readonly record struct Touch(Camera Camera, Vector2 Position, Ray Ray);

    // Minimum size of an object through which a touch can pass, relative to the object behind it. Smaller objects are hard to hit. Does not
    // apply to a figure in front of another figure: the collider of a kitten would cover the legs of a llama.
    const float MinSizeRatio = .7f;

    // Distance from the pointer within which a visible part of an object blocks the objects behind it, in fingertip radii. This makes thin
    // parts, such as the rungs of a ladder, easier to hit.
    const float Clearance = .25f;

    static readonly Vector2[] clearanceOffsets = [new(Clearance, 0), new(-Clearance, 0), new(0, Clearance), new(0, -Clearance)];

    static readonly List<Renderer> renderers = SceneCollections.CreateList<Renderer>();

    /// <summary>Moves the first visible object to the front of the hits if only invisible parts of other colliders cover it.</summary>
    /// <param name="hits">Hits of the ray, nearest first.</param>
    public static void MoveVisibleHitToFront(List<RayHit> hits, Touch touch)
    {
        int index = 0;
        while (index < hits.Count && IsInvisibleAt(hits[index].Object, touch.Ray)) index++;
        bool isCovered = index > 0 && index < hits.Count;
        if (!isCovered || !CanMoveToFront(hits, index, touch)) return;
        var visible = hits[index];
        hits.RemoveAt(index);
        hits.Insert(0, visible with { Distance = hits[0].Distance });
    }

    // Whether a ray that hits the collider of an object misses its mesh. An object without a renderer counts as visible if it receives
    // pointer events.
    static bool IsInvisibleAt(SceneObject hitObject, Ray ray) => RendererOf(hitObject) is { } renderer
        ? renderer.Intersect(ray) is null
        : PointerListeners.Find<IPointerListener>(hitObject) is null;

    static bool CanMoveToFront(List<RayHit> hits, int index, Touch touch)
    {
        var hitObject = hits[index].Object;
        if (PointerListeners.Find<IPointerListener>(hitObject) is not { } listenerObject) return false;
        if (PointerListeners.IsBackdrop(listenerObject)) return false;
        if ((RendererOf(hitObject) ?? FindHitRenderer(listenerObject, touch.Ray)) is not { } visibleRenderer) return false;
        for (int i = 0; i < index; i++)
            if (!CanPassThrough(hits[i].Object, visibleRenderer, touch)) return false;
        return true;
    }

    // Whether a touch passes through the front object to the renderer behind it.
    static bool CanPassThrough(SceneObject front, Renderer behind, Touch touch)
    {
        if (RendererOf(front) is not { } frontRenderer) return true;
        bool isParent = HitTest.IsWithin(behind.Object, front);
        bool isSmall = frontRenderer.Bounds.Radius < MinSizeRatio * behind.Bounds.Radius;
        bool isFigureBehind = IsFigure(behind);
        bool isFigureBeforeFigure = isFigureBehind && IsFigure(frontRenderer);
        if (isParent || isSmall && !isFigureBeforeFigure) return false;
        return isFigureBehind && !isSmall || !IsVisibleNear(frontRenderer, touch);
    }

    static bool IsFigure(Renderer renderer) => renderer is RiggedModelRenderer rig && rig[Joint.Head] is not null;

    // Whether a visible part of an object is so close to a touch that the touch is meant for the object.
    static bool IsVisibleNear(Renderer renderer, Touch touch)
    {
        foreach (var offset in clearanceOffsets)
            if (renderer.Intersect(touch.Camera.RayThrough(touch.Position + offset * Pointers.FingertipPixels)) is not null) return true;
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
