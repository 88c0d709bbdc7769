using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>A place for bricks on the train, as long as its cart is there.</summary>
public class BuildAttachPoint_MKTR : BuildAttachPoint
{
    public override bool CanAttach(IAttachable item) => IsRunning && base.CanAttach(item);
}
