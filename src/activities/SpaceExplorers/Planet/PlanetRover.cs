namespace Mobbi.SpaceExplorers;

/// <summary>
/// Rover that carries the flag. It drives when tapped or dragged, which uses fuel, and stops at flag holes. After a rest, it returns to the
/// astronaut to refuel.
/// </summary>
public sealed class PlanetRover : PlanetExplorer
{
    enum DriveMode
    {
        FollowingAstronaut,

        /// <summary>The rover is rolling after a push or a drag by the player.</summary>
        Roaming,

        FetchingFlag,
    }

    /// <summary>Speed from which another push has no effect, in units per second.</summary>
    const float MaxBoostVelocity = 4.5f;

    /// <summary>Maximum speed of the rover when pushed or dragged by the player, in units per second.</summary>
    const float MaxDragBoostVelocity = 5.25f;

    /// <summary>Speed that each push adds to the rover, in units per second.</summary>
    const float PushSpeed = 3.4f;

    /// <summary>Acceleration of the rover towards the pointer during a drag, in units per second squared.</summary>
    const float DragAcceleration = 9;

    /// <summary>Exponential decay rate of the rolling rover's speed, per second.</summary>
    const float Friction = 1.1f;

    /// <summary>Deceleration of the rover when it cannot drive, in units per second squared.</summary>
    const float Braking = 8;

    /// <summary>Acceleration of the rover while fetching a new flag, in units per second squared.</summary>
    const float FetchAcceleration = 5;

    /// <summary>Distance that the rover keeps from a flag hole so as not to hide it, in units.</summary>
    const float FlagHoleGap = 1.6f;

    /// <summary>Distance from the astronaut beyond which an off-screen rover is moved to the screen edge, in units.</summary>
    const float MaxAstronautDistance = 14;

    /// <summary>Rest time before the rover returns to the astronaut, in seconds.</summary>
    const float MaxRestTime = 1.5f;

    /// <summary>Rest time before the rover returns to the astronaut while the player is controlling the rover, in seconds.</summary>
    const float MaxRestTimeWhileActive = 3;

    public FuelGauge fuelGauge = null!;
    public BaseSnapPeg flagSnapPeg = null!;

    /// <summary>Pivot of the satellite dish on the rover's roof.</summary>
    public Transform satellitePivot = null!;

    /// <summary>Visual part of the rover, which tilts with the slope of the ground and can be upside down.</summary>
    public Transform meshGroup = null!;

    public ParticleSystem drivingSurfaceDust = null!;

    readonly RoverSteering steering = new();
    readonly RoverTumble tumble = new();
    readonly FuelTank tank;
    readonly RoverDish dish;
    readonly RoverLean lean;
    readonly RoverPanic panic;

    DriveMode driveMode;

    /// <summary>Time since the rover came to rest after being moved by the player, in seconds.</summary>
    float secondsAtRest;

    /// <summary>Whether the player has moved the rover since it was last with the astronaut.</summary>
    bool isBoosting;

    bool isEngineLoopPlaying;

    public PlanetRover()
    {
        tank = new(this);
        dish = new(this);
        lean = new(this);
        panic = new(this, dish);
    }

    public override PlanetExplorer Target => game.Astronaut;

    public bool IsUpsideDown => tumble.IsUpsideDown;

    /// <summary>Whether the rover has been upside down long enough for the astronaut to help.</summary>
    public bool NeedsHelp => !IsDragged && tumble.IsHelpless;

    public bool IsMoving => MathF.Abs(velocity.X) > .3f;

    /// <summary>Whether the rover has driven off-screen to fetch a new flag.</summary>
    public bool HasLeftScreen =>
        IsFetchingFlag && Transform.Position.X >= Camera.GetCameraOf(this).GetRightEdge(Transform.Position, distance: 2.4f).X;

    public bool HasFuel => !tank.IsEmpty;

    /// <summary>Whether the player can drag the rover. False until it has landed, and while it is fetching a new flag.</summary>
    protected override bool CanBeDragged => base.CanBeDragged && !game.IsCollectingNewFlag;

    bool IsRoaming => driveMode == DriveMode.Roaming;

    bool IsFetchingFlag => driveMode == DriveMode.FetchingFlag;

    bool HasFlag => flagSnapPeg.AttachedItem is not null;

    /// <summary>Whether the rover can be driven: it has fuel and the flag, and is not upside down.</summary>
    bool CanBeDriven => HasFuel && HasFlag && !IsUpsideDown;

    public override void BoardShuttle(Vector3 position)
    {
        base.BoardShuttle(position);
        driveMode = DriveMode.FollowingAstronaut;
        tumble.Recover();
        isBoosting = false;
        ResetFuel();
    }

    /// <summary>Refills the rover's tank and hides the fuel gauge.</summary>
    public void ResetFuel() => tank.Reset();

