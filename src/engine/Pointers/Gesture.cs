namespace Toybox;

/// <summary>
/// Processes the input of one pointer, and sends its press, click, drag and drop events. Their receivers are read from the
/// <see cref="PointerEvent"/> each time, because event handlers may change them.
/// </summary>
static class Gesture
{
    // Maximum duration of a tap next to an object, in seconds, that still counts as a tap on the object.
    const float MaxTapDuration = 1;

    public static void Press(PointerEvent finger)
    {
        var top = UpdateTarget(finger);
        finger.PressAccuracy = TouchTolerance.IsBare(top) ? PointerEvent.Accuracy.Miss : PointerEvent.Accuracy.Hit;
        if (TouchTolerance.IsBackdrop(top) && TouchTolerance.Find(finger.Position) is { } nearby)
        {
            if (Pointers.CanBeDragged(nearby.Target))
            {
                finger.SnapTo(nearby.Point);
                finger.PressAccuracy = PointerEvent.Accuracy.Hit;
                top = UpdateTarget(finger);
            }
            else
            {
                finger.PressAccuracy = PointerEvent.Accuracy.NearMiss;
                finger.NearMissTarget = nearby.Target;
            }
        }
        finger.PressedShape = top?.Shape;
        var pressListener = Pointers.ListenerAbove<IPointerDown>(finger.Target);
        var clickListener = Pointers.ListenerAbove<IPointerClick>(finger.Target);
        finger.Pressed = pressListener ?? clickListener ?? Pointers.ListenerAbove<IPointerUp>(finger.Target);
        finger.First = (finger.Pressed, clickListener);
        finger.Dragged = Pointers.ListenerAbove<IDragListener>(finger.Target);
        Pointers.Send<IPointerDown>(pressListener, finger, static (listener, finger) => listener.OnPointerDown(finger));
    }

    /// <summary>Updates the pointer's position and sends drag events.</summary>
    public static void Move(PointerEvent finger)
    {
        bool hasMoved = finger.NextPosition != finger.Position;
        finger.Delta += finger.NextPosition - finger.Position;
        finger.Position = finger.NextPosition;
        finger.Strayed = MathF.Max(finger.Strayed, Vector2.Distance(finger.Position, finger.PressPosition));
        // Objects may have moved under a stationary pointer.
        UpdateTarget(finger);
        if (!hasMoved || finger.Dragged is null) return;
        if (!finger.IsDragging)
        {
            if (Vector2.Distance(finger.Position, finger.PressPosition) < Pointers.DragThreshold) return;
            BeginDrag(finger, finger.Dragged);
        }
        // Dragging a parent cancels the press of its child, for example of a button in a scrolling list.
        if (finger.Pressed != finger.Dragged) EndPress(finger);
        else if (finger.Clickable != finger.Dragged) finger.CanClick = false;
        Pointers.Send<IDrag>(finger.Dragged, finger, static (listener, finger) => listener.OnDrag(finger));
    }

    public static void Release(PointerEvent finger)
    {
        Move(finger);
        finger.IsDown = false;
        Pointers.Send<IPointerUp>(finger.Pressed, finger, static (listener, finger) => listener.OnPointerUp(finger));
        Click(finger);
        finger.Pressed = null;
        TapNearMiss(finger);
        Drop(finger);
        End(finger);
    }

    public static void Cancel(PointerEvent finger)
    {
        finger.IsDown = false;
        EndPress(finger);
        End(finger);
    }

    /// <summary>
    /// Ends the press or drag of an object that has been deactivated. The object still receives the pointer up or drag end event.
    /// </summary>
    public static void ReleaseInactive(PointerEvent finger)
    {
        if (finger.Pressed is { } pressed && (!pressed.IsActiveInHierarchy || !finger.IsDragging && HasLostShape(finger, pressed)))
        {
            EndPress(finger, includeInactive: true);
            if (!finger.IsDragging && finger.Dragged == pressed) finger.Dragged = null;
        }
        if (finger.Dragged is { IsActiveInHierarchy: false }) EndDrag(finger, includeInactive: true);
    }

    static void BeginDrag(PointerEvent finger, SceneObject dragged)
    {
        finger.IsDragging = true;
        if (finger.PressAccuracy != PointerEvent.Accuracy.Miss && FindPreferred(finger.PressPosition, dragged) is { } preferred)
            DragInstead(finger, preferred.Point);
        Pointers.Send<IDragBegin>(finger.Dragged, finger, static (listener, finger) => listener.OnDragBegin(finger));
    }

    // Returns a nearby object to drag instead, if the touched object cannot be dragged or yields to it (IGivesWay).
    static (SceneObject Target, Vector2 Point)? FindPreferred(Vector2 position, SceneObject dragged)
    {
        if (!Pointers.CanBeDragged(dragged)) return TouchTolerance.Find(position, Pointers.CanBeDragged);
        if (dragged.Get<IGivesWay>() is not { } large) return null;
        return TouchTolerance.Find(position, target => target != dragged && Pointers.CanBeDragged(target) && large.GivesWayTo(target));
    }

