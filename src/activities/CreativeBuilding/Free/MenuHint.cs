namespace Mobbi.CreativeBuilding;

/// <summary>
/// Component that makes the menu wobble at intervals to prompt the player, until a few bricks have been added to the building.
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
