using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Attach point in a figure's hand for the train wash tools. Unavailable while the figure is sitting.</summary>
public class PropHoldPoint_TWSH : PropHoldPoint
{
    public override bool IsAvailable => base.IsAvailable && this.GetInParents<TSG_Tottle>() is { IsAttached: false };
}
