namespace Mobbi.SpaceExplorers;

/// <summary>
/// Carries the flag. Each push takes it a way along the ground, and some fuel; when it has stood still for a while it looks for the
/// astronaut and follows him, and with him it finds new fuel. Beside a hole it waits.
/// </summary>
public sealed class PlanetRover : PlanetExplorer
{
    const float MaxFuelLevel = 8;
    const float DecreaseAmount = .5f;

    /// <summary>Units a second: for a push, a drag and by itself.⧉3</summary>
    const float MaxBoostVelocity = 4.5f;
    const float MaxDragBoostVelocity = 5.25f;
    const float MaxVelocity = 3;

    /// <summary>The same where nobody sees it hurry.</summary>
    const float OffscreenVelocity = 8;

    /// <summary>Units a second that a push adds; that a finger adds in each second, and that the ground takes.⧉3</summary>
    const float PushSpeed = 3.4f;
    const float DragAcceleration = 9;
    const float Friction = 1.1f;

    /// <summary>Let fall faster than this, it may turn over.</summary>
    const float TumbleSpeed = 4.2f;

    /// <summary>Seconds that it lies on its back before somebody helps it, so that one sees what has happened.</summary>
    const float HelplessTime = 2.5f;

    /// <summary>Further from its friend it takes a short cut.</summary>
    const float MaxFriendDistance = 14;

    /// <summary>Lifted so high above the ground, it is frightened.</summary>
    const float MaxHeight = 2;

    /// <summary>Degrees a second of the dish.⧉2</summary>
    const float SlowSpin = 40;
    const float FastSpin = 520;

    public FuelGauge fuelGauge = null!;
    public BaseSnapPeg flagSnapPeg = null!;

    /// <summary>The dish on its roof.</summary>
    public Transform satellitePivot = null!;

    /// <summary>All that one sees: it leans with the ground, and can lie on its back.</summary>
    public Transform meshGroup = null!;

    public ParticleSystem drivingSurfaceDust = null!;

    float fuelRemaining = MaxFuelLevel;
    float restTime;
    float lean;
    float spin = SlowSpin;
    float dragFuelPaidUntil;
    bool isRoaming;
    bool isBoosting;
    bool isEngineLoopPlaying;
    bool isDriving;
    bool isSteering;
    bool isAirMax;
    double helplessFrom;
    Coroutine? finding;

    public override PlanetExplorer Target => game.Astronaut;

    public bool IsUpsideDown { get; private set; }

    /// <summary>It has lain on its back for a while.</summary>
    public bool WantsHelp => IsUpsideDown && !IsDragged && Time.Now >= helplessFrom;

    public bool IsMoving => MathF.Abs(velocity.X) > .3f;

    /// <summary>It has driven out of the picture after a delivery.</summary>
    public bool IsGone => isDriving && Transform.Position.X >= Camera.For(this).RightEdge(Transform.Position, 2.4f).X;

    public bool HasFuel => fuelRemaining > 0;

    /// <summary>Not while it fetches a flag.</summary>
    protected override bool MayBeTaken => base.MayBeTaken && !game.IsCollectingNewFlag;

    bool HasFlag => flagSnapPeg.AttachedItem is not null;

    public override void Board(Vector3 position)
    {
        base.Board(position);
        isDriving = false;
        IsUpsideDown = false;
        isBoosting = false;
        isRoaming = false;
        FillUp();
    }

    /// <summary>A full tank, without a word about it.</summary>
    public void FillUp()
    {
        fuelRemaining = MaxFuelLevel;
        fuelGauge.Reset();
    }

    public override void JumpDirection(float x) => Push(SideOf(x));

    /// <summary>The dish whirls for a moment.</summary>
    public void SpinSatellite()
    {
        if (!Sound.IsPlaying("sfx_se_rover_satellite_spin")) Sound.Fire("Rover_Satellite_Spin", Transform);
        spin = FastSpin;
    }

    public void FlipAround()
    {
        if (!IsUpsideDown) return;
        IsUpsideDown = false;
        Launch(new(0, 3, 0));
        Sound.Fire("Rover_Cpu", Transform);
    }

