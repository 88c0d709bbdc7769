using Mobbi.AttachPoints;
using Toybox.Toys.Effects;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// Component that controls the rescue helicopter, which the player steers with taps and drags on the helicopter, the sky and the mission
/// sites. The helicopter climbs, descends and turns in the middle of the screen, while the landscape scrolls below it.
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

    const float loopwingMinWidthRange = 2;
    const float loopwingMinHeightRange = 3;
    const float offsetRotationAmount = -17.5f;

    // Maximum speed of the landscape at which the helicopter can stop at a mission.
    const float MaxSlowSpeed = 6;

    // Distance above the helicopter up to which a target point still counts as below it, in units.
    const float BelowTolerance = .4f;

    static readonly int isFlyingID = Animator.Hash("IsFlying");
    static readonly int hopID = Animator.Hash("Hop");
    static readonly int loopwingID = Animator.Hash("Loopwing");
    static readonly int knockID = Animator.Hash("Knock");
    static readonly Wait stopTapDelay = Wait.Seconds(2.5f);

    public Animator animator = null!;

    /// <summary>Attach point on the pilot's seat of the helicopter.</summary>
    public AttachPoint seat = null!;

    /// <summary>Marker that is placed where the player taps, and to which the helicopter flies.</summary>
    public Transform tapTarget = null!;

    /// <summary>Object whose depth sets the vertical plane onto which taps on the sky are projected.</summary>
    public Transform backgroundParallaxPlane = null!;

    /// <summary>Landing pad of the helicopter, which scrolls with the landscape.</summary>
    public Transform helicopterLandingPad = null!;

    /// <summary>Large collider that receives touches on the helicopter during a flight, from take-off to landing.</summary>
    public Collider fullFlyingCollider = null!;

    /// <summary>Height of the helicopter during a hop on the ground, as a fraction of the maximum height, over normalised time.</summary>
    public KeyframeCurve takeOffHopCurve = null!;
    /// <summary>Additional height of the helicopter during the take-off, over normalised time.</summary>
    public KeyframeCurve takeOffCurve = null!;

    /// <summary>Rainbow trail that the helicopter leaves while it flies a loop.</summary>
    public RainbowTrail rainbow = null!;

    readonly FlightSpeed speed = new();
    MobbiTouchInput touchInput = null!;
    PointerEvent? steeringPointer;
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
    float helicopterGroundHeight;
    Vector3 forward;
    HelicopterMission? previousMission;

    public enum HelicopterStateID { None, Grounded, TakingOff, Idle, Flying, Hovering, InMissionTransition, Landing, Aerobatic }

    public static HelicopterController Instance { get; private set; } = null!;

    /// <summary>Position to which the helicopter flies, in world space.</summary>
    public Vector3 PositionTarget { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>Whether the helicopter is flying to a tapped position, or spraying water because of a tap.</summary>
    public bool IsTapActive { get; private set; }

    /// <summary>Whether the camera still follows the flight after a take-off or a tap.</summary>
    public bool IsTapCameraActive { get; private set; }

    public HelicopterStateID HelicopterState { get; private set; } = HelicopterStateID.Grounded;

    public HelicopterPilot? Pilot { get; private set; }

    /// <summary>Scroll speed of the landscape, in units per second. Positive values scroll the landscape to the left.</summary>
    public float ParallaxSpeed { get; private set; }

    /// <summary>Minimum height of the helicopter during a flight, in units.</summary>
    public float MinHeight { get; private set; } = 3.5f;

    /// <summary>Maximum height of the helicopter during a flight, in units.</summary>
    public float MaxHeight => 42.5f;

    public bool IsFlying => HelicopterState is HelicopterStateID.Flying or HelicopterStateID.Hovering;

    public bool IsFlyingSlowly => ParallaxSpeed <= MaxSlowSpeed;

    public bool IsTargetPointBelow => PositionTarget.Y < Transform.Position.Y + BelowTolerance;

    public bool ActivePassenger => seat.Attached is not null;

    public bool IsUserInteraction => IsDragging || IsTapActive || HelicopterPointerNavigationController.Instance is { IsDragging: true };

    // Ensures that the helicopter is updated before the camera and the water hose, which depend on its position.
    protected override int Order => -50;

    bool CanSteer =>
        HelicopterState is not (HelicopterStateID.Grounded or HelicopterStateID.TakingOff or HelicopterStateID.Aerobatic);

    bool FacesLeft => Transform.EulerAngles.Y.Wrapped(360) > 180;

    Vector3 AheadOffset => new(FacesLeft ? -5 : 5, 0, 0);

    /// <summary>Scroll speed of the landscape that moves the landing pad below the helicopter.</summary>
    float PadSpeed => FlightSpeed.Clamp(helicopterLandingPad.Position.X - Transform.Position.X);

    bool CanLoopTheLoop => IsFlying && isLoopwingReady && IsInLoopwingRange() && !Game.IsNearEvent();

    bool HasArrivedAtMission =>
        IsFlying && IsFlyingSlowly && Game.IsAtEvent() && IsTargetPointBelow && !Game.StationActiveMission;

    bool HasReturnedToStation => IsFlying && Game.IsAtEvent() && Game.StationActiveMission;

    float IsNearGroundMultiplier
    {
        get
        {
            // Height of the helicopter above which the landscape scrolls at full speed, in units.
            const float FullSpeedHeight = 12;
            return Math.Clamp(Transform.Position.Y / FullSpeedHeight, 0, 1);
        }
    }

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    HelicopterHighWaterController Water => HelicopterHighWaterController.Instance!;

    public void SetIsDragging(bool isDragging) => IsDragging = isDragging;

    /// <summary>Makes the helicopter fly to a tapped position or, during a mission, spray water there.</summary>
    public void StartTapDirectionCoroutine(PointerEvent pointer)
    {
        // Minimum distance of a tap above the helicopter that makes the helicopter leave a mission, in units.
        const float LeaveMissionHeight = .65f;
        if (!CanSteer) return;
        Game.ResetTimeout();
        if (DragPlane.CreateThrough(backgroundParallaxPlane.Position).GetPointUnder(pointer, mainCam) is not { } point) return;
        tapTarget.Position = point;
        hovering?.Stop();
        if (!Game.IsAtEvent())
        {
            StartFlight(FlyInDirectionCoroutine(tapTarget));
            return;
        }
        if (!IsFlying) return;
        TapSprayWater(pointer);
        bool isTapAbove = point.Y > Transform.Position.Y + LeaveMissionHeight;
        if (isTapAbove) StartFlight(LeaveMissionCoroutine());
    }

    /// <summary>
    /// Makes the helicopter follow a pointer while <see cref="IsDragging"/> is true. If it is taking off or flying a loop, it follows the
    /// pointer afterwards.
    /// </summary>
    public void StartDragCoroutine(PointerEvent pointer)
    {
        steeringPointer = pointer;
        if (!CanSteer) return;
        HelicopterState = HelicopterStateID.Flying;
        Game.ResetTimeout();
        IsTapCameraActive = false;
        IsTapActive = false;
        cameraRest?.Stop();
        if (Game.IsNearEvent()) Water.StartWaterStreamDrag();
        hovering?.Stop();
        StartFlight(DragCoroutine(pointer));
    }

    /// <summary>Makes the helicopter slow down and hover. Has no effect unless it is flying.</summary>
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
        StartFlight(TakeOffCoroutine());
        HelicopterPropellor.Instance.StartPropellor();
        Game.CharactersWave();
        ShowFlightTemporarily();
    }

    /// <summary>Makes the helicopter hop on the ground. Each tap on the rotor makes the next hop higher.</summary>
    public void TapTakeOffHop()
    {
        if (HelicopterState != HelicopterStateID.Grounded) return;
        Game.ResetTimeout();
        StartFlight(TakeOffHopCoroutine());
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
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnStarted()
    {
        mainCam = Camera.GetCameraOf(this);
        draggingPlane = DragPlane.CreateThrough(Transform.Position);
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
        // Restores the position of the landing pad, which has scrolled away if the player left the sub-scene during a landing.
        if (HelicopterState == HelicopterStateID.Grounded) ParallaxSpeed = PadSpeed;
        ParallaxingSpeed.SceneMultiplier = ParallaxSpeed;
    }

    protected override void OnLateUpdate()
    {
        if (HelicopterState == HelicopterStateID.Aerobatic) UpdateAerobatics();
        if (!Game.IsControlsActive || !Game.IsActiveScene) return;
        if (CanLoopTheLoop)
        {
            LoopTheLoop();
            return;
        }
        if (HasArrivedAtMission) StayAtMission();
        else Water.StopWaterStreamDrag();
        if (HasReturnedToStation)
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
        touchInput.OnTouchOrLenientTap -= HandleTouch;
        seat.OnItemAttached -= SetPilot;
        seat.OnItemDetached -= RemovePilot;
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        // Maximum duration of a drag on the helicopter that still counts as a tap, in seconds.
        const float MaxTapDuration = .3f;
        if (!Game.IsControlsActive || HelicopterState == HelicopterStateID.Landing) return;
        if (!ActivePassenger)
        {
            if (type == MobbiTouchInputType.Tap) AskForPilot();
            return;
        }
        switch (type)
        {
            case MobbiTouchInputType.Tap when !isTapLocked: HandleTap(pointer!); break;

            // A drag that begins on the ground makes the helicopter take off, and then steers it.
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
                if (Time.Now - pointerStartTimer < MaxTapDuration) StartTapDirectionCoroutine(pointer!);
                Water.StopWaterStreamDrag();
                break;
        }
    }

    // Plays a knocking animation of the helicopter while all pilots wave, to show that the helicopter needs a pilot.
    void AskForPilot()
    {
        animator.SetTrigger(knockID);
        Sound.Play("sfx_metal_knock", Transform);
        Game.CharactersWave();
    }

    void HandleTap(PointerEvent pointer)
    {
        if (HelicopterState == HelicopterStateID.Aerobatic) return;
        if (HelicopterState == HelicopterStateID.Grounded)
        {
            HelicopterPropellor.Instance.IncreaseTapCount();
            return;
        }
        if (Game.IsAtEvent())
        {
            TapSprayWater(pointer);
            // Aims the water hose at the mission, because a tap on the helicopter itself has no direction.
            Water.AimAtMission();
            return;
        }
        if (!IsFlying) return;
        // Time during which further taps on the helicopter are ignored, in seconds.
        const float TapLockDuration = .4f;
        pointerStartTimer = 0;
        isTapLocked = true;
        CallAfter(TapLockDuration, () => isTapLocked = false);
        TapFlyForward();
    }

    void ResumeDrag()
    {
        if (IsDragging && steeringPointer is { IsDown: true } pointer) StartDragCoroutine(pointer);
    }

    // Ends the helicopter's reaction to a tap, and continues a drag that the tap of another finger has interrupted.
    void EndTap()
    {
        IsTapActive = false;
        ResumeDrag();
    }

    void TapFlyForward()
    {
        tapTarget.Position = Transform.Position + AheadOffset;
        StartFlight(FlyInDirectionCoroutine(tapTarget));
    }

    void TapSprayWater(PointerEvent pointer)
    {
        const float SprayDuration = 2.5f;
        IsTapActive = true;
        HelicopterState = HelicopterStateID.Flying;
        Game.ResetTimeout();
        flight?.Stop();
        hovering?.Stop();
        After(ref sprayEnd, SprayDuration, EndTap);
        Water.SetWaterTargetPosition(Water.GetWaterTargetPosition(pointer));
        Water.StartTapWaterStream();
    }

    // Runs a coroutine that moves the helicopter. Stops the previous one.
    void StartFlight(IEnumerator<Wait> steps) => Restart(ref flight, steps);

    void ShowFlightTemporarily()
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
        Sound.RaiseEvent(isFirstHop ? AudioId.TakeoffSmallHop : AudioId.TakeoffLargerHop, Transform);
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
        const float MinAngle = 30;
        const float MaxAngle = 110;
        var offset = PositionTarget - Transform.Position;
        return Angle.Between(forward, offset) is >= MinAngle and <= MaxAngle
            && !IsTargetPointBelow
            && MathF.Abs(offset.X) < loopwingMinWidthRange
            && offset.Y > loopwingMinHeightRange;
    }

    void LoopTheLoop()
    {
        IsDragging = false;
        isLoopwingReady = false;
        HelicopterState = HelicopterStateID.Aerobatic;
        animator.SetTrigger(loopwingID);
        rainbow.Play(.5f, 1.6f, .6f, extent: 1);
        Sound.RaiseEvent(sfxRainbow, Transform);
        Pilot?.Celebrate();
    }

    void UpdateAerobatics()
    {
        // The trigger is also checked, because the animator consumes it only after this frame.
        bool isLoopFinished = animator.IsInState(Helicopter_Static) && !animator.GetBool(loopwingID);
        if (isLoopFinished) ReturnToFlight();
        Pilot?.SetLookTarget();
    }

    void ReturnToFlight()
    {
        const float MinPauseBetweenLoops = 2;
        CallAfter(MinPauseBetweenLoops, () => isLoopwingReady = true);
        HelicopterState = HelicopterStateID.Flying;
        PositionTarget = Transform.Position + AheadOffset;
        StartHoverCoroutine();
        ResumeDrag();
    }

    void UpdateFlying()
    {
        Game.ResetTimeout();
        bool isAtMission = Game.IsAtEvent();
        bool isNearMission = Game.IsNearEvent();
        var position = Transform.Position;
        PositionTarget = PositionTarget with { Z = position.Z };
        var target = ClampToFlightHeight(PositionTarget);
        var offset = target - position;

        speed.UpdateMomentum(isDescending: IsTargetPointBelow && !IsTapActive);
        TurnToward(isAtMission ? GetMissionLookPoint() : target, 1.5f * Time.Delta);
        float climbSpeed = isNearMission ? missionHelicopterSpeed : baseHelicopterSpeed;
        Transform.Position = position.Add(y: offset.Y * climbSpeed * speed.Momentum * Time.Delta);
        UpdateParallaxSpeed(offset.X, isNearMission);

        const float ArrivalDistance = .45f;
        bool hasArrived = isAtMission && Vector3.Distance(Transform.Position, Game.missionHoverPoint.Position) < ArrivalDistance;
        if (hasArrived) ParallaxSpeed = 0;
        Pilot?.SetLookTarget();
    }

    void UpdateParallaxSpeed(float distance, bool isNearMission)
    {
        float speedPerUnit = parallaxBaseMultiplier * (isNearMission ? missionParallaxSpeed : baseParallaxSpeed) * IsNearGroundMultiplier;
        ParallaxSpeed = speed.ApproachScrollSpeed(distance * speedPerUnit);
    }

    // Returns the point that the helicopter faces during a mission, well in front of it. The target of the water can be so close that the
    // helicopter would tip over.
    Vector3 GetMissionLookPoint()
    {
        var target = Water.WaterTargetPosition;
        var position = Transform.Position;
        return new(target.X, position.Y - 1, MathF.Min(target.Z, position.Z - 5));
    }

    void TurnToward(Vector3 point, float progress) =>
        Transform.Rotation = Quaternion.Lerp(Transform.Rotation, GetRotationOffset(point), Math.Clamp(progress, 0, 1));

    /// <summary>
    /// Returns the helicopter's rotation towards a point. It is limited, so that the helicopter never faces directly towards or away from
    /// the camera.
    /// </summary>
    Quaternion GetRotationOffset(Vector3 point)
    {
        const float MinSideOffset = 2;
        const float MaxClimbPitch = -70;
        const float MaxDivePitch = 55;
        const float DivePitch = 10;
        var position = Transform.Position;
        bool isAtMission = Game.IsAtEvent();
        point.Z -= .1f;
        bool isStraightAhead = MathF.Abs(point.X - position.X) < MinSideOffset;
        if (isStraightAhead && !isAtMission) point.X += point.X >= 0 ? MinSideOffset : -MinSideOffset;
        var angles = Angle.LookRotation(point - position).ToEuler();
        if (isAtMission) angles.Y += offsetRotationAmount;
        else if (IsTargetPointBelow && !IsTapActive) angles.X += MathF.Abs(ParallaxSpeed) / 20 * DivePitch + DivePitch;
        angles.X = Math.Clamp(GeometryClasses.SignedAngle(angles.X.Wrapped(360)), MaxClimbPitch, MaxDivePitch);
        return Angle.Euler(angles);
    }

    IEnumerator<Wait> StopTapCameraActiveCoroutine()
    {
        yield return stopTapDelay;
        IsTapCameraActive = false;
    }

    IEnumerator<Wait> FlyInDirectionCoroutine(Transform goal)
    {
        const float MinDistance = .75f;
        const float MaxDistance = 8.5f;
        const float MaxDuration = 2;
        // Fraction of the flight after which the helicopter slows down.
        const float EaseStart = .25f;
        // The helicopter flies towards a point that is far ahead at first and then comes closer, which makes the helicopter slow down.
        const float CruisingLead = 6.5f;
        const float FinalLead = .2f;
        BeginTapFlight();
        var target = ClampToFlightHeight(goal.Position) with { Z = Transform.Position.Z };
        var delta = target - Transform.Position;
        float duration = Math.Clamp(delta.Length(), MinDistance, MaxDistance) / MaxDistance * MaxDuration;
        float easeDuration = (1 - EaseStart) * duration;
        float easeTime = 0;
        Vector3 startLead = delta.Normalized() * CruisingLead;
        Vector3 endLead = (startLead with { Y = 0 }).Normalized() * FinalLead;
        Vector3 lead = startLead;
        yield return Over(duration, t =>
        {
            if (t >= EaseStart)
            {
                lead = Blend.Lerp(startLead, endLead, easeTime / easeDuration);
                easeTime += Time.Delta;
            }
            PositionTarget = Transform.Position + lead;
        });
        ShowFlightTemporarily();
        EndTap();
    }

    void BeginTapFlight()
    {
        IsTapCameraActive = true;
        IsTapActive = true;
        sprayEnd?.Stop();
        cameraRest?.Stop();
        HelicopterState = HelicopterStateID.Flying;
    }

    Vector3 ClampToFlightHeight(Vector3 position) => position with { Y = Math.Clamp(position.Y, MinHeight, MaxHeight) };

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        while (IsDragging)
        {
            if (draggingPlane.GetPointUnder(pointer, mainCam) is { } point) PositionTarget = point;
            if (Game.IsAtEvent()) Water.SetWaterTargetPosition(Water.GetWaterTargetPosition(pointer));
            yield return Wait.NextFrame;
        }
    }

    Coroutine HoverCoroutine()
    {
        HelicopterState = HelicopterStateID.Hovering;
        if (Game.IsNearEvent()) ParallaxSpeed = 0;
        speed.Stop();
        var startRotation = Transform.Rotation;
        var lookPoint = Water.IsWaterStarted ? (forward * 5) with { Y = Transform.Position.Y } : Transform.Position + AheadOffset;
        return Over(4, t =>
        {
            if (!Game.IsNearEvent()) ParallaxSpeed *= 1 - Easing.Quadratic.Out(t);
            Transform.Rotation = Quaternion.Lerp(startRotation, GetRotationOffset(lookPoint), t);
        });
    }

    IEnumerator<Wait> TakeOffHopCoroutine()
    {
        const float MaxHopHeight = 2.5f;
        float height = HelicopterPropellor.Instance.TapMultiplier * MaxHopHeight;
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
            MoveTo(Blend.Lerp(start, end, Easing.Quadratic.Out(t)).Add(y: takeOffCurve.Evaluate(t) * 1.8f));
            FaceRight();
        }, onComplete: () =>
        {
            HelicopterState = HelicopterStateID.Flying;
            ResumeDrag();
        });
    }

    IEnumerator<Wait> LeaveMissionCoroutine()
    {
        const float MissionExitSeconds = 1.3f;
        const float MissionExitRise = 4.5f;
        Vector3 start = Transform.Position;
        Vector3 end = start with { Y = MinHeight + MissionExitRise };
        animator.SetTrigger(hopID);
        HelicopterState = HelicopterStateID.InMissionTransition;
        Water.StopWaterStreamDrag();
        yield return Over(MissionExitSeconds, t =>
        {
            MoveTo(Blend.Lerp(start, end, Easing.Quadratic.In(t)));
            FaceRight();
            Pilot?.TakeOff();
        }, onComplete: () => HelicopterState = HelicopterStateID.Flying);
    }

    Coroutine LandingCoroutine()
    {
        const float LandingSeconds = 2.5f;
        HelicopterState = HelicopterStateID.Landing;
        Game.ResetMissions();
        StopSteering();
        Vector3 start = Transform.Position;
        Vector3 end = start with { Y = helicopterLandingPad.Position.Y };
        // The pitch is a signed angle, because the helicopter would turn over if it was interpolated through 360 degrees.
        float startPitch = GeometryClasses.SignedAngle(Transform.EulerAngles.X.Wrapped(360));
        Vector3 startAngles = new(startPitch, Transform.EulerAngles.Y.Wrapped(360), 0);
        Vector3 endAngles = new(0, helicopterLandingPad.Position.X > start.X ? 90 : 270, 0);
        return Over(LandingSeconds, Descend, HandleLanded);

        void Descend(float t)
        {
            float progress = Easing.Quadratic.Out(t);
            ParallaxSpeed = PadSpeed;
            Transform.Position = Blend.Lerp(start, end, progress);
            Transform.Rotation = Angle.Euler(Blend.Lerp(startAngles, endAngles, progress));
        }

        void HandleLanded()
        {
            fullFlyingCollider.IsEnabled = false;
            HelicopterState = HelicopterStateID.Grounded;
            Pilot?.JumpOut();
        }
    }

    // Ends all movements of the helicopter that the player has started.
    void StopSteering()
    {
        flight?.Stop();
        hovering?.Stop();
        cameraRest?.Stop();
        sprayEnd?.Stop();
        IsTapCameraActive = false;
        IsTapActive = false;
        IsDragging = false;
    }

    void MoveTo(Vector3 position)
    {
        PositionTarget = position;
        Transform.Position = position;
    }

    void FaceRight() => TurnToward(Transform.Position.Add(x: 5), speed.Momentum * 1.4f * Time.Delta);

    void SetHeight(float height) => Transform.Position = Transform.Position with { Y = height };
}
