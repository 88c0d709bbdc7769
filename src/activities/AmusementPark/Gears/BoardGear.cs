namespace Mobbi.AmusementPark;

/// <summary>
/// Base class for the gears of the gear puzzle. A tap or a long press spins the gear. When the player drags around its centre, the gear
/// follows the pointer.
/// </summary>
abstract class BoardGear : Component, IGearCollider
{
    /// <summary>Maximum duration of a tap, in seconds. A longer touch counts as a long press.</summary>
    const float MaxTapSeconds = 1;

    /// <summary>Accumulated rotation speed since the last click sound at which the gear clicks again.</summary>
    const float RotationClickTrigger = 100;

    /// <summary>Duration of the gear's spin after a tap, in seconds.</summary>
    const float SpinTime = 1;

    /// <summary>Initial speed of the gear during a long press, as a fraction of its speed after a tap.</summary>
    const float MinHoldSpeed = .3f;

    /// <summary>Maximum speed of the gear during a long press, as a fraction of its speed after a tap.</summary>
    const float MaxHoldSpeed = .75f;

    /// <summary>Maximum rotation of the gear per frame during a drag, in degrees.</summary>
    const float MaxDegreesPerStep = 10;

    public MobbiTouchInput touchInput = null!;

    /// <summary>Child that renders the gear. It moves towards the camera while the gear is lifted.</summary>
    public Transform gearCanvas = null!;

    public float GearSize { get; set; }

    /// <summary>Positions of the tips of the gear's teeth.</summary>
    public IReadOnlyList<Transform> CogTips { get; set; } = [];

    Coroutine? spin;
    float rotationAmount;
    Vector3 previousDragDirection;

    protected static GearsPuzzleController Game => GearsPuzzleController.Instance;

    protected static GearPuzzle_Train Train => Game.train;

    protected bool IsLongPress { get; set; }

    /// <summary>
    /// Rotation speed of this gear for each unit of the speed that all meshing gears share, in degrees per second. Gears with fewer teeth
    /// turn faster.
    /// </summary>
    protected abstract float DegreesPerSpeedUnit { get; }

    /// <summary>Whether the gear can turn. False while it is not on a peg.</summary>
    protected virtual bool CanTurn => true;

    /// <summary>Whether the player is still turning the gear when the spin after a tap ends.</summary>
    protected virtual bool IsTurnedByPlayer => false;

    public void SetGearRotationSpeed(float value, int direction, Transform? previousGear)
    {
        if (!CanTurn) return;
        // The list ensures that each gear turns only once, even if the gears form a ring.
        List<(BoardGear Gear, int Direction)> turningGears = [(this, direction)];
        for (int i = 0; i < turningGears.Count; i++)
        {
            var (gear, gearDirection) = turningGears[i];
            foreach (var neighbour in gear.GetNeighbours())
            {
                if (!neighbour.CanTurn || neighbour.Transform == previousGear) continue;
                bool isAlreadyTurning = turningGears.Exists(turning => turning.Gear == neighbour);
                if (!isAlreadyTurning) turningGears.Add((neighbour, -gearDirection));
            }
        }
        foreach (var (gear, gearDirection) in turningGears) gear.RotateBy(value, gearDirection);
    }

    /// <summary>Lifts the rendered gear towards the camera.</summary>
    /// <param name="height">Distance from the board, in units. 0 for a gear on a peg.</param>
    public void SetCanvasLayer(float height) => gearCanvas.LocalPosition = gearCanvas.LocalPosition with { Z = -height };

    /// <summary>Spins the gear briefly. Called when the player taps it.</summary>
    public void TapSpinGear()
    {
        OnSpinning();
        Train.StopDrivingCoroutine();
        IsLongPress = false;
        Restart(ref spin, TapRotation());
    }

    /// <summary>Spins the gear for as long as the player keeps pressing it.</summary>
    public void StartLongHold()
    {
        IsLongPress = true;
        Train.StopDrivingCoroutine();
        Restart(ref spin, TurnWhileHeld());
    }

