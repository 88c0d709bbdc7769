namespace Toybox;

/// <summary>Touchable object close to a touch that narrowly missed it.</summary>
/// <param name="Object">Object that receives the pointer events.</param>
/// <param name="Point">Nearest screen position where the object can be hit, in pixels.</param>
readonly record struct NearbyTarget(SceneObject Object, Vector2 Point)
{
    /// <summary>Draggable object that was near a screen position a moment ago and has moved on.</summary>
    /// <param name="Distance">Distance from its former position to the screen position, in pixels.</param>
    /// <param name="Movement">How far it has moved on the screen since then, in pixels.</param>
    readonly record struct PassedTarget(SceneObject Object, float Distance, Vector2 Movement);

    /// <inheritdoc cref="Find(Vector2, Predicate{SceneObject})"/>
    public static NearbyTarget? Find(Vector2 position) => Find(position, static _ => true);

    /// <summary>
    /// Returns the nearest touchable object to a screen position, and a point where it can be hit. If there is none, returns a draggable
    /// object that was there a moment ago, or null.
    /// </summary>
    /// <param name="filter">Returns false for objects to skip. Skipped objects still block those behind them.</param>
    public static NearbyTarget? Find(Vector2 position, Predicate<SceneObject> filter) =>
        FindWithinFingertip(position, filter) ?? FindWhereTargetHasMoved(position, filter);

    static NearbyTarget? FindWithinFingertip(Vector2 position, Predicate<SceneObject> filter)
    {
        SceneObject? rejected = null;
        foreach (var offset in TouchSamples.Offsets)
        {
            var point = position + Pointers.FingertipPixels * offset;
            if (TouchTolerance.FindListenerAt(point) is not { } listener || listener == rejected) continue;
            if (filter(listener)) return new(listener, MoveInwards(point, offset, listener));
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
    static NearbyTarget? FindWhereTargetHasMoved(Vector2 position, Predicate<SceneObject> filter)
    {
        if (FindRecentlyPassed(position) is not { } passed || !filter(passed.Object)) return null;
        return FindWithinFingertip(position + passed.Movement, passed.Object.Equals);
    }

    static PassedTarget? FindRecentlyPassed(Vector2 position)
    {
        PassedTarget? nearest = null;
        foreach (var (shape, oldPosition) in ColliderRegistry.History.Recent)
        {
            if (FindCamera(shape.Collider) is not { } camera) continue;
            var oldPixel = camera.ToScreen(oldPosition).AsVector2();
            float distance = Vector2.Distance(position, oldPixel);
            bool isNearer = distance < (nearest?.Distance ?? float.MaxValue);
            if (!isNearer || FindDraggable(shape.Collider.Object) is not { } draggable) continue;
            var pixel = camera.ToScreen(shape.Position).AsVector2();
            nearest = new(draggable, distance, Movement: pixel - oldPixel);
        }
        return nearest;
    }

    // Returns the camera that shows a collider, or null if the collider is inactive.
    static Camera? FindCamera(Collider collider) => collider.IsActiveAndEnabled ? collider.Object.Scene.MainCamera ?? Camera.Main : null;

    static SceneObject? FindDraggable(SceneObject item)
    {
        var listener = PointerListeners.Find<IPointerListener>(item);
        return listener is not null && PointerListeners.CanBeDragged(listener) ? listener : null;
    }
}
