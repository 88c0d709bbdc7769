using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Attach point in a figure's hand for the tools of the train wash. It is not available while the figure sits.</summary>
public class PropHoldPoint_TWSH : PropHoldPoint
{
    public override bool IsAvailable => base.IsAvailable && this.GetInParents<TSG_Tottle>() is { IsAttached: false };
}
