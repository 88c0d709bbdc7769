using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Mobbi.UI;

/// <summary>
/// Carousel of cells that scrolls by dragging, and then snaps to the nearest cell. Tapping a side cell moves it to the centre; tapping the
/// centre cell opens it.
/// </summary>
public class CoverFlowView : Component
{
    const float RayLength = 10;

    /// <summary>Layer mask of the colliders on which a drag can start.</summary>
    public uint inputDragLayer = uint.MaxValue;

    public Camera inputCamera = null!;

    /// <summary>Inactive template that is copied for each cell.</summary>
    public AbstractCoverFlowCell template = null!;

    public CollectionViewLayout layout = null!;

    public bool isTappable = true;
    public bool isDraggable = true;

    /// <summary>Number of cells that a drag across the whole screen scrolls by.</summary>
    public float dragSpeed = 3;

    /// <summary>Minimum length of a drag before the carousel scrolls, as a fraction of the screen size.</summary>
    public float minDragAmount = .1f;

    /// <summary>Maximum drag distance per frame, as a fraction of the screen size.</summary>
    public float maxDragAmount = .1f;

    public List<CoverFlowCellData> data = [];

    readonly List<AbstractCoverFlowCell> cells = [];
    DragState dragState;
    PointerEvent? dragPointer;
    DragDistance dragDistance;
    float indexBeforeDrag;
    bool isDirty;

    public event Action? OnDragStart, OnDragEnd;

    /// <summary>
    /// Raised while the carousel is dragged. The argument is the distance since the last frame as a fraction of the screen width, positive
    /// to the left.
    /// </summary>
    public event Action<float>? OnDragUpdate;

    enum DragState { None, Starting, Dragging }

    public List<CoverFlowCellData> Data
    {
        get => data;
        set
        {
            data = value;
            layout.PerformInstantLayout = true;
            isDirty = true;
        }
    }

    protected override void OnCreated()
    {
        layout.RegisterCell(template, HandleCellTap);
        layout.PerformInstantLayout = true;
        isDirty = true;
    }

    protected override void OnUpdate() => TouchDrag();

    // During a drag, each layout replaces the tweens of the last one. They have moved the cells in this frame already.
    protected override void OnLateUpdate()
    {
        if (!isDirty && !layout.RequiresRelayout) return;
        layout.Layout(data, cells, dragState == DragState.Dragging);
        isDirty = false;
    }

    public void TouchDrag()
    {
        if (!isDraggable) return;
        if (dragPointer is { IsDown: false })
        {
            if (dragState == DragState.Dragging && dragPointer.IsHorizontalFlick()) FlickToNextCell(dragPointer);
            dragPointer = null;
            StopDrag();
        }
        // Another pointer can start the drag, because the current one may only rest on the screen.
        var newPointer = dragState == DragState.Dragging ? null : Pointers.Fingers.FirstOrDefault(CanStartDrag);
        if (newPointer is not null)
        {
            dragPointer = newPointer;
            BeginDrag(newPointer.Position);
        }
        else if (dragPointer is not null && dragPointer.Delta != Vector2.Zero) UpdateDrag(dragPointer.Position);
    }

    // A pointer on a UI element that covers the carousel does not start a drag.
    bool CanStartDrag(PointerEvent pointer) =>
        pointer.IsNew && pointer.ObjectUnderPointer?.Get<UiGraphic>() is null && IsOnRow(pointer.Position);

    /// <summary>Starts, updates or ends a drag with the mouse only. <see cref="TouchDrag"/> handles both mouse and touch.</summary>
    public void MouseDrag()
    {
        var mouse = Pointers.Fingers.FirstOrDefault(static pointer => pointer.Id == Pointers.MouseId);
        if (mouse is null)
        {
            if (dragState != DragState.None) StopDrag();
        }
        else if (mouse.IsNew) StartDrag(mouse.Position);
        else if (dragState != DragState.None) UpdateDrag(mouse.Position);
    }

    public void StartDrag(Vector2 position)
    {
        if (IsOnRow(position)) BeginDrag(position);
    }

    bool IsOnRow(Vector2 position) => Physics.RayCast(inputCamera.RayThrough(position), RayLength, inputDragLayer) is not null;

    void BeginDrag(Vector2 position)
    {
        dragState = DragState.Starting;
        dragDistance = new(position);
        indexBeforeDrag = layout.CurrentIndex;
    }

    public void UpdateDrag(Vector2 position)
    {
        var movement = dragDistance.MoveTo(position, maxDragAmount);
        if (dragState == DragState.Starting)
        {
            bool isTooShort = dragDistance.Amount < minDragAmount;
            if (isTooShort) return;
            OnDragStart?.Invoke();
            dragState = DragState.Dragging;
        }
        Scroll(movement.X);
    }

    void Scroll(float amount)
    {
        layout.SetCurrentIndex(Wrap(layout.CurrentIndex + amount * dragSpeed), doNotify: false);
        isDirty = true;
        OnDragUpdate?.Invoke(amount);
    }

    // A flick reaches the next cell even if it is too short to scroll halfway there.
    void FlickToNextCell(PointerEvent pointer)
    {
        if (GetNearestIndex() != indexBeforeDrag) return;
        int direction = MathF.Sign(pointer.PressPosition.X - pointer.Position.X);
        layout.SetCurrentIndex(Wrap(indexBeforeDrag + direction), doNotify: false);
    }

    public void StopDrag()
    {
        dragState = DragState.None;
        MoveToCentre(GetNearestIndex());
        OnDragEnd?.Invoke();
    }

    void MoveToCentre(float index)
    {
        isDirty = true;
        layout.SetCurrentIndex(index, doNotify: true);
    }

    float GetNearestIndex()
    {
        float index = Wrap(MathF.Round(layout.CurrentIndex));
        return layout.IsWrapped ? index : Math.Clamp(index, 0, Math.Max(data.Count - 1, 0));
    }

    float Wrap(float index)
    {
        if (!layout.IsWrapped) return index;
        if (index < 0) return index + data.Count;
        return index >= data.Count ? index - data.Count : index;
    }

    public void HandleCellTap(ITouchable sender)
    {
        if (!isTappable || sender is not AbstractCoverFlowCell cell) return;
        if (dragState == DragState.Dragging)
        {
            // A tap whose finger slips also scrolls the carousel a little.
            if (dragPointer is not { IsDown: false, MayBeTap: true } || dragPointer.IsHorizontalFlick()) return;
            StopDrag();
        }
        int index = cell.Index;
        if (index == layout.CurrentIndex)
        {
            cell.HandleActiveTap();
            return;
        }
        StopDrag();
        MoveToCentre(index);
    }
}
