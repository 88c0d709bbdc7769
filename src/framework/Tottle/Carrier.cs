using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Somebody who carries whatever both hands hold over the head.</summary>
/// <example when="Meets people and animals" seen="RecycleAndGo/Sorting">Derive from `Carrier`</example>
public abstract class Carrier : MobbiTottle
{
    /// <summary>Otherwise it keeps its arms down, and carries things before the belly.</summary>
    public bool liftsHigh = true;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        if (liftsHigh) animator.LiftArms(1);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        if (liftsHigh) animator.LiftArms(0);
    }
}
