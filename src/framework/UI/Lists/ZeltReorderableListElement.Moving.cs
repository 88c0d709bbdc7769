using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

// How an item is taken to another place. An empty one keeps the place where it would go.
public partial class ZeltReorderableListElement
{
    // The first changes of place come with the grab itself.
    const int QuietMoves = 2;

    Vector2 dragOffset, sizeBeforeDrag;
    int _fromIndex, repositionCount, lastIndex;
    UiRect? _draggingObject, _fakeElement;
    ZeltReorderableList? _currentReorderableListRaycasted, lastList;

    void Grab()
    {
        Group.BlocksTouches = false;
        isValid = true;
        if (_reorderableList is not { IsDraggable: true } list || !isGrabbable) return;
        (repositionCount, lastList, lastIndex) = (0, null, -1);
        if (list.CloneDraggedObject) _draggingObject = Object.Copy(Transform.Parent).Get<UiRect>();
        else
        {
            (_draggingObject, _fromIndex, _displacedFromIndex) = (Rect, Transform.SiblingIndex, -1);
            list.Tell(Happening.Removed, Record());
            if (!isValid)
            {
                _draggingObject = null;
                return;
            }
        }
        sizeBeforeDrag = Rect.Size;
        _draggingObject!.Transform.Parent = list.DraggableArea!.Transform;
        _draggingObject.Transform.MoveToFront();
        list.Refresh();
        _fakeElement = list.DraggableArea.Add("Fake");
        ApplySizes();
        list.Tell(Happening.Grabbed, Record());
        if (!isValid) CancelDrag();
    }

    void DragOn(PointerEvent finger)
    {
        if (_draggingObject is null) return;
        if (!isValid)
        {
            CancelDrag();
            return;
        }
        if (_reorderableList!.DraggableArea!.ToWorld(finger.Position) is { } point)
        {
            var place = _draggingObject.Transform;
            place.Position = point - (place.PointToWorld(new(dragOffset, 0)) - place.Position);
        }
        _currentReorderableListRaycasted = null;
        foreach (var hit in Pointers.HitsAt(finger.Position))
            if ((_currentReorderableListRaycasted = hit.Object.Get<ZeltReorderableList>()) is not null) break;

        if (_currentReorderableListRaycasted is { IsDropable: true, maxItems: > 0 } list
            && (CountOf(list) < list.maxItems || list.IsDisplacable))
        {
            if (list == _reorderableList || isTransferable) MakeRoomIn(list, finger.Position);
            return;
        }
        ApplySizes();
        _fakeElement!.Transform.Hang(_reorderableList.DraggableArea.Transform, keepWorld: false);
        PutDisplacedBack();
    }

    void MakeRoomIn(ZeltReorderableList list, Vector2 touch)
    {
        var (content, gap) = (list.Content.Transform, _fakeElement!.Transform);
        if (content.Children.Count < list.maxItems && gap.Parent != content) gap.Hang(content, keepWorld: false);
        int target = NearestTo(list, touch);
        if (content.Children.Count == list.maxItems && (list != lastList || target != lastIndex)) Displace(list, target);
        (lastList, lastIndex) = (list, target);
        if (gap.Object.IsActive && target != gap.SiblingIndex && repositionCount++ >= QuietMoves)
            _reorderableList!.Tell(Happening.Repositioned);
        ApplySizes();
        gap.SiblingIndex = target;
        gap.Object.IsActive = true;
    }

    static int NearestTo(ZeltReorderableList list, Vector2 touch)
    {
        if (list.Content.ToWorld(touch) is not { } point) return 0;
        var weight = list.ContentLayout switch { UiColumn => new(0, 1), UiRow => new(1, 0), UiGrid => Vector2.One, _ => Vector2.Zero };
        int nearest = 0;
        float least = float.MaxValue;
        var children = list.Content.Transform.Children;
        for (int i = 0; i < children.Count; i++)
        {
            var way = children[i].Position - point;
            float distance = Vector2.Dot(Vector2.Abs(new(way.X, way.Y)), weight);
            if (distance < least) (nearest, least) = (i, distance);
        }
        return nearest;
    }

