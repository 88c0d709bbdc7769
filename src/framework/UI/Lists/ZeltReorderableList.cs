namespace Quillmark.UI.Extensions;

/// <summary>
/// A list whose items can be dragged to other places, and into other lists. The picture on its object takes the drops.
/// </summary>
public class ZeltReorderableList : Component
{
    const int MostLevels = 100;

    /// <summary>Places the items, which hang right below it.</summary>
    public UiLayout ContentLayout = null!;

    /// <summary>Where an item hangs while it is dragged; by itself the whole screen.</summary>
    public UiRect DraggableArea = null!;

    public bool IsDraggable = true, IsDropable = true;

    /// <summary>A copy is dragged, and the item stays.</summary>
    public bool CloneDraggedObject;

    /// <summary>A full list gives one of its items away to make room.</summary>
    public bool IsDisplacable;

    /// <summary>What is dragged becomes as large as the items of the list below it.</summary>
    public bool EqualizeSizesOnDrag;

    public int maxItems = int.MaxValue;

    UiRect? _content;
    ZeltReorderableListContent? _listContent;

    public event Action<ZeltReorderableListEventStruct>? OnElementDropped, OnElementGrabbed, OnElementRemoved, OnElementAdded,
        OnElementDisplacedFrom, OnElementDisplacedTo, OnElementDisplacedFromReturned, OnElementDisplacedToReturned,
        OnElementDroppedWithMaxItems, OnElementRepositioned;

    internal enum Happening
    {
        Dropped, Grabbed, Removed, Added, DisplacedFrom, DisplacedTo, DisplacedFromReturned, DisplacedToReturned, DroppedWithMaxItems,
        Repositioned,
    }

    public UiRect Content => _content ??= ContentLayout.Rect;

    public void Refresh()
    {
        _listContent ??= ContentLayout.Object.GetOrAdd<ZeltReorderableListContent>();
        _listContent.Init(this);
    }

    public UiRoot? GetCanvas()
    {
        int levels = 0;
        for (var at = Transform; at is not null && levels <= MostLevels; at = at.Parent, levels++)
            if (at.Object.Get<UiRoot>() is { } canvas) return canvas;
        return null;
    }

    /// <summary>To try the events with.</summary>
    public void TestReOrderableListTarget(ZeltReorderableListEventStruct item)
    {
        Log.Info("Event Received");
        Log.Info($"Hello World, is my item a clone? [{item.IsAClone}]");
    }

    internal void Put(UiRect item, int index)
    {
        var content = Content.Transform;
        item.Transform.SetParent(content, keepWorld: true);
        item.Transform.SiblingIndex = index;
        item.Transform.Rotation = content.Rotation;
    }

    internal void Tell(Happening what, ZeltReorderableListEventStruct item = default) => (what switch
    {
        Happening.Dropped => OnElementDropped,
        Happening.Grabbed => OnElementGrabbed,
        Happening.Removed => OnElementRemoved,
        Happening.Added => OnElementAdded,
        Happening.DisplacedFrom => OnElementDisplacedFrom,
        Happening.DisplacedTo => OnElementDisplacedTo,
        Happening.DisplacedFromReturned => OnElementDisplacedFromReturned,
        Happening.DisplacedToReturned => OnElementDisplacedToReturned,
        Happening.DroppedWithMaxItems => OnElementDroppedWithMaxItems,
        _ => OnElementRepositioned,
    })?.Invoke(item);

    protected override void OnStarted()
    {
        if (ContentLayout is null)
        {
            Log.Error($"You need to have a child LayoutGroup content set for the list: {Name}");
            return;
        }
        DraggableArea ??= Transform.Root.Object.RequireBelow<UiRoot>().Rect;
        if (IsDropable && Object.Get<UiGraphic>() is null)
        {
            Log.Error($"You need to have a Graphic control (such as an Image) for the list [{Name}] to be droppable");
            return;
        }
        Refresh();
    }

    /// <summary>What has happened to an item.</summary>
    public struct ZeltReorderableListEventStruct
    {
        public SceneObject? DroppedObject;

        public int FromIndex;

        public ZeltReorderableList? FromList;

        public bool IsAClone;

        /// <summary>What was touched, also if a copy is dragged.</summary>
        public SceneObject? SourceObject;

        public int ToIndex;

        public ZeltReorderableList? ToList;

        /// <summary>Takes the grab or the drop back that is being told of.</summary>
        public readonly void Cancel()
        {
            if (SourceObject?.Get<ZeltReorderableListElement>() is { } element) element.isValid = false;
        }
    }
}
