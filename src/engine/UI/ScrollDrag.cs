namespace Toybox;

/// <summary>
/// Drag of a scroll view's content by one or more pointers. The content follows a single pointer. It switches to another pointer that moves
/// while the first one rests.
/// </summary>
sealed class ScrollDrag
{
    // Bit mask of the pointers that drag the content.
    int pointerMask;

    // The pointer that the content follows, and the start positions of both.
    PointerEvent? followedPointer;
    Vector2 pointerStart;
    Vector2 contentStart;

    /// <summary>Whether any pointer drags the content.</summary>
    public bool IsActive => pointerMask != 0;

    /// <summary>Begins a drag. The content then follows the new pointer.</summary>
    public void Begin(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        pointerMask |= GetMask(pointer);
        Follow(pointer, pointer.Position, viewport, content);
    }

    /// <summary>
    /// Returns the distance by which a pointer moves the content, or null if the content follows another pointer. A moving pointer takes
    /// over the content while the followed pointer rests.
    /// </summary>
    public Vector2? TrackMovement(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        if (viewport.PixelToLocal(pointer.Position) is not { } position) return null;
        if (pointer != followedPointer && !TrySwitchTo(pointer, viewport, content)) return null;
        return contentStart + position - pointerStart - content.AnchoredPosition;
    }

    /// <summary>Ends the drag of a pointer.</summary>
    public void End(PointerEvent pointer)
    {
        // If a pointer did not begin a drag itself, it ends the drags of all pointers.
        bool isDragging = (pointerMask & GetMask(pointer)) != 0;
        pointerMask = isDragging ? pointerMask & ~GetMask(pointer) : 0;
        if (pointer == followedPointer) followedPointer = null;
    }

    /// <summary>Ends the drags of all pointers.</summary>
    public void EndAll() => pointerMask = 0;

    static int GetMask(PointerEvent pointer) => 1 << pointer.Id;

    // Makes the content follow a pointer, whose movement is measured from the given screen position.
    void Follow(PointerEvent pointer, Vector2 from, UiRect viewport, UiRect content)
    {
        followedPointer = pointer;
        pointerStart = viewport.PixelToLocal(from) ?? default;
        contentStart = content.AnchoredPosition;
    }

    // Makes the content follow another pointer. Returns false if that pointer does not move, or if the followed pointer does.
    bool TrySwitchTo(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        bool isFollowedPointerMoving = followedPointer is not null && followedPointer.Delta != Vector2.Zero;
        if (pointer.Delta == Vector2.Zero || isFollowedPointerMoving) return false;
        Follow(pointer, pointer.Position - pointer.Delta, viewport, content);
        return true;
    }
}
