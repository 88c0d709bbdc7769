using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Visitor at the airport. When tapped, visitors walk to a seat, the toilet, the X-ray machine or the plane. They can also be dragged
/// there.
/// </summary>
public sealed class AirportVisitor : WalkwayRider, ITimeOutHandler
{
    /// <summary>Distance from the destination within which the visitor stops walking, in units.</summary>
    const float StoppingDistance = .15f;

    /// <summary>Distance from an occupied destination within which the visitor stops and queues, in units.</summary>
    const float QueueingDistance = 3;

    public string gazzleAudoID = "Gazzle_Generic";
    public string freakAudioID = "Freak_Generic";
    public string celebrateAudioID = "Celebrate_Generic";
    public string singAudioID = "Sing_Generic";
    public string jumpAudioID = "Jump_Generic";
    public string needToPeeAudioID = "NeedToPee_Generic";

    /// <summary>Whether the visitor is a child. Child visitors have their own X-ray image and never fall asleep.</summary>
    public bool isChild;

    readonly List<Station> visitedStations = [];
    bool eyesForceClosed;
    bool doingToiletBusiness;

    /// <summary>Station, such as a seat or the toilet, for which the visitor is queueing. Null if the visitor is not queueing.</summary>
    Station? queuedStation;

    double lastComplaintTime;

    /// <summary>Name of the prefab from which the visitor was created.</summary>
    public string VisitorPrefabID { get; set; } = "";

    public bool IsSleeping => animator.GetBool("isSleeping");

    /// <summary>Whether the visitor is idle and does not occupy a seat or cabin.</summary>
    public bool IsWaitingAround => Seat is null && IsIdle();

    /// <summary>Whether the visitor is walking to a seat or cabin, or queueing for one.</summary>
    public bool IsQueueing => TargetStation?.StationPeg is not null;

    /// <summary>Position to which the visitor is walking. The current position if the visitor is not walking.</summary>
    public Vector3 TargetPosition => TargetStation is null ? Transform.Position : RequiredWalker.Destination;

    Station? TargetStation => queuedStation ?? destinationStation;

    Transform CameraTransform => airport.MainCam.Transform;

    /// <summary>
    /// Starts the visitor's next action: walking to a seat or station, waking up, boarding the plane, or waving if nothing else is
    /// possible.
    /// </summary>
    public void NextAction()
    {
        airport.ResetTimeout();
        if (isInAir || isDragged) return;
        if (Seat is null) ContinueOrWave();
        else if (IsSleeping) WakeUp();
        else if (airport.IsSeatStation(Object.GetInParents<Station>()) && airport.ParkedAirplane is not null)
            GoToStation(airport.planeBoardingStation);
        else WaveAt(CameraTransform);
    }

    public override void GoToStation(Station station)
    {
        (station as WaitingArea)?.ReservePlace(this);
        airport.SetTopNavPriority(this);
        base.GoToStation(station);
    }

    public void ArrivedToStation(Station station)
    {
        SetNavAgentPriority(1);
        if (station.StationPeg is not null) JumpInStation(station);
        else if (station == airport.planeBoardingStation) TryJumpOnAirplane();
    }

    public void JumpInStation(Station station) => RunCoroutine(WaitAndJumpIn(station));

    public void TryJumpOnAirplane()
    {
        var plane = airport.ParkedAirplane;
        var peg = plane?.GetClosestAvailablePeg(Transform.Position);
        if (plane is null || peg is null) return;
        if (plane.IsProperSitPeg(peg)) plane.Open();
        RunCoroutine(JumpOnto(peg, jumpHeight: 1));
    }

    public void FallAsleep(float delay)
    {
        if (!isChild) RunCoroutine(FallAsleepAfterDelay(delay));
    }

    public void TakeNumberOne() => RunCoroutine(UseToilet());

    public void ToiletFreakOut()
    {
        if (doingToiletBusiness) RunCoroutine(BeStartled());
    }

    public void UseXRay(XRayMachine xRayMachine, float duration) => RunCoroutine(PoseInXRay(xRayMachine, duration));

    public void JumpOutOfCabin() => RunCoroutine(LeaveCabin());

    /// <summary>Makes the visitor gaze at a target in surprise.</summary>
    /// <param name="duration">Duration of the look, in seconds.</param>
    public void GazzleAt(Transform target, float duration)
    {
        this.LookAt(target, duration);
        SetExpression(duration, HumanExpression.Surprised);
        airport.PlayVO(gazzleAudoID);
        CallAfter(duration - 1, BlinkEyes);
    }

