namespace Mobbi;

/// <summary>
/// What a thing covers of the picture. Let go over its goal it belongs there, whatever point of it the finger had: dropping is as generous
/// as taking.
/// </summary>
public readonly struct Footprint
{
    static readonly List<Collider> shapes = Scratch.List<Collider>();

    readonly ScreenMap view;
    readonly UiArea area;

    /// <param name="shift">Pixels from where it is to where the finger has brought it, if it has not followed that far.</param>
    public Footprint(SceneObject thing, Camera eye, Vector2 shift = default)
    {
        view = new(eye);
        shapes.Clear();
        thing.GetAllBelow(shapes);
        var middle = view.At(thing.Transform.Position);
        var (low, high) = (middle, middle);
        foreach (var shape in shapes)
        {
            if (!shape.IsRunning) continue;
            // The corners of a box stand out further than the toy in it.
            Vector3 heart = shape.Bounds.Centre, half = shape.Bounds.High - heart;
            Reach(heart + half with { Y = 0, Z = 0 });
            Reach(heart - half with { Y = 0, Z = 0 });
            Reach(heart + half with { X = 0, Z = 0 });
            Reach(heart - half with { X = 0, Z = 0 });
        }
        // A finger hides what is smaller than its tip.
        Vector2 centre = (low + high) / 2 + shift, reach = Vector2.Max((high - low) / 2, new(Pointers.Fingertip));
        area = new(centre - reach, centre + reach);

        void Reach(Vector3 point)
        {
            var spot = new ScreenMap(eye).At(point);
            (low, high) = (Vector2.Min(low, spot), Vector2.Max(high, spot));
        }
    }

    /// <summary>False for a drag that is no longer than a fingertip: it was to be a tap.</summary>
    public static bool IsCarried(PointerEvent finger) => Vector2.Distance(finger.Position, finger.PressPosition) > Pointers.Fingertip;

    public bool Covers(Vector3 goal) => area.Contains(view.At(goal));

    /// <summary>Of all goals that it covers, the one nearest to a point of it.</summary>
    public T? FindGoal<T>(IEnumerable<T> goals, Vector3 from, Func<T, bool> takesIt) where T : Component
    {
        var (at, near) = (this, view.At(from));
        return DistanceUtils.GetNearest(goals, 0, (goal, _) => goal.IsAlive() && at.Covers(goal.Transform.Position) && takesIt(goal)
            ? Vector2.DistanceSquared(at.view.At(goal.Transform.Position), near) : float.PositiveInfinity);
    }
}
