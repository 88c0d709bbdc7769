using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Kid at the camp, who can throw, catch, chase, kick and pick up the beach ball. <see cref="BallGame"/> selects the targets of the throws.
/// </summary>
public sealed class CampingFunChild : CampingFunHuman
{
    /// <summary>Default probability that a kid kicks the ball instead of picking it up, from 0 to 1.</summary>
    public const float DefaultKickChance = .4f;

    static readonly TurnStyle turnWithBall = new(Delay: .15f, Duration: .6f, Hops: false);

    /// <summary>Parent of the ball while the kid holds it.</summary>
    public Transform ballParent = null!;

    /// <summary>Target point for other kids who throw the ball to this one.</summary>
    public Transform throwTarget = null!;

    public Transform snapRefTarget = null!;

    /// <summary>Initial position of the kid in the ball game.</summary>
    public Transform ballGameSpot = null!;

    public SteeredAgent agent = null!;

    /// <summary>Maximum distance that the kid runs from <see cref="ballGameSpot"/> along the z axis, in units.</summary>
    public float runningDepth = .7f;

    readonly BallSkills skills;
    readonly BallAction action;
    BallGameRun run = null!;
    bool isTurning;

    public CampingFunChild()
    {
        skills = new(this);
        action = new(this);
    }

    public enum ChildState { None, Throwing, Catching, Kicking, PickingUp }

    public ChildState State => action.State;

    /// <summary>Whether the kid is holding the ball or about to take it.</summary>
    public bool IsInHoldingPose { get; private set; }

    public override bool IsHoldingBall => ballParent.Children.Count > 0;

    public override bool CanInteractWithBall => bodyCollider.IsEnabled && Seat is null && !IsInAir && !IsDragged && !IsSeated;

    public override bool CanHoldGuitar => false;

    public Vector3 ThrowTargetPosition => throwTarget.Position;

    public override Transform ItemHoldParent => ballParent;

    public override Transform SnapRefTransform => snapRefTarget;

    protected override float triggerTapAfterLeavingVan => 2.25f;

    protected override bool IsFreeOnFloor => State == ChildState.None && !IsHoldingBall && !run.IsRunning && base.IsFreeOnFloor;

    /// <summary>Whether the kid can grasp the ball, which requires standing on the ground without turning.</summary>
    bool CanGrasp => CanWalk() && !isTurning;

    CampingFunBall? HeldBall => IsHoldingBall ? ballParent.Children[0].Get<CampingFunBall>() : null;

    /// <summary>Cancels the kid's current action with the beach ball.</summary>
    public void Init()
    {
        StopPlaying();
        SetHoldingPose(false);
        if (!IsSeated) ToIdle();
    }

    public void Register() => CampingFunController.Instance.RegisterBallHolder(this);

    public void Unregister() => CampingFunController.Instance.UnregisterBallHolder(this);

    public override void HandleItemDragAttachedToCharacter(DraggableItem item) { }

    public override void HoldItem()
    {
        if (IsInHoldingPose || !CanGrasp) return;
        SetHoldingPose(true);
        SetTriggerBriefly("GrabBall", TriggerTimeout);
    }

    public override void AssignItem(IHoldable holdable)
    {
        if (IsHoldingBall) return;
        HoldItem();
        if (CanGrasp && holdable is CampingFunBall ball) ball.Hold(ballParent);
        else SetHoldingPose(false);
    }

    public override void ReleaseItem()
    {
        SetHoldingPose(false);
        SetTriggerBriefly("ReleaseBall", TriggerTimeout);
        ToIdle();
        HeldBall?.Release();
    }

    public void DropBall()
    {
        if (HeldBall is not { } ball) return;
        SetHoldingPose(false);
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
        if (IsHoldingBall) Begin(ChildState.Throwing, skills.Throw(ball, targetPosition, throwStraightUp));
    }

    public override void ChaseBall(CampingFunBall ball, float chanceToKick)
    {
        const float Reach = .75f;
        if (run.IsRunning || !CanInteractWithBall) return;
        run.Seek(ball.Transform, Reach, CanStillReachBall, KickOrPickUp);

        bool CanStillReachBall() => ball.IsLoose && bodyCollider.IsEnabled;

        void KickOrPickUp()
        {
            ball.StopMoving();
            if (GameRandom.Happens(chanceToKick)) Begin(ChildState.Kicking, skills.Kick(ball));
            else Begin(ChildState.PickingUp, skills.PickUp(ball), onComplete: ShowBall);
        }
    }

    /// <summary>Turns the kid towards a target with a hop, even while holding the ball. Touches have no effect during the turn.</summary>
    /// <param name="callback">Called when the kid has turned.</param>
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

    public void TurnTo(Vector3 targetPosition)
    {
        if (State == ChildState.None && !isTurning) Motions.TurnTo(targetPosition);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (State == ChildState.None) base.OnTap(eventData);
    }

    /// <summary>Sets whether the kid is holding the ball or about to take it.</summary>
    public void SetHoldingPose(bool isHolding)
    {
        IsInHoldingPose = isHolding;
        animator.SetBool("isHoldingItem", isHolding);
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        base.HandleOnDragBegin(eventData);
        DropBall();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        StopPlaying();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        run = new(this);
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
        if (seesBall) Begin(ChildState.Catching, skills.Catch(ball));
        else RunCoroutine(skills.Fumble(ball));
    }

    protected override void HandleHumanCollision(CampingFunHuman other)
    {
        if (run.IsRunning || Seat is not null || !bodyCollider.IsEnabled) return;
        DropBall();
        run.Flee(other.Transform);
    }

    void HandleLooseBall(CampingFunBall ball)
    {
        bool isInsideBody = bodyCollider.Bounds.DistanceTo(ball.Transform.Position) <= 0;
        if (isInsideBody) return;
        ball.PlayBounceSound(overrideVolume: true);
        if (CanWalk()) RunCoroutine(WaitForIdleCoroutine(ChaseUnlessBusy));

        void ChaseUnlessBusy()
        {
            if (State == ChildState.None && !IsInHoldingPose) ChaseBall(ball, DefaultKickChance);
        }
    }

    // Cancels the child's current action with the ball, and starts a new one.
    void Begin(ChildState state, IEnumerator<Wait> steps, Action? onComplete = null)
    {
        action.Stop();
        run.Stop();
        Motions.Stop();
        action.Begin(state, steps, onComplete);
    }

    void ShowBall()
    {
        var camera = Camera.GetCameraOf(this).Transform;
        TurnTo(camera, () => SetTemporaryObjectOfInterest(camera, timeOut: .5f, overrideCurrent: true));
    }

    void StopPlaying()
    {
        run.Stop();
        action.Stop();
        Motions.Stop();
    }
}
