using Toybox.Toys.Thoughts;
using static Mobbi.PlayHouse.BedroomKidState;

namespace Mobbi.PlayHouse;

/// <summary>Kid in the bedroom, who sleeps, dreams and wakes up, or bounces on the bed.</summary>
sealed class BedroomKid : BedroomCharacter
{
    /// <summary>Physics layer of the mattress.</summary>
    public const int BedLayer = 13;

    const string LyingDownParameter = "IsLyingDown";

    public Transform yawnFocusPoint = null!;
    public SoundClip? greetingClip;
    public SoundClip? yayClip;
    public SoundClip? excitedClip;
    public SoundClip? exhaleClip;
    public SoundClip? bounceClip;
    public SoundClip[] laughClips = [];
    public BedroomDreamSequence dreamSequence = null!;
    public BedroomBed bed = null!;

    /// <summary>Height of the kid bouncing on the bed, over normalised time (0 to 1). Used by <see cref="BedBouncing"/>.</summary>
    public KeyframeCurve bedBounce = HouseCurves.HopCurve((.3f, 1.15f), (.58f, 1), (.82f, .7f), (1, .35f));

    Coroutine? sleepCycle;
    BaseSnapPeg? dragStartPeg;

    public BedroomKid() => Bouncing = new(this);

    public BedBouncing Bouncing { get; }

    public BedroomKidState State { get; private set; }

    public override bool CanHoldGuitar => IsIdle() && !isDragged && !Bouncing.IsBouncing && !IsHopping;

    public override void OnTap(PointerEvent eventData)
    {
        room.CancelTimeOut();
        bool isUsualReaction = GameRandom.Happens(.7f);
        switch (State)
        {
            case Sleeping: WakeUp(); break;
            case AwakeInBed: Restart(ref sleepCycle, GotoSleep()); break;
            case AwakeOutOfBed: ReactOutOfBed(isUsualReaction); break;
        }
    }

    IEnumerator<Wait> GotoSleep()
    {
        const float LieDownSeconds = 1.25f;
        StopPerformance();
        ReleaseExpression();
        animator.SetBool(LyingDownParameter, true);
        PlayAudio(BedroomKidAudio.Yawn);
        SetState(Transitioning);
        yield return Wait.Seconds(LieDownSeconds);
        bed.blanket.PullUpHalfWay();
        SetState(Sleeping);
        room.audio.StartSnoring();
        yield return Wait.Seconds(GameRandom.Range(5, 20f));
        dreamSequence.Dream();
    }

    /// <summary>
    /// Plays the kid's reaction to a tap outside the bed. By day, this is usually a laugh and sometimes a greeting. At night, it is usually
    /// a yawn and sometimes a laugh.
    /// </summary>
    void ReactOutOfBed(bool isUsualReaction)
    {
        Action usualReaction = room.IsDay ? Laugh : Yawn;
        Action rareReaction = room.IsDay ? GreetUser : Laugh;
        if (isUsualReaction) usualReaction();
        else rareReaction();
    }

    public override void Yawn()
    {
        if (State != Sleeping) base.Yawn();
    }

    public override void ShowSurpriseAt(Transform target)
    {
        if (State == AwakeOutOfBed) base.ShowSurpriseAt(target);
    }

    public void GreetUser()
    {
        if (TrySay(BedroomKidAudio.Greeting)) WaveAt(Camera.GetCameraOf(this).Transform);
    }

    /// <summary>Plays a voice clip, and keeps the kid busy for three seconds. Returns false if the kid is already busy.</summary>
    bool TrySay(BedroomKidAudio line)
    {
        if (isPerformingInteraction) return false;
        room.CancelTimeOut();
        PlayAudio(line);
        StartPerformance(Pause(3));
        return true;
    }

    public void Laugh()
    {
        if (!TrySay(BedroomKidAudio.Laugh)) return;
        ReleaseExpression();
        this.StartNow("Tickle");
    }

    public SoundClip? PlayAudio(BedroomKidAudio kind) => room.PlayOneShot(kind switch
    {
        BedroomKidAudio.Greeting => greetingClip,
        BedroomKidAudio.Yay => yayClip,
        BedroomKidAudio.Yawn => GameRandom.Pick(yawnClips),
        BedroomKidAudio.Laugh => GameRandom.Pick(laughClips),
        BedroomKidAudio.Gasp => surpriseClip,
        BedroomKidAudio.Excited => excitedClip,
        BedroomKidAudio.Exhale => exhaleClip,
        _ => null,
    });

    public void SetDancing(bool isDancing) => animator.SetBool("Dancing", isDancing);

    public void GetIntoBed()
    {
        // The kid can hop into the bed while she is holding the guitar.
        var guitar = IsHoldingGuitar ? room.bedroomGuitar : null;
        ReleaseGuitar();
        guitar?.SnapBack();
        SetState(AwakeInBed);
        bed.blanket.PushDown();
    }

    public void GetOutOfBed()
    {
        sleepCycle?.Stop();
        if (State == Sleeping)
        {
            room.audio.StopSnoring();
            ExpressionChange(HumanExpression.Thoughtful, seconds: 4);
        }
        SetState(AwakeOutOfBed);
        bed.blanket.PullUp();
        StopDreaming();
        animator.SetTrigger("ToIdle");
    }

    void StopDreaming()
    {
        animator.SetBool(LyingDownParameter, false);
        if (dreamSequence.IsShown) dreamSequence.Pop();
    }

    public void WakeUp()
    {
        if (State == Sleeping) Restart(ref sleepCycle, PlayWakingUp());
    }

    IEnumerator<Wait> PlayWakingUp()
    {
        const float GetUpSeconds = 3.4f;
        room.audio.StopSnoring();
        StopDreaming();
        this.SetTriggerBriefly("WakeUp", resetAfter: .1f);
        bed.blanket.PushDown();
        SetState(Transitioning);
        yield return Wait.Seconds(GetUpSeconds);
        SetState(AwakeInBed);
    }

    public override void Drop()
    {
        if (CheckOverBed()) StartPerformance(Bouncing.BounceOnBedRoutine());
        else base.Drop();
    }

    bool CheckOverBed() => CanSitOn(bed.childPeg) && this.IsHighAbove(BedLayer, bed.childPeg);

    public override void TurnToCamera()
    {
        if (State == AwakeOutOfBed) base.TurnToCamera();
    }

    protected override void HandleOnDragBegin(PointerEvent pointer)
    {
        base.HandleOnDragBegin(pointer);
        dragStartPeg = Seat;
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        base.HandleOnDragEnd(pointer);
        if (IsInAir || Seat is not null) return;
        var peg = snapPegs.Find(IsReleasedOver);
        if (peg is not null) HopOnto(peg);

        // Whether the player releases the kid over the bed or toy house to which the given peg belongs.
        bool IsReleasedOver(BaseSnapPeg peg) =>
            peg != dragStartPeg && CanSitOn(peg) && peg.Transform.Parent?.IsUnderPointer(pointer) == true;
    }

    protected override void HandleYawn(float duration) => SetTemporaryObjectOfInterest(yawnFocusPoint, duration, overrideCurrent: true);

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        if (!Bouncing.IsBouncing) return;
        StopPerformance();
        Bouncing.Finish();
    }

    void SetState(BedroomKidState newState)
    {
        State = newState;
        room.CancelTimeOut();
    }
}
