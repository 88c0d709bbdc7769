using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>
/// List item that is displaced from a full list to make room for the dragged item. It returns to its position if the dragged item moves on.
/// </summary>
sealed class DisplacedItem
{
    readonly UiRect _displacedObject;
    readonly ZeltReorderableList _displacedObjectOriginList;
    readonly ZeltReorderableList draggedItemList;
    readonly int _displacedFromIndex;
    readonly Vector2 originalSize;

    /// <summary>Stores the original position of the displaced item.</summary>
    /// <param name="draggedItemList">List from which the dragged item comes. If possible, the displaced item moves there in
    /// exchange.</param>
    public DisplacedItem(UiRect item, ZeltReorderableList origin, ZeltReorderableList draggedItemList)
    {
        _displacedObject = item;
        _displacedObjectOriginList = origin;
        this.draggedItemList = draggedItemList;
        _displacedFromIndex = item.Transform.SiblingIndex;
        originalSize = item.Size;
    }

    /// <summary>
    /// Removes the displaced item from its list. The item moves to the other list if that has room. Otherwise, it stays beside the lists if
    /// it can be dropped there, or else disappears.
    /// </summary>
    /// <param name="index">Index for the item in the other list.</param>
    /// <param name="draggedSize">Size for the item in the other list.</param>
    /// <param name="hasRoom">Whether the other list has room for another item.</param>
    public void MoveAway(int index, Vector2 draggedSize, bool hasRoom)
    {
        var eventData = CreateEvent(draggedItemList, index);
        var element = _displacedObject.Object.Get<ZeltReorderableListElement>();
        if (hasRoom && element is { isTransferable: true }) MoveToDraggedItemList();
        else if (element is { isDroppableInSpace: true }) DropIntoSpace(offset: draggedSize / 2);
        else Hide();
        _displacedObjectOriginList.RaiseDisplacedFrom(eventData);
        draggedItemList.RaiseRemoved(eventData);

        void MoveToDraggedItemList()
        {
            _displacedObject.Size = draggedSize;
            draggedItemList.Insert(_displacedObject, index);
            Refresh();
            draggedItemList.RaiseDisplacedTo(eventData);
            draggedItemList.RaiseAdded(eventData);
        }
    }

    void DropIntoSpace(Vector2 offset)
    {
        _displacedObject.Transform.Parent = _displacedObjectOriginList.DraggableArea.Transform;
        _displacedObjectOriginList.Refresh();
        _displacedObject.AnchoredPosition += offset;
    }

    void Hide()
    {
        _displacedObject.Transform.Parent = null;
        _displacedObjectOriginList.Refresh();
        _displacedObject.Object.IsActive = false;
    }

    /// <summary>Returns the displaced item to its original position. Called when the dragged item has moved on.</summary>
    public void PutBack()
    {
        bool wasVisible = _displacedObject.Transform.Parent is not null;
        _displacedObject.Size = originalSize;
        _displacedObjectOriginList.Insert(_displacedObject, _displacedFromIndex);
        _displacedObject.Object.IsActive = true;
        Refresh();
        var eventData = CreateEvent(_displacedObjectOriginList, _displacedFromIndex);
        if (wasVisible)
        {
            draggedItemList.RaiseDisplacedToReturned(eventData);
            draggedItemList.RaiseRemoved(eventData);
        }
        _displacedObjectOriginList.RaiseDisplacedFromReturned(eventData);
        _displacedObjectOriginList.RaiseAdded(eventData);
    }

    /// <summary>
    /// Leaves the displaced item at its new position after the drop. Destroys an item for which no free position was found.
    /// </summary>
    public void Finish()
    {
        if (_displacedObject.Transform.Parent is null) _displacedObject.Object.Destroy();
    }

    void Refresh()
    {
        draggedItemList.Refresh();
        _displacedObjectOriginList.Refresh();
    }

    ZeltReorderableListEventStruct CreateEvent(ZeltReorderableList toList, int toIndex) => new()
    {
        DroppedObject = _displacedObject.Object,
        SourceObject = _displacedObject.Object,
        FromList = _displacedObjectOriginList,
        FromIndex = _displacedFromIndex,
        ToList = toList,
        ToIndex = toIndex,
    };
}
