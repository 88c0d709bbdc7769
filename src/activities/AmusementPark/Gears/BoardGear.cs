namespace Mobbi.AmusementPark;

/// <summary>A gear on the board. A tap spins it, a finger that stays keeps it going, and one that circles takes it along.</summary>
abstract class BoardGear : Component, IGearCollider
{
    /// <summary>Seconds: who has stayed longer has held the gear, and not tapped it slowly.</summary>
    const float MaxTapSeconds = 1;

    const float RotationClickTrigger = 100;
    const float SpinTime = 1;
    const float MinHoldSeconds = .3f;
    const float MaxHoldSeconds = .75f;
    const float MaxDegreesPerStep = 10;

    public MobbiTouchInput touchInput = null!;

    /// <summary>Nearer to the viewer the higher the gear lies.</summary>
    public Transform gearCanvas = null!;

    public float GearSize { get; set; }

    /// <summary>At the tips of its teeth.</summary>
    public IReadOnlyList<Transform> CogTips { get; set; } = [];

    Coroutine? spin;
    float rotationAmount;
    Vector3 previousDirection;

    protected static GearsPuzzleController Game => GearsPuzzleController.Instance;

    protected static GearPuzzle_Train Train => Game.train;

    protected bool IsLongPress { get; set; }

    /// <summary>Degrees for each unit of value and second: fewer teeth turn faster.</summary>
    protected abstract float DegreesPerValue { get; }

    /// <summary>One in the air neither turns nor turns others.</summary>
    protected virtual bool CanTurn => true;

    /// <summary>While it is led by a finger, it does not hand the train back after a spin.</summary>
    protected virtual bool IsLedByFinger => false;

    public void SetGearRotationSpeed(float value, int direction, Transform? previousGear)
    {
        if (!CanTurn) return;
        // Each one only once, also where gears close a ring.
        List<(BoardGear Gear, int Direction)> turning = [(this, direction)];
        for (int i = 0; i < turning.Count; i++)
        {
            var (gear, way) = turning[i];
            foreach (var next in gear.Neighbours())
                if (next.CanTurn && next.Transform != previousGear && !turning.Exists(one => one.Gear == next)) turning.Add((next, -way));
        }
        foreach (var (gear, way) in turning) gear.Turn(value, way);
    }

    /// <summary>0 is where gears rest.</summary>
    public void SetCanvasLayer(float height) => gearCanvas.LocalPosition = gearCanvas.LocalPosition with { Z = -height };

    public void TapSpinGear()
    {
        OnSpinning();
        Train.StopDrivingCoroutine();
        IsLongPress = false;
        Restart(ref spin, TapRotation());
    }

    public void LongHoldTurning()
    {
        IsLongPress = true;
        Train.StopDrivingCoroutine();
        Restart(ref spin, LongHold());
    }

    protected IEnumerable<BoardGear> Neighbours()
    {
        foreach (var gear in Game.Gears)
            if (gear != this
                && ToBoard(gear.Transform.Position - Transform.Position).Length() <= GearSize + gear.GearSize) yield return gear;
    }

    protected static bool IsTap(float seconds) => seconds < MaxTapSeconds;

    protected static Vector2 ToBoard(Vector3 direction) => new(direction.X, direction.Y);

    protected virtual void OnSpinning() { }

    protected abstract void HandleTouch(PointerEvent? eventData, float value, MobbiTouchInputType type);

    protected override void OnCreated() => touchInput.OnPlainTouch += HandleTouch;

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    protected void StopSpinning() => spin?.Stop();

    /// <summary>Where the finger is, on the plane of the gear.</summary>
    protected Vector3 GetPointerWorldPosition(PointerEvent pointer) =>
        DragPlane.Through(Transform.Position).PointUnder(pointer, Camera.Main) ?? Transform.Position;

    /// <summary>From here on the gear follows the finger around its middle.</summary>
    protected void BeginRotation(Vector3 point) => previousDirection = point - Transform.Position;

    protected void DragSpin(Vector3 point)
    {
        var offset = point - Transform.Position;
        // About the normal of the board: counter-clockwise is positive.
        float angle = float.RadiansToDegrees(MathF.Atan2(previousDirection.X * offset.Y - previousDirection.Y * offset.X,
            previousDirection.X * offset.X + previousDirection.Y * offset.Y));
        angle = Math.Clamp(angle, -MaxDegreesPerStep, MaxDegreesPerStep);
        SetGearRotationSpeed(MathF.Abs(angle), (int)Math.Clamp(10 * angle, -1, 1), Transform);
        previousDirection = offset;
    }

    protected void LetGo()
    {
        if (ReferenceEquals(Game.ActiveGear, this)) Game.SetActiveGear(null);
        Train.ReturnOnScreen();
    }

    protected virtual void Turn(float value, int direction)
    {
        Transform.Rotate(z: value * DegreesPerValue * Time.Delta * direction * GearsPuzzleController.BaseRotationMultiplier);
        if (!ReferenceEquals(Game.ActiveGear, this)) return;
        rotationAmount += MathF.Abs(value);
        if (rotationAmount < RotationClickTrigger) return;
        rotationAmount = 0;
        Game.PlayGearClick();
    }

    IEnumerator<Wait> TapRotation()
    {
        Train.PlayEngineLoop(1);
        Game.SetActiveGear(this);
        yield return Over(SpinTime,
            progress => SetGearRotationSpeed((1 - progress) * GearsPuzzleController.TapRotationSpeed, 1, Transform));
        if (!IsLedByFinger) LetGo();
    }

    IEnumerator<Wait> LongHold()
    {
        Train.PlayEngineLoop(1);
        Game.SetActiveGear(this);
        float speed = MinHoldSeconds;
        while (IsLongPress && !touchInput.IsDragging)
        {
            speed = MathF.Min(speed + 2 * Time.Delta, MaxHoldSeconds);
            SetGearRotationSpeed(speed * GearsPuzzleController.TapRotationSpeed, 1, Transform);
            Game.ResetTimeout();
            yield return Wait.Frame;
        }
        if (!IsLedByFinger) LetGo();
    }
}