    public void CloseEyes(float duration) => RunCoroutine(KeepEyesShut(duration));

    public void TurnToAndWave(Transform target) => RunCoroutine(TurnAndWave(target));

    /// <summary>Makes the visitor turn to the camera and wave. Called when the player has been idle for a while.</summary>
    public void HandleTimeOut() => TurnToAndWave(CameraTransform);

    public void Celebrate() => Celebrate(celebrateAudioID);

    public override void OnTap(PointerEvent eventData) => NextAction();

    public override void BlinkEyes()
    {
        if (!eyesForceClosed) base.BlinkEyes();
    }

    public override void SetSitPoseActive(bool isSitting)
    {
        base.SetSitPoseActive(isSitting);
        if (!isSitting) animator.SetBool("isSleeping", false);
    }

    public override void HandleItemDragAttachedToCharacter(DraggableItem draggableItem)
    {
        if (Seat is not null) return;
        Transform.Rotation = Transform.GetRotationTowards(CameraTransform.Position);
        ResetNeckRotations();
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        holdableItem.Transform.Object.Get<Obstacle>()?.IsEnabled = false;
        holdableItem.Transform.LocalScale = Vector3.One;
    }

    protected override bool IsFreeOnFloor => queuedStation is null && base.IsFreeOnFloor;

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        bool isFree = destinationStation?.StationPeg?.AttachedItem is null;
        RequiredWalker.StoppingDistance = isFree ? StoppingDistance : QueueingDistance;
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        autoTurnToCamera = true;
        destinationReached = true;
        // The drag may have started while the visitor was still jumping onto the peg.
        if (Seat is { } peg && Transform.Parent != peg.Transform) DetachFromBaseSnapPeg(peg, shouldDragDetach: false);
        Transform.Parent = null;
        if (Seat is not null && Seat == airport.xRayStation.StationPeg) airport.XRayMachine.Open();
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        // Restored here, since the peg only sets the parent if the drag has detached the visitor.
        Transform.Parent = Seat?.Transform;
        base.HandleOnDragEnd(eventData);
        // The drag has cancelled the toilet visit or X-ray. Closing the door starts it again.
        Seat?.Object.GetInParents<Cabin>()?.Close();
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        HideSuitcase();
        airport.UpdateSnappingForAllSuitcases();
        if (peg.Object.GetInParents<BigAirplane>() is { } plane && plane.IsProperSitPeg(peg)) plane.Open();
    }

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg)
    {
        Transform.Parent = null;
        ShowSuitcase();
        airport.UpdateSnappingForAllSuitcases();
    }

    protected override void OnBecomeInvisible()
    {
        if (Seat is null && airport.IsActiveScene) NextAction();
    }

    void ContinueOrWave()
    {
        if (isOnConveyorBelt) PlayStumble(LoseBalanceTrigger);
        else if (ChooseDestination() is { } station) GoToStation(station);
        else WaveAt(CameraTransform);
    }

    void WakeUp()
    {
        animator.SetTrigger("Freak");
        airport.PlayVO(freakAudioID);
        animator.SetBool("isSleeping", false);
        FallAsleep(delay: 5);
    }

    void HideSuitcase() => ItemHoldParent?.Object.IsActive = false;

    void ShowSuitcase() => ItemHoldParent?.Object.IsActive = true;

    Station? ChooseDestination()
    {
        if (!IsVisible) return airport.gateArriveStation;
        bool keepsStrolling = visitedStations.Count <= 1 && GameRandom.Range(0, 3) >= 1;
        if (keepsStrolling) return airport.GetRandomAvailableStation(visitedStations);
        return airport.ParkedAirplane is null ? null : airport.planeBoardingStation;
    }

    IEnumerator<Wait> WaitAndJumpIn(Station station)
    {
        const float StandingSpeed = .3f;
        var token = taskGeneration.StartNew();
        var peg = station.StationPeg!;
        var door = station.StandingPlace;
        var waitingPlace = door;
        bool hasTurned = false;
        StartQueueing();
        while (MustWait())
        {
            queuedStation = station;
            waitingPlace = ChooseWaitingPlace(station, waitingPlace);
            KeepWalkingTo(waitingPlace);

            bool isStanding = currentWalkSpeed < StandingSpeed;
            if (station == airport.toiletStation) WaitForToilet(isStanding);
            else if (isStanding && !hasTurned)
            {
                hasTurned = true;
                TurnToCamera();
                this.LookAt(CameraTransform, seconds: 3);
            }
            yield return Wait.NextFrame;
        }
        StopQueueing();
        if (!token.IsCurrent) yield break;
        (station as StationWithDoor)?.Open();
        RunCoroutine(JumpOnto(peg, jumpHeight: .3f));

        bool MustWait() => token.IsCurrent && (IsAwayFrom(door) || peg.AttachedItem is not null);
    }

    void StartQueueing()
    {
        lastComplaintTime = double.NegativeInfinity;
        RequiredWalker.IsEnabled = true;
        RequiredWalker.IsStopped = false;
        SetNavAgentPriority(3);
    }

    void StopQueueing()
    {
        queuedStation = null;
        animator.SetBool("needToPee", false);
        overrideTransformRotation = false;
    }

    // Returns the door of the station if it is this visitor's turn. Otherwise, the visitor keeps its place or chooses one near the gate.
    Transform ChooseWaitingPlace(Station station, Transform currentPlace)
    {
        var door = station.StandingPlace;
        bool isFree = station.StationPeg!.AttachedItem is null;
        if (isFree && IsNextInQueue()) return door;
        return currentPlace == door ? airport.gateArriveStation.GetClosestFreeSpot(this) : currentPlace;
    }

    void KeepWalkingTo(Transform place)
    {
        var walker = RequiredWalker;
        bool isOnTheWay = walker.HasPath && walker.Destination == place.Position;
        if (IsAwayFrom(place) && !isOnTheWay) walker.Destination = place.Position;
    }

    bool IsAwayFrom(Transform place)
    {
        const float ArrivalDistance = .5f;
        return Vector3.Distance(Transform.Position, place.Position) > ArrivalDistance;
    }

    // Whether this visitor is the closest to the station of all visitors who queue for it.
    bool IsNextInQueue()
    {
        var door = queuedStation!.StandingPlace.Position;
        var queue = airport.AirportVisitors.Where(visitor => visitor.queuedStation == queuedStation);
        return queue.MinBy(visitor => Vector3.DistanceSquared(visitor.Transform.Position, door)) == this;
    }

    void WaitForToilet(bool isStanding)
    {
        const float ComplaintInterval = 5;
        animator.SetBool("needToPee", true);
        if (isStanding && !overrideTransformRotation && Time.Now - lastComplaintTime > ComplaintInterval)
        {
            airport.PlayVO(needToPeeAudioID);
            lastComplaintTime = Time.Now;
        }
        overrideTransformRotation = isStanding;
        overrideRotation = Angle.LookRotation(-Vector3.UnitZ);
    }

    IEnumerator<Wait> JumpOnto(BaseSnapPeg peg, float jumpHeight)
    {
        const float Seconds = .3f;
        var token = taskGeneration.StartNew();
        RequiredWalker.IsEnabled = false;
        SetTriggerBriefly(peg.IsSitPegForHuman ? "JumpToSit" : "Jump", resetAfter: .3f);
        airport.PlayAudio(jumpAudioID);
        peg.Attach(this);
        var start = Transform.Position;
        var startRotation = Transform.GetRotationTowards(peg.Transform.Position);
        CurrentWalkSpeed = 0;
        yield return Over(Seconds, t =>
        {
            Transform.SetPose(Blend.Lerp(start, peg.Transform.Position, t).Add(y: jumpHeight * Curves.Arc(t, 0, 1)),
                Blend.Lerp(startRotation, peg.Transform.Rotation, t * t));
            ResetNeckRotations();
        }, asLongAs: () => token.IsCurrent);
        if (!token.IsCurrent) yield break;
        AttachToBaseSnapPeg(peg);
        Transform.Parent = peg.Transform;
        peg.AnimalAttachedReleased(this);
        peg.AssignSnappableItem(this);
    }

    IEnumerator<Wait> FallAsleepAfterDelay(float delay)
    {
        var token = taskGeneration.StartNew();
        yield return Wait.Seconds(delay);
        if (!token.IsCurrent) yield break;
        animator.SetBool("isSleeping", true);
        if (Object.GetInParents<Station>() is { } station) visitedStations.Add(station);
    }

    IEnumerator<Wait> UseToilet()
    {
        var token = taskGeneration.StartNew();
        doingToiletBusiness = true;
        yield return Wait.Seconds(1);
        if (token.IsCurrent) StartToiletBusiness();

        yield return SitOnToilet(asLongAs: () => token.IsCurrent);

        ReleaseExpression();
        airport.StopAudio(AudioId.PeeLoop, fade: .4f);
        yield return Wait.Seconds(1);
        doingToiletBusiness = false;
        if (!token.IsCurrent) yield break;
        airport.PlayAudio(AudioId.ToiletFlush);
        yield return Wait.Seconds(3);
        if (token.IsCurrent) JumpOutOfCabin();
    }

    Wait SitOnToilet(Func<bool> asLongAs)
    {
        const float Seconds = 6;
        bool isSinging = GameRandom.Range(0, 2) == 0;
        float soundTime = isSinging ? 4 : 3;
        bool hasPlayedSound = false;
        return Over(Seconds, t =>
        {
            ResetNeckRotations();
            if (!hasPlayedSound && t * Seconds > soundTime)
            {
                hasPlayedSound = true;
                PlayToiletSound(isSinging);
            }
            doingToiletBusiness = true;
        }, asLongAs: asLongAs);
    }

    void StartToiletBusiness()
    {
        airport.PlayAudio(AudioId.PeeLoop, fade: .4f);
        SetExpression(6, HumanExpression.Pleased);
        CloseEyes(5);
        visitedStations.Add(airport.toiletStation);
    }

    void PlayToiletSound(bool isSinging)
    {
        airport.PlayVO(isSinging ? singAudioID : nameof(AudioId.RandomFart));
        if (isSinging) SetExpression(2, HumanExpression.Singing);
    }

    IEnumerator<Wait> BeStartled()
    {
        var token = taskGeneration.StartNew();
        yield return Wait.Seconds(.2f);
        if (!token.IsCurrent) yield break;
        airport.StopVO(singAudioID);
        animator.SetTrigger("Freak");
        airport.PlayVO(freakAudioID);
        yield return Wait.Seconds(.3f);
        if (token.IsCurrent) Object.GetInParents<StationWithDoor>()?.Close();
    }

    IEnumerator<Wait> PoseInXRay(XRayMachine machine, float duration)
    {
        var token = taskGeneration.StartNew();
        machine.Animator.SetTrigger("DoXRay");
        GazzleAt(CameraTransform, duration);
        yield return Wait.Seconds(1);
        foreach (var point in machine.gazzlePoints)
        {
            if (!token.IsCurrent) yield break;
            this.LookAt(point, duration);
            yield return Wait.Seconds(duration / (machine.gazzlePoints.Length + 1));
        }
        if (!token.IsCurrent) yield break;
        this.LookAt(CameraTransform, seconds: 3);
        yield return Wait.Seconds(1);
        if (!token.IsCurrent) yield break;
        visitedStations.Add(machine);
        machine.Reset();
        yield return Wait.Seconds(1);
        if (token.IsCurrent) JumpOutOfCabin();
    }

    IEnumerator<Wait> KeepEyesShut(float duration)
    {
        var token = taskGeneration.Current;
        eyesForceClosed = true;
        yield return Over(duration, _ => ShowEyes(open: false), asLongAs: () => token.IsCurrent);
        ShowEyes(open: true);
        eyesForceClosed = false;
    }

    IEnumerator<Wait> LeaveCabin()
    {
        const float CrouchSeconds = .3f;
        const float JumpSeconds = .5f;
        const float TotalSeconds = CrouchSeconds + JumpSeconds;
        var token = taskGeneration.StartNew();
        var cabin = Object.GetInParents<StationWithDoor>();
        cabin?.Open();
        SetSitPoseActive(false);
        ToIdle();
        yield return Wait.NextFrame;
        while (token.IsCurrent && !IsIdle()) yield return Wait.NextFrame;
        if (!token.IsCurrent) yield break;

        animator.SetTrigger("Jump");
        airport.PlayAudio(jumpAudioID);
        var start = Transform.Position;
        var target = (start + 2 * Transform.Forward) with { Y = floorLevel };
        IsInAir = true;
        yield return Over(TotalSeconds, asLongAs: () => token.IsCurrent, onProgress: t =>
            Transform.Position = Blend.Lerp(start, target, (TotalSeconds * t - CrouchSeconds) / JumpSeconds));
        // A drag that interrupts the jump also detaches the visitor from the peg.
        if (!token.IsCurrent) yield break;
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        IsInAir = false;
        if (cabin is { StationPeg.AttachedItem: null }) cabin.Close();
        Celebrate();
        yield return Wait.Seconds(1.5f);
        if (token.IsCurrent) GoToStation(airport.gateArriveStation);
    }

    IEnumerator<Wait> TurnAndWave(Transform target)
    {
        var token = taskGeneration.Current;
        TurnTo(target);
        yield return Wait.Seconds(.25f);
        while (token.IsCurrent && !IsIdle()) yield return Wait.NextFrame;
        if (token.IsCurrent && target.IsAlive()) WaveAt(target);
    }
}
