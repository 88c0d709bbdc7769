using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Mobbi.UI;

/// <summary>
/// Places the cells of a long row. Only those near the middle exist; the others wait in the pool. Derived classes say where each stands.
/// </summary>
public abstract class CollectionViewLayout : Component
{
    // A cell stands in its place if the square of the distance is smaller.
    const float Near = 9.9999994e-11f;

    /// <summary>Seconds that cells take to their places.</summary>
    public float animationTime = .5f, dragAnimationTime = .1f;

    public int maxCells = 16;

    public CoverFlowCellPool pool = null!;

    public Action<ITouchable>? OnButtonTap;

    string idInUse = "";

    /// <summary>Somebody or something has chosen another middle.</summary>
    public event Action<float>? OnCurrentIndexSet;

    /// <summary>What stands in the middle; between two cells while the row is dragged.</summary>
    public float CurrentIndex { get; private set; }

    public bool RequiresRelayout { get; set; }

    /// <summary>The next layout puts everything into its place at once.</summary>
    public bool PerformInstantLayout { get; set; }

    /// <summary>Whether the last one is followed by the first.</summary>
    public virtual bool IsWrapped => false;

    public void SetCurrentIndex(float index, bool doNotify)
    {
        CurrentIndex = index;
        if (doNotify) OnCurrentIndexSet?.Invoke(index);
    }

    public void RegisterCell(AbstractCoverFlowCell template, Action<ITouchable>? onCellClick)
    {
        pool.RegisterCell(template);
        idInUse = template.ID;
        if (onCellClick is not null) OnButtonTap = onCellClick;
    }

    public void SetMaxCells(int count) => maxCells = count;

    public float Sign(float value) => MathF.Sign(value);

    public void DispatchCellTap(ITouchable cell) => OnButtonTap?.Invoke(cell);

    public virtual void Layout(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells, bool dragging)
    {
        PrepareCells(data, cells);
        PreLayout(data, cells);
        int half = data.Count / 2;
        foreach (var cell in cells)
        {
            bool snap = PerformInstantLayout || cell.ShouldSnap;
            float offset = cell.Index - CurrentIndex;
            if (IsWrapped)
            {
                if (offset > half) offset -= data.Count;
                else if (offset < -half) offset += data.Count;
                // From one end of the row to the other it must not glide past all cells.
                snap |= MathF.Abs(cell.FlowIndexOffset - offset) > half;
            }
            cell.FlowIndexOffset = offset;
            if (snap || dragging) Tweening.Kill(cell.Transform);
            Put(cell, offset, snap ? 0 : dragging ? dragAnimationTime : animationTime);
        }
        PostLayout(data, cells);
        RequiresRelayout = PerformInstantLayout = false;
    }

    protected abstract Vector3 EulerAngle(float indexOffset, int cellIndex);

    protected abstract Vector3 Position(float indexOffset, int cellIndex);

    protected abstract Vector3 Scale(float indexOffset, int cellIndex);

    /// <summary>For layouts that fade.</summary>
    protected virtual float Alpha(float indexOffset, int cellIndex) => 1;

    protected virtual void PreLayout(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells) { }

    protected virtual void PostLayout(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells) { }

    void Put(AbstractCoverFlowCell cell, float offset, float seconds)
    {
        var place = cell.Transform;
        Vector3 position = Position(offset, cell.Index), angles = EulerAngle(offset, cell.Index), scale = Scale(offset, cell.Index);
        if (Differ(place.Position, position))
            if (seconds == 0) place.Position = position;
            else place.MoveTo(position, seconds);
        if (Differ(place.LocalAngles, angles))
            if (seconds == 0) place.LocalAngles = angles;
            else place.RotateLocalTo(angles, seconds);
        if (Differ(place.LocalScale, scale))
            if (seconds == 0) place.LocalScale = scale;
            else place.ScaleTo(scale, seconds);

        static bool Differ(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) >= Near;
    }

    void PrepareCells(IReadOnlyList<CoverFlowCellData> data, List<AbstractCoverFlowCell> cells)
    {
        int count = data.Count;
        var (from, to) = PlacesAround((int)MathF.Round(CurrentIndex), count);
        GiveBackOthers(cells, IndexAt(from), IndexAt(to));
        for (int place = from; place <= to; place++)
            if (IndexAt(place) is >= 0 and var index && index < count) Show(index, data[index], cells);

        // Beyond both ends of the row lies its other end.
        int IndexAt(int place) => place < 0 ? place + count : place >= count ? place - count : place;
    }

    /// <summary>The first and the last place that need a cell. In a ring they may lie beyond its ends.</summary>
    (int From, int To) PlacesAround(int middle, int count)
    {
        int needed = Math.Min(maxCells, count), from = middle - needed / 2, to = middle + needed / 2;
        if (IsWrapped) return (from, to);
        if (from < 0) (from, to) = (0, needed);
        else if (to >= count) (from, to) = (count - needed, count);
        return to >= count ? (Math.Max(count - 1 - maxCells, 0), count - 1) : (from, to);
    }

    /// <summary>Cells that are not between the two go back to the pool. In a ring the first one may have the higher index.</summary>
    void GiveBackOthers(List<AbstractCoverFlowCell> cells, int first, int last)
    {
        for (int i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            cell.ShouldSnap = false;
            if (first == last || (first < last ? first <= cell.Index && cell.Index <= last : cell.Index >= first || cell.Index <= last))
                continue;
            cell.OnTap -= DispatchCellTap;
            cell.SetActive(false);
            cells.RemoveAt(i--);
        }
    }

    void Show(int index, CoverFlowCellData data, List<AbstractCoverFlowCell> cells)
    {
        if (cells.Find(cell => cell.Index == index) is { } known)
        {
            if (known.Data is null) known.SetData(data);
            return;
        }
        var cell = pool.CreateCell(idInUse, Object);
        cell.Transform.LocalPosition = default;
        cell.Index = index;
        cell.ShouldSnap = true;
        cell.SetData(data);
        cell.OnTap += DispatchCellTap;
        cells.Add(cell);
    }
}
