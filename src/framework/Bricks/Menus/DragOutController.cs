namespace Mobbi;

/// <summary>
/// Determines whether a drag scrolls a menu or pulls a brick or sticker out of it, and passes the drag to the new object.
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

    /// <summary>The area of the menu. A drag that leaves it always pulls an item out.</summary>
    public UiRect menuWrapperRect = null!;

    /// <summary>Minimum distance at which the direction of a drag is evaluated, in units of the UI reference size.</summary>
    public float dragTreshold = 50;

    /// <summary>Direction in which items are dragged out. It is perpendicular to the scroll direction.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    readonly MenuDrag drag = new();
    IDragSource? tappedDragOutElement;

    public void OnBeginDrag(PointerEvent pointer)
    {
        // The pressed item is used because a fast pointer may already have left it.
        tappedDragOutElement = pointer.Pressed?.Get<IDragSource>();
        drag.Begin(pointer, MenuDrag.GetDirection(dragOutDir));
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!tappedDragOutElement.IsAlive()) return;
        var screenPosition = Vector2.Clamp(pointer.Position, Vector2.One, Screen.Size - Vector2.One);
        if (drag.PullsOut(pointer, dragTreshold, scrollRect, scrollRect.Viewport.Root) || !menuWrapperRect.Contains(screenPosition))
            TappedItemDragOut(pointer);
    }

    /// <summary>Pulls the pressed item out. The pointer continues to drag the new object, and the menu stops scrolling.</summary>
    public void TappedItemDragOut(PointerEvent pointer)
    {
        tappedDragOutElement.AliveOrNull()?.DragOut(pointer);
        scrollRect.Velocity = default;
        scrollRect.OnDragEnd(pointer);
    }

    public void OnEndDrag(PointerEvent pointer) { }

    protected override void OnStarted()
    {
        scrollRect.onBeginDrag += OnBeginDrag;
        scrollRect.onDrag += OnDrag;
        scrollRect.onEndDrag += OnEndDrag;
        BrickBuilding.Instance.AliveOrNull()?.menus.Add(menuWrapperRect);
    }
}
