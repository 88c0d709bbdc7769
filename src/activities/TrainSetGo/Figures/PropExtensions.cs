using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

static class PropExtensions
{
    /// <summary>Returns the figure who holds a prop, or null.</summary>
    public static TSG_Tottle? FindHolder(this BaseProp prop) =>
        (prop.AttachPoint.AliveOrNull() as PropHoldPoint)?.GetInParents<TSG_Tottle>();
}