    public override void JumpDirection(float x) => Push(DirectionTo(x));

    /// <summary>Pushes the rover to one side, if it has fuel and the flag.</summary>
    /// <param name="side">Direction of the push: 1 for right, -1 for left.</param>
    void Push(float side)
    {
        if (!CanBeDriven || !HasLanded || game.IsCollectingNewFlag) return;
        CallJumpoffPeg();
        game.SetActiveExplorer(this);
        StartRoaming();
        if (!IsGrounded || side * velocity.X >= MaxBoostVelocity) return;
        tank.Use();
        velocity.X = Math.Clamp(velocity.X + side * PushSpeed, -MaxDragBoostVelocity, MaxDragBoostVelocity);
    }

    /// <summary>Switches the rover from following the astronaut to roaming. Called when the player moves it.</summary>
    void StartRoaming()
    {
        driveMode = DriveMode.Roaming;
        isBoosting = true;
        secondsAtRest = 0;
    }

    /// <summary>Spins the rover's satellite dish fast for a moment.</summary>
    public void SpinSatellite()
    {
        if (!Sound.IsPlaying("sfx_se_rover_satellite_spin")) Sound.RaiseEvent("Rover_Satellite_Spin", Transform);
        dish.Spin();
    }

    /// <summary>Flips an upside-down rover back onto its wheels.</summary>
    public void FlipAround()
    {
        const float HopSpeed = 3;
        if (!IsUpsideDown) return;
        tumble.Recover();
        Launch(new(0, HopSpeed, 0));
        Sound.RaiseEvent("Rover_Cpu", Transform);
    }

    /// <summary>Moves a distant rover to just beyond the screen edge. Does nothing if it is already near or on the screen.</summary>
    public void SpawnRoverAtScreenEdge()
    {
        const float MinDistanceFromEdge = 3;
        const float NewDistanceFromEdge = 1.5f;
        var camera = Camera.GetCameraOf(this);
        var position = Transform.Position;
        if (position.X < camera.GetLeftEdge(position, MinDistanceFromEdge).X) PlaceOffscreen(side: -1, NewDistanceFromEdge);
        else if (position.X > camera.GetRightEdge(position, MinDistanceFromEdge).X) PlaceOffscreen(side: 1, NewDistanceFromEdge);
    }

    /// <summary>Makes the rover drive off-screen to the right to fetch a new flag.</summary>
    public void DriveOff()
    {
        draggableItem.CancelDrag();
        CallJumpoffPeg();
        FlipAround();
        driveMode = DriveMode.FetchingFlag;
        isBoosting = false;
        Sound.RaiseEvent("Rover_Cpu", Transform);
    }

    /// <summary>Coroutine that makes the rover drive back in from the left with a new flag.</summary>
    public IEnumerator<Wait> DriveOn()
    {
        const float StartDistanceFromEdge = 2.5f;
        const float EndDistanceFromEdge = 2.6f;
        PlaceOffscreen(side: -1, StartDistanceFromEdge);
        while (Transform.Position.X < Camera.GetCameraOf(this).GetLeftEdge(Transform.Position).X + EndDistanceFromEdge)
            yield return Wait.NextFrame;
        driveMode = DriveMode.FollowingAstronaut;
    }

    /// <summary>Makes the rover hop to prompt an idle player.</summary>
    public override void PromptPlayer()
    {
        const float HopSpeed = 3.4f;
        if (IsDragged || isBoosting || IsFetchingFlag || !HasLanded || IsOnPeg || IsUpsideDown) return;
        SpinSatellite();
        Sound.RaiseEvent("Mobbi_Prompt", Transform);
        Launch(new(0, HopSpeed, 0));
    }

    protected override void HandleTap()
    {
        const float SpinChance = .35f;
        if (IsUpsideDown)
        {
            FlipAround();
            return;
        }
        if (!HasFuel || game.IsCollectingNewFlag)
        {
            Sound.RaiseEvent("Rover_Engine_Rev", Transform);
            return;
        }
        if (GameRandom.NextValue < SpinChance) SpinSatellite();
        Push(1);
    }

    protected override void DragDirection(float x)
    {
        if (!CanBeDriven || !IsGrounded) return;
        if (MathF.Abs(x - Transform.Position.X) < FingerDeadZone) return;
        StartRoaming();
        tank.UseForDrag();
        velocity.X = velocity.X.MoveToward(DirectionTo(x) * MaxDragBoostVelocity, (DragAcceleration + Friction) * Time.Delta);
    }

    protected override void HandleLift() => StopRoaming();

    protected override void HandleLanded(float speed)
    {
        if (!IsFetchingFlag) tumble.HandleImpact(speed);
    }

