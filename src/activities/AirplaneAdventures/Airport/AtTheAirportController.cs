namespace Mobbi.AirplaneAdventures;

/// <summary>Airport scene controller. Spawns visitors, suitcases and planes, and finds free seats and stations for the visitors.</summary>
public sealed class AtTheAirportController : AirplaneSceneController<AtTheAirportController>
{
    const float keepVisitorsFacingCameraPeriod = 4;

    public enum AudioId
    {
        ToiletFlush, PeeLoop, RandomFart, Conveyor_Belt_Loop, Big_Plane_Engine_Idle_Loop, Big_Plane_Engine_Fly_Loop, Big_Plane_Tire_Skid_01,
        Big_Plane_Tire_Skid_02, XRay_On, XRay_Complete, XRay_Loop, Door_Plane_Open, Door_Plane_Close, Door_Cabin_Open, Door_Cabin_Close,
        NeedToPee_Generic,
    }

    /// <summary>Shared sound source for the footsteps and landings of all airport visitors.</summary>
    public SoundSource aSourceOther = null!;

    public SceneObject[] adultVisitorsPrefabs = [];
    public SceneObject[] planesPrefabs = [];
    public SceneObject suitcasePrefab = null!;

    /// <summary>Maximum number of visitors at the airport at the same time.</summary>
    public int gateCapacity = 5;

    public Station gateSpawnStation = null!;
    public Station toiletStation = null!;
    public Station xRayStation = null!;
    public Station planeBoardingStation = null!;
    public WaitingArea gateArriveStation = null!;
    public Station[] seatStations = [];
    public HumanConveyorBelt conveyorBelt = null!;

    /// <summary>Colours of the arriving planes. Each new plane takes the next colour in the array.</summary>
    public Colour[] planeTopTextures = [];

    readonly List<AirportVisitor> airportVisitors = [];
    readonly List<Suitcase> suitcases = [];
    Station[] allStations = [];
    AirportVisitor? lastSpawnedVisitor;
    int planeTopTextureIndex;

    /// <summary>All airport visitors, in order of arrival.</summary>
    public IReadOnlyList<AirportVisitor> AirportVisitors => airportVisitors;

    /// <summary>Plane parked at the gate, or null while a plane is landing or taking off.</summary>
    public BigAirplane? ParkedAirplane { get; set; }

    public XRayMachine XRayMachine => (XRayMachine)xRayStation;

    protected override void OnStarted()
    {
        allStations = [gateSpawnStation, gateArriveStation, toiletStation, xRayStation, .. seatStations];
        base.OnStarted();
        RunCoroutine(SpawnVisitors());
    }

    IEnumerator<Wait> SpawnVisitors()
    {
        const float SecondsBetweenVisitors = 2;
        while (true)
        {
            if (IsActiveScene && airportVisitors.Count < gateCapacity) SpawnVisitor();
            yield return Wait.Seconds(SecondsBetweenVisitors);
        }
    }

    void SpawnVisitor()
    {
        var visitor = SpawnUniqueVisitor(gateSpawnStation.StandingPlace.Position, Quaternion.Identity);
        airportVisitors.Add(visitor);
        visitor.SetAudioSource(aSourceOther);
        visitor.GoToStation(gateArriveStation);
        if (ParkedAirplane is { } plane) visitor.AddSnapPegs(plane.sitPegs);
        visitor.AddSnapPegs(allStations.Select(static station => station.StationPeg).OfType<BaseSnapPeg>());
        bool bringsSuitcase = lastSpawnedVisitor.IsAlive() && GameRandom.Range(0, 2) == 0
            && lastSpawnedVisitor.ItemHoldParent is { Children.Count: 0 };
        if (bringsSuitcase) GiveSuitcaseTo(visitor);
        UpdateSnappingForAllSuitcases();
        lastSpawnedVisitor = visitor;
    }

    /// <summary>Spawns an airport visitor from a random prefab. Prefers prefabs that are not in the scene yet.</summary>
    public AirportVisitor SpawnUniqueVisitor(Vector3 position, Quaternion rotation)
    {
        var unused = Array.FindAll(adultVisitorsPrefabs, prefab => !airportVisitors.Exists(other => other.VisitorPrefabID == prefab.Name));
        var template = GameRandom.Pick(unused.Length > 0 ? unused : adultVisitorsPrefabs);
        var visitor = template.Copy(position: position, rotation: rotation, isActive: true).Require<AirportVisitor>();
        visitor.VisitorPrefabID = template.Name;
        return visitor;
    }

