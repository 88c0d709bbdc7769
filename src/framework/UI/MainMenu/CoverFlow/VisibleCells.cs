using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Mobbi.UI;

/// <summary>Takes the visible cells of a carousel from the object pool, and returns the others to it.</summary>
sealed class VisibleCells(CollectionViewLayout layout)
{
    /// <summary>ID of the cell template in the object pool.</summary>
    public string idInUse = "";

    /// <summary>Updates the list so that it contains exactly the cells of the visible range.</summary>
    /// <param name="cells">List to update.</param>
    /// <param name="range">Index range of the visible cells.</param>
    public void PrepareCells(List<AbstractCoverFlowCell> cells, IReadOnlyList<CoverFlowCellData> data, CellRange range)
    {
        foreach (var cell in cells) cell.ShouldSnap = false;
        ReturnCellsOutside(cells, range);
        for (int i = range.First; i <= range.Last; i++)
        {
            int index = range.WrapIndex(i);
            if (index >= 0 && index < data.Count) Show(index, data[index], cells);
        }
    }

    void ReturnCellsOutside(List<AbstractCoverFlowCell> cells, CellRange range)
    {
        var cellsOutside = cells.FindAll(cell => !range.Contains(cell.Index));
        foreach (var cell in cellsOutside)
        {
            cell.OnTap -= layout.DispatchCellTap;
            cell.SetActive(false);
            cells.Remove(cell);
        }
    }

    void Show(int index, CoverFlowCellData data, List<AbstractCoverFlowCell> cells)
    {
        if (cells.Find(cell => cell.Index == index) is not { } existing) cells.Add(CreateCell(index, data));
        else if (existing.Data is null) existing.SetData(data);
    }

    AbstractCoverFlowCell CreateCell(int index, CoverFlowCellData data)
    {
        var cell = layout.pool.CreateCell(idInUse, layout.Object);
        cell.Transform.LocalPosition = default;
        cell.Index = index;
        cell.ShouldSnap = true;
        cell.SetData(data);
        cell.OnTap += layout.DispatchCellTap;
        return cell;
    }
}