    /// <summary>It was left behind, and is wanted. Nearer by it is on its way already, and no tap puts it back.</summary>
    public void SpawnRoverAtScreenEdge()
    {
        const float FarOff = 3, Beyond = 1.5f;
        var camera = Camera.For(this);
        var position = Transform.Position;
        if (position.X < camera.LeftEdge(position, FarOff).X) PlaceOffscreen(-1, Beyond);
        else if (position.X > camera.RightEdge(position, FarOff).X) PlaceOffscreen(1, Beyond);
    }

    /// <summary>Off to the right, for a new flag.</summary>
    public void DriveOff()
    {
        draggableItem.CancelDrag();
        CallJumpoffPeg();
        FlipAround();
        isDriving = true;
        isRoaming = false;
        isBoosting = false;
        Sound.Fire("Rover_Cpu", Transform);
    }

    /// <summary>Back, from the left.</summary>
    public IEnumerator<Wait> DriveOn()
    {
        PlaceOffscreen(-1, 2.5f);
        while (Transform.Position.X < Camera.For(this).LeftEdge(Transform.Position).X + 2.6f) yield return Wait.Frame;
        isDriving = false;
    }

    /// <summary>Hops, so that somebody looks at it.</summary>
    public override void Timeout()
    {
        if (IsDragged || isBoosting || isDriving || !HasLanded || IsSeated || IsUpsideDown) return;
        SpinSatellite();
        Sound.Fire("Mobbi_Prompt", Transform);
        Launch(new(0, 3.4f, 0));
    }

    protected override void HandleTap()
    {
        if (IsUpsideDown)
        {
            FlipAround();
            return;
        }
        if (!HasFuel || game.IsCollectingNewFlag)
        {
            Sound.Fire("Rover_Engine_Rev", Transform);
            return;
        }
        if (Chance.Value < .35f) SpinSatellite();
        Push(1);
    }

    protected override void DragDirection(float x)
    {
        if (!HasFuel || !IsGrounded || !HasFlag || IsUpsideDown || MathF.Abs(x - Transform.Position.X) < FingerDeadZone) return;
        isRoaming = true;
        isBoosting = true;
        restTime = 0;
        if (Time.Now >= dragFuelPaidUntil)
        {
            dragFuelPaidUntil = (float)Time.Now + 1;
            UseFuel();
        }
        velocity.X = velocity.X.MoveToward(SideOf(x) * MaxDragBoostVelocity, (DragAcceleration + Friction) * Time.Delta);
    }

    protected override void HandleLift() => SetIsRoaming(false);

    protected override void HandleLanded(float speed)
    {
        if (IsUpsideDown || speed <= TumbleSpeed || !HasLanded || isDriving || Chance.Value >= .5f) return;
        IsUpsideDown = true;
        helplessFrom = Time.Now + HelplessTime;
    }

    protected override void HandleFloat() => Sound.Fire("Rover_Cpu", Transform);

    protected override void MoveOnGround()
    {
        // Nobody is there to help it.
        if (IsUpsideDown && !IsOnScreen) FlipAround();
        if (IsUpsideDown || !HasFlag && !isDriving)
        {
            velocity.X = velocity.X.MoveToward(0, 8 * Time.Delta);
            return;
        }
        if (isDriving)
        {
            velocity.X = velocity.X.MoveToward(MaxBoostVelocity, 5 * Time.Delta);
            return;
        }
        Refuel();
        if (!isRoaming && !IsOnScreen && TargetDistance > MaxFriendDistance) SpawnRoverAtScreenEdge();
        if (isRoaming) Roam();
        else if (game.cameraFollow.IsNearFlagHole() is { } hole) SteerTo(hole.Transform.Position.X - 1.6f, near: .3f);
        else SteerTo(Target.Transform.Position.X, near: minTargetDistance);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        float x = Transform.Position.X;
        lean = Blend.Lerp(lean, IsGrounded ? PlanetLoop.SlopeAt(x) : 0, 8 * Time.Delta);
        var targetRotation = Angle.Euler(0, 0, lean + (IsUpsideDown ? 180 : 0));
        meshGroup.LocalRotation = Blend.Lerp(meshGroup.LocalRotation, targetRotation, 9 * Time.Delta);
        meshGroup.LocalPosition = new(0, meshGroup.LocalPosition.Y.MoveToward(IsUpsideDown ? 2.6f : 0, 9 * Time.Delta), 0);
        CheckFallHeight();
        spin = spin.MoveToward(SlowSpin, 420 * Time.Delta);
        if (finding is not { IsRunning: true }) satellitePivot.Rotate(y: spin * Time.Delta);
        drivingSurfaceDust.RateOverDistance = IsGrounded ? 2.5f : 0;
        UpdateEngineSound(!IsInsideShuttle && IsGrounded && MathF.Abs(velocity.X) > .4f && game.IsActiveScene);
    }

