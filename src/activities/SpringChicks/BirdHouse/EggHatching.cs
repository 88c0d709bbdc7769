using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Hatches an egg that the player has placed on a brick of the bird house, and puts the bird in its place.</summary>
sealed class EggHatching(SceneController_TWET game)
{
    Coroutine? hatching;

    /// <summary>Raised when a bird has hatched.</summary>
    public event Action<BirdBrick_TWET>? Hatched;

    /// <summary>Starts hatching an egg as soon as the player releases it on a brick.</summary>
    public void Start(EggBrick_TWET egg) => game.Restart(ref hatching, HatchWhenReleased(egg));

    IEnumerator<Wait> HatchWhenReleased(EggBrick_TWET egg)
    {
        // Waits until the drag ends, because a dragged egg also snaps to lower bricks on its way up.
        yield return Wait.Until(() => !egg.IsAlive() || !egg.IsDragging);
        if (!egg.IsAlive() || !egg.IsAttached || SceneController_TWET.IsEggAttachedToBase(egg)) yield break;
        egg.IsTouchable = false;
        yield return Wait.Seconds(1);
        HatchEgg(egg);
    }

    void HatchEgg(EggBrick_TWET egg)
    {
        // The vacuum cleaner may have removed the egg in the meantime.
        if (!egg.IsAlive() || egg.BrickBuildingProp.AttachPoint is not BuildAttachPoint point) return;
        var position = egg.Transform.Position;
        egg.OpenEgg();
        var bird = SpawnBird(egg.birdPrefab, position);
        Hatched?.Invoke(bird);
        game.NextFrame(() => PlaceBird(bird, point, egg));
        game.After(.5f, () =>
        {
            if (bird.IsAlive()) bird.Wobble(playWobbleSfx: false);
        });
    }

    BirdBrick_TWET SpawnBird(BirdBrick_TWET prefab, Vector3 position)
    {
        var bird = prefab.Object.Copy(position: position, rotation: Quaternion.Identity, isActive: true).Require<BirdBrick_TWET>();
        bird.SetData(game.brickBuildingController);
        game.brickBuildingController.AddLooseBrick(bird);
        return bird;
    }

    /// <summary>Attaches a hatched bird where its egg was. If there is no longer enough room, the bird falls.</summary>
    static void PlaceBird(BirdBrick_TWET bird, BuildAttachPoint point, EggBrick_TWET egg)
    {
        bool pointExists = point.IsAlive();
        if (pointExists && point.Attach(bird.BrickBuildingProp)) return;
        if (pointExists && egg.ParentModuleBrick.AliveOrNull() is { } carrier)
        {
            // The brick has been removed from the building in the meantime, but still carries the objects on top of it.
            bird.Transform.Position = point.Transform.Position;
            point.GetInParents<BuildComponent>()!.AttachModuleBricks(carrier, [bird]);
        }
        if (!bird.IsAttached) bird.BrickBuildingProp.ResetRigidbody();
    }
}
