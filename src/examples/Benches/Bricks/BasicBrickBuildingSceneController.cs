using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.Scratch;

/// <summary>Minimal controller for brick-building scenes. Only registers the loose bricks of the scene.</summary>
public sealed class BasicBrickBuildingSceneController : AbstractSceneController<BasicBrickBuildingSceneController>
{
    public BrickBuildingController brickBuildingController = null!;

    public List<BuildComponent> looseBricks = [];

    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var brick in looseBricks) brick.SetData(brickBuildingController);
        brickBuildingController.AddLooseBricks(looseBricks);
    }
}
