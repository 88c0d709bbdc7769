using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>Takes an item of a list to another place, or into another list. An empty item keeps the place where it would go.</summary>
sealed class ItemDrag
{
    // Changes of place that nobody hears of: the first ones come with the grab itself.
    const int QuietMoves = 2;

    readonly ZeltReorderableListElement element;
    readonly ZeltReorderableList home;
    readonly UiRect _draggingObject;
    readonly int _fromIndex;
    readonly Vector2 dragOffset, sizeBeforeDrag;

    UiRect _fakeElement = null!;
    DisplacedItem? displaced;
    ZeltReorderableList? _currentReorderableListRaycasted, lastList;
    int repositionCount, lastIndex = -1;

    /// <param name="dragOffset">Where the finger has touched the item, in the item's own measure.</param>
    public ItemDrag(ZeltReorderableListElement element, ZeltReorderableList home, Vector2 dragOffset)
    {
        this.element = element;
        this.home = home;
        this.dragOffset = dragOffset;
        sizeBeforeDrag = element.Rect.Size;
        if (home.CloneDraggedObject) _draggingObject = element.Object.Copy(element.Transform.Parent).Require<UiRect>();
        else
        {
            _draggingObject = element.Rect;
            _fromIndex = element.Transform.SiblingIndex;
        }
    }

    UiRect Area => home.DraggableArea;

    /// <returns>False if somebody has forbidden it: then the item has not moved.</returns>
    public bool Grab()
    {
        if (!home.CloneDraggedObject) home.Tell(Happening.Removed, Record());
        if (!element.isValid) return false;
        _draggingObject.Transform.Parent = Area.Transform;
        _draggingObject.Transform.MoveToFront();
        home.Refresh();
        _fakeElement = Area.Add("Fake");
        ApplySizes();
        home.Tell(Happening.Grabbed, Record());
        return true;
    }

    public void Follow(PointerEvent finger)
    {
        if (Area.ToWorld(finger.Position) is { } point)
        {
            var place = _draggingObject.Transform;
            place.Position = point - (place.PointToWorld(new(dragOffset, 0)) - place.Position);
        }
        _currentReorderableListRaycasted = ListAt(finger.Position);
        if (_currentReorderableListRaycasted is { IsDropable: true, maxItems: > 0 } list && (!IsFull(list) || list.IsDisplacable))
        {
            if (list == home || element.isTransferable) MakeRoomIn(list, finger.Position);
            return;
        }
        ApplySizes();
        _fakeElement.Transform.SetParent(Area.Transform, keepWorld: false);
        PutDisplacedBack();
    }

    /// <summary>The item takes the place of the empty one. Where it may not stay, it goes back.</summary>
    public void Drop()
    {
        var target = _currentReorderableListRaycasted;
        if (target is not null && _fakeElement.Transform.Parent == target.Content.Transform) DropInto(target);
        else DropOutside(target);
    }

    /// <summary>Everything goes back to where it was.</summary>
    public void Cancel()
    {
        element.isValid = true;
        _fakeElement.Object.DestroyNow();
        if (home.CloneDraggedObject) _draggingObject.Object.Destroy();
        else
        {
            Resize(_draggingObject, sizeBeforeDrag);
            home.Put(_draggingObject, _fromIndex);
            home.Refresh();
            home.Tell(Happening.Added, Record(home, _fromIndex));
        }
        bool isCancelledAgain = !element.isValid;
        PutDisplacedBack();
        if (isCancelledAgain) throw new InvalidOperationException("Transfer is already Canceled.");
    }

    void DropInto(ZeltReorderableList target)
    {
        var record = Record(target, _fakeElement.Transform.SiblingIndex);
        home.Tell(Happening.Dropped, record);
        if (!element.isValid || target != home && !element.isTransferable)
        {
            Cancel();
            return;
        }
        ApplySizes();
        // The empty place gives way first, so that the item takes exactly its number.
        _fakeElement.Object.DestroyNow();
        target.Put(_draggingObject, record.ToIndex);
        // A copy was made of an item that let fingers through.
        _draggingObject.Object.GetOrAdd<UiGroup>().BlocksTouches = true;
        home.Refresh();
        target.Refresh();
        target.Tell(Happening.Added, record);
        displaced?.Settle();
        if (!element.isValid) throw new InvalidOperationException("It's too late to cancel the Transfer! Do so in OnElementDropped!");
    }

    void DropOutside(ZeltReorderableList? below)
    {
        if (element.isDroppableInSpace)
        {
            home.Tell(Happening.Dropped, Record());
            _fakeElement.Object.DestroyNow();
        }
        else Cancel();
        if (below is not null && (below.maxItems < 1 || IsFull(below) && !below.IsDisplacable))
            below.Tell(Happening.DroppedWithMaxItems, Record(below));
    }

    void MakeRoomIn(ZeltReorderableList list, Vector2 touch)
    {
        Transform content = list.Content.Transform, gap = _fakeElement.Transform;
        if (content.Children.Count < list.maxItems && gap.Parent != content) gap.SetParent(content, keepWorld: false);
        int target = NearestTo(list, touch);
        if (content.Children.Count == list.maxItems && (list != lastList || target != lastIndex))
            Displace(list, content.Children[target].Object.Require<UiRect>());
        lastList = list;
        lastIndex = target;
        if (gap.Object.IsActive && target != gap.SiblingIndex && repositionCount++ >= QuietMoves) home.Tell(Happening.Repositioned);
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

    void Displace(ZeltReorderableList list, UiRect item)
    {
        if (item == _fakeElement) return;
        var content = list.Content.Transform;
        if (displaced is not null)
        {
            PutDisplacedBack();
            if (content.Children.Count <= list.maxItems) return;
        }
        else if (_fakeElement.Transform.Parent == content) return;
        else _fakeElement.Transform.SetParent(content, keepWorld: false);
        displaced = new(item, list, home);
        displaced.GiveWay(_fromIndex, sizeBeforeDrag, hasRoom: home.IsDropable && !IsFull(home));
    }

    void PutDisplacedBack()
    {
        displaced?.PutBack();
        displaced = null;
    }

    static ZeltReorderableList? ListAt(Vector2 touch)
    {
        foreach (var hit in Pointers.HitsAt(touch))
            if (hit.Object.Get<ZeltReorderableList>() is { } list) return list;
        return null;
    }

    // The empty place does not count.
    bool IsFull(ZeltReorderableList list)
    {
        var content = list.Content.Transform;
        return content.Children.Count - (_fakeElement.Transform.Parent == content ? 1 : 0) >= list.maxItems;
    }

    void ApplySizes()
    {
        var size = sizeBeforeDrag;
        if (_currentReorderableListRaycasted is { IsDropable: true, EqualizeSizesOnDrag: true } list
            && list.Content.Transform.Children is [var first, ..] && first.Object.Get<UiRect>() is { } model) size = model.Size;
        Resize(_draggingObject, size);
        Resize(_fakeElement, size);
    }

    static void Resize(UiRect rect, Vector2 size)
    {
        rect.Size = size;
        rect.RequestedWidth = size.X;
        rect.RequestedHeight = size.Y;
    }

    ZeltReorderableListEventStruct Record(ZeltReorderableList? to = null, int toIndex = 0) => new()
    {
        DroppedObject = _draggingObject.Object,
        SourceObject = element.Object,
        IsAClone = home.CloneDraggedObject,
        FromList = home,
        FromIndex = _fromIndex,
        ToList = to,
        ToIndex = toIndex,
    };
}