    protected override void HandleFloat() => Sound.RaiseEvent("Rover_Cpu", Transform);

    protected override void MoveOnGround()
    {
        // A rover that is upside down off the screen turns over on its own, because the astronaut cannot help it there.
        if (IsUpsideDown && !IsOnScreen) FlipAround();
        bool canDrive = !IsUpsideDown && (HasFlag || IsFetchingFlag);
        if (!canDrive) velocity.X = velocity.X.MoveToward(0, Braking * Time.Delta);
        else if (IsFetchingFlag) velocity.X = velocity.X.MoveToward(MaxBoostVelocity, FetchAcceleration * Time.Delta);
        else Drive();
    }

    /// <summary>Updates the rover's driving for this frame: rolling on after a push, or heading for a flag hole or the astronaut.</summary>
    void Drive()
    {
        RefuelNearAstronaut();
        if (IsRoaming) UpdateRoaming();
        else FollowTarget();
    }

    /// <summary>Refuels the rover if it needs fuel and the astronaut is near. Called once per frame.</summary>
    void RefuelNearAstronaut()
    {
        // Slightly more than the distance that the rover and the astronaut keep on their own.
        float maxRefuelDistance = maxTargetDistance + .1f;
        if (TargetDistance > maxRefuelDistance) return;
        bool canRefuel = isBoosting || !HasFuel;
        if (canRefuel) tank.RefillIfLow();
        if (!IsRoaming) isBoosting = false;
    }

    /// <summary>Updates the roaming rover for this frame. Roaming ends after a rest, or when the fuel runs out.</summary>
    void UpdateRoaming()
    {
        const float MaxStrandedSpeed = .5f;
        if (!IsDraggedAlongGround) velocity.X *= MathF.Exp(-Friction * Time.Delta);
        MeasureRest();
        float maxRestTime = game.ActiveExplorer == this ? MaxRestTimeWhileActive : MaxRestTime;
        bool isStranded = !HasFuel && MathF.Abs(velocity.X) < MaxStrandedSpeed;
        if (secondsAtRest > maxRestTime || isStranded) StopRoaming();
    }

    void MeasureRest()
    {
        const float MaxRestingSpeed = 1;
        bool isResting = !IsDraggedAlongGround && MathF.Abs(velocity.X) <= MaxRestingSpeed;
        secondsAtRest = isResting ? secondsAtRest + Time.Delta : 0;
    }

    /// <summary>Drives the rover to a nearby flag hole, or to the astronaut if there is none.</summary>
    void FollowTarget()
    {
        if (!IsOnScreen && TargetDistance > MaxAstronautDistance) SpawnRoverAtScreenEdge();
        var nearbyHole = game.cameraFollow.IsNearFlagHole();
        if (nearbyHole is not null) SteerTo(nearbyHole.Transform.Position.X - FlagHoleGap, stopDistance: .3f);
        else SteerTo(Target.Transform.Position.X, stopDistance: minTargetDistance);
    }

    /// <summary>
    /// Steers the rover towards a position, and slows it down on arrival. A resting rover stays put if the distance is short.
    /// </summary>
    /// <param name="x">World-space x coordinate of the position.</param>
    /// <param name="stopDistance">Distance from the position at which the rover stops, in units.</param>
    void SteerTo(float x, float stopDistance) =>
        velocity.X = steering.Steer(velocity.X, offset: x - Transform.Position.X, stopDistance, IsOnScreen);

    protected override void OnUpdate()
    {
        const float DustPerUnit = 2.5f;
        const float MinEngineSpeed = .4f;
        base.OnUpdate();
        if (IsOnPeg) RefuelNearAstronaut();
        lean.Update();
        panic.Update();
        dish.Update();
        drivingSurfaceDust.RateOverDistance = IsGrounded ? DustPerUnit : 0;
        bool isDriving = !IsInsideShuttle && IsGrounded && MathF.Abs(velocity.X) > MinEngineSpeed;
        UpdateEngineSound(isDriving && game.IsActiveScene);
    }

    void UpdateEngineSound(bool isRunning)
    {
        if (isRunning == isEngineLoopPlaying) return;
        isEngineLoopPlaying = isRunning;
        Sound.RaiseEvent(isRunning ? "Rover_Engine_Loop" : "Rover_Engine_Stop", Transform);
    }

    /// <summary>Sets whether the rover roams or follows the astronaut.</summary>
    public void SetIsRoaming(bool value)
    {
        if (value) driveMode = DriveMode.Roaming;
        else StopRoaming();
    }

    /// <summary>Makes a roaming rover return to the astronaut.</summary>
    void StopRoaming()
    {
        if (!IsRoaming) return;
        game.Astronaut.SpawnNearRover();
        dish.FindAstronaut();
        driveMode = DriveMode.FollowingAstronaut;
    }
}
