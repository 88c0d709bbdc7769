using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Spawns the eggs that roll into the bird house sub-scene, one at a time, once the bird house is large enough.</summary>
sealed class EggSupply(SceneController_TWET game)
{
    /// <summary>Minimum number of bricks on the bird house before eggs appear.</summary>
    const int EggSpawnBrickCount = 3;

    /// <summary>Distance from the left screen edge at which eggs spawn off-screen, in units.</summary>
    const float OffscreenMargin = 2;

    EggBrick_TWET? currentEggBrick;
    int currentEggIndex;

    /// <summary>Raised when the player taps an egg.</summary>
    public event Action<EggBrick_TWET>? EggTapped;

    /// <summary>Current egg in the scene, or null. Remains set after hatching until the shells have disappeared.</summary>
    public EggBrick_TWET? CurrentEggBrick => currentEggBrick.AliveOrNull();

    /// <summary>Spawns the next egg. Does nothing if there is already one, or if the bird house is too small.</summary>
    public void SpawnEggIfDue()
    {
        if (CurrentEggBrick is not null) return;
        var bricks = game.brickBuildingController.AnchoredBricks;
        int brickCount = bricks.Count(static brick => brick is not (BuildComponentTottle or BasePlate));
        if (brickCount >= EggSpawnBrickCount) SpawnEgg();
    }

    void SpawnEgg()
    {
        var restPosition = game.eggSpawnPoint.Position;
        var startPosition = Camera.GetCameraOf(game).GetLeftEdge(restPosition, OffscreenMargin);
        var prefab = game.eggBrickPrefabs[currentEggIndex].Object;
        var egg = prefab.Copy(position: startPosition, rotation: Quaternion.Identity, isActive: true).Require<EggBrick_TWET>();
        currentEggBrick = egg;
        currentEggIndex = (currentEggIndex + 1) % game.eggBrickPrefabs.Length;
        egg.SetData(game.brickBuildingController);
        game.brickBuildingController.AddLooseBrick(egg);
        egg.BrickBuildingProp.OnTap += _ => EggTapped?.Invoke(egg);
        egg.RollToPosition(restPosition);
    }
}
