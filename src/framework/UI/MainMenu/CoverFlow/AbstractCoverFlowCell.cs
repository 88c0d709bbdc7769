using Mobbi;
using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

/// <summary>
/// Base class for the cells of the cover flow, a carousel of icons. The cells are pooled and reused as they scroll in and out of view.
/// </summary>
public abstract class AbstractCoverFlowCell : AbstractTappable
{
    /// <summary>Index of the data entry that the cell displays.</summary>
    public int Index { get; set; }

    /// <summary>Whether the next layout update moves the cell instantly instead of animating it.</summary>
    public bool ShouldSnap { get; set; }

    /// <summary>Offset of the cell from the centre of the carousel at the last layout update, in cells.</summary>
    public float FlowIndexOffset { get; set; }

    /// <summary>Whether the cell is in use. If false, it is available in the object pool.</summary>
    public bool IsActive { get; private set; }

    public CoverFlowCellData? Data { get; protected set; }

    /// <summary>ID of the cell type in the object pool.</summary>
    public abstract string ID { get; }

    public virtual void SetData(CoverFlowCellData data) => Data = data;

    /// <summary>Opens the item that the cell represents. Called when the centre cell is tapped.</summary>
    public abstract void HandleActiveTap();

    public AbstractCoverFlowCell CreateCell() => Object.Copy(isActive: false).Require<AbstractCoverFlowCell>();

    public virtual void SetActive(bool value, SceneObject? owner = null)
    {
        IsActive = value;
        if (!value) Reset();
        else if (owner is not null) Transform.SetParent(owner.Transform, keepWorld: false);
        Object.IsActive = value;
    }

    // Taps are handled by the layout, because their effect depends on which cell is in the centre.
    protected override void HandleTap() { }

    void Reset()
    {
        Data = null;
        Index = 0;
        FlowIndexOffset = 0;
        Transform.Parent = null;
    }
}
