using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Spawner for the eggs that roll into the bird house scene, one at a time. It starts when the bird house is large enough.
/// </summary>
sealed class EggSupply(SceneController_TWET game)
{
    /// <summary>Minimum number of bricks on the bird house for eggs to appear.</summary>
    const int EggSpawnBrickCount = 3;

    /// <summary>Distance outside the left edge of the view at which eggs appear, in units.</summary>
    const float OffscreenMargin = 2;

    EggBrick_TWET? currentEggBrick;
    int currentEggIndex;

    /// <summary>Raised when the player taps an egg.</summary>
    public event Action<EggBrick_TWET>? EggTapped;

    /// <summary>Egg that is currently in the scene, or null. The egg counts until its shells have disappeared.</summary>
    public EggBrick_TWET? CurrentEggBrick => currentEggBrick.AliveOrNull();

    /// <summary>Spawns the next egg. Has no effect if there is already an egg, or if the bird house is too small.</summary>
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
