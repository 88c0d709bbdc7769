using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Component for a child at the camp, who can throw, catch, chase, kick and pick up the beach ball. <see cref="CampingFunController"/>
/// selects the targets of the throws.
/// </summary>
public sealed class CampingFunChild : CampingFunHuman
{
    /// <summary>Default probability that a child kicks the ball instead of picking it up.</summary>
    public const float DefaultKickChance = .4f;

    const float RunningSpeed = 1.5f;

    /// <summary>Distance that a child keeps from other children in the ball game, in units.</summary>
    const float PersonalSpace = .8f;

    static readonly TurnStyle turnWithBall = new(Delay: .15f, Duration: .6f, Hops: false);

    /// <summary>Parent of the ball while the child holds it.</summary>
    public Transform ballParent = null!;

    /// <summary>Point at which other children aim when they throw the ball to this child.</summary>
    public Transform throwTarget = null!;

    public Transform snapRefTarget = null!;

    /// <summary>Initial position of the child in the ball game.</summary>
    public Transform ballGameSpot = null!;

    public SteeredAgent agent = null!;

    /// <summary>Maximum distance from <see cref="ballGameSpot"/> along the z axis to which the child runs, in units.</summary>
    public float runningDepth = .7f;

    PitchSteering pitchSteering = null!;
    Coroutine? steering;
    Coroutine? currentAction;
    bool isFirstThroww = true;
    bool isHoldingItem;
    bool isTurning;

    public enum ChildState { None, Throwing, Catching, Kicking, PickingUp }

    public ChildState State { get; private set; }

    public override bool IsHoldingBall => ballParent.Children.Count > 0;

    public override bool CanInteractWithBall => bodyCollider.IsEnabled && Seat is null && !IsInAir && !IsDragged && !IsSeated;

    public override bool CanHoldGuitar => false;

    public Vector3 ThrowTargetPosition => throwTarget.Position;

    public override Transform ItemHoldParent => ballParent;

    public override Transform SnapRefTransform => snapRefTarget;

    protected override float triggerTapAfterLeavingVan => 2.25f;

    protected override bool IsFreeOnFloor => State == ChildState.None && !IsHoldingBall && !IsSteering && base.IsFreeOnFloor;

    bool IsSteering => steering is { IsRunning: true };

    CampingFunBall? HeldBall => IsHoldingBall ? ballParent.Children[0].Get<CampingFunBall>() : null;

    /// <summary>Cancels the child's current action with the beach ball.</summary>
    public void Init()
    {
        StopPlaying();
        SetHolding(false);
        if (!IsSeated) ToIdle();
    }

    public void Register() => CampingFunController.Instance.RegisterBallHolder(this);

    public void Unregister() => CampingFunController.Instance.UnregisterBallHolder(this);

    public override void HandleItemDragAttachedToCharacter(DraggableItem item) { }

    public override void HoldItem()
    {
        if (isHoldingItem || !CanWalk() || isTurning) return;
        SetHolding(true);
        SetTriggerBriefly("GrabBall", TriggerTimeout);
    }

    public override void AssignItem(IHoldable holdable)
    {
        if (IsHoldingBall) return;
        HoldItem();
        if (CanWalk() && !isTurning && holdable is CampingFunBall ball) ball.Hold(ballParent);
        else SetHolding(false);
    }

    public override void ReleaseItem()
    {
        SetHolding(false);
        SetTriggerBriefly("ReleaseBall", TriggerTimeout);
        ToIdle();
        HeldBall?.Release();
    }

    public void DropBall()
    {
        if (HeldBall is not { } ball) return;
        SetHolding(false);
        ball.Release();
        ToIdle();
    }

    public void Disappoint(float triggerTimeout)
    {
        if (CanShowFeelings) SetTriggerBriefly("Sad", triggerTimeout);
    }

    public void LosePatience()
    {
        if (CanShowFeelings) SetTriggerBriefly("LooseBallance", TriggerTimeout);
    }

    public override void ThrowBallTo(CampingFunBall ball, Vector3 targetPosition, bool throwStraightUp)
    {
        if (IsHoldingBall) Begin(ChildState.Throwing, Throw(ball, targetPosition, throwStraightUp));
    }

