namespace Mobbi.ConstructionSite;

/// <summary>
/// The crane with the ball. Its cabin turns with a finger, whirls on when it is let go and settles home; its arm tilts in clicks. Left
/// alone before a standing tower it wiggles, or bounces the ball.
/// </summary>
public sealed class WreckingCrane : Component
{
    /// <summary>Elevations of the arm, in degrees.⧉2</summary>
    const float ArmMaxAngle = 30;
    const float ArmMinAngle = -20;

    /// <summary>Degrees for each unit that a finger goes, how far it may go up and down, and degrees a second at most.⧉3</summary>
    const float TurnPerUnit = 35;
    const float MaxLidDrag = 2.5457144f;
    const float MaxSwingSpeed = 270;

    public Transform cabinTransform = null!;
    public Transform armTransform = null!;
    public WreckingCraneCabin lid = null!;
    public WreckingBall wreckingBall = null!;
    public float cabinAngularFriction = 45;
    public float armMovementStepInAngles = 4;
    public string armClickClip = "ratchet_click_small";
    public string promptClip = "mobbi_prompt";

    // A swing, a drag or a wiggle: each ends the one before.
    Coroutine? turning;
    PointerEvent? cabinEventData;
    float cabinRotationVelocity;
    float cabinRotationSmoothTime = 1;
    float elevation;
    int lastPromptRoll;

    public bool IsCabinDragged { get; private set; }

    /// <summary>Somebody plays with it or with its ball.</summary>
    public bool IsInUse => IsCabinDragged || wreckingBall.IsPulled;

    public KeepOnWrecker? Operator { get; set; }

    /// <summary>Where the cabin looks now, where it settles, and where it is at home: degrees about y.</summary>
    public float CabinYaw
    {
        get;
        private set
        {
            field = value;
            cabinTransform.Angles = new(0, value, 0);
        }
    }

    /// <inheritdoc cref="CabinYaw"/>
    public float CabinTargetYaw { get; set; }

    /// <inheritdoc cref="CabinYaw"/>
    public float CabinDefaultYaw { get; private set; }

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    public void OnCabinPointerDown(PointerEvent pointer) => Take(pointer, DragCabinCoroutine(pointer, dragLid: true));

    public void OnCabinBasePointerDown(PointerEvent pointer) => Take(pointer, DragCabinCoroutine(pointer, dragLid: false));

    public void OnArmPointerDown(PointerEvent pointer) => Take(pointer, DragArmCoroutine(pointer));

    public void SwingCabin(float velocity)
    {
        if (!IsCabinDragged) Begin(SwingCabinCoroutine(Math.Clamp(velocity, -MaxSwingSpeed, MaxSwingSpeed)));
    }

    public void PullArm(float angularForce) => Tilt(elevation + angularForce * Time.Delta);

    /// <summary>The yaw at which the cabin would face a point.</summary>
    public float YawToward(Vector3 point) => Angle.LookRotation((point - cabinTransform.Position).With(y: 0)).ToEuler().Y;

    protected override void OnStarted() => CabinYaw = CabinTargetYaw = CabinDefaultYaw = cabinTransform.Angles.Y;

    protected override void OnUpdate()
    {
        Operator?.SetAngularSpinSpeed(cabinRotationVelocity * .25f);
        if (IsCabinDragged)
        {
            Operator?.ResetNeckRotations();
            return;
        }
        if (CabinYaw != CabinTargetYaw)
            CabinYaw = Smooth.DampAngle(CabinYaw, CabinTargetYaw, ref cabinRotationVelocity, cabinRotationSmoothTime);
        else if (turning is not { IsRunning: true }) cabinRotationVelocity = 0;
        if (Time.Now - Site.LastPromptTime > KeepOnWreckingActivityController.PromptTimeOut && Site.wreckTower.IsStanding
            && MathF.Abs(cabinRotationVelocity) < .01f && MathF.Abs(Angle.Difference(CabinYaw, CabinDefaultYaw)) < 5) Prompt();
    }

    void Begin(IEnumerator<Wait> steps)
    {
        Restart(ref turning, steps);
    }

    void Take(PointerEvent pointer, IEnumerator<Wait> drag)
    {
        if (cabinEventData is { IsDown: true }) return;
        cabinEventData = pointer;
        Sound.Play(armClickClip, armTransform);
        Begin(drag);
    }

    void Tilt(float degrees)
    {
        elevation = Math.Clamp(degrees, ArmMinAngle, ArmMaxAngle);
        armTransform.LocalAngles = new(-elevation, 0, 0);
    }

