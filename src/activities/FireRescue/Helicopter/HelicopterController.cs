using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>
/// Controls the rescue helicopter. The player steers it by tapping or dragging the helicopter, the sky or the mission sites. It climbs,
/// descends and turns in the middle of the screen while the landscape scrolls past.
/// </summary>
public sealed class HelicopterController : Component
{
    // Maximum speed of the landscape at which the helicopter can stop at a mission.
    const float MaxSlowSpeed = 6;

    static readonly int isFlyingID = Animator.Hash("IsFlying");
    static readonly int hopID = Animator.Hash("Hop");

    public Animator animator = null!;

    /// <summary>Attach point of the pilot's seat.</summary>
    public AttachPoint seat = null!;

    /// <summary>Marker at the tapped position that the helicopter is flying to.</summary>
    public Transform tapTarget = null!;

    /// <summary>Object whose depth defines the vertical plane onto which taps on the sky are projected.</summary>
    public Transform backgroundParallaxPlane = null!;

    /// <summary>Landing pad of the helicopter, which scrolls with the landscape.</summary>
    public Transform helicopterLandingPad = null!;

    /// <summary>Large collider for touches on the helicopter, enabled from take-off to landing.</summary>
    public Collider fullFlyingCollider = null!;

    /// <summary>Height of a hop on the ground over normalised time (0 to 1), as a fraction of the hop's maximum height.</summary>
    public KeyframeCurve takeOffHopCurve = null!;

    /// <summary>Extra height during take-off over normalised time (0 to 1).</summary>
    public KeyframeCurve takeOffCurve = null!;

    /// <summary>Rainbow trail that the helicopter leaves during a loop.</summary>
    public RainbowTrail rainbow = null!;

    MobbiTouchInput touchInput = null!;
    HelicopterTouch touch = null!;
    HelicopterFlight flight = null!;
    HelicopterManoeuvres manoeuvres = null!;
    TapCamera tapCamera = null!;
    GroundHops groundHops = null!;
    LoopTheLoop loopTheLoop = null!;
    PointerEvent? steeringPointer;
    Camera mainCam = null!;
    Coroutine? sprayEnd;
    HelicopterMission? previousMission;

    public enum HelicopterStateID { None, Grounded, TakingOff, Idle, Flying, Hovering, InMissionTransition, Landing, Aerobatic }

    public static HelicopterController Instance { get; private set; } = null!;

    /// <summary>World-space position that the helicopter is flying to.</summary>
    public Vector3 PositionTarget
    {
        get => flight.Target;
        set => flight.Target = value;
    }

    public bool IsDragging { get; private set; }

    /// <summary>Whether the helicopter is flying to a tapped position, or spraying water after a tap.</summary>
    public bool IsTapActive => flight.IsSteeredByTap;

    /// <summary>Whether the camera is still following the flight after a take-off or tap.</summary>
    public bool IsTapCameraActive => tapCamera.IsActive;

    public HelicopterStateID HelicopterState { get; private set; } = HelicopterStateID.Grounded;

    public HelicopterPilot? Pilot => seat.Attached as HelicopterPilot;

    /// <summary>Scroll speed of the landscape, in units per second. Positive values scroll it to the left.</summary>
    public float ParallaxSpeed => flight.ScrollSpeed;

    /// <summary>Minimum flying height of the helicopter, in units.</summary>
    public float MinHeight => flight.MinHeight;

    /// <summary>Maximum flying height of the helicopter, in units.</summary>
    public float MaxHeight => HelicopterFlight.MaxHeight;

    public bool IsFlying => HelicopterState is HelicopterStateID.Flying or HelicopterStateID.Hovering;

    public bool IsFlyingSlowly => ParallaxSpeed <= MaxSlowSpeed;

    public bool IsTargetPointBelow => flight.IsTargetBelow;

    /// <summary>Scroll speed that brings the landing pad underneath the helicopter, in units per second.</summary>
    public float PadSpeed => FlightSpeed.Clamp(helicopterLandingPad.Position.X - Transform.Position.X);

    public bool ActivePassenger => seat.Attached is not null;

    public bool IsUserInteraction => IsDragging || IsTapActive || HelicopterPointerNavigationController.Instance is { IsDragging: true };

    // Ensures that the helicopter is updated before the camera and the water hose, which depend on its position.
    protected override int Order => -50;

    bool CanSteer =>
        HelicopterState is not (HelicopterStateID.Grounded or HelicopterStateID.TakingOff or HelicopterStateID.Aerobatic);

