using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

// A full list gives one of its items away while another one is held over it.
public partial class ZeltReorderableListElement
{
    UiRect? _displacedObject;
    Vector2 displacedSize;
    int _displacedFromIndex = -1;
    ZeltReorderableList? _displacedObjectOriginList;

    void Displace(ZeltReorderableList list, int index)
    {
        var content = list.Content.Transform;
        var child = content.Children[index].Object.Get<UiRect>()!;
        if (child == _fakeElement) return;
        if (_displacedObject is not null)
        {
            PutDisplacedBack();
            if (content.Children.Count > list.maxItems) Displace(list, child);
        }
        else if (_fakeElement!.Transform.Parent != content)
        {
            _fakeElement.Transform.Hang(content, keepWorld: false);
            Displace(list, child);
        }
    }

    void Displace(ZeltReorderableList list, UiRect child)
    {
        var own = _reorderableList!;
        (_displacedObject, displacedSize, _displacedFromIndex, _displacedObjectOriginList) =
            (child, child.Size, child.Transform.SiblingIndex, list);
        var element = child.Object.Get<ZeltReorderableListElement>();
        var record = DisplacedRecord(own, _fromIndex);
        if (own.IsDropable && CountOf(own) < own.maxItems && element is { isTransferable: true })
        {
            child.Size = sizeBeforeDrag;
            Place(child, own, _fromIndex);
            own.Refresh();
            list.Refresh();
            own.Tell(Happening.DisplacedTo, record);
            own.Tell(Happening.Added, record);
        }
        else if (element is { isDroppableInSpace: true })
        {
            child.Transform.Parent = list.DraggableArea!.Transform;
            list.Refresh();
            child.AnchoredPosition += sizeBeforeDrag / 2;
        }
        else
        {
            child.Transform.Parent = null;
            list.Refresh();
            child.Object.IsActive = false;
        }
        list.Tell(Happening.DisplacedFrom, record);
        own.Tell(Happening.Removed, record);
    }

    void PutDisplacedBack()
    {
        if (_displacedObject is not { } child) return;
        var (own, origin, record) =
            (_reorderableList!, _displacedObjectOriginList!, DisplacedRecord(_displacedObjectOriginList!, _displacedFromIndex));
        bool hadPlace = child.Transform.Parent is not null;
        child.Size = displacedSize;
        Place(child, origin, _displacedFromIndex);
        child.Object.IsActive = true;
        own.Refresh();
        origin.Refresh();
        ForgetDisplaced();
        if (hadPlace)
        {
            own.Tell(Happening.DisplacedToReturned, record);
            own.Tell(Happening.Removed, record);
        }
        origin.Tell(Happening.DisplacedFromReturned, record);
        origin.Tell(Happening.Added, record);
    }

    // Nobody has taken it in.
    void FinishDisplacement()
    {
        if (_displacedObject is { Transform.Parent: null } lost) lost.Object.Destroy();
        ForgetDisplaced();
    }

    void ForgetDisplaced() => (_displacedObject, _displacedFromIndex, _displacedObjectOriginList) = (null, -1, null);

    ZeltReorderableListEventStruct DisplacedRecord(ZeltReorderableList to, int toIndex) => new()
    {
        DroppedObject = _displacedObject!.Object, SourceObject = _displacedObject.Object, FromList = _displacedObjectOriginList,
        FromIndex = _displacedFromIndex, ToList = to, ToIndex = toIndex,
    };
}
