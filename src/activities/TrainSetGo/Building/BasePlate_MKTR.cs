using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>What the child builds on: the floor of one cart, with its seats.</summary>
public class BasePlate_MKTR : BasePlate
{
    public List<TrainTottleAttachPoint_TSG> tottleAttachPoints = [];

    IEnumerable<BuildAttachPoint> TakenPoints => attachPointVariations.SelectMany(static places => places.BuildAttachPoints)
        .Where(static point => point.Attached is not null);

    public bool HasAttachedBricksOrTottles() => TakenPoints.Any() || tottleAttachPoints.Exists(static seat => seat.Attached is not null);

    public void ResetTottleAttachPoints()
    {
        foreach (var seat in tottleAttachPoints) seat.Reset();
    }

    // A cart that is switched off keeps what stands on it, and takes nothing more.
    protected override void OnEnabled() => SetTakenPointsActive(true);

    protected override void OnDisabled() => SetTakenPointsActive(false);

    void SetTakenPointsActive(bool isOn)
    {
        foreach (var point in TakenPoints) point.IsEnabled = isOn;
    }
}
