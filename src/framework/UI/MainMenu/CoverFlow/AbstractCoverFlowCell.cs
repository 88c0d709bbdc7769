using Mobbi;
using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

/// <summary>
/// Base class for a cell of the cover flow, a carousel of icons. Cells are pooled: a cell that leaves the view is reused.
/// </summary>
public abstract class AbstractCoverFlowCell : AbstractTappable
{
    /// <summary>Index of the displayed entry in the data.</summary>
    public int Index { get; set; }

    /// <summary>Whether the next layout moves the cell without an animation.</summary>
    public bool ShouldSnap { get; set; }

    /// <summary>Offset from the centre in the last layout, as a number of cells.</summary>
    public float FlowIndexOffset { get; set; }

    /// <summary>Whether the cell is in use. If false, it is available in the pool.</summary>
    public bool IsActive { get; private set; }

    public CoverFlowCellData? Data { get; protected set; }

    /// <summary>Id of the cell type in the object pool.</summary>
    public abstract string ID { get; }

    public virtual void SetData(CoverFlowCellData data) => Data = data;

    /// <summary>Called when the cell is tapped in the centre of the carousel.</summary>
    public abstract void HandleActiveTap();

    public AbstractCoverFlowCell CreateCell() => Object.Copy(isActive: false).Require<AbstractCoverFlowCell>();

    public virtual void SetActive(bool value, SceneObject? owner = null)
    {
        IsActive = value;
        if (value)
        {
            if (owner is not null) Transform.SetParent(owner.Transform, keepWorld: false);
        }
        else
        {
            Data = null;
            Index = 0;
            FlowIndexOffset = 0;
            Transform.Parent = null;
        }
        Object.IsActive = value;
    }

    // The layout handles taps, since it knows which cell is in the centre.
    protected override void HandleTap() { }
}
