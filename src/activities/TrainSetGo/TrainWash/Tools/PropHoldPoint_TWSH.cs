using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>A hand for tools. Whoever sits somewhere takes none.</summary>
public class PropHoldPoint_TWSH : PropHoldPoint
{
    public override bool IsAvailable => base.IsAvailable && this.GetAbove<TSG_Tottle>() is { IsAttached: false };
}
