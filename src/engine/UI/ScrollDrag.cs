namespace Toybox;

/// <summary>
/// Drag gesture on a scroll view, by one or more pointers. The content follows one pointer at a time, and switches to another one that
/// moves while the first rests.
/// </summary>
sealed class ScrollDrag
{
    // Ids of the pointers that drag the content.
    readonly HashSet<int> pointerIds = [];

    Grip? grip;

    /// <summary>Pointer that the content follows, with the initial positions of both.</summary>
    sealed record Grip(PointerEvent Pointer, Vector2 PointerStart, Vector2 ContentStart);

    /// <summary>Whether any pointer is dragging the content.</summary>
    public bool IsActive => pointerIds.Count > 0;

    /// <summary>Begins a drag by a new pointer, which the content then follows.</summary>
    public void Begin(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        pointerIds.Add(pointer.Id);
        grip = CreateGrip(pointer, pointer.Position, viewport, content);
    }

    /// <summary>
    /// Returns how far a pointer moves the content, or null if the content follows another pointer. A moving pointer takes over while the
    /// followed one rests.
    /// </summary>
    public Vector2? TrackMovement(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        if (viewport.PixelToLocal(pointer.Position) is not { } position) return null;
        if (grip?.Pointer != pointer)
        {
            if (!CanTakeOver(pointer)) return null;
            grip = CreateGrip(pointer, pointer.Position - pointer.Delta, viewport, content);
        }
        return grip.ContentStart + position - grip.PointerStart - content.AnchoredPosition;
    }

    /// <summary>Ends the drag of a pointer.</summary>
    public void End(PointerEvent pointer)
    {
        // If a pointer did not begin a drag itself, it ends the drags of all pointers.
        bool hasBegunHere = pointerIds.Remove(pointer.Id);
        if (!hasBegunHere) EndAll();
        if (grip?.Pointer == pointer) grip = null;
    }

    /// <summary>Ends all drags, even if the pointers still touch the screen.</summary>
    public void EndAll() => pointerIds.Clear();

    // The movement of the pointer is measured from the given screen position.
    static Grip CreateGrip(PointerEvent pointer, Vector2 from, UiRect viewport, UiRect content) =>
        new(pointer, viewport.PixelToLocal(from) ?? default, content.AnchoredPosition);

    // Whether a pointer moves while the followed pointer rests.
    bool CanTakeOver(PointerEvent pointer)
    {
        bool isFollowedPointerMoving = grip is not null && grip.Pointer.Delta != Vector2.Zero;
        return pointer.Delta != Vector2.Zero && !isFollowedPointerMoving;
    }
}
