namespace Mobbi.NumberTrain;

/// <summary>
/// Wobbles the brick menu buttons to prompt the player, while the train is at the building station with few bricks on it.
/// </summary>
public sealed class NumberTrainWobbleController : WobbleController
{
    /// <summary>Number of bricks on the train from which the buttons no longer wobble. Includes the train's own bricks.</summary>
    const int HintBrickLimit = 8;

    public BuildingStation station = null!;

    protected override bool WobbleCondition() =>
        Train.Instance.CurrentStation == station && BrickBuilding.Instance.AnchoredKiroBricks.Count < HintBrickLimit;
}
