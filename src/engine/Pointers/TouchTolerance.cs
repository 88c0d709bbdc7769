namespace Toybox;

/// <summary>Finds what a finger meant that came down beside it. Only looked for once a touch, and the nearest wins.</summary>
static class TouchTolerance
{
    // How many looks there are from the finger to the edge of its tip, and how far the finger is then led into a thing, in such steps.
    const int Rings = 6;

    // How many fingertips beside a thing a small hand may come down and still mean it; on a small screen at most this share of its height,
    // or there would be nothing left that means no thing.
    const float Wide = 3, Widest = .2f;

    // From the middle outwards, for a fingertip of 1.
    static readonly Vector2[] looks = Spread();

    static readonly List<PointerHit> hits = Scratch.List<PointerHit>();

    /// <summary>Nobody listens there but the backdrop.</summary>
    public static bool IsBare(in PointerHit? top) =>
        top is not { } hit || !hit.IsSolid
            && (Pointers.ListenerAbove<IPointerListener>(hit.Object) is not { } listener || Pointers.IsBackdrop(listener));

    /// <summary>The same, or a sheet of the user interface that is nothing but a backdrop.</summary>
    public static bool GivesWay(in PointerHit? top) =>
        IsBare(top) || Pointers.ListenerAbove<IPointerListener>(top!.Value.Object) is { } listener && Pointers.IsBackdrop(listener);

    /// <summary>Who hears of a finger that comes down there.</summary>
    public static SceneObject? MeantAt(Vector2 position)
    {
        var top = HitTest.Top(position);
        return Pointers.ListenerAbove<IPointerListener>(
            GivesWay(top) && Find(position) is { } near && Pointers.CanBeDragged(near.Thing) ? near.Thing : top?.Object);
    }

    /// <summary>
    /// The nearest thing that listens, or else one that can be taken and was there a moment ago; and where the finger would have had it.
    /// </summary>
    /// <param name="fits">Whatever else lies there still hides what is behind it.</param>
    public static (SceneObject Thing, Vector2 Spot)? Find(Vector2 position, Predicate<SceneObject>? fits = null) =>
        FindBeside(position, fits) ?? FindGone(position);

    /// <summary>Whether something that can be taken is so near that a small hand must have wanted it.</summary>
    public static bool HasMissed(Vector2 position)
    {
        float reach = MathF.Min(Wide * Pointers.Fingertip, Widest * Screen.Height);
        return Array.Exists(looks, look => ListenerAt(position + reach * look) is { } thing && Pointers.CanBeDragged(thing));
    }

    static (SceneObject Thing, Vector2 Spot)? FindBeside(Vector2 position, Predicate<SceneObject>? fits)
    {
        float reach = Pointers.Fingertip;
        SceneObject? refused = null;
        foreach (var look in looks)
        {
            var spot = position + reach * look;
            if (ListenerAt(spot) is not { } thing || thing == refused) continue;
            if (fits?.Invoke(thing) == false)
            {
                refused = thing;
                continue;
            }
            // A hand is never quite still: right at the edge it would lose the thing again.
            var inner = spot + Vector2.Normalize(look) * reach / Rings;
            return (thing, ListenerAt(inner) == thing ? inner : spot);
        }
        return null;
    }

    // No hand is as quick as a ball: it is led along by as much as the thing has moved since.
    static (SceneObject Thing, Vector2 Spot)? FindGone(Vector2 position)
    {
        (SceneObject? gone, Vector2 way, float nearest) = (null, default, float.MaxValue);
        foreach (var (shape, place) in Physics.Trail)
        {
            if (!shape.Collider.IsActiveAndEnabled || (shape.Collider.Object.Scene.MainCamera ?? Camera.Main) is not { } eye) continue;
            var then = eye.ToScreen(place).AsVector2();
            float away = Vector2.Distance(position, then);
            if (away < nearest && Pointers.ListenerAbove<IPointerListener>(shape.Collider.Object) is { } thing
                && Pointers.CanBeDragged(thing))
                (gone, way, nearest) = (thing, eye.ToScreen(shape.Place).AsVector2() - then, away);
        }
        return gone is null ? null : FindBeside(position + way, gone.Equals);
    }

    /// <summary>Who is seen there and listens. Buttons are large, and a finger beside one shall not press it.</summary>
    public static SceneObject? ListenerAt(Vector2 spot)
    {
        if (!TouchTargets.IsInside(spot)) return null;
        HitTest.Find(spot, hits);
        foreach (var hit in hits)
        {
            if (hit.IsSolid) return hit.Shape is UiGraphic { IsLoosePiece: true } ? Pointers.ListenerAbove<IPointerListener>(hit.Object) : null;
            if (Pointers.ListenerAbove<IPointerListener>(hit.Object) is { } listener)
                return Pointers.IsBackdrop(listener) ? null : listener;
            if (IsWall(hit)) return null;
        }
        return null;
    }

    // Fingers pass through walls where nobody listens, but what cannot be seen has not been meant.
    static bool IsWall(in PointerHit hit) =>
        hit.Shape is Collider { IsTrigger: false } && hit.Object.GetBelow<Renderer>() is { IsVisible: true };

    static Vector2[] Spread()
    {
        var spots = new List<Vector2>();
        for (int row = -Rings; row <= Rings; row++)
            for (int column = -Rings; column <= Rings; column++)
                if (new Vector2(column + (row & 1) * .5f, row * .866f) / Rings is var spot && spot.Length() is > 0 and <= 1)
                    spots.Add(spot);
        return [.. spots.OrderBy(static spot => spot.LengthSquared())];
    }
}
