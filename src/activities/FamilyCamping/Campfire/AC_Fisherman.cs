namespace Mobbi.FamilyCamping;

/// <summary>
/// Father of the family, who fishes near the campfire. A tap casts the line. The next tap reels it in, with a fish if one has bitten.
/// </summary>
public sealed class AC_Fisherman : AC_MobbiHuman
{
    public AC_FishingRod fishingRod = null!;
    public Animator fishingRodAnimator = null!;
    public AC_FishingCatch fishingCatch = null!;

    /// <summary>Landing position of the caught fish.</summary>
    public Transform keepFishLocation = null!;

    /// <summary>Point above the water that the father looks at while fishing.</summary>
    public Transform watchForCatch = null!;

    /// <summary>Minimum time between casting the line and a bite, in seconds.</summary>
    public float catchWaitMin = 3;

    /// <summary>Maximum time between casting the line and a bite, in seconds.</summary>
    public float catchWaitMax = 8;

    Coroutine? catchWait;
    bool catchOnLine;

    /// <summary>Raised when the father starts to reel in a fish.</summary>
    public event Action<AC_FishingCatch>? OnPullCatchEvent;

    /// <summary>Raised when the caught fish has landed at <see cref="keepFishLocation"/>.</summary>
    public event Action<AC_FishingCatch>? OnKeepCatchEvent;

    public bool HasBite => FishingAnimation.StateHasBite;

    public bool CastingOff => FishingAnimation.StateCastOff;

    public bool Fishing => FishingAnimation.StateFishing;

    AC_FishermanAnim FishingAnimation => (AC_FishermanAnim)anim;

    bool waitingForCatch => catchWait is { IsRunning: true };

    public override bool IsIdle() => anim.IsIdle && !catchOnLine && !waitingForCatch;

    public override void HandleTap(PointerEvent pointer)
    {
        const float PullTime = 2.2f;
        if (IsIdle()) CastOff();
        else if (Fishing) PullEmpty();
        else if (HasBite && !catchOnLine)
        {
            PullCatch();
            After(PullTime, KeepCatch);
        }
        else base.HandleTap(pointer);
    }

    public void HandleTimeOut()
    {
        if (!IsIdle()) return;
        LookAtCamera(2.5f);
        anim.Wave();
    }

    public void LookAtWater(float duration) => LookAt(watchForCatch, duration);

    protected override void OnCreated()
    {
        base.OnCreated();
        DisableDragging(true);
    }

    void CastOff()
    {
        const float CastTime = 1.5f;
        FishingAnimation.CastOff();
        catchWait = After(GameRandom.Range(catchWaitMin, catchWaitMax) + CastTime, GetBite);
        Show(HumanExpression.Excited, seconds: 3);
        LookAtWater(6);
        fishingRodAnimator.SetTrigger("Idle");
        Sound.Play("sfx_swish", Transform, delay: .45f);
    }

    void GetBite()
    {
        FishingAnimation.GetBite();
        fishingCatch.AttachToHook();
        fishingRod.BiteFish();
        Show(HumanExpression.Surprised, seconds: 3);
        LookAtWater(5);
        fishingRodAnimator.SetTrigger("HasBite");
    }

    void PullEmpty()
    {
        catchWait?.Stop();
        FishingAnimation.PullEmpty();
        ReelIn(HumanExpression.Sad);
    }

    void PullCatch()
    {
        FishingAnimation.PullCatch();
        catchOnLine = true;
        OnPullCatchEvent?.Invoke(fishingCatch);
        ReelIn(HumanExpression.Pleased);
        // Turn the father back from the direction of the fish. Otherwise, the next cast would land on the shore.
        Transform.RotateLocalTo(Quaternion.Identity, seconds: 1);
    }

    void ReelIn(Vector3 expression)
    {
        fishingRod.EasePositionOfHook();
        Show(expression, seconds: 1.5f);
        LookAtWater(3);
        fishingRodAnimator.SetTrigger("Idle");
        Sound.Play("sfx_reel_ratchet", Transform);
    }

    void KeepCatch()
    {
        FishingAnimation.KeepCatch();
        fishingCatch.ToTarget(keepFishLocation.Position, OnKeepCatchEvent);
        LookAtCamera(3);
        Show(HumanExpression.Pleased, seconds: 1.5f);
        catchOnLine = false;
    }
}
