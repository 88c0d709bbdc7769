namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for the crane with the wrecking ball. The player can turn its cabin and raise its arm. A released cabin keeps swinging, and
/// then returns to its default rotation. If the player is inactive while a tower is standing, the crane shows a hint: it wiggles, or makes
/// the ball bounce.
/// </summary>
public sealed class WreckingCrane : Component
{
    /// <summary>Maximum elevation of the crane's arm above the horizontal, in degrees.</summary>
    const float ArmMaxAngle = 30;

    /// <summary>Minimum elevation of the crane's arm, in degrees. Negative values are below the horizontal.</summary>
    const float ArmMinAngle = -20;

    /// <summary>Rotation of the crane's cabin or its lid for each unit of a drag, in degrees.</summary>
    const float TurnPerUnit = 35;

    /// <summary>Maximum vertical drag distance that moves the lid of the crane's cabin, in units.</summary>
    const float MaxLidDrag = 2.5457144f;

    /// <summary>Maximum rotation speed of the crane's released cabin, in degrees per second.</summary>
    const float MaxSwingSpeed = 270;

    /// <summary>Rotation speed above which the crane's released cabin keeps swinging, wherever it points, in degrees per second.</summary>
    const float FastSwingSpeed = 40;

    /// <summary>
    /// Rotation speed above which the crane's released cabin keeps swinging until it is near its default rotation, in degrees per second.
    /// </summary>
    const float SlowSwingSpeed = 25;

    /// <summary>Angle of the crane's cabin beyond which a pull on the ball turns the cabin only a fifth as far, in degrees.</summary>
    const float FullPullAngle = 25;

    public Transform cabinTransform = null!;
    public Transform armTransform = null!;
    public WreckingCraneCabin lid = null!;
    public WreckingBall wreckingBall = null!;
    public float cabinAngularFriction = 45;
    public float armMovementStepInAngles = 4;
    public string armClickClip = "ratchet_click_small";
    public string promptClip = "mobbi_prompt";

    /// <summary>Coroutine of the crane's current swing, drag or hint. Each new coroutine stops the previous one.</summary>
    Coroutine? turning;

    /// <summary>Yaw of the crane's cabin at the start of the scene, in degrees.</summary>
    float cabinDefaultYaw;

    /// <summary>Yaw to which the crane's cabin returns smoothly, in degrees.</summary>
    float cabinTargetYaw;

    PointerEvent? cabinEventData;
    float cabinRotationVelocity;
    float cabinRotationSmoothTime = 1;

    /// <summary>Current elevation of the crane's arm, in degrees.</summary>
    float elevation;

    /// <summary>Number of the crane's last hint: 0 makes the ball bounce, and 1 to 3 make the cabin wiggle.</summary>
    int lastPromptRoll;

    public bool IsCabinDragged { get; private set; }

    /// <summary>Whether the player is dragging the crane or its wrecking ball.</summary>
    public bool IsInUse => IsCabinDragged || wreckingBall.IsPulled;

    /// <summary>Builder in the crane's cabin, or null.</summary>
    public KeepOnWrecker? Operator { get; set; }

    /// <summary>Current yaw of the crane's cabin, in degrees.</summary>
    float CabinYaw
    {
        get;
        set
        {
            field = value;
            cabinTransform.EulerAngles = new(0, value, 0);
        }
    }

    /// <summary>Rotation that returns the crane's cabin to its default yaw, in degrees.</summary>
    float RotationToDefault => Angle.Difference(CabinYaw, cabinDefaultYaw);

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    public void OnCabinPointerDown(PointerEvent pointer) => BeginDrag(pointer, DragCabinCoroutine(pointer, dragLid: true));

    public void OnCabinBasePointerDown(PointerEvent pointer) => BeginDrag(pointer, DragCabinCoroutine(pointer, dragLid: false));

    public void OnArmPointerDown(PointerEvent pointer) => BeginDrag(pointer, DragArmCoroutine(pointer));

    /// <summary>
    /// Turns the crane's cabin and raises or lowers its arm to follow the wrecking ball. Called in each frame while the player pulls the
    /// ball.
    /// </summary>
    /// <param name="point">Position of the pointer in world space. The further it is to the side, the less the cabin turns with it.</param>
    /// <param name="lift">Vertical distance from the ball to the pointer, in units. Small distances do not move the arm.</param>
    public void FollowPull(Vector3 point, float lift)
    {
        const float ArmSpeedPerUnit = 50;
        float rotation = Angle.Difference(cabinDefaultYaw, GetYawToward(point));
        float resistance = .8f * MathF.Min(MathF.Abs(rotation) / FullPullAngle, 1);
        cabinTargetYaw = cabinDefaultYaw + rotation * (1 - resistance);
        if (lift is < -.5f or > .25f) SetArmElevation(elevation + lift * ArmSpeedPerUnit * Time.Delta);
    }

