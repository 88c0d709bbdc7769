namespace Mobbi.FamilyCamping;

/// <summary>Dad on his stool. A tap casts the line, and another pulls it in: empty, or with the fish that has bitten meanwhile.</summary>
public sealed class AC_Fisherman : AC_MobbiHuman
{
    public AC_FishingRod fishingRod = null!;
    public Animator fishingRodAnimator = null!;
    public AC_FishingCatch fishingCatch = null!;
    public Transform keepFishLocation = null!;
    public Transform watchForCatch = null!;

    /// <summary>Seconds until a fish bites, after the cast.⧉2</summary>
    public float catchWaitMin = 3;
    public float catchWaitMax = 8;

    Coroutine? catchWait;
    bool catchOnLine;

    public event Action<AC_FishingCatch>? OnPullCatchEvent, OnKeepCatchEvent;

    public bool HasBite => fanim.StateHasBite;

    public bool CastingOff => fanim.StateCastOff;

    public bool Fishing => fanim.StateFishing;

    AC_FishermanAnim fanim => (AC_FishermanAnim)anim;

    bool waitingForCatch => catchWait is { IsRunning: true };

    public override bool IsIdle() => anim.IsIdle && !catchOnLine && !waitingForCatch;

    public override void HandleTap(PointerEvent pointer)
    {
        if (IsIdle()) CastOff();
        else if (Fishing) PullEmpty();
        else if (HasBite && !catchOnLine)
        {
            PullCatch();
            After(2.2f, KeepCatch);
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
        fanim.CastOff();
        catchWait = After(Chance.Range(catchWaitMin, catchWaitMax) + 1.5f, GetBite);
        Show(HumanExpression.Excited, 3);
        LookAtWater(6);
        fishingRodAnimator.SetTrigger("Idle");
        Sound.Play("sfx_swish", Transform, delay: .45f);
    }

    void GetBite()
    {
        fanim.GetBite();
        fishingCatch.AttachToHook();
        fishingRod.BiteFish();
        Show(HumanExpression.Surprised, 3);
        LookAtWater(5);
        fishingRodAnimator.SetTrigger("HasBite");
    }

    void PullEmpty()
    {
        catchWait?.Stop();
        fanim.PullEmpty();
        PullIn(HumanExpression.Sad);
    }

    void PullCatch()
    {
        fanim.PullCatch();
        catchOnLine = true;
        OnPullCatchEvent?.Invoke(fishingCatch);
        PullIn(HumanExpression.Pleased);
        // The fish has pulled him round, and the next cast would go ashore.
        Transform.RotateLocalTo(Quaternion.Identity, 1);
    }

    void PullIn(Vector3 expression)
    {
        fishingRod.EasePositionOfHook();
        Show(expression, 1.5f);
        LookAtWater(3);
        fishingRodAnimator.SetTrigger("Idle");
        Sound.Play("sfx_reel_ratchet", Transform);
    }

    void KeepCatch()
    {
        fanim.KeepCatch();
        fishingCatch.ToTarget(keepFishLocation.Position, OnKeepCatchEvent);
        LookAtCamera(3);
        Show(HumanExpression.Pleased, 1.5f);
        catchOnLine = false;
    }
}