    bool CanLoopTheLoop => IsFlying && loopTheLoop.IsReady
        && loopTheLoop.IsInLoopwingRange(PositionTarget - Transform.Position) && !Game.IsNearEvent();

    bool HasArrivedAtMission =>
        IsFlying && IsFlyingSlowly && Game.IsAtEvent() && IsTargetPointBelow && !Game.StationActiveMission;

    bool HasReturnedToStation => IsFlying && Game.IsAtEvent() && Game.StationActiveMission;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    HelicopterHighWaterController Water => HelicopterHighWaterController.Instance!;

    public void SetIsDragging(bool isDragging) => IsDragging = isDragging;

    /// <summary>Makes the helicopter fly to a tapped position or, during a mission, spray water there.</summary>
    public void StartTapDirectionCoroutine(PointerEvent pointer)
    {
        if (!CanSteer) return;
        Game.ResetTimeout();
        if (DragPlane.CreateThrough(backgroundParallaxPlane.Position).GetPointUnder(pointer, mainCam) is not { } point) return;
        tapTarget.Position = point;
        manoeuvres.StopHovering();
        if (!Game.IsAtEvent()) FlyToTapTarget();
        else if (IsFlying) SprayOrLeaveMission(pointer, point);
    }

    /// <summary>
    /// Makes the helicopter follow a pointer while <see cref="IsDragging"/> is true. During a take-off or loop, it starts following
    /// afterwards.
    /// </summary>
    public void StartDragCoroutine(PointerEvent pointer)
    {
        steeringPointer = pointer;
        if (!CanSteer) return;
        HelicopterState = HelicopterStateID.Flying;
        Game.ResetTimeout();
        tapCamera.Release();
        flight.IsSteeredByTap = false;
        if (Game.IsNearEvent()) Water.StartWaterStreamDrag();
        manoeuvres.StopHovering();
        manoeuvres.Follow(pointer);
    }

    /// <summary>Makes the helicopter slow down to a hover. Has no effect unless it is flying.</summary>
    public void StartHoverCoroutine()
    {
        if (!IsFlying) return;
        HelicopterState = HelicopterStateID.Hovering;
        manoeuvres.Hover();
    }

    public void StartLandingCoroutine()
    {
        HelicopterState = HelicopterStateID.Landing;
        Game.ResetMissions();
        StopSteering();
        manoeuvres.Land(HandleLanded);
    }

    public void StartTakeOff()
    {
        if (HelicopterState != HelicopterStateID.Grounded) return;
        HelicopterState = HelicopterStateID.TakingOff;
        Game.ResetTimeout();
        Pilot?.SetInteractive(false);
        Pilot?.Celebrate();
        fullFlyingCollider.IsEnabled = true;
        manoeuvres.TakeOff(onComplete: HandleInAir);
        HelicopterPropellor.Instance.StartPropellor();
        Game.CharactersWave();
        tapCamera.ReleaseSoon();
    }

    /// <summary>Makes the helicopter hop on the ground. Each tap on the rotor makes it hop higher.</summary>
    public void TapTakeOffHop()
    {
        if (HelicopterState != HelicopterStateID.Grounded) return;
        Game.ResetTimeout();
        manoeuvres.Start(groundHops.TakeOffHopCoroutine());
        groundHops.PlayHop();
    }

    public void HandleTimeout()
    {
        groundHops.Reset();
        TapTakeOffHop();
    }

    internal void PlayHopAnimation() => animator.SetTrigger(hopID);

    internal void TapFlyForward()
    {
        tapTarget.Position = flight.PointAhead;
        FlyToTapTarget();
    }

    internal void TapSprayWater(PointerEvent pointer)
    {
        const float SprayDuration = 2.5f;
        flight.IsSteeredByTap = true;
        HelicopterState = HelicopterStateID.Flying;
        Game.ResetTimeout();
        manoeuvres.Stop();
        After(ref sprayEnd, SprayDuration, EndTap);
        Water.SetWaterTargetPosition(Water.GetWaterTargetPosition(pointer));
        Water.StartTapWaterStream();
    }

    protected override void OnCreated()
    {
        touch = new(this);
        flight = new(Transform);
        tapCamera = new(this);
        Instance = this;
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += touch.HandleTouch;
    }

