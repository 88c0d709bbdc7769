namespace Mobbi.ConstructionSite;

/// <summary>
/// Crane with a wrecking ball. The player can turn its cabin and raise its arm. When released, the cabin keeps swinging, and then returns
/// to its default rotation. While a tower is standing, the crane prompts an idle player: its cabin wiggles, or the ball bounces.
/// </summary>
public sealed class WreckingCrane : Component
{
    /// <summary>Rotation of the crane's cabin or its lid per unit of drag, in degrees.</summary>
    internal const float TurnPerUnit = 35;

    /// <summary>Default smoothing time for the rotation of the crane's cabin, in seconds.</summary>
    internal const float DefaultSmoothTime = 1;

    /// <summary>Maximum press duration for a tap on the cabin's lid, in seconds.</summary>
    const double MaxTapSeconds = .3;

    public Transform cabinTransform = null!;
    public Transform armTransform = null!;
    public WreckingCraneCabin lid = null!;
    public WreckingBall wreckingBall = null!;
    public float cabinAngularFriction = 45;
    public float armMovementStepInAngles = 4;
    public string armClickClip = "ratchet_click_small";
    public string promptClip = "mobbi_prompt";

    /// <summary>Smoothing time for the rotation of the crane's cabin, in seconds. Shorter during an idle prompt.</summary>
    internal float cabinRotationSmoothTime = DefaultSmoothTime;

    readonly CraneArm arm;
    readonly CabinSwing swing;
    readonly CranePrompts prompts;

    /// <summary>Coroutine of the crane's current swing, drag or prompt. Each new coroutine stops the previous one.</summary>
    Coroutine? turning;

    PointerEvent? cabinEventData;

    public WreckingCrane()
    {
        arm = new(this);
        swing = new(this);
        prompts = new(this);
    }

    public bool IsCabinDragged { get; internal set; }

    /// <summary>Whether the player is dragging the crane or its wrecking ball.</summary>
    public bool IsInUse => IsCabinDragged || wreckingBall.IsPulled;

    /// <summary>Builder in the crane's cabin, or null if there is none.</summary>
    public KeepOnWrecker? Operator { get; set; }

    /// <summary>Rotation of the crane's cabin. Available after the start of the scene.</summary>
    internal CabinRotation Rotation { get; private set; } = null!;

    float cabinRotationVelocity => Rotation.Velocity;

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    protected override void OnStarted() => Rotation = new(cabinTransform);

    public void OnCabinPointerDown(PointerEvent pointer) => BeginDrag(pointer, DragCabinCoroutine(pointer, dragLid: true));

    /// <summary>Starts a drag of the crane, unless another pointer is already dragging it.</summary>
    void BeginDrag(PointerEvent pointer, IEnumerator<Wait> drag)
    {
        if (cabinEventData is { IsDown: true }) return;
        cabinEventData = pointer;
        arm.Click();
        StartTurning(drag);
    }

    /// <summary>Starts a coroutine that turns the crane's cabin, replacing the previous one.</summary>
    internal void StartTurning(IEnumerator<Wait> steps) => Restart(ref turning, steps);

    IEnumerator<Wait> DragCabinCoroutine(PointerEvent pointer, bool dragLid)
    {
        float startYaw = Rotation.Yaw;
        double startTime = Time.Now;
        var lidDrag = dragLid ? new LidDrag(lid) : null;
        Vector3? start = null;
        using (var drag = new CabinDrag(this, pointer, DragPlane.CreateThrough(Transform.Position)))
        {
            while (pointer.IsDown)
            {
                var point = drag.FollowPointer();
                start ??= point;
                var offset = point - start.Value;
                Rotation.Yaw = startYaw - offset.X * TurnPerUnit;
                lidDrag?.Follow(offset.Y);
                yield return Wait.NextFrame;
                drag.MeasureRotationSpeed();
            }
        }
        float speed = MathF.Abs(cabinRotationVelocity);
        bool wasTap = Time.Now - startTime < MaxTapSeconds;
        if (lidDrag is not null) lid.LetGo(lidDrag.Velocity, speed, wasTap);
        else lid.CloseIfTooFast(speed);
        SwingCabin(cabinRotationVelocity);
    }

    /// <summary>Keeps the crane's cabin swinging, unless the player is dragging it.</summary>
    /// <param name="velocity">Initial rotation speed of the cabin, in degrees per second.</param>
    void SwingCabin(float velocity)
    {
        if (!IsCabinDragged) StartTurning(swing.SwingCabinCoroutine(velocity));
    }

    public void OnCabinBasePointerDown(PointerEvent pointer) => BeginDrag(pointer, DragCabinCoroutine(pointer, dragLid: false));

    public void OnArmPointerDown(PointerEvent pointer) => BeginDrag(pointer, DragArmCoroutine(pointer));

    IEnumerator<Wait> DragArmCoroutine(PointerEvent pointer)
    {
        arm.BeginDrag();
        using (var drag = new CabinDrag(this, pointer, DragPlane.CreateThrough(pointer.WorldPosition)))
        {
            while (pointer.IsDown)
            {
                var point = drag.FollowPointer();
                Rotation.Yaw = Rotation.GetYawToward(point);
                arm.Follow(point);
                yield return Wait.NextFrame;
                drag.MeasureRotationSpeed();
            }
        }
        lid.CloseIfTooFast(MathF.Abs(cabinRotationVelocity));
        SwingCabin(cabinRotationVelocity);
    }

    /// <summary>
    /// Turns the crane's cabin and raises or lowers its arm to follow the wrecking ball. Called in each frame while the player pulls the
    /// ball.
    /// </summary>
    /// <param name="point">Position of the pointer in world space.</param>
    /// <param name="lift">Vertical distance from the ball to the pointer, in units. Small distances do not move the arm.</param>
    public void FollowPull(Vector3 point, float lift)
    {
        const float ArmSpeedPerUnit = 50;
        Rotation.FollowPull(point);
        if (lift is < -.5f or > .25f) arm.Raise(lift * ArmSpeedPerUnit * Time.Delta);
    }

    /// <summary>Swings the crane's cabin back towards its default rotation when the player releases the wrecking ball.</summary>
    /// <param name="spring">Initial rotation speed, in degrees per second for each degree of deviation from the default rotation.</param>
    public void SwingBack(float spring) => SwingCabin(spring * Rotation.RotationToDefault);

    protected override void OnUpdate()
    {
        Operator?.SetAngularSpinSpeed(cabinRotationVelocity * .25f);
        if (IsCabinDragged)
        {
            Operator?.ResetNeckRotations();
            return;
        }
        if (Rotation.Yaw != Rotation.TargetYaw) Rotation.MoveToTarget(cabinRotationSmoothTime);
        else if (turning is not { IsRunning: true }) Rotation.Velocity = 0;
        if (Controller.IsPromptDue && Controller.wreckTower.IsStanding && Rotation.IsAtRest) prompts.Prompt();
    }
}
