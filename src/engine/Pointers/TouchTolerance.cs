namespace Toybox;

/// <summary>Touch tolerance: determines whether a touch has hit a touchable object or narrowly missed one.</summary>
static class TouchTolerance
{
    // Distance within which IsNearMiss searches for draggable objects, in fingertip radii.
    const float MissRadius = 3;

    // Upper limit of the search distance in IsNearMiss, as a fraction of the screen height.
    const float MaxMissFraction = .2f;

    static readonly List<PointerHit> hits = SceneCollections.CreateList<PointerHit>();

    /// <summary>
    /// Whether a touch hits nothing, or only the background of the scene. Always false if the topmost hit is a UI graphic.
    /// </summary>
    /// <param name="top">Topmost result of the hit test, or null.</param>
    public static bool IsWorldBackdropOrEmpty(in PointerHit? top) => top is not { IsSolid: true } && IsBackdropOrEmpty(top);

    /// <summary>Whether a touch hits nothing, or only a background of the scene or the UI.</summary>
    /// <param name="top">Topmost result of the hit test, or null.</param>
    public static bool IsBackdropOrEmpty(in PointerHit? top)
    {
        if (top is not { } hit) return true;
        var listener = PointerListeners.Find<IPointerListener>(hit.Object);
        return listener is null ? !hit.IsSolid : PointerListeners.IsBackdrop(listener);
    }

    /// <summary>Returns the object that a press at a screen position would reach, including draggable objects nearby, or null.</summary>
    public static SceneObject? FindPressTarget(Vector2 position)
    {
        var target = HitTest.FindTopmost(position);
        if (IsBackdropOrEmpty(target) && NearbyTarget.Find(position) is { } nearby && PointerListeners.CanBeDragged(nearby.Object))
            return PointerListeners.Find<IPointerListener>(nearby.Object);
        return PointerListeners.Find<IPointerListener>(target?.Object);
    }

    /// <summary>Whether a press at a screen position was probably meant for a draggable object nearby.</summary>
    public static bool IsNearMiss(Vector2 position)
    {
        float radius = MathF.Min(MissRadius * Pointers.FingertipPixels, MaxMissFraction * Screen.Height);
        return Array.Exists(TouchSamples.Offsets,
            offset => FindListenerAt(position + radius * offset) is { } listener && PointerListeners.CanBeDragged(listener));
    }

    /// <summary>
    /// Returns the topmost visible object with a pointer listener at a screen position, or null. Ignores backgrounds, and UI elements that
    /// are no loose pieces.
    /// </summary>
    public static SceneObject? FindListenerAt(Vector2 position)
    {
        if (!Screen.Contains(position)) return null;
        HitTest.Find(position, hits);
        foreach (var hit in hits)
        {
            if (hit.IsSolid) return FindLoosePiece(hit);
            var listener = PointerListeners.Find<IPointerListener>(hit.Object);
            if (listener is not null) return PointerListeners.IsBackdrop(listener) ? null : listener;
            if (IsVisibleWall(hit)) return null;
        }
        return null;
    }

    // Returns the listener of a UI graphic that is a loose piece, or null for any other.
    static SceneObject? FindLoosePiece(in PointerHit hit)
    {
        bool isLoosePiece = hit.Shape is UiGraphic { IsLoosePiece: true };
        return isLoosePiece ? PointerListeners.Find<IPointerListener>(hit.Object) : null;
    }

    // Whether the hit object is solid and visible, so that it hides the objects behind it.
    static bool IsVisibleWall(in PointerHit hit) =>
        hit.Shape is Collider { IsTrigger: false } && hit.Object.GetInChildren<Renderer>() is { IsVisible: true };
}
