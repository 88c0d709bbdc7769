namespace Toybox;

/// <summary>Touchable object near a touch that hit nothing.</summary>
/// <param name="Object">Object that receives the pointer events.</param>
/// <param name="Point">Nearest screen position at which the object can be hit, in pixels.</param>
readonly record struct NearbyTarget(SceneObject Object, Vector2 Point)
{
    /// <summary>
    /// Returns the nearest touchable object around a screen position, and the point at which it can be hit. If there is none, returns a
    /// draggable object that was there a moment ago, or null.
    /// </summary>
    /// <param name="filter">Returns false for objects to skip. Skipped objects still block those behind them.</param>
    public static NearbyTarget? Find(Vector2 position, Predicate<SceneObject>? filter = null) =>
        FindWithinFingertip(position, filter) ?? FindRecentlyPassed(position);

    static NearbyTarget? FindWithinFingertip(Vector2 position, Predicate<SceneObject>? filter)
    {
        SceneObject? rejected = null;
        foreach (var offset in TouchSamples.Offsets)
        {
            var point = position + Pointers.FingertipPixels * offset;
            if (TouchTolerance.FindListenerAt(point) is not { } listener || listener == rejected) continue;
            if (filter?.Invoke(listener) != false) return new(listener, MoveInwards(point, offset, listener));
            rejected = listener;
        }
        return null;
    }

    // Moves a point at the edge of an object slightly inside, so that small movements of the finger do not leave the object.
    static Vector2 MoveInwards(Vector2 point, Vector2 offset, SceneObject listener)
    {
        Vector2 inwardMovement = Vector2.Normalize(offset) * Pointers.FingertipPixels / TouchSamples.Rings;
        var innerPoint = point + inwardMovement;
        return TouchTolerance.FindListenerAt(innerPoint) == listener ? innerPoint : point;
    }

    // Compensates for the player's reaction time: finds a draggable object that was here a moment ago, and returns its current position.
    static NearbyTarget? FindRecentlyPassed(Vector2 position)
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
            if (PointerListeners.Find<IPointerListener>(item) is not { } listener || !PointerListeners.CanBeDragged(listener)) continue;
            nearest = listener;
            nearestDistance = distance;
            movement = camera.ToScreen(shape.Position).AsVector2() - oldPixel;
        }
        return nearest is null ? null : FindWithinFingertip(position + movement, nearest.Equals);
    }
}
