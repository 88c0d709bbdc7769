namespace Mobbi;

/// <summary>
/// Determines whether a drag scrolls a menu or pulls an item, such as a brick or sticker, out of it. The newly spawned item then takes over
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

    /// <summary>Area of the menu. Dragging an item beyond this area always pulls it out.</summary>
    public UiRect menuWrapperRect = null!;

    /// <summary>
    /// Drag distance after which the drag direction decides between scrolling the menu and pulling out an item, in canvas units.
    /// </summary>
    public float dragTreshold = 50;

    /// <summary>Drag direction that pulls items out of the menu, perpendicular to the scroll direction.</summary>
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

    /// <summary>Pulls the pressed item out of the menu. The pointer goes on to drag the new object, and the menu stops scrolling.</summary>
    public void TappedItemDragOut(PointerEvent pointer)
    {
        tappedDragOutElement.AliveOrNull()?.DragOut(pointer);
        scrollRect.Velocity = default;
        scrollRect.OnDragEnd(pointer);
    }

    public void OnEndDrag(PointerEvent pointer) => drag.End(pointer, tappedDragOutElement as Component);
}
