namespace Mobbi.FamilyCamping;

/// <summary>
/// Adult at the camp, and base class for the kids. Jumps out of the van, plays the guitar, and, if tired, falls asleep on a seat.
/// </summary>
public class CampingFunHuman : Human, ICampingFunSceneObject, ICanHoldItem, IRepositionable, ICollisionEnter, ITriggerEnter
{
    /// <summary>Time after which an animation trigger that has not started a transition is reset, in seconds.</summary>
    internal const float TriggerTimeout = .15f;

    /// <summary>Z coordinate of the plane in which the player drags the character, in units.</summary>
    public float zDrag;

    /// <summary>X coordinate of the river bank, beyond which the player cannot drag the character, in units.</summary>
    public float maxXDrag = 50;

    /// <summary>Collider of the character's body, off which the ball bounces.</summary>
    public Collider bodyCollider = null!;

    /// <summary>Trigger collider that detects touches and other characters. Larger than the body.</summary>
    public Collider tapCollider = null!;

    /// <summary>Parent of the guitar while the character plays it standing.</summary>
    public Transform holdGuitar = null!;

    /// <summary>Parent of the guitar while the character plays it seated.</summary>
    public Transform holdGuitarSitting = null!;

    /// <summary>Whether the character is tired, and so falls asleep on seats.</summary>
    public bool IsTired;

    /// <summary>Duration of the character's guitar song, in seconds.</summary>
    public float guitarSongLength = 7.4f;

    /// <summary>Landing position after the character's jump from the van.</summary>
    public Vector3 finalPosition;

    /// <summary>Rotation after the character's jump from the van, as Euler angles in degrees.</summary>
    public Vector3 finalRotationEuler;

    /// <summary>Height of the character's jump from the van, in units.</summary>
    public float jumpMultiplier = 1;

    public float jumpDuration = 2;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    readonly GuitarSong guitarSong;
    readonly Nap nap;

    // Whether the player holds the figure over the river. Unless it is on a seat there, it waits on the bank.
    bool isHeldOverRiver;

    public CampingFunHuman()
    {
        guitarSong = new(this);
        nap = new(this);
    }

    public event Action<CampingFunHuman>? OnHumanTap;

    /// <summary>Raised when the character has jumped out of the van and finished landing.</summary>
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

    /// <summary>Delay between the character's landing beside the van and <see cref="OnRemovedFromVan"/>, in seconds.</summary>
    protected virtual float triggerTapAfterLeavingVan => 2.75f;

    /// <summary>Whether the character can show an emotion, which requires standing on the ground without the ball.</summary>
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
    /// Makes the character wave, laugh or blush, as a reaction to a tap or after leaving the van. A sleeping character wakes up with a
    /// start.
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

    /// <summary>Makes the character fall asleep, if possible, or wake up.</summary>
    /// <param name="value">True to fall asleep, false to wake up.</param>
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
        isHeldOverRiver = !IsInAir && position.X > CampScene.BankX;
        if (Seat is null) position = Camera.GetCameraOf(this).ClampToShore(position, maxXDrag);
        base.HandleOnDragUpdate(position, rotation, eventData);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        CampingFunController.Instance.ResetTimeout();
        if (Seat is null && isHeldOverRiver && snapPegs.Find(static peg => peg is CampingFurRiverSnapPeg) is { } riverPeg) SitOn(riverPeg);
    }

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
