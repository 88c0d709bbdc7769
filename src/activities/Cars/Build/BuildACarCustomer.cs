namespace Mobbi.Cars;

/// <summary>
/// Customer who waits for their dream car, and gets in when the car is finished. Meanwhile, the player can drag the customer around, for
/// example into the tree. If the car leaves without the customer, they run after it.
/// </summary>
public sealed class BuildACarCustomer : Customer
{
    /// <summary>Delay between the first customer's wave and the start of the sample car, in seconds.</summary>
    const float FirstInvitationDelay = 1.2f;

    /// <summary>Delay between a later customer's arrival and the start of the sample car, in seconds.</summary>
    const float InvitationDelay = 1.8f;

    /// <summary>Delay before a customer walks in, in seconds. Does not apply to the first customer.</summary>
    const float EntranceDelay = .75f;

    /// <summary>Minimum distance from the waiting spot at which the customer walks back to it, in units.</summary>
    const float walkDistance = .6f;

    /// <summary>
    /// Distance beyond the edge of the screen at which the customer respawns, in units. Also the height above the waiting spot from which
    /// the customer then drops.
    /// </summary>
    const float RespawnMargin = 3.5f;

    /// <summary>Maximum walk speed in the animator while the customer runs after the car.</summary>
    const float runMaxSpeed = 4.5f;

    /// <summary>Speed at which the customer runs after the car, in units per second.</summary>
    const float RunSpeed = 3.5f;

    /// <summary>Increase in the animator's walk speed per second while the customer starts to run.</summary>
    const float RunAcceleration = 5;

    static readonly HopStyle jump = new(Duration: .5f, Height: 3);

    public CarSelector.DriverType driverType;

    /// <summary>Point above the customer's head where the thought bubble starts.</summary>
    public Transform thoughtBubblePosition = null!;

    public BuildACarCarComponentBase carBaseDreamComponent = null!;
    public BuildACarCarComponentTop carTopDreamComponent = null!;

    /// <summary>Picture of the customer's dream car for the thought bubble.</summary>
    public Texture dreamCarSprite = null!;

    Transform customerWaitingPosition = null!;
    Transform characterRunOffDestination = null!;
    BuildACarController controller = null!;

    /// <summary>
    /// Whether the player can still build a car for the customer. True from the customer's arrival until they start to leave.
    /// </summary>
    public bool IsActive { get; private set; }

    public bool IsInCar => Seat is { } peg && peg == controller.DriveSnapPeg;

    public bool CanTalk => !IsDragged && !IsInAir;

    public void SetSceneSpecificPositions(Transform waiting, Transform runOff)
    {
        customerWaitingPosition = waiting;
        characterRunOffDestination = runOff;
    }

    public void AddSnapPeg(BaseSnapPeg peg) => draggableItem?.AddSnapPeg(peg);

    public override void HandleDragBegin(PointerEvent pointer)
    {
        if (!IsActive) return;
        controller.HideThoughtBubble();
        base.HandleDragBegin(pointer);
    }

