using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// The player's plane. It stays near a fixed point on the screen while the world scrolls past, and steers towards the player's touch.
/// </summary>
public sealed class Airplane : Component, ITimeOutHandler, FH_SceneController.ITransitionHandler, ITriggerEnter
{
    /// <summary>Height of the plane when its wheels touch the ground, in units.</summary>
    public const float groundLevel = 1.65f;

    /// <summary>Z coordinate at which the plane flies while it collects stars.</summary>
    internal const float zFlyingOffset = 24;

    /// <summary>Touchdown speed, in units per second. Also the minimum speed in a loop.</summary>
    internal const float LandingSpeed = 5;

    /// <summary>Minimum speed in normal flight, in units per second. Also the top speed on the ground.</summary>
    internal const float CruisingSpeed = 15;

    // Speed at the start of the take-off, in units per second. It is clamped to the top speed in the next frame.
    const float TakeOffSpeed = 35;

    const int takeOffTrigger = 2;
    const int rainbowTapTrigger = 4;
    const float LoopChance = .2f;
    const float LoopCooldown = 2.6f;
    const float BoostCooldown = 1.6f;

    // Scale of the plane in the sky, where it is further from the camera than on the ground.
    const float SkyScale = 1.55f;

    const float speedIncrease = 8;
    const float minDestinationDistance = 2;
    const float minGroundHeight = 1.3f;

    /// <summary>Minimum flying height while the plane collects stars, in units.</summary>
    internal const float minFlyHeight = 3.2f;

    const float maxSkyHeight = 28.5f;
    const float landingHeight = 2.5f;
    const float returnToCetnerDelay = 1.12f;

    public enum MoveType { Idle, TakingOff, Boosting, Acrobatic, Landing, Null, Selection }

    public FH_SceneController game = null!;
    public AirplaneTricks tricks = null!;
    public AirplaneSelection selection = null!;
    public PropulsionTextureController propulsionTextureController = null!;

    /// <summary>Parking position of the plane.</summary>
    public Transform centerStartPosition = null!;

    /// <summary>Resting point on the left of the screen, where the plane stays while flying to the right.</summary>
    public Transform airplaneScreenOffset_L = null!;

    /// <summary>Resting point on the right of the screen, where the plane stays while flying to the left.</summary>
    public Transform airplaneScreenOffset_R = null!;

    public KeyframeCurve takeOffArc = KeyframeCurve.EaseInOut();
    public KeyframeCurve heightArc = KeyframeCurve.EaseInOut();
    public KeyframeCurve landingArc = KeyframeCurve.EaseInOut();

    /// <summary>Pivot for tilting the plane's model. On the ground, the plane is tilted back onto its tail.</summary>
    public Transform groupRotationPivot = null!;

    public ParticleSystem brakeParticles = null!;
    public SoundSource flyLoopSfxSource = null!;

    internal MoveType planeState;

    readonly RunwayFlight runwayFlight;
    readonly PlaneSteering steering;
    readonly PlaneBoost boost;
    readonly PlaneDrag drag;
    readonly PlaneThrottle throttle;
    readonly PlaneTilt tilt;
    double interactionReadyAt;
    float zGroundOffset;
    float zOffset;
    float minSkyHeight = minFlyHeight;
    int groundedCount;
    int tapCount;

    public Airplane()
    {
        runwayFlight = new(this);
        steering = new(this);
        boost = new(this);
        drag = new(this);
        throttle = new(this);
        tilt = new(this);
    }

    public bool IsInAir { get; private set; }

    public bool IsDragged => drag.IsActive;

    public float PlaneSpeed
    {
        get => game.paralaxingTarget.MovementSpeed;
        internal set => game.paralaxingTarget.SetMovementSpeed(value);
    }

    /// <summary>Horizontal flight direction: 1 to the right, -1 to the left.</summary>
    public float PlaneDirection => game.paralaxingTarget.Direction;

    public float PlaneClimbVelocity { get; internal set; }

    public Vector3 Destination { get; private set; }

    public bool IsIdle => planeState == MoveType.Idle && tricks.IsIdle;

    public bool IsLanding => planeState == MoveType.Landing;

    /// <summary>Whether the plane is flying or taking off.</summary>
    public bool IsUnderWay => IsInAir || planeState == MoveType.TakingOff;

    /// <summary>
    /// Whether the plane can start its landing: all stars are collected, the plane is flying low, and the runway is still far enough ahead.
    /// </summary>
    public bool IsLandingTriggered => IsInAir && game.starController.AllStarsCollected && Transform.Position.Y < landingHeight
        && MathF.Abs(RestingX - game.paralaxingRunway.Transform.Position.X) > ParalaxingRunway.LandingOverrideDistance;

    internal bool NonInteractablePlaneState => planeState is MoveType.TakingOff or MoveType.Acrobatic or MoveType.Landing;

