using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>A place on a piece of the building. It takes only what has room between all that stands there.</summary>
public class BuildAttachPoint : AttachPoint
{
    public BrickBuildingController? brickBuildingController;

    /// <summary>No other finger has taken what it is on out of the building.</summary>
    public virtual bool IsAnchored => this.GetAbove<BuildComponent>() is { IsAnchored: true, IsHeld: false };

    public override bool CanAttach(IAttachable item) =>
        IsAnchored && base.CanAttach(item) && brickBuildingController.OrNull()?.OutlineCollidesAnchoredBricks(item, this) != true;

    public override bool Attach(IAttachable item) => base.Attach(item) && ResetStretch(item);

    public override bool Detach(IAttachable item) => base.Detach(item) && ResetStretch(item);

    /// <summary>Takes what hangs on its carrier anyway, without asking for room.</summary>
    public void ModuleAttach(IAttachable item) => Receive(item);

    public void SetBuildController(BrickBuildingController controller) => brickBuildingController = controller;

    static bool ResetStretch(IAttachable item)
    {
        item.transform.LocalScale = Vector3.One;
        return true;
    }
}
