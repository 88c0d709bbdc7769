namespace Mobbi.FamilyCamping;

/// <summary>
/// A parent at the camp, and the base of the children: jumps out of the van, plays the guitar, and nods off on a seat if tired.
/// </summary>
public class CampingFunHuman : Human, ICampingFunSceneObject, ICanHoldItem, IRepositionable, ICollisionEnter, ITriggerEnter
{
    /// <summary>Fingers carry it at this depth, and no further to the right than the river's bank.⧉2</summary>
    public float zDrag;
    public float maxXDrag = 50;

    /// <summary>What the ball hits, and the wider trigger that fingers and other figures meet.⧉2</summary>
    public Collider bodyCollider = null!;
    public Collider tapCollider = null!;

    public Transform holdGuitar = null!;
    public Transform holdGuitarSitting = null!;
    public bool IsTired;
    public float guitarSongLength = 7.4f;
    public Vector3 finalPosition;
    public Vector3 finalRotationEuler;
    public float jumpMultiplier = 1;
    public float jumpDuration = 2;
    public KeyCurve jumpCurve = Utils.JumpCurve;

    CampingFunGuitar? held;
    Coroutine? song;

    public event Action<CampingFunHuman>? OnHumanTap, OnRemovedFromVan;

    public bool IsSleeping { get; private set; }

    public IHoldable? HeldProp => held;

    public virtual bool IsHoldingBall => false;

    public virtual bool CanInteractWithBall => false;

    public virtual bool CanHoldGuitar => bodyCollider.IsEnabled && tapCollider.IsEnabled;

    public virtual Transform? ItemHoldParent => !CanHoldGuitar ? null : IsSeated ? holdGuitarSitting : holdGuitar;

    public virtual Transform SnapRefTransform => holdGuitar;

    Animal? ICanHoldItem.Animal => this;

    // Nobody steps aside into the river.
    Vector3 IRepositionable.ClampToBounds(Vector3 position) => Camera.For(this).ClampToShore(position, maxXDrag);

    protected virtual float triggerTapAfterLeavingVan => 2.75f;

    /// <summary>It stands on the ground with empty hands.</summary>
    protected bool CanShowFeelings => !IsDragged && !IsInAir && !IsSeated && !IsHoldingBall;

    protected bool IsSeated => animator.GetBool(isSittingBoolHash);

    public void JumpFromVan(Transform newParent)
    {
        Transform.Parent = newParent;
        Transform.LocalScale = Vector3.One;
        Run(Jump());
    }

    public void Signal() { }

    public virtual void ThrowBallTo(CampingFunBall ball, Vector3 targetPosition, bool throwStraightUp) { }

    public virtual void ChaseBall(CampingFunBall ball, float chanceToKick) => PerformRandomTapEvent();

    public void PerformRandomTapEvent()
    {
        float lot = Chance.Value;
        var eye = Camera.For(this).Transform;
        if (IsSleeping) FreakOut(eye);
        else if (IsSeated || lot <= .6f) WaveAt(eye);
        else if (!IsIdle()) return;
        else if (lot < .9f) Laugh();
        else
        {
            this.Trigger("Freak", .15f);
            SetExpression(2.5f, HumanExpression.EmbarrassedRed);
        }
    }

    public void Laugh() => this.Trigger("Laugh", .15f);

    public void Celebrate(float triggerTimeout)
    {
        if (!CanShowFeelings) return;
        ToIdle();
        this.Trigger("Happy", triggerTimeout);
    }

