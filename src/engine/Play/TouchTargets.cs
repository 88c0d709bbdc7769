namespace Toybox;

/// <summary>Finds where on the screen a thing can be touched, as a person would see it.</summary>
static class TouchTargets
{
    // Pixels between two looks where nothing better is known.
    const int Step = 16;

    static readonly List<Collider> shapes = Scratch.List<Collider>();

    /// <summary>
    /// A place where a finger means this thing or what it belongs to; none if it is hidden, covered or outside of the picture.
    /// </summary>
    public static Vector2? TouchPointOf(SceneObject sceneObject)
    {
        shapes.Clear();
        sceneObject.GetAllBelow(shapes);
        foreach (var collider in shapes)
            if (ToScreen(collider.Transform.PointToWorld(collider.Centre)) is { } centre
                && ReceivesTouchAt(centre, sceneObject)) return centre;
        if (ToScreen(CentreOf(sceneObject)) is { } seen && ReceivesTouchAt(seen, sceneObject)) return seen;
        return SearchTouchPoint(sceneObject);
    }

    /// <summary>Where it is seen, whether it can be touched or not.</summary>
    public static Vector2? ScreenPositionOf(SceneObject sceneObject) =>
        HasBody(sceneObject) ? ToScreen(CentreOf(sceneObject)) ?? SearchTouchPoint(sceneObject) : SearchTouchPoint(sceneObject)
        ?? ToScreen(sceneObject.Transform.Position);

    /// <summary>All in the picture that listens to fingers and has a shape, with the middle of that shape.</summary>
    public static void FindToys(List<(SceneObject Thing, Vector2 Spot)> into)
    {
        into.Clear();
        shapes.Clear();
        foreach (var scene in Scenes.Loaded)
            if (scene.IsOnScreen)
                foreach (var root in scene.RootList) root.Object.GetAllBelow(shapes);
        foreach (var collider in shapes)
            if (collider.IsActiveAndEnabled && Pointers.ListenerAbove<IPointerListener>(collider.Object) is { } sceneObject
                && ToScreen(collider.Transform.PointToWorld(collider.Centre)) is { } position) into.Add((sceneObject, position));
    }

    /// <summary>All of the user interface that listens, with one place on it.</summary>
    public static void FindUiTargets(List<(SceneObject Thing, Vector2 Spot)> into)
    {
        into.Clear();
        float step = Screen.Height / 18f;
        for (float y = step / 2; y < Screen.Height; y += step)
            for (float x = step / 2; x < Screen.Width; x += step)
                if (HitTest.Top(new(x, y)) is { IsSolid: true } top
                    && Pointers.ListenerAbove<IPointerListener>(top.Object) is { } sceneObject
                    && !into.Exists(known => known.Thing == sceneObject)) into.Add((sceneObject, new(x, y)));
    }

    /// <summary>The place of a point in the picture of the main camera.</summary>
    public static Vector2? ToScreen(Vector3 point)
    {
        if (Camera.Main is not { } camera) return null;
        var position = camera.ToScreen(point);
        return position.Z > 0 && IsInside(new(position.X, position.Y)) ? new(position.X, position.Y) : null;
    }

    public static bool IsInside(Vector2 position) =>
        position.X >= 0 && position.Y >= 0 && position.X < Screen.Width && position.Y < Screen.Height;

    // The user interface has none, and lies elsewhere than cameras see it.
    static bool HasBody(SceneObject sceneObject) =>
        sceneObject.GetBelow<Collider>() is not null || sceneObject.GetBelow<Renderer>() is not null;

    static Vector3 CentreOf(SceneObject sceneObject) =>
        sceneObject.GetBelow<Collider>() is { } collider ? collider.Transform.PointToWorld(collider.Centre)
        : sceneObject.GetBelow<Renderer>() is { } renderer ? renderer.Bounds.Centre : sceneObject.Transform.Position;

    static bool ReceivesTouchAt(Vector2 position, SceneObject sceneObject)
    {
        if (HitTest.Top(position) is not { } top) return false;
        return HitTest.IsWithin(top.Object, sceneObject)
            || Pointers.ListenerAbove<IPointerListener>(top.Object) is { } listener
            && listener == Pointers.ListenerAbove<IPointerListener>(sceneObject);
    }

    // The place in the midst of all that mean it: a half covered thing is touched where it shows.
    static Vector2? SearchTouchPoint(SceneObject sceneObject)
    {
        var found = new List<Vector2>();
        for (float y = Step / 2; y < Screen.Height; y += Step)
            for (float x = Step / 2; x < Screen.Width; x += Step)
                if (HitTest.Top(new(x, y)) is { } top && HitTest.IsWithin(top.Object, sceneObject)) found.Add(new(x, y));
        if (found.Count == 0) return null;
        var centre = found.Aggregate((sum, position) => sum + position) / found.Count;
        return found.MinBy(position => Vector2.DistanceSquared(position, centre));
    }
}
