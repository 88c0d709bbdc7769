using Mobbi.AttachPoints;

namespace Mobbi.SpringToLife;

/// <summary>Boy who helps to build the bird house. Carries bricks and eggs above his head.</summary>
public sealed class HumanTottle_TWET : Tottle_TWET
{
    public PropHoldPoint brickHoldPoint = null!;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        animator.LiftArms(1);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        animator.LiftArms(0);
    }
}