    public void HandleDunkedInRiver()
    {
        ToIdle();
        animator.SetTrigger("Happy");
    }

    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration, smile: 0);

    public override bool CanLookAround() => !IsSleeping && base.CanLookAround();

    public bool CanSleep() => IsTired && IsSeated && held is null;

    public void Sleep(bool value)
    {
        if (value && !CanSleep()) return;
        IsSleeping = value;
        animator.SetBool("isSleeping", value);
        if (value) Sound.PlayIfIdle("adultVO_Snore", Transform);
    }

    public override void FreakOut(Transform freakSourceTransform)
    {
        this.Trigger("Freak", .15f);
        Sleep(false);
        NodOff();
    }

    public virtual void HandleItemDragAttachedToCharacter(DraggableItem item)
    {
        if (item.HoldableItem is CampingFunGuitar) animator.SetBool("IsHoldingGuitar", true);
    }

    public virtual void HoldItem() { }

    public virtual void AssignItem(IHoldable holdable)
    {
        if (holdable is not CampingFunGuitar guitar || ItemHoldParent is not { } hand) return;
        // A finger may have taken it to the player as the view left.
        if (!CampingFunController.Instance.IsActiveScene)
        {
            ReleaseItem();
            return;
        }
        AttachGuitar(guitar, hand);
        PlayGuitar();
    }

    public virtual void ReleaseItem() => animator.SetBool("IsHoldingGuitar", false);

    public void AttachGuitar(CampingFunGuitar guitar, Transform attachedTo)
    {
        guitar.PlaceInHands(attachedTo);
        guitar.Attach(attachedTo, this);
        held = guitar;
    }

    public void PlayGuitar()
    {
        Sleep(false);
        SetPlaying(true);
        CampingMusic.Sing(CampingSounds.CampSong);
        After(ref song, guitarSongLength, DetachGuitar);
    }

    public void DetachGuitar()
    {
        if (held is not { } guitar) return;
        held = null;
        song?.Stop();
        SetPlaying(false);
        CampingMusic.EndSong();
        guitar.Detach();
        guitar.SnapBackToOrigin();
        if (IsTired) NodOff();
    }

    public void StopGuitar() => DetachGuitar();

    public override void OnTap(PointerEvent eventData) => OnHumanTap?.Invoke(this);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zDrag));

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (contact.Other.Object.Tag == CampingFunBall.Tag) HandleBallCollision(contact, contact.Other.Require<CampingFunBall>());
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Get<CampingFunHuman>() is { } figure && figure != this && other == figure.bodyCollider && CanWalk())
            HandleHumanCollision(figure);
    }

    protected virtual void HandleBallCollision(Contact contact, CampingFunBall ball)
    {
        CampingFunController.Instance.PlayStartledAudio();
        animator.SetTrigger("LooseBallance");
    }

    protected virtual void HandleHumanCollision(CampingFunHuman other) => SetExpression(1, HumanExpression.Surprised);

    protected void SetTouchable(bool isTouchable) => bodyCollider.IsEnabled = tapCollider.IsEnabled = isTouchable;

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        Sleep(false);
        DetachGuitar();
    }

    // The seats in the river lie beyond the bank.
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        base.HandleOnDragUpdate(Seat is null ? Camera.For(this).ClampToShore(position, maxXDrag) : position, rotation, eventData);

    protected override void HandleOnDragEnd(PointerEvent eventData) => CampingFunController.Instance.ResetTimeout();

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        if (IsTired) NodOff();
    }

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => Sleep(false);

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

    void NodOff() => After(2, () => Sleep(true));

    void SetPlaying(bool isPlaying)
    {
        animator.SetBool("IsHoldingGuitar", isPlaying);
        animator.SetBool("IsPlayingGuitar", isPlaying);
    }

    IEnumerator<Wait> Jump()
    {
        SetSitPoseActive(false);
        animator.SetTrigger(jumpHash);
        yield return VanLoad.Fly(Transform, () => (finalPosition, Angle.Euler(finalRotationEuler)), jumpDuration, jumpCurve,
            jumpMultiplier);
        SetTouchable(true);
        animator.SetTrigger(landHash);
        HandleLandAudio();
        yield return Wait.Seconds(triggerTapAfterLeavingVan);
        OnRemovedFromVan?.Invoke(this);
    }
}
