using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Attach point in a figure's hand for food and drinks. Unlike a hand for tools, it is also available while the figure sits, except on the
/// toilet.
/// </summary>
public class PalmHoldPoint : PropHoldPoint
{
    public override bool IsAvailable => base.IsAvailable && Owner.AttachPoint is not ToiletAttachPoint;

    TSG_Tottle Owner => field ??= this.GetInParents<TSG_Tottle>()!;

    public override bool CanHoldProp(BaseProp prop) => (prop is Juice_TSG || prop.Get<Food>() is not null) && base.CanHoldProp(prop);

    /// <summary>Detaches food or a drink and lowers the figure's arm, because not all states of a figure lower it.</summary>
    public override bool Detach(IAttachable item)
    {
        if (!base.Detach(item)) return false;
        if (holdPosition == HoldPosition.LeftHand) Owner.animator.SetLeftArmLiftAmount(0);
        else Owner.animator.SetRightArmLiftAmount(0);
        return true;
    }
}
