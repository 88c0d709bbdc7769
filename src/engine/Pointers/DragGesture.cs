namespace Toybox;

/// <summary>Drag-and-drop gesture. If the pressed object cannot be dragged, a draggable object nearby is dragged instead.</summary>
static class DragGesture
{
    /// <summary>Handles a pointer movement: begins the drag once the pointer has moved far enough, and then continues it.</summary>
    public static void Continue(PointerEvent pointer)
    {
        if (!pointer.IsDragging && !TryBegin(pointer)) return;
        PreventClickOnOther(pointer);
        PointerListeners.Send<IDrag>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDrag(pointer));
    }

    /// <summary>Sends a drop event to the drop target, which is the object below the dragged one.</summary>
    public static void Drop(PointerEvent pointer)
    {
        if (!pointer.IsDragging || pointer.Dragged is not { } dragged) return;
        if (HitTest.FindTopmost(pointer.Position, except: dragged) is not { } below) return;
        var receiver = PointerListeners.Find<IDrop>(below.Object);
        PointerListeners.Send<IDrop>(receiver, pointer, static (listener, pointer) => listener.OnDrop(pointer));
    }

    /// <summary>Ends the current drag, if any.</summary>
    /// <param name="includeInactive">Whether the dragged object receives the drag end event even if it is inactive.</param>
    public static void End(PointerEvent pointer, bool includeInactive = false)
    {
        if (pointer.IsDragging)
            PointerListeners.Send<IDragEnd>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDragEnd(pointer),
                includeInactive);
        pointer.IsDragging = false;
        pointer.Dragged = null;
    }

    // Dragging a parent cancels the press of its child, for example when a scrolling list is dragged by a button.
    static void PreventClickOnOther(PointerEvent pointer)
    {
        if (pointer.Pressed != pointer.Dragged) PressGesture.Cancel(pointer);
        else if (pointer.Clickable != pointer.Dragged) pointer.CanClick = false;
    }

    static bool TryBegin(PointerEvent pointer)
    {
        if (pointer.Dragged is not { } dragged) return TryBeginBesideTappable(pointer);
        float distance = Vector2.Distance(pointer.Position, pointer.PressPosition);
        if (distance < Pointers.DragThreshold) return false;
        if (pointer.MayBeTap && PointerListeners.FindFollower(dragged) is not null) return false;
        bool isDeliberate = distance > Pointers.FingertipPixels;
        if (!isDeliberate && PointerListeners.RequiresDeliberateDrag(dragged)) return false;
        var preferred = FindPreferred(pointer, dragged);
        if (!isDeliberate && preferred is not null) return false;
        Begin(pointer, preferred);
        return true;
    }

    // Begins to drag an object beside the pressed one, if that only reacts to taps.
    static bool TryBeginBesideTappable(PointerEvent pointer)
    {
        // An object that also reacts to the release, such as a button or a lever, keeps the touch.
        if (pointer.Pressed is not { } pressed || pressed.Get<IPointerUp>() is not null) return false;
        // Searches only in the frame in which the finger has moved far enough.
        bool isNowDeliberate = IsDeliberate(pointer.Position) && !IsDeliberate(pointer.Position - pointer.Delta);
        if (!isNowDeliberate || NearbyTarget.Find(pointer.PressPosition, PointerListeners.CanBeDragged) is not { } nearby) return false;
        Begin(pointer, nearby);
        return true;

        bool IsDeliberate(Vector2 position) => Vector2.Distance(position, pointer.PressPosition) > Pointers.FingertipPixels;
    }

    static void Begin(PointerEvent pointer, NearbyTarget? preferred)
    {
        pointer.IsDragging = true;
        // The dragged object catches up with the pointer.
        pointer.Delta = pointer.Position - pointer.PressPosition;
        if (preferred is not null) Restart(pointer, preferred.Value.Point);
        PointerListeners.Send<IDragBegin>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDragBegin(pointer));
        DragReveal.Begin(pointer);
    }

    // Returns a nearby object to drag instead, if the touched object cannot be dragged or yields to it (IGivesWay).
    static NearbyTarget? FindPreferred(PointerEvent pointer, SceneObject dragged)
    {
        if (pointer.PressAccuracy == PointerEvent.Accuracy.Miss) return null;
        var position = pointer.PressPosition;
        if (!PointerListeners.CanBeDragged(dragged)) return NearbyTarget.Find(position, PointerListeners.CanBeDragged);
        if (dragged.Get<IGivesWay>() is not { } large) return null;
        return NearbyTarget.Find(position,
            target => target != dragged && PointerListeners.CanBeDragged(target) && large.GivesWayTo(target));
    }

    // Restarts the gesture as if the pointer had been pressed at another position.
    static void Restart(PointerEvent pointer, Vector2 pressPosition)
    {
        PressGesture.Cancel(pointer);
        End(pointer);
        var movement = pointer.Position - pointer.PressPosition;
        pointer.RestartAt(pressPosition);
        PressGesture.Begin(pointer);
        pointer.MoveBy(movement);
        pointer.Delta = movement;
        pointer.IsDragging = true;
    }
}
