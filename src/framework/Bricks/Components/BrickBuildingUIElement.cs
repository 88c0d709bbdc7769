using Mobbi.UI;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Slot of a dispenser menu from which the player drags new bricks into a building area.</summary>
public class BrickBuildingUIElement : CloudDispenserUIElement, IDataSetter<BrickBuildingController>
{
    protected BrickBuildingController? brickBuildingController;

    public virtual void SetData(BrickBuildingController controller) => brickBuildingController = controller;

    /// <summary>Spawns a brick at a world position, without a drag and without a sound.</summary>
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
