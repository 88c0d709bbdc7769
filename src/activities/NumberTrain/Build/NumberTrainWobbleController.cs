namespace Mobbi.NumberTrain;

/// <summary>
/// Makes the buttons of the brick menu wobble as a hint while the train is at the building station and carries few bricks.
/// </summary>
public sealed class NumberTrainWobbleController : WobbleController
{
    /// <summary>
    /// Number of bricks from which on there are no hints. Higher than in other activities, because the train has bricks of its own.
    /// </summary>
    const int HintBrickLimit = 8;

    public BuildingStation station = null!;

    protected override bool WobbleCondition() =>
        Train.Instance.CurrentStation == station && BrickBuilding.Instance.AnchoredKiroBricks.Count < HintBrickLimit;
}