    public override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (!IsDragged) return;
        base.HandleDragUpdate(position, rotation, pointer);
        controller.ResetTimeout();
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        base.HandleDragEnd(pointer);
        if (controller.HasCarLeft(this)) RunOff();
        else if (controller.IsBuildComplete) CelebrationSequence();
        else TurnToCamera();
    }

    public override void HandleTap(PointerEvent pointer)
    {
        if (!IsActive || !CanTalk || controller.IsBuildComplete) return;
        if (controller.ThoughtBubbleActive || !controller.IsDreamBuildPossible) IncidentalTapReaction();
        else if (CurrentWalkSpeed == 0) controller.RevealThoughtBubble();
    }

    public override void TurnToCamera()
    {
        if (!IsActive || !CanTalk) return;
        if (controller.IsBuildComplete)
        {
            StartTask(GetIntoCar);
            return;
        }
        float distance = Vector3.Distance(Transform.Position, customerWaitingPosition.Position);
        if (Seat is null && distance > walkDistance) ReturnToWaitingSpot();
        else TurnTo(MainCam, WaveAtCamera);
    }

    /// <summary>Makes the customer admire the sample car, and then look at the player in excitement.</summary>
    public void Impressed(Transform car)
    {
        SetTriggerBriefly("Impressed", resetAfter: .3f);
        Head.SetTemporaryObjectOfInterest(car, timeOut: 2, overrideCurrent: true);
        ShowExpression(HumanExpression.InLove, seconds: 2);
        After(2, () =>
        {
            ShowExpression(HumanExpression.Excited, seconds: 1.5f);
            Head.SetTemporaryObjectOfInterest(MainCam, timeOut: 1.5f, overrideCurrent: true);
        });
    }

    /// <summary>Makes the customer cheer and get into the finished car.</summary>
    public void CelebrationSequence()
    {
        if (IsDragged) return;
        StopTask();
        Motions.Stop();
        controller.HideThoughtBubble();
        if (!IsInAir)
        {
            ToIdle();
            Celebration();
        }
        StartTask(GetIntoCar);
    }

    /// <summary>Makes the customer run after the car that has left without them.</summary>
    public void RunOff()
    {
        if (IsDragged || IsInCar) return;
        StopPlaying();
        StartTask(RunAfterCar);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        controller = BuildACarController.Instance!;
        draggableItem?.AddSnapPegs(controller.customerSnapPegs);
        SetDraggingPlane(customerWaitingPosition.Position);
        if (controller.IsSceneStart) EnterAsFirstCustomer();
        else After(EntranceDelay, EnterScene);
    }

    protected override void OnUpdate()
    {
        bool isThinking = controller.ThoughtBubbleActive && controller.IsActiveCustomer(this);
        bool isBusy = CurrentWalkSpeed > 0 || !IsActive || controller.IsBuildComplete;
        if (isThinking && isBusy) controller.HideThoughtBubble();
        bool isStanding = CanTalk && Seat is null;
        if (IsActive && isStanding && IsOutsideScreen()) Respawn();
    }

    bool IsOutsideScreen()
    {
        float x = Transform.Position.X;
        return x < controller.ScreenLeftPosition.X - RespawnMargin || x > controller.ScreenRightPosition.X + RespawnMargin;
    }

    /// <summary>Places the first customer at the waiting spot, so that the scene is not empty when the player arrives.</summary>
    void EnterAsFirstCustomer()
    {
        IsActive = true;
        var position = customerWaitingPosition.Position;
        Transform.SetPose(position, Angle.LookRotation((MainCam.Position - position).With(y: 0)));
        WaveAtCamera();
        ResetNeckRotations();
        controller.IsSceneStart = false;
        After(FirstInvitationDelay, controller.InvitationPlayCarDriveBy);
    }

    /// <summary>Makes a later customer walk in from the left.</summary>
    void EnterScene()
    {
        IsActive = true;
        var target = customerWaitingPosition.Position;
        var start = target with { X = controller.ScreenLeftPosition.X };
        Transform.SetPose(start, Angle.LookRotation(target - start));
        controller.ResetTimeout();
        // The player may interrupt the walk with a drag, but the game has to continue in any case.
        Motions.GoTo(target, doAlways: HandleEntered);
    }

    void HandleEntered()
    {
        if (!IsActiveAndEnabled) return;
        TurnToCamera();
        if (controller.IsInvitationToPlayComplete) controller.IntroductionRevealBubbleAndUI();
        else After(InvitationDelay, controller.InvitationPlayCarDriveBy);
    }

    void ReturnToWaitingSpot()
    {
        controller.HideThoughtBubble();
        TurnTo(customerWaitingPosition, WalkToDestination);
    }

    void WalkToDestination()
    {
        controller.ResetTimeout();
        controller.HideThoughtBubble();
        Motions.GoTo(customerWaitingPosition.Position, TurnToCamera);
    }

    void Respawn()
    {
        Motions.Stop();
        Transform.Position = customerWaitingPosition.Position.Add(y: RespawnMargin);
        Drop();
    }

    /// <summary>Ends the customer's part in the game, so that the player can no longer drag them.</summary>
    void StopPlaying()
    {
        IsActive = false;
        draggableItem?.CancelDrag();
        draggableItem?.CanDrag = false;
    }

    IEnumerator<Wait> GetIntoCar(CharacterTask task)
    {
        controller.HideThoughtBubble();
        yield return Wait.Until(() => controller.HasCarLeft(this) || CanGetIntoCar());
        StopPlaying();
        Head.CanLookAround = false;
        ResetNeckRotations();
        if (!IsInCar && !controller.HasCarLeft(this))
        {
            yield return Wait.Until(IsIdle);
            controller.PlayAudio(BuildACarController.AudioId.Mobbi_transition, Transform);
            yield return task.HopOnto(controller.DriveSnapPeg!, jump);
            yield return Wait.Seconds(.4f);
        }
        if (IsInCar) DriveOff();
        else RunOff();
    }

    bool CanGetIntoCar() =>
        CanWalk() && !controller.IsCelebrating && controller.ActiveBaseCarComponent is { IsDragged: false };

    void DriveOff()
    {
        animator.SetBool("isDriving", true);
        Head.CanLookAround = true;
        WaveAtCamera();
        controller.ActiveBaseCarComponent.AliveOrNull()?.ExitScene(dragVelocity: 0);
    }

    IEnumerator<Wait> RunAfterCar(CharacterTask task)
    {
        // The customer may have been in the air when the car started to leave, and have landed in the seat.
        if (IsInCar)
        {
            DriveOff();
            yield break;
        }
        Head.CanLookAround = true;
        FreakOut();
        yield return Wait.NextFrame;
        if (Seat is not null)
        {
            controller.PlayAudio(BuildACarController.AudioId.Mobbi_transition, Transform);
            yield return task.HopTo(customerWaitingPosition, jump);
        }
        ShowExpression(HumanExpression.Surprised, seconds: 1.5f);
        yield return Wait.For(TurnToExit());
        yield return Wait.Until(IsIdle);
        ShowExpression(HumanExpression.Singing, seconds: 1.5f);
        Head.SetTemporaryObjectOfInterest(MainCam, timeOut: 2, overrideCurrent: true);
        yield return Wait.For(RunOffScreen());
        Object.Destroy();
    }

    IEnumerator<Wait> TurnToExit()
    {
        var startRotation = Transform.Rotation;
        var exitRotation = Angle.LookRotation((characterRunOffDestination.Position - Transform.Position).With(y: 0));
        yield return Over(.3f, progress =>
        {
            ResetNeckRotations();
            Transform.Rotation = Blend.Lerp(startRotation, exitRotation, progress);
        });
    }

    IEnumerator<Wait> RunOffScreen()
    {
        const float StartSpeed = 2;
        const float OffscreenMargin = 1.5f;
        CurrentWalkSpeed = StartSpeed;
        while (Transform.Position.X < controller.ScreenRightPosition.X + OffscreenMargin)
        {
            CurrentWalkSpeed = MathF.Min(CurrentWalkSpeed + RunAcceleration * Time.Delta, runMaxSpeed);
            Transform.Position += Transform.Forward * RunSpeed * Time.Delta;
            yield return Wait.NextFrame;
        }
    }
}
