using Mobbi.UI;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Menu button from which the player drags new bricks into the building area.</summary>
public class BrickBuildingUIElement : CloudDispenserUIElement, IDataSetter<BrickBuildingController>
{
    protected BrickBuildingController? brickBuildingController;

    public virtual void SetData(BrickBuildingController controller) => brickBuildingController = controller;

    /// <summary>Creates a brick at a position, without a touch and without playing a sound.</summary>
    public virtual Transform SpawnBrick(Vector3 position)
    {
        var brick = SpawnNextItem(position);
        InitializeItem(brick);
        return brick;
    }

    protected override void InitializeItem(Transform item)
    {
        base.InitializeItem(item);
        if (brickBuildingController.AliveOrNull() is { } building) item.Get<IDataSetter<BrickBuildingController>>()?.SetData(building);
        item.Get<BuildComponent>()?.Initialize();
    }
}
