namespace Mobbi.BeeKeeping;

/// <summary>
/// The bee that the child flies. It never travels sideways itself: the meadow slides, and the bee drifts back to the middle. It rests on
/// flowers and on the hive.
/// </summary>
public sealed class BeeKeepingBee_BFLY : Component, IAttachable, IPointerDown
{
    /// <summary>Free flight stays so far away from the ground and the upper edge.</summary>
    const float Margin = .5f;

    /// <summary>How quickly it turns and follows: shares of the way, units and degrees in a second.⧉4</summary>
    const float FollowRate = 1.5f;
    const float FreeFlightSpeed = 3;
    const float ApproachSpeed = 1.5f;
    const float TurnSpeed = 90;

    const float LandingRange = 2;
    const float Arrived = 1;
    const float ArrivalDistanceSquared = .02f;
    const float PullTime = .2f;
    const float LandingTime = .3f;

    /// <summary>The lowest and the highest that it flies.</summary>
    public Vector2 minMaxHeight = new(0, 5);

    /// <summary>So low it does not hover.</summary>
    public float groundLevel;

    /// <summary>Where it may land. It begins on the first.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Its look, which comes softly to where the bee has landed.</summary>
    public Animator animator = null!;

    public BeeNavigationController_BFLY beeNavigation = null!;

    Plane draggingPlane;
    AttachPoint? targetAttachPoint;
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