    internal bool IsInputBlocked => game.starController.IsCelebrating || game.selectionPanel.IsSelectionEnabled;

    bool IsInteractionReady => Time.Now >= interactionReadyAt;

    /// <summary>X coordinate of the plane's resting point, its default position on the screen in flight.</summary>
    internal float RestingX => (PlaneDirection > 0 ? airplaneScreenOffset_L : airplaneScreenOffset_R).Position.X;

    protected override void OnStarted()
    {
        game.RegisterTimeOutHandler(this);
        zGroundOffset = Transform.Position.Z;
        UpdateHeightAndDepth();
    }

    public void Prepare()
    {
        if (!IsUnderWay) selection.Clear();
    }

    public void OnTransitionIn()
    {
        if (IsUnderWay) runwayFlight.StartEngine();
    }

    public void OnTransitionAway() => flyLoopSfxSource.Stop();

    public void HandleTimeOut() => game.Pilot?.WaveAtCamera();

    protected override void OnUpdate()
    {
        throttle.SpeedDecrease();
        if (!game.IsActiveScene) return;
        groupRotationPivot.LocalScale = new(float.Lerp(1, SkyScale, Transform.Position.Z / zFlyingOffset));
        propulsionTextureController.DoUpdate(game.paralaxingTarget);
        if (planeState == MoveType.Acrobatic) return;
        if (IsInAir && !NonInteractablePlaneState)
        {
            tilt.LevelOut();
            steering.Update();
        }
        else tilt.UpdateRestingTilt();
    }

    /// <summary>
    /// Handles a tap by the player. On the ground, the first two taps roll the plane forwards, and the third starts the take-off. In
    /// flight, a tap boosts the plane or starts a loop.
    /// </summary>
    public void HandleOnTap()
    {
        game.ResetTimeout();
        if (NonInteractablePlaneState || IsInputBlocked) return;
        if (IsInAir) HandleTapInAir();
        else HandleTapOnGround();
    }

    void HandleTapOnGround()
    {
        groundedCount++;
        if (groundedCount > takeOffTrigger) TakeOff();
        else RollForwards();
    }

    void RollForwards()
    {
        game.PlayAudio(AudioId.plane_engine_start);
        SetPlaneDestination(Transform.Position);
        CallBoostForward();
    }

    void HandleTapInAir()
    {
        if (!IsInteractionReady) return;
        tapCount++;
        bool startsLoop = tapCount >= rainbowTapTrigger && GameRandom.Happens(LoopChance);
        if (startsLoop) RunCoroutine(LooptyLoop());
        else CallBoostForward();
        interactionReadyAt = Time.Now + (startsLoop ? LoopCooldown : BoostCooldown);
    }

    void CallBoostForward()
    {
        if (IsDragged || !IsInteractionReady) return;
        if (planeState is MoveType.TakingOff or MoveType.Boosting or MoveType.Landing) return;
        tricks.SetRandomAnimationSpeed();
        float multiplier = GetRandomSpeedMultiplier();
        SetPlaneSpeed(multiplier * speedIncrease);
        if (IsInAir && !boost.InBoostRange())
        {
            ReturnToScreenPoint();
            return;
        }
        RunCoroutine(boost.BoostForward(multiplier));
        if (!IsInAir) return;
        tricks.SpawnPuffCloud();
        game.PlayAudio(AudioId.plane_engine_swoop);
    }

    /// <summary>
    /// Returns a random boost strength. It scales how much faster the plane flies and how far ahead it moves on the screen.
    /// </summary>
    float GetRandomSpeedMultiplier() => IsInAir ? GameRandom.Range(1.5f, 3) : GameRandom.Range(1, 1.3f);

    internal void ReturnToScreenPoint() => RunCoroutine(boost.ReturnToScreenPoint());

    internal void TakeOff() => RunCoroutine(TakeOffSequence());

    IEnumerator<Wait> TakeOffSequence()
    {
        var token = boost.Interrupt();
        planeState = MoveType.TakingOff;
        game.Pilot?.Cheer();
        PlaneSpeed = TakeOffSpeed;
        game.CancelTimeout();
        runwayFlight.StartEngine();
        yield return runwayFlight.Climb();

        if (game.IsActiveScene) game.ResetTimeout();
        IsInAir = true;
        planeState = MoveType.Idle;
        UpdateHeightAndDepth();
        steering.PlaneFlip();
        FlyStraightOn();
        if (IsDragged)
        {
            drag.Steer();
            yield break;
        }
        yield return Wait.Seconds(returnToCetnerDelay);
        if (IsIdle && token.IsCurrent) ReturnToScreenPoint();
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        if (!IsInputBlocked) drag.Begin(pointer);
    }

    public void HandleDragEnd(PointerEvent pointer) => drag.End(pointer);

