using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>An item that a full list gives away for as long as another one is held over its place.</summary>
sealed class DisplacedItem
{
    readonly UiRect _displacedObject;
    readonly ZeltReorderableList _displacedObjectOriginList, taker;
    readonly int _displacedFromIndex;
    readonly Vector2 size;

    /// <param name="taker">Where the other item comes from. This one goes there in exchange, if it can.</param>
    public DisplacedItem(UiRect item, ZeltReorderableList origin, ZeltReorderableList taker)
    {
        _displacedObject = item;
        _displacedObjectOriginList = origin;
        this.taker = taker;
        _displacedFromIndex = item.Transform.SiblingIndex;
        size = item.Size;
    }

    /// <param name="index">The place that the other item has left.</param>
    /// <param name="otherSize">How large that one was there.</param>
    /// <param name="hasRoom">Whether the taker takes anything at all.</param>
    public void GiveWay(int index, Vector2 otherSize, bool hasRoom)
    {
        var record = Record(taker, index);
        var element = _displacedObject.Object.Get<ZeltReorderableListElement>();
        if (hasRoom && element is { isTransferable: true })
        {
            _displacedObject.Size = otherSize;
            taker.Put(_displacedObject, index);
            Refresh();
            taker.Tell(Happening.DisplacedTo, record);
            taker.Tell(Happening.Added, record);
        }
        else if (element is { isDroppableInSpace: true })
        {
            _displacedObject.Transform.Parent = _displacedObjectOriginList.DraggableArea.Transform;
            _displacedObjectOriginList.Refresh();
            _displacedObject.AnchoredPosition += otherSize / 2;
        }
        else
        {
            _displacedObject.Transform.Parent = null;
            _displacedObjectOriginList.Refresh();
            _displacedObject.Object.IsActive = false;
        }
        _displacedObjectOriginList.Tell(Happening.DisplacedFrom, record);
        taker.Tell(Happening.Removed, record);
    }

    /// <summary>The other item has gone on.</summary>
    public void PutBack()
    {
        bool hadPlace = _displacedObject.Transform.Parent is not null;
        _displacedObject.Size = size;
        _displacedObjectOriginList.Put(_displacedObject, _displacedFromIndex);
        _displacedObject.Object.IsActive = true;
        Refresh();
        var record = Record(_displacedObjectOriginList, _displacedFromIndex);
        if (hadPlace)
        {
            taker.Tell(Happening.DisplacedToReturned, record);
            taker.Tell(Happening.Removed, record);
        }
        _displacedObjectOriginList.Tell(Happening.DisplacedFromReturned, record);
        _displacedObjectOriginList.Tell(Happening.Added, record);
    }

    /// <summary>The other item stays. If nobody has taken this one in, it is gone.</summary>
    public void Settle()
    {
        if (_displacedObject.Transform.Parent is null) _displacedObject.Object.Destroy();
    }

    void Refresh()
    {
        taker.Refresh();
        _displacedObjectOriginList.Refresh();
    }

    ZeltReorderableListEventStruct Record(ZeltReorderableList to, int toIndex) => new()
    {
        DroppedObject = _displacedObject.Object,
        SourceObject = _displacedObject.Object,
        FromList = _displacedObjectOriginList,
        FromIndex = _displacedFromIndex,
        ToList = to,
        ToIndex = toIndex,
    };
}
