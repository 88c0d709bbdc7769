namespace Mobbi.UI;

/// <summary>Cells that have left the picture wait here to be used again.</summary>
public class CoverFlowCellPool : Component
{
    readonly Dictionary<string, AbstractCoverFlowCell> cells = [];
    readonly Dictionary<string, List<AbstractCoverFlowCell>> pools = [];

    public void RegisterCell(AbstractCoverFlowCell template) => cells[template.ID] = template;

    /// <exception cref="ArgumentException">Nobody has registered such cells.</exception>
    public AbstractCoverFlowCell CreateCell(string id, SceneObject? owner)
    {
        if (!cells.TryGetValue(id, out var template)) throw new ArgumentException($"There are no cells of the kind \"{id}\".");
        if (!pools.TryGetValue(id, out var pool)) pools[id] = pool = [];
        var cell = pool.Find(static cell => !cell.IsActive);
        if (cell is null) pool.Add(cell = template.CreateCell());
        cell.SetActive(true, owner);
        return cell;
    }
}