    public bool TryGetComponent<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? component) where T : class =>
        (component = this.Get<T>()) is not null;

    public void AddAttachPoint(AttachPoint point)
    {
        if (!attachPoints.Contains(point)) attachPoints.Add(point);
    }

    public void RemoveAttachPoint(AttachPoint point) => attachPoints.Remove(point);

    public void AttachToPoint(AttachPoint? point)
    {
        if (point.OrNull() is null) return;
        var from = animator.Transform.Position;
        var rotation = animator.Transform.Rotation;
        var look = animator.Transform;
        if (!point!.Attach(this)) return;
        positionVelocity = default;
        rotationVelocity = 0;
        Over(ref landing, LandingTime, progress =>
        {
            progress = Ease.OutSine.Evaluate(progress);
            look.SetPose(Vector3.Lerp(from, Transform.Position, progress), Quaternion.Slerp(rotation, Transform.Rotation, progress));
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

    /// <summary>A finger on the bee leads it as one beside it does.</summary>
    void IPointerDown.OnPointerDown(PointerEvent pointer) => Pointers.Transfer(pointer, beeNavigation.Object);

    /// <summary>Leaves what it sits on.</summary>
    public void DetachFromCurrentPoint()
    {
        if (!IsAttached) return;
        prevAttachPoint = AttachPoint;
        Detach();
    }

    /// <summary>Sets out for a point, unless it sits somewhere, is on its way to another, or may not land there.</summary>
    public void SetTargetAttachPoint(AttachPoint ap)
    {
        if (IsAttached || targetAttachPoint is not null || !attachPoints.Contains(ap)) return;
        // One flight at a time.
        beeNavigation.StopTapFlying();
        targetAttachPoint = ap;
        Restart(ref flight, FlyTo(ap));
    }

    public void UnsetTargetAttachPoint()
    {
        flight?.Stop();
        targetAttachPoint = null;
    }

    /// <summary>A frame of the way to a free place.</summary>
    /// <param name="follows">Softly, after a finger.</param>
    public void MoveToTapPosition(Vector3 tapPosition, bool follows)
    {
        tapPosition.Y = ReachableHeight(tapPosition.Y);
        var from = Transform.Position;
        var rotation = GetRotationOffset(tapPosition);
        var to = tapPosition with { X = 0 };
        Controller.MoveSceneX(tapPosition.X * 1.9f);
        if (follows)
            Transform.SetPose(Vector3.Lerp(from, to, MathF.Min(Time.Delta * FollowRate, 1)), SmoothTurn(rotation));
        else
        {
            float away = Angle.Between(Transform.Rotation, rotation);
            float progress = away > 0 ? MathF.Min(Time.Delta * TurnSpeed / away, 1) : 1;
            Transform.SetPose(from.MoveToward(to, Time.Delta * FreeFlightSpeed), Quaternion.Slerp(Transform.Rotation, rotation, progress));
        }
    }

    /// <summary>As high as free flight would take it there.</summary>
    public float ReachableHeight(float y) => Math.Clamp(y, minMaxHeight.X + Margin, minMaxHeight.Y - Margin);

    /// <summary>A frame under a finger, which has it land when that is near a point with room.</summary>
    public void FollowFinger(PointerEvent pointer)
    {
        var aim = draggingPlane.PointUnder(pointer, Camera.Main) ?? default;
        var near = Camera.Main is { } camera
            ? DistanceUtils.GetNearestAttachPointByScreenDistance(aim, attachPoints, camera, checkSnapDistance: true) : null;
        if (near is not null && near.CanAttach(this) && Vector3.Distance(Transform.Position, near.Transform.Position) < LandingRange)
        {
            if (prevAttachPoint.OrNull() is { } last && last != near && last.IsOccupiedBy(this)) last.Detach(this);
            PullTo(near);
        }
        else
        {
            DetachFromCurrentPoint();
            MoveToTapPosition(aim, follows: true);
        }
        prevAttachPoint = near;
    }

    /// <summary>The finger lets go. Over a flower or the hive, the bee flies the rest of the way by itself.</summary>
    public void Release()
    {
        RestartBob();
        if (prevAttachPoint.OrNull() is { } near) SetTargetAttachPoint(near);
    }

    /// <summary>Hovers from where it is now.</summary>
    public void RestartBob() => (bobTime, startBobY) = (0, Transform.Position.Y);

    /// <summary>No finger leads it until the dance is over.</summary>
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

    /// <summary>How it turns to a place: it shows its side, and never looks steeply up or down.</summary>
    public Quaternion GetRotationOffset(Vector3 target)
    {
        var offset = target.Add(z: -.1f) - Transform.Position;
        if (MathF.Abs(offset.X) < 2) offset.X += target.X >= 0 ? 2 : -2;
        var angles = Angle.LookRotation(offset).ToEuler().Add(x: 10);
        angles.X = angles.X.Wrapped(360) switch
        {
            > 180 and < 290 => 290,
            > 55 and < 180 => 55,
            var fine => fine,
        };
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
        if (beeNavigation.IsDragging || beeNavigation.IsTapFlying || IsAttached || targetAttachPoint is not null
            || Transform.Position.Y <= groundLevel || Camera.Main is not { } camera) return;
        Transform.SetPose(Transform.Position with { Y = startBobY + .15f * MathF.Sin(bobTime) },
            SmoothTurn(Angle.LookRotation(camera.Transform.Position - Transform.Position)));
        bobTime += 4 * Time.Delta;
    }

    IEnumerator<Wait> FlyTo(AttachPoint ap)
    {
        IsInAir = true;
        while (true)
        {
            var from = Transform.Position;
            var target = ap.Transform.Position;
            if (Vector2.Distance(from.AsVector2(), target.AsVector2()) <= Arrived) break;
            target.Y = Math.Clamp(target.Y, minMaxHeight.X, minMaxHeight.Y);
            var rotation = SmoothTurn(GetRotationOffset(target));
            Controller.MoveSceneX(target.X);
            Transform.SetPose(from.MoveToward(target with { X = 0 }, Time.Delta * ApproachSpeed), rotation);
            yield return Wait.Frame;
        }
        targetAttachPoint = null;
        if (!IsAttached) AttachToPoint(ap);
    }

    void PullTo(AttachPoint ap)
    {
        var target = ap.Transform;
        if ((Transform.Position - target.Position).With(y: 0).LengthSquared() > ArrivalDistanceSquared)
            Transform.SetPose(Smooth.Damp(Transform.Position, target.Position.Add(y: ap.snapHeight), ref positionVelocity, PullTime),
                GeometryClasses.SmoothDampRotation(Transform.Rotation, target.Rotation, ref rotationVelocity, PullTime));
        else if (!IsAttached) AttachToPoint(ap);
    }

    Quaternion SmoothTurn(Quaternion to) => Quaternion.Lerp(Transform.Rotation, to, MathF.Min(Time.Delta * FollowRate, 1));
}