    /// <summary>Returns the gears that mesh with this one.</summary>
    protected IEnumerable<BoardGear> GetNeighbours()
    {
        foreach (var gear in Game.Gears)
        {
            if (gear == this) continue;
            float distance = ToBoard(gear.Transform.Position - Transform.Position).Length();
            if (distance <= GearSize + gear.GearSize) yield return gear;
        }
    }

    protected static bool IsTap(float seconds) => seconds < MaxTapSeconds;

    /// <summary>Returns the x and y components of a vector, which lie in the plane of the gear puzzle's board.</summary>
    protected static Vector2 ToBoard(Vector3 direction) => new(direction.X, direction.Y);

    protected virtual void OnSpinning() { }

    protected abstract void HandleTouch(PointerEvent? eventData, float value, MobbiTouchInputType type);

    protected override void OnCreated() => touchInput.OnTouchOrLenientTap += HandleTouch;

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    protected void StopSpinning() => spin?.Stop();

    /// <summary>Returns the position of a pointer on the plane of the gear.</summary>
    protected Vector3 GetPointerWorldPosition(PointerEvent pointer) =>
        DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, Camera.Main) ?? Transform.Position;

    /// <summary>Starts to rotate the gear with the pointer.</summary>
    /// <param name="point">Position of the pointer, in world space.</param>
    protected void StartDragSpin(Vector3 point) => previousDragDirection = point - Transform.Position;

    /// <summary>Rotates the gear around its centre, so that it follows the pointer. Called during a drag.</summary>
    /// <param name="point">Position of the pointer, in world space.</param>
    protected void ContinueDragSpin(Vector3 point)
    {
        var direction = point - Transform.Position;
        // Anticlockwise angles are positive.
        float cross = previousDragDirection.X * direction.Y - previousDragDirection.Y * direction.X;
        float dot = previousDragDirection.X * direction.X + previousDragDirection.Y * direction.Y;
        float angle = float.RadiansToDegrees(MathF.Atan2(cross, dot));
        angle = Math.Clamp(angle, -MaxDegreesPerStep, MaxDegreesPerStep);
        // Angle below which the gear does not turn, in degrees.
        const float MinTurnDegrees = .1f;
        int rotationDirection = MathF.Abs(angle) < MinTurnDegrees ? 0 : MathF.Sign(angle);
        SetGearRotationSpeed(MathF.Abs(angle), rotationDirection, Transform);
        previousDragDirection = direction;
    }

    /// <summary>Called when the player stops turning the gear.</summary>
    protected void ReleaseGear()
    {
        if (ReferenceEquals(Game.ActiveGear, this)) Game.SetActiveGear(null);
        Train.ReturnOnScreen();
    }

    protected virtual void RotateBy(float speed, int direction)
    {
        Transform.Rotate(z: speed * DegreesPerSpeedUnit * Time.Delta * direction * GearsPuzzleController.BaseRotationMultiplier);
        if (!ReferenceEquals(Game.ActiveGear, this)) return;
        rotationAmount += MathF.Abs(speed);
        if (rotationAmount < RotationClickTrigger) return;
        rotationAmount = 0;
        Game.PlayGearClick();
    }

    IEnumerator<Wait> TapRotation()
    {
        Train.PlayEngineLoop(1);
        Game.SetActiveGear(this);
        yield return Over(SpinTime, progress =>
        {
            float speed = (1 - progress) * GearsPuzzleController.TapRotationSpeed;
            SetGearRotationSpeed(speed, 1, Transform);
        });
        if (!IsTurnedByPlayer) ReleaseGear();
    }

    IEnumerator<Wait> TurnWhileHeld()
    {
        const float Acceleration = 2;
        Train.PlayEngineLoop(1);
        Game.SetActiveGear(this);
        float speedFraction = MinHoldSpeed;
        while (IsLongPress && !touchInput.IsDragging)
        {
            speedFraction = MathF.Min(speedFraction + Acceleration * Time.Delta, MaxHoldSpeed);
            SetGearRotationSpeed(speedFraction * GearsPuzzleController.TapRotationSpeed, 1, Transform);
            Game.ResetTimeout();
            yield return Wait.NextFrame;
        }
        if (!IsTurnedByPlayer) ReleaseGear();
    }
}