    /// <summary>Makes the crane's cabin swing back towards its default rotation when the player releases the wrecking ball.</summary>
    /// <param name="spring">Initial speed of the swing for each degree of deviation from the default rotation, in degrees per
    /// second.</param>
    public void SwingBack(float spring) => SwingCabin(spring * RotationToDefault);

    protected override void OnStarted()
    {
        cabinDefaultYaw = cabinTransform.EulerAngles.Y;
        cabinTargetYaw = cabinDefaultYaw;
        CabinYaw = cabinDefaultYaw;
    }

    protected override void OnUpdate()
    {
        Operator?.SetAngularSpinSpeed(cabinRotationVelocity * .25f);
        if (IsCabinDragged)
        {
            Operator?.ResetNeckRotations();
            return;
        }
        TurnTowardTarget();
        bool isPlayerAway = Time.Now - Controller.LastPromptTime > KeepOnWreckingActivityController.PromptTimeOut;
        if (isPlayerAway && Controller.wreckTower.IsStanding && IsAtRest()) Prompt();
    }

    void TurnTowardTarget()
    {
        if (CabinYaw != cabinTargetYaw)
            CabinYaw = Smooth.DampAngle(CabinYaw, cabinTargetYaw, ref cabinRotationVelocity, cabinRotationSmoothTime);
        else if (turning is not { IsRunning: true }) cabinRotationVelocity = 0;
    }

    /// <summary>Whether the crane's cabin stands still near its default rotation.</summary>
    bool IsAtRest()
    {
        const float MaxSpeed = .01f;
        const float MaxDeviation = 5;
        return MathF.Abs(cabinRotationVelocity) < MaxSpeed && MathF.Abs(RotationToDefault) < MaxDeviation;
    }

    /// <summary>Starts a drag of the crane, unless another pointer is already dragging it.</summary>
    void BeginDrag(PointerEvent pointer, IEnumerator<Wait> drag)
    {
        if (cabinEventData is { IsDown: true }) return;
        cabinEventData = pointer;
        Sound.Play(armClickClip, armTransform);
        Restart(ref turning, drag);
    }

    /// <summary>Makes the crane's cabin keep swinging, unless the player is dragging it.</summary>
    /// <param name="velocity">Initial rotation speed of the cabin, in degrees per second.</param>
    void SwingCabin(float velocity)
    {
        if (!IsCabinDragged) Restart(ref turning, SwingCabinCoroutine(Math.Clamp(velocity, -MaxSwingSpeed, MaxSwingSpeed)));
    }

    /// <summary>Returns the yaw at which the crane's cabin faces a point, in degrees.</summary>
    float GetYawToward(Vector3 point) => Angle.LookRotation((point - cabinTransform.Position).With(y: 0)).ToEuler().Y;

    void SetArmElevation(float degrees)
    {
        elevation = Math.Clamp(degrees, ArmMinAngle, ArmMaxAngle);
        armTransform.LocalEulerAngles = new(-elevation, 0, 0);
    }

    IEnumerator<Wait> SwingCabinCoroutine(float velocity)
    {
        try
        {
            while (!wreckingBall.IsPulled && IsStillSwinging(velocity))
            {
                float yaw = (CabinYaw + velocity * Time.Delta).Wrapped(360);
                cabinTargetYaw = yaw;
                CabinYaw = yaw;
                // The cabin only slows down while it faces the camera.
                if (MathF.Abs(velocity) > FastSwingSpeed && cabinTransform.Forward.Z < 0)
                    velocity = velocity.MoveToward(0, cabinAngularFriction * Time.Delta);
                cabinRotationVelocity = velocity;
                yield return Wait.NextFrame;
            }
        }
        finally { cabinTargetYaw = cabinDefaultYaw; }
    }

    bool IsStillSwinging(float velocity)
    {
        float speed = MathF.Abs(velocity);
        bool isTurnedAway = MathF.Abs(RotationToDefault) > 15;
        return speed > FastSwingSpeed || speed > SlowSwingSpeed && isTurnedAway;
    }

