namespace Toybox;

/// <summary>
/// Drag of a scroll view's content by one or more pointers. The content follows one of them, until that pointer rests while another one
/// moves.
/// </summary>
sealed class ScrollDrag
{
    // Bit mask of the pointers that drag the content.
    int pointers;

    // The pointer that the content follows, and the start positions of both.
    PointerEvent? leader;
    Vector2 pointerStart;
    Vector2 contentStart;

    public bool IsActive => pointers != 0;

    public void Begin(PointerEvent pointer, UiScrollView view)
    {
        pointers |= GetMask(pointer);
        Follow(pointer, pointer.Position, view);
    }

    /// <summary>Returns the movement by which the content follows a pointer, or null if it follows another one.</summary>
    public Vector2? GetMovement(PointerEvent pointer, UiScrollView view)
    {
        if (view.Viewport.PixelToLocal(pointer.Position) is not { } position) return null;
        if (pointer != leader && !TryTakeLead(pointer, view)) return null;
        return contentStart + position - pointerStart - view.Content!.AnchoredPosition;
    }

    public void End(PointerEvent pointer)
    {
        // If a pointer did not begin a drag itself, it ends the drags of all pointers.
        bool isDragging = (pointers & GetMask(pointer)) != 0;
        pointers = isDragging ? pointers & ~GetMask(pointer) : 0;
        if (pointer == leader) leader = null;
    }

    public void EndAll() => pointers = 0;

    static int GetMask(PointerEvent pointer) => 1 << pointer.Id;

    // The movement of the pointer is measured from the given screen position.
    void Follow(PointerEvent pointer, Vector2 from, UiScrollView view)
    {
        leader = pointer;
        pointerStart = view.Viewport.PixelToLocal(from) ?? default;
        contentStart = view.Content!.AnchoredPosition;
    }

    // Lets the content follow another pointer. Returns false if that pointer does not move, or the leading one does.
    bool TryTakeLead(PointerEvent pointer, UiScrollView view)
    {
        bool isLeaderMoving = leader is not null && leader.Delta != Vector2.Zero;
        if (pointer.Delta == Vector2.Zero || isLeaderMoving) return false;
        Follow(pointer, pointer.Position - pointer.Delta, view);
        return true;
    }
}
