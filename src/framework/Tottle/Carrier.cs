using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Somebody who carries whatever both hands hold over the head.</summary>
/// <example when="Meets people and animals" seen="RecycleAndGo/Sorting">Derive from `Carrier`</example>
public abstract class Carrier : MobbiTottle
{
    /// <summary>Others carry it before the belly.</summary>
    protected virtual bool LiftsHigh => true;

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
        if (!LiftsHigh) return;
        animator.SetLeftArmLiftAmount(amount);
        animator.SetRightArmLiftAmount(amount);
    }
}
