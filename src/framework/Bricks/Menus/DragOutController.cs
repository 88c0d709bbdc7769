namespace Mobbi;

/// <summary>
/// Determines whether a drag scrolls a menu or pulls a brick or sticker out of it. In the latter case, the newly created object takes over
/// the drag.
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

    /// <summary>Area of the menu. A drag that leaves this area always pulls an item out.</summary>
    public UiRect menuWrapperRect = null!;

    /// <summary>
    /// Length of a drag, in canvas units, at which its direction decides between scrolling the menu and pulling out an item.
    /// </summary>
    public float dragTreshold = 50;

    /// <summary>Direction in which items are pulled out of the menu, perpendicular to the scroll direction.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    readonly MenuDrag drag = new();
    IDragSource? tappedDragOutElement;

    protected override void OnStarted()
    {
        scrollRect.onBeginDrag += OnBeginDrag;
        scrollRect.onDrag += OnDrag;
        scrollRect.onEndDrag += OnEndDrag;
        BrickBuilding.Instance.AliveOrNull()?.menus.Add(menuWrapperRect);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        // The pointer may already have left the item on which it was pressed.
        tappedDragOutElement = pointer.Pressed?.Get<IDragSource>();
        drag.Begin(pointer, MenuDrag.GetDirection(dragOutDir));
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!tappedDragOutElement.IsAlive()) return;
        var screenPosition = Vector2.Clamp(pointer.Position, Vector2.One, Screen.Size - Vector2.One);
        drag.Update(pointer, dragTreshold, scrollRect.Viewport.Root);
        bool hasLeftMenu = !menuWrapperRect.Contains(screenPosition);
        if (hasLeftMenu || drag.PullsItemOutOf(scrollRect)) TappedItemDragOut(pointer);
    }

    /// <summary>
    /// Pulls out the item on which the pointer was pressed. The pointer continues to drag the new object, while the menu stops scrolling.
    /// </summary>
    public void TappedItemDragOut(PointerEvent pointer)
    {
        tappedDragOutElement.AliveOrNull()?.DragOut(pointer);
        scrollRect.Velocity = default;
        scrollRect.OnDragEnd(pointer);
    }

    public void OnEndDrag(PointerEvent pointer) { }
}
