using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>List item that is being dragged. Remembers its original list and index.</summary>
/// <param name="element">List item that the user has grabbed.</param>
/// <param name="rect">The grabbed item itself, or a copy of it if the original stays in the list.</param>
/// <param name="dragOffset">Position of the pointer in the item's local space.</param>
sealed class DraggedItem(ZeltReorderableListElement element, ZeltReorderableList sourceList, UiRect rect, Vector2 dragOffset)
{
    public UiRect Rect => rect;

    /// <summary>Whether the dragged item is a copy, while the original stays in its list.</summary>
    public bool IsClone { get; } = rect != element.Rect;

    /// <summary>Index of the item in its list before the drag. Always 0 for a copy.</summary>
    public int OriginalIndex { get; } = rect == element.Rect ? element.Transform.SiblingIndex : 0;

    public Vector2 OriginalSize { get; } = element.Rect.Size;

    /// <summary>Whether the dragged item can be dropped outside all lists.</summary>
    public bool IsDroppableInSpace => element.isDroppableInSpace;

    /// <summary>Whether an event handler has requested to cancel the drag.</summary>
    public bool IsCancelRequested => !element.isValid;

    /// <summary>Clears a request to cancel the drag, so that the item can return to its list.</summary>
    public void ClearCancelRequest() => element.isValid = true;

    /// <summary>
    /// Whether the dragged item can be dropped into a list. Always true for its original list; other lists require a transferable item.
    /// </summary>
    public bool CanMoveTo(ZeltReorderableList list) => list == sourceList || element.isTransferable;

    /// <summary>Moves the dragged item with the pointer, keeping the point where it was grabbed under the pointer.</summary>
    /// <param name="pointerPosition">Screen position of the pointer, in pixels.</param>
    public void MoveTo(Vector2 pointerPosition)
    {
        if (sourceList.DraggableArea.PixelToWorld(pointerPosition) is not { } point) return;
        var item = rect.Transform;
        item.Position = point - (item.PointToWorld(new(dragOffset, 0)) - item.Position);
    }

    /// <summary>Creates the event data for the current state of the drag.</summary>
    /// <param name="toList">List into which the item is dropped, or null.</param>
    public ZeltReorderableListEventStruct CreateEvent(ZeltReorderableList? toList = null, int toIndex = 0) => new()
    {
        DroppedObject = rect.Object,
        SourceObject = element.Object,
        IsAClone = IsClone,
        FromList = sourceList,
        FromIndex = OriginalIndex,
        ToList = toList,
        ToIndex = toIndex,
    };
}
