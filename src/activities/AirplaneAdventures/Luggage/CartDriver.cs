namespace Mobbi.AirplaneAdventures;

/// <summary>Driver of the luggage truck. If the player drags him out of his seat, he runs back and jumps in again.</summary>
public sealed class CartDriver : Human
{
    const int dizzyCountTrigger = 5;

    public LoadsOfLuggageController game = null!;
    public Transform lookForwardSpot = null!;
    public LuggageTruck luggageTruck = null!;
    public BaseSnapPeg truckSnapPeg = null!;

    /// <summary>Z coordinate at which the driver is dragged, and runs back to the truck.</summary>
    public float dragOffset = -3;

    public string celebrateAudioID = "MVO_Celebrate";
    public string celebrateLongAudioID = "Celebrate_Long_Generic";
    public string helloAudioID = "Hello_Generic";

    Coroutine? runToTruck;
    bool isInteractable;
    bool isLeaving;
    int dizzyCount;
    float previousVelocityDirection;

    public bool IsInTruck => Seat is not null && !isDragged;

    bool IsCelebrating => animator.IsInState("Celebrate") || animator.IsInState("Happy");

    // Horizontal distance to the seat in the truck, in units. Negative if the seat is to the left of the driver.
    float SeatOffsetX => truckSnapPeg.Transform.Position.X - Transform.Position.X;

    public override bool CanBeDragged => isInteractable;

    protected override void OnStarted()
    {
        base.OnStarted();
        SitOn(truckSnapPeg);
    }

    public void DriveOnWave()
    {
        if (!IsInTruck || game.IsLevelComplete) return;
        isInteractable = true;
        isLeaving = false;
        SittingWave();
        game.PlayVO(helloAudioID);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (isInteractable && IsInTruck && !IsWaving() && !IsCelebrating) SittingWave();
    }

    void SittingWave()
    {
        ExpressionChange(HumanExpression.Excited, seconds: 3);
        animator.SetBool("WaveLoop", true);
        CallAfter(2, () => animator.SetBool("WaveLoop", false));
        this.LookAt(game.MainCam.Transform, seconds: 5);
    }

    public void Cheer()
    {
        if (!IsInTruck) return;
        PlayReaction("Cheer", HumanExpression.Singing, seconds: 1);
        game.PlayVO(celebrateAudioID);
    }

    /// <summary>Makes the driver celebrate a completed level and then drive off. Has no effect unless he is in the truck.</summary>
    public void Celebrate()
    {
        if (!IsInTruck) return;
        isInteractable = false;
        CallAfter(1.8f, DriveOff);
        PlayReaction("Celebrate", HumanExpression.Laughing2, seconds: 2);
        game.PlayAudio(LoadsOfLuggageController.AudioId.Round_Complete);
        game.PlayVO(celebrateLongAudioID);
    }

    void DriveOff()
    {
        isInteractable = false;
        isLeaving = true;
        this.LookAt(lookForwardSpot, seconds: 3);
        luggageTruck.CallLuggageTruckDriveOffPosition();
    }

    void PlayReaction(string trigger, Vector3 expression, float seconds)
    {
        ExpressionChange(expression, seconds);
        SetTriggerBriefly(trigger, resetAfter: .15f);
        this.LookAt(game.MainCam.Transform, seconds: 5);
    }

    /// <summary>Counts the truck's changes of direction, and makes the driver dizzy after several of them.</summary>
    /// <param name="velocity">Horizontal movement of the truck. Only the sign matters.</param>
    public void DizzyCalculator(float velocity)
    {
        float direction = velocity >= 0 ? 1 : -1;
        if (direction != previousVelocityDirection) dizzyCount++;
        previousVelocityDirection = direction;
        if (!IsInTruck || dizzyCount < dizzyCountTrigger) return;
        dizzyCount = 0;
        PlayReaction("Dizzy", HumanExpression.Screaming, seconds: 2);
        this.LookAt(lookForwardSpot, seconds: 2.5f);
    }