    // Restarts the gesture as if the pointer had been pressed at another position.
    static void DragInstead(PointerEvent finger, Vector2 pressPoint)
    {
        EndPress(finger);
        EndDrag(finger);
        var movement = finger.Position - finger.PressPosition;
        finger.SnapTo(pressPoint);
        finger.CanClick = true;
        Press(finger);
        finger.NextPosition += movement;
        finger.Position = finger.NextPosition;
        finger.IsDragging = true;
    }

    static void Click(PointerEvent finger)
    {
        if (!finger.CanClick || finger.Clickable is not { } clickable) return;
        // A moving object is clicked even if it has moved away from under a stationary pointer.
        bool hasStayed = !finger.IsDragging && Vector2.Distance(finger.Position, finger.PressPosition) < Pointers.DragThreshold;
        if (!hasStayed && clickable != Pointers.ListenerAbove<IPointerClick>(finger.Target)) return;
        finger.ClickCount = ClickCounter.Count(clickable);
        Pointers.Send<IPointerClick>(clickable, finger, static (listener, finger) => listener.OnPointerClick(finger));
    }

    static void TapNearMiss(PointerEvent finger)
    {
        if (finger.PressAccuracy != PointerEvent.Accuracy.NearMiss || finger.IsDragging) return;
        if (Time.UnscaledNow - finger.ClickTime >= MaxTapDuration) return;
        // Prefers the object that was nearest when the pointer was pressed.
        var nearby = TouchTolerance.Find(finger.Position, target => target == finger.NearMissTarget)
            ?? TouchTolerance.Find(finger.Position);
        if (nearby is not null) Pointers.TapLater(finger.Id, nearby.Value.Point);
    }

    static void Drop(PointerEvent finger)
    {
        if (!finger.IsDragging || finger.Dragged is not { } dragged) return;
        if (HitTest.Top(finger.Position, except: dragged) is not { } below) return;
        var receiver = Pointers.ListenerAbove<IDrop>(below.Object);
        Pointers.Send<IDrop>(receiver, finger, static (listener, finger) => listener.OnDrop(finger));
    }

    static void End(PointerEvent finger)
    {
        EndDrag(finger);
        Hover(finger, null);
    }

    static void EndPress(PointerEvent finger, bool includeInactive = false)
    {
        finger.CanClick = false;
        Pointers.Send<IPointerUp>(finger.Pressed, finger, static (listener, finger) => listener.OnPointerUp(finger), includeInactive);
        finger.Pressed = null;
    }

    static void EndDrag(PointerEvent finger, bool includeInactive = false)
    {
        if (finger.IsDragging)
            Pointers.Send<IDragEnd>(finger.Dragged, finger, static (listener, finger) => listener.OnDragEnd(finger), includeInactive);
        finger.IsDragging = false;
        finger.Dragged = null;
    }

    // Whether the pressed collider has been disabled and the object has no other enabled collider.
    static bool HasLostShape(PointerEvent finger, SceneObject pressed)
    {
        if (finger.PressedShape is not Collider { IsActiveAndEnabled: false } shape) return false;
        if (!HitTest.IsWithin(shape.Object, pressed)) return false;
        var components = World.Borrow();
        pressed.GetAllBelow(components);
        bool hasCollider = components.Exists(static component => component is Collider { IsActiveAndEnabled: true });
        World.Return(components);
        return !hasCollider;
    }

    static PointerHit? UpdateTarget(PointerEvent finger)
    {
        var top = HitTest.Top(finger.Position);
        finger.Target = top?.Object;
        if (top is { } hit) finger.WorldPosition = hit.Point;
        Hover(finger, finger.Target);
        return top;
    }

    // Sends exit events to the objects that the pointer has left, then enter events to those it has entered. Children come before parents.
    static void Hover(PointerEvent finger, SceneObject? target)
    {
        var hovered = finger.Hovered;
        var innermost = hovered.Count > 0 ? hovered[0] : null;
        if (target == finger.Entered && innermost == target) return;
        var previous = World.Borrow();
        foreach (var item in hovered) previous.Add(item.Transform);
        hovered.Clear();
        for (var ancestor = target?.Transform; ancestor is not null; ancestor = ancestor.Parent) hovered.Add(ancestor.Object);
        finger.Entered = target;
        int sharedCount = 0;
        foreach (var item in previous)
            if (hovered.Contains(item.Object)) sharedCount++;
            else Pointers.Send<IPointerExit>(item.Object, finger, static (listener, finger) => listener.OnPointerExit(finger));
        World.Return(previous);
        // Common ancestors of the old and new target are at the end of the list. They have already received an enter event.
        int enteredCount = hovered.Count - sharedCount;
        for (int i = 0; i < enteredCount && i < hovered.Count; i++)
            Pointers.Send<IPointerEnter>(hovered[i], finger, static (listener, finger) => listener.OnPointerEnter(finger));
    }
}
