using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>A hand for food and drink. Unlike one for tools it is also held out by those who sit, but not on the toilet.</summary>
public class PalmHoldPoint : PropHoldPoint
{
    public override bool IsAvailable => base.IsAvailable && Owner.AttachPoint is not ToiletAttachPoint;

    TSG_Tottle Owner => field ??= this.GetAbove<TSG_Tottle>()!;

    public override bool CanHoldProp(BaseProp prop) => (prop is Juice_TSG || prop.Get<Food>() is not null) && base.CanHoldProp(prop);

    /// <summary>The arm sinks, also in the middle of a jump or a cheer, which do not look after that.</summary>
    public override bool Detach(IAttachable item)
    {
        if (!base.Detach(item)) return false;
        if (holdPosition == HoldPosition.LeftHand) Owner.animator.SetLeftArmLiftAmount(0);
        else Owner.animator.SetRightArmLiftAmount(0);
        return true;
    }
}
