namespace Mobbi;

/// <summary>
/// What a thing covers of the picture. Let go over its goal it belongs there, whatever point of it the finger had: dropping is as generous
/// as taking.
/// </summary>
public readonly struct ScreenBounds
{
    /// <summary>Seconds: what a finger has carried for longer was not to be tapped.</summary>
    const float LongestSlip = 1;

    /// <summary>On something large, such as a bed or a plane, the goal may be so many times as far away.</summary>
    const float AlongThing = 2;

    static readonly List<Collider> shapes = Scratch.List<Collider>();
    static readonly List<RayHit> hits = Scratch.List<RayHit>();

    readonly SceneObject thing;
    readonly Camera eye;
    readonly PointerEvent finger;
    readonly ScreenProjection view;
    readonly float reach;

    /// <param name="held">Where the finger has it, if it has not followed that far, or something has pulled it to itself.</param>
    public ScreenBounds(SceneObject thing, Camera eye, PointerEvent finger, Vector3? held = null)
    {
        this.thing = thing;
        this.eye = eye;
        this.finger = finger;
        var map = view = new(eye);
        shapes.Clear();
        thing.GetAllBelow(shapes);
        Vector2 low = view.ToScreen(thing.Transform.Position), high = low;
        foreach (var shape in shapes)
        {
            if (!shape.IsActiveAndEnabled) continue;
            // The corners of a box stand out further than the toy in it.
            Vector3 heart = shape.Bounds.Centre, half = shape.Bounds.Max - heart;
            Reach(heart + half with { Y = 0, Z = 0 });
            Reach(heart - half with { Y = 0, Z = 0 });
            Reach(heart + half with { X = 0, Z = 0 });
            Reach(heart - half with { X = 0, Z = 0 });
        }
        Centre = (low + high) / 2;
        if (held is { } place) Centre += view.ToScreen(place) - view.ToScreen(thing.Transform.Position);
        // Who is laid down covers as much as who stands, and a finger hides what is smaller than its tip.
        reach = MathF.Max(MathF.Max(high.X - low.X, high.Y - low.Y) / 2, Pointers.Fingertip);

        void Reach(Vector3 point)
        {
            var spot = map.ToScreen(point);
            (low, high) = (Vector2.Min(low, spot), Vector2.Max(high, spot));
        }
    }

    /// <summary>The pixel from which reaches are measured, wherever the finger is.</summary>
    public Vector2 Centre { get; }

    /// <summary>False for a drag that is no longer than a fingertip: it was to be a tap.</summary>
    public static bool IsDrag(PointerEvent finger) => Vector2.Distance(finger.Position, finger.PressPosition) > Pointers.Fingertip;

    /// <summary>Small hands slip. Lifted without ever having been further away than its own tip, a finger wanted to tap.</summary>
    /// <param name="carries">Then it has to be quick, too: it may have moved the thing a little on purpose.</param>
    public static bool IsSloppyTap(PointerEvent finger, bool carries = true) => !finger.IsDown && finger.Strayed <= Pointers.Fingertip
        && (!carries || Time.UnscaledNow - finger.ClickTime < LongestSlip);

    public bool Covers(Vector3 goal) => IsWithin(reach, goal);

    /// <summary>From its middle to a goal, in shares of the screen's height.</summary>
    public float DistanceTo(Vector3 goal) => Vector2.Distance(view.ToScreen(goal), Centre) / Screen.Height;

    /// <summary>Of all goals that it covers, the one nearest to its middle. If it lies on something that has goals, one of those.</summary>
    public T? FindDropTarget<T>(IReadOnlyCollection<T> goals, Func<T, bool>? takesIt = null) where T : Component
    {
        var (at, below) = (this, default(Transform));
        return Nearest(at.reach) ?? NearestOn(OwnerBelow(Centre, goals)) ?? NearestOn(OwnerBelow(finger.Position, goals));

        T? NearestOn(Transform? owner) => (below = owner) is null ? null : Nearest(AlongThing * at.reach);

        T? Nearest(float reach) => DistanceUtils.GetNearest(goals, 0, (goal, _) =>
            goal.IsAlive() && at.IsWithin(reach, goal.Transform.Position) && (below is null || IsPart(goal, below))
                && takesIt?.Invoke(goal) != false
                ? Vector2.DistanceSquared(at.view.ToScreen(goal.Transform.Position), at.Centre) : float.PositiveInfinity);
    }

    bool IsWithin(float reach, Vector3 goal) => Vector2.DistanceSquared(view.ToScreen(goal), Centre) <= reach * reach;

    static bool IsPart(Component goal, Transform whole) => goal.Transform == whole || goal.Transform.IsDescendantOf(whole);

    // What is seen behind it there, or what that is a part of.
    Transform? OwnerBelow<T>(Vector2 spot, IReadOnlyCollection<T> goals) where T : Component
    {
        Toybox.Physics.RayCastAll(eye.RayThrough(spot), hits, eye.Far, eye.LayerMask);
        foreach (var hit in hits)
        {
            if (hit.Collider.Transform == thing.Transform || hit.Collider.Transform.IsDescendantOf(thing.Transform)) continue;
            for (var at = hit.Collider.Transform; at is not null; at = at.Parent)
                if (goals.Any(goal => goal.IsAlive() && IsPart(goal, at))) return at;
            // Bodies pass through a trigger, and so does this look.
            if (!hit.Collider.IsTrigger) return null;
        }
        return null;
    }
}
