namespace Toybox;

/// <summary>
/// Gesture recogniser for a single pointer, which sends press, click, drag and drop events. Reads the receivers from the <see
/// cref="PointerEvent"/> each time, because event handlers may change them.
/// </summary>
static class Gesture
{
    // Maximum duration of a tap that still counts as a tap on a nearby object, in seconds.
    const float MaxTapDuration = 1;

    public static void Press(PointerEvent pointer)
    {
        var top = UpdateTarget(pointer);
        RatePress(pointer, top);
        top = SnapToNearbyTarget(pointer, top);
        pointer.PressedShape = top?.Shape;
        var pressListener = AssignListeners(pointer);
        Pointers.Send<IPointerDown>(pressListener, pointer, static (listener, pointer) => listener.OnPointerDown(pointer));
    }

    /// <summary>Updates the pointer's position and sends drag events.</summary>
    public static void Move(PointerEvent pointer)
    {
        bool hasMoved = pointer.NextPosition != pointer.Position;
        pointer.Delta += pointer.NextPosition - pointer.Position;
        pointer.Position = pointer.NextPosition;
        pointer.MaxMovement = MathF.Max(pointer.MaxMovement, Vector2.Distance(pointer.Position, pointer.PressPosition));
        // Objects may have moved under a stationary pointer.
        UpdateTarget(pointer);
        if (!hasMoved || pointer.Dragged is null) return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < Pointers.DragThreshold) return;
            BeginDrag(pointer, pointer.Dragged);
        }
        // Dragging a parent cancels the press of its child, for example when a scrolling list is dragged by a button.
        if (pointer.Pressed != pointer.Dragged) EndPress(pointer);
        else if (pointer.Clickable != pointer.Dragged) pointer.CanClick = false;
        Pointers.Send<IDrag>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDrag(pointer));
    }

    public static void Release(PointerEvent pointer)
    {
        Move(pointer);
        pointer.IsDown = false;
        Pointers.Send<IPointerUp>(pointer.Pressed, pointer, static (listener, pointer) => listener.OnPointerUp(pointer));
        Click(pointer);
        pointer.Pressed = null;
        TapNearMiss(pointer);
        Drop(pointer);
        EndDragAndHover(pointer);
    }

    public static void Cancel(PointerEvent pointer)
    {
        pointer.IsDown = false;
        EndPress(pointer);
        EndDragAndHover(pointer);
    }

    /// <summary>Ends the press or drag of a deactivated object. The object still receives the pointer up or drag end event.</summary>
    public static void ReleaseInactive(PointerEvent pointer)
    {
        if (pointer.Pressed is { } pressed
            && (!pressed.IsActiveInHierarchy || !pointer.IsDragging && HasLostAllColliders(pointer, pressed)))
        {
            EndPress(pointer, includeInactive: true);
            if (!pointer.IsDragging && pointer.Dragged == pressed) pointer.Dragged = null;
        }
        if (pointer.Dragged is { IsActiveInHierarchy: false }) EndDrag(pointer, includeInactive: true);
    }

    static void RatePress(PointerEvent pointer, PointerHit? top)
    {
        bool isMiss = TouchTolerance.IsWorldBackdropOrEmpty(top);
        pointer.PressAccuracy = isMiss ? PointerEvent.Accuracy.Miss : PointerEvent.Accuracy.Hit;
    }

    /// <summary>
    /// If the press narrowly missed a draggable object, snaps the pointer to that object. Returns the topmost hit at the pointer's
    /// position, or null.
    /// </summary>
    static PointerHit? SnapToNearbyTarget(PointerEvent pointer, PointerHit? top)
    {
        if (!TouchTolerance.IsBackdropOrEmpty(top)) return top;
        if (TouchTolerance.FindNearbyTarget(pointer.Position) is not { } nearby) return top;
        if (Pointers.CanBeDragged(nearby.Object))
        {
            pointer.SnapTo(nearby.Point);
            pointer.PressAccuracy = PointerEvent.Accuracy.Hit;
            return UpdateTarget(pointer);
        }
        pointer.PressAccuracy = PointerEvent.Accuracy.NearMiss;
        pointer.NearMissTarget = nearby.Object;
        return top;
    }

    // Determines which objects receive the events of a press. Returns the receiver of the pointer down event, or null.
    static SceneObject? AssignListeners(PointerEvent pointer)
    {
        var pressListener = Pointers.FindListener<IPointerDown>(pointer.ObjectUnderPointer);
        var clickListener = Pointers.FindListener<IPointerClick>(pointer.ObjectUnderPointer);
        pointer.Pressed = pressListener ?? clickListener ?? Pointers.FindListener<IPointerUp>(pointer.ObjectUnderPointer);
        pointer.FirstPress = (pointer.Pressed, clickListener);
        pointer.Dragged = Pointers.FindListener<IDragListener>(pointer.ObjectUnderPointer);
        return pressListener;
    }

    static void BeginDrag(PointerEvent pointer, SceneObject dragged)
    {
        pointer.IsDragging = true;
        if (pointer.PressAccuracy != PointerEvent.Accuracy.Miss && FindPreferred(pointer.PressPosition, dragged) is { } preferred)
            DragInstead(pointer, preferred.Point);
        Pointers.Send<IDragBegin>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDragBegin(pointer));
    }

    // Returns a nearby object to drag instead, if the touched object cannot be dragged or yields to it (IGivesWay).
    static NearbyTarget? FindPreferred(Vector2 position, SceneObject dragged)
    {
        if (!Pointers.CanBeDragged(dragged)) return TouchTolerance.FindNearbyTarget(position, Pointers.CanBeDragged);
        if (dragged.Get<IGivesWay>() is not { } large) return null;
        return TouchTolerance.FindNearbyTarget(position, target => target != dragged && Pointers.CanBeDragged(target)
            && large.GivesWayTo(target));
    }

    // Restarts the gesture as if the pointer had been pressed at another position.
    static void DragInstead(PointerEvent pointer, Vector2 pressPoint)
    {
        EndPress(pointer);
        EndDrag(pointer);
        var movement = pointer.Position - pointer.PressPosition;
        pointer.SnapTo(pressPoint);
        pointer.CanClick = true;
        Press(pointer);
        pointer.NextPosition += movement;
        pointer.Position = pointer.NextPosition;
        pointer.IsDragging = true;
    }

    static void Click(PointerEvent pointer)
    {
        if (!pointer.CanClick || pointer.Clickable is not { } clickable) return;
        // A moving object is clicked even if it has moved away from under a stationary pointer.
        bool hasStayed = !pointer.IsDragging && Vector2.Distance(pointer.Position, pointer.PressPosition) < Pointers.DragThreshold;
        if (!hasStayed && clickable != Pointers.FindListener<IPointerClick>(pointer.ObjectUnderPointer)) return;
        pointer.ClickCount = ClickCounter.CountClick(clickable);
        Pointers.Send<IPointerClick>(clickable, pointer, static (listener, pointer) => listener.OnPointerClick(pointer));
    }

    static void TapNearMiss(PointerEvent pointer)
    {
        if (pointer.PressAccuracy != PointerEvent.Accuracy.NearMiss || pointer.IsDragging) return;
        if (Time.UnscaledNow - pointer.ClickTime >= MaxTapDuration) return;
        // Prefers the object that was nearest when the pointer was pressed.
        var nearby = TouchTolerance.FindNearbyTarget(pointer.Position, target => target == pointer.NearMissTarget)
            ?? TouchTolerance.FindNearbyTarget(pointer.Position);
        if (nearby is not null) Pointers.QueueTap(pointer.Id, nearby.Value.Point);
    }

    static void Drop(PointerEvent pointer)
    {
        if (!pointer.IsDragging || pointer.Dragged is not { } dragged) return;
        if (HitTest.FindTopmost(pointer.Position, except: dragged) is not { } below) return;
        var receiver = Pointers.FindListener<IDrop>(below.Object);
        Pointers.Send<IDrop>(receiver, pointer, static (listener, pointer) => listener.OnDrop(pointer));
    }

    static void EndDragAndHover(PointerEvent pointer)
    {
        EndDrag(pointer);
        Hover(pointer, target: null);
    }

    static void EndPress(PointerEvent pointer, bool includeInactive = false)
    {
        pointer.CanClick = false;
        Pointers.Send<IPointerUp>(pointer.Pressed, pointer, static (listener, pointer) => listener.OnPointerUp(pointer), includeInactive);
        pointer.Pressed = null;
    }

    static void EndDrag(PointerEvent pointer, bool includeInactive = false)
    {
        if (pointer.IsDragging)
            Pointers.Send<IDragEnd>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDragEnd(pointer), includeInactive);
        pointer.IsDragging = false;
        pointer.Dragged = null;
    }

    // Whether the pressed collider has been disabled and the object has no other enabled collider.
    static bool HasLostAllColliders(PointerEvent pointer, SceneObject pressed)
    {
        if (pointer.PressedShape is not Collider { IsActiveAndEnabled: false } collider) return false;
        if (!HitTest.IsWithin(collider.Object, pressed)) return false;
        var components = ComponentLists.Rent();
        pressed.GetAllInChildren(components);
        bool hasCollider = components.Exists(static component => component is Collider { IsActiveAndEnabled: true });
        ComponentLists.Return(components);
        return !hasCollider;
    }

    static PointerHit? UpdateTarget(PointerEvent pointer)
    {
        var top = HitTest.FindTopmost(pointer.Position);
        pointer.ObjectUnderPointer = top?.Object;
        if (top is { } hit) pointer.WorldPosition = hit.Point;
        Hover(pointer, pointer.ObjectUnderPointer);
        return top;
    }

    // Sends exit events to the objects that the pointer has left, then enter events to those it has entered. Children come before parents.
    static void Hover(PointerEvent pointer, SceneObject? target)
    {
        var hovered = pointer.Hovered;
        var innermost = hovered.Count > 0 ? hovered[0] : null;
        if (target == pointer.EnteredObject && innermost == target) return;
        var previous = ComponentLists.Rent();
        foreach (var item in hovered) previous.Add(item.Transform);
        hovered.Clear();
        for (var ancestor = target?.Transform; ancestor is not null; ancestor = ancestor.Parent) hovered.Add(ancestor.Object);
        pointer.EnteredObject = target;
        int sharedCount = 0;
        foreach (var item in previous)
            if (hovered.Contains(item.Object)) sharedCount++;
            else Pointers.Send<IPointerExit>(item.Object, pointer, static (listener, pointer) => listener.OnPointerExit(pointer));
        ComponentLists.Return(previous);
        // Common ancestors of the old and new target are at the end of the list. They have already received an enter event.
        int enteredCount = hovered.Count - sharedCount;
        for (int i = 0; i < enteredCount && i < hovered.Count; i++)
            Pointers.Send<IPointerEnter>(hovered[i], pointer, static (listener, pointer) => listener.OnPointerEnter(pointer));
    }
}
