namespace Mobbi.RacingCars;

/// <summary>
/// Manages the endless road of the race. The car stays in place, while the road scrolls towards the camera with everything on it. Each time
/// the car reaches the end of a road segment, a new segment and a new obstacle spawn in the distance.
/// </summary>
public sealed class RoadManager_GPRX : Component
{
    const float CarRotationModifier = 2;
    const float WheelTurnFactor = 80;

    /// <summary>Multiplier for the scroll speed of the road during a speed boost.</summary>
    const float BoostFactor = 2;

    /// <summary>Multiplier for the scroll speed of the road while an overtaking car is catching up from behind.</summary>
    const float PassingFactor = .25f;

    static readonly Vector3 spawnPosition = new(0, -.01f, 80);
    static readonly Vector3 trafficLightsSpawnPosition = new(0, 0, -16);

    // X coordinates of the lanes for obstacles: centre, left, right.
    static readonly float[] roadLanes = [0, -RoadModel.LaneWidth, RoadModel.LaneWidth];

    /// <summary>Prefab of the first road segment of a race.</summary>
    public Road_GPRX startingRoad = null!;

    /// <summary>Prefabs of the ordinary road segments. A random one is used for each segment after the first.</summary>
    public Road_GPRX[] roads = [];

    /// <summary>Prefabs of the special road segments, which appear only occasionally.</summary>
    public Road_GPRX[] incidentalRoads = [];

    /// <summary>Obstacle prefabs. The first one in the array is always the first obstacle of a race.</summary>
    public Obstacle_GPRX[] obstacles = [];

    public SpeedBoosters_GPRX speedBoosterPrefab = null!;
    public TrafficLight_GPRX trafficLightPrefab = null!;
    public FinishLine_GPRX finishLine = null!;

    public Car_GPRX car = null!;
    public CollectableManager_GPRX collectableManager = null!;

    /// <summary>Car that occasionally overtakes the player. Inactive at other times.</summary>
    public CarNPC_GPRX passingCar = null!;

    readonly Queue<Road_GPRX> activeRoads = new();
    readonly RoadDrive drive = new();
    readonly IncidentalRoadPicker incidentalRoadPicker;
    readonly RoadObstacles roadObstacles;
    readonly PassingCarDrive passingCarDrive;

    // Road segment that the car has just left, or null. It is still visible behind the car.
    Road_GPRX? roadBehindCar;

    TrafficLight_GPRX? trafficLight;

    public RoadManager_GPRX()
    {
        incidentalRoadPicker = new(this);
        roadObstacles = new(this);
        passingCarDrive = new(this);
    }

    public event Action<Road_GPRX>? OnRoadSegmentAdded, OnRoadSegmentRemoved;

    /// <summary>Current multiplier for the scroll speed of the road. Depends on speed boosts and overtaking cars.</summary>
    public float StepMultiplier => (IsBoosting ? BoostFactor : 1) * (passingCarDrive.IsCatchingUp ? PassingFactor : 1);

    public bool IsBoosting { get; set; }

    public bool IsCarMoving { get; set; }

    /// <summary>Whether the cars are waiting for the traffic light to turn green.</summary>
    public bool TrafficStop { get; set; }

    public IReadOnlyList<Obstacle_GPRX> ActiveObstacles => roadObstacles.Active;

    /// <summary>Returns the x coordinate of an obstacle lane.</summary>
    /// <param name="lane">0 for the centre, 1 for the left lane, 2 for the right lane.</param>
    public static float GetLaneX(int lane) => roadLanes[lane];

    /// <summary>Resets the road and everything on it for a new race.</summary>
    public void ResetRoad()
    {
        IsCarMoving = false;
        TrafficStop = true;
        foreach (var road in activeRoads) road.Object.Destroy();
        activeRoads.Clear();
        roadBehindCar?.Object.Destroy();
        roadBehindCar = null;
        roadObstacles.Reset();
        incidentalRoadPicker.Reset();
        IsBoosting = false;
        collectableManager.Reset();
        SpawnInitialRoads();
    }

    public void StartTrafficLights() => trafficLight.AliveOrNull()?.StartLightSequence();

    public void SpawnFinishLine() => roadObstacles.SpawnFinishLine();

    /// <summary>Stops an obstacle from scrolling with the road.</summary>
    public void RemoveObstacle(Obstacle_GPRX obstacle) => roadObstacles.Remove(obstacle);

