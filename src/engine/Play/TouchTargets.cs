namespace Toybox;

/// <summary>Finds all touchable objects on the screen.</summary>
static class TouchTargets
{
    static readonly List<Collider> colliders = SceneCollections.CreateList<Collider>();

    /// <summary>Finds all on-screen objects with a collider and a pointer listener, and the screen positions of their colliders.</summary>
    public static void FindToys(List<TouchTarget> results)
    {
        results.Clear();
        CollectColliders();
        foreach (var collider in colliders)
            if (collider.IsActiveAndEnabled && ToTarget(collider) is { } target) results.Add(target);
    }

    /// <summary>Finds all UI elements with a pointer listener, and a screen position where each can be touched.</summary>
    public static void FindUiTargets(List<TouchTarget> results)
    {
        const int Rows = 18;
        results.Clear();
        foreach (var point in GetScreenGrid(Screen.Height / (float)Rows))
        {
            if (HitTest.FindTopmost(point) is not { IsSolid: true } top) continue;
            if (PointerListeners.Find<IPointerListener>(top.Object) is not { } listener) continue;
            if (!results.Exists(result => result.Object == listener)) results.Add(new(listener, point));
        }
    }

    /// <summary>Converts a world position to a screen position in pixels, as seen by the main camera. Null if it is off-screen.</summary>
    public static Vector2? ToScreen(Vector3 point)
    {
        if (Camera.Main is not { } camera) return null;
        var position = camera.ToScreen(point);
        var pixel = new Vector2(position.X, position.Y);
        return position.Z > 0 && Screen.Contains(pixel) ? pixel : null;
    }

    public static Vector3 CentreOf(Collider collider) => collider.Transform.PointToWorld(collider.Centre);

    /// <summary>Returns the points of a square grid that covers the screen, row by row.</summary>
    /// <param name="step">Grid spacing in pixels.</param>
    public static IEnumerable<Vector2> GetScreenGrid(float step)
    {
        for (float y = step / 2; y < Screen.Height; y += step)
            for (float x = step / 2; x < Screen.Width; x += step) yield return new(x, y);
    }

    static void CollectColliders()
    {
        colliders.Clear();
        foreach (var scene in Scenes.Loaded)
        {
            if (!scene.IsOnScreen) continue;
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(colliders);
        }
    }

    // Returns null if the collider has no pointer listener or is off the screen.
    static TouchTarget? ToTarget(Collider collider)
    {
        if (PointerListeners.Find<IPointerListener>(collider.Object) is not { } listener) return null;
        return ToScreen(CentreOf(collider)) is { } position ? new(listener, position) : null;
    }
}