    IEnumerator<Wait> DragCabinCoroutine(PointerEvent pointer, bool dragLid)
    {
        float startYaw = CabinYaw;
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
                CabinYaw = startYaw - offset.X * TurnPerUnit;
                lidDrag?.Follow(offset.Y);
                yield return Wait.NextFrame;
                drag.MeasureRotationSpeed();
            }
        }
        float speed = MathF.Abs(cabinRotationVelocity);
        if (lidDrag is not null) lid.LetGo(lidDrag.Velocity, speed, wasTap: Time.Now - startTime < .3);
        else lid.CloseIfTooFast(speed);
        SwingCabin(cabinRotationVelocity);
    }

    IEnumerator<Wait> DragArmCoroutine(PointerEvent pointer)
    {
        const double MinClickInterval = .05;
        float clickElevation = elevation;
        double clickTime = 0;
        using (var drag = new CabinDrag(this, pointer, DragPlane.CreateThrough(pointer.WorldPosition)))
        {
            while (pointer.IsDown)
            {
                var point = drag.FollowPointer();
                CabinYaw = GetYawToward(point);
                float pointerElevation = -GeometryClasses.SignedAngle(Angle.LookRotation(point - armTransform.Position).ToEuler().X);
                SetArmElevation((pointerElevation / armMovementStepInAngles).Rounded() * armMovementStepInAngles);
                ClickOnNewStep();
                yield return Wait.NextFrame;
                drag.MeasureRotationSpeed();
            }
        }
        lid.CloseIfTooFast(MathF.Abs(cabinRotationVelocity));
        SwingCabin(cabinRotationVelocity);

        void ClickOnNewStep()
        {
            if (elevation == clickElevation || Time.Now - clickTime <= MinClickInterval) return;
            Sound.Play(armClickClip, armTransform);
            clickElevation = elevation;
            clickTime = Time.Now;
        }
    }

    /// <summary>Makes the crane show a random hint, which differs from the previous one.</summary>
    void Prompt()
    {
        const int PromptVariants = 4;
        Controller.LastPromptTime = Time.Now;
        lastPromptRoll = (lastPromptRoll + GameRandom.Range(1, PromptVariants)) % PromptVariants;
        if (lastPromptRoll == 0) BallBouncePrompt();
        else Restart(ref turning, CranePivotPromptCoroutine());
    }

    void BallBouncePrompt()
    {
        wreckingBall.Bounce();
        InvitePlayer();
    }

    void InvitePlayer()
    {
        Sound.Play(promptClip, armTransform);
        Operator?.WaveAt(Camera.GetCameraOf(this).Transform);
    }

    /// <summary>Coroutine that wiggles the crane's cabin a few times, as a hint.</summary>
    IEnumerator<Wait> CranePivotPromptCoroutine()
    {
        try
        {
            for (int i = 0; i < 5; i++)
            {
                cabinRotationSmoothTime = .2f + .025f * i;
                if (i == 1) InvitePlayer();
                int direction = i % 2 == 0 ? 1 : -1;
                cabinTargetYaw = cabinDefaultYaw + direction * (20 + 1.5f * i);
                yield return Wait.Seconds(.2f + .05f * i);
            }
        }
        finally
        {
            cabinTargetYaw = cabinDefaultYaw;
            cabinRotationSmoothTime = 1;
        }
    }

    /// <summary>Drag that turns the crane's cabin. The crane counts as dragged until this object is disposed.</summary>
    sealed class CabinDrag : IDisposable
    {
        readonly WreckingCrane crane;
        readonly PointerEvent pointer;
        readonly Plane plane;
        readonly SpinTracker spin;
        Vector3 point;

        public CabinDrag(WreckingCrane crane, PointerEvent pointer, Plane plane)
        {
            this.crane = crane;
            this.pointer = pointer;
            this.plane = plane;
            point = plane.GetPointUnder(pointer, Camera.GetCameraOf(crane)) ?? crane.Transform.Position;
            spin = new(crane.cabinTransform, point.X);
            crane.cabinRotationVelocity = 0;
            crane.IsCabinDragged = true;
        }

        /// <summary>Returns the position of the pointer in the drag plane.</summary>
        public Vector3 FollowPointer()
        {
            Controller.LastPromptTime = Time.Now;
            point = plane.GetPointUnder(pointer, Camera.GetCameraOf(crane)) ?? point;
            return point;
        }

        public void MeasureRotationSpeed() => crane.cabinRotationVelocity = spin.Measure(point.X);

        public void Dispose() => crane.IsCabinDragged = false;
    }

    /// <summary>Drag that raises or lowers the lid of the crane's cabin.</summary>
    sealed class LidDrag(WreckingCraneCabin lid)
    {
        readonly float startAngle = lid.LidAngle;

        /// <summary>Smoothed rotation speed of the lid, in degrees per second.</summary>
        public float Velocity { get; private set; }

        /// <summary>Moves the lid with the pointer. Called in each frame.</summary>
        /// <param name="height">Vertical distance of the pointer from the start of the drag, in units.</param>
        public void Follow(float height)
        {
            const float SmoothTime = .05f;
            float previousAngle = lid.LidAngle;
            lid.HoldLidAt(startAngle + Math.Clamp(height, -MaxLidDrag, MaxLidDrag) * TurnPerUnit);
            float currentVelocity = (lid.LidAngle - previousAngle) / Time.FrameSeconds;
            Velocity = Blend.Lerp(Velocity, currentVelocity, Time.FrameSeconds / SmoothTime);
        }
    }
}
