namespace Quillmark.UI.Extensions;

/// <summary>
/// Drag operation that reorders a list item or moves it to another list. A placeholder shows where the item would be dropped.
/// </summary>
sealed class ItemDrag : IElementDrag
{
    // Number of initial placeholder movements that raise no event, because they are caused by the start of the drag.
    const int UnreportedRepositionCount = 2;

    readonly ZeltReorderableList sourceList;
    readonly DraggedItem item;
    readonly DropPlaceholder placeholder;
    readonly ItemExchange exchange;

    // List below the pointer, or null.
    ZeltReorderableList? listBelow;

    // List and index at which the item would currently be dropped. Null if the list below the pointer cannot receive the item.
    (ZeltReorderableList List, int Index)? dropTarget;

    int repositionCount;

    ItemDrag(ZeltReorderableList sourceList, DraggedItem item)
    {
        this.sourceList = sourceList;
        this.item = item;
        placeholder = new(sourceList.DraggableArea);
        exchange = new(item, sourceList, placeholder);
    }

    /// <summary>Whether an event handler has requested to cancel the drag.</summary>
    public bool IsCancelRequested => item.IsCancelRequested;

    /// <summary>
    /// Starts dragging a list item. Returns null and leaves the item in place if an event handler cancels its removal from the list.
    /// </summary>
    /// <param name="dragOffset">Position of the pointer in the item's local space.</param>
    public static ItemDrag? TryBegin(ZeltReorderableListElement element, ZeltReorderableList sourceList, Vector2 dragOffset)
    {
        var rect = sourceList.CloneDraggedObject ? element.Object.Copy(element.Transform.Parent).Require<UiRect>() : element.Rect;
        var item = new DraggedItem(element, sourceList, rect, dragOffset);
        if (!item.IsClone)
        {
            sourceList.RaiseRemoved(item.CreateEvent());
            if (item.IsCancelRequested) return null;
        }
        rect.Transform.Parent = sourceList.DraggableArea.Transform;
        rect.Transform.MoveToFront();
        sourceList.Refresh();
        var drag = new ItemDrag(sourceList, item);
        drag.ResizeForListBelow();
        sourceList.RaiseGrabbed(item.CreateEvent());
        return drag;
    }

    /// <summary>Moves the dragged item with the pointer, and the placeholder to the nearest position in the list below.</summary>
    public void Follow(PointerEvent pointer)
    {
        item.MoveTo(pointer.Position);
        listBelow = DropPosition.FindListAt(pointer.Position);
        if (listBelow is not { } list || !CanReceiveItem(list)) RemovePlaceholder();
        else if (item.CanMoveTo(list)) MovePlaceholderTo(list, pointer.Position);
    }

    bool CanReceiveItem(ZeltReorderableList list) => list.IsDropable && HasRoom(list);

    // Whether the list has room for the dragged item, possibly in place of another item.
    bool HasRoom(ZeltReorderableList list) => list.maxItems > 0 && (placeholder.FitsInto(list) || list.IsDisplacable);

    void MovePlaceholderTo(ZeltReorderableList list, Vector2 pointerPosition)
    {
        bool hasFreePlace = list.Items.Count < list.maxItems;
        if (hasFreePlace) placeholder.AddTo(list);
        int index = DropPosition.FindNearestIndex(list, pointerPosition);
        if (dropTarget != (list, index)) exchange.MakeRoomAt(index, list);
        dropTarget = (list, index);
        if (index != placeholder.Index) ReportReposition();
        ResizeForListBelow();
        placeholder.Index = index;
    }

    void ReportReposition()
    {
        repositionCount++;
        if (repositionCount > UnreportedRepositionCount) sourceList.RaiseRepositioned();
    }

    void RemovePlaceholder()
    {
        dropTarget = null;
        ResizeForListBelow();
        placeholder.RemoveFromList();
        exchange.Revert();
    }

    /// <summary>
    /// Drops the dragged item at the placeholder, or outside all lists if that is allowed. Otherwise, the item returns to its original
    /// position.
    /// </summary>
    public void End()
    {
        if (listBelow is not null && placeholder.IsIn(listBelow)) DropInto(listBelow);
        else DropOutside();
    }

    void DropInto(ZeltReorderableList target)
    {
        var eventData = item.CreateEvent(target, placeholder.Index);
        sourceList.RaiseDropped(eventData);
        if (IsCancelRequested || !item.CanMoveTo(target))
        {
            Cancel();
            return;
        }
        ResizeForListBelow();
        // The placeholder is removed first, so that the item takes its index.
        placeholder.Destroy();
        target.Insert(item.Rect, eventData.ToIndex);
        // A copy was made from an item that does not block touches during the drag, so the setting must be restored.
        item.Rect.Object.GetOrAdd<UiGroup>().BlocksTouches = true;
        sourceList.Refresh();
        target.Refresh();
        target.RaiseAdded(eventData);
        exchange.Finish();
        if (IsCancelRequested) throw new InvalidOperationException("It's too late to cancel the Transfer! Do so in OnElementDropped!");
    }

    void DropOutside()
    {
        if (item.IsDroppableInSpace)
        {
            sourceList.RaiseDropped(item.CreateEvent());
            placeholder.Destroy();
        }
        else Cancel();
        if (listBelow is not null && !HasRoom(listBelow)) listBelow.RaiseDroppedWithMaxItems(item.CreateEvent(listBelow));
    }

    /// <summary>Cancels the drag and returns the item to its original position.</summary>
    public void Cancel()
    {
        item.ClearCancelRequest();
        placeholder.Destroy();
        if (item.IsClone) item.Rect.Object.Destroy();
        else ReturnToSourceList();
        bool isReturnCancelled = IsCancelRequested;
        exchange.Revert();
        if (isReturnCancelled) throw new InvalidOperationException("Transfer is already Canceled.");
    }

    void ReturnToSourceList()
    {
        Resize(item.Rect, item.OriginalSize);
        sourceList.Insert(item.Rect, item.OriginalIndex);
        sourceList.Refresh();
        sourceList.RaiseAdded(item.CreateEvent(sourceList, item.OriginalIndex));
    }

    void ResizeForListBelow()
    {
        var size = GetItemSize(listBelow) ?? item.OriginalSize;
        Resize(item.Rect, size);
        Resize(placeholder.Rect, size);
    }

    // Returns the size that a dragged item takes above a list, or null if the item keeps its own size.
    static Vector2? GetItemSize(ZeltReorderableList? list)
    {
        if (list is not { IsDropable: true, EqualizeSizesOnDrag: true }) return null;
        if (list.Items is not [var firstItem, ..]) return null;
        return firstItem.Object.Get<UiRect>()?.Size;
    }

    static void Resize(UiRect rect, Vector2 size)
    {
        rect.Size = size;
        rect.RequestedWidth = size.X;
        rect.RequestedHeight = size.Y;
    }
}
