using Toybox.Toys.Thoughts;
using static Mobbi.PlayHouse.BedroomKidState;

namespace Mobbi.PlayHouse;

/// <summary>The child who goes to bed, sleeps, dreams and is woken, or bounces on the bed instead.</summary>
sealed class BedroomKid : BedroomCharacter
{
    /// <summary>The physics layer of the mattress.</summary>
    public const int BedLayer = 13;

    static readonly string[] tricks = ["SpinCouch", "AlternateCouch", "BackflipCouch"];

    public Transform yawnFocusPoint = null!;
    public SoundClip? greetingClip;
    public SoundClip? yayClip;
    public SoundClip? excitedClip;
    public SoundClip? exhaleClip;
    public SoundClip? bounceClip;
    public SoundClip[] laughClips = [];
    public BedroomDreamSequence dreamSequence = null!;
    public BedroomBed bed = null!;

    /// <summary>Her height above the bed over all her bounces.</summary>
    public KeyCurve bedBounce = HouseCurves.HopCurve((.3f, 1.15f), (.58f, 1), (.82f, .7f), (1, .35f));

    Coroutine? sleepCycle;
    BaseSnapPeg? takenFrom;

    public BedroomKidState State { get; private set; }

    public bool IsBouncing { get; private set; }

    public override bool CanHoldGuitar => IsIdle() && !isDragged && !IsBouncing && !IsHopping;

    public override void OnTap(PointerEvent eventData)
    {
        room.CancelTimeOut();
        bool isUsual = Chance.Happens(.7f);
        switch (State)
        {
            case Sleeping: WakeUp(); break;
            case AwakeInBed: Restart(ref sleepCycle, GotoSleep()); break;
            case AwakeOutOfBed when room.IsDay && !isUsual: GreetUser(); break;
            case AwakeOutOfBed when room.IsNight && isUsual: Yawn(); break;
            case AwakeOutOfBed: Laugh(); break;
        }
    }

    public override void Yawn()
    {
        if (State != Sleeping) base.Yawn();
    }

    public override void ShowSurpriseAt(Transform lookAt)
    {
        if (State == AwakeOutOfBed) base.ShowSurpriseAt(lookAt);
    }

