using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Base plate of a train cart, with pegs for bricks and seats for figures.</summary>
public class BasePlate_MKTR : BasePlate
{
    public List<TrainTottleAttachPoint_TSG> tottleAttachPoints = [];

    IEnumerable<BuildAttachPoint> OccupiedPoints => attachPointVariations
        .SelectMany(static places => places.BuildAttachPoints)
        .Where(static point => point.Attached is not null);

    // An inactive cart keeps its bricks, but accepts no new ones.
    protected override void OnEnabled() => SetOccupiedPointsActive(true);

    void SetOccupiedPointsActive(bool isActive)
    {
        foreach (var point in OccupiedPoints) point.IsEnabled = isActive;
    }

    public bool HasAttachedBricksOrTottles() =>
        OccupiedPoints.Any() || tottleAttachPoints.Exists(static seat => seat.Attached is not null);

    public void ResetTottleAttachPoints()
    {
        foreach (var seat in tottleAttachPoints) seat.Reset();
    }

    protected override void OnDisabled() => SetOccupiedPointsActive(false);
}
