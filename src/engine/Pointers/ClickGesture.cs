namespace Toybox;

/// <summary>Sends click events when a pointer is released.</summary>
static class ClickGesture
{
    // Maximum duration of a tap that still counts as a tap on a nearby object, in seconds.
    const float MaxTapDuration = 1;

    /// <summary>
    /// Sends a click event to the pressed object if the pointer is still over it, or if the pointer has moved by no more than a fingertip's
    /// width without dragging it. A drag is no click, unless it was as short as a tap.
    /// </summary>
    public static void Click(PointerEvent pointer)
    {
        if (!pointer.CanClick || pointer.Clickable is not { } clickable) return;
        if (pointer is { IsDragging: true, MayBeTap: false }) return;
        // A small object is clicked even if the finger has slipped onto its neighbour, and a moving one even if it has moved away.
        bool hasStayed = !pointer.IsDragging && Vector2.Distance(pointer.Position, pointer.PressPosition) <= Pointers.FingertipPixels;
        if (!hasStayed && clickable != PointerListeners.Find<IPointerClick>(pointer.ObjectUnderPointer)) return;
        pointer.ClickCount = ClickCounter.CountClick(clickable);
        PointerListeners.Send<IPointerClick>(clickable, pointer, static (listener, pointer) => listener.OnPointerClick(pointer));
    }

    /// <summary>Taps the object that the press narrowly missed, unless the pointer was dragged or held for too long.</summary>
    public static void TapNearMiss(PointerEvent pointer)
    {
        if (pointer.PressAccuracy != PointerEvent.Accuracy.NearMiss || pointer.IsDragging) return;
        if (Time.UnscaledNow - pointer.ClickTime >= MaxTapDuration) return;
        // Prefers the object that was nearest when the pointer was pressed.
        var nearby = NearbyTarget.Find(pointer.Position, target => target == pointer.NearMissTarget) ?? NearbyTarget.Find(pointer.Position);
        if (nearby is not null) PointerQueue.AddTap(pointer.Id, nearby.Value.Point);
    }
}
