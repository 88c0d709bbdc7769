using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

static class PropExtensions
{
    /// <summary>Returns the figure that holds the prop, or null if nobody does.</summary>
    public static TSG_Tottle? FindHolder(this BaseProp prop) =>
        (prop.AttachPoint.AliveOrNull() as PropHoldPoint)?.GetInParents<TSG_Tottle>();
}
