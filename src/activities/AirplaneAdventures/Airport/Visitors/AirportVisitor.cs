using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Airport visitor. Tapped visitors walk to a seat, the toilet, the X-ray machine or the plane, and the player can also drag them there.
/// </summary>
public sealed class AirportVisitor : QueueingVisitor, ITimeOutHandler
{
    /// <summary>Stopping distance of a walking visitor from the destination, in units.</summary>
    const float StoppingDistance = .15f;

    /// <summary>Distance from an occupied destination at which a visitor stops to queue, in units.</summary>
    const float QueueingDistance = 3;

    /// <summary>
    /// Distance from the gate at which a visitor jumps onto the plane, in units. Large enough to board past another visitor at the gate.
    /// </summary>
    const float BoardingDistance = 1;

    public string gazzleAudoID = "Gazzle_Generic";
    public string freakAudioID = "Freak_Generic";
    public string celebrateAudioID = "Celebrate_Generic";
    public string singAudioID = "Sing_Generic";

    /// <summary>Whether the visitor is a child. Child visitors have their own X-ray image and never fall asleep.</summary>
    public bool isChild;

    /// <summary>Whether the visitor is using the toilet. If so, opening the door startles the visitor.</summary>
    internal bool doingToiletBusiness;

    readonly List<Station> visitedStations = [];
    bool eyesForceClosed;

    /// <summary>Name of the prefab from which the visitor was instantiated.</summary>
    public string VisitorPrefabID { get; set; } = "";

    public bool IsSleeping => animator.GetBool("isSleeping");

    /// <summary>Whether the visitor is idle and not in a seat or cabin.</summary>
    public bool IsWaitingAround => Seat is null && IsIdle();

    Transform CameraTransform => airport.MainCam.Transform;

    public override void OnTap(PointerEvent eventData)
    {
        // Each action may choose another destination, so a visitor who is tapped again and again would never arrive.
        bool isOnTheWay = destinationStation is not null && destinationStation != airport.gateArriveStation && !isOnConveyorBelt;
        if (isOnTheWay) airport.ResetTimeout();
        else NextAction();
    }

    /// <summary>
    /// Starts the visitor's next action: walking to a seat or station, waking up, boarding the plane, or otherwise waving.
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

    void ContinueOrWave()
    {
        if (isOnConveyorBelt) PlayStumble(LoseBalanceTrigger);
        else if (ChooseDestination() is { } station) GoToStation(station);
        else WaveAt(CameraTransform);
    }

    Station? ChooseDestination()
    {
        if (!IsVisible) return airport.gateArriveStation;
        bool keepsStrolling = visitedStations.Count <= 1 && GameRandom.Range(0, 3) >= 1;
        if (keepsStrolling) return airport.GetRandomAvailableStation(visitedStations);
        return airport.ParkedAirplane is null ? null : airport.planeBoardingStation;
    }

    public override void GoToStation(Station station)
    {
        (station as WaitingArea)?.ReserveSpot(this);
        airport.SetTopNavPriority(this);
        base.GoToStation(station);
    }

    public void ArrivedToStation(Station station)
    {
        SetNavAgentPriority(1);
        if (station.StationPeg is not null) JumpInStation(station);
        else if (station == airport.planeBoardingStation) TryJumpOnAirplane();
    }

    public void TryJumpOnAirplane()
    {
        var plane = airport.ParkedAirplane;
        var peg = plane?.GetClosestAvailablePeg(Transform.Position);
        if (plane is null || peg is null) return;
        if (plane.IsProperSitPeg(peg)) plane.Open();
        RunCoroutine(JumpOnto(peg, jumpHeight: 1));
    }

    /// <summary>
    /// Cancels the visitor's current task and starts a new one. The returned token stays current until the visitor is dragged or gets
    /// another task.
    /// </summary>
    public GenerationCounter.Generation CreateTaskToken() => taskGeneration.StartNew();

