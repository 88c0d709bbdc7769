namespace Toybox;

/// <summary>Finds the screen position where an object can be touched.</summary>
static class TouchPoints
{
    // Distance between the tested points when the whole screen is searched, in pixels.
    const int SearchStepPixels = 16;

    static readonly List<Collider> colliders = SceneCollections.CreateList<Collider>();

    /// <summary>
    /// Returns a screen position where a touch reaches the object or its pointer listener. Null if the object is hidden, covered or
    /// off-screen.
    /// </summary>
    public static Vector2? Find(SceneObject sceneObject)
    {
        colliders.Clear();
        sceneObject.GetAllInChildren(colliders);
        foreach (var collider in colliders)
        {
            if (ToTouchPoint(TouchTargets.CentreOf(collider), sceneObject) is { } colliderCentre) return colliderCentre;
        }
        return ToTouchPoint(CentreOf(sceneObject), sceneObject) ?? FindInGrid(sceneObject);
    }

    /// <summary>Returns the screen position of an object, even if it cannot be touched there. Null if the object is off-screen.</summary>
    public static Vector2? FindScreenPosition(SceneObject sceneObject)
    {
        if (HasBody(sceneObject)) return TouchTargets.ToScreen(CentreOf(sceneObject)) ?? FindInGrid(sceneObject);
        return FindInGrid(sceneObject) ?? TouchTargets.ToScreen(sceneObject.Transform.Position);
    }

    // False for UI elements, whose world position differs from their position on the screen.
    static bool HasBody(SceneObject sceneObject) =>
        sceneObject.GetInChildren<Collider>() is not null || sceneObject.GetInChildren<Renderer>() is not null;

    static Vector3 CentreOf(SceneObject sceneObject)
    {
        if (sceneObject.GetInChildren<Collider>() is { } collider) return TouchTargets.CentreOf(collider);
        if (sceneObject.GetInChildren<Renderer>() is { } renderer) return renderer.Bounds.Centre;
        return sceneObject.Transform.Position;
    }

    // Converts a world position to pixels. Returns null if a touch at this position does not reach the object.
    static Vector2? ToTouchPoint(Vector3 point, SceneObject sceneObject) =>
        TouchTargets.ToScreen(point) is { } position && ReceivesTouchAt(position, sceneObject) ? position : null;

    static bool ReceivesTouchAt(Vector2 position, SceneObject sceneObject)
    {
        if (HitTest.FindTopmost(position) is not { } top) return false;
        if (HitTest.IsWithin(top.Object, sceneObject)) return true;
        var listener = PointerListeners.Find<IPointerListener>(top.Object);
        return listener is not null && listener == PointerListeners.Find<IPointerListener>(sceneObject);
    }

    // Tests a grid of points on the whole screen. Returns the touchable point nearest to the centre of all touchable points, so that a
    // partly covered object is touched in the middle of its visible part.
    static Vector2? FindInGrid(SceneObject sceneObject)
    {
        var points = TouchTargets.GetScreenGrid(SearchStepPixels).Where(IsVisibleAt).ToList();
        if (points.Count == 0) return null;
        var centre = points.Aggregate((sum, point) => sum + point) / points.Count;
        return points.MinBy(point => Vector2.DistanceSquared(point, centre));

        bool IsVisibleAt(Vector2 point) => HitTest.FindTopmost(point) is { } top && HitTest.IsWithin(top.Object, sceneObject);
    }
}
