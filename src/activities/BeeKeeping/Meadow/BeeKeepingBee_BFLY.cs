namespace Mobbi.BeeKeeping;

/// <summary>
/// The bee that the player steers. It stays near the middle of the screen while the meadow scrolls past. It lands on flowers and on the
/// hive.
/// </summary>
public sealed class BeeKeepingBee_BFLY : Component, IAttachable, IPointerDown
{
    // Minimum distance between the bee in free flight and the limits of its height, in units.
    const float Margin = .5f;

    // Fraction of the remaining distance and angle that the bee covers per second while it follows a finger.
    const float FollowRate = 1.5f;

    // Speed on the way to a tapped position, in units per second.
    const float FreeFlightSpeed = 3;

    // Speed on the way to a landing point, in units per second.
    const float ApproachSpeed = 1.5f;

    // Speed of rotation on the way to a tapped position, in degrees per second.
    const float TurnSpeed = 90;

    // In free flight, the meadow scrolls faster than on the way to a landing point, by this factor.
    const float FreeFlightScroll = 1.9f;

    // Distance within which a landing point attracts a bee that is led by a finger.
    const float LandingRange = 2;

    // Distance from the landing point at which the bee lands by itself.
    const float ArrivalDistance = 1;

    // Squared horizontal distance at which an attracted bee lands.
    const float AttachDistanceSquared = .02f;

    const float PullTime = .2f;
    const float LandingTime = .3f;

    const float HoverHeight = .15f;
    const float HoverSpeed = 4;

    /// <summary>Minimum (X) and maximum (Y) height of the bee, in units.</summary>
    public Vector2 minMaxHeight = new(0, 5);

    /// <summary>Height above which the bee hovers up and down while nothing moves it.</summary>
    public float groundLevel;

    /// <summary>Points on which the bee can land at the moment. It starts on the first.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Animator of the visible bee, a child that glides to the landing point.</summary>
    public Animator animator = null!;

    public BeeNavigationController_BFLY beeNavigation = null!;

    Plane draggingPlane;
    AttachPoint? targetAttachPoint;

    // Landing point next to the finger, or the point that the bee has left last.
    AttachPoint? prevAttachPoint;

    Coroutine? flight;
    Coroutine? landing;
    Vector3 positionVelocity;
    float bobTime;
    float startBobY;
    float rotationVelocity;

    public event Action<IAttachable, AttachPoint>? OnAttached;

    public event Action<IAttachable, AttachPoint>? OnDetached;

    public AttachPoint? AttachPoint { get; private set; }

    public bool IsAttached => AttachPoint.IsAlive();

    public bool IsInAir
    {
        get => animator.GetBool(BeeMoves.IsInAir);
        private set => animator.SetBool(BeeMoves.IsInAir, value);
    }

    Transform IAttachable.transform => Transform;

    static SceneController_BFLY Controller => SceneController_BFLY.Instance;

    static float FollowFraction => MathF.Min(Time.Delta * FollowRate, 1);

