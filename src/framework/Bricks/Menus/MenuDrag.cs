namespace Mobbi;

/// <summary>Determines whether a drag scrolls a menu or pulls an item out of it.</summary>
public sealed class MenuDrag
{
    /// <summary>
    /// How far the menu must be scrolled past either end for any drag to pull an item out, as a fraction of the scroll range.
    /// </summary>
    const float MaxOverscroll = .5f;

    /// <summary>Maximum angle between a drag and the pull direction at which an item is pulled out, in degrees.</summary>
    const float MaxPullAngle = 45;

    Vector2 start;
    Vector2 pullDirection;
    bool isScroll;

    /// <summary>Converts a direction in which items are pulled out of a menu to a unit vector.</summary>
    public static Vector2 GetDirection(DragOutController.DragOutDir direction) => direction switch
    {
        DragOutController.DragOutDir.Left => -Vector2.UnitX,
        DragOutController.DragOutDir.Right => Vector2.UnitX,
        DragOutController.DragOutDir.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    /// <summary>Starts to track a drag on a menu.</summary>
    /// <param name="direction">Direction in which items are pulled out.</param>
    public void Begin(PointerEvent pointer, Vector2 direction)
    {
        pullDirection = direction;
        start = pointer.PressPosition;
        isScroll = false;
    }

    /// <summary>Whether the drag pulls an item out of the menu instead of scrolling it.</summary>
    /// <param name="threshold">Length of the drag at which its direction is evaluated, in canvas units.</param>
    public bool ShouldPullOut(PointerEvent pointer, float threshold, UiScrollView menu, UiRoot? root)
    {
        var offset = pointer.Position - start;
        float distance = offset.Length() * (root?.ReferenceSize?.Y ?? Screen.Height) / Screen.Height;
        if (!isScroll && distance > threshold)
        {
            float angle = AngleBetween(offset, pullDirection);
            bool isPull = angle < MaxPullAngle;
            if (isPull) return true;
            isScroll = angle is > MaxPullAngle and < 180 - MaxPullAngle;
        }
        bool isPastEnd = menu.ScrollFraction.X is < -MaxOverscroll or > 1 + MaxOverscroll;
        return isPastEnd;
    }

    static float AngleBetween(Vector2 first, Vector2 second)
    {
        float lengths = first.Length() * second.Length();
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(first, second) / lengths, -1, 1)));
    }
}