    public void SetPointerPosition(Vector2 screenPoint)
    {
        if (IsLanding || IsInputBlocked) return;
        var plane = DragPlane.CreateThrough(new(0, 0, zOffset));
        var hit = GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, game.MainCam.RayThrough(screenPoint));
        steering.TapPosition = hit with { Y = ClampToSky(hit.Y) };
        SetPlaneSpeed(MathF.Min(MathF.Abs(hit.X - Transform.Position.X), speedIncrease));
    }

    /// <summary>Sets the plane's destination. A point that is too close is moved ahead to a minimum distance.</summary>
    public void SetPlaneDestination(Vector3 point)
    {
        var position = Transform.Position;
        float distance = MathF.Max((point.X - position.X) * PlaneDirection, minDestinationDistance);
        Destination = new(position.X + distance * PlaneDirection, ClampToSky(point.Y), zOffset);
    }

    internal float ClampToSky(float height) => Math.Clamp(height, minSkyHeight, maxSkyHeight);

    /// <summary>Changes the plane's speed, clamped to the range of the current flight state.</summary>
    /// <param name="delta">Speed change, in units per second.</param>
    public void SetPlaneSpeed(float delta) => throttle.ChangeSpeed(delta);

    public void FlyToDestination()
    {
        if (IsInAir && !NonInteractablePlaneState && !game.starController.IsCelebrating) CallBoostForward();
    }

    void FlyStraightOn()
    {
        SetPlaneDestination(Transform.Position);
        steering.TapPosition = Destination;
    }

    void UpdateHeightAndDepth()
    {
        bool isCollecting = IsInAir && !game.starController.AllStarsCollected;
        minSkyHeight = isCollecting ? minFlyHeight : minGroundHeight;
        zOffset = isCollecting ? zFlyingOffset : zGroundOffset;
    }

    /// <summary>Coroutine that makes the plane fly a loop. The player cannot steer until the loop ends.</summary>
    public IEnumerator<Wait> LooptyLoop()
    {
        const float ClimbSeconds = 1.4f;
        const float DescentSeconds = .6f;
        planeState = MoveType.Acrobatic;
        boost.Interrupt();
        tapCount = 0;
        throttle.FlySlowly();
        tricks.PlayTrick("Loop");
        tricks.ShowRainbowTrail();
        yield return Wait.Seconds(ClimbSeconds);
        throttle.SpeedUp();
        yield return Wait.Seconds(DescentSeconds);
        // The loop may have ended early, because a star was collected or the plane is landing.
        if (planeState != MoveType.Acrobatic) yield break;
        planeState = MoveType.Idle;
        game.Pilot?.Dizzy();
        ReturnToScreenPoint();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!IsInAir || other != game.starController.starCloudCollectableCollider) return;
        float multiplier = GetRandomSpeedMultiplier();
        SetPlaneSpeed(multiplier * speedIncrease);
        RunCoroutine(boost.BoostForward(multiplier));
        tricks.SpawnPuffCloud();
        tricks.ShowRainbowTrail();
        tricks.PlayBarrelRoll();
        game.starController.StarCollected();
    }

    /// <summary>Cancels the current drag and makes the plane fly straight ahead. Called when a star is collected.</summary>
    public void DisableInteraction()
    {
        drag.Cancel();
        planeState = MoveType.Idle;
        FlyStraightOn();
    }

    /// <summary>
    /// Moves the plane from the depth of the stars to that of the runway, ready to land. Called after the last star has been collected.
    /// </summary>
    public void CallBringToForeground()
    {
        UpdateHeightAndDepth();
        float start = Transform.Position.Z;
        Over(2.2f, t =>
        {
            Transform.Position = Transform.Position with { Z = Blend.Lerp(start, zOffset, heightArc.Evaluate(t)) };
            FlyStraightOn();
        });
    }

    public void StartLandingSeqeunce()
    {
        if (!IsLanding) LandingSequence();
    }

    void LandingSequence()
    {
        tricks.SetRockingEnabled(false);
        planeState = MoveType.Landing;
        boost.Interrupt();
        game.Pilot?.Cheer();
        runwayFlight.Descend(onLanded: CelebrateLanding);
    }

    void CelebrateLanding()
    {
        brakeParticles.Play();
        game.Pilot?.Celebrate(true);
        CallAfter(2.4f, () => game.Pilot?.Celebrate(false));
        game.ConfettiCelebration();
        game.PlayAudio(AudioId.plane_tyre_bump_and_skid);
        game.selectionPanel.SetSelectionState(true);
        CallAfter(1, game.selectionPanel.Show);
        ResetPlane();
        flyLoopSfxSource.Stop();
    }

    void ResetPlane()
    {
        IsInAir = false;
        groundedCount = 0;
        PlaneSpeed = 0;
        PlaneClimbVelocity = 0;
        planeState = MoveType.Idle;
        selection.ResetStage();
        game.starController.ResetStarController();
        game.paralaxingRunway.ResetRunway();
    }
}
