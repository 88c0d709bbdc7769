namespace Mobbi.AirplaneAdventures;

/// <summary>Base class for airport visitors who can ride the conveyor belt. On a fast belt, they stumble, fall or scream.</summary>
public abstract class ConveyorBeltRider : TumblingVisitor, ICanMoveOnConveyorBelt, IRepositionable, ITriggerEnter
{
    // Tilt of a visitor whom the player holds above the moving belt, in degrees per unit of walking speed.
    const float LeanDegreesPerSpeed = 5;

    // Speed thresholds for the visitor's reactions, as multiples of the visitor's maximum walking speed.
    const float StumbleFactor = .5f;
    const float BumpFactor = .75f;
    const float LaughFactor = .9f;
    const float ScreamFactor = 1.75f;

    public string laughAudioID = "Laugh_Generic";
    public string screamAudioID = "Scream_Generic";

    protected bool isOnConveyorBelt;

    Transform rootBoneTransform = null!;
    ScreamLoop scream = null!;
    float conveyorBeltOverrideWalkSpeed;

    public bool IsOnConveyorBelt => isOnConveyorBelt;

    HumanConveyorBelt Belt => airport.conveyorBelt;

    float BeltSpeed => MathF.Abs(Belt.CurrentSpeed);

    /// <summary>
    /// Alignment of the visitor's forward direction with the belt's direction, as a dot product: 1 if they are the same, -1 if opposite.
    /// </summary>
    float BeltAlignment => Vector3.Dot(Belt.Velocity.Normalized(), Transform.Forward);

    protected override void OnStarted()
    {
        base.OnStarted();
        rootBoneTransform = Transform.Children[0];
        var screamSource = Object.AddLoopSource(airport.VOAudioAsset, screamAudioID);
        screamSource.Volume = 0;
        scream = new(screamSource);
    }

    /// <summary>
    /// Sends the visitor to a station. The visitor walks around the conveyor belt if it runs fast in the opposite direction.
    /// </summary>
    public override void GoToStation(Station station)
    {
        var target = station.StandingPlace.Position;
        bool isBeltFast = BeltSpeed >= StumbleFactor * walkMaxSpeed;
        bool isTargetUpstream = Vector3.Dot(target - Transform.Position, Belt.Velocity) <= 0;
        bool shouldAvoidBelt = isBeltFast && isTargetUpstream && CanWalk() && !isOnConveyorBelt;
        if (shouldAvoidBelt && Belt.FindDetour(Transform.Position, target) is { } corner) TakeDetour(corner, station);
        else base.GoToStation(station);
    }

    void TakeDetour(Vector3 corner, Station station)
    {
        GoToPosition(corner, () => GoToStation(station));
        // The walk to the corner has cleared the destination.
        destinationStation = station;
    }

    public void HandleConveyorBeltSpeedChanged()
    {
        if (destinationStation is { } station) GoToStation(station);
    }

    public void HandleConveyorBeltEnter(HumanConveyorBelt conveyorBelt)
    {
        autoTurnToCamera = false;
        isOnConveyorBelt = true;
        bool isTooFast = BeltSpeed > walkMaxSpeed;
        if (isTooFast)
        {
            RequiredWalker.Speed = 0;
            RequiredWalker.Velocity = default;
        }
        if (!destinationReached && !isDragged) ReactToBelt(isTooFast);
    }

    void ReactToBelt(bool isTooFast)
    {
        if (isTooFast)
        {
            CurrentWalkSpeed = 0;
            PlayFall();
        }
        else if (BeltSpeed > StumbleFactor * walkMaxSpeed) PlayStumble(LoseBalanceTrigger);
    }

    public void HandleConveyorBeltStay(HumanConveyorBelt conveyorBelt)
    {
        isOnConveyorBelt = true;
        if (isInAir) return;
        if (isDragged) conveyorBeltOverrideWalkSpeed = -BeltAlignment * MathF.Min(BeltSpeed, 2 * walkMaxSpeed);
        else if (RequiredWalker.IsEnabled) Transform.Position += conveyorBelt.Velocity * Time.PhysicsStep;
    }

