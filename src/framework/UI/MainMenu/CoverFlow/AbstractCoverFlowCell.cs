using Mobbi;
using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

/// <summary>One place of the cover flow. It comes from a pool, and goes back there when it has left the picture.</summary>
public abstract class AbstractCoverFlowCell : AbstractTappable
{
    /// <summary>Which of the data it shows.</summary>
    public int Index { get; set; }

    /// <summary>Is put into its place without a glide, once.</summary>
    public bool ShouldSnap { get; set; }

    /// <summary>How far it stood from the middle in the last layout.</summary>
    public float FlowIndexOffset { get; set; }

    /// <summary>Somebody has taken it from the pool.</summary>
    public bool IsActive { get; private set; }

    public CoverFlowCellData? Data { get; protected set; }

    /// <summary>Tells kinds of cells apart in the pool.</summary>
    public abstract string ID { get; }

    public virtual void SetData(CoverFlowCellData data) => Data = data;

    /// <summary>It was tapped while it stood in the middle.</summary>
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

    // The layout listens to all taps and knows which cell stands in the middle.
    protected override void HandleTap() { }
}
