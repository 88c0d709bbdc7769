namespace Mobbi.AmusementPark;

/// <summary>
/// Base class for the gears in the gear puzzle. A tap or a long press spins the gear, and a drag around its centre turns it with the
/// pointer.
/// </summary>
abstract class BoardGear : Component, IGearCollider
{
    /// <summary>Maximum duration of a tap, in seconds. A longer touch counts as a long press.</summary>
    const float MaxTapSeconds = 1;

    /// <summary>Threshold for the next click sound: sum of the gear's speeds in all frames since the last click.</summary>
    const float RotationClickTrigger = 100;

    public MobbiTouchInput touchInput = null!;

    /// <summary>Child object that renders the gear. It moves towards the camera while the gear is lifted.</summary>
    public Transform gearCanvas = null!;

    Coroutine? spin;
    float rotationAmount;
    Vector2 previousDragDirection;

    /// <inheritdoc/>
    public float GearSize { get; set; }

    /// <inheritdoc/>
    public IReadOnlyList<Transform> CogTips { get; set; } = [];

    protected static GearsPuzzleController Game => GearsPuzzleController.Instance;

    protected static GearPuzzle_Train Train => Game.train;

    protected bool IsLongPress { get; set; }

    /// <summary>
    /// Gear ratio: rotation of this gear, in degrees per second, per unit of the speed that all meshing gears share. Higher for gears with
    /// fewer teeth.
    /// </summary>
    protected abstract float DegreesPerSpeedUnit { get; }

    /// <summary>Whether the gear can turn. False while it is not on a peg.</summary>
    protected virtual bool CanTurn => true;

    /// <summary>Whether the player is currently dragging this gear. Always false by default.</summary>
    protected virtual bool IsTurnedByPlayer => false;

