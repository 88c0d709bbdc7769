namespace Toybox;

/// <summary>Finds the objects at a screen position, using ray casts and <see cref="Pointers.HitTesters"/>.</summary>
static class HitTest
{
    // Maximum ratio between the bounding radii of two objects at which the first one counts as smaller.
    const float SmallerRatio = .7f;

    // Distance from the pointer within which a visible part of an object blocks the objects behind it, in fingertip radii. This makes thin
    // parts, such as the rungs of a ladder, easier to hit.
    const float Clearance = .25f;

    // Minimum forward component of a ray direction, to avoid a division by zero.
    const float MinForward = .01f;

    static readonly Vector2[] clearanceOffsets = [new(Clearance, 0), new(-Clearance, 0), new(0, Clearance), new(0, -Clearance)];

    static readonly List<RayHit> rayHits = SceneCollections.CreateList<RayHit>();
    static readonly List<PointerHit> foundHits = SceneCollections.CreateList<PointerHit>();
    static readonly List<Renderer> renderers = SceneCollections.CreateList<Renderer>();

    /// <summary>Finds all hits at a screen position, topmost first. Clears the list before adding them.</summary>
    public static void Find(Vector2 position, List<PointerHit> hits)
    {
        hits.Clear();
        // Hit-tests objects at their displayed positions, including tweens that only affect rendering.
        bool hasShownTweens = VisualTweener.TryApplyAll();
        try { AddAllHits(position, hits); }
        finally
        {
            if (hasShownTweens) VisualTweener.RevertAll();
        }
        Sort(hits);
    }

    static void AddAllHits(Vector2 position, List<PointerHit> hits)
    {
        foreach (var tester in Pointers.HitTesters)
        {
            try { tester.FindHits(position, hits); }
            catch (Exception error) { Log.Exception(error, tester); }
        }
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { RenderTarget: null, IsHidden: false } camera && IsInside(camera.PixelViewport, position))
                AddCameraHits(camera, position, hits);
    }

    /// <summary>
    /// Returns the topmost hit that receives or blocks pointer events. If there is none, returns the topmost hit of any kind, or null.
    /// </summary>
    public static PointerHit? FindTopmost(Vector2 position, SceneObject? except = null)
    {
        Find(position, foundHits);
        PointerHit? first = null;
        foreach (var hit in foundHits)
        {
            if (except is not null && IsWithin(hit.Object, except)) continue;
            if (hit.IsSolid || Pointers.FindListener<IPointerListener>(hit.Object) is not null) return hit;
            first ??= hit;
        }
        return first;
    }

    /// <summary>Whether an object is the given root or a descendant of it.</summary>
    public static bool IsWithin(SceneObject item, SceneObject root) => item == root || item.Transform.IsDescendantOf(root.Transform);

    static void AddCameraHits(Camera camera, Vector2 position, List<PointerHit> hits)
    {
        var ray = camera.RayThrough(position);
        // Objects closer than the near plane are not rendered, and must not be hit.
        float nearDistance = camera.NearPlane / MathF.Max(Vector3.Dot(ray.Direction, camera.Transform.Forward), MinForward);
        using (Scenes.Within(camera.Object.Scene))
            Physics.RayCastAll(ray with { Origin = ray.PointAt(nearDistance) }, rayHits, camera.FarPlane, camera.LayerMask);
        if (rayHits.Count > 1) MoveFirstVisibleToFront(camera, ray, position);
        foreach (var hit in rayHits) hits.Add(new(hit.Collider, hit.Point, camera.Depth, nearDistance + hit.Distance));
    }

    // Moves the first visible object to the front of the hits if only invisible parts of colliders cover it. For example, a car's box
    // collider includes the air above its bonnet.
    static void MoveFirstVisibleToFront(Camera camera, Ray ray, Vector2 position)
    {
        int visibleIndex = FindFirstVisible(ray);
        if (visibleIndex == 0 || visibleIndex == rayHits.Count || !CanMoveToFront(visibleIndex, ray, camera, position)) return;
        var visible = rayHits[visibleIndex];
        rayHits.RemoveAt(visibleIndex);
        rayHits.Insert(0, visible with { Distance = rayHits[0].Distance });
    }

    // Returns the index of the first visible object, or the number of hits if there is none.
    static int FindFirstVisible(Ray ray)
    {
        int index = 0;
        while (index < rayHits.Count && IsMissed(rayHits[index].Object, ray)) index++;
        return index;
    }

    static bool CanMoveToFront(int index, Ray ray, Camera camera, Vector2 position)
    {
        var item = rayHits[index].Object;
        if (Pointers.FindListener<IPointerListener>(item) is not { } listener || Pointers.IsBackdrop(listener)) return false;
        if ((RendererOf(item) ?? FindHitRenderer(listener, ray)) is not { } renderer) return false;
        for (int i = 0; i < index; i++)
            if (!CanBePassedOver(rayHits[i].Object, renderer, camera, position)) return false;
        return true;
    }

    // Whether a ray hits the collider of an object but misses its mesh. For an object without a renderer, a pointer listener is sufficient.
    static bool IsMissed(SceneObject item, Ray ray) =>
        RendererOf(item) is { } renderer ? renderer.Intersect(ray) is null : Pointers.FindListener<IPointerListener>(item) is null;

    // Whether a touch passes through the front object to the renderer behind it. Never true if the front object is smaller, or a parent of
    // the renderer.
    static bool CanBePassedOver(SceneObject front, Renderer behind, Camera camera, Vector2 position)
    {
        if (RendererOf(front) is not { } renderer) return true;
        if (IsWithin(behind.Object, front) || renderer.Bounds.Radius < SmallerRatio * behind.Bounds.Radius) return false;
        if (behind is RiggedModelRenderer figure && figure[Joint.Head] is not null) return true;
        foreach (var offset in clearanceOffsets)
            if (renderer.Intersect(camera.RayThrough(position + offset * Pointers.FingertipPixels)) is not null) return false;
        return true;
    }

    // Returns the object's renderer, or that of the ancestor that receives its pointer events. Null if there is none or it is disabled.
    static Renderer? RendererOf(SceneObject item)
    {
        var renderer = item.Get<Renderer>() ?? Pointers.FindListener<IPointerListener>(item)?.Get<Renderer>();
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

    static bool IsInside(Vector4 viewport, Vector2 point) =>
        point.X >= viewport.X && point.Y >= viewport.Y && point.X <= viewport.X + viewport.Z && point.Y <= viewport.Y + viewport.W;

    // Insertion sort, which is stable and fast for short lists.
    static void Sort(List<PointerHit> hits)
    {
        for (int i = 1; i < hits.Count; i++)
        {
            var hit = hits[i];
            int index = i;
            for (; index > 0 && IsAbove(hit, hits[index - 1]); index--) hits[index] = hits[index - 1];
            hits[index] = hit;
        }
    }

    static bool IsAbove(in PointerHit hit, in PointerHit other) =>
        hit.Layer != other.Layer ? hit.Layer > other.Layer : hit.Distance < other.Distance;
}
