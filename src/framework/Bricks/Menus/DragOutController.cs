namespace Mobbi;

/// <summary>
/// Tells a drag that scrolls a menu of bricks from one that pulls a brick out of it, and hands that finger on to the new brick.
/// </summary>
public class DragOutController : Component
{
    public enum DragOutDir
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    /// <summary>So far beyond its ends, in lengths of what is hidden, the menu gives out a brick whichever way it is dragged.</summary>
    const float Overstretched = .5f;

    public MultiEventMultiTouchScrollRect? scrollRect;

    /// <summary>A finger that leaves it takes a brick along.</summary>
    public UiRect? menuWrapperRect;

    /// <summary>The distance at which it is clear what a drag is, in units of the user interface's reference size.</summary>
    public float dragTreshold = 50;

    /// <summary>The way out of the menu, across the way in which it scrolls.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    Vector2 initInputPos, dragOutDirVector = -Vector2.UnitY;
    BrickUIElement? tappedDragOutElement;
    bool scrollDragInited;

    /// <summary>Units of the user interface for a pixel.</summary>
    float CanvasToScreenRatio => (scrollRect!.View.Root?.ReferenceSize?.Y ?? Screen.Height) / Screen.Height;

    public void OnBeginDrag(PointerEvent finger)
    {
        tappedDragOutElement = finger.Hovered.Select(static thing => thing.Get<BrickUIElement>()).FirstOrDefault(static item => item is not null);
        (scrollDragInited, initInputPos) = (false, finger.Position);
        dragOutDirVector = dragOutDir switch
        {
            DragOutDir.Left => -Vector2.UnitX,
            DragOutDir.Right => Vector2.UnitX,
            DragOutDir.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
    }

    public void OnDrag(PointerEvent finger)
    {
        if (!tappedDragOutElement.IsAlive()) return;
        if (!scrollDragInited)
        {
            var way = finger.Position - initInputPos;
            if (way.Length() * CanvasToScreenRatio > dragTreshold)
            {
                float angle = AngleBetween(way, dragOutDirVector);
                if (angle < 45)
                {
                    TappedItemDragOut(finger);
                    return;
                }
                scrollDragInited = angle is > 45 and < 135;
            }
        }
        var inScreen = Vector2.Clamp(finger.Position, Vector2.One, Screen.Size - Vector2.One);
        if (!menuWrapperRect!.Contains(inScreen) || scrollRect!.Position.X is < -Overstretched or > 1 + Overstretched) TappedItemDragOut(finger);
    }

    /// <summary>From now on the finger drags the brick, and the menu comes to rest.</summary>
    public void TappedItemDragOut(PointerEvent finger)
    {
        tappedDragOutElement!.ItemDragOut(finger);
        scrollRect!.Velocity = default;
        scrollRect.OnDragEnd(finger);
    }

    public void OnEndDrag(PointerEvent finger) { }

    protected override void OnStarted()
    {
        scrollRect!.onBeginDrag += OnBeginDrag;
        scrollRect.onDrag += OnDrag;
        scrollRect.onEndDrag += OnEndDrag;
    }

    internal static float AngleBetween(Vector2 one, Vector2 other)
    {
        float lengths = one.Length() * other.Length();
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(one, other) / lengths, -1, 1)));
    }
}