    public override void ChaseBall(CampingFunBall ball, float chanceToKick)
    {
        const float Reach = .75f;
        if (IsSteering || !CanInteractWithBall) return;
        steering = RunCoroutine(SeekObject(ball.Transform, Reach, CanStillReachBall, KickOrPickUp));

        bool CanStillReachBall() => ball.IsLoose && bodyCollider.IsEnabled;

        void KickOrPickUp()
        {
            ball.StopMoving();
            if (GameRandom.Happens(chanceToKick)) Begin(ChildState.Kicking, KickBall(ball));
            else Begin(ChildState.PickingUp, PickUpBall(ball), onComplete: ShowBall);
        }
    }

    /// <summary>
    /// Turns the child towards a target with a hop, even while the child holds the ball. The child cannot be touched during the turn.
    /// </summary>
    /// <param name="callback">Called when the child has turned.</param>
    public override void TurnTo(Transform targetTransform, Action? callback)
    {
        Motions.Stop();
        var direction = (targetTransform.Position - Transform.Position).With(y: 0);
        bool needsTurn = Angle.Between(Transform.Forward.With(y: 0), direction) > turnWithBall.MinAngle;
        if (needsTurn) animator.SetTrigger("JumpWithBall");
        bool hasTurned = false;
        isTurning = true;
        SetTouchable(false);
        Motions.TurnTo(targetTransform.Position, () => hasTurned = true, style: turnWithBall, doAlways: () =>
        {
            isTurning = false;
            SetTouchable(true);
            if (hasTurned) callback?.Invoke();
        });
    }

    public void TurnTo(Vector3 targetPositioon)
    {
        if (State == ChildState.None && !isTurning) Motions.TurnTo(targetPositioon);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (State == ChildState.None) base.OnTap(eventData);
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        base.HandleOnDragBegin(eventData);
        DropBall();
    }

    protected override void HandleRelease()
    {
        base.HandleRelease();
        StopPlaying();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        pitchSteering = new(agent, ballGameSpot, runningDepth, maxXDrag);
    }

    protected override void HandleBallCollision(Contact contact, CampingFunBall ball)
    {
        const float MaxCatchAngle = 45;
        if (ball.State != BallState.Thrown || !CanWalk())
        {
            HandleLooseBall(ball);
            return;
        }
        var directionToBall = (ball.Transform.Position - contact.Point).With(y: 0);
        bool seesBall = Angle.Between(Transform.Forward, directionToBall) < MaxCatchAngle;
        if (seesBall) Begin(ChildState.Catching, Catch(ball));
        else RunCoroutine(FumbleWithBall(ball));
    }

    protected override void HandleHumanCollision(CampingFunHuman other)
    {
        if (IsSteering || Seat is not null || !bodyCollider.IsEnabled) return;
        DropBall();
        steering = RunCoroutine(FleeFromObject(other.Transform, duration: 1));
    }

    void HandleLooseBall(CampingFunBall ball)
    {
        bool isInsideBody = bodyCollider.Bounds.DistanceTo(ball.Transform.Position) <= 0;
        if (isInsideBody) return;
        ball.PlayBounceSound(true);
        if (CanWalk()) RunCoroutine(WaitForIdleCoroutine(ChaseUnlessBusy));

        void ChaseUnlessBusy()
        {
            if (State == ChildState.None && !isHoldingItem) ChaseBall(ball, DefaultKickChance);
        }
    }

    // Cancels the child's current action with the ball, and starts a new one.
    void Begin(ChildState state, IEnumerator<Wait> steps, Action? onComplete = null)
    {
        currentAction?.Stop();
        steering?.Stop();
        Motions.Stop();
        currentAction = RunCoroutine(RunUntouchable(state, steps, onComplete));
    }

    // Runs an action while the child's colliders are disabled. They are enabled again even if the action is cancelled, because a child
    // without colliders could not play any more.
    IEnumerator<Wait> RunUntouchable(ChildState state, IEnumerator<Wait> steps, Action? onComplete)
    {
        State = state;
        SetTouchable(false);
        try
        {
            yield return Wait.For(steps);
        }
        finally
        {
            State = ChildState.None;
            SetTouchable(true);
            SetHolding(IsHoldingBall);
        }
        onComplete?.Invoke();
    }

    IEnumerator<Wait> Throw(CampingFunBall ball, Vector3 target, bool straightUp)
    {
        const float WindUpTime = .81f;
        const float FollowThroughTime = .15f;
        const float MisthrowProbability = .3f;
        SetTriggerBriefly("ThrowBall", resetAfter: .2f);
        yield return Wait.Seconds(WindUpTime);
        // The player may have taken the ball away in the meantime.
        if (!IsHoldingBall) yield break;
        float chanceOfMisthrow = isFirstThroww ? 0 : MisthrowProbability;
        isFirstThroww = false;
        SetHolding(false);
        ball.Release();
        if (straightUp) ball.ThrowStraightUp();
        else ball.ThrowTo(target, this, chanceOfMisthrow);
        yield return Wait.Seconds(FollowThroughTime);
    }

