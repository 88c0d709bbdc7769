using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Mobbi.UI;

/// <summary>
/// Base class for carousel layouts, which set the position, rotation and scale of each cell. Only the cells near the centre exist; the
/// others are in an object pool.
/// </summary>
public abstract class CollectionViewLayout : Component
{
    /// <summary>Duration of a cell's movement to its new position, in seconds.</summary>
    public float animationTime = .5f;

    /// <summary>Duration of a cell's movement to its new position during a drag, in seconds.</summary>
    public float dragAnimationTime = .1f;

    public int maxCells = 16;

    public CoverFlowCellPool pool = null!;

    public Action<ITouchable>? OnButtonTap;

    readonly VisibleCells visibleCells;

    protected CollectionViewLayout() => visibleCells = new(this);

    /// <summary>Raised when another cell becomes the centre cell. The argument is its index.</summary>
    public event Action<float>? OnCurrentIndexSet;

    /// <summary>Index of the centre cell, with a fractional part during a drag.</summary>
    public float CurrentIndex { get; private set; }

    public bool RequiresRelayout { get; set; }

    /// <summary>Whether the next layout update moves all cells instantly instead of animating them.</summary>
    public bool PerformInstantLayout { get; set; }

    /// <summary>Whether the carousel wraps around from the last cell to the first.</summary>
    public virtual bool IsWrapped => false;

    public void RegisterCell(AbstractCoverFlowCell template, Action<ITouchable>? onCellClick)
    {
        pool.RegisterCell(template);
        visibleCells.idInUse = template.ID;
        if (onCellClick is not null) OnButtonTap = onCellClick;
    }

    public void SetMaxCells(int count) => maxCells = count;

    public void SetCurrentIndex(float index, bool doNotify)
    {
        CurrentIndex = index;
        if (doNotify) OnCurrentIndexSet?.Invoke(index);
    }

    public virtual void Layout(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells, bool dragging)
    {
        var visibleRange = CellRange.Around((int)MathF.Round(CurrentIndex), data.Count, maxCells, IsWrapped);
        visibleCells.PrepareCells(cells, data, visibleRange);
        PreLayout(data, cells);
        foreach (var cell in cells) UpdateCell(cell, data.Count, dragging);
        PostLayout(data, cells);
        RequiresRelayout = false;
        PerformInstantLayout = false;
    }

    protected virtual void PreLayout(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells) { }

    void UpdateCell(AbstractCoverFlowCell cell, int count, bool isDragging)
    {
        float offset = GetOffsetFromCentre(cell, count);
        bool isInstant = MovesInstantly(cell, offset, count);
        cell.FlowIndexOffset = offset;
        if (isInstant || isDragging) Tweening.Kill(cell.Transform);
        var pose = new CellPose(Position(offset, cell.Index), EulerAngle(offset, cell.Index), Scale(offset, cell.Index));
        float duration = isDragging ? dragAnimationTime : animationTime;
        if (isInstant || duration == 0) pose.ApplyTo(cell.Transform);
        else pose.AnimateTo(cell.Transform, duration);
    }

    // Returns the offset of a cell from the centre of the carousel, as a number of cells. If the carousel wraps around, the shorter way is
    // used.
    float GetOffsetFromCentre(AbstractCoverFlowCell cell, int count)
    {
        float offset = cell.Index - CurrentIndex;
        if (!IsWrapped) return offset;
        int half = count / 2;
        if (offset > half) return offset - count;
        return offset < -half ? offset + count : offset;
    }

    // Whether a cell is placed without an animation. A cell that wraps around snaps to its position, so that it does not move across the
    // whole carousel.
    bool MovesInstantly(AbstractCoverFlowCell cell, float offset, int count)
    {
        int halfwayRound = count / 2;
        bool wrapsAround = IsWrapped && MathF.Abs(cell.FlowIndexOffset - offset) > halfwayRound;
        return PerformInstantLayout || cell.ShouldSnap || wrapsAround;
    }

    protected abstract Vector3 Position(float indexOffset, int cellIndex);

    protected abstract Vector3 EulerAngle(float indexOffset, int cellIndex);

    protected abstract Vector3 Scale(float indexOffset, int cellIndex);

    /// <summary>Returns the opacity of a cell, from 0 to 1.</summary>
    /// <param name="indexOffset">Offset of the cell from the centre of the carousel, in cells.</param>
    protected virtual float Alpha(float indexOffset, int cellIndex) => 1;

    protected virtual void PostLayout(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells) { }

    public void DispatchCellTap(ITouchable cell) => OnButtonTap?.Invoke(cell);

    public float Sign(float value) => MathF.Sign(value);
}
