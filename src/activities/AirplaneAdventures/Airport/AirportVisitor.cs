using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>A traveller: a tap sends it on to a seat, the toilet, the x-ray or the plane, and a finger carries it there too.</summary>
public sealed class AirportVisitor : WalkwayRider, ITimeOutHandler
{
    /// <summary>How near it goes to where it is sent. While that is taken it turns off sooner, to a free spot where it waits.</summary>
    const float StoppingDistance = .15f, QueueingDistance = 3;

    public string gazzleAudoID = "Gazzle_Generic", freakAudioID = "Freak_Generic", celebrateAudioID = "Celebrate_Generic",
        singAudioID = "Sing_Generic", jumpAudioID = "Jump_Generic", needToPeeAudioID = "NeedToPee_Generic";

    /// <summary>Children never fall asleep.</summary>
    public bool isChild;

    readonly List<Station> visitedStations = [];
    bool eyesForceClosed, doingToiletBusiness;

    /// <summary>Before it, the visitor waits until it is his turn.</summary>
    Station? awaited;

    /// <summary>The name of the template that it was made from.</summary>
    public string VisitorPrefabID { get; set; } = "";

    public bool IsSleeping => animator.GetBool("isSleeping");

    /// <summary>It stands about.</summary>
    public bool IsLoitering => Seat is null && IsIdle();

    /// <summary>It waits until a seat or a cabin is free, or is on its way there.</summary>
    public bool IsQueueing => Goal?.StationPeg is not null;

    /// <summary>Where it is going, or else where it is.</summary>
    public Vector3 Whereabouts => Goal is null ? Transform.Position : Legs.Destination;

    Station? Goal => awaited ?? destinationStation;

    Transform Viewer => airport.MainCam.Transform;

    /// <summary>Decides where to go next.</summary>
    public void NextAction()
    {
        airport.ResetTimeout();
        if (isInAir || isDragged) return;
        if (Seat is null)
        {
            if (isOnConveyorBelt) Totter("LooseBallance");
            else if (ChooseDestination() is { } station) GoToStation(station);
            else WaveAt(Viewer);
        }
        else if (IsSleeping)
        {
            animator.SetTrigger("Freak");
            airport.PlayVO(freakAudioID);
            animator.SetBool("isSleeping", false);
            FallAsleep(5);
        }
        else if (airport.IsSeatStation(Object.GetAbove<Station>()) && airport.ParkedAirplane is not null)
            GoToStation(airport.planeBoardingStation);
        else WaveAt(Viewer);
    }

    public override void GoToStation(Station station)
    {
        (station as WaitingArea)?.MakeRoomFor(this);
        airport.SetTopNavPriority(this);
        base.GoToStation(station);
    }

    public void ArrivedToStation(Station station)
    {
        SetNavAgentPriority(1);
        if (station.StationPeg is not null) JumpInStation(station);
        else if (station == airport.planeBoardingStation) TryJumpOnAirplane();
    }

    public void JumpInStation(Station station) => Run(WaitAndJumpIn(station));

    public void TryJumpOnAirplane()
    {
        if (airport.ParkedAirplane is not { } plane || plane.GetClosestAvailablePeg(Transform.Position) is not { } peg) return;
        if (plane.IsProperSitPeg(peg)) plane.Open();
        Run(JumpOnto(peg, 1));
    }

    public void FallAsleep(float delay)
    {
        if (!isChild) Run(DozeOff(delay));
    }

    public void TakeNumberOne() => Run(UseToilet());

    public void ToiletFreakOut()
    {
        if (doingToiletBusiness) Run(TakeFright());
    }

    public void UseXRay(XRayMachine xRayMachine, float duration) => Run(StandInXRay(xRayMachine, duration));

    public void JumpOutOfCabin() => Run(LeaveCabin());

    /// <summary>Gazes in wonder.</summary>
    public void GazzleAt(Transform target, float duration)
    {
        this.LookAt(target, duration);
        SetExpression(duration, HumanExpression.Surprised);
        airport.PlayVO(gazzleAudoID);
        CallAfter(duration - 1, BlinkEyes);
    }

    public void CloseEyes(float duration) => Run(KeepEyesShut(duration));

    public void TurnToAndWave(Transform target) => Run(TurnAndWave(target));

