using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>
/// Drag operation that moves a list item to another position or to another list. A placeholder shows where the item would be dropped.
/// </summary>
sealed class ItemDrag
{
    // Number of initial placeholder movements that raise no event, because they are caused by the start of the drag.
    const int SilentMoves = 2;

    readonly ZeltReorderableListElement element;
    readonly ZeltReorderableList sourceList;
    readonly UiRect _draggingObject;
    readonly int _fromIndex;
    readonly Vector2 dragOffset;
    readonly Vector2 sizeBeforeDrag;

    UiRect _fakeElement = null!;
    DisplacedItem? displaced;
    ZeltReorderableList? _currentReorderableListRaycasted;
    ZeltReorderableList? lastList;
    int repositionCount;
    int lastIndex = -1;

    /// <summary>Prepares the drag of a list item.</summary>
    /// <param name="dragOffset">Position of the pointer in the item's local space.</param>
    public ItemDrag(ZeltReorderableListElement element, ZeltReorderableList sourceList, Vector2 dragOffset)
    {
        this.element = element;
        this.sourceList = sourceList;
        this.dragOffset = dragOffset;
        sizeBeforeDrag = element.Rect.Size;
        if (sourceList.CloneDraggedObject)
        {
            _draggingObject = element.Object.Copy(element.Transform.Parent).Require<UiRect>();
        }
        else
        {
            _draggingObject = element.Rect;
            _fromIndex = element.Transform.SiblingIndex;
        }
    }

    UiRect Area => sourceList.DraggableArea;

    /// <summary>Whether a listener has cancelled the drag.</summary>
    public bool WasVetoed => !element.isValid;

    /// <summary>
    /// Starts the drag of the list item. Returns false and leaves the item in place if a listener has cancelled the drag.
    /// </summary>
    public bool TryGrab()
    {
        if (!sourceList.CloneDraggedObject)
        {
            sourceList.RaiseRemoved(CreateEvent());
            if (WasVetoed) return false;
        }
        _draggingObject.Transform.Parent = Area.Transform;
        _draggingObject.Transform.MoveToFront();
        sourceList.Refresh();
        _fakeElement = Area.AddChild("Fake");
        ApplySizes();
        sourceList.RaiseGrabbed(CreateEvent());
        return true;
    }

    public void Follow(PointerEvent pointer)
    {
        if (Area.PixelToWorld(pointer.Position) is { } point)
        {
            var item = _draggingObject.Transform;
            item.Position = point - (item.PointToWorld(new(dragOffset, 0)) - item.Position);
        }
        _currentReorderableListRaycasted = DropPosition.FindListAt(pointer.Position);
        if (_currentReorderableListRaycasted is { } list && CanReceiveItem(list))
        {
            if (list == sourceList || element.isTransferable) MovePlaceholderTo(list, pointer.Position);
            return;
        }
        RemovePlaceholder();
    }

    // Takes the placeholder out of all lists. The dragged item gets its own size again.
    void RemovePlaceholder()
    {
        ApplySizes();
        _fakeElement.Transform.SetParent(Area.Transform, keepWorld: false);
        PutDisplacedBack();
    }

    /// <summary>
    /// Drops the dragged list item at the position of the placeholder. If the item is not accepted there, it returns to its original
    /// position.
    /// </summary>
    public void Drop()
    {
        var target = _currentReorderableListRaycasted;
        if (target is not null && _fakeElement.Transform.Parent == target.Content.Transform) DropInto(target);
        else DropOutside(target);
    }

    /// <summary>Cancels the drag, and returns the list item to its original position.</summary>
    public void Cancel()
    {
        element.isValid = true;
        _fakeElement.Object.DestroyNow();
        if (sourceList.CloneDraggedObject) _draggingObject.Object.Destroy();
        else
        {
            Resize(_draggingObject, sizeBeforeDrag);
            sourceList.Insert(_draggingObject, _fromIndex);
            sourceList.Refresh();
            sourceList.RaiseAdded(CreateEvent(sourceList, _fromIndex));
        }
        bool isReturnVetoed = WasVetoed;
        PutDisplacedBack();
        if (isReturnVetoed) throw new InvalidOperationException("Transfer is already Canceled.");
    }

    void DropInto(ZeltReorderableList target)
    {
        var eventData = CreateEvent(target, _fakeElement.Transform.SiblingIndex);
        sourceList.RaiseDropped(eventData);
        bool isAccepted = target == sourceList || element.isTransferable;
        if (WasVetoed || !isAccepted)
        {
            Cancel();
            return;
        }
        ApplySizes();
        // The placeholder is removed first, so that the item gets its index.
        _fakeElement.Object.DestroyNow();
        target.Insert(_draggingObject, eventData.ToIndex);
        // A copy was made from an item that does not block touches during the drag, so the setting must be restored.
        _draggingObject.Object.GetOrAdd<UiGroup>().BlocksTouches = true;
        sourceList.Refresh();
        target.Refresh();
        target.RaiseAdded(eventData);
        displaced?.Finish();
        if (WasVetoed) throw new InvalidOperationException("It's too late to cancel the Transfer! Do so in OnElementDropped!");
    }

