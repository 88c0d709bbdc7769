namespace Mobbi.AirplaneAdventures;

/// <summary>Runs the terminal: who arrives, where they may go, which plane waits, and who may take a suitcase.</summary>
public sealed class AtTheAirportController : AirplaneSceneController<AtTheAirportController>
{
    const float keepVisitorsFacingCameraPeriod = 4;

    public enum AudioId
    {
        ToiletFlush, PeeLoop, RandomFart, Conveyor_Belt_Loop, Big_Plane_Engine_Idle_Loop, Big_Plane_Engine_Fly_Loop, Big_Plane_Tire_Skid_01,
        Big_Plane_Tire_Skid_02, XRay_On, XRay_Complete, XRay_Loop, Door_Plane_Open, Door_Plane_Close, Door_Cabin_Open, Door_Cabin_Close,
        NeedToPee_Generic,
    }

    /// <summary>Plays the steps and landings of all visitors.</summary>
    public SoundSource aSourceOther = null!;

    public SceneObject[] adultVisitorsPrefabs = [], planesPrefabs = [];
    public SceneObject suitcasePrefab = null!;

    /// <summary>No more visitors than this are there at once.</summary>
    public int gateCapacity = 5;

    public Station gateSpawnStation = null!, toiletStation = null!, xRayStation = null!, planeBoardingStation = null!;
    public WaitingArea gateArriveStation = null!;
    public Station[] seatStations = [];
    public HumanConveyorBelt conveyorBelt = null!;

    /// <summary>The liveries of the planes, in turn.</summary>
    public Colour[] planeTopTextures = [];

    readonly List<AirportVisitor> airportVisitors = [];
    readonly List<Suitcase> suitcases = [];
    Station[] allStations = [];
    AirportVisitor? lastSpawnedVisitor;
    int planeTopTextureIndex;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<AirportVisitor> AirportVisitors => airportVisitors;

