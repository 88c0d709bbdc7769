using Mobbi.AttachPoints;
using Toybox.Toys.Effects;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// The rescue helicopter. It rises, sinks and turns, but never leaves the middle: when it flies on, the land goes by. Fingers steer it by
/// taps and drags, on itself, on the sky and on the missions.
/// </summary>
public sealed class HelicopterController : Component
{
    const string Helicopter_Static = "Helicopter_Static";
    const string sfxRainbow = "rainbow_effect";

    const float missionHelicopterSpeed = .8f;
    const float baseHelicopterSpeed = 1.2f;
    const float missionParallaxSpeed = .8f;
    const float baseParallaxSpeed = 1;
    const float parallaxBaseMultiplier = 2;
    const float parallaxMaxSpeed = 10;

    /// <summary>The height from which on the land goes by at full speed.</summary>
    const float freeHeight = 12;

    const float loopwingMinWidthRange = 2;
    const float loopwingMinHeightRange = 3;
    const float offsetRotationAmount = -17.5f;

    static readonly int isFlyingID = Animator.Hash("IsFlying");
    static readonly int hopID = Animator.Hash("Hop");
    static readonly int loopwingID = Animator.Hash("Loopwing");
    static readonly int knockID = Animator.Hash("Knock");

    static readonly Wait stopTapDelay = Wait.Seconds(2.5f);

    public Animator animator = null!;

    /// <summary>The pilot's.</summary>
    public AttachPoint seat = null!;

    /// <summary>Marks where a tap aims.</summary>
    public Transform tapTarget = null!;

    /// <summary>Taps are taken to mean the depth of this.</summary>
    public Transform backgroundParallaxPlane = null!;

    /// <summary>Goes along with the land.</summary>
    public Transform helicopterLandingPad = null!;

    /// <summary>From take-off to landing a finger need not aim so well.</summary>
    public Collider fullFlyingCollider = null!;

    /// <summary>Heights over the time of a hop and of a take-off, both from 0 to 1.⧉2</summary>
    public KeyCurve takeOffHopCurve = null!;
    public KeyCurve takeOffCurve = null!;

    /// <summary>Streams out behind it when it loops the loop.</summary>
    public RainbowTrail rainbow = null!;

    MobbiTouchInput touchInput = null!;
    PointerEvent? steering;
    Camera mainCam = null!;
    Plane draggingPlane;
    Coroutine? flight;
    Coroutine? hovering;
    Coroutine? cameraRest;
    Coroutine? landing;
    Coroutine? sprayEnd;
    bool isTapLocked;
    bool isFirstHop = true;
    bool isLoopwingReady = true;
    double pointerStartTimer;
    float velocitySpeed = 1.4f;
    float parallaxMultiplier;
    float parallaxTargetSpeed;
    float helicopterGroundHeight;
    Vector3 forward;
    HelicopterMission? previousMission;

    public enum HelicopterStateID { None, Grounded, TakingOff, Idle, Flying, Hovering, InMissionTransition, Landing, Aerobatic }

    public static HelicopterController Instance { get; private set; } = null!;

