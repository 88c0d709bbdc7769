namespace Mobbi;

/// <summary>
/// Tells a drag that scrolls a menu from one that pulls a brick or a sticker out of it, and hands that finger on to what was pulled out.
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

    public MultiEventMultiTouchScrollRect scrollRect = null!;

    /// <summary>A finger that leaves it takes an item along.</summary>
    public UiRect menuWrapperRect = null!;

    /// <summary>The distance at which it is clear what a drag is, in units of the user interface's reference size.</summary>
    public float dragTreshold = 50;

    /// <summary>The way out of the menu, across the way in which it scrolls.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    readonly MenuDrag drag = new();
    IDragSource? tappedDragOutElement;

    public void OnBeginDrag(PointerEvent pointer)
    {
        // A quick finger has left by now what it came down on.
        tappedDragOutElement = pointer.Pressed?.Get<IDragSource>();
        drag.Begin(pointer, MenuDrag.DirectionOf(dragOutDir));
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!tappedDragOutElement.IsAlive()) return;
        var inScreen = Vector2.Clamp(pointer.Position, Vector2.One, Screen.Size - Vector2.One);
        if (drag.PullsOut(pointer, dragTreshold, scrollRect, scrollRect.Viewport.Root) || !menuWrapperRect.Contains(inScreen))
            TappedItemDragOut(pointer);
    }

    /// <summary>From now on the finger drags what it has pulled out, and the menu comes to rest.</summary>
    public void TappedItemDragOut(PointerEvent pointer)
    {
        tappedDragOutElement.OrNull()?.DragOut(pointer);
        scrollRect.Velocity = default;
        scrollRect.OnDragEnd(pointer);
    }

    public void OnEndDrag(PointerEvent pointer) { }

    protected override void OnStarted()
    {
        scrollRect.onBeginDrag += OnBeginDrag;
        scrollRect.onDrag += OnDrag;
        scrollRect.onEndDrag += OnEndDrag;
        BrickBuilding.Instance.OrNull()?.menus.Add(menuWrapperRect);
    }
}