    /// <summary>None while a plane lands or leaves.</summary>
    public BigAirplane? ParkedAirplane { get; set; }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Routines.Add(Run(KeepVisitorsFacingCamera()));
    }

    public override void HandleTimeOut() => airportVisitors.FindAll(static visitor => visitor.IsLoitering).RandomElement()?.HandleTimeOut();

    /// <summary>Somebody who is not there yet, if there is any such.</summary>
    public AirportVisitor SpawnUniqueVisitor(Vector3 position, Quaternion rotation)
    {
        var absent = Array.FindAll(adultVisitorsPrefabs, one => !airportVisitors.Exists(visitor => visitor.VisitorPrefabID == one.Name));
        var template = Chance.Pick(absent.Length > 0 ? absent : adultVisitorsPrefabs);
        var newcomer = template.Copy(at: position, turned: rotation, isActive: true).Require<AirportVisitor>();
        newcomer.VisitorPrefabID = template.Name;
        return newcomer;
    }

    /// <summary>The toilet counts also when it is taken: one queues for it.</summary>
    public Station? GetRandomAvailableStation(List<Station> exceptions) => Array.FindAll(allStations, station =>
        station.StationPeg is { } peg && (peg.AttachedItem is null || station == toiletStation) && !exceptions.Contains(station))
            .RandomElement();

    public bool IsSeatStation(Station? station) => Array.IndexOf(seatStations, station) >= 0;

    public Station? GetClosestStation(Vector3 position) => Closest(allStations, position);

    /// <summary>None if somebody sits on every one.</summary>
    public Station? GetClosestAvailableSeat(Vector3 position) =>
        Closest(seatStations.Where(static seat => seat.StationPeg is { AttachedItem: null }), position);

    public static void VisitorArrivedToStation(Station station, ComplexCharacter character) =>
        (character as AirportVisitor)?.ArrivedToStation(station);

    public static void ItemAssignedToStation(Station station, SceneObject item) => item.Get<AirportVisitor>()?.FallAsleep(1.5f);

    /// <summary>All others give way.</summary>
    public void SetTopNavPriority(AirportVisitor first)
    {
        foreach (var visitor in airportVisitors)
            if (visitor == first) visitor.SetNavAgentPriority(0);
            else visitor.ShiftNavAgentPriority(1);
    }

    public void ConveyorBeltSpeedChanged()
    {
        foreach (var visitor in airportVisitors) visitor.ConveyorBeltSpeedChanged();
    }

    public void WakeUpSleepingVisitors()
    {
        foreach (var visitor in airportVisitors)
            if (visitor is { IsSleeping: true, Seat: not null }) visitor.NextAction();
    }

    public void PlaneParked(BigAirplane plane)
    {
        ParkedAirplane = plane;
        foreach (var visitor in airportVisitors) visitor.AddSnapPegs(plane.sitPegs);
        UpdateSnappingForAllSuitcases();
    }

    /// <summary>Nobody and nothing gets on any more.</summary>
    public void PlaneLeaves(BigAirplane plane)
    {
        ParkedAirplane = null;
        foreach (var visitor in airportVisitors) visitor.RemoveSnapPegs(plane.sitPegs);
        UpdateSnappingForAllSuitcases();
    }

    public void PlaneFlewAway(BigAirplane plane)
    {
        airportVisitors.RemoveAll(visitor => visitor.Transform.IsDescendantOf(plane.Transform));
        plane.Object.Destroy();
        UpdateSnappingForAllSuitcases();
        LandNewPlane();
    }

    public void LandNewPlane()
    {
        Chance.Pick(planesPrefabs).Copy(isActive: true).Require<BigAirplane>().SetTopTexture(planeTopTextures[planeTopTextureIndex]);
        planeTopTextureIndex = (planeTopTextureIndex + 1) % planeTopTextures.Length;
    }

    public void UnregisterSuitcase(Suitcase suitcase) => suitcases.Remove(suitcase);

    public void UpdateSnappingForSuitcase(Suitcase suitcase)
    {
        var drag = suitcase.draggableItem;
        drag.ClearSnapPegs();
        drag.ClearSnapToCharacters();
        drag.AddSnapPeg(xRayStation.StationPeg!);
        if (ParkedAirplane is { } plane) drag.AddSnapPegs(plane.luggagePegs);
        drag.AddSnapToCharacters(airportVisitors.Where(static visitor => visitor.Seat is null));
    }

    public void UpdateSnappingForAllSuitcases() => suitcases.ForEach(UpdateSnappingForSuitcase);

    protected override void OnStarted()
    {
        allStations = [gateSpawnStation, gateArriveStation, toiletStation, xRayStation, .. seatStations];
        base.OnStarted();
        Run(BringVisitors());
    }

    static Station? Closest(IEnumerable<Station> stations, Vector3 position) =>
        stations.MinBy(station => Vector3.DistanceSquared(station.StandingPlace.Position, position));

    IEnumerator<Wait> BringVisitors()
    {
        while (true)
        {
            if (IsActiveScene && airportVisitors.Count < gateCapacity) Admit();
            yield return Wait.Seconds(2);
        }
    }

    void Admit()
    {
        var visitor = SpawnUniqueVisitor(gateSpawnStation.StandingPlace.Position, Quaternion.Identity);
        airportVisitors.Add(visitor);
        visitor.SetAudioSource(aSourceOther);
        visitor.GoToStation(gateArriveStation);
        if (ParkedAirplane is { } plane) visitor.AddSnapPegs(plane.sitPegs);
        visitor.AddSnapPegs(allStations.Select(static station => station.StationPeg).OfType<BaseSnapPeg>());
        if (lastSpawnedVisitor.IsAlive() && Chance.Between(0, 2) == 0 && lastSpawnedVisitor.ItemHoldParent is { Children.Count: 0 })
        {
            var suitcase = suitcasePrefab.Copy(isActive: true).Require<Suitcase>();
            visitor.AssignItem(suitcase);
            suitcases.Add(suitcase);
        }
        UpdateSnappingForAllSuitcases();
        lastSpawnedVisitor = visitor;
    }

    IEnumerator<Wait> KeepVisitorsFacingCamera()
    {
        while (true)
        {
            yield return Wait.Seconds(keepVisitorsFacingCameraPeriod);
            MakeRandomIdleVisitorFaceCamera();
            FetchWhoeverIsLost();
        }
    }

    // One was put down where another stands, or was pushed out of the picture: no finger would get at it.
    void FetchWhoeverIsLost() => airportVisitors.Find(visitor => visitor is { IsLoitering: true, IsQueueing: false }
        && (!MainCam.IsInPicture(visitor.Transform.Position)
            || airportVisitors.Exists(other => other != visitor && other.IsLoitering
                && Vector3.Distance(other.Transform.Position, visitor.Transform.Position) < .5f)))
        ?.GoToStation(gateArriveStation);

    void MakeRandomIdleVisitorFaceCamera() => airportVisitors.FindAll(visitor => visitor.IsLoitering
        && Angle.Between(visitor.Transform.Forward, (MainCam.Transform.Position - visitor.Transform.Position) with { Y = 0 }) > 60)
        .RandomElement()?.TurnToCamera();
}