    IEnumerator<Wait> Catch(CampingFunBall ball)
    {
        const float GraspDelay = .1f;
        const float RestOfAnimation = 1.3f;
        SetHolding(true);
        animator.SetTrigger("CatchBall");
        yield return Wait.Seconds(GraspDelay);
        if (ball.State is BallState.Thrown or BallState.InPlay) ball.Hold(ballParent);
        yield return Wait.Seconds(RestOfAnimation);
    }

    IEnumerator<Wait> FumbleWithBall(CampingFunBall ball)
    {
        const float StaggerTime = 1.15f;
        const float ChaseProbability = .15f;
        var hitPosition = ball.Transform.Position;
        ball.PlayBounceSound(overrideVolume: true);
        animator.SetTrigger("LooseBallance");
        yield return Wait.Seconds(StaggerTime);
        if (GameRandom.Happens(ChaseProbability)) ChaseBall(ball, DefaultKickChance);
        else if (CanInteractWithBall) TurnTo(hitPosition);
    }

    IEnumerator<Wait> KickBall(CampingFunBall ball)
    {
        const float SwingTime = .5f;
        const float FollowThroughTime = .15f;
        const float KickDistance = 4;
        animator.SetTrigger("KickBall");
        yield return Wait.Seconds(SwingTime);
        if (!ball.IsLoose) yield break;
        ball.PlayBounceSound(overrideVolume: false);
        ball.ThrowTo(Transform.Position + KickDistance * Transform.Forward, this, chanceOfMisthrow: 0);
        yield return Wait.Seconds(FollowThroughTime);
    }

    IEnumerator<Wait> PickUpBall(CampingFunBall ball)
    {
        const float GraspDelay = .15f;
        const float RestOfAnimation = .6f;
        SetHolding(true);
        animator.SetTrigger("PickUpBall");
        yield return Wait.Seconds(GraspDelay);
        if (ball.IsLoose) ball.Hold(ballParent);
        yield return Wait.Seconds(RestOfAnimation);
    }

    void ShowBall()
    {
        var camera = Camera.GetCameraOf(this).Transform;
        TurnTo(camera, () => SetTemporaryObjectOfInterest(camera, timeOut: .5f, overrideCurrent: true));
    }

    IEnumerator<Wait> SeekObject(Transform toSeek, float withinDistance, Func<bool> condition, Action onSuccess)
    {
        Motions.Stop();
        pitchSteering.Seek(toSeek);
        SetTemporaryObjectOfInterest(toSeek, timeOut: 10, overrideCurrent: true);
        try
        {
            while (condition() && !IsWithinReach() && !pitchSteering.IsStuckAtEdge(toSeek.Position))
            {
                Step();
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            ObjectOfInterest = null;
            StandStill();
        }
        if (condition() && IsWithinReach()) onSuccess();
        else if (!isHoldingItem) TurnToCamera();

        bool IsWithinReach() => Vector3.Distance(Transform.Position, toSeek.Position) <= withinDistance;
    }

    IEnumerator<Wait> FleeFromObject(Transform threat, float duration)
    {
        Motions.Stop();
        pitchSteering.Flee(threat);
        try
        {
            yield return Over(duration, _ => Step());
        }
        finally
        {
            StandStill();
        }
        // Two children that flee to the same end of the pitch still overlap there.
        bool isClear = IsVisible && Vector3.Distance(Transform.Position, threat.Position) > PersonalSpace;
        if (isClear) TurnToCamera();
        else steering = RunCoroutine(SeekObject(ballGameSpot, withinDistance: .5f, condition: static () => true, TurnToCamera));
    }

    // Moves the child by one frame of its walk.
    void Step()
    {
        CurrentWalkSpeed = RunningSpeed;
        pitchSteering.Step();
    }

    void StandStill()
    {
        pitchSteering.Stop();
        CurrentWalkSpeed = 0;
        ResetNeckRotations();
    }

    void StopPlaying()
    {
        steering?.Stop();
        currentAction?.Stop();
        Motions.Stop();
    }

    void SetHolding(bool isHolding)
    {
        isHoldingItem = isHolding;
        animator.SetBool("isHoldingItem", isHolding);
    }
}