    IEnumerator<Wait> SwingCabinCoroutine(float velocity)
    {
        try
        {
            // It whirls freely while it faces away, and brakes while it faces the viewer.
            while (!wreckingBall.IsPulled && (MathF.Abs(velocity) > 40
                || MathF.Abs(velocity) > 25 && MathF.Abs(Angle.Difference(CabinYaw, CabinDefaultYaw)) > 15))
            {
                CabinYaw = CabinTargetYaw = (CabinYaw + velocity * Time.Delta).Wrapped(360);
                if (MathF.Abs(velocity) > 40 && cabinTransform.Forward.Z < 0)
                    velocity = velocity.MoveToward(0, cabinAngularFriction * Time.Delta);
                cabinRotationVelocity = velocity;
                yield return Wait.Frame;
            }
        }
        finally { CabinTargetYaw = CabinDefaultYaw; }
    }

    /// <summary>Where the finger is in each frame of a drag. The cabin swings on afterwards.</summary>
    IEnumerable<Vector3> Follow(PointerEvent pointer, Plane plane)
    {
        var point = plane.PointUnder(pointer, Camera.For(this)) ?? Transform.Position;
        var meter = new SpinTracker(cabinTransform, point.X);
        cabinRotationVelocity = 0;
        IsCabinDragged = true;
        try
        {
            while (pointer.IsDown)
            {
                Site.LastPromptTime = Time.Now;
                yield return point = plane.PointUnder(pointer, Camera.For(this)) ?? point;
                cabinRotationVelocity = meter.Measure(point.X);
            }
        }
        finally { IsCabinDragged = false; }
    }

    IEnumerator<Wait> DragCabinCoroutine(PointerEvent pointer, bool dragLid)
    {
        float yaw = CabinYaw;
        float lidAngle = lid.LidAngle;
        double begun = Time.Now;
        float lidVelocity = 0;
        Vector3? start = null;
        foreach (var point in Follow(pointer, DragPlane.Through(Transform.Position)))
        {
            var offset = point - (start ??= point);
            CabinYaw = yaw - offset.X * TurnPerUnit;
            if (dragLid)
            {
                float before = lid.LidAngle;
                lid.HoldLidAt(lidAngle + Math.Clamp(offset.Y, -MaxLidDrag, MaxLidDrag) * TurnPerUnit);
                lidVelocity = Blend.Lerp(lidVelocity, (lid.LidAngle - before) / Time.Step, Time.Step / .05f);
            }
            yield return Wait.Frame;
        }
        float speed = MathF.Abs(cabinRotationVelocity);
        if (dragLid) lid.LetGo(lidVelocity, speed, wasBrief: Time.Now - begun < .3);
        else if (speed > 100) lid.CloseCabin(0);
        SwingCabin(cabinRotationVelocity);
    }

    IEnumerator<Wait> DragArmCoroutine(PointerEvent pointer)
    {
        float clickedAt = elevation;
        double clickTime = 0d;
        foreach (var point in Follow(pointer, DragPlane.Through(pointer.WorldPosition)))
        {
            CabinYaw = YawToward(point);
            float rise = -GeometryClasses.SignedAngle(Angle.LookRotation(point - armTransform.Position).ToEuler().X);
            Tilt((rise / armMovementStepInAngles).Rounded() * armMovementStepInAngles);
            if (elevation != clickedAt && Time.Now - clickTime > .05)
            {
                Sound.Play(armClickClip, armTransform);
                clickedAt = elevation;
                clickTime = Time.Now;
            }
            yield return Wait.Frame;
        }
        if (MathF.Abs(cabinRotationVelocity) > 100) lid.CloseCabin(0);
        SwingCabin(cabinRotationVelocity);
    }

    void Prompt()
    {
        Site.LastPromptTime = Time.Now;
        lastPromptRoll = (lastPromptRoll + Chance.Range(1, 4)) % 4;
        if (lastPromptRoll == 0) BallBouncePrompt();
        else Begin(CranePivotPromptCoroutine());
    }

    void BallBouncePrompt()
    {
        wreckingBall.Bounce();
        InvitePlayer();
    }

    void InvitePlayer()
    {
        Sound.Play(promptClip, armTransform);
        Operator?.WaveAt(Camera.For(this).Transform);
    }

    IEnumerator<Wait> CranePivotPromptCoroutine()
    {
        try
        {
            for (int i = 0; i < 5; i++)
            {
                cabinRotationSmoothTime = .2f + .025f * i;
                if (i == 1) InvitePlayer();
                CabinTargetYaw = CabinDefaultYaw + (i % 2 == 0 ? 1 : -1) * (20 + 1.5f * i);
                yield return Wait.Seconds(.2f + .05f * i);
            }
        }
        finally
        {
            CabinTargetYaw = CabinDefaultYaw;
            cabinRotationSmoothTime = 1;
        }
    }
}
