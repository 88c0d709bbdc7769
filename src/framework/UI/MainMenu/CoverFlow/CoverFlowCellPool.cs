namespace Mobbi.UI;

/// <summary>Object pool for the cells of the cover flow, a carousel of icons.</summary>
public class CoverFlowCellPool : Component
{
    readonly Dictionary<string, AbstractCoverFlowCell> cells = [];
    readonly Dictionary<string, List<AbstractCoverFlowCell>> pools = [];

    public void RegisterCell(AbstractCoverFlowCell template) => cells[template.ID] = template;

    /// <summary>Takes an unused cell from the object pool, or creates a new one if there is none.</summary>
    /// <exception cref="ArgumentException">No cell with this id has been registered.</exception>
    public AbstractCoverFlowCell CreateCell(string id, SceneObject? owner)
    {
        if (!cells.TryGetValue(id, out var template)) throw new ArgumentException($"There are no cells of the kind \"{id}\".");
        if (!pools.TryGetValue(id, out var pool))
        {
            pool = [];
            pools[id] = pool;
        }
        var cell = pool.Find(static cell => !cell.IsActive);
        if (cell is null)
        {
            cell = template.CreateCell();
            pool.Add(cell);
        }
        cell.SetActive(true, owner);
        return cell;
    }
}
