namespace Mobbi.CreativeBuilding;

/// <summary>
/// Idle prompt of the free building scene. Wobbles the brick menu at intervals until the player has added a few bricks to the building.
/// </summary>
sealed class MenuHint : WobbleController
{
    const int HintBrickLimit = 4;

    public FreeBuilding building = null!;

    protected override bool WobbleCondition()
    {
        // The first brick is the base plate.
        var addedBricks = building.AnchoredKiroBricks.Skip(1).Except(building.exampleBricks);
        return addedBricks.Count() < HintBrickLimit;
    }
}
