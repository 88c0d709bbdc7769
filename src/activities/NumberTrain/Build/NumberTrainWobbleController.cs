namespace Mobbi.NumberTrain;

/// <summary>Lets the menu invite for longer than elsewhere: the train brings bricks of its own.</summary>
public sealed class NumberTrainWobbleController : WobbleController
{
    const int HintBrickLimit = 8;

    public BuildingStation station = null!;

    protected override bool WobbleCondition() =>
        Train.Instance.CurrentStation == station && BrickBuilding.Instance.AnchoredKiroBricks.Count < HintBrickLimit;
}
