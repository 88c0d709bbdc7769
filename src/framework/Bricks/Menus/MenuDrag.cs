namespace Mobbi;

/// <summary>Tells a drag that scrolls a menu from one that pulls something out of it.</summary>
public sealed class MenuDrag
{
    /// <summary>How far beyond its ends, in lengths of what is hidden, a menu gives something out whichever way it is dragged.</summary>
    const float MaxOverscroll = .5f;

    Vector2 start;
    Vector2 pullDirection;
    bool isScroll;

    public static Vector2 DirectionOf(DragOutController.DragOutDir way) => way switch
    {
        DragOutController.DragOutDir.Left => -Vector2.UnitX,
        DragOutController.DragOutDir.Right => Vector2.UnitX,
        DragOutController.DragOutDir.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    public void Begin(PointerEvent pointer, Vector2 wayOut)
    {
        this.pullDirection = wayOut;
        start = pointer.PressPosition;
        isScroll = false;
    }

    /// <param name="threshold">The distance at which it is clear what a drag is, in units of the reference size of the user
    /// interface.</param>
    public bool PullsOut(PointerEvent pointer, float threshold, UiScrollView menu, UiRoot? root)
    {
        var offset = pointer.Position - start;
        if (!isScroll && offset.Length() * (root?.ReferenceSize?.Y ?? Screen.Height) / Screen.Height > threshold)
        {
            float angle = AngleBetween(offset, pullDirection);
            if (angle < 45) return true;
            isScroll = angle is > 45 and < 135;
        }
        return menu.Position.X is < -MaxOverscroll or > 1 + MaxOverscroll;
    }

    static float AngleBetween(Vector2 one, Vector2 other)
    {
        float lengths = one.Length() * other.Length();
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(one, other) / lengths, -1, 1)));
    }
}
