namespace Toybox;

/// <summary>Hit test: finds the objects at a screen position, using ray casts and <see cref="Pointers.HitTesters"/>.</summary>
static class HitTest
{
    // Minimum forward component of a ray direction, to avoid a division by zero.
    const float MinForward = .01f;

    static readonly List<RayHit> rayHits = SceneCollections.CreateList<RayHit>();
    static readonly List<PointerHit> foundHits = SceneCollections.CreateList<PointerHit>();

    /// <summary>Finds all hits at a screen position, topmost first. They replace the contents of the list.</summary>
    public static void Find(Vector2 position, List<PointerHit> hits)
    {
        hits.Clear();
        // Hit-tests objects at their displayed positions, including tweens that only affect rendering.
        bool hasShownTweens = VisualTweens.TryApplyAll();
        try { AddAllHits(position, hits); }
        finally
        {
            if (hasShownTweens) VisualTweens.RevertAll();
        }
        Sort(hits);
    }

    /// <summary>
    /// Returns the topmost hit that receives or blocks pointer events. If there is none, returns the topmost hit of any kind, or null.
    /// </summary>
    /// <param name="except">Object to ignore, together with its descendants.</param>
    public static PointerHit? FindTopmost(Vector2 position, SceneObject? except = null)
    {
        Find(position, foundHits);
        PointerHit? first = null;
        foreach (var hit in foundHits)
        {
            if (except is not null && IsWithin(hit.Object, except)) continue;
            if (hit.IsSolid || PointerListeners.Find<IPointerListener>(hit.Object) is not null) return hit;
            first ??= hit;
        }
        return first;
    }

    /// <summary>Whether an object is the given root or a descendant of it.</summary>
    public static bool IsWithin(SceneObject item, SceneObject root) => item == root || item.Transform.IsDescendantOf(root.Transform);

    static void AddAllHits(Vector2 position, List<PointerHit> hits)
    {
        foreach (var tester in Pointers.HitTesters)
        {
            try { tester.FindHits(position, hits); }
            catch (Exception error) { Log.Exception(error, tester); }
        }
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is { RenderTarget: null, IsHidden: false } camera && camera.PixelViewport.Contains(position))
                AddCameraHits(camera, position, hits);
    }

    static void AddCameraHits(Camera camera, Vector2 position, List<PointerHit> hits)
    {
        var ray = camera.RayThrough(position);
        // Objects closer than the near plane are not rendered, and must not be hit.
        float nearDistance = camera.NearPlane / MathF.Max(Vector3.Dot(ray.Direction, camera.Transform.Forward), MinForward);
        var visibleRay = ray with { Origin = ray.PointAt(nearDistance) };
        using (Scenes.Within(camera.Object.Scene))
        {
            Physics.RayCastAll(visibleRay, rayHits, camera.FarPlane, camera.LayerMask);
            VisibleParts.AddHits(visibleRay, camera.LayerMask, rayHits);
        }
        if (rayHits.Count > 1) VisibleHits.MoveVisibleHitToFront(rayHits, new(camera, position, ray));
        foreach (var hit in rayHits) hits.Add(new(hit.Collider, hit.Point, camera.Depth, nearDistance + hit.Distance));
    }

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