    public void GreetUser()
    {
        if (TrySay(BedroomKidAudio.Greeting)) WaveAt(Camera.For(this).Transform);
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
        BedroomKidAudio.Yawn => Chance.Pick(yawnClips),
        BedroomKidAudio.Laugh => Chance.Pick(laughClips),
        BedroomKidAudio.Gasp => surpriseClip,
        BedroomKidAudio.Excited => excitedClip,
        BedroomKidAudio.Exhale => exhaleClip,
        _ => null,
    });

    public void SetDancing(bool dances) => animator.SetBool("Dancing", dances);

    public void GetIntoBed()
    {
        // A hop into bed would take it along.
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
            ExpressionChange(HumanExpression.Thoughtful, 4);
        }
        SetState(AwakeOutOfBed);
        bed.blanket.PullUp();
        StopDreaming();
        animator.SetTrigger("ToIdle");
    }

    public void WakeUp()
    {
        if (State == Sleeping) Restart(ref sleepCycle, WakingUp());
    }

    public override void Drop()
    {
        if (CheckOverBed()) Perform(BounceOnBedRoutine());
        else base.Drop();
    }

    public override void TurnToCamera()
    {
        if (State == AwakeOutOfBed) base.TurnToCamera();
    }

    protected override void HandleOnDragBegin(PointerEvent pointer)
    {
        base.HandleOnDragBegin(pointer);
        takenFrom = Seat;
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        base.HandleOnDragEnd(pointer);
        if (IsInAir || Seat is not null || IsClumsyTap(pointer)) return;
        if (snapPegs.Find(IsLedTo) is { } place) HopOnto(place);

        // Into her bed, or into the toy house.
        bool IsLedTo(BaseSnapPeg peg) => peg != takenFrom && CanSitOn(peg) && peg.Transform.Parent?.IsUnder(pointer) == true;
    }

    protected override void HandleYawn(float duration) => SetTemporaryObjectOfInterest(yawnFocusPoint, duration, true);

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        if (!IsBouncing) return;
        StopPerforming();
        FinishBouncing();
    }

    /// <summary>Says a line and is busy for three seconds, unless she is busy already.</summary>
    bool TrySay(BedroomKidAudio line)
    {
        if (isPerformingInteraction) return false;
        room.CancelTimeOut();
        PlayAudio(line);
        Perform(Pause(3));
        return true;
    }

    bool CheckOverBed() => CanSitOn(bed.childPeg) && this.IsHighAbove(BedLayer, bed.childPeg);

    void SetBouncing(bool bounces)
    {
        animator.SetBool("OverEnvironment", IsBouncing = bounces);
        animator.SetBool("OnCouch", bounces);
    }

    void SetState(BedroomKidState newState)
    {
        State = newState;
        room.CancelTimeOut();
    }

    void FinishBouncing()
    {
        PlayAudio(BedroomKidAudio.Exhale);
        this.StartNow("EndCouch");
        bed.StopBouncing();
    }

    void StopDreaming()
    {
        animator.SetBool("IsLyingDown", false);
        if (dreamSequence.IsShown) dreamSequence.Pop();
    }

    IEnumerator<Wait> GotoSleep()
    {
        StopPerforming();
        ReleaseExpression();
        animator.SetBool("IsLyingDown", true);
        PlayAudio(BedroomKidAudio.Yawn);
        SetState(Transitioning);
        yield return Wait.Seconds(1.25f);
        bed.blanket.PullUpHalfWay();
        SetState(Sleeping);
        room.audio.StartSnoring();
        yield return Wait.Seconds(Chance.Range(5, 20f));
        dreamSequence.Dream();
    }

    IEnumerator<Wait> WakingUp()
    {
        room.audio.StopSnoring();
        StopDreaming();
        this.Trigger("WakeUp", .1f);
        bed.blanket.PushDown();
        SetState(Transitioning);
        yield return Wait.Seconds(3.4f);
        SetState(AwakeInBed);
    }

    IEnumerator<Wait> BounceOnBedRoutine()
    {
        const float Length = 2.75f;
        const float Multiplier = 1.25f;
        const float SlowMotion = .1f;
        var peg = bed.childPeg;
        var down = peg.Transform.Position;
        var up = down with { Y = Transform.Position.Y };
        ReleaseExpression();
        Reserve(peg);
        SetBouncing(true);
        Transform.Rotation = peg.Transform.Rotation;
        try
        {
            yield return Over(.4f, progress => Transform.Position = Vector3.Lerp(up, down, Easing.Quadratic.In(progress)));
            IsInAir = false;
            Bump();
            bool isGoingUp = true;
            for (float time = 0, slowFor = 0; time < Length; slowFor -= Time.Delta, time += slowFor > 0 ? Time.Delta / 2 : Time.Delta)
            {
                float progress = time / Length;
                float amount = bedBounce.Evaluate(progress) * Multiplier;
                Transform.Position = down.Add(y: amount);
                if (isGoingUp && progress <= .75f && amount > bedBounce.Evaluate(progress + .1f) * Multiplier)
                {
                    this.Trigger(progress < .5f ? Chance.Pick(tricks) : "StandardCouch", .1f);
                    if (progress < .3f) PlayAudio(BedroomKidAudio.Excited);
                    slowFor = SlowMotion;
                    isGoingUp = false;
                }
                else if (!isGoingUp && amount < .1f)
                {
                    Bump();
                    isGoingUp = true;
                }
                yield return Wait.Frame;
            }
            Transform.Position = down;
            FinishBouncing();
        }
        finally
        {
            Reservations.Release(peg);
            SetBouncing(false);
        }

        void Bump()
        {
            bed.Bounce();
            room.PlayOneShot(bounceClip);
        }
    }
}
