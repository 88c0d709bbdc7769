namespace Mobbi.FestiveFun;

/// <summary>
/// Drops batches of presents down the living room's chimney. The family celebrates when a whole batch is on the building.
/// </summary>
sealed class GiftDelivery(SceneController_DECK room)
{
    const int BatchSize = 3;

    // Delay between the moment when the building is large enough and the first present, in seconds.
    const float BatchDelay = 2;

    readonly List<Gift_DECK> giftsInScene = [];

    // Whether the family has celebrated the current batch.
    bool hasCelebrated;

    // Coroutine of the delay before the next batch, or null.
    Coroutine? nextBatch;

    public IReadOnlyList<Gift_DECK> InScene => giftsInScene;

    public void Add(Gift_DECK gift) => giftsInScene.Add(gift);

    public void Remove(Gift_DECK gift) => giftsInScene.Remove(gift);

    /// <summary>Schedules the next batch of presents. It is skipped if there are still presents in the room by then.</summary>
    public void ScheduleBatch()
    {
        if (nextBatch is not { IsRunning: true }) room.After(ref nextBatch, BatchDelay, StartBatch);
    }

    void StartBatch()
    {
        if (giftsInScene.Count > 0 || room.giftRespawner.IsThrowing) return;
        hasCelebrated = false;
        // Otherwise, a present could land on the kid.
        if (!room.CurrentChild.IsDragging) room.CurrentChild.Require<TottleBrick>().GoToInitialPosition();
        room.giftRespawner.RespawnGifts();
    }

    /// <summary>Ends the current batch of presents, even if incomplete, so that the next building triggers a new one.</summary>
    public void EndBatch()
    {
        nextBatch?.Stop();
        room.giftRespawner.StopGifts();
        giftsInScene.Clear();
    }

    /// <summary>Cancels the next batch, and stops the delivery of the current one. Called when the player leaves.</summary>
    public void HandlePlayerLeaving()
    {
        nextBatch?.Stop();
        room.giftRespawner.StopGifts();
    }

    /// <summary>
    /// Ends the current batch if it is incomplete, and removes its presents from the floor, so that the next building triggers a new one.
    /// Called while the room is off-screen.
    /// </summary>
    public void RemoveIncompleteBatch()
    {
        // A batch is also incomplete if the player has lost a present off the screen.
        if (giftsInScene.Count == BatchSize) return;
        foreach (var gift in giftsInScene)
        {
            if (room.brickBuilding.AnchoredKiroBricks.Contains(gift)) continue;
            room.brickBuilding.ReleaseBrick(gift);
            gift.Object.Destroy();
        }
        giftsInScene.Clear();
    }

    public void CelebrateIfAllArePlaced()
    {
        if (hasCelebrated || giftsInScene.Count != BatchSize) return;
        bool areAllOnBuilding = giftsInScene.TrueForAll(room.brickBuilding.AnchoredKiroBricks.Contains);
        if (!areAllOnBuilding) return;
        hasCelebrated = true;
        room.Celebrate();
    }
}
