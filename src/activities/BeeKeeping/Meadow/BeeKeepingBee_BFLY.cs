using System.Diagnostics.CodeAnalysis;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Bee that the player steers. It stays near the centre of the screen while the meadow scrolls, and lands on flowers and on the hive.
/// </summary>
public sealed class BeeKeepingBee_BFLY : Component, IAttachable, IPointerDown
{
    // Minimum distance of the bee from its minimum and maximum height in free flight, in units.
    const float Margin = .5f;

    // Scroll speed of the meadow in free flight, as a multiple of the scroll speed during the flight to a landing point.
    const float FreeFlightScroll = 1.9f;

    // Distance from a landing point within which the bee lands on its own, in units.
    const float ArrivalDistance = 1;

    const float LandingTime = .3f;

    // Distance of the visible bee in flight from the plane of the landing points, in units. The bee passes in front of the flowers.
    const float FlightDepth = 1.4f;

    // Approximate time in which the bee comes forward after take-off, in seconds.
    const float ComeForwardTime = .2f;

    /// <summary>Minimum (X) and maximum (Y) height of the bee, in units.</summary>
    public Vector2 minMaxHeight = new(0, 5);

    /// <summary>Height above which the idle bee hovers up and down, in units.</summary>
    public float groundLevel;

    /// <summary>Points where the bee can currently land. It starts on the first one.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Animator of the visible bee model, a child object that glides into place when the bee lands.</summary>
    public Animator animator = null!;

    public BeeNavigationController_BFLY beeNavigation = null!;

    readonly BeeMovement movement;
    PointerFlight pointerFlight = null!;
    AttachPoint? targetAttachPoint;
    Coroutine? flight;
    Coroutine? landing;
    float visualDepth;
    float visualDepthVelocity;

    public BeeKeepingBee_BFLY() => movement = new(this);

    public event Action<IAttachable, AttachPoint>? OnAttached;

    public event Action<IAttachable, AttachPoint>? OnDetached;

    public AttachPoint? AttachPoint { get; private set; }

    public bool IsAttached => AttachPoint.IsAlive();

    public bool IsInAir
    {
        get => animator.GetBool(BeeAnimators.IsInAir);
        private set => animator.SetBool(BeeAnimators.IsInAir, value);
    }

    Transform IAttachable.transform => Transform;

    static SceneController_BFLY Controller => SceneController_BFLY.Instance;

    protected override void OnCreated() => animator.StateExited += state =>
    {
        if (state.Trigger is BeeAnimators.BigCelebration or BeeAnimators.SmallCelebration) beeNavigation.SetInputActive(true);
    };