    public void EndCartDragging()
    {
        dizzyCount = 0;
        previousVelocityDirection = 0;
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => runToTruck?.Stop();

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => luggageTruck.SetHasDriver(false);

    public override void DragEnd(PointerEvent eventData)
    {
        IsDragged = false;
        if (isInAir) Drop();
        runToTruck = RunCoroutine(RunToTruck());
    }

    IEnumerator<Wait> RunToTruck()
    {
        const float ArrivalSeconds = .5f;
        do yield return Wait.NextFrame;
        while (isInAir);

        var heading = GetHeadingToTruck();
        var startRotation = Transform.Rotation;
        ExpressionChange(HumanExpression.Screaming, seconds: .5f);
        TriggerJump();
        yield return Wait.Seconds(.4f);
        yield return TurnFrom(startRotation, heading);

        float secondsAtTruck = 0, turnSpeed = 0;
        while (secondsAtTruck < ArrivalSeconds)
        {
            RunTowardsSeat(ref turnSpeed);
            bool isAtTruck = MathF.Abs(SeatOffsetX) <= 1;
            secondsAtTruck = isAtTruck ? secondsAtTruck + Time.Delta : 0;
            yield return Wait.NextFrame;
        }

        CurrentWalkSpeed = 0;
        TriggerJump();
        yield return JumpOntoSeat();
        SitOn(truckSnapPeg);
        if (game.IsLevelComplete) DriveOff();
    }

    Quaternion GetHeadingToTruck()
    {
        var toSeat = (truckSnapPeg.Transform.Position - Transform.Position) with { Y = 0 };
        Vector3 side = new(toSeat.X >= 0 ? 1 : -1, 0, 0);
        return Angle.LookRotation(side + toSeat.Normalized());
    }

    Wait TurnFrom(Quaternion start, Quaternion target) => Over(.3f, t =>
    {
        Transform.Rotation = Blend.Lerp(start, target, t);
        ResetNeckRotations();
    });

    // Moves the running driver by one frame.
    void RunTowardsSeat(ref float turnSpeed)
    {
        const float RunAcceleration = 5;
        const float RunSpeedFactor = 1.1f;
        CurrentWalkSpeed = MathF.Min(currentWalkSpeed + RunAcceleration * Time.Delta, walkMaxSpeed);
        var movement = Transform.Forward * (currentWalkSpeed * RunSpeedFactor * Time.Delta);
        Transform.Position = (Transform.Position + movement) with { Z = dragOffset };
        Transform.Rotation =
            GeometryClasses.SmoothDampRotation(Transform.Rotation, GetSideRotation(SeatOffsetX), ref turnSpeed, smoothTime: .05f);
    }

    Wait JumpOntoSeat()
    {
        var seat = truckSnapPeg.Transform;
        var start = Transform.Position;
        var startRotation = Transform.Rotation;
        return Over(.6f, t =>
        {
            var position = Vector3.Lerp(start, seat.Position, t).Add(y: 1.3f * TransformMath.GetHalfSine(t));
            Transform.SetPose(position, Blend.Lerp(startRotation, seat.Rotation, t));
            ResetNeckRotations();
        });
    }

    void TriggerJump() => SetTriggerBriefly("Jump", resetAfter: .15f);

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg) => luggageTruck.SetHasDriver(true);

    public override void SetSitPoseActive(bool isSitting) => animator.SetBool("isDriving", isSitting);

    public override void SetRodeoSpeed(float mountedAnimalWalkSpeed) { }

    public override void TurnToCamera()
    {
        if (Seat is null) base.TurnToCamera();
    }

    public override bool CanLookAround() =>
        !isLeaving && !IsWaving() && CanWalk() && currentWalkSpeed <= 0 && !animator.IsInState(jumpHash);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragOffset));
}
