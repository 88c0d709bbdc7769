namespace Mobbi.RecycleAndGo;

/// <summary>Makes the recycling machine turn the bricks in its slots into a gift for the child who is waiting.</summary>
sealed class GiftMaking(MNSceneController workshop)
{
    /// <summary>Delay before the gift appears after the machine's button has been pressed, in seconds.</summary>
    const float GiftDelay = 2.5f;
    const float GiftRiseTime = 1;

    /// <summary>Maximum interval between two bricks that the machine sucks in, in seconds.</summary>
    const float MaxSuctionInterval = .25f;

    const float CheerDelay = .1f;

    Coroutine? nextGift;

    public MNRecicledGift? CurrentGift { get; private set; }

    public void Stop() => nextGift?.Stop();

    public void RemoveGift()
    {
        if (CurrentGift.AliveOrNull() is { } gift) MNSceneController.DestroyProp(gift);
        CurrentGift = null;
    }

    /// <summary>Makes the machine suck in the bricks from its slots, and create the gift for their combination.</summary>
    public void CheckForGiftPattern()
    {
        var slotContents = workshop.attachpointController.GetChosenBricksAttached();
        workshop.RunCoroutine(SuckUpBricks(workshop.attachpointController.GetBricksAttached()));
        if (workshop.recicledGifts.Find(gift => gift.IsMadeOf(slotContents)) is { } giftPrefab)
        {
            workshop.Restart(ref nextGift, RespawnChosenGift(giftPrefab));
            return;
        }
        // The slots are empty, because the only brick has not reached its slot yet. The child continues to wait.
        workshop.CurrentKid!.SetCurrentState(MNTottle.SceneState.OnScene);
        workshop.ToggleRecycleButton(workshop.attachpointController.HasAnyBrickAttached);
    }

    // Makes the machine suck in the bricks one after another, starting with the brick nearest to the upper right corner of the screen.
    IEnumerator<Wait> SuckUpBricks(List<MNBrick> usedBricks)
    {
        DetachBricks(usedBricks);
        var camera = Camera.GetCameraOf(workshop);
        var corner = camera.GetRightEdge(camera.GetTopEdge(workshop.giftRespawn.Position));
        float interval = MathF.Min(1f / Math.Max(usedBricks.Count, 1), MaxSuctionInterval);
        foreach (var brick in usedBricks.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner)))
        {
            workshop.RunCoroutine(SuckUp(brick));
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
        yield return Wait.For(workshop.RunCoroutine(new SuckUpEffect { Shake = workshop.shakeCurve }.Play(brick.Transform)));
        workshop.Remove(brick);
    }

    IEnumerator<Wait> RespawnChosenGift(MNRecicledGift giftPrefab)
    {
        yield return Wait.Seconds(GiftDelay);
        var gift = CreateGift(giftPrefab);
        CurrentGift = gift;
        CelebrateNewGift();
        var hatch = workshop.giftRespawnAttPoint;
        yield return Wait.For(gift.Transform.MoveTo(GiftRiseTime, y: hatch.Transform.Position.Y).WithEase(Ease.OutQuint));
        hatch.Attach(gift);
        (gift as MNSparklyStar)?.TurnOn();
        workshop.CurrentKid!.GetTheGiftAndCelebrate(gift, workshop.kidRespawn);
        workshop.ResetTimeout();
    }

    MNRecicledGift CreateGift(MNRecicledGift prefab)
    {
        var spawnPoint = workshop.giftRespawn;
        var gift = prefab.Object.Copy(spawnPoint, spawnPoint.Position, spawnPoint.Rotation, isActive: true).Require<MNRecicledGift>();
        gift.IsTouchable = false;
        return gift;
    }

    void CelebrateNewGift()
    {
        workshop.confettiController.RevealConfetti();
        workshop.PlayAudio(MNSceneController.AudioId.SfxFireworks);
        workshop.PlayAudio(MNSceneController.AudioId.SfxKidsCheer);
        workshop.After(CheerDelay, () => workshop.zuby.Celebrate());
        workshop.PlayAudio(MNSceneController.AudioId.RecyclingSound);
    }
}
