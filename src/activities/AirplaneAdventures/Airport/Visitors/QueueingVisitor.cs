namespace Mobbi.AirplaneAdventures;

/// <summary>Base class for airport visitors who queue for an occupied station and jump onto its snap peg when it is their turn.</summary>
public abstract class QueueingVisitor : ConveyorBeltRider
{
    public string jumpAudioID = "Jump_Generic";
    public string needToPeeAudioID = "NeedToPee_Generic";

    /// <summary>Station that the visitor is queueing for, such as a seat or the toilet. Null if the visitor is not queueing.</summary>
    Station? queuedStation;

    double lastComplaintTime;
    bool hasTurnedToCamera;

    /// <summary>Whether the visitor is walking to a seat or cabin, or queueing for one.</summary>
    public bool IsQueueing => TargetStation?.StationPeg is not null;

    /// <summary>Destination of the walking visitor, or the current position if the visitor is not walking.</summary>
    public Vector3 TargetPosition => TargetStation is null ? Transform.Position : RequiredWalker.Destination;

    protected override bool IsFreeOnFloor => queuedStation is null && base.IsFreeOnFloor;

    Station? TargetStation => queuedStation ?? destinationStation;

    public void JumpInStation(Station station) => RunCoroutine(WaitAndJumpIn(station));

    IEnumerator<Wait> WaitAndJumpIn(Station station)
    {
        var token = taskGeneration.StartNew();
        var peg = station.StationPeg!;
        var door = station.StandingPlace;
        var waitingSpot = door;
        StartQueueing();
        while (MustWait())
        {
            // Set in each frame, because a cancelled wait for another station resets the field when it ends.
            queuedStation = station;
            waitingSpot = ChooseWaitingSpot(station, waitingSpot);
            KeepWalkingTo(waitingSpot);
            ShowImpatience();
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
        hasTurnedToCamera = false;
        RequiredWalker.IsEnabled = true;
        RequiredWalker.IsStopped = false;
        SetNavAgentPriority(3);
    }

    // Returns the waiting position: the station's door if it is this visitor's turn, otherwise a spot near the gate.
    Transform ChooseWaitingSpot(Station station, Transform currentSpot)
    {
        var door = station.StandingPlace;
        bool isFree = station.StationPeg!.AttachedItem is null;
        if (isFree && IsNextInQueue()) return door;
        return currentSpot == door ? airport.gateArriveStation.GetClosestFreeSpot(this) : currentSpot;
    }

    // Whether this visitor is the closest to the station of all visitors who queue for it.
    bool IsNextInQueue()
    {
        var door = queuedStation!.StandingPlace.Position;
        var queue = airport.AirportVisitors.Where(visitor => visitor.queuedStation == queuedStation);
        return queue.MinBy(visitor => Vector3.DistanceSquared(visitor.Transform.Position, door)) == this;
    }

    void KeepWalkingTo(Transform spot)
    {
        var walker = RequiredWalker;
        bool isOnTheWay = walker.HasPath && walker.Destination == spot.Position;
        if (IsAwayFrom(spot) && !isOnTheWay) walker.Destination = spot.Position;
    }

    bool IsAwayFrom(Transform spot)
    {
        const float ArrivalDistance = .5f;
        return Vector3.Distance(Transform.Position, spot.Position) > ArrivalDistance;
    }

    void ShowImpatience()
    {
        const float StandingSpeed = .3f;
        bool isStanding = currentWalkSpeed < StandingSpeed;
        if (queuedStation == airport.toiletStation) WaitForToilet(isStanding);
        else if (isStanding && !hasTurnedToCamera) LookForHelp();
    }

    void LookForHelp()
    {
        hasTurnedToCamera = true;
        TurnToCamera();
        this.LookAt(airport.MainCam.Transform, seconds: 3);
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

    void StopQueueing()
    {
        queuedStation = null;
        animator.SetBool("needToPee", false);
        overrideTransformRotation = false;
    }

    /// <summary>Coroutine that makes the visitor jump onto a snap peg and stay there.</summary>
    protected IEnumerator<Wait> JumpOnto(BaseSnapPeg peg, float jumpHeight)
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
}