    protected override void OnStarted()
    {
        pointerFlight = new(this, movement);
        if (attachPoints is not [var home, ..]) return;
        home.Attach(this);
        pointerFlight.prevAttachPoint = home;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class
    {
        component = this.Get<T>();
        return component is not null;
    }

    public void AddAttachPoint(AttachPoint point)
    {
        if (!attachPoints.Contains(point)) attachPoints.Add(point);
    }

    public void RemoveAttachPoint(AttachPoint point) => attachPoints.Remove(point);

    public void AttachToPoint(AttachPoint? point)
    {
        if (point.AliveOrNull() is not { } landingPoint) return;
        var visual = animator.Transform;
        var startPosition = visual.Position;
        var startRotation = visual.Rotation;
        if (!landingPoint.Attach(this)) return;
        movement.ResetVelocity();
        visualDepth = 0;
        Over(ref landing, LandingTime, progress =>
        {
            float easedProgress = Ease.OutSine.Evaluate(progress);
            visual.SetPose(Vector3.Lerp(startPosition, Transform.Position, easedProgress),
                Quaternion.Slerp(startRotation, Transform.Rotation, easedProgress));
        });
    }

    public void Detach() => AttachPoint.AliveOrNull()?.Detach(this);

    public void HandleAttachedToPoint(AttachPoint point)
    {
        AttachPoint = point;
        OnAttached?.Invoke(this, point);
        IsInAir = false;
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
        if (BackgroundMusic.IsAllowed) Sound.RaiseEvent(BeeSounds.AtRest, Transform);
    }

    public void HandleDetachedFromPoint(AttachPoint point)
    {
        RestartBob();
        IsInAir = true;
        Sound.PlayIfIdle(SFX.default_brick_un_click, Transform);
        if (BackgroundMusic.IsAllowed) Sound.RaiseEvent(BeeSounds.InTheAir, Transform);
        AttachPoint = null;
        targetAttachPoint = null;
        OnDetached?.Invoke(this, point);
    }

    /// <summary>Transfers a touch on the bee to the touch area behind it, so that the pointer steers the bee.</summary>
    void IPointerDown.OnPointerDown(PointerEvent pointer) => Pointers.Transfer(pointer, beeNavigation.Object);

    /// <summary>Makes the bee take off from its landing point. Has no effect if it has not landed.</summary>
    public void DetachFromCurrentPoint()
    {
        if (!IsAttached) return;
        pointerFlight.prevAttachPoint = AttachPoint;
        Detach();
    }

    /// <summary>
    /// Makes the bee fly to a landing point. Has no effect if the bee has landed, follows a pointer, is already flying to a landing point,
    /// or cannot land there.
    /// </summary>
    public void SetTargetAttachPoint(AttachPoint point)
    {
        if (IsAttached || beeNavigation.IsDragging || targetAttachPoint is not null || !attachPoints.Contains(point)) return;
        // Without this, the bee would have two targets.
        beeNavigation.StopTapFlying();
        targetAttachPoint = point;
        Restart(ref flight, FlyTo(point));
    }

    IEnumerator<Wait> FlyTo(AttachPoint point)
    {
        IsInAir = true;
        while (GetDistance(point) > ArrivalDistance)
        {
            ApproachPoint(point);
            yield return Wait.NextFrame;
        }
        targetAttachPoint = null;
        if (!IsAttached) AttachToPoint(point);
    }

    // Returns the distance to a landing point as the player sees it, without the depth.
    float GetDistance(AttachPoint point) => Vector2.Distance(Transform.Position.AsVector2(), point.Transform.Position.AsVector2());

    // Brings the bee closer to a landing point: the bee itself only moves up and down, while the meadow scrolls towards it.
    void ApproachPoint(AttachPoint point)
    {
        var target = point.Transform.Position;
        target.Y = Math.Clamp(target.Y, minMaxHeight.X, minMaxHeight.Y);
        movement.Approach(target with { X = 0 }, GetRotationOffset(target));
        Controller.MoveSceneX(target.X);
    }

    public void UnsetTargetAttachPoint()
    {
        flight?.Stop();
        targetAttachPoint = null;
    }

    /// <summary>Moves the bee towards a position for one frame. Horizontally, the meadow scrolls instead of the bee.</summary>
    /// <param name="follows">Whether the bee follows a pointer smoothly. If false, it flies at a constant speed.</param>
    public void MoveToTapPosition(Vector3 tapPosition, bool follows)
    {
        tapPosition.Y = ClampHeight(tapPosition.Y);
        var rotation = GetRotationOffset(tapPosition);
        // The x coordinate stays the same, because the meadow scrolls instead of the bee.
        var target = tapPosition with { X = 0 };
        Controller.MoveSceneX(tapPosition.X * FreeFlightScroll);
        if (follows) movement.FollowSmoothly(target, rotation);
        else movement.FlySteadily(target, rotation);
    }

    /// <summary>Clamps a height to the bee's range in free flight.</summary>
    public float ClampHeight(float y) => Math.Clamp(y, minMaxHeight.X + Margin, minMaxHeight.Y - Margin);

    /// <summary>Moves the bee towards a pointer, or to a landing point near it. Called once per frame.</summary>
    public void FollowPointer(PointerEvent pointer) => pointerFlight.Follow(pointer);

    /// <summary>Stops steering the bee. If the pointer was released over a flower or the hive, the bee flies there.</summary>
    public void Release(PointerEvent pointer)
    {
        RestartBob();
        // If the player leaves the meadow during a drag, the drag ends although the pointer is still down.
        if (!pointer.IsDown && pointerFlight.prevAttachPoint.AliveOrNull() is { } point) SetTargetAttachPoint(point);
    }

    /// <summary>Restarts the bee's hovering from its current height.</summary>
    public void RestartBob() => movement.RestartBob();

    /// <summary>Makes the bee dance. The player cannot steer the bee while it dances.</summary>
    /// <param name="isBig">Whether the bee does the long waggle dance instead of a short loop in mid-air.</param>
    public void Celebrate(bool isBig)
    {
        beeNavigation.SetInputActive(false);
        animator.SetTrigger(isBig ? BeeAnimators.BigCelebration : BeeAnimators.SmallCelebration);
    }

    public void Wobble()
    {
        Sound.PlayIfIdle(SFX.beee_mobbi_prompt_01, Transform);
        animator.SetTrigger(BeeAnimators.Bounce);
    }

    /// <summary>Returns the rotation for flying towards a position. Keeps the bee in side view, and limits its pitch.</summary>
    public Quaternion GetRotationOffset(Vector3 target) => BeeHeading.GetRotation(Transform.Position, target);

    protected override void OnLateUpdate()
    {
        bool isMoving = beeNavigation.IsDragging || beeNavigation.IsTapFlying || IsAttached || targetAttachPoint is not null;
        bool isHovering = !isMoving && Transform.Position.Y > groundLevel;
        if (isHovering && Camera.Main is { } camera) movement.Hover(camera);
        if (!IsAttached && landing is not { IsRunning: true }) FlyInFrontOfFlowers();
    }

    void FlyInFrontOfFlowers()
    {
        visualDepth = Smooth.Damp(visualDepth, FlightDepth, ref visualDepthVelocity, ComeForwardTime);
        animator.Transform.Position = Transform.Position.Add(z: -visualDepth);
    }
}
