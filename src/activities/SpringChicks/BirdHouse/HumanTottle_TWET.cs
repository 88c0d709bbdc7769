using Mobbi.AttachPoints;

namespace Mobbi.SpringToLife;

/// <summary>The child who builds along, and carries bricks and eggs over the head.</summary>
public sealed class HumanTottle_TWET : Tottle_TWET
{
    public PropHoldPoint brickHoldPoint = null!;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        LiftArms(1);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        LiftArms(0);
    }

    void LiftArms(float amount)
    {
        animator.SetLeftArmLiftAmount(amount);
        animator.SetRightArmLiftAmount(amount);
    }
}
