using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Attach point in a figure's hand for food or drinks. Unlike a hand for tools, it is also available while the figure is seated, except on
/// the toilet.
/// </summary>
public class PalmHoldPoint : PropHoldPoint
{
    public override bool IsAvailable => base.IsAvailable && Owner.AttachPoint is not ToiletAttachPoint;

    TSG_Tottle Owner => field ??= this.GetInParents<TSG_Tottle>()!;

    public override bool CanHoldProp(BaseProp prop) => (prop is Juice_TSG || prop.Get<Food>() is not null) && base.CanHoldProp(prop);

    /// <summary>Detaches the food or drink and lowers the figure's arm, because not all of the figure's states do so.</summary>
    public override bool Detach(IAttachable item)
    {
        if (!base.Detach(item)) return false;
        if (holdPosition == HoldPosition.LeftHand) Owner.animator.SetLeftArmLiftAmount(0);
        else Owner.animator.SetRightArmLiftAmount(0);
        return true;
    }
}
