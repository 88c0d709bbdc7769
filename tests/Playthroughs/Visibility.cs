namespace Toybox.Playthroughs;

/// <summary>Determines what the player can see and touch: screen positions and sizes of objects, and obstacles in front of them.</summary>
static class Visibility
{
    // Minimum size of an object that small children can touch, as a fraction of the screen height.
    const float MinSize = 1f / 12;

    // Maximum fraction of an object's visible sample points that buttons may cover.
    const float MaxCoveredShare = .25f;

    /// <summary>Returns the active object with the given name, or null. Prefers objects on the screen.</summary>
    public static SceneObject? Find(string name) =>
        Scenes.FindAll<Transform>().Where(transform => transform.Name == name && transform.Object.Scene.IsOnScreen)
            .Select(static transform => transform.Object).OrderByDescending(IsOnScreen).FirstOrDefault();

    /// <summary>Returns all objects with a collider that receive touches, whether or not they are on the screen.</summary>
    public static IEnumerable<SceneObject> FindTouchableObjects()
    {
        var colliders = Scenes.FindAll<Collider>().Where(static collider => collider.IsActiveAndEnabled);
        var listeners = colliders.Select(static collider => Pointers.FindListener<IPointerListener>(collider.Object));
        return listeners.OfType<SceneObject>().Distinct();
    }

    /// <summary>Whether the centre of an active object is on the screen.</summary>
    public static bool IsOnScreen(SceneObject sceneObject) =>
        sceneObject.IsActiveInHierarchy && ScreenAreas.GetArea(sceneObject) is { } area && Screen.Contains(area.Centre);

    /// <summary>Finds a screen position at which a target can be touched.</summary>
    /// <param name="isStrict">Whether the target must also be large enough and not covered by buttons.</param>
    public static TouchPoint FindTouchPoint(Target target, bool isStrict)
    {
        if (!target.HasObject) return FindVisiblePoint(target, isStrict);
        if (target.Object is not { IsActiveInHierarchy: true } sceneObject) return "it is not there";
        if (ScreenAreas.GetArea(sceneObject) is not { } area)
            return sceneObject.Scene.IsOnScreen ? "it is behind the camera" : $"its scene, {sceneObject.Scene}, is not shown";
        List<Vector2> visiblePoints = [.. ScreenAreas.SamplePoints(area).Where(Screen.Contains)];
        if (visiblePoints.Count == 0) return $"it is off the screen, at {area.Centre:F0}";

        int firstFreeIndex = visiblePoints.FindIndex(point => ReceivesTouchAt(point, sceneObject));
        if ((isStrict || firstFreeIndex < 0) && FindButtonOver(visiblePoints, sceneObject) is { } button)
            return $"it lies under the button \"{button.Name}\"";
        if (firstFreeIndex < 0) return DescribeReceiverAt(visiblePoints[0]);
        if (isStrict && FindSizeFault(area, visiblePoints.Count) is { } fault) return fault;
        return new(PreferOwnPoint(visiblePoints, visiblePoints[firstFreeIndex], sceneObject));
    }

    /// <summary>Returns an object that covers a hidden object and can be dragged away, and the position at which to touch it.</summary>
    public static (SceneObject Object, Vector2 Position)? FindCover(SceneObject hidden)
    {
        if (ScreenAreas.GetArea(hidden) is not { } area) return null;
        foreach (var point in ScreenAreas.SamplePoints(area).Where(Screen.Contains))
            if (FindListenerAt(point) is { } cover && Pointers.CanBeDragged(cover)) return (cover, point);
        return null;
    }

    /// <summary>Finds the screen position at which a drag to a target ends.</summary>
    /// <param name="isStrict">Whether the target must not be covered by a button.</param>
    public static TouchPoint FindVisiblePoint(Target target, bool isStrict)
    {
        if (target.Pixel is not { } position) return "it is not there";
        if (!Screen.Contains(position)) return $"it is off the screen, at {position:F0}";
        if (isStrict && FindCoveringControl(position, target.Object) is { } button) return $"it lies under the button \"{button.Name}\"";
        return new(position);
    }

