namespace Mobbi.CreativeBuilding;

/// <summary>Lets the menu wobble now and then, until the child has added a few bricks of its own.</summary>
sealed class MenuHint : WobbleController
{
    const int HintBrickLimit = 4;

    public FreeBuilding building = null!;

    protected override bool WobbleCondition() => building.AnchoredKiroBricks.Skip(1).Except(building.welcome).Count() < HintBrickLimit;
}
