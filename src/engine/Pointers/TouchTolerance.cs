namespace Toybox;

/// <summary>Compensates for imprecise touches by finding the nearest touchable object around a screen position.</summary>
static class TouchTolerance
{
    // Number of sample points between the centre of the search area and its edge.
    const int Rings = 6;

    // Distance within which IsNearMiss searches for draggable objects, in fingertip radii.
    const float MissRadius = 3;

    // Upper limit of the search distance in IsNearMiss, as a fraction of the screen height.
    const float MaxMissFraction = .2f;

    // Row height of a triangular grid with a spacing of 1.
    const float RowHeight = .866f;

    // Sample points in the unit circle, nearest to the centre first.
    static readonly Vector2[] sampleOffsets = CreateSamples();

    static readonly List<PointerHit> hits = SceneCollections.CreateList<PointerHit>();

    /// <summary>
    /// Whether a touch would reach nothing except the background of the scene. Always false if the topmost hit is a UI graphic.
    /// </summary>
    /// <param name="top">Topmost result of the hit test, or null.</param>
    public static bool IsWorldBackdropOrEmpty(in PointerHit? top)
    {
        if (top is not { } hit) return true;
        if (hit.IsSolid) return false;
        return Pointers.FindListener<IPointerListener>(hit.Object) is not { } listener || Pointers.IsBackdrop(listener);
    }

    /// <summary>Whether a touch would reach nothing except a background of the scene or the user interface.</summary>
    /// <param name="top">Topmost result of the hit test, or null.</param>
    public static bool IsBackdropOrEmpty(in PointerHit? top) => IsWorldBackdropOrEmpty(top)
        || Pointers.FindListener<IPointerListener>(top!.Value.Object) is { } listener && Pointers.IsBackdrop(listener);

    /// <summary>Returns the object that would receive a press at a screen position, including draggable objects nearby, or null.</summary>
    public static SceneObject? TargetAt(Vector2 position)
    {
        var target = HitTest.FindTopmost(position);
        if (IsBackdropOrEmpty(target) && FindNearbyTarget(position) is { } nearby && Pointers.CanBeDragged(nearby.Object))
            return Pointers.FindListener<IPointerListener>(nearby.Object);
        return Pointers.FindListener<IPointerListener>(target?.Object);
    }

    /// <summary>
    /// Returns the nearest touchable object around a screen position, and the point at which it can be hit. If there is none, returns a
    /// draggable object that was there a moment ago, or null.
    /// </summary>
    /// <param name="filter">Returns false for objects to skip. Skipped objects still block those behind them.</param>
    public static NearbyTarget? FindNearbyTarget(Vector2 position, Predicate<SceneObject>? filter = null) =>
        FindTargetWithinRadius(position, filter) ?? FindRecentlyPassedTarget(position);

    /// <summary>Whether a press at a screen position has probably missed a draggable object nearby.</summary>
    public static bool IsNearMiss(Vector2 position)
    {
        float radius = MathF.Min(MissRadius * Pointers.FingertipPixels, MaxMissFraction * Screen.Height);
        return Array.Exists(sampleOffsets,
            offset => FindListenerAt(position + radius * offset) is { } listener && Pointers.CanBeDragged(listener));
    }

    /// <summary>
    /// Returns the topmost visible object with a pointer listener at a screen position, or null. Backgrounds and fixed UI elements are
    /// excluded.
    /// </summary>
    public static SceneObject? FindListenerAt(Vector2 position)
    {
        if (!TouchTargets.IsInside(position)) return null;
        HitTest.Find(position, hits);
        foreach (var hit in hits)
        {
            if (hit.IsSolid) return FindLoosePiece(hit);
            var listener = Pointers.FindListener<IPointerListener>(hit.Object);
            if (listener is not null) return Pointers.IsBackdrop(listener) ? null : listener;
            if (IsVisibleWall(hit)) return null;
        }
        return null;
    }

    // Returns the listener of a UI graphic that can be moved, or null for a fixed one.
    static SceneObject? FindLoosePiece(in PointerHit hit)
    {
        bool isLoosePiece = hit.Shape is UiGraphic { IsLoosePiece: true };
        return isLoosePiece ? Pointers.FindListener<IPointerListener>(hit.Object) : null;
    }

    static NearbyTarget? FindTargetWithinRadius(Vector2 position, Predicate<SceneObject>? filter)
    {
        float radius = Pointers.FingertipPixels;
        SceneObject? rejected = null;
        foreach (var offset in sampleOffsets)
        {
            var point = position + radius * offset;
            if (FindListenerAt(point) is not { } listener || listener == rejected) continue;
            if (filter?.Invoke(listener) == false)
            {
                rejected = listener;
                continue;
            }
            return new(listener, MoveInwards(point, offset, listener));
        }
        return null;
    }

    // Moves a point at the edge of an object slightly inside, so that small movements of the finger do not leave the object.
    static Vector2 MoveInwards(Vector2 point, Vector2 offset, SceneObject listener)
    {
        Vector2 inwardMovement = Vector2.Normalize(offset) * Pointers.FingertipPixels / Rings;
        var innerPoint = point + inwardMovement;
        return FindListenerAt(innerPoint) == listener ? innerPoint : point;
    }

    // Compensates for the player's reaction time: finds a draggable object that was here a moment ago, and returns its current position.
    static NearbyTarget? FindRecentlyPassedTarget(Vector2 position)
    {
        SceneObject? nearest = null;
        Vector2 movement = default;
        float nearestDistance = float.MaxValue;
        foreach (var (shape, oldPosition) in ColliderRegistry.History.Recent)
        {
            var item = shape.Collider.Object;
            if (!shape.Collider.IsActiveAndEnabled || (item.Scene.MainCamera ?? Camera.Main) is not { } camera) continue;
            var oldPixel = camera.ToScreen(oldPosition).AsVector2();
            float distance = Vector2.Distance(position, oldPixel);
            bool isNearer = distance < nearestDistance;
            if (!isNearer) continue;
            var listener = Pointers.FindListener<IPointerListener>(item);
            if (listener is null || !Pointers.CanBeDragged(listener)) continue;
            nearest = listener;
            nearestDistance = distance;
            movement = camera.ToScreen(shape.Position).AsVector2() - oldPixel;
        }
        return nearest is null ? null : FindTargetWithinRadius(position + movement, nearest.Equals);
    }

    // Whether the hit object is solid and visible, so that it hides the objects behind it.
    static bool IsVisibleWall(in PointerHit hit) =>
        hit.Shape is Collider { IsTrigger: false } && hit.Object.GetInChildren<Renderer>() is { IsVisible: true };

    static Vector2[] CreateSamples()
    {
        var points = new List<Vector2>();
        for (int row = -Rings; row <= Rings; row++)
            for (int column = -Rings; column <= Rings; column++)
            {
                float shift = row % 2 == 0 ? 0 : .5f;
                var point = new Vector2(column + shift, row * RowHeight) / Rings;
                if (point.Length() is > 0 and <= 1) points.Add(point);
            }
        return [.. points.OrderBy(static point => point.LengthSquared())];
    }
}