    /// <summary>Returns the object that receives touches at a screen position, or null.</summary>
    public static SceneObject? FindListenerAt(Vector2 position) =>
        Pointers.FindListener<IPointerListener>(HitTest.FindTopmost(position)?.Object);

    /// <summary>Whether a touch at a screen position reaches an object or one of its descendants.</summary>
    public static bool ReceivesTouchAt(Vector2 position, SceneObject sceneObject) => IsListenerOf(sceneObject, FindListenerAt(position));

    /// <summary>Whether a touch at a screen position reaches an object, and no other object hides it there.</summary>
    public static bool IsVisibleAt(Vector2 position, SceneObject sceneObject) =>
        IsListenerOf(sceneObject, TouchTolerance.FindListenerAt(position));

    // Returns a button that covers an object, or null if buttons cover only a small part of it.
    static SceneObject? FindButtonOver(List<Vector2> visiblePoints, SceneObject sceneObject)
    {
        SceneObject[] buttons = [.. visiblePoints.Select(point => FindCoveringControl(point, sceneObject)).OfType<SceneObject>()];
        return buttons.Length > MaxCoveredShare * visiblePoints.Count ? buttons[0] : null;
    }

    // Returns the button that covers an object at a screen position, or null. If the object itself belongs to a user interface, only
    // controls with another UI root count, because the pieces of a game may overlap.
    static SceneObject? FindCoveringControl(Vector2 position, SceneObject? sceneObject)
    {
        if (HitTest.FindTopmost(position) is not { IsSolid: true, Layer: >= Pointers.TopLayer } top) return null;
        if (Pointers.FindListener<IPointerListener>(top.Object) is not { } control) return null;
        bool isCovering = sceneObject is null
            ? control.Get<UiButton>() is not null
            : control.GetInParents<UiRoot>() != sceneObject.GetInParents<UiRoot>();
        return isCovering ? control : null;
    }

    static string DescribeReceiverAt(Vector2 position) =>
        HitTest.FindTopmost(position) is { } top ? $"touches go to \"{top.Object.Name}\"" : "it receives no touches";

    // Returns a point at which a touch drags an object itself, and not a figure on it or an item that it holds. Returns the given point if
    // there is no such point.
    static Vector2 PreferOwnPoint(List<Vector2> visiblePoints, Vector2 point, SceneObject sceneObject)
    {
        if (!IsCarriedObject(point, sceneObject)) return point;
        int ownIndex = visiblePoints.FindIndex(visiblePoint => FindListenerAt(visiblePoint) == sceneObject);
        return ownIndex >= 0 ? visiblePoints[ownIndex] : point;
    }

    /// <summary>
    /// Whether a listener handles the touches of an object: it is the object itself, one of its descendants, or the ancestor that receives
    /// its events.
    /// </summary>
    public static bool IsListenerOf(SceneObject sceneObject, SceneObject? listener) =>
        listener is not null
        && (HitTest.IsWithin(listener, sceneObject) || listener == Pointers.FindListener<IPointerListener>(sceneObject));

    // Whether a touch at a screen position would drag a descendant of an object, such as a passenger, instead of the object itself.
    static bool IsCarriedObject(Vector2 position, SceneObject sceneObject) =>
        Pointers.FindListener<IDragListener>(FindListenerAt(position)) is { } carried
            && carried != sceneObject && HitTest.IsWithin(carried, sceneObject);

    // Checks whether the visible part of an object is large enough to be touched by a small child. Returns a description of the obstacle,
    // or null if it is.
    static string? FindSizeFault(UiArea area, int visiblePoints)
    {
        if (!Screen.Contains(area.Centre) && visiblePoints < ScreenAreas.SampleCount / 4) return "most of it is off the screen";
        // In narrow windows, the camera moves back, which makes all objects smaller.
        float minSize = MinSize * MathF.Min(Screen.Height, Screen.Width * 9f / 16);
        float size = MathF.Max(area.Width, area.Height);
        return size < minSize ? $"it is too small: {size:F0} pixels, where a child needs {minSize:F0}" : null;
    }
}
