namespace Quillmark.UI.Extensions;

/// <summary>
/// List with drag-and-drop reordering. Items can also be moved between lists. To accept drops, its object requires a
/// <see cref="UiGraphic"/>.
/// </summary>
public class ZeltReorderableList : Component
{
    /// <summary>Layout group that contains the list items.</summary>
    public UiLayout ContentLayout = null!;

    /// <summary>Parent of an item while it is dragged. If null, the item can be dragged across the whole canvas.</summary>
    public UiRect DraggableArea = null!;

    public bool IsDraggable = true;
    public bool IsDropable = true;

    /// <summary>Whether to drag a copy of an item, so that the original stays in the list.</summary>
    public bool CloneDraggedObject;

    /// <summary>Whether a full list displaces one of its items to make room for the dragged item.</summary>
    public bool IsDisplacable;

    /// <summary>Whether a dragged item is resized to match the items of this list while it is over the list.</summary>
    public bool EqualizeSizesOnDrag;

    public int maxItems = int.MaxValue;

    ZeltReorderableListContent? _listContent;

    public event Action<ZeltReorderableListEventStruct>? OnElementDropped;

    public event Action<ZeltReorderableListEventStruct>? OnElementGrabbed;

    public event Action<ZeltReorderableListEventStruct>? OnElementRemoved;

    public event Action<ZeltReorderableListEventStruct>? OnElementAdded;

    public event Action<ZeltReorderableListEventStruct>? OnElementDisplacedFrom;

    public event Action<ZeltReorderableListEventStruct>? OnElementDisplacedTo;

    public event Action<ZeltReorderableListEventStruct>? OnElementDisplacedFromReturned;

    public event Action<ZeltReorderableListEventStruct>? OnElementDisplacedToReturned;

    public event Action<ZeltReorderableListEventStruct>? OnElementDroppedWithMaxItems;

    public event Action<ZeltReorderableListEventStruct>? OnElementRepositioned;

    public UiRect Content => ContentLayout.Rect;

    /// <summary>List items in display order. Includes the placeholder during a drag.</summary>
    internal IReadOnlyList<Transform> Items => Content.Transform.Children;

    protected override void OnStarted()
    {
        if (ContentLayout is null)
        {
            Log.Error($"You need to have a child LayoutGroup content set for the list: {Name}");
            return;
        }
        DraggableArea ??= Transform.Root.Object.RequireInChildren<UiRoot>().Rect;
        if (IsDropable && Object.Get<UiGraphic>() is null)
        {
            Log.Error($"You need to have a Graphic control (such as an Image) for the list [{Name}] to be droppable");
            return;
        }
        Refresh();
    }

    public void Refresh()
    {
        _listContent ??= ContentLayout.Object.GetOrAdd<ZeltReorderableListContent>();
        _listContent.Init(this);
    }

    internal void Insert(UiRect item, int index)
    {
        var content = Content.Transform;
        item.Transform.SetParent(content, keepWorld: true);
        item.Transform.SiblingIndex = index;
        item.Transform.Rotation = content.Rotation;
    }

    public UiRoot? GetCanvas() => Object.GetInParents<UiRoot>();

    /// <summary>Logs an event of the list, for debugging.</summary>
    public void TestReOrderableListTarget(ZeltReorderableListEventStruct item)
    {
        Log.Info("Event Received");
        Log.Info($"Hello World, is my item a clone? [{item.IsAClone}]");
    }

    internal void RaiseDropped(ZeltReorderableListEventStruct eventData) => OnElementDropped?.Invoke(eventData);

    internal void RaiseGrabbed(ZeltReorderableListEventStruct eventData) => OnElementGrabbed?.Invoke(eventData);

    internal void RaiseRemoved(ZeltReorderableListEventStruct eventData) => OnElementRemoved?.Invoke(eventData);

    internal void RaiseAdded(ZeltReorderableListEventStruct eventData) => OnElementAdded?.Invoke(eventData);

    internal void RaiseDisplacedFrom(ZeltReorderableListEventStruct eventData) => OnElementDisplacedFrom?.Invoke(eventData);

    internal void RaiseDisplacedTo(ZeltReorderableListEventStruct eventData) => OnElementDisplacedTo?.Invoke(eventData);

    internal void RaiseDisplacedFromReturned(ZeltReorderableListEventStruct eventData) => OnElementDisplacedFromReturned?.Invoke(eventData);

    internal void RaiseDisplacedToReturned(ZeltReorderableListEventStruct eventData) => OnElementDisplacedToReturned?.Invoke(eventData);

    internal void RaiseDroppedWithMaxItems(ZeltReorderableListEventStruct eventData) => OnElementDroppedWithMaxItems?.Invoke(eventData);

    internal void RaiseRepositioned() => OnElementRepositioned?.Invoke(default);

    /// <summary>Event data for a list item that was grabbed, dropped, added or removed.</summary>
    public struct ZeltReorderableListEventStruct
    {
        public SceneObject? DroppedObject;

        public int FromIndex;

        public ZeltReorderableList? FromList;

        public bool IsAClone;

        /// <summary>List item that the user has grabbed. Differs from <see cref="DroppedObject"/> if a copy is dragged.</summary>
        public SceneObject? SourceObject;

        public int ToIndex;

        public ZeltReorderableList? ToList;

        /// <summary>Cancels the drag or drop that has raised the event. Must be called from the event handler.</summary>
        public readonly void Cancel()
        {
            if (SourceObject?.Get<ZeltReorderableListElement>() is { } element) element.isValid = false;
        }
    }
}
