using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Mobbi.UI;

/// <summary>Lets a finger move the cover flow. When it lifts, the nearest cell goes to the middle.</summary>
public class CoverFlowView : Component
{
    const float Reach = 10;

    /// <summary>One bit for each layer that drags begin on.</summary>
    public uint inputDragLayer = uint.MaxValue;

    public Camera inputCamera = null!;

    /// <summary>A sleeping cell that all others are copied from.</summary>
    public AbstractCoverFlowCell template = null!;

    public CollectionViewLayout layout = null!;

    public bool isTappable = true, isDraggable = true;

    /// <summary>Cells that pass while a finger goes across the screen.</summary>
    public float dragSpeed = 3;

    /// <summary>The share of the screen that a finger goes before it drags.</summary>
    public float minDragAmount = .1f;

    /// <summary>The share of the screen that counts in one frame at most.</summary>
    public float maxDragAmount = .1f;

    public List<CoverFlowCellData> data = [];

    readonly List<AbstractCoverFlowCell> cells = [];
    DragState dragState;
    PointerEvent? holder;
    Vector2 prevScreenPos, totalDrag;
    bool isDirty;

    public event Action? OnDragStart, OnDragEnd;

    /// <summary>With the share of the screen's width that the row has moved to the left.</summary>
    public event Action<float>? OnDragUpdate;

    enum DragState { None, Starting, Dragging }

    public List<CoverFlowCellData> Data
    {
        get => data;
        set
        {
            data = value;
            isDirty = layout.PerformInstantLayout = true;
        }
    }

    public void HandleCellTap(ITouchable sender)
    {
        if (!isTappable || dragState == DragState.Dragging || sender is not AbstractCoverFlowCell cell) return;
        if (cell.Index == layout.CurrentIndex)
        {
            cell.HandleActiveTap();
            return;
        }
        int index = cell.Index;
        StopDrag();
        layout.SetCurrentIndex(index, true);
        isDirty = true;
    }

    public void TouchDrag()
    {
        if (!isDraggable) return;
        if (holder is { IsDown: false })
        {
            holder = null;
            StopDrag();
        }
        // A thumb that only holds the screen leaves the row to the next finger.
        if (dragState != DragState.Dragging && Pointers.Fingers.FirstOrDefault(IsNewOnRow) is { } finger)
        {
            holder = finger;
            StartDrag(finger.Position);
        }
        else if (holder is not null && holder.Delta != Vector2.Zero) UpdateDrag(holder.Position);
    }

    /// <summary>The same for the mouse alone.</summary>
    public void MouseDrag()
    {
        var mouse = Pointers.Fingers.FirstOrDefault(static finger => finger.Id == Pointers.MouseId);
        if (mouse is null)
        {
            if (dragState != DragState.None) StopDrag();
        }
        else if (mouse.IsNew) StartDrag(mouse.Position);
        else if (dragState != DragState.None) UpdateDrag(mouse.Position);
    }

    public void StartDrag(Vector2 position)
    {
        if (!IsOnRow(position)) return;
        dragState = DragState.Starting;
        prevScreenPos = position;
        totalDrag = default;
    }

    public void UpdateDrag(Vector2 position)
    {
        var way = Vector2.Clamp((prevScreenPos - position) / Screen.Size, new(-maxDragAmount), new(maxDragAmount));
        prevScreenPos = position;
        if (dragState == DragState.Starting)
        {
            totalDrag += Vector2.Abs(way);
            if (MathF.Max(totalDrag.X, totalDrag.Y) < minDragAmount) return;
            OnDragStart?.Invoke();
            dragState = DragState.Dragging;
        }
        layout.SetCurrentIndex(Wrap(layout.CurrentIndex + way.X * dragSpeed), false);
        isDirty = true;
        OnDragUpdate?.Invoke(way.X);
    }

    public void StopDrag()
    {
        dragState = DragState.None;
        isDirty = true;
        float index = Wrap(MathF.Round(layout.CurrentIndex));
        if (!layout.IsWrapped) index = Math.Clamp(index, 0, Math.Max(data.Count - 1, 0));
        layout.SetCurrentIndex(MathF.Round(index), true);
        OnDragEnd?.Invoke();
    }

    protected override void OnCreated()
    {
        layout.RegisterCell(template, HandleCellTap);
        isDirty = layout.PerformInstantLayout = true;
    }

    protected override void OnUpdate()
    {
        TouchDrag();
        if (!isDirty && !layout.RequiresRelayout) return;
        layout.Layout(data, cells, dragState == DragState.Dragging);
        isDirty = false;
    }

    bool IsOnRow(Vector2 position) => Physics.RayCast(inputCamera.RayThrough(position), Reach, inputDragLayer) is not null;

    // One on a button or a list that lies over the row does not drag it.
    bool IsNewOnRow(PointerEvent finger) => finger.IsNew && finger.Target?.Get<UiGraphic>() is null && IsOnRow(finger.Position);

    float Wrap(float index) =>
        !layout.IsWrapped ? index : index < 0 ? index + data.Count : index >= data.Count ? index - data.Count : index;
}
