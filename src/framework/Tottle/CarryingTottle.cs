using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Base class for figures that can carry two-handed items above their heads.</summary>
/// <example section="Characters" seen="RecycleAndGo/Sorting">Derive from it</example>
public abstract class CarryingTottle : MobbiTottle
{
    /// <summary>
    /// Whether the figure carries items above its head, with raised arms. If false, it carries them in front of its body.
    /// </summary>
    public bool carriesOverhead = true;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        if (carriesOverhead) animator.LiftArms(1);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        if (carriesOverhead) animator.LiftArms(0);
    }
}
