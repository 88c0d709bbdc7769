namespace Mobbi.FireRescue;

/// <summary>
/// Server of the hot-dog stand. Panics while the grill smokes. Once the mission is complete, he runs to the stand and hands out a hot dog
/// whenever he is tapped.
/// </summary>
public sealed class HotDogServer : HotDogCustomer
{
    public Transform runningTarget = null!;

    /// <summary>The server's attach point behind the hot-dog stand.</summary>
    public AttachPoint sellerPoint = null!;

    public AttachPoint sellerHoldingPoint = null!;
    public HelicopterHotDogController hotDogController = null!;
    public KeyframeCurve jumpingArc = null!;

    bool isInteractable = true;
    bool isOnTheWay;

    public bool IsAtHotdogStand => AttachPoint == sellerPoint;

    public override bool IsAvailableToHoldProp => true;

    bool IsRespawnPointFree => hotDogController.respawnAttachPoint.RespawnAttachPoint.IsAvailable;

    public void SpawnHotDog()
    {
        const float SpawnPause = 1;
        const float PickUpDelay = .4f;
        // While the stand has no hot dog, each tap counts: the next hot dog only appears if its place is still free then.
        bool isServing = !isInteractable;
        if (isServing && !IsRespawnPointFree) return;
        isInteractable = false;
        CallAfter(SpawnPause, () => isInteractable = true);
        // The gesture would end the server's run to the stand.
        if (!isOnTheWay) PickUp();
        CallAfter(PickUpDelay, hotDogController.SpawnProp);
    }

    public bool PickUp() => TrySetState(new PickingUpState(new IdleState()));

    protected override void GreetAtFirstSight() => After(GameRandom.Range(0, .65f), () => Fret());

    protected override void OnStarted()
    {
        base.OnStarted();
        hotDogController.OnProgressComplete += GoToHotdogStand;
    }

    // Moves the server behind the stand if his run was interrupted when the mission site was deactivated.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (isOnTheWay) ArriveAtStand();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        hotDogController.OnProgressComplete -= GoToHotdogStand;
    }

    protected override void HandleTap()
    {
        if (IsAtHotdogStand && IsRespawnPointFree) SpawnHotDog();
        else base.HandleTap();
    }

    void GoToHotdogStand()
    {
        isOnTheWay = true;
        if (IsHoldingProp)
        {
            propHolders.DidPerformTapReaction();
            WhenIdle(CelebrateAndRun);
        }
        else CelebrateAndRun();
    }

    void CelebrateAndRun()
    {
        Celebrate();
        WhenIdle(() => RunCoroutine(RunToStand()));
    }

    IEnumerator<Wait> RunToStand()
    {
        while (!IsIdle || IsSitting) yield return Wait.NextFrame;
        touchInput.SetInteractive(false);
        bool isRunning = Seek(runningTarget, stoppingDistance: 1, doRun: true, () => WhenIdle(JumpBehindStand), () => IsTappable = true);
        if (isRunning) yield break;
        touchInput.SetInteractive(true);
        isOnTheWay = false;
    }

    void JumpBehindStand() => JumpToAttachPoint(sellerPoint, duration: 1, jumpingArc, curveMultiplier: 1, PrepareToServe);

    void ArriveAtStand()
    {
        touchInput.SetInteractive(true);
        AttachToPoint(sellerPoint);
        PrepareToServe();
    }

    // Makes the server ready to hand out hot dogs. He can be tapped, but no longer dragged.
    void PrepareToServe()
    {
        isOnTheWay = false;
        IsDraggable = false;
        IsTappable = true;
    }
}
