using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.Scratch;

/// <summary>The least that building needs: bricks that lie about are made known to the building.</summary>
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
