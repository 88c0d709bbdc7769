namespace Toybox;

/// <summary>Press gesture of a pointer. A press that narrowly misses a draggable object snaps to it.</summary>
static class PressGesture
{
    public static void Begin(PointerEvent pointer)
    {
        var top = PointerHover.Update(pointer);
        bool isMiss = TouchTolerance.IsWorldBackdropOrEmpty(top);
        pointer.PressAccuracy = isMiss ? PointerEvent.Accuracy.Miss : PointerEvent.Accuracy.Hit;
        top = SnapToNearbyTarget(pointer, top);
        pointer.PressedShape = top?.Shape;
        var pressListener = PointerListeners.Find<IPointerDown>(pointer.ObjectUnderPointer);
        AssignListeners(pointer, pressListener);
        PointerListeners.Send<IPointerDown>(pressListener, pointer, static (listener, pointer) => listener.OnPointerDown(pointer));
        DragPreview.Begin(pointer);
    }

    /// <summary>Cancels the press, so that it does not cause a click.</summary>
    /// <param name="includeInactive">Whether the object receives the pointer up event even if it is inactive.</param>
    public static void Cancel(PointerEvent pointer, bool includeInactive = false)
    {
        pointer.CanClick = false;
        PointerListeners.Send<IPointerUp>(pointer.Pressed, pointer, static (listener, pointer) => listener.OnPointerUp(pointer),
            includeInactive);
        pointer.Pressed = null;
    }

    /// <summary>Whether the pressed object can no longer be hit, because all its colliders have been disabled.</summary>
    public static bool HasLostAllColliders(PointerEvent pointer, SceneObject pressed)
    {
        if (pointer.PressedShape is not Collider { IsActiveAndEnabled: false } collider) return false;
        if (!HitTest.IsWithin(collider.Object, pressed)) return false;
        var components = ComponentLists.Rent();
        pressed.GetAllInChildren(components);
        bool hasCollider = components.Exists(static component => component is Collider { IsActiveAndEnabled: true });
        ComponentLists.Return(components);
        return !hasCollider;
    }

    // Snaps the pointer to a draggable object that the press has narrowly missed. Returns the topmost hit at the pointer's position.
    static PointerHit? SnapToNearbyTarget(PointerEvent pointer, PointerHit? top)
    {
        if (!TouchTolerance.IsBackdropOrEmpty(top)) return top;
        if (NearbyTarget.Find(pointer.Position) is not { } nearby) return top;
        if (PointerListeners.CanBeDragged(nearby.Object))
        {
            pointer.SnapTo(nearby.Point);
            pointer.PressAccuracy = PointerEvent.Accuracy.Hit;
            return PointerHover.Update(pointer);
        }
        pointer.PressAccuracy = PointerEvent.Accuracy.NearMiss;
        pointer.NearMissTarget = nearby.Object;
        return top;
    }

    // Determines which objects receive the later events of the press.
    static void AssignListeners(PointerEvent pointer, SceneObject? pressListener)
    {
        var touched = pointer.ObjectUnderPointer;
        var clickListener = PointerListeners.Find<IPointerClick>(touched);
        pointer.Pressed = pressListener ?? clickListener ?? PointerListeners.Find<IPointerUp>(touched);
        pointer.FirstPress = (pointer.Pressed, clickListener);
        pointer.Dragged = PointerListeners.Find<IDragListener>(touched);
    }
}