    public void HandleTimeOut() => TurnToAndWave(Viewer);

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
        Transform.Rotation = Transform.Towards(Viewer.Position);
        ResetNeckRotations();
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        holdableItem.Transform.Object.Get<Obstacle>()?.IsEnabled = false;
        holdableItem.Transform.LocalScale = Vector3.One;
    }

    protected override bool IsOnFloor => awaited is null && base.IsOnFloor;

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Legs.StoppingDistance = destinationStation?.StationPeg?.AttachedItem is null ? StoppingDistance : QueueingDistance;
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        autoTurnToCamera = destinationReached = true;
        // Caught in its jump, it is not on the peg yet.
        if (Seat is { } goal && Transform.Parent != goal.Transform) DetachFromBaseSnapPeg(goal, false);
        Transform.Parent = null;
        if (Seat is not null && Seat == airport.xRayStation.StationPeg) ((XRayMachine)airport.xRayStation).Open();
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        // A peg that it never left does not take it anew.
        Transform.Parent = Seat?.Transform;
        base.HandleOnDragEnd(eventData);
        // Held inside for a moment, it has forgotten what it came for: behind the shut door it begins anew.
        Seat?.Object.GetAbove<Cabin>()?.Close();
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        HideSuitcase();
        airport.UpdateSnappingForAllSuitcases();
        if (peg.Object.GetAbove<BigAirplane>() is { } plane && plane.IsProperSitPeg(peg)) plane.Open();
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

    void HideSuitcase() => ItemHoldParent?.Object.IsActive = false;

    void ShowSuitcase() => ItemHoldParent?.Object.IsActive = true;

    Station? ChooseDestination()
    {
        if (!IsVisible) return airport.gateArriveStation;
        if (visitedStations.Count <= 1 && Chance.Between(0, 3) >= 1) return airport.GetRandomAvailableStation(visitedStations);
        return airport.ParkedAirplane is null ? null : airport.planeBoardingStation;
    }

    IEnumerator<Wait> WaitAndJumpIn(Station station)
    {
        const float AtTheMark = .5f, Standing = .3f, BetweenComplaints = 5;
        var run = errands.Next();
        var (peg, mark, place, walker) = (station.StationPeg!, station.StandingPlace, station.StandingPlace, Legs);
        bool isToilet = station == airport.toiletStation, hasTurned = false;
        double complainedAt = double.NegativeInfinity;
        walker.IsEnabled = true;
        walker.IsStopped = false;
        SetNavAgentPriority(3);
        while (run.IsNewest && (IsAwayFrom(mark) || peg.AttachedItem is not null))
        {
            awaited = station;
            if (peg.AttachedItem is null && IsNext()) place = mark;
            else if (place == mark) place = airport.gateArriveStation.SpotNear(this);
            if (IsAwayFrom(place) && (!walker.HasPath || walker.Destination != place.Position)) walker.Destination = place.Position;
            bool stands = currentWalkSpeed < Standing;
            if (isToilet)
            {
                animator.SetBool("needToPee", true);
                if (stands && !overrideTransformRotation && Time.Now - complainedAt > BetweenComplaints)
                {
                    airport.PlayVO(needToPeeAudioID);
                    complainedAt = Time.Now;
                }
                overrideTransformRotation = stands;
                overrideRotation = Angle.LookRotation(-Vector3.UnitZ);
            }
            else if (stands && !hasTurned)
            {
                hasTurned = true;
                TurnToCamera();
                this.LookAt(Viewer, 3);
            }
            yield return Wait.Frame;
        }
        awaited = null;
        animator.SetBool("needToPee", false);
        overrideTransformRotation = false;
        if (!run.IsNewest) yield break;
        (station as StationWithDoor)?.Open();
        Run(JumpOnto(peg, .3f));

        bool IsAwayFrom(Transform goal) => Vector3.Distance(Transform.Position, goal.Position) > AtTheMark;

        bool IsNext() => airport.AirportVisitors.Where(other => other.awaited == station)
            .MinBy(other => Vector3.DistanceSquared(other.Transform.Position, mark.Position)) == this;
    }

    IEnumerator<Wait> JumpOnto(BaseSnapPeg peg, float jumpHeight)
    {
        const float Seconds = .3f;
        var run = errands.Next();
        Legs.IsEnabled = false;
        Trigger(peg.IsSitPegForHuman ? "JumpToSit" : "Jump", .3f);
        airport.PlayAudio(jumpAudioID);
        peg.Attach(this);
        var (start, facing) = (Transform.Position, Transform.Towards(peg.Transform.Position));
        CurrentWalkSpeed = 0;
        yield return Over(Seconds, t =>
        {
            Transform.SetPose(Blend.Lerp(start, peg.Transform.Position, t).Add(y: jumpHeight * Curves.Arc(t, 0, 1)),
                Blend.Lerp(facing, peg.Transform.Rotation, t * t));
            ResetNeckRotations();
        }, asLongAs: () => run.IsNewest);
        if (!run.IsNewest) yield break;
        AttachToBaseSnapPeg(peg);
        Transform.Parent = peg.Transform;
        peg.AnimalAttachedReleased(this);
        peg.AssignSnappableItem(this);
    }

    IEnumerator<Wait> DozeOff(float delay)
    {
        var run = errands.Next();
        yield return Wait.Seconds(delay);
        if (!run.IsNewest) yield break;
        animator.SetBool("isSleeping", true);
        if (Object.GetAbove<Station>() is { } station) visitedStations.Add(station);
    }

    IEnumerator<Wait> UseToilet()
    {
        var run = errands.Next();
        doingToiletBusiness = true;
        yield return Wait.Seconds(1);
        if (run.IsNewest)
        {
            airport.PlayAudio(AudioId.PeeLoop, .4f);
            SetExpression(6, HumanExpression.Pleased);
            CloseEyes(5);
            visitedStations.Add(airport.toiletStation);
        }
        bool sings = Chance.Between(0, 2) == 0, wasHeard = false;
        yield return Over(6, share =>
        {
            ResetNeckRotations();
            if (!wasHeard && share * 6 > (sings ? 4 : 3))
            {
                wasHeard = true;
                airport.PlayVO(sings ? singAudioID : nameof(AudioId.RandomFart));
                if (sings) SetExpression(2, HumanExpression.Singing);
            }
            doingToiletBusiness = true;
        }, asLongAs: () => run.IsNewest);
        ReleaseExpression();
        airport.StopAudio(AudioId.PeeLoop, .4f);
        yield return Wait.Seconds(1);
        doingToiletBusiness = false;
        if (!run.IsNewest) yield break;
        airport.PlayAudio(AudioId.ToiletFlush);
        yield return Wait.Seconds(3);
        if (run.IsNewest) JumpOutOfCabin();
    }

    IEnumerator<Wait> TakeFright()
    {
        var run = errands.Next();
        yield return Wait.Seconds(.2f);
        if (!run.IsNewest) yield break;
        airport.StopVO(singAudioID);
        animator.SetTrigger("Freak");
        airport.PlayVO(freakAudioID);
        yield return Wait.Seconds(.3f);
        if (run.IsNewest) Object.GetAbove<StationWithDoor>()?.Close();
    }

    IEnumerator<Wait> StandInXRay(XRayMachine machine, float duration)
    {
        var run = errands.Next();
        machine.Animator.SetTrigger("DoXRay");
        GazzleAt(Viewer, duration);
        yield return Wait.Seconds(1);
        foreach (var point in machine.gazzlePoints)
        {
            if (!run.IsNewest) yield break;
            this.LookAt(point, duration);
            yield return Wait.Seconds(duration / (machine.gazzlePoints.Length + 1));
        }
        if (!run.IsNewest) yield break;
        this.LookAt(Viewer, 3);
        yield return Wait.Seconds(1);
        if (!run.IsNewest) yield break;
        visitedStations.Add(machine);
        machine.Reset();
        yield return Wait.Seconds(1);
        if (run.IsNewest) JumpOutOfCabin();
    }

    IEnumerator<Wait> KeepEyesShut(float duration)
    {
        var run = errands.Now;
        eyesForceClosed = true;
        yield return Over(duration, _ => ShowEyes(open: false), asLongAs: () => run.IsNewest);
        ShowEyes(open: true);
        eyesForceClosed = false;
    }

    IEnumerator<Wait> LeaveCabin()
    {
        const float Crouch = .3f, Seconds = .5f;
        var run = errands.Next();
        var cabin = Object.GetAbove<StationWithDoor>();
        cabin?.Open();
        SetSitPoseActive(false);
        ToIdle();
        do yield return Wait.Frame;
        while (run.IsNewest && !IsIdle());
        if (!run.IsNewest) yield break;

        animator.SetTrigger("Jump");
        airport.PlayAudio(jumpAudioID);
        var (start, target) = (Transform.Position, (Transform.Position + 2 * Transform.Forward) with { Y = floorLevel });
        IsInAir = true;
        yield return Over(Crouch + Seconds, asLongAs: () => run.IsNewest, step: t =>
            Transform.Position = Blend.Lerp(start, target, ((Crouch + Seconds) * t - Crouch) / Seconds));
        // The finger that has taken it frees the peg, or finds it another.
        if (!run.IsNewest) yield break;
        DetachFromBaseSnapPeg(SnapPeg, false);
        IsInAir = false;
        if (cabin is { StationPeg.AttachedItem: null }) cabin.Close();
        Celebrate();
        yield return Wait.Seconds(1.5f);
        if (run.IsNewest) GoToStation(airport.gateArriveStation);
    }

    IEnumerator<Wait> TurnAndWave(Transform target)
    {
        var run = errands.Now;
        TurnTo(target);
        yield return Wait.Seconds(.25f);
        while (run.IsNewest && !IsIdle()) yield return Wait.Frame;
        if (run.IsNewest && target.IsAlive()) WaveAt(target);
    }
}
