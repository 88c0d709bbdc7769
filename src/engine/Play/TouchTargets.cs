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
    public static Vector2? SpotOn(SceneObject thing)
    {
        shapes.Clear();
        thing.GetAllBelow(shapes);
        foreach (var shape in shapes)
            if (OnScreen(shape.Transform.PointToWorld(shape.Centre)) is { } middle && Means(middle, thing)) return middle;
        if (OnScreen(MiddleOf(thing)) is { } seen && Means(seen, thing)) return seen;
        return Search(thing);
    }

    /// <summary>Where it is seen, whether it can be touched or not.</summary>
    public static Vector2? PlaceOf(SceneObject thing) =>
        HasBody(thing) ? OnScreen(MiddleOf(thing)) ?? Search(thing) : Search(thing) ?? OnScreen(thing.Transform.Position);

    /// <summary>All in the picture that listens to fingers and has a shape, with the middle of that shape.</summary>
    public static void FindToys(List<(SceneObject Thing, Vector2 Spot)> into)
    {
        into.Clear();
        shapes.Clear();
        foreach (var scene in Scenes.Loaded)
            if (scene.IsSeen)
                foreach (var root in scene.RootList) root.Object.GetAllBelow(shapes);
        foreach (var shape in shapes)
            if (shape.IsActiveAndEnabled && Pointers.ListenerAbove<IPointerListener>(shape.Object) is { } thing
                && OnScreen(shape.Transform.PointToWorld(shape.Centre)) is { } spot) into.Add((thing, spot));
    }

    /// <summary>All of the user interface that listens, with one place on it.</summary>
    public static void FindPictures(List<(SceneObject Thing, Vector2 Spot)> into)
    {
        into.Clear();
        float step = Screen.Height / 18f;
        for (float y = step / 2; y < Screen.Height; y += step)
            for (float x = step / 2; x < Screen.Width; x += step)
                if (HitTest.Top(new(x, y)) is { IsSolid: true } top && Pointers.ListenerAbove<IPointerListener>(top.Object) is { } thing
                    && !into.Exists(known => known.Thing == thing)) into.Add((thing, new(x, y)));
    }

    /// <summary>The place of a point in the picture of the main camera.</summary>
    public static Vector2? OnScreen(Vector3 point)
    {
        if (Camera.Main is not { } camera) return null;
        var spot = camera.ToScreen(point);
        return spot.Z > 0 && IsInside(new(spot.X, spot.Y)) ? new(spot.X, spot.Y) : null;
    }

    public static bool IsInside(Vector2 spot) => spot.X >= 0 && spot.Y >= 0 && spot.X < Screen.Width && spot.Y < Screen.Height;

    // The user interface has none, and lies elsewhere than cameras see it.
    static bool HasBody(SceneObject thing) => thing.GetBelow<Collider>() is not null || thing.GetBelow<Renderer>() is not null;

    static Vector3 MiddleOf(SceneObject thing) =>
        thing.GetBelow<Collider>() is { } shape ? shape.Transform.PointToWorld(shape.Centre)
        : thing.GetBelow<Renderer>() is { } look ? look.Bounds.Centre : thing.Transform.Position;

    static bool Means(Vector2 spot, SceneObject thing)
    {
        if (HitTest.Top(spot) is not { } top) return false;
        return HitTest.IsWithin(top.Object, thing)
            || Pointers.ListenerAbove<IPointerListener>(top.Object) is { } listener
            && listener == Pointers.ListenerAbove<IPointerListener>(thing);
    }

    // The place in the midst of all that mean it: a half covered thing is touched where it shows.
    static Vector2? Search(SceneObject thing)
    {
        var found = new List<Vector2>();
        for (float y = Step / 2; y < Screen.Height; y += Step)
            for (float x = Step / 2; x < Screen.Width; x += Step)
                if (HitTest.Top(new(x, y)) is { } top && HitTest.IsWithin(top.Object, thing)) found.Add(new(x, y));
        if (found.Count == 0) return null;
        var middle = found.Aggregate((sum, spot) => sum + spot) / found.Count;
        return found.MinBy(spot => Vector2.DistanceSquared(spot, middle));
    }
}
