namespace Mobbi.FamilyCamping;

/// <summary>
/// Component for an adult at the camp, and base class for the children. The figure jumps out of the van, plays the guitar, and, if tired,
/// falls asleep on a seat.
/// </summary>
public class CampingFunHuman : Human, ICampingFunSceneObject, ICanHoldItem, IRepositionable, ICollisionEnter, ITriggerEnter
{
    /// <summary>Time after which an animation trigger is reset if it has not started a transition, in seconds.</summary>
    internal const float TriggerTimeout = .15f;

    /// <summary>Z coordinate of the plane in which the player drags the figure, in units.</summary>
    public float zDrag;

    /// <summary>Maximum x coordinate to which the player can drag the figure, in units. It is at the river bank.</summary>
    public float maxXDrag = 50;

    /// <summary>Collider of the figure's body, off which the ball bounces.</summary>
    public Collider bodyCollider = null!;

    /// <summary>Trigger that detects touches and other figures. It is larger than the body.</summary>
    public Collider tapCollider = null!;

    /// <summary>Parent of the guitar while the figure holds it and stands.</summary>
    public Transform holdGuitar = null!;

    /// <summary>Parent of the guitar while the figure holds it and sits.</summary>
    public Transform holdGuitarSitting = null!;

    /// <summary>Whether the figure is tired, and falls asleep when it sits on a seat.</summary>
    public bool IsTired;

    /// <summary>Duration of the song that the figure plays on the guitar, in seconds.</summary>
    public float guitarSongLength = 7.4f;

    /// <summary>Position at which the figure lands after its jump from the van.</summary>
    public Vector3 finalPosition;

    /// <summary>Rotation of the figure after its jump from the van, as Euler angles in degrees.</summary>
    public Vector3 finalRotationEuler;

    /// <summary>Height of the figure's jump from the van, in units.</summary>
    public float jumpMultiplier = 1;

    public float jumpDuration = 2;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    readonly GuitarSong guitarSong;
    readonly Nap nap;

    public CampingFunHuman()
    {
        guitarSong = new(this);
        nap = new(this);
    }

    public event Action<CampingFunHuman>? OnHumanTap;

    /// <summary>Raised when the figure has got out of the van and its landing animation has ended.</summary>
    public event Action<CampingFunHuman>? OnRemovedFromVan;

    public bool IsSleeping => nap.IsInProgress;

    public IHoldable? HeldProp => guitarSong.Guitar;

    public virtual bool IsHoldingBall => false;

    public virtual bool CanInteractWithBall => false;

    public virtual bool CanHoldGuitar => bodyCollider.IsEnabled && tapCollider.IsEnabled;

    public virtual Transform? ItemHoldParent
    {
        get
        {
            if (!CanHoldGuitar) return null;
            return IsSeated ? holdGuitarSitting : holdGuitar;
        }
    }

    public virtual Transform SnapRefTransform => holdGuitar;

    Animal? ICanHoldItem.Animal => this;

    // Clamps the position of a figure that steps aside to the river bank.
    Vector3 IRepositionable.ClampToBounds(Vector3 position) => Camera.GetCameraOf(this).ClampToShore(position, maxXDrag);

    /// <summary>Delay between the figure's landing beside the van and <see cref="OnRemovedFromVan"/>, in seconds.</summary>
    protected virtual float triggerTapAfterLeavingVan => 2.75f;

    /// <summary>Whether the figure can show an emotion: it stands on the ground and does not hold the ball.</summary>
    protected bool CanShowFeelings => !IsDragged && !IsInAir && !IsSeated && !IsHoldingBall;

    protected bool IsSeated => animator.GetBool(isSittingBoolHash);

    public void JumpFromVan(Transform newParent)
    {
        Transform.Parent = newParent;
        Transform.LocalScale = Vector3.One;
        RunCoroutine(Jump());
    }

    // A figure in the van has no prompt of its own.
    void ICampingFunSceneObject.Signal() { }

    public virtual void ThrowBallTo(CampingFunBall ball, Vector3 targetPosition, bool throwStraightUp) { }

    public virtual void ChaseBall(CampingFunBall ball, float chanceToKick) => PerformRandomTapEvent();

    /// <summary>
    /// Called when the player taps the figure: makes it wave, laugh or look embarrassed. A sleeping figure wakes up with a start.
    /// </summary>
    public void PerformRandomTapEvent()
    {
        const float WaveThreshold = .6f;
        const float LaughThreshold = .9f;
        float random = GameRandom.NextValue;
        var camera = Camera.GetCameraOf(this).Transform;
        if (IsSleeping) FreakOut(camera);
        else if (IsSeated || random <= WaveThreshold) WaveAt(camera);
        else if (IsIdle())
        {
            if (random < LaughThreshold) Laugh();
            else BlushWithEmbarrassment();
        }
    }