    public bool TryGetComponent<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? component) where T : class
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
        if (point.OrNull() is null) return;
        var visual = animator.Transform;
        var startPosition = visual.Position;
        var startRotation = visual.Rotation;
        if (!point!.Attach(this)) return;
        positionVelocity = default;
        rotationVelocity = 0;
        Over(ref landing, LandingTime, progress =>
        {
            float easedProgress = Ease.OutSine.Evaluate(progress);
            visual.SetPose(Vector3.Lerp(startPosition, Transform.Position, easedProgress),
                Quaternion.Slerp(startRotation, Transform.Rotation, easedProgress));
        });
    }

    public void Detach() => AttachPoint.OrNull()?.Detach(this);

    public void HandleAttachedToPoint(AttachPoint point)
    {
        AttachPoint = point;
        OnAttached?.Invoke(this, point);
        IsInAir = false;
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
        if (BackgroundMusic.IsAllowed) Sound.Fire(BeeSounds.AtRest, Transform);
    }

    public void HandleDetachedFromPoint(AttachPoint point)
    {
        RestartBob();
        IsInAir = true;
        Sound.PlayIfIdle(SFX.default_brick_un_click, Transform);
        if (BackgroundMusic.IsAllowed) Sound.Fire(BeeSounds.InTheAir, Transform);
        AttachPoint = null;
        targetAttachPoint = null;
        OnDetached?.Invoke(this, point);
    }

    /// <summary>Passes a touch on the bee to the air behind it, so that the finger leads the bee.</summary>
    void IPointerDown.OnPointerDown(PointerEvent pointer) => Pointers.Transfer(pointer, beeNavigation.Object);

    /// <summary>Makes the bee leave the point on which it sits, if any.</summary>
    public void DetachFromCurrentPoint()
    {
        if (!IsAttached) return;
        prevAttachPoint = AttachPoint;
        Detach();
    }

    /// <summary>
    /// Makes the bee fly to a landing point. Has no effect while it sits, while it flies to another point, or if it cannot land there.
    /// </summary>
    public void SetTargetAttachPoint(AttachPoint ap)
    {
        if (IsAttached || targetAttachPoint is not null || !attachPoints.Contains(ap)) return;
        // The bee can only fly to one target at a time.
        beeNavigation.StopTapFlying();
        targetAttachPoint = ap;
        Restart(ref flight, FlyTo(ap));
    }

    public void UnsetTargetAttachPoint()
    {
        flight?.Stop();
        targetAttachPoint = null;
    }

    /// <summary>Whether the bee follows a finger, with a smooth movement. Otherwise it flies at a constant speed.</summary>
    /// <param name="follows">Softly, after a finger.</param>
    public void MoveToTapPosition(Vector3 tapPosition, bool follows)
    {
        tapPosition.Y = ReachableHeight(tapPosition.Y);
        var position = Transform.Position;
        var rotation = GetRotationOffset(tapPosition);
        // The meadow scrolls instead of the bee.
        var target = tapPosition with { X = 0 };
        Controller.MoveSceneX(tapPosition.X * FreeFlightScroll);
        if (follows)
        {
            Transform.SetPose(Vector3.Lerp(position, target, FollowFraction), SmoothTurn(rotation));
            return;
        }
        float angle = Angle.Between(Transform.Rotation, rotation);
        float turnFraction = angle > 0 ? MathF.Min(Time.Delta * TurnSpeed / angle, 1) : 1;
        Transform.SetPose(position.MoveToward(target, Time.Delta * FreeFlightSpeed),
            Quaternion.Slerp(Transform.Rotation, rotation, turnFraction));
    }

    /// <summary>Returns the nearest height that the bee can reach in free flight.</summary>
    public float ReachableHeight(float y) => Math.Clamp(y, minMaxHeight.X + Margin, minMaxHeight.Y - Margin);

    /// <summary>Moves the bee toward a finger for one frame. Near a free landing point, the bee is pulled to that point instead.</summary>
    public void FollowFinger(PointerEvent pointer)
    {
        var target = draggingPlane.PointUnder(pointer, Camera.Main) ?? default;
        var nearestPoint = FindNearestPoint(target);
        if (nearestPoint is not null && CanReach(nearestPoint))
        {
            LeavePreviousPoint(nearestPoint);
            PullTo(nearestPoint);
        }
        else
        {
            DetachFromCurrentPoint();
            MoveToTapPosition(target, follows: true);
        }
        prevAttachPoint = nearestPoint;
    }

    /// <summary>Called when the finger is lifted. If it was over a flower or the hive, the bee flies there.</summary>
    public void Release()
    {
        RestartBob();
        if (prevAttachPoint.OrNull() is { } point) SetTargetAttachPoint(point);
    }

    /// <summary>Restarts the hovering from the current height.</summary>
    public void RestartBob()
    {
        bobTime = 0;
        startBobY = Transform.Position.Y;
    }

    /// <summary>Plays a dance. The player cannot steer the bee until it ends.</summary>
    public void Celebrate(bool isBig)
    {
        beeNavigation.SetInputActive(false);
        animator.SetTrigger(isBig ? BeeMoves.BigCelebration : BeeMoves.SmallCelebration);
    }

    public void Wobble()
    {
        Sound.PlayIfIdle(SFX.beee_mobbi_prompt_01, Transform);
        animator.SetTrigger(BeeMoves.Bounce);
    }

    /// <summary>
    /// Returns the rotation with which the bee flies toward a position. It always shows its side, and never looks steeply up or down.
    /// </summary>
    public Quaternion GetRotationOffset(Vector3 target)
    {
        const float MinSideways = 2;
        var direction = target.Add(z: -.1f) - Transform.Position;
        if (MathF.Abs(direction.X) < MinSideways) direction.X += target.X >= 0 ? MinSideways : -MinSideways;
        var angles = Angle.LookRotation(direction).ToEuler().Add(x: 10);
        angles.X = LimitPitch(angles.X.Wrapped(360));
        return Angle.Euler(angles);
    }

    protected override void OnCreated() => animator.StateExited += state =>
    {
        if (state.Trigger is BeeMoves.BigCelebration or BeeMoves.SmallCelebration) beeNavigation.SetInputActive(true);
    };

    protected override void OnStarted()
    {
        draggingPlane = DragPlane.Through(Transform.Position);
        if (attachPoints is not [var home, ..]) return;
        home.Attach(this);
        prevAttachPoint = home;
    }

    protected override void OnLateUpdate()
    {
        bool isMoving = beeNavigation.IsDragging || beeNavigation.IsTapFlying || IsAttached || targetAttachPoint is not null;
        if (isMoving || Transform.Position.Y <= groundLevel || Camera.Main is not { } camera) return;
        var position = Transform.Position with { Y = startBobY + HoverHeight * MathF.Sin(bobTime) };
        Transform.SetPose(position, SmoothTurn(Angle.LookRotation(camera.Transform.Position - Transform.Position)));
        bobTime += HoverSpeed * Time.Delta;
    }

    // Limits a pitch from 0 to 360 degrees to 55 degrees down and 70 degrees up.
    static float LimitPitch(float pitch) => pitch switch
    {
        > 180 and < 290 => 290,
        > 55 and < 180 => 55,
        _ => pitch,
    };

    AttachPoint? FindNearestPoint(Vector3 position) => Camera.Main is { } camera
        ? DistanceUtils.GetNearestAttachPointByScreenDistance(position, attachPoints, camera, checkSnapDistance: true)
        : null;

    bool CanReach(AttachPoint point) =>
        point.CanAttach(this) && Vector3.Distance(Transform.Position, point.Transform.Position) < LandingRange;

    void LeavePreviousPoint(AttachPoint nextPoint)
    {
        if (prevAttachPoint.OrNull() is not { } previousPoint || previousPoint == nextPoint) return;
        if (previousPoint.IsOccupiedBy(this)) previousPoint.Detach(this);
    }

    IEnumerator<Wait> FlyTo(AttachPoint point)
    {
        IsInAir = true;
        while (true)
        {
            var position = Transform.Position;
            var target = point.Transform.Position;
            if (Vector2.Distance(position.AsVector2(), target.AsVector2()) <= ArrivalDistance) break;
            target.Y = Math.Clamp(target.Y, minMaxHeight.X, minMaxHeight.Y);
            var rotation = SmoothTurn(GetRotationOffset(target));
            Controller.MoveSceneX(target.X);
            Transform.SetPose(position.MoveToward(target with { X = 0 }, Time.Delta * ApproachSpeed), rotation);
            yield return Wait.Frame;
        }
        targetAttachPoint = null;
        if (!IsAttached) AttachToPoint(point);
    }

    // Moves the bee smoothly onto a landing point for one frame, and attaches it when it has arrived.
    void PullTo(AttachPoint point)
    {
        var target = point.Transform;
        var horizontalOffset = (Transform.Position - target.Position).With(y: 0);
        if (horizontalOffset.LengthSquared() > AttachDistanceSquared)
        {
            var hoverPosition = target.Position.Add(y: point.snapHeight);
            var position = Smooth.Damp(Transform.Position, hoverPosition, ref positionVelocity, PullTime);
            var rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, target.Rotation, ref rotationVelocity, PullTime);
            Transform.SetPose(position, rotation);
        }
        else if (!IsAttached) AttachToPoint(point);
    }

    Quaternion SmoothTurn(Quaternion rotation) => Quaternion.Lerp(Transform.Rotation, rotation, FollowFraction);
}