    public void HandleConveyorBeltExit(HumanConveyorBelt conveyorBelt)
    {
        isOnConveyorBelt = false;
        RequiredWalker.Speed = walkMaxSpeed;
        if (Seat is not null) return;
        taskGeneration.Cancel();
        if (isDragged) autoTurnToCamera = true;
        if (!CanWalk()) return;
        if (BeltSpeed > StaggerFactor * walkMaxSpeed) PlayBeltStumble(isPushedForward: BeltAlignment > 0);
        RunCoroutine(LeaveBelt());
    }

    void PlayBeltStumble(bool isPushedForward) => PlayStumble(isPushedForward ? "Stagger" : LoseBalanceTrigger);

    IEnumerator<Wait> LeaveBelt()
    {
        // Stored, so that the visitor can continue to the station afterwards.
        var station = destinationStation;
        var token = taskGeneration.StartNew();
        bool wasFastRide = BeltSpeed > LaughFactor * walkMaxSpeed;
        yield return Wait.For(SlideOffBelt(token));
        yield return Wait.Seconds(.3f);
        yield return Wait.For(WaitUntilIdle(token));
        if (token.IsCurrent && wasFastRide) yield return Wait.For(Laugh(token));
        if (!token.IsCurrent) yield break;
        if (station is not null) GoToStation(station);
        else if (!IsInSceneView()) GoToStation(airport.gateArriveStation);
    }

    // Coroutine that makes the visitor slide to a halt beyond the end of the belt.
    IEnumerator<Wait> SlideOffBelt(GenerationCounter.Generation token)
    {
        const float Friction = 3;
        var velocity = Belt.Velocity;
        while (velocity.Length() > StumbleFactor * walkMaxSpeed && token.IsCurrent)
        {
            // The visitor counts as being on the belt until the end of the slide.
            isOnConveyorBelt = true;
            velocity *= 1 - Friction * Time.Delta;
            Transform.Position += velocity * Time.Delta;
            yield return Wait.NextFrame;
        }
        isOnConveyorBelt = false;
    }

    IEnumerator<Wait> Laugh(GenerationCounter.Generation token)
    {
        Celebrate(laughAudioID);
        yield return Wait.Seconds(.3f);
        yield return Wait.For(WaitUntilIdle(token));
    }

    public void Celebrate(string audioID)
    {
        animator.SetTrigger("Happy");
        airport.PlayVO(audioID);
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!isOnConveyorBelt) return;
        var bumpedVisitor = other.Object.Get<ConveyorBeltRider>();
        if (bumpedVisitor is null || bumpedVisitor.Seat is not null || !bumpedVisitor.CanWalk()) return;
        float speed = Vector3.Distance(bodyVelocity, bumpedVisitor.BodyVelocity);
        if (speed > walkMaxSpeed) bumpedVisitor.BounceAwayFrom(Transform);
        else if (speed > BumpFactor * walkMaxSpeed) bumpedVisitor.PlayStumble(LoseBalanceTrigger);
    }

    public override void Land()
    {
        base.Land();
        if (!isOnConveyorBelt || BeltSpeed <= walkMaxSpeed) return;
        Transform.Rotation = Angle.LookRotation(Belt.Velocity);
        ResetNeckRotations();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        base.HandleOnDragUpdate(position, rotation, eventData);
        if (isOnConveyorBelt) CurrentWalkSpeed = MathF.Abs(conveyorBeltOverrideWalkSpeed);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        if (!isOnConveyorBelt) return;
        if (BeltSpeed > walkMaxSpeed)
        {
            autoTurnToCamera = false;
            PlayFall();
        }
        else if (BeltSpeed > StaggerFactor * walkMaxSpeed) PlayBeltStumble(isPushedForward: BeltAlignment < 0);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        bool isHeldOnBelt = isDragged && isOnConveyorBelt;
        // Applied after the animator, which overwrites the rotation of all joints.
        if (isHeldOnBelt) rootBoneTransform.LocalRotation = Angle.Euler(LeanDegreesPerSpeed * conveyorBeltOverrideWalkSpeed, 0, 0);
        bool isScreaming = isHeldOnBelt && MathF.Abs(conveyorBeltOverrideWalkSpeed) > ScreamFactor * walkMaxSpeed;
        scream.FadeTowards(isScreaming ? 1 : 0);
    }

    // Rejects positions on the belt or behind it, so that the belt does not carry a visitor who steps aside.
    Vector3 IRepositionable.ClampToBounds(Vector3 position) =>
        Belt.IsCarrying(position) || Belt.IsCarrying((Transform.Position + position) / 2) ? Transform.Position : position;
}