    public void Laugh() => SetTriggerBriefly("Laugh", TriggerTimeout);

    public void Celebrate(float triggerTimeout)
    {
        if (!CanShowFeelings) return;
        ToIdle();
        SetTriggerBriefly("Happy", triggerTimeout);
    }

    public void HandleDunkedInRiver()
    {
        ToIdle();
        animator.SetTrigger("Happy");
    }

    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration, smileSeconds: 0);

    public override bool CanLookAround() => !IsSleeping && base.CanLookAround();

    public bool CanSleep() => IsTired && IsSeated && guitarSong.Guitar is null;

    /// <summary>Makes the figure fall asleep, if it can sleep, or wakes it up.</summary>
    public void Sleep(bool value)
    {
        if (value) nap.Begin();
        else nap.WakeUp();
    }

    public override void FreakOut(Transform freakSourceTransform)
    {
        SetTriggerBriefly("Freak", TriggerTimeout);
        nap.WakeUp();
        nap.BeginSoon();
    }

    public virtual void HandleItemDragAttachedToCharacter(DraggableItem item)
    {
        if (item.HoldableItem is CampingFunGuitar) animator.SetBool("IsHoldingGuitar", true);
    }

    public virtual void HoldItem() { }

    public virtual void AssignItem(IHoldable holdable)
    {
        if (holdable is not CampingFunGuitar guitar || ItemHoldParent is not { } hand) return;
        // The player may have left the camp while dragging the guitar to the figure.
        if (!CampingFunController.Instance.IsActiveScene)
        {
            ReleaseItem();
            return;
        }
        AttachGuitar(guitar, hand);
        PlayGuitar();
    }

    public virtual void ReleaseItem() => animator.SetBool("IsHoldingGuitar", false);

    public void AttachGuitar(CampingFunGuitar guitar, Transform attachedTo) => guitarSong.TakeGuitar(guitar, attachedTo);

    public void PlayGuitar()
    {
        nap.WakeUp();
        guitarSong.Begin();
    }

    public void DetachGuitar()
    {
        if (guitarSong.Guitar is null) return;
        guitarSong.End();
        if (IsTired) nap.BeginSoon();
    }

    public void StopGuitar() => DetachGuitar();

    public override void OnTap(PointerEvent eventData) => OnHumanTap?.Invoke(this);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zDrag));

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        bool isBall = contact.Other.Object.Tag == CampingFunBall.Tag;
        if (isBall) HandleBallCollision(contact, contact.Other.Require<CampingFunBall>());
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Get<CampingFunHuman>() is not { } person || person == this) return;
        if (other == person.bodyCollider && CanWalk()) HandleHumanCollision(person);
    }

    protected virtual void HandleBallCollision(Contact contact, CampingFunBall ball)
    {
        CampingFunController.Instance.PlayStartledAudio();
        animator.SetTrigger("LooseBallance");
    }

    protected virtual void HandleHumanCollision(CampingFunHuman other) => SetExpression(1, HumanExpression.Surprised);

    internal void SetTouchable(bool isTouchable)
    {
        tapCollider.IsEnabled = isTouchable;
        bodyCollider.IsEnabled = isTouchable;
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        nap.WakeUp();
        DetachGuitar();
    }

    // Moves the figure while the player drags it. The position of a seated figure is not limited to the bank, because some seats are in the
    // river.
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        if (Seat is null) position = Camera.GetCameraOf(this).ClampToShore(position, maxXDrag);
        base.HandleOnDragUpdate(position, rotation, eventData);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData) => CampingFunController.Instance.ResetTimeout();

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        if (IsTired) nap.BeginSoon();
    }

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => nap.WakeUp();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetTouchable(false);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetSitPoseActive(true);
    }

    void BlushWithEmbarrassment()
    {
        SetTriggerBriefly("Freak", TriggerTimeout);
        SetExpression(2.5f, HumanExpression.EmbarrassedRed);
    }

    IEnumerator<Wait> Jump()
    {
        SetSitPoseActive(false);
        animator.SetTrigger(jumpHash);
        yield return RoofLoad.AnimateFlight(Transform, GetLandingPose, jumpDuration, jumpCurve, jumpMultiplier);
        SetTouchable(true);
        animator.SetTrigger(landHash);
        HandleLandAudio();
        yield return Wait.Seconds(triggerTapAfterLeavingVan);
        OnRemovedFromVan?.Invoke(this);

        (Vector3, Quaternion) GetLandingPose() => (finalPosition, Angle.Euler(finalRotationEuler));
    }
}
