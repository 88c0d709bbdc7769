namespace Quillmark.UI.Extensions;

/// <summary>
/// List whose items the user can reorder by dragging, and move to other lists. To accept dropped items, the list's object requires a <see
/// cref="UiGraphic"/>.
/// </summary>
public class ZeltReorderableList : Component
{
    /// <summary>Layout group that contains the items of the list.</summary>
    public UiLayout ContentLayout = null!;

    /// <summary>Parent of a list item while it is dragged. Null for the whole canvas.</summary>
    public UiRect DraggableArea = null!;

    public bool IsDraggable = true;
    public bool IsDropable = true;

    /// <summary>Whether dragging a list item creates a copy, while the original stays in the list.</summary>
    public bool CloneDraggedObject;

    /// <summary>Whether one of the list's items is displaced to make room for a dragged item when the list is full.</summary>
    public bool IsDisplacable;

    /// <summary>Whether a dragged item takes the size of the items in the list below the pointer.</summary>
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

    /// <summary>Items of the list in their displayed order. During a drag, the placeholder is one of them.</summary>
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

    /// <summary>Writes an event of the reorderable list to the log, for debugging.</summary>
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

    /// <summary>Event data of a reorderable list, such as the item that was grabbed or dropped.</summary>
    public struct ZeltReorderableListEventStruct
    {
        public SceneObject? DroppedObject;

        public int FromIndex;

        public ZeltReorderableList? FromList;

        public bool IsAClone;

        /// <summary>List item that was touched. Differs from <see cref="DroppedObject"/> if a copy is dragged.</summary>
        public SceneObject? SourceObject;

        public int ToIndex;

        public ZeltReorderableList? ToList;

        /// <summary>Cancels the grab or the drop of a list item that has raised the event. Call this from the event handler.</summary>
        public readonly void Cancel()
        {
            if (SourceObject?.Get<ZeltReorderableListElement>() is { } element) element.isValid = false;
        }
    }
}
