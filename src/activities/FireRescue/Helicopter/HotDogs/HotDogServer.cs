using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>Frets beside the smoking stand. When that is saved he runs to it, and serves whenever he is tapped.</summary>
public sealed class HotDogServer : HotDogCustomer
{
    public Transform runningTarget = null!;

    /// <summary>His place behind the stand.</summary>
    public AttachPoint sellerPoint = null!;

    public AttachPoint sellerHoldingPoint = null!;
    public HelicopterHotDogController hotDogController = null!;
    public KeyCurve jumpingArc = null!;

    bool isInteractable = true;
    bool isOnTheWay;

    public bool IsAtHotdogStand => AttachPoint == sellerPoint;

    public override bool IsAvailableToHoldProp => true;

    bool IsSpotFree => hotDogController.respawnAttachPoint.RespawnAttachPoint.IsAvailable;

    public void SpawnHotDog()
    {
        if (!isInteractable && !IsSpotFree) return;
        isInteractable = false;
        CallAfter(1, () => isInteractable = true);
        PickUp();
        CallAfter(.4f, hotDogController.SpawnProp);
    }

    public bool PickUp() => TrySetState(new PickingUpState(new IdleState()));

    protected override void FretAtFirstSight() => After(Chance.Range(0, .65f), () => Fret());

    protected override void OnStarted()
    {
        base.OnStarted();
        hotDogController.OnProgressComplete += GoToHotdogStand;
    }

    // His way ends with the site: whoever comes back finds him in his place.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!isOnTheWay) return;
        isOnTheWay = false;
        touchInput.SetInteractive(true);
        AttachToPoint(sellerPoint);
        BeReadyToServe();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        hotDogController.OnProgressComplete -= GoToHotdogStand;
    }

    protected override void HandleTap()
    {
        if (IsAtHotdogStand && IsSpotFree) SpawnHotDog();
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
        WhenIdle(() => Run(RunToStand()));
    }

    IEnumerator<Wait> RunToStand()
    {
        while (!IsIdle || IsSitting) yield return Wait.Frame;
        touchInput.SetInteractive(false);
        if (Seek(runningTarget, 1, true, () => WhenIdle(JumpBehindStand), () => IsTappable = true)) yield break;
        touchInput.SetInteractive(true);
        isOnTheWay = false;
    }

    void JumpBehindStand() => JumpToAttachPoint(sellerPoint, 1, jumpingArc, 1, BeReadyToServe);

    // From now on he can be tapped, but no longer carried off.
    void BeReadyToServe()
    {
        isOnTheWay = false;
        IsDraggable = false;
        IsTappable = true;
    }
}