    /// <summary>Where it is steered to.</summary>
    public Vector3 PositionTarget { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>It flies to where a tap was, or sprays there.</summary>
    public bool IsTapActive { get; private set; }

    /// <summary>The camera still shows the flight.</summary>
    public bool IsTapCameraActive { get; private set; }

    public HelicopterStateID HelicopterState { get; private set; } = HelicopterStateID.Grounded;

    public HelicopterPilot? Pilot { get; private set; }

    /// <summary>How fast the land goes by, to the left if it is above 0.</summary>
    public float ParallaxSpeed { get; private set; }

    /// <summary>The lowest and the highest that it flies.</summary>
    public float MinHeight { get; private set; } = 3.5f;

    /// <inheritdoc cref="MinHeight"/>
    public float MaxHeight => 42.5f;

    public bool IsFlying => HelicopterState is HelicopterStateID.Flying or HelicopterStateID.Hovering;

    public bool IsFlyingSlowly => ParallaxSpeed <= 6;

    public bool IsTargetPointBelow => PositionTarget.Y < Transform.Position.Y + .4f;

    public bool ActivePassenger => seat.Attached is not null;

    public bool IsUserInteraction => IsDragging || IsTapActive || HelicopterPointerNavigationController.Instance is { IsDragging: true };

    // Its look at the world is what the camera and the water go by.
    protected override int Order => -50;

    bool FacesLeft => Transform.Angles.Y.Wrapped(360) > 180;

    Vector3 AheadOffset => new(FacesLeft ? -5 : 5, 0, 0);

    /// <summary>Draws the landing pad under the helicopter.</summary>
    float PadSpeed => Math.Clamp(helicopterLandingPad.Position.X - Transform.Position.X, -parallaxMaxSpeed, parallaxMaxSpeed);

    float IsNearGroundMultiplier => Math.Clamp(Transform.Position.Y / freeHeight, 0, 1);

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    HelicopterHighWaterController Water => HelicopterHighWaterController.Instance!;

    public void SetIsDragging(bool isDragging) => IsDragging = isDragging;

    /// <summary>A tap somewhere in the picture: it flies there, or sprays there if it is at a mission.</summary>
    public void StartTapDirectionCoroutine(PointerEvent pointer)
    {
        if (HelicopterState is HelicopterStateID.Grounded or HelicopterStateID.TakingOff or HelicopterStateID.Aerobatic) return;
        Game.ResetTimeout();
        if (DragPlane.Through(backgroundParallaxPlane.Position).PointUnder(pointer, mainCam) is not { } point) return;
        tapTarget.Position = point;
        bool isAtMission = Game.IsAtEvent();
        if (IsFlying && isAtMission) TapSprayWater(pointer);
        hovering?.Stop();
        if (!isAtMission) Fly(FlyInDirectionCoroutine(tapTarget));
        else if (IsFlying && point.Y > Transform.Position.Y + .65f) Fly(LeaveMissionCoroutine());
    }

    /// <summary>Follows a finger for as long as <see cref="IsDragging"/> holds, if need be after its take-off or trick.</summary>
    public void StartDragCoroutine(PointerEvent pointer)
    {
        steering = pointer;
        if (HelicopterState is HelicopterStateID.Grounded or HelicopterStateID.TakingOff or HelicopterStateID.Aerobatic) return;
        HelicopterState = HelicopterStateID.Flying;
        Game.ResetTimeout();
        IsTapCameraActive = false;
        IsTapActive = false;
        cameraRest?.Stop();
        if (Game.IsNearEvent()) Water.StartWaterStreamDrag();
        hovering?.Stop();
        Fly(DragCoroutine(pointer));
    }

    /// <summary>Settles where it is, if it flies.</summary>
    public void StartHoverCoroutine()
    {
        if (!IsFlying) return;
        hovering?.Stop();
        hovering = HoverCoroutine();
    }

    public void StartLandingCoroutine()
    {
        landing?.Stop();
        landing = LandingCoroutine();
    }

    public void StartTakeOff()
    {
        if (HelicopterState != HelicopterStateID.Grounded) return;
        HelicopterState = HelicopterStateID.TakingOff;
        Game.ResetTimeout();
        SetPilotState(false);
        Pilot?.Celebrate();
        fullFlyingCollider.IsEnabled = true;
        Fly(TakeOffCoroutine());
        HelicopterPropellor.Instance.StartPropellor();
        Game.CharactersWave();
        ShowFlightForAWhile();
    }

    /// <summary>Tries its wings, the higher the more often the rotor was tapped.</summary>
    public void TapTakeOffHop()
    {
        if (HelicopterState != HelicopterStateID.Grounded) return;
        Game.ResetTimeout();
        Fly(TakeOffHopCoroutine());
        PlayHop();
    }

    public void HandleTimeout()
    {
        isFirstHop = true;
        TapTakeOffHop();
    }

    protected override void OnCreated()
    {
        Instance = this;
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnPlainTouch += HandleTouch;
    }

    protected override void OnStarted()
    {
        mainCam = Camera.For(this);
        draggingPlane = DragPlane.Through(Transform.Position);
        seat.OnItemAttached += SetPilot;
        seat.OnItemDetached += RemovePilot;
        fullFlyingCollider.IsEnabled = false;
        HelicopterState = HelicopterStateID.Grounded;
        helicopterGroundHeight = Transform.Position.Y;
        MinHeight = Game.missionHoverPoint.Position.Y;
        forward = Transform.Forward;
    }

    protected override void OnUpdate()
    {
        if (!Game.IsControlsActive || !Game.IsActiveScene) return;
        animator.SetBool(isFlyingID, IsFlying);
        // Who left in the middle of a landing finds the pad a little aside.
        if (HelicopterState == HelicopterStateID.Grounded) ParallaxSpeed = PadSpeed;
        ParallaxingSpeed.SceneMultiplier = ParallaxSpeed;
    }

    protected override void OnLateUpdate()
    {
        if (HelicopterState == HelicopterStateID.Aerobatic) EndAerobatics();
        if (!Game.IsControlsActive || !Game.IsActiveScene) return;
        if (IsFlying && isLoopwingReady && IsInLoopwingRange() && !Game.IsNearEvent())
        {
            LoopTheLoop();
            return;
        }
        if (IsFlying && IsFlyingSlowly && Game.IsAtEvent() && IsTargetPointBelow && !Game.StationActiveMission) StayAtMission();
        else Water.StopWaterStreamDrag();
        if (IsFlying && Game.IsAtEvent() && Game.StationActiveMission)
        {
            StartLandingCoroutine();
            return;
        }
        if (IsFlying && (IsDragging || IsTapActive)) UpdateFlying();
        else if (HelicopterState == HelicopterStateID.Flying) StartHoverCoroutine();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        touchInput.OnPlainTouch -= HandleTouch;
        seat.OnItemAttached -= SetPilot;
        seat.OnItemDetached -= RemovePilot;
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (!Game.IsControlsActive || HelicopterState == HelicopterStateID.Landing) return;
        if (!ActivePassenger)
        {
            if (type == MobbiTouchInputType.Tap) AskForPilot();
            return;
        }
        switch (type)
        {
            case MobbiTouchInputType.Tap when !isTapLocked: HandleTap(pointer!); break;

            // Whoever pulls it up leads it on.
            case MobbiTouchInputType.DragBegin when HelicopterState == HelicopterStateID.Grounded:
                StartTakeOff();
                IsDragging = true;
                StartDragCoroutine(pointer!);
                break;

            case MobbiTouchInputType.DragBegin when IsFlying:
                IsDragging = true;
                pointerStartTimer = Time.Now;
                StartDragCoroutine(pointer!);
                break;

            case MobbiTouchInputType.DragEnd:
                IsDragging = false;
                if (!IsFlying) break;
                if (Time.Now - pointerStartTimer < .3f) StartTapDirectionCoroutine(pointer!);
                Water.StopWaterStreamDrag();
                break;
        }
    }

    // It knocks, and those who could fly it call: here we are.
    void AskForPilot()
    {
        animator.SetTrigger(knockID);
        Sound.Play("sfx_metal_knock", Transform);
        Game.CharactersWave();
    }

    void HandleTap(PointerEvent pointer)
    {
        if (HelicopterState == HelicopterStateID.Grounded) HelicopterPropellor.Instance.IncreaseTapCount();
        else if (HelicopterState == HelicopterStateID.Aerobatic) return;
        else if (Game.IsAtEvent())
        {
            TapSprayWater(pointer);
            // The finger is on the helicopter itself.
            Water.AimAtMission();
        }
        else if (IsFlying)
        {
            pointerStartTimer = 0;
            isTapLocked = true;
            CallAfter(.4f, () => isTapLocked = false);
            TapFlyForward();
        }
    }

    void FollowWaitingFinger()
    {
        if (IsDragging && steering is { IsDown: true } pointer) StartDragCoroutine(pointer);
    }

    // Returns control to a finger that is still dragging, which the tap of another finger had interrupted.
    void EndTap()
    {
        IsTapActive = false;
        FollowWaitingFinger();
    }

    void TapFlyForward()
    {
        tapTarget.Position = Transform.Position + AheadOffset;
        Fly(FlyInDirectionCoroutine(tapTarget));
    }

    void TapSprayWater(PointerEvent pointer)
    {
        IsTapActive = true;
        HelicopterState = HelicopterStateID.Flying;
        Game.ResetTimeout();
        flight?.Stop();
        hovering?.Stop();
        After(ref sprayEnd, 2.5f, EndTap);
        Water.SetWaterTargetPosition(Water.GetWaterTargetPosition(pointer));
        Water.StartTapWaterStream();
    }

    // One routine at a time moves it.
    void Fly(IEnumerator<Wait> steps)
    {
        Restart(ref flight, steps);
    }

    void ShowFlightForAWhile()
    {
        IsTapCameraActive = true;
        Restart(ref cameraRest, StopTapCameraActiveCoroutine());
    }

    void SetPilotState(bool isInteractive) => Pilot?.SetInteractive(isInteractive);

    void SetPilot(IAttachable item, AttachPoint point)
    {
        if (item is HelicopterPilot pilot) Pilot = pilot;
    }

    void RemovePilot(IAttachable item, AttachPoint point) => Pilot = null;

    void PlayHop()
    {
        Sound.Fire(isFirstHop ? AudioId.TakeoffSmallHop : AudioId.TakeoffLargerHop, Transform);
        isFirstHop = !isFirstHop;
    }

    void StayAtMission()
    {
        if (Game.ActiveMission != previousMission)
        {
            Game.ActiveMission!.TottlesWave();
            previousMission = Game.ActiveMission;
        }
        PositionTarget = Game.missionHoverPoint.Position;
        if (IsDragging && !Water.IsWaterStarted) Water.StartWaterStreamDrag();
    }

    bool IsInLoopwingRange()
    {
        var offset = PositionTarget - Transform.Position;
        return Angle.Between(forward, offset) is >= 30 and <= 110 && !IsTargetPointBelow
            && MathF.Abs(offset.X) < loopwingMinWidthRange && offset.Y > loopwingMinHeightRange;
    }

    void LoopTheLoop()
    {
        IsDragging = false;
        isLoopwingReady = false;
        HelicopterState = HelicopterStateID.Aerobatic;
        animator.SetTrigger(loopwingID);
        rainbow.Play(.5f, 1.6f, .6f, extent: 1);
        Sound.Fire(sfxRainbow, Transform);
        Pilot?.Celebrate();
    }

    void EndAerobatics()
    {
        // The trigger is taken by the animator only after this frame.
        if (animator.IsInState(Helicopter_Static) && !animator.GetBool(loopwingID))
        {
            CallAfter(2, () => isLoopwingReady = true);
            HelicopterState = HelicopterStateID.Flying;
            PositionTarget = Transform.Position + AheadOffset;
            StartHoverCoroutine();
            FollowWaitingFinger();
        }
        Pilot?.SetLookTarget();
    }

    void UpdateFlying()
    {
        Game.ResetTimeout();
        bool isAtMission = Game.IsAtEvent();
        bool isNearMission = Game.IsNearEvent();
        var position = Transform.Position;
        PositionTarget = PositionTarget with { Z = position.Z };
        var target = PositionTarget with { Y = Math.Clamp(PositionTarget.Y, MinHeight, MaxHeight) };
        velocitySpeed += !IsTargetPointBelow || IsTapActive ? -.5f * Time.Delta : Time.Delta;
        velocitySpeed = Math.Clamp(velocitySpeed, 1.2f, 2);

        var aim = isAtMission ? PositionBeforeMission(Water.WaterTargetPosition) : target;
        TurnToward(aim, 1.5f * Time.Delta);

        float climb = isNearMission ? missionHelicopterSpeed : baseHelicopterSpeed;
        Transform.Position = position.Add(y: (target.Y - position.Y) * climb * velocitySpeed * Time.Delta);

        float pull = parallaxBaseMultiplier * (isNearMission ? missionParallaxSpeed : baseParallaxSpeed) * IsNearGroundMultiplier;
        parallaxTargetSpeed = Math.Clamp((target.X - position.X) * pull, -parallaxMaxSpeed, parallaxMaxSpeed);
        if (parallaxMultiplier < parallaxTargetSpeed) parallaxMultiplier += 10 * Time.Delta;
        else if (parallaxMultiplier > parallaxTargetSpeed) parallaxMultiplier -= 7.5f * Time.Delta;

        bool hasArrived = isAtMission && Vector3.Distance(Transform.Position, Game.missionHoverPoint.Position) < .45f;
        ParallaxSpeed = hasArrived ? 0 : Math.Clamp(velocitySpeed * parallaxMultiplier, -parallaxMaxSpeed, parallaxMaxSpeed);
        Pilot?.SetLookTarget();
    }

    // Water that is aimed at its own depth must not stand it on its nose.
    Vector3 PositionBeforeMission(Vector3 aim) => new(aim.X, Transform.Position.Y - 1, MathF.Min(aim.Z, Transform.Position.Z - 5));

    void TurnToward(Vector3 point, float progress) =>
        Transform.Rotation = Quaternion.Lerp(Transform.Rotation, GetRotationOffset(point), Math.Clamp(progress, 0, 1));

    /// <summary>How it is turned on its way to a point. It never quite shows its back or its nose alone.</summary>
    Quaternion GetRotationOffset(Vector3 point)
    {
        var position = Transform.Position;
        bool isAtMission = Game.IsAtEvent();
        point.Z -= .1f;
        if (MathF.Abs(point.X - position.X) < 2 && !isAtMission) point.X += point.X >= 0 ? 2 : -2;
        var angles = Angle.LookRotation(point - position).ToEuler();
        if (isAtMission) angles.Y += offsetRotationAmount;
        else if (IsTargetPointBelow && !IsTapActive) angles.X += MathF.Abs(ParallaxSpeed) / 20 * 10 + 10;
        angles.X = Math.Clamp(GeometryClasses.SignedAngle(angles.X.Wrapped(360)), -70, 55);
        return Angle.Euler(angles);
    }

    IEnumerator<Wait> StopTapCameraActiveCoroutine()
    {
        yield return stopTapDelay;
        IsTapCameraActive = false;
    }

    IEnumerator<Wait> FlyInDirectionCoroutine(Transform goal)
    {
        IsTapCameraActive = true;
        IsTapActive = true;
        sprayEnd?.Stop();
        cameraRest?.Stop();
        HelicopterState = HelicopterStateID.Flying;
        var target = goal.Position with { Y = Math.Clamp(goal.Position.Y, MinHeight, MaxHeight), Z = Transform.Position.Z };
        var delta = target - Transform.Position;
        float duration = Math.Clamp(delta.Length(), .75f, 8.5f) / 8.5f * 2;
        float easeDuration = .75f * duration;
        float easeTime = 0;
        // It is pulled strongly at first, and then just held ahead.
        Vector3 startOffset = delta.Normalized() * 6.5f;
        Vector3 endOffset = (startOffset with { Y = 0 }).Normalized() * .2f;
        Vector3 offset = startOffset;
        yield return Over(duration, t =>
        {
            if (t >= .25f)
            {
                offset = Blend.Lerp(startOffset, endOffset, easeTime / easeDuration);
                easeTime += Time.Delta;
            }
            PositionTarget = Transform.Position + offset;
        });
        ShowFlightForAWhile();
        EndTap();
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        while (IsDragging)
        {
            if (draggingPlane.PointUnder(pointer, mainCam) is { } point) PositionTarget = point;
            if (Game.IsAtEvent()) Water.SetWaterTargetPosition(Water.GetWaterTargetPosition(pointer));
            yield return Wait.Frame;
        }
    }

    Coroutine HoverCoroutine()
    {
        HelicopterState = HelicopterStateID.Hovering;
        if (Game.IsNearEvent()) ParallaxSpeed = 0;
        parallaxMultiplier = 0;
        parallaxTargetSpeed = 0;
        velocitySpeed = 0;
        var start = Transform.Rotation;
        var point = Water.IsWaterStarted ? (forward * 5) with { Y = Transform.Position.Y } : Transform.Position + AheadOffset;
        return Over(4, t =>
        {
            if (!Game.IsNearEvent()) ParallaxSpeed *= 1 - Easing.Quadratic.Out(t);
            Transform.Rotation = Quaternion.Lerp(start, GetRotationOffset(point), t);
        });
    }

    IEnumerator<Wait> TakeOffHopCoroutine()
    {
        float height = HelicopterPropellor.Instance.TapMultiplier * 2.5f;
        SetHeight(helicopterGroundHeight);
        animator.SetTrigger(hopID);
        yield return Over(1.5f, t => SetHeight(helicopterGroundHeight + takeOffHopCurve.Evaluate(t) * height),
            onComplete: () => SetHeight(helicopterGroundHeight));
    }

    IEnumerator<Wait> TakeOffCoroutine()
    {
        Pilot?.TakeOff();
        Vector3 start = Transform.Position;
        Vector3 end = start with { Y = MinHeight + .3f };
        animator.SetTrigger(hopID);
        yield return Over(2.5f, t =>
        {
            Transform.Position = PositionTarget = Blend.Lerp(start, end, Easing.Quadratic.Out(t)).Add(y: takeOffCurve.Evaluate(t) * 1.8f);
            TurnToward(Transform.Position.Add(x: 5), velocitySpeed * 1.4f * Time.Delta);
        }, onComplete: () =>
        {
            HelicopterState = HelicopterStateID.Flying;
            FollowWaitingFinger();
        });
    }

    IEnumerator<Wait> LeaveMissionCoroutine()
    {
        Vector3 start = Transform.Position;
        Vector3 end = start with { Y = MinHeight + 4.5f };
        animator.SetTrigger(hopID);
        HelicopterState = HelicopterStateID.InMissionTransition;
        Water.StopWaterStreamDrag();
        yield return Over(1.3f, t =>
        {
            Transform.Position = PositionTarget = Blend.Lerp(start, end, Easing.Quadratic.In(t));
            TurnToward(Transform.Position.Add(x: 5), velocitySpeed * 1.4f * Time.Delta);
            Pilot?.TakeOff();
        }, onComplete: () => HelicopterState = HelicopterStateID.Flying);
    }

    Coroutine LandingCoroutine()
    {
        HelicopterState = HelicopterStateID.Landing;
        Game.ResetMissions();
        flight?.Stop();
        hovering?.Stop();
        cameraRest?.Stop();
        sprayEnd?.Stop();
        IsTapCameraActive = false;
        IsTapActive = false;
        IsDragging = false;
        Vector3 start = Transform.Position;
        Vector3 end = start with { Y = helicopterLandingPad.Position.Y };
        // Told as angles near 0, since it would turn over on the long way round.
        var startAngles = new Vector3(GeometryClasses.SignedAngle(Transform.Angles.X.Wrapped(360)), Transform.Angles.Y.Wrapped(360), 0);
        float endYaw = helicopterLandingPad.Position.X > start.X ? 90 : 270;
        return Over(2.5f, t =>
        {
            float progress = Easing.Quadratic.Out(t);
            parallaxTargetSpeed = ParallaxSpeed = PadSpeed;
            Transform.Position = Blend.Lerp(start, end, progress);
            Transform.Rotation = Angle.Euler(Blend.Lerp(startAngles, new(0, endYaw, 0), progress));
        }, onComplete: () =>
        {
            fullFlyingCollider.IsEnabled = false;
            HelicopterState = HelicopterStateID.Grounded;
            Pilot?.JumpOut();
        });
    }

    void SetHeight(float height) => Transform.Position = Transform.Position with { Y = height };
}
