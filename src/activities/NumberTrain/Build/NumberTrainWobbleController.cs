namespace Mobbi.NumberTrain;

/// <summary>
/// Component that wobbles the buttons of the brick menu as a hint, while the train is at the building station and carries few bricks.
/// </summary>
public sealed class NumberTrainWobbleController : WobbleController
{
    /// <summary>
    /// Number of bricks on the train at or above which no hints are shown. Higher than in other activities, because the train has its own
    /// bricks.
    /// </summary>
    const int HintBrickLimit = 8;

    public BuildingStation station = null!;

    protected override bool WobbleCondition() =>
        Train.Instance.CurrentStation == station && BrickBuilding.Instance.AnchoredKiroBricks.Count < HintBrickLimit;
}
