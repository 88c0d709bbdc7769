namespace Mobbi.Cars;

/// <summary>
/// Waits for the car of its dreams, may be carried into a tree meanwhile, and gets into the car when that is finished. It runs after one
/// that leaves without it.
/// </summary>
public sealed class BuildACarCustomer : Customer
{
    /// <summary>Further away than this it walks back to its place, and so far outside the picture it falls out of the sky.⧉2</summary>
    const float walkDistance = .6f;
    const float RespawnMargin = 3.5f;

    /// <summary>How fast its legs go at most when it runs, and how fast it gets on.⧉2</summary>
    const float runMaxSpeed = 4.5f;
    const float RunSpeed = 3.5f;

    static readonly HopStyle jump = new(Duration: .5f, Height: 3);

    public CarSelector.DriverType driverType;

    /// <summary>Above its head.</summary>
    public Transform thoughtBubblePosition = null!;

    public BuildACarCarComponentBase carBaseDreamComponent = null!;
    public BuildACarCarComponentTop carTopDreamComponent = null!;
    public Texture dreamCarSprite = null!;

    Transform customerWaitingPosition = null!;
    Transform characterRunOffDestination = null!;
    BuildACarController controller = null!;

    /// <summary>It takes part in the game: not yet while it is on its way, and no longer once it leaves.</summary>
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
        if (controller.IsBuildComplete) Do(GetIntoCar);
        else if (Seat is null && Vector3.Distance(Transform.Position, customerWaitingPosition.Position) > walkDistance)
        {
            controller.HideThoughtBubble();
            TurnTo(customerWaitingPosition, WalkToDestination);
        }
        else TurnTo(MainCam, WaveAtCamera);
    }

    /// <summary>Looks after a car that drives by, and dreams.</summary>
    public void Impressed(Transform car)
    {
        Trigger("Impressed", .3f);
        Head.SetTemporaryObjectOfInterest(car, 2, overrideCurrent: true);
        humanFace.PushExpression(HumanExpression.InLove, 2, overwriteAllPrevious: true);
        After(2, () =>
        {
            humanFace.PushExpression(HumanExpression.Excited, 1.5f, overwriteAllPrevious: true);
            Head.SetTemporaryObjectOfInterest(MainCam, 1.5f, overrideCurrent: true);
        });
    }

    /// <summary>The car is finished.</summary>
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
        Do(GetIntoCar);
    }

    /// <summary>The car leaves without it.</summary>
    public void RunOff()
    {
        if (IsDragged || IsInCar) return;
        GiveUp();
        Do(RunAfterCar);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        controller = BuildACarController.Instance!;
        draggableItem?.AddSnapPegs(controller.customerSnapPegs);
        SetDraggingPlane(customerWaitingPosition.Position);
        if (!controller.IsSceneStart)
        {
            After(.75f, EnterScene);
            return;
        }
        IsActive = true;
        Transform.SetPose(customerWaitingPosition.Position,
            Angle.LookRotation((MainCam.Position - customerWaitingPosition.Position).With(y: 0)));
        WaveAtCamera();
        ResetNeckRotations();
        controller.IsSceneStart = false;
        After(1.2f, controller.InvitationPlayCarDriveBy);
    }

    protected override void OnUpdate()
    {
        if (controller.ThoughtBubbleActive && controller.IsCustomer(this)
            && (CurrentWalkSpeed > 0 || !IsActive || controller.IsBuildComplete))
            controller.HideThoughtBubble();
        if (!IsActive || !CanTalk || Seat is not null) return;
        float x = Transform.Position.X;
        if (x < controller.ScreenLeftPosition.X - RespawnMargin || x > controller.ScreenRightPosition.X + RespawnMargin) Respawn();
    }

    void EnterScene()
    {
        IsActive = true;
        var target = customerWaitingPosition.Position;
        var start = target with { X = controller.ScreenLeftPosition.X };
        Transform.SetPose(start, Angle.LookRotation(target - start));
        controller.ResetTimeout();
        // A finger may cut the walk short, and play goes on all the same.
        Motions.GoTo(target, doAlways: () =>
        {
            if (!IsActiveAndEnabled) return;
            TurnToCamera();
            if (controller.IsInvitationToPlayComplete) controller.IntroductionRevealBubbleAndUI();
            else After(1.8f, controller.InvitationPlayCarDriveBy);
        });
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

    // From now on nobody can carry it.
    void GiveUp()
    {
        IsActive = false;
        draggableItem?.CancelDrag();
        draggableItem?.CanDrag = false;
    }

    IEnumerator<Wait> GetIntoCar(CharacterTask task)
    {
        controller.HideThoughtBubble();
        yield return Wait.Until(() => controller.HasCarLeft(this)
            || CanWalk() && !controller.IsCelebrating && controller.ActiveBaseCarComponent is { IsDragged: false });
        GiveUp();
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

    void DriveOff()
    {
        animator.SetBool("isDriving", true);
        Head.CanLookAround = true;
        WaveAtCamera();
        controller.ActiveBaseCarComponent.OrNull()?.ExitScene(0);
    }

    IEnumerator<Wait> RunAfterCar(CharacterTask task)
    {
        // It was in the air when the car set off, and came down in its seat.
        if (IsInCar)
        {
            DriveOff();
            yield break;
        }
        Head.CanLookAround = true;
        FreakOut();
        yield return Wait.Frame;
        if (Seat is not null)
        {
            controller.PlayAudio(BuildACarController.AudioId.Mobbi_transition, Transform);
            yield return task.HopTo(customerWaitingPosition, jump);
        }
        humanFace.PushExpression(HumanExpression.Surprised, 1.5f, overwriteAllPrevious: true);
        var from = Transform.Rotation;
        var to = Angle.LookRotation((characterRunOffDestination.Position - Transform.Position).With(y: 0));
        yield return Over(.3f, progress =>
        {
            ResetNeckRotations();
            Transform.Rotation = Blend.Lerp(from, to, progress);
        });
        yield return Wait.Until(IsIdle);
        humanFace.PushExpression(HumanExpression.Singing, 1.5f, overwriteAllPrevious: true);
        Head.SetTemporaryObjectOfInterest(MainCam, 2, overrideCurrent: true);
        CurrentWalkSpeed = 2;
        while (Transform.Position.X < controller.ScreenRightPosition.X + 1.5f)
        {
            CurrentWalkSpeed = MathF.Min(CurrentWalkSpeed + 5 * Time.Delta, runMaxSpeed);
            Transform.Position += Transform.Forward * RunSpeed * Time.Delta;
            yield return Wait.Frame;
        }
        Object.Destroy();
    }
}
