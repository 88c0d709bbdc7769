namespace Mobbi.RecycleAndGo;

/// <summary>Makes the recycling machine turn the bricks in its slots into a gift for the waiting kid.</summary>
sealed class GiftMaking(MNSceneController controller)
{
    /// <summary>Delay between pressing the machine's button and the appearance of the gift, in seconds.</summary>
    const float GiftDelay = 2.5f;
    const float GiftRiseTime = 1;

    /// <summary>Maximum time between two bricks being sucked into the machine, in seconds.</summary>
    const float MaxSuctionInterval = .25f;

    const float CheerDelay = .1f;

    Coroutine? producingGift;

    public MNRecicledGift? CurrentGift { get; private set; }

    public void Stop() => producingGift?.Stop();

    public void RemoveGift()
    {
        if (CurrentGift.AliveOrNull() is { } gift) MNSceneController.DestroyProp(gift);
        CurrentGift = null;
    }

    /// <summary>Makes the machine suck in the bricks from its slots and produce the gift for their combination.</summary>
    public void CheckForGiftPattern()
    {
        var slotContents = controller.attachpointController.GetChosenBricksAttached();
        controller.RunCoroutine(SuckUpBricks(controller.attachpointController.GetBricksAttached()));
        if (controller.recicledGifts.Find(gift => gift.IsMadeOf(slotContents)) is { } giftPrefab)
        {
            controller.Restart(ref producingGift, RespawnChosenGift(giftPrefab));
            return;
        }
        // The slots are empty, because the only brick has not reached its slot yet. The child continues to wait.
        controller.CurrentKid!.SetCurrentState(MNTottle.SceneState.OnScene);
        controller.ToggleRecycleButton(controller.attachpointController.HasAnyBrickAttached);
    }

    // Makes the machine suck in the bricks one after another, starting with the brick nearest to the upper right corner of the screen.
    IEnumerator<Wait> SuckUpBricks(List<MNBrick> usedBricks)
    {
        DetachBricks(usedBricks);
        var camera = Camera.GetCameraOf(controller);
        var corner = camera.GetRightEdge(camera.GetTopEdge(controller.giftRespawn.Position));
        float interval = MathF.Min(1f / Math.Max(usedBricks.Count, 1), MaxSuctionInterval);
        foreach (var brick in usedBricks.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner)))
        {
            controller.RunCoroutine(SuckUp(brick));
            yield return Wait.Seconds(interval);
        }
    }

    static void DetachBricks(List<MNBrick> bricks)
    {
        foreach (var brick in bricks)
        {
            brick.IsTouchable = false;
            brick.Detach();
            brick.SetRigidBodyKinematic(true);
        }
    }

    IEnumerator<Wait> SuckUp(MNBrick brick)
    {
        brick.ShowAbductionLines(true);
        yield return Wait.For(controller.RunCoroutine(new SuckUpEffect { Shake = controller.shakeCurve }.Play(brick.Transform)));
        controller.Remove(brick);
    }

    IEnumerator<Wait> RespawnChosenGift(MNRecicledGift giftPrefab)
    {
        yield return Wait.Seconds(GiftDelay);
        var gift = CreateGift(giftPrefab);
        CurrentGift = gift;
        CelebrateNewGift();
        var hatch = controller.giftRespawnAttPoint;
        yield return Wait.For(gift.Transform.MoveTo(GiftRiseTime, y: hatch.Transform.Position.Y).WithEase(Ease.OutQuint));
        hatch.Attach(gift);
        (gift as MNSparklyStar)?.TurnOn();
        controller.CurrentKid!.GetTheGiftAndCelebrate(gift, controller.kidRespawn);
        controller.ResetTimeout();
    }

    MNRecicledGift CreateGift(MNRecicledGift prefab)
    {
        var spawnPoint = controller.giftRespawn;
        var gift = prefab.Object.Copy(spawnPoint, spawnPoint.Position, spawnPoint.Rotation, isActive: true).Require<MNRecicledGift>();
        gift.IsTouchable = false;
        return gift;
    }

    void CelebrateNewGift()
    {
        controller.confettiController.RevealConfetti();
        controller.PlayAudio(MNSceneController.AudioId.SfxFireworks);
        controller.PlayAudio(MNSceneController.AudioId.SfxKidsCheer);
        controller.After(CheerDelay, () => controller.zuby.Celebrate());
        controller.PlayAudio(MNSceneController.AudioId.RecyclingSound);
    }
}