    protected override void OnCreated() => touchInput.OnTouchOrLenientTap += HandleTouch;

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    protected abstract void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type);

    protected static bool IsTap(float seconds) => seconds < MaxTapSeconds;

    /// <summary>Spins the gear briefly. Called when the player taps it.</summary>
    public void TapSpinGear()
    {
        OnSpinning();
        IsLongPress = false;
        Spin(SlowDown());
    }

    // Rotates the gear with a coroutine. If the gear is connected to the large gear, it also pushes the train.
    void Spin(IEnumerator<Wait> rotation)
    {
        Train.StopDrivingCoroutine();
        Restart(ref spin, SpinAndRelease());

        IEnumerator<Wait> SpinAndRelease()
        {
            Train.PlayEngineLoop(1);
            Game.SetActiveGear(this);
            yield return Wait.For(rotation);
            if (!IsTurnedByPlayer) ReleaseGear();
        }
    }

    IEnumerator<Wait> SlowDown()
    {
        yield return Over(seconds: 1, progress =>
            SetGearRotationSpeed((1 - progress) * GearsPuzzleController.TapRotationSpeed, direction: 1));
    }

    protected virtual void OnSpinning() { }

    /// <summary>Spins the gear for as long as the player holds it down.</summary>
    public void StartLongHold()
    {
        IsLongPress = true;
        Spin(TurnWhileHeld());
    }

    IEnumerator<Wait> TurnWhileHeld()
    {
        // Speeds, as fractions of the speed after a tap.
        const float InitialSpeed = .3f;
        const float MaxSpeed = .75f;
        const float Acceleration = 2;
        float speed = InitialSpeed;
        while (IsLongPress && !touchInput.IsDragging)
        {
            speed = MathF.Min(speed + Acceleration * Time.Delta, MaxSpeed);
            SetGearRotationSpeed(speed * GearsPuzzleController.TapRotationSpeed, direction: 1);
            Game.ResetTimeout();
            yield return Wait.NextFrame;
        }
    }

    protected void StopSpinning() => spin?.Stop();

    /// <summary>Releases the gear when the player stops turning it. If the train was pushed back past its stop, it returns there.</summary>
    protected void ReleaseGear()
    {
        if (ReferenceEquals(Game.ActiveGear, this)) Game.SetActiveGear(null);
        Train.ReturnOnScreen();
    }

    /// <summary>Returns the world position of a pointer on the plane of the gear.</summary>
    protected Vector3 GetPointerWorldPosition(PointerEvent pointer) =>
        DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, Camera.Main) ?? Transform.Position;

    /// <summary>Starts rotating the gear with the pointer.</summary>
    /// <param name="point">Position of the pointer, in world space.</param>
    protected void StartDragSpin(Vector3 point) => previousDragDirection = ToBoard(point - Transform.Position);

    /// <summary>Rotates the gear around its centre to follow the pointer. Called during a drag.</summary>
    /// <param name="point">Position of the pointer, in world space.</param>
    protected void ContinueDragSpin(Vector3 point)
    {
        const float MinDegreesPerStep = .1f;
        const float MaxDegreesPerStep = 10;
        var direction = ToBoard(point - Transform.Position);
        float angle = GetAnticlockwiseAngle(previousDragDirection, direction);
        float speed = MathF.Min(MathF.Abs(angle), MaxDegreesPerStep);
        SetGearRotationSpeed(speed, speed < MinDegreesPerStep ? 0 : MathF.Sign(angle));
        previousDragDirection = direction;
    }

    // Returns the signed angle between two directions, in degrees. Positive angles are anticlockwise.
    static float GetAnticlockwiseAngle(Vector2 from, Vector2 to) =>
        float.RadiansToDegrees(MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to)));

    /// <inheritdoc/>
    public void SetGearRotationSpeed(float value, int direction, Transform? previousGear = null)
    {
        if (!CanTurn) return;
        foreach (var (gear, gearDirection) in FindConnectedGears(direction, previousGear)) gear.RotateBy(value, gearDirection);
    }

    // Returns this gear and all gears that are connected to it, each with its direction of rotation. Each gear is included only once, even
    // in a ring of gears.
    List<(BoardGear Gear, int Direction)> FindConnectedGears(int direction, Transform? previousGear)
    {
        List<(BoardGear Gear, int Direction)> connected = [(this, direction)];
        for (int i = 0; i < connected.Count; i++)
        {
            var (gear, gearDirection) = connected[i];
            foreach (var neighbour in gear.GetNeighbours())
            {
                if (!neighbour.CanTurn || neighbour.Transform == previousGear) continue;
                bool isKnown = connected.Exists(known => known.Gear == neighbour);
                if (!isKnown) connected.Add((neighbour, -gearDirection));
            }
        }
        return connected;
    }

    /// <summary>Returns the neighbouring gears that mesh with this one.</summary>
    protected IEnumerable<BoardGear> GetNeighbours()
    {
        foreach (var gear in Game.Gears)
        {
            if (gear == this) continue;
            float distance = ToBoard(gear.Transform.Position - Transform.Position).Length();
            if (distance <= GearSize + gear.GearSize) yield return gear;
        }
    }

    /// <summary>Projects a vector onto the plane of the gear puzzle's board by dropping its z component.</summary>
    public static Vector2 ToBoard(Vector3 direction) => new(direction.X, direction.Y);

    protected virtual void RotateBy(float speed, int direction)
    {
        Transform.Rotate(z: speed * DegreesPerSpeedUnit * Time.Delta * direction * GearsPuzzleController.BaseRotationMultiplier);
        if (!ReferenceEquals(Game.ActiveGear, this)) return;
        rotationAmount += MathF.Abs(speed);
        if (rotationAmount < RotationClickTrigger) return;
        rotationAmount = 0;
        Game.PlayGearClick();
    }

    /// <summary>Sets how far the rendered gear is lifted off the board towards the camera.</summary>
    /// <param name="height">Distance from the board, in units. 0 for a gear on a peg.</param>
    public void SetCanvasLayer(float height) => gearCanvas.LocalPosition = gearCanvas.LocalPosition with { Z = -height };
}
