using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Attach point on a brick. Only accepts bricks that would fit there without colliding with others.</summary>
public class BuildAttachPoint : AttachPoint
{
    public BrickBuildingController? brickBuildingController;

    /// <summary>Whether the brick that owns this attach point is connected to the building and not being dragged.</summary>
    public virtual bool IsAnchored => this.GetInParents<BuildComponent>() is { IsAnchored: true, IsHeld: false };

    public override bool CanAttach(IAttachable item) =>
        IsAnchored && base.CanAttach(item) && brickBuildingController.AliveOrNull()?.OutlineCollidesAnchoredBricks(item, this) != true;

    public override bool Attach(IAttachable item)
    {
        if (!base.Attach(item)) return false;
        ResetScale(item);
        return true;
    }

    public override bool Detach(IAttachable item)
    {
        if (!base.Detach(item)) return false;
        ResetScale(item);
        return true;
    }

    /// <summary>Attaches a brick without a collision check. Used for bricks stacked on a dragged one.</summary>
    public void ModuleAttach(IAttachable item) => Receive(item);

    public void SetBuildController(BrickBuildingController controller) => brickBuildingController = controller;

    static void ResetScale(IAttachable item) => item.transform.LocalScale = Vector3.One;
}
