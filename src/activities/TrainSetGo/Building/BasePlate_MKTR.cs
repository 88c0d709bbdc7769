using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>What the child builds on: the floor of one cart, with its seats.</summary>
public class BasePlate_MKTR : BasePlate
{
    public List<TrainTottleAttachPoint_TSG> tottleAttachPoints = [];

    public IReadOnlyList<TrainTottleAttachPoint_TSG> TottleAttachPoints => tottleAttachPoints;

    public bool HasAttachedBricksOrTottles() => tottleAttachPoints.Exists(static seat => seat.Attached is not null)
        || attachPointVariations.Exists(static places => places.BuildAttachPoints.Exists(static point => point.Attached is not null));
}
