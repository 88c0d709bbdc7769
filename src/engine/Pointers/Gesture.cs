namespace Toybox;

/// <summary>
/// Leads one finger through its touch. Every message reads anew whom the event names, because the one before may have changed it.
/// </summary>
static class Gesture
{
    // Seconds within which a finger beside a thing may have tapped it.
    const float LongestTap = 1;

    public static void Press(PointerEvent finger)
    {
        var top = Look(finger);
        finger.Hit = !TouchTolerance.IsBare(top) ? PointerEvent.Met.Thing : PointerEvent.Met.Nothing;
        if (TouchTolerance.GivesWay(top) && TouchTolerance.Find(finger.Position) is { } near)
            if (Pointers.CanBeDragged(near.Thing))
            {
                finger.LeadTo(near.Spot);
                finger.Hit = PointerEvent.Met.Thing;
                top = Look(finger);
            }
            else (finger.Hit, finger.Meant) = (PointerEvent.Met.Beside, near.Thing);
        finger.Grip = top?.Shape;
        SceneObject? listener = Pointers.ListenerAbove<IPointerDown>(finger.Target),
            clickable = Pointers.ListenerAbove<IPointerClick>(finger.Target);
        finger.Pressed = listener ?? clickable ?? Pointers.ListenerAbove<IPointerUp>(finger.Target);
        finger.First = (finger.Pressed, clickable);
        finger.Dragged = Pointers.ListenerAbove<IDragListener>(finger.Target);
        Pointers.Send(listener, finger, static (IPointerDown to, PointerEvent finger) => to.OnPointerDown(finger));
    }

    /// <summary>Goes where the finger has gone, and drags along what it holds.</summary>
    public static void Follow(PointerEvent finger)
    {
        bool hasMoved = finger.Goal != finger.Position;
        finger.Delta += finger.Goal - finger.Position;
        finger.Position = finger.Goal;
        finger.Strayed = MathF.Max(finger.Strayed, Vector2.Distance(finger.Position, finger.PressPosition));
        // Things may have moved under a finger that has not.
        Look(finger);
        if (!hasMoved || finger.Dragged is null) return;
        if (!finger.IsDragging)
        {
            if (Vector2.Distance(finger.Position, finger.PressPosition) < Pointers.DragThreshold) return;
            finger.IsDragging = true;
            if (finger.Hit != PointerEvent.Met.Nothing && FindMeant(finger.PressPosition, finger.Dragged) is { } near)
                TakeInstead(finger, near.Spot);
            Pointers.Send(finger.Dragged, finger, static (IDragBegin to, PointerEvent finger) => to.OnDragBegin(finger));
        }
        // A list is moved by a button on it.
        if (finger.Pressed != finger.Dragged) LetGo(finger);
        else if (finger.Clickable != finger.Dragged) finger.CanClick = false;
        Pointers.Send(finger.Dragged, finger, static (IDrag to, PointerEvent finger) => to.OnDrag(finger));
    }

    public static void Release(PointerEvent finger)
    {
        Follow(finger);
        finger.IsDown = false;
        Pointers.Send(finger.Pressed, finger, static (IPointerUp to, PointerEvent finger) => to.OnPointerUp(finger));
        // What has swayed away from a finger that kept still is tapped all the same.
        bool hasStayed = !finger.IsDragging && Vector2.Distance(finger.Position, finger.PressPosition) < Pointers.DragThreshold;
        if (finger is { CanClick: true, Clickable: { } clicked }
            && (hasStayed || clicked == Pointers.ListenerAbove<IPointerClick>(finger.Target)))
        {
            finger.ClickCount = ClickCounter.Count(clicked);
            Pointers.Send(clicked, finger, static (IPointerClick to, PointerEvent finger) => to.OnPointerClick(finger));
        }
        finger.Pressed = null;
        if (finger is { Hit: PointerEvent.Met.Beside, IsDragging: false } && Time.UnscaledNow - finger.ClickTime < LongestTap
            && FindMeantStill(finger) is { } meant) Pointers.TapLater(finger.Id, meant.Spot);
        if (finger is { IsDragging: true, Dragged: { } dragged } && HitTest.Top(finger.Position, except: dragged) is { } below)
            Pointers.Send(Pointers.ListenerAbove<IDrop>(below.Object), finger, static (IDrop to, PointerEvent finger) => to.OnDrop(finger));
        End(finger);
    }