    /// <summary>Marks a station as visited, so that the visitor does not choose it again.</summary>
    public void RememberVisit(Station station) => visitedStations.Add(station);

    public void FallAsleep(float delay)
    {
        if (!isChild) RunCoroutine(FallAsleepAfterDelay(delay));
    }

    IEnumerator<Wait> FallAsleepAfterDelay(float delay)
    {
        var token = taskGeneration.StartNew();
        yield return Wait.Seconds(delay);
        if (!token.IsCurrent) yield break;
        animator.SetBool("isSleeping", true);
        if (Object.GetInParents<Station>() is { } station) RememberVisit(station);
    }

    void WakeUp()
    {
        animator.SetTrigger("Freak");
        airport.PlayVO(freakAudioID);
        animator.SetBool("isSleeping", false);
        FallAsleep(delay: 5);
    }

    public void ToiletFreakOut()
    {
        if (doingToiletBusiness) RunCoroutine(BeStartled());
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

    /// <summary>Makes the visitor gaze at a target in surprise.</summary>
    /// <param name="duration">Duration of the gaze, in seconds.</param>
    public void GazzleAt(Transform target, float duration)
    {
        this.LookAt(target, duration);
        SetExpression(duration, HumanExpression.Surprised);
        airport.PlayVO(gazzleAudoID);
        CallAfter(duration - 1, BlinkEyes);
    }

    public void CloseEyes(float duration) => RunCoroutine(KeepEyesShut(duration));

    IEnumerator<Wait> KeepEyesShut(float duration)
    {
        var token = taskGeneration.Current;
        eyesForceClosed = true;
        yield return Over(duration, _ => ShowEyes(open: false), asLongAs: () => token.IsCurrent);
        ShowEyes(open: true);
        eyesForceClosed = false;
    }

    public override void BlinkEyes()
    {
        if (!eyesForceClosed) base.BlinkEyes();
    }

    /// <summary>Makes the visitor turn to the camera and wave. Called when the player has been idle for a while.</summary>
    public void HandleTimeOut() => TurnToAndWave(CameraTransform);

    public void TurnToAndWave(Transform target) => RunCoroutine(TurnAndWave(target));

    IEnumerator<Wait> TurnAndWave(Transform target)
    {
        var token = taskGeneration.Current;
        TurnTo(target);
        yield return Wait.Seconds(.25f);
        while (token.IsCurrent && !IsIdle()) yield return Wait.NextFrame;
        if (token.IsCurrent && target.IsAlive()) WaveAt(target);
    }

    public void Celebrate() => Celebrate(celebrateAudioID);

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

    void HideSuitcase() => ItemHoldParent?.Object.IsActive = false;

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg)
    {
        Transform.Parent = null;
        ShowSuitcase();
        airport.UpdateSnappingForAllSuitcases();
    }

    void ShowSuitcase() => ItemHoldParent?.Object.IsActive = true;

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        holdableItem.Transform.Object.Get<Obstacle>()?.IsEnabled = false;
        holdableItem.Transform.LocalScale = Vector3.One;
    }

    public override void HandleItemDragAttachedToCharacter(DraggableItem draggableItem)
    {
        if (Seat is not null) return;
        Transform.Rotation = Transform.GetRotationTowards(CameraTransform.Position);
        ResetNeckRotations();
    }

    public override void SetSitPoseActive(bool isSitting)
    {
        base.SetSitPoseActive(isSitting);
        if (!isSitting) animator.SetBool("isSleeping", false);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        bool isOccupied = destinationStation?.StationPeg?.AttachedItem is not null;
        bool isBoarding = destinationStation is not null && destinationStation == airport.planeBoardingStation;
        RequiredWalker.StoppingDistance = isOccupied ? QueueingDistance : isBoarding ? BoardingDistance : StoppingDistance;
    }

    protected override void OnBecomeInvisible()
    {
        if (Seat is null && airport.IsActiveScene) NextAction();
    }
}