    void GiveSuitcaseTo(AirportVisitor visitor)
    {
        var suitcase = suitcasePrefab.Copy(isActive: true).Require<Suitcase>();
        visitor.AssignItem(suitcase);
        suitcases.Add(suitcase);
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

    public override void HandleTimeOut() =>
        airportVisitors.FindAll(static visitor => visitor.IsWaitingAround).RandomElement()?.HandleTimeOut();

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Routines.Add(RunCoroutine(KeepVisitorsFacingCamera()));
    }

    IEnumerator<Wait> KeepVisitorsFacingCamera()
    {
        while (true)
        {
            yield return Wait.Seconds(keepVisitorsFacingCameraPeriod);
            MakeRandomIdleVisitorFaceCamera();
            SendUnreachableVisitorToGate();
        }
    }

    void MakeRandomIdleVisitorFaceCamera() =>
        airportVisitors.FindAll(visitor => visitor.IsWaitingAround && IsFacingAway(visitor)).RandomElement()?.TurnToCamera();

    bool IsFacingAway(AirportVisitor visitor)
    {
        const float MaxAngle = 60;
        var toCamera = (MainCam.Transform.Position - visitor.Transform.Position) with { Y = 0 };
        return Angle.Between(visitor.Transform.Forward, toCamera) > MaxAngle;
    }

    void SendUnreachableVisitorToGate() =>
        airportVisitors.Find(visitor => visitor is { IsWaitingAround: true, IsQueueing: false } && IsOutOfViewOrCovered(visitor))
            ?.GoToStation(gateArriveStation);

    // Whether a visitor is unreachable for the player, because it is off the screen or at the same position as another visitor.
    bool IsOutOfViewOrCovered(AirportVisitor visitor)
    {
        const float MinDistance = .5f;
        var position = visitor.Transform.Position;
        if (!MainCam.IsInView(position)) return true;
        return airportVisitors.Exists(other => other != visitor && other.IsWaitingAround
            && Vector3.Distance(other.Transform.Position, position) < MinDistance);
    }

    public void LandNewPlane()
    {
        var plane = GameRandom.Pick(planesPrefabs).Copy(isActive: true).Require<BigAirplane>();
        plane.SetTopTexture(planeTopTextures[planeTopTextureIndex]);
        planeTopTextureIndex = (planeTopTextureIndex + 1) % planeTopTextures.Length;
    }

    public void PlaneParked(BigAirplane plane)
    {
        ParkedAirplane = plane;
        foreach (var visitor in airportVisitors) visitor.AddSnapPegs(plane.sitPegs);
        UpdateSnappingForAllSuitcases();
    }

    /// <summary>Closes boarding for visitors and suitcases. Called when a plane leaves the gate.</summary>
    public void HandlePlaneLeaving(BigAirplane plane)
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

    /// <summary>
    /// Returns a random free station for a visitor, or null if there is none. The toilet always counts as free, because visitors queue for
    /// it.
    /// </summary>
    /// <param name="exceptions">Stations to exclude.</param>
    public Station? GetRandomAvailableStation(List<Station> exceptions)
    {
        return Array.FindAll(allStations, IsAvailable).RandomElement();

        bool IsAvailable(Station station) =>
            station.StationPeg is { } peg && (peg.AttachedItem is null || station == toiletStation) && !exceptions.Contains(station);
    }

    public bool IsSeatStation(Station? station) => Array.IndexOf(seatStations, station) >= 0;

    public Station? GetClosestStation(Vector3 position) => FindClosest(allStations, position);

    /// <summary>Returns the free waiting seat closest to a position, or null if all seats are occupied.</summary>
    public Station? GetClosestAvailableSeat(Vector3 position) =>
        FindClosest(seatStations.Where(static seat => seat.StationPeg is { AttachedItem: null }), position);

    static Station? FindClosest(IEnumerable<Station> stations, Vector3 position) =>
        stations.MinBy(station => Vector3.DistanceSquared(station.StandingPlace.Position, position));

    public static void VisitorArrivedToStation(Station station, ComplexCharacter character) =>
        (character as AirportVisitor)?.ArrivedToStation(station);

    public static void ItemAssignedToStation(Station station, SceneObject item) => item.Get<AirportVisitor>()?.FallAsleep(1.5f);

    /// <summary>Gives a visitor the highest avoidance priority, so that all other visitors make way.</summary>
    public void SetTopNavPriority(AirportVisitor prioritised)
    {
        foreach (var visitor in airportVisitors)
            if (visitor == prioritised) visitor.SetNavAgentPriority(0);
            else visitor.ShiftNavAgentPriority(1);
    }

    public void ConveyorBeltSpeedChanged()
    {
        foreach (var visitor in airportVisitors) visitor.HandleConveyorBeltSpeedChanged();
    }

    public void WakeUpSleepingVisitors()
    {
        foreach (var visitor in airportVisitors)
            if (visitor is { IsSleeping: true, Seat: not null }) visitor.NextAction();
    }
}