    /// <summary>What it came down on only answers taps or gives way, and the hand wants what lies beside that.</summary>
    static (SceneObject Thing, Vector2 Spot)? FindMeant(Vector2 position, SceneObject dragged)
    {
        if (!Pointers.CanBeDragged(dragged)) return TouchTolerance.Find(position, Pointers.CanBeDragged);
        return dragged.Get<IGivesWay>() is { } large
            ? TouchTolerance.Find(position, near => near != dragged && Pointers.CanBeDragged(near) && large.GivesWayTo(near)) : null;
    }

    // Another thing may have come nearer meanwhile.
    static (SceneObject Thing, Vector2 Spot)? FindMeantStill(PointerEvent finger) =>
        TouchTolerance.Find(finger.Position, thing => thing == finger.Meant) ?? TouchTolerance.Find(finger.Position);

    static void TakeInstead(PointerEvent finger, Vector2 spot)
    {
        LetGo(finger);
        EndDrag(finger);
        var way = finger.Position - finger.PressPosition;
        finger.LeadTo(spot);
        finger.CanClick = true;
        Press(finger);
        finger.Position = finger.Goal += way;
        finger.IsDragging = true;
    }

    public static void Cancel(PointerEvent finger)
    {
        finger.IsDown = false;
        LetGo(finger);
        End(finger);
    }

    /// <summary>Whoever has been switched off is let go, and told so; who has been destroyed is forgotten.</summary>
    public static void Check(PointerEvent finger)
    {
        if (finger.Pressed is { } pressed && (!pressed.IsActiveInHierarchy || !finger.IsDragging && HasLostShape(finger, pressed)))
        {
            LetGo(finger, asleep: true);
            if (!finger.IsDragging && finger.Dragged == pressed) finger.Dragged = null;
        }
        if (finger.Dragged is { IsActiveInHierarchy: false }) EndDrag(finger, asleep: true);
    }

    static void LetGo(PointerEvent finger, bool asleep = false)
    {
        finger.CanClick = false;
        Pointers.Send(finger.Pressed, finger, static (IPointerUp to, PointerEvent finger) => to.OnPointerUp(finger), asleep);
        finger.Pressed = null;
    }

    static void End(PointerEvent finger)
    {
        EndDrag(finger);
        Hover(finger, null);
    }

    static void EndDrag(PointerEvent finger, bool asleep = false)
    {
        if (finger.IsDragging)
            Pointers.Send(finger.Dragged, finger, static (IDragEnd to, PointerEvent finger) => to.OnDragEnd(finger), asleep);
        (finger.IsDragging, finger.Dragged) = (false, null);
    }

    // A toy may change its shape under the finger, as long as it keeps one.
    static bool HasLostShape(PointerEvent finger, SceneObject pressed)
    {
        if (finger.Grip is not Collider { IsActiveAndEnabled: false } grip || !HitTest.IsWithin(grip.Object, pressed)) return false;
        var below = World.Borrow();
        pressed.GetAllBelow(below);
        bool hasOther = below.Exists(static component => component is Collider { IsActiveAndEnabled: true });
        World.Return(below);
        return !hasOther;
    }

    static PointerHit? Look(PointerEvent finger)
    {
        var top = HitTest.Top(finger.Position);
        finger.Target = top?.Object;
        if (top is { } hit) finger.WorldPosition = hit.Point;
        Hover(finger, finger.Target);
        return top;
    }

    // Exits from the innermost outwards, then enters likewise.
    static void Hover(PointerEvent finger, SceneObject? on)
    {
        var hovered = finger.Hovered;
        if (on == finger.Entered && (hovered.Count > 0 ? hovered[0] : null) == on) return;
        var left = World.Borrow();
        foreach (var thing in hovered) left.Add(thing.Transform);
        hovered.Clear();
        for (var at = on?.Transform; at is not null; at = at.Parent) hovered.Add(at.Object);
        finger.Entered = on;
        int stayed = 0;
        foreach (var thing in left)
            if (hovered.Contains(thing.Object)) stayed++;
            else Pointers.Send(thing.Object, finger, static (IPointerExit to, PointerEvent finger) => to.OnPointerExit(finger));
        World.Return(left);
        // Those above are the ones that it was over before.
        for (int i = 0, entered = hovered.Count - stayed; i < entered && i < hovered.Count; i++)
            Pointers.Send(hovered[i], finger, static (IPointerEnter to, PointerEvent finger) => to.OnPointerEnter(finger));
    }
}