    void CheckFallHeight()
    {
        bool isHigh = !IsInsideShuttle && HasLanded && Transform.Position.Y - PlanetLoop.HeightAt(Transform.Position.X) > MaxHeight;
        if (isHigh && !isAirMax) Sound.Fire("Rover_Freak_Out", Transform);
        // It is frightened until it stands again.
        isAirMax = isHigh || isAirMax && !IsGrounded;
        if (isAirMax) spin = FastSpin;
    }

    void UpdateEngineSound(bool isRunning)
    {
        if (isRunning == isEngineLoopPlaying) return;
        isEngineLoopPlaying = isRunning;
        Sound.Fire(isRunning ? "Rover_Engine_Loop" : "Rover_Engine_Stop", Transform);
    }

    void Push(float side)
    {
        if (!HasFuel || game.IsCollectingNewFlag || !HasLanded || !HasFlag || IsUpsideDown) return;
        CallJumpoffPeg();
        game.SetActiveExplorer(this);
        isRoaming = true;
        isBoosting = true;
        restTime = 0;
        if (!IsGrounded || side * velocity.X >= MaxBoostVelocity) return;
        UseFuel();
        velocity.X = Math.Clamp(velocity.X + side * PushSpeed, -MaxDragBoostVelocity, MaxDragBoostVelocity);
    }

    void UseFuel()
    {
        fuelRemaining = MathF.Max(fuelRemaining - DecreaseAmount, 0);
        fuelGauge.SetFuelAmount(fuelRemaining / MaxFuelLevel);
    }

    void Refuel()
    {
        // As near as they come to each other by themselves.
        if (TargetDistance > maxTargetDistance + .1f) return;
        bool hasEarnedIt = isBoosting || !HasFuel;
        isBoosting &= isRoaming;
        if (!hasEarnedIt || fuelRemaining >= .75f * MaxFuelLevel) return;
        fuelRemaining = MaxFuelLevel;
        fuelGauge.RefillFuelGauge();
    }

    // It rolls on, and after a rest it looks for company.
    void Roam()
    {
        if (!IsLed) velocity.X *= MathF.Exp(-Friction * Time.Delta);
        restTime = IsLed || MathF.Abs(velocity.X) > 1 ? 0 : restTime + Time.Delta;
        if (restTime > (game.ActiveExplorer == this ? 3 : 1.5f) || !HasFuel && MathF.Abs(velocity.X) < .5f) SetIsRoaming(false);
    }

    /// <summary>It goes its own way, or looks for the astronaut and follows him.</summary>
    public void SetIsRoaming(bool roams)
    {
        if (isRoaming && !roams)
        {
            game.Astronaut.SpawnNearRover();
            Restart(ref finding, FindAstronaut());
        }
        isRoaming = roams;
    }

    // The dish turns all the way round, and then points at him.
    IEnumerator<Wait> FindAstronaut()
    {
        Sound.Fire("Rover_Finding_Astronaut", Transform);
        yield return Over(1.3f, _ => satellitePivot.Rotate(y: 300 * Time.Delta));
        yield return Over(1, _ => satellitePivot.LocalRotation =
            Blend.Lerp(satellitePivot.LocalRotation, Angle.Euler(0, TargetSide > 0 ? 0 : 180, 0), 4 * Time.Delta));
    }

    // It begins only when that is worth while, and rolls out without bumping into anybody.
    void SteerTo(float x, float near)
    {
        const float WorthWhile = .8f;
        float way = x - Transform.Position.X;
        float left = MathF.Abs(way) - near;
        isSteering = left > (isSteering ? 0 : WorthWhile);
        float speed = isSteering ? MathF.Min(IsOnScreen ? MaxVelocity : OffscreenVelocity, .3f + 1.5f * left) : 0;
        velocity.X = velocity.X.MoveToward(MathF.Sign(way) * speed, (IsOnScreen ? 6 : 20) * Time.Delta);
    }
}