    protected override void OnStarted()
    {
        mainCam = Camera.GetCameraOf(this);
        fullFlyingCollider.IsEnabled = false;
        HelicopterState = HelicopterStateID.Grounded;
        flight.MinHeight = Game.missionHoverPoint.Position.Y;
        manoeuvres = new(this, flight);
        groundHops = new(this);
        loopTheLoop = new(this);
    }

    protected override void OnUpdate()
    {
        if (!Game.IsControlsActive || !Game.IsActiveScene) return;
        animator.SetBool(isFlyingID, IsFlying);
        // Restores the position of the landing pad, which has scrolled away if the player left the sub-scene during a landing.
        if (HelicopterState == HelicopterStateID.Grounded) flight.ScrollSpeed = PadSpeed;
        ParallaxingSpeed.SceneMultiplier = ParallaxSpeed;
    }

    protected override void OnLateUpdate()
    {
        if (HelicopterState == HelicopterStateID.Aerobatic)
        {
            if (loopTheLoop.IsFinished) ReturnToFlight();
            Pilot?.SetLookTarget();
        }
        if (!Game.IsControlsActive || !Game.IsActiveScene) return;
        if (CanLoopTheLoop) BeginLoop();
        else ContinueFlight();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
        touchInput.OnTouchOrLenientTap -= touch.HandleTouch;
    }

    void SprayOrLeaveMission(PointerEvent pointer, Vector3 tapPosition)
    {
        // Minimum distance of a tap above the helicopter that makes the helicopter leave a mission, in units.
        const float LeaveMissionHeight = .65f;
        TapSprayWater(pointer);
        bool isTapAbove = tapPosition.Y > Transform.Position.Y + LeaveMissionHeight;
        if (isTapAbove) LeaveMission();
    }

    void LeaveMission()
    {
        HelicopterState = HelicopterStateID.InMissionTransition;
        Water.StopWaterStreamDrag();
        manoeuvres.LeaveMission(onComplete: () => HelicopterState = HelicopterStateID.Flying);
    }

    void FlyToTapTarget()
    {
        tapCamera.Hold();
        flight.IsSteeredByTap = true;
        sprayEnd?.Stop();
        HelicopterState = HelicopterStateID.Flying;
        manoeuvres.FlyTo(tapTarget.Position, onArrived: () =>
        {
            tapCamera.ReleaseSoon();
            EndTap();
        });
    }

    // Called at the end of the take-off: continues a drag that has begun on the ground.
    void HandleInAir()
    {
        HelicopterState = HelicopterStateID.Flying;
        ResumeDrag();
    }

    void ResumeDrag()
    {
        if (IsDragging && steeringPointer is { IsDown: true } pointer) StartDragCoroutine(pointer);
    }

    // Ends the helicopter's reaction to a tap, and continues a drag that the tap of another finger has interrupted.
    void EndTap()
    {
        flight.IsSteeredByTap = false;
        ResumeDrag();
    }

    void ContinueFlight()
    {
        if (HasArrivedAtMission) StayAtMission();
        else Water.StopWaterStreamDrag();
        bool isSteered = IsFlying && (IsDragging || IsTapActive);
        if (HasReturnedToStation) StartLandingCoroutine();
        else if (isSteered) UpdateFlying();
        else if (HelicopterState == HelicopterStateID.Flying) StartHoverCoroutine();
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

    void BeginLoop()
    {
        IsDragging = false;
        HelicopterState = HelicopterStateID.Aerobatic;
        loopTheLoop.Begin();
        Pilot?.Celebrate();
    }

    void ReturnToFlight()
    {
        loopTheLoop.End();
        HelicopterState = HelicopterStateID.Flying;
        PositionTarget = flight.PointAhead;
        StartHoverCoroutine();
        ResumeDrag();
    }

    void UpdateFlying()
    {
        const float ArrivalDistance = .45f;
        Game.ResetTimeout();
        bool isAtMission = Game.IsAtEvent();
        flight.Update();
        bool hasArrived = isAtMission && Vector3.Distance(Transform.Position, Game.missionHoverPoint.Position) < ArrivalDistance;
        if (hasArrived) flight.ScrollSpeed = 0;
        Pilot?.SetLookTarget();
    }

    void HandleLanded()
    {
        fullFlyingCollider.IsEnabled = false;
        HelicopterState = HelicopterStateID.Grounded;
        Pilot?.JumpOut();
    }

    // Ends all movements of the helicopter that the player has started.
    void StopSteering()
    {
        manoeuvres.Stop();
        tapCamera.Release();
        sprayEnd?.Stop();
        flight.IsSteeredByTap = false;
        IsDragging = false;
    }
}
