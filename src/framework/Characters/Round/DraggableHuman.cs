namespace Mobbi;

/// <summary>Person who can be dragged, also onto pegs. Waves, laughs or farts when tapped, and turns to the camera after a drag.</summary>
public class DraggableHuman : DraggableCharacter
{
    const int ImpatientLevelCount = 3;

    /// <summary>Tap cooldown, during which further taps on the person are ignored, in seconds.</summary>
    const float TapCooldown = 1.5f;

    /// <summary>Time after which an unconsumed animator trigger is reset, in seconds.</summary>
    const float TriggerTimeout = .3f;

    /// <summary>Delay between landing after a fall and turning to the camera, in seconds.</summary>
    const float LandingPause = .1f;

    /// <summary>Height of the centre of the person's collider while sitting, as a fraction of its height while standing.</summary>
    const float SittingHeightFraction = .5f;

    /// <summary>Delay between the end of a drag and turning to the camera, in seconds.</summary>
    public float turnToCamDelay = 1;

    protected AbstractHumanFace humanFace = null!;

    CapsuleCollider capsuleCollider = null!;
    Coroutine? turnToCamera;
    float capsuleCenterHeight;
    int impatientLevel;
    bool isTapInteractionReady = true;

    /// <summary>Head component of the person.</summary>
    protected AbstractCharacterHead Head => characterHead!;

    protected Transform MainCam => Object.Scene.MainCamera!.Transform;

    protected override void OnCreated()
    {
        base.OnCreated();
        humanFace = this.Require<AbstractHumanFace>();
        characterHead = this.Require<AbstractCharacterHead>();
        capsuleCollider = this.Require<CapsuleCollider>();
        capsuleCenterHeight = capsuleCollider.Centre.Y;
    }

    public void SetDraggingPlane(Vector3 point) => draggableItem?.DraggingPlane = DragPlane.CreateThrough(point);

    public override void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        base.HandleDragEnd(pointer);
        if (!IsInAir && Seat is null) DelayedTurnToCamera(turnToCamDelay);
    }

    public override void Land()
    {
        IsInAir = false;
        SetTriggerBriefly(landHash, TriggerTimeout);
        DelayedTurnToCamera(LandingPause);
    }

    void DelayedTurnToCamera(float delay)
    {
        Restart(ref turnToCamera, WaitAndTurn());

        IEnumerator<Wait> WaitAndTurn()
        {
            yield return Wait.Seconds(delay);
            yield return Wait.Until(IsIdle);
            if (Seat is null) TurnToCamera();
        }
    }

    public virtual void TurnToCamera() => TurnTo(MainCam, callback: null);

    public void TurnTo(Transform target, Action? callback) => Motions.TurnTo(target.Position, callback);

    public override void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        base.HandleAttachedToPeg(peg);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        if (peg.IsSitPegForHuman) SetTriggerBriefly("Sitting", TriggerTimeout);
        else ToIdle();
    }

    protected override void SetSitting(bool isSitting)
    {
        base.SetSitting(isSitting);
        float heightFraction = isSitting ? SittingHeightFraction : 1;
        capsuleCollider.Centre = capsuleCollider.Centre with { Y = capsuleCenterHeight * heightFraction };
    }

    public bool IsSitting() => animator.GetBool(isSittingHash);

    public override void HandleTap(PointerEvent pointer) => IncidentalTapReaction();

    public void IncidentalTapReaction()
    {
        const float FartProbability = .15f;
        const float LaughProbability = .25f;
        if (!isTapInteractionReady) return;
        isTapInteractionReady = false;
        float random = GameRandom.NextValue;
        if (random <= FartProbability) Fart();
        else if (random <= FartProbability + LaughProbability) Laugh();
        else Wave(MainCam);
        // The cooldown must also end while the person is inactive.
        CallAfter(TapCooldown, () => isTapInteractionReady = true);
    }

    public virtual void ToIdle()
    {
        animator.SetTrigger(idleAnimatorStateHash);
        CurrentWalkSpeed = 0;
    }

    public void Jump()
    {
        ResetNeckRotations();
        React("Jump", HumanExpression.Singing, seconds: 1.5f, lookSeconds: 0, resetAfter: .15f);
    }

    public virtual void Happy() => React("Happy", HumanExpression.Excited, seconds: 2);

    public virtual void Laugh() => React("Laugh", HumanExpression.Laughing2, seconds: 2);

    public virtual void Fart() => React("Fart", HumanExpression.EmbarrassedRed, seconds: 2);

    public virtual void FreakOut() => React("Freak", HumanExpression.Surprised, seconds: 1.5f, lookSeconds: 0);

    /// <summary>Plays an animation together with a facial expression.</summary>
    /// <param name="trigger">Animator trigger of the animation.</param>
    /// <param name="seconds">Duration of the facial expression, in seconds.</param>
    /// <param name="lookSeconds">Time for which the person looks at the camera, in seconds. 0 for not at all.</param>
    /// <param name="resetAfter">Time after which the trigger is reset if it has not been consumed, in seconds.</param>
    protected void React(string trigger, Vector3 expression, float seconds, float lookSeconds = 1.5f, float resetAfter = TriggerTimeout)
    {
        SetTriggerBriefly(trigger, resetAfter);
        humanFace.PushExpression(expression, seconds, overwriteAllPrevious: true);
        if (lookSeconds > 0) Head.SetTemporaryObjectOfInterest(MainCam, lookSeconds, overrideCurrent: true);
    }

    public void WaveAtCamera() => WaveAt(MainCam);

    public virtual void WaveAt(Transform target) => Wave(target);

    protected virtual void Wave(Transform target)
    {
        Head.SetTemporaryObjectOfInterest(target, timeOut: 3, overrideCurrent: true);
        SetTriggerBriefly("Wave", resetAfter: .2f);
    }

    public void IncrementImpatient() => ShowImpatience((impatientLevel + 1) % ImpatientLevelCount);

    public void RandomImpatient() => ShowImpatience(GameRandom.Range(0, ImpatientLevelCount));

    void ShowImpatience(int level)
    {
        impatientLevel = level;
        animator.SetTrigger($"impatient{level + 1}");
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        turnToCamera?.Stop();
    }
}
