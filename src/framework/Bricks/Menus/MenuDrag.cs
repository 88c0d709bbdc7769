namespace Mobbi;

/// <summary>Gesture recogniser that tells whether a drag scrolls a menu or pulls an item out of it.</summary>
public sealed class MenuDrag
{
    /// <summary>Overscroll beyond which any drag pulls an item out of the menu, as a fraction of the scroll range.</summary>
    const float MaxOverscroll = .5f;

    /// <summary>
    /// Minimum of this overscroll, as a fraction of the visible width. Without it, every swipe would pull an item out of a menu with a
    /// short scroll range.
    /// </summary>
    const float MinPullOverscroll = .3f;

    /// <summary>Maximum angle between the drag and the pull direction for pulling out an item, in degrees.</summary>
    const float MaxPullAngle = 45;

    Vector2 start;
    Vector2 pullDirection;
    Gesture gesture;

    enum Gesture
    {
        Undecided,
        Scroll,
        Pull,
    }

    /// <summary>Converts the direction for pulling items out of a menu to a unit vector.</summary>
    public static Vector2 GetDirection(DragOutController.DragOutDir direction) => direction switch
    {
        DragOutController.DragOutDir.Left => -Vector2.UnitX,
        DragOutController.DragOutDir.Right => Vector2.UnitX,
        DragOutController.DragOutDir.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    /// <summary>Starts tracking a drag on a menu.</summary>
    /// <param name="direction">Drag direction that pulls items out of the menu.</param>
    public void Begin(PointerEvent pointer, Vector2 direction)
    {
        pullDirection = direction;
        start = pointer.PressPosition;
        gesture = Gesture.Undecided;
    }

    /// <summary>
    /// Updates the gesture from the pointer's current position: scrolling the menu or pulling out an item. Once the menu scrolls, the
    /// gesture no longer changes.
    /// </summary>
    /// <param name="threshold">Drag distance after which the drag direction counts, in canvas units.</param>
    public void Update(PointerEvent pointer, float threshold, UiRoot? root)
    {
        if (gesture == Gesture.Scroll) return;
        var offset = pointer.Position - start;
        float canvasHeight = root?.ReferenceSize?.Y ?? Screen.Height;
        float distance = offset.Length() * canvasHeight / Screen.Height;
        gesture = distance > threshold ? GetGesture(AngleBetween(offset, pullDirection)) : Gesture.Undecided;
    }

    /// <summary>Ends the drag, and clicks the pressed menu item if the finger has only slipped during a tap.</summary>
    public void End(PointerEvent pointer, Component? item)
    {
        bool isTap = gesture == Gesture.Undecided && pointer.MayBeTap;
        if (!isTap || item.AliveOrNull() is not { } tapped) return;
        pointer.IsDragging = false;
        Pointers.Send<IPointerClick>(tapped.Object, pointer, static (listener, pointer) => listener.OnPointerClick(pointer));
    }

    /// <summary>Whether the drag pulls an item out of the menu instead of scrolling it.</summary>
    public bool PullsItemOutOf(UiScrollView menu) => gesture == Gesture.Pull || IsFarPastEnd(menu);

    static bool IsFarPastEnd(UiScrollView menu)
    {
        if (menu.Content.AliveOrNull() is not { } content) return false;
        float visibleWidth = menu.Viewport.Width;
        float scrollRange = content.Width - visibleWidth;
        float overscroll = scrollRange * MathF.Max(-menu.ScrollFraction.X, menu.ScrollFraction.X - 1);
        return overscroll > MathF.Max(MaxOverscroll * scrollRange, MinPullOverscroll * visibleWidth);
    }

    // Returns the gesture for the angle between a drag and the pull direction, in degrees. A drag in the opposite direction is undecided.
    static Gesture GetGesture(float angle)
    {
        if (angle < MaxPullAngle) return Gesture.Pull;
        return angle is > MaxPullAngle and < 180 - MaxPullAngle ? Gesture.Scroll : Gesture.Undecided;
    }

    static float AngleBetween(Vector2 first, Vector2 second)
    {
        const float MinLengthProduct = 1e-15f;
        float lengthProduct = first.Length() * second.Length();
        if (lengthProduct < MinLengthProduct) return 0;
        float cosine = Math.Clamp(Vector2.Dot(first, second) / lengthProduct, -1, 1);
        return float.RadiansToDegrees(MathF.Acos(cosine));
    }
}
