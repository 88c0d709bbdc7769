namespace Toybox;

/// <summary>Finds the screen positions at which objects can be touched.</summary>
static class TouchTargets
{
    // Distance between the tested points when the whole screen is searched, in pixels.
    const int SearchStepPixels = 16;

    static readonly List<Collider> colliders = SceneCollections.CreateList<Collider>();

    /// <summary>
    /// Returns a screen position at which a touch reaches the object or its pointer listener. Null if the object is hidden, covered or off
    /// the screen.
    /// </summary>
    public static Vector2? FindTouchPoint(SceneObject sceneObject)
    {
        colliders.Clear();
        sceneObject.GetAllInChildren(colliders);
        foreach (var collider in colliders)
        {
            if (ToTouchPoint(CentreOf(collider), sceneObject) is { } colliderCentre) return colliderCentre;
        }
        return ToTouchPoint(CentreOf(sceneObject), sceneObject) ?? FindTouchPointInGrid(sceneObject);
    }

    /// <summary>Returns the screen position of an object, even if it cannot be touched. Null if the object is off the screen.</summary>
    public static Vector2? FindScreenPosition(SceneObject sceneObject)
    {
        if (HasBody(sceneObject)) return ToScreen(CentreOf(sceneObject)) ?? FindTouchPointInGrid(sceneObject);
        return FindTouchPointInGrid(sceneObject) ?? ToScreen(sceneObject.Transform.Position);
    }

    /// <summary>
    /// Finds all objects on the screen that have a collider and a pointer listener, with the screen positions of their colliders.
    /// </summary>
    public static void FindToys(List<(SceneObject Object, Vector2 Position)> results)
    {
        results.Clear();
        colliders.Clear();
        foreach (var scene in Scenes.Loaded)
        {
            if (!scene.IsOnScreen) continue;
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(colliders);
        }
        foreach (var collider in colliders)
        {
            if (!collider.IsActiveAndEnabled) continue;
            if (PointerListeners.Find<IPointerListener>(collider.Object) is not { } listener) continue;
            if (ToScreen(CentreOf(collider)) is { } position) results.Add((listener, position));
        }
    }

    /// <summary>Finds all UI elements that have a pointer listener, each with a position at which it can be touched.</summary>
    public static void FindUiTargets(List<(SceneObject Object, Vector2 Position)> results)
    {
        const int Rows = 18;
        results.Clear();
        foreach (var point in GetScreenGrid(Screen.Height / (float)Rows))
        {
            if (HitTest.FindTopmost(point) is not { IsSolid: true } top) continue;
            if (PointerListeners.Find<IPointerListener>(top.Object) is not { } listener) continue;
            if (!results.Exists(result => result.Object == listener)) results.Add((listener, point));
        }
    }

    /// <summary>Converts a world position to pixels on the screen of the main camera. Null if the position is off the screen.</summary>
    public static Vector2? ToScreen(Vector3 point)
    {
        if (Camera.Main is not { } camera) return null;
        var position = camera.ToScreen(point);
        var pixel = new Vector2(position.X, position.Y);
        return position.Z > 0 && IsInside(pixel) ? pixel : null;
    }

    /// <summary>Whether a position in pixels is on the screen.</summary>
    public static bool IsInside(Vector2 position) =>
        position.X >= 0 && position.Y >= 0 && position.X < Screen.Width && position.Y < Screen.Height;

    // False for UI elements, whose world position differs from their position on the screen.
    static bool HasBody(SceneObject sceneObject) =>
        sceneObject.GetInChildren<Collider>() is not null || sceneObject.GetInChildren<Renderer>() is not null;

    static Vector3 CentreOf(Collider collider) => collider.Transform.PointToWorld(collider.Centre);

    static Vector3 CentreOf(SceneObject sceneObject)
    {
        if (sceneObject.GetInChildren<Collider>() is { } collider) return CentreOf(collider);
        if (sceneObject.GetInChildren<Renderer>() is { } renderer) return renderer.Bounds.Centre;
        return sceneObject.Transform.Position;
    }

    // Converts a world position to pixels. Returns null if a touch at this position does not reach the object.
    static Vector2? ToTouchPoint(Vector3 point, SceneObject sceneObject) =>
        ToScreen(point) is { } position && ReceivesTouchAt(position, sceneObject) ? position : null;

    static bool ReceivesTouchAt(Vector2 position, SceneObject sceneObject)
    {
        if (HitTest.FindTopmost(position) is not { } top) return false;
        if (HitTest.IsWithin(top.Object, sceneObject)) return true;
        var listener = PointerListeners.Find<IPointerListener>(top.Object);
        return listener is not null && listener == PointerListeners.Find<IPointerListener>(sceneObject);
    }

    // Tests a grid of points on the whole screen. Returns the touchable point nearest to the centre of all touchable points, so that a
    // partly covered object is touched in the middle of its visible part.
    static Vector2? FindTouchPointInGrid(SceneObject sceneObject)
    {
        var points = GetScreenGrid(SearchStepPixels).Where(IsVisibleAt).ToList();
        if (points.Count == 0) return null;
        var centre = points.Aggregate((sum, point) => sum + point) / points.Count;
        return points.MinBy(point => Vector2.DistanceSquared(point, centre));

        bool IsVisibleAt(Vector2 point) => HitTest.FindTopmost(point) is { } top && HitTest.IsWithin(top.Object, sceneObject);
    }

    // Returns the points of a regular grid that covers the screen, row by row.
    static IEnumerable<Vector2> GetScreenGrid(float step)
    {
        for (float y = step / 2; y < Screen.Height; y += step)
            for (float x = step / 2; x < Screen.Width; x += step) yield return new(x, y);
    }
}
