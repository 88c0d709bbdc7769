namespace Toybox;

/// <summary>
/// Drag of a scroll view's content by one or more pointers. The content follows a single pointer. It switches to another pointer that moves
/// while the first one rests.
/// </summary>
sealed class ScrollDrag
{
    // Bit mask of the pointers that drag the content.
    int pointers;

    // The pointer that the content follows, and the start positions of both.
    PointerEvent? leader;
    Vector2 pointerStart;
    Vector2 contentStart;

    /// <summary>Whether any pointer drags the content.</summary>
    public bool IsActive => pointers != 0;

    /// <summary>Begins a drag. The content then follows the new pointer.</summary>
    public void Begin(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        pointers |= GetMask(pointer);
        Follow(pointer, pointer.Position, viewport, content);
    }

    /// <summary>Returns the distance by which a pointer moves the content, or null if the content follows another pointer.</summary>
    public Vector2? GetMovement(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        if (viewport.PixelToLocal(pointer.Position) is not { } position) return null;
        if (pointer != leader && !TryTakeLead(pointer, viewport, content)) return null;
        return contentStart + position - pointerStart - content.AnchoredPosition;
    }

    /// <summary>Ends the drag of a pointer.</summary>
    public void End(PointerEvent pointer)
    {
        // If a pointer did not begin a drag itself, it ends the drags of all pointers.
        bool isDragging = (pointers & GetMask(pointer)) != 0;
        pointers = isDragging ? pointers & ~GetMask(pointer) : 0;
        if (pointer == leader) leader = null;
    }

    /// <summary>Ends the drags of all pointers.</summary>
    public void EndAll() => pointers = 0;

    static int GetMask(PointerEvent pointer) => 1 << pointer.Id;

    // Makes the content follow a pointer, whose movement is measured from the given screen position.
    void Follow(PointerEvent pointer, Vector2 from, UiRect viewport, UiRect content)
    {
        leader = pointer;
        pointerStart = viewport.PixelToLocal(from) ?? default;
        contentStart = content.AnchoredPosition;
    }

    // Lets the content follow another pointer. Returns false if that pointer does not move, or the leading one does.
    bool TryTakeLead(PointerEvent pointer, UiRect viewport, UiRect content)
    {
        bool isLeaderMoving = leader is not null && leader.Delta != Vector2.Zero;
        if (pointer.Delta == Vector2.Zero || isLeaderMoving) return false;
        Follow(pointer, pointer.Position - pointer.Delta, viewport, content);
        return true;
    }
}
