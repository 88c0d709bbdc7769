namespace Mobbi;

/// <summary>
/// Person whom the player can drag, also onto pegs. When tapped, the person waves, laughs or farts. After a drag, the person turns to the
/// camera.
/// </summary>
public class DraggableHuman : DraggableCharacter
{
    const int MaxImpatientLevel = 3;

    /// <summary>Cooldown after a tap, during which further taps on the person are ignored, in seconds.</summary>
    const float TapCooldown = 1.5f;

    /// <summary>Delay before the person turns to the camera after a drag, in seconds.</summary>
    public float turnToCamDelay = 1;

    protected AbstractHumanFace humanFace = null!;

    /// <summary>Head component of the person.</summary>
    protected AbstractCharacterHead Head { get; private set; } = null!;

    CapsuleCollider capsuleCollider = null!;
    Coroutine? turnToCamera;
    float capsuleCenterHeight;
    int impatientLevel;
    bool isTapInteractionReady = true;

    protected Transform MainCam => Object.Scene.MainCamera!.Transform;

    public bool IsSitting() => animator.GetBool("isSitting");

    public override void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        base.HandleDragEnd(pointer);
        if (!IsInAir && Seat is null) TurnToCameraAfter(turnToCamDelay);
    }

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
        After(TapCooldown, () => isTapInteractionReady = true);
    }

    public override void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        base.HandleAttachedToPeg(peg);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        if (peg.IsSitPegForHuman) SetTriggerBriefly("Sitting", resetAfter: .3f);
        else ToIdle();
    }

    public override void Land()
    {
        IsInAir = false;
        SetTriggerBriefly("Land", resetAfter: .3f);
        TurnToCameraAfter(.1f);
    }

    public void SetDraggingPlane(Vector3 point) => draggableItem?.DraggingPlane = DragPlane.CreateThrough(point);

    public virtual void ToIdle()
    {
        animator.SetTrigger(idleAnimatorStateHash);
        CurrentWalkSpeed = 0;
    }

    public virtual void TurnToCamera() => TurnTo(MainCam, callback: null);

    public void TurnTo(Transform target, Action? callback) => Motions.TurnTo(target.Position, callback);

    public void Jump()
    {
        ResetNeckRotations();
        React("Jump", resetAfter: .15f, HumanExpression.Singing, seconds: 1.5f, lookSeconds: 0);
    }

    public virtual void Happy() => React("Happy", resetAfter: .3f, HumanExpression.Excited, seconds: 2);

    public virtual void Laugh() => React("Laugh", resetAfter: .3f, HumanExpression.Laughing2, seconds: 2);

    public virtual void Fart() => React("Fart", resetAfter: .3f, HumanExpression.EmbarrassedRed, seconds: 2);

    public virtual void FreakOut() => React("Freak", resetAfter: .3f, HumanExpression.Surprised, seconds: 1.5f, lookSeconds: 0);

    public void WaveAtCamera() => WaveAt(MainCam);

    public virtual void WaveAt(Transform target) => Wave(target);

    public void IncrementImpatient() => ShowImpatience((impatientLevel + 1) % MaxImpatientLevel);

    public void RandomImpatient() => ShowImpatience(GameRandom.Range(0, MaxImpatientLevel));

    protected virtual void Wave(Transform target)
    {
        Head.SetTemporaryObjectOfInterest(target, timeOut: 3, overrideCurrent: true);
        SetTriggerBriefly("Wave", resetAfter: .2f);
    }

    /// <summary>Plays a reaction of the person: sets an animator trigger and shows a facial expression.</summary>
    /// <param name="lookSeconds">How long the person looks at the camera, in seconds. 0 for not at all.</param>
    protected void React(string trigger, float resetAfter, Vector3 expression, float seconds, float lookSeconds = 1.5f)
    {
        SetTriggerBriefly(trigger, resetAfter);
        humanFace.PushExpression(expression, seconds, overwriteAllPrevious: true);
        if (lookSeconds > 0) Head.SetTemporaryObjectOfInterest(MainCam, lookSeconds, overrideCurrent: true);
    }

    protected override void SetSitting(bool isSitting)
    {
        base.SetSitting(isSitting);
        capsuleCollider.Centre = capsuleCollider.Centre with { Y = capsuleCenterHeight * (isSitting ? .5f : 1) };
    }

    protected override void HandleRelease() => turnToCamera?.Stop();

    protected override void OnCreated()
    {
        base.OnCreated();
        humanFace = this.Require<AbstractHumanFace>();
        Head = this.Require<AbstractCharacterHead>();
        characterHead = Head;
        capsuleCollider = this.Require<CapsuleCollider>();
        capsuleCenterHeight = capsuleCollider.Centre.Y;
    }

    void ShowImpatience(int level)
    {
        impatientLevel = level;
        animator.SetTrigger($"impatient{level + 1}");
    }

    void TurnToCameraAfter(float seconds) => Restart(ref turnToCamera, DelayedTurnToCamera(seconds));

    IEnumerator<Wait> DelayedTurnToCamera(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(IsIdle);
        if (Seat is null) TurnToCamera();
    }
}