    // Without the empty place.
    int CountOf(ZeltReorderableList list) =>
        list.Content.Transform.Children.Count
            - (_fakeElement is not null && _fakeElement.Transform.Parent == list.Content.Transform ? 1 : 0);

    void ApplySizes()
    {
        var size = sizeBeforeDrag;
        if (_currentReorderableListRaycasted is { IsDropable: true, EqualizeSizesOnDrag: true } list
            && list.Content.Transform.Children is [var first, ..] && first.Object.Get<UiRect>() is { } model) size = model.Size;
        foreach (var rect in new[] { _draggingObject, _fakeElement })
            if (rect is not null) (rect.Size, rect.AskedWidth, rect.AskedHeight) = (size, size.X, size.Y);
    }

    void Drop()
    {
        if (_draggingObject is null)
        {
            Tidy();
            return;
        }
        var target = _currentReorderableListRaycasted;
        if (target is not null && _fakeElement!.Transform.Parent == target.Content.Transform)
        {
            var record = Record(target, _fakeElement.Transform.SiblingIndex);
            _reorderableList!.Tell(Happening.Dropped, record);
            if (!isValid || target != _reorderableList && !isTransferable) CancelDrag();
            else PutInto(target, record);
            return;
        }
        if (isDroppableInSpace)
        {
            _reorderableList!.Tell(Happening.Dropped, Record());
            _draggingObject = null;
        }
        else CancelDrag();
        if (target is not null && (target.maxItems < 1 || CountOf(target) >= target.maxItems && !target.IsDisplacable))
            target.Tell(Happening.DroppedWithMaxItems, Record(target));
        Tidy();
    }

    void PutInto(ZeltReorderableList target, ZeltReorderableListEventStruct record)
    {
        ApplySizes();
        // The empty place gives way first, so that the item takes exactly its number.
        _fakeElement!.Object.DestroyNow();
        Place(_draggingObject!, target, record.ToIndex);
        // A copy was made of an item that let fingers through.
        _draggingObject!.Object.GetOrAdd<UiGroup>().BlocksTouches = true;
        _draggingObject = null;
        _reorderableList!.Refresh();
        target.Refresh();
        target.Tell(Happening.Added, record);
        FinishDisplacement();
        Tidy();
        if (!isValid) throw new InvalidOperationException("It's too late to cancel the Transfer! Do so in OnElementDropped!");
    }

    void CancelDrag()
    {
        var (list, dragged) = (_reorderableList!, _draggingObject);
        _draggingObject = null;
        isValid = true;
        if (list.CloneDraggedObject) dragged?.Object.Destroy();
        else if (dragged is not null)
        {
            (dragged.Size, dragged.AskedWidth, dragged.AskedHeight) = (sizeBeforeDrag, sizeBeforeDrag.X, sizeBeforeDrag.Y);
            if (_fakeElement.IsAlive()) _fakeElement.Object.DestroyNow();
            Place(dragged, list, _fromIndex);
            list.Refresh();
            list.Tell(Happening.Added, new()
            {
                DroppedObject = dragged.Object, SourceObject = Object, FromList = list, FromIndex = _fromIndex, ToList = list,
                    ToIndex = _fromIndex,
            });
        }
        bool isCancelledAgain = !isValid;
        PutDisplacedBack();
        Tidy();
        if (TouchData is not null && IsDragging) EndDrag(mayDrop: false);
        if (isCancelledAgain) throw new InvalidOperationException("Transfer is already Canceled.");
    }

    void Tidy()
    {
        if (_fakeElement.IsAlive()) _fakeElement.Object.DestroyNow();
        _fakeElement = null;
        Group.BlocksTouches = true;
    }

    ZeltReorderableListEventStruct Record(ZeltReorderableList? to = null, int toIndex = 0) => new()
    {
        DroppedObject = _draggingObject?.Object, SourceObject = Object, IsAClone = _reorderableList!.CloneDraggedObject,
        FromList = _reorderableList, FromIndex = _fromIndex, ToList = to, ToIndex = toIndex,
    };

    static void Place(UiRect item, ZeltReorderableList list, int index)
    {
        var content = list.Content.Transform;
        item.Transform.Hang(content, keepWorld: true);
        item.Transform.SiblingIndex = index;
        item.Transform.Rotation = content.Rotation;
    }
}