    public void SubscribeLaneEvents(Action<ITouchable> handler)
    {
        foreach (var lane in activeRoads.SelectMany(static road => road.laneHitboxes)) lane.OnTap += handler;
    }

    public void UnsubscribeLaneEvents(Action<ITouchable> handler)
    {
        foreach (var lane in activeRoads.SelectMany(static road => road.laneHitboxes)) lane.OnTap -= handler;
    }

    public void HandleTransitionIn() => passingCarDrive.End();

    public void HandleTransitionInComplete() => collectableManager.OnAllStarsCollected += SpawnFinishLine;

    /// <summary>
    /// Called when the player leaves the sub-scene. Stops the traffic light and keeps the finish line from appearing, but lets an
    /// overtaking car drive on.
    /// </summary>
    public void HandleTransitionAway()
    {
        collectableManager.OnAllStarsCollected -= SpawnFinishLine;
        trafficLight.AliveOrNull()?.StopCoroutines();
    }

    /// <summary>Makes a random car overtake the player. Returns false if another car is still overtaking.</summary>
    public bool TrySpawnPassingCar(Vector3 lanePosition, int laneIndex)
    {
        if (passingCarDrive.IsRunning) return false;
        passingCarDrive.Start(lanePosition.X, laneIndex, activeRoads.Skip(1));
        PlaySound(SFX.rcrs_car_passby_fast);
        PlaySoundOnTransform(VO.character_weee, Transform);
        return true;
    }

    internal static T Spawn<T>(T template, Vector3 position) where T : Component =>
        template.Object.Copy(parent: null, position, Quaternion.Identity, isActive: true).Require<T>();

    protected override void OnCreated() => incidentalRoadPicker.ScheduleNext();

    protected override void OnStarted() => SpawnInitialRoads();

    protected override void OnLateUpdate()
    {
        if (!IsCarMoving) return;
        var (step, direction) = drive.Advance(StepMultiplier);
        Steer(direction);
        Scroll(step);
        if (drive.HasArrived) SpawnNextRoad();
    }

    void Steer(Vector3 direction)
    {
        if (direction != default) car.LookAtTarget(direction, StepMultiplier * CarRotationModifier);
        car.CarComponentBuilder.SetWheelsDirection(direction.X * WheelTurnFactor);
    }

    /// <summary>Scrolls the road and everything on it.</summary>
    void Scroll(Vector3 step)
    {
        roadBehindCar?.UpdateRoad(step);
        foreach (var road in activeRoads) road.UpdateRoad(step);
        roadObstacles.Move(step);
    }

    void SpawnInitialRoads()
    {
        drive.InitializeRoad(SpawnRoad(startingRoad, offset: 2 * RoadPath.Length));
        SpawnRoad(GameRandom.Pick(roads), offset: RoadPath.Length);
        SpawnRoad(GameRandom.Pick(roads), offset: 0);
        roadObstacles.InstantiateFirstObstacle(drive.PathEnd);
        trafficLight = Spawn(trafficLightPrefab, trafficLightsSpawnPosition);
        roadObstacles.Add(trafficLight);
    }

    /// <summary>Spawns a road segment in the distance.</summary>
    /// <param name="ordinaryRoad">Prefab to use unless a special segment is due.</param>
    /// <param name="offset">Offset from the usual spawn position towards the camera, in units.</param>
    Road_GPRX SpawnRoad(Road_GPRX ordinaryRoad, float offset)
    {
        var road = Spawn(incidentalRoadPicker.TakeIfDue() ?? ordinaryRoad, spawnPosition);
        if (passingCarDrive.IsRunning) passingCarDrive.AddSegment(road);
        road.UpdateRoad(new(0, 0, offset));
        activeRoads.Enqueue(road);
        OnRoadSegmentAdded?.Invoke(road);
        return road;
    }

    // Called when the car has reached the end of its road segment: adds a segment and an obstacle in the distance.
    void SpawnNextRoad()
    {
        var passedRoad = activeRoads.Dequeue();
        OnRoadSegmentRemoved?.Invoke(passedRoad);
        SpawnRoad(GameRandom.Pick(roads), offset: 0);
        roadObstacles.InstantiateObstacle(drive.PathEnd);
        drive.InitializeRoad(activeRoads.Peek());
        roadBehindCar?.Object.Destroy();
        roadBehindCar = passedRoad;
    }
}
