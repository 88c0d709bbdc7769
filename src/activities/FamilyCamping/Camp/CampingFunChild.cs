using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping;

/// <summary>
/// A child at the camp, who throws, catches, fumbles, chases, kicks and picks up the ball. The controller says who throws to whom.
/// </summary>
public sealed class CampingFunChild : CampingFunHuman
{
    public const float DefaultKickChance = .4f;

    const float RunningSpeed = 1.5f;
    const float PersonalSpace = .8f;

    static readonly TurnStyle withBall = new(Delay: .15f, Duration: .6f, Hops: false);

    public Transform ballParent = null!;
    public Transform throwTarget = null!;
    public Transform snapRefTarget = null!;
    public Transform ballGameSpot = null!;
    public SteeredAgent agent = null!;

    /// <summary>How far before and behind its place in the game it may run.</summary>
    public float runningDepth = .7f;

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

    protected override bool IsOnFloor => State == ChildState.None && !IsHoldingBall && !IsSteering && base.IsOnFloor;

    bool IsSteering => steering is { IsRunning: true };

    CampingFunBall? HeldBall => IsHoldingBall ? ballParent.Children[0].Get<CampingFunBall>() : null;

    /// <summary>Ends whatever it did with the ball.</summary>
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
        this.Trigger("GrabBall", .15f);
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
        this.Trigger("ReleaseBall", .15f);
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
        if (CanShowFeelings) this.Trigger("Sad", triggerTimeout);
    }

    public void LosePatience()
    {
        if (CanShowFeelings) this.Trigger("LooseBallance", .15f);
    }

    public override void ThrowBallTo(CampingFunBall ball, Vector3 targetPosition, bool throwStraightUp)
    {
        if (IsHoldingBall) Begin(ChildState.Throwing, Throw(ball, targetPosition, throwStraightUp));
    }

    public override void ChaseBall(CampingFunBall ball, float chanceToKick)
    {
        if (IsSteering || !CanInteractWithBall) return;
        steering = Run(SeekObject(ball.Transform, .75f, () => ball.IsLoose && bodyCollider.IsEnabled, () =>
        {
            ball.StopMoving();
            if (Chance.Happens(chanceToKick)) Begin(ChildState.Kicking, Kick(ball));
            else Begin(ChildState.PickingUp, PickUpBall(ball), onComplete: ShowBall);
        }));
    }

    /// <summary>With a hop, and with the ball if it has it. Nothing touches it meanwhile.</summary>
    public override void TurnTo(Transform targetTransform, Action? callback)
    {
        Motions.Stop();
        if (Angle.Between(Transform.Forward.With(y: 0), (targetTransform.Position - Transform.Position).With(y: 0)) > withBall.MinAngle)
            animator.SetTrigger("JumpWithBall");
        bool hasTurned = false;
        isTurning = true;
        SetTouchable(false);
        Motions.TurnTo(targetTransform.Position, () => hasTurned = true, style: withBall, doAlways: () =>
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

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        StopPlaying();
    }

    protected override void HandleBallCollision(Contact contact, CampingFunBall ball)
    {
        if (ball.State != BallState.Thrown || !CanWalk()) HandleLooseBall(ball);
        else if (Angle.Between(Transform.Forward, (ball.Transform.Position - contact.Point).With(y: 0)) < 45)
            Begin(ChildState.Catching, Catch(ball));
        else Run(Fumble(ball));
    }

    protected override void HandleHumanCollision(CampingFunHuman other)
    {
        if (IsSteering || Seat is not null || !bodyCollider.IsEnabled) return;
        DropBall();
        steering = Run(FleeFromObject(other.Transform, 1));
    }

    void HandleLooseBall(CampingFunBall ball)
    {
        if (bodyCollider.Bounds.Distance(ball.Transform.Position) <= 0) return;
        ball.PlayBounceSound(true);
        if (!CanWalk()) return;
        Run(WaitForIdleCoroutine(() =>
        {
            if (State == ChildState.None && !isHoldingItem) ChaseBall(ball, DefaultKickChance);
        }));
    }

    void Begin(ChildState state, IEnumerator<Wait> steps, Action? onComplete = null)
    {
        currentAction?.Stop();
        steering?.Stop();
        Motions.Stop();
        currentAction = Run(RunUntouchable(state, steps, onComplete));
    }

    // A child without its colliders would be out of the game for good, so they come back however the deed ends.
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
        this.Trigger("ThrowBall", .2f);
        yield return Wait.Seconds(.81f);
        // A finger may have snatched it.
        if (!IsHoldingBall) yield break;
        float chanceOfMisthrow = isFirstThroww ? 0 : .3f;
        isFirstThroww = false;
        SetHolding(false);
        ball.Release();
        if (straightUp) ball.ThrowStraightUp();
        else ball.ThrowTo(target, this, chanceOfMisthrow);
        yield return Wait.Seconds(.15f);
    }

    IEnumerator<Wait> Catch(CampingFunBall ball)
    {
        SetHolding(true);
        animator.SetTrigger("CatchBall");
        yield return Wait.Seconds(.1f);
        if (ball.State is BallState.Thrown or BallState.InPlay) ball.Hold(ballParent);
        yield return Wait.Seconds(1.3f);
    }

    IEnumerator<Wait> Fumble(CampingFunBall ball)
    {
        var currentPos = ball.Transform.Position;
        ball.PlayBounceSound(true);
        animator.SetTrigger("LooseBallance");
        yield return Wait.Seconds(1.15f);
        if (Chance.Happens(.15f)) ChaseBall(ball, DefaultKickChance);
        else if (CanInteractWithBall) TurnTo(currentPos);
    }

    IEnumerator<Wait> Kick(CampingFunBall ball)
    {
        animator.SetTrigger("KickBall");
        yield return Wait.Seconds(.5f);
        if (!ball.IsLoose) yield break;
        ball.PlayBounceSound(false);
        ball.ThrowTo(Transform.Position + 4 * Transform.Forward, this, 0);
        yield return Wait.Seconds(.15f);
    }

    IEnumerator<Wait> PickUpBall(CampingFunBall ball)
    {
        SetHolding(true);
        animator.SetTrigger("PickUpBall");
        yield return Wait.Seconds(.15f);
        if (ball.IsLoose) ball.Hold(ballParent);
        yield return Wait.Seconds(.6f);
    }

    void ShowBall()
    {
        var eye = Camera.For(this).Transform;
        TurnTo(eye, () => SetTemporaryObjectOfInterest(eye, .5f, overrideCurrent: true));
    }

    IEnumerator<Wait> SeekObject(Transform toSeek, float withinDistance, Func<bool> condition, Action onSuccess)
    {
        agent.SeekTarget = toSeek;
        SetOut(SteeredAgent.SteeringBehavior.Seek);
        SetTemporaryObjectOfInterest(toSeek, 10, overrideCurrent: true);
        try
        {
            while (condition() && !IsNear() && !IsAsNearAsItGets()) yield return Step();
        }
        finally
        {
            ObjectOfInterest = null;
            StandStill();
        }
        if (condition() && IsNear()) onSuccess();
        else if (!isHoldingItem) TurnToCamera();

        bool IsNear() => Vector3.Distance(Transform.Position, toSeek.Position) <= withinDistance;

        bool IsAsNearAsItGets()
        {
            var target = toSeek.Position with { Y = Transform.Position.Y };
            return ClampToPitch(target) != target && Vector3.Distance(Transform.Position, ClampToPitch(target)) < .1f;
        }
    }

    IEnumerator<Wait> FleeFromObject(Transform from, float duration)
    {
        agent.FleeTarget = from;
        SetOut(SteeredAgent.SteeringBehavior.Flee);
        try
        {
            yield return Over(duration, _ => Step());
        }
        finally
        {
            StandStill();
        }
        // Two who flee to the same end of the pitch still stand in each other there.
        if (IsVisible && Vector3.Distance(Transform.Position, from.Position) > PersonalSpace) TurnToCamera();
        else steering = Run(SeekObject(ballGameSpot, .5f, static () => true, TurnToCamera));
    }

    void SetOut(SteeredAgent.SteeringBehavior behavior)
    {
        Motions.Stop();
        agent.ResetVelocityAndPosition(default, Transform.Position);
        agent.Behavior = behavior;
    }

    Wait Step()
    {
        CurrentWalkSpeed = RunningSpeed;
        agent.UpdateBehavior();
        Transform.Position = agent.Position = ClampToPitch(Transform.Position);
        return Wait.Frame;
    }

    // It keeps out of the river and of the van, and in the picture.
    Vector3 ClampToPitch(Vector3 position)
    {
        float depth = ballGameSpot.Position.Z;
        position.Z = Math.Clamp(position.Z, depth - runningDepth, depth + runningDepth);
        return position with { X = Math.Clamp(position.X, Camera.For(this).EdgesAt(position).Left + .5f, maxXDrag) };
    }

    void StandStill()
    {
        agent.Behavior = SteeredAgent.SteeringBehavior.None;
        agent.SeekTarget = null;
        agent.FleeTarget = null;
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