    void DropOutside(ZeltReorderableList? listBelow)
    {
        if (element.isDroppableInSpace)
        {
            sourceList.RaiseDropped(CreateEvent());
            _fakeElement.Object.DestroyNow();
        }
        else Cancel();
        if (listBelow is null) return;
        bool hasNoRoom = listBelow.maxItems < 1 || IsFull(listBelow) && !listBelow.IsDisplacable;
        if (hasNoRoom) listBelow.RaiseDroppedWithMaxItems(CreateEvent(listBelow));
    }

    void MovePlaceholderTo(ZeltReorderableList list, Vector2 touch)
    {
        Transform content = list.Content.Transform;
        Transform placeholder = _fakeElement.Transform;
        bool hasRoom = content.Children.Count < list.maxItems;
        if (hasRoom && placeholder.Parent != content) placeholder.SetParent(content, keepWorld: false);
        int targetIndex = DropPosition.FindNearestIndex(list, touch);
        bool hasTargetChanged = list != lastList || targetIndex != lastIndex;
        if (hasTargetChanged) DisplaceIfFull(list, targetIndex);
        lastList = list;
        lastIndex = targetIndex;
        bool isRepositioned = placeholder.Object.IsActive && targetIndex != placeholder.SiblingIndex;
        if (isRepositioned) ReportReposition();
        ApplySizes();
        placeholder.SiblingIndex = targetIndex;
        placeholder.Object.IsActive = true;
    }

    void DisplaceIfFull(ZeltReorderableList list, int index)
    {
        var items = list.Content.Transform.Children;
        if (items.Count == list.maxItems) Displace(list, items[index].Object.Require<UiRect>());
    }

    void ReportReposition()
    {
        repositionCount++;
        if (repositionCount > SilentMoves) sourceList.RaiseRepositioned();
    }

    // Removes an item from a full list, so that the placeholder for the dragged item takes its place.
    void Displace(ZeltReorderableList list, UiRect item)
    {
        if (item == _fakeElement) return;
        var content = list.Content.Transform;
        if (displaced is not null)
        {
            PutDisplacedBack();
            if (content.Children.Count <= list.maxItems) return;
        }
        else
        {
            if (_fakeElement.Transform.Parent == content) return;
            _fakeElement.Transform.SetParent(content, keepWorld: false);
        }
        displaced = new(item, list, sourceList);
        displaced.MoveAway(_fromIndex, sizeBeforeDrag, hasRoom: sourceList.IsDropable && !IsFull(sourceList));
    }

    void PutDisplacedBack()
    {
        displaced?.PutBack();
        displaced = null;
    }

    bool CanReceiveItem(ZeltReorderableList list) =>
        list is { IsDropable: true, maxItems: > 0 } && (!IsFull(list) || list.IsDisplacable);

    // Whether the list has reached its maximum number of items. The placeholder is not counted.
    bool IsFull(ZeltReorderableList list)
    {
        var content = list.Content.Transform;
        bool containsPlaceholder = _fakeElement.Transform.Parent == content;
        int count = content.Children.Count - (containsPlaceholder ? 1 : 0);
        return count >= list.maxItems;
    }

    void ApplySizes()
    {
        var size = GetItemSize(_currentReorderableListRaycasted) ?? sizeBeforeDrag;
        Resize(_draggingObject, size);
        Resize(_fakeElement, size);
    }

    // Returns the size that a dragged item takes above a list, or null if the item keeps its own size.
    static Vector2? GetItemSize(ZeltReorderableList? list)
    {
        if (list is not { IsDropable: true, EqualizeSizesOnDrag: true }) return null;
        if (list.Content.Transform.Children is not [var firstItem, ..]) return null;
        return firstItem.Object.Get<UiRect>()?.Size;
    }

    static void Resize(UiRect rect, Vector2 size)
    {
        rect.Size = size;
        rect.RequestedWidth = size.X;
        rect.RequestedHeight = size.Y;
    }

    ZeltReorderableListEventStruct CreateEvent(ZeltReorderableList? to = null, int toIndex = 0) => new()
    {
        DroppedObject = _draggingObject.Object,
        SourceObject = element.Object,
        IsAClone = sourceList.CloneDraggedObject,
        FromList = sourceList,
        FromIndex = _fromIndex,
        ToList = to,
        ToIndex = toIndex,
    };
}
