namespace Mobbi.RacingCars;

/// <summary>
/// The endless road. The car never moves on: the road slides toward the viewer, with everything on it, and a new stretch and a new surprise
/// come at its far end.
/// </summary>
public sealed class RoadManager_GPRX : Component
{
    const float StretchLength = 40;
    const float StepModifier = 16;
    const float CarRotationModifier = 2;
    const float WheelTurnFactor = 80;
    const float ObstacleDespawnZ = -25;
    const float Boost = 2;
    const float Waiting = .25f;
    const int MaxSpawnsBetweenBoosters = 10;

    // For a car that passes: how far behind the other it begins, and how it comes alongside.
    const float PassStartDistance = 10;
    const float PassLead = 1.8f;
    const float PassSeconds = .35f;
    const float SecondsPerStretch = 1;

    static readonly Vector3 spawnPosition = new(0, -.01f, 80);
    static readonly Vector3 trafficLightsSpawnPosition = new(0, 0, -16);
    static readonly Vector3 pathStart = new(0, 0, 60);

    // Those of obstacles: centre, left, right.
    static readonly float[] roadLanes = [0, -3.5f, 3.5f];

    // Templates.
    public Road_GPRX startingRoad = null!;
    public Road_GPRX[] roads = [];

    /// <summary>Once in a while.</summary>
    public Road_GPRX[] incidentalRoads = [];

    /// <summary>The first one is also the first of a race.</summary>
    public Obstacle_GPRX[] obstacles = [];

    public SpeedBoosters_GPRX speedBoosterPrefab = null!;
    public TrafficLight_GPRX trafficLightPrefab = null!;
    public FinishLine_GPRX finishLine = null!;

    public Car_GPRX car = null!;
    public CollectableManager_GPRX collectableManager = null!;

    /// <summary>Switched off while nobody passes.</summary>
    public CarNPC_GPRX passingCar = null!;

    readonly List<Obstacle_GPRX> activeObstacles = [];
    readonly Queue<Road_GPRX> activeRoads = new();
    readonly List<WayPath> passingWayPaths = [];

    // Behind the car, and still in the picture.
    Road_GPRX? lastRoad;

    Vector3 previousPosition = pathStart;
    WayPath? wayPath;
    float targetStep;
    float progress;
    int roadIncidentalCounter;
    int maxCountBetweenRoadIncidentals;
    int boosterSpawnCounter;
    int passingCarLaneIndex;
    bool spawnFinishLineNext;
    bool isPassingCarMovingUp;
    TrafficLight_GPRX? trafficLight;
    PathFollower_GPRX? pathFollowerController;

    public event Action<Road_GPRX>? OnRoadSegmentAdded, OnRoadSegmentRemoved;

    /// <summary>A boost doubles the pace, and it slows down for a car that comes up from behind.</summary>
    public float StepMultiplier => (IsBoosting ? Boost : 1) * (isPassingCarMovingUp ? Waiting : 1);

    public bool IsBoosting { get; set; }

    public bool IsCarMoving { get; set; }

    /// <summary>The light is not green yet.</summary>
    public bool TrafficStop { get; set; }

    public IReadOnlyList<Obstacle_GPRX> ActiveObstacles => activeObstacles;

    /// <summary>The x of a lane of obstacles.</summary>
    public static float LaneX(int lane) => roadLanes[lane];

    /// <summary>For a new race.</summary>
    public void ResetRoad()
    {
        IsCarMoving = false;
        TrafficStop = true;
        foreach (var road in activeRoads) road.Object.Destroy();
        activeRoads.Clear();
        lastRoad?.Object.Destroy();
        lastRoad = null;
        foreach (var obstacle in activeObstacles) obstacle.Object.Destroy();
        activeObstacles.Clear();
        boosterSpawnCounter = 0;
        roadIncidentalCounter = 0;
        isPassingCarMovingUp = false;
        IsBoosting = false;
        spawnFinishLineNext = false;
        progress = 0;
        previousPosition = pathStart;
        collectableManager.Reset();
        SpawnInitialRoads();
    }

    public void StartTrafficLights() => trafficLight.OrNull()?.StartLightSequence();

    public void SpawnFinishLine() => spawnFinishLineNext = true;

    /// <summary>It no longer moves with the road.</summary>
    public void RemoveObstacle(Obstacle_GPRX obstacle) => activeObstacles.Remove(obstacle);

    public void SubscribeLaneEvents(Action<ITouchable> handler)
    {
        foreach (var lane in activeRoads.SelectMany(static road => road.laneHitboxes)) lane.OnTap += handler;
    }

    public void UnsubscribeLaneEvents(Action<ITouchable> handler)
    {
        foreach (var lane in activeRoads.SelectMany(static road => road.laneHitboxes)) lane.OnTap -= handler;
    }

    public void HandleTransitionIn() => EndPassing();

    public void HandleTransitionInComplete() => collectableManager.OnAllStarsCollected += SpawnFinishLine;

    /// <summary>Whoever is passing drives on, out of sight.</summary>
    public void HandleTransitionAway()
    {
        collectableManager.OnAllStarsCollected -= SpawnFinishLine;
        trafficLight.OrNull()?.StopCoroutines();
    }

    /// <summary>False if one is on its way already.</summary>
    public bool TrySpawnPassingCar(Vector3 lanePosition, int laneIndex)
    {
        if (passingCar.Object.IsActive) return false;
        passingCarLaneIndex = laneIndex;
        isPassingCarMovingUp = true;
        var parent = passingCar.Transform.Parent!;
        parent.SetPose(new(lanePosition.X, 0, car.Transform.Parent!.Position.Z - PassStartDistance), Quaternion.Identity);
        passingCar.Object.IsActive = true;
        passingCar.CarComponentBuilder.RandomCar();
        passingWayPaths.Clear();
        passingWayPaths.AddRange(activeRoads.Skip(1).Select(road => road.passingWayPaths[laneIndex]));
        parent.MoveTo(PassSeconds, z: passingWayPaths[0].GetPoint(0).Z - PassLead).Eased(Ease.Linear).WhenDone(() =>
        {
            isPassingCarMovingUp = false;
            PassingCarFollowRoad(0);
        });
        PlaySound(SFX.rcrs_car_passby_fast);
        PlaySoundOnTransform(VO.character_weee, Transform);
        return true;
    }

    protected override void OnCreated() => maxCountBetweenRoadIncidentals = Chance.Range(6, 15);

    protected override void OnStarted() => SpawnInitialRoads();

    protected override void OnLateUpdate()
    {
        if (!IsCarMoving || wayPath is null) return;
        progress = MathF.Min(1, progress + Time.Delta * StepMultiplier / targetStep);
        var (position, direction) = PathSampler.Sample(wayPath, progress);
        if (direction != default) car.LookAtTarget(direction, StepMultiplier * CarRotationModifier);
        car.CarComponentBuilder.SetWheelsDirection(direction.X * WheelTurnFactor);
        var step = position - previousPosition;
        previousPosition = position;
        lastRoad?.UpdateRoad(step);
        foreach (var road in activeRoads) road.UpdateRoad(step);
        for (int i = activeObstacles.Count - 1; i >= 0; i--)
        {
            var obstacle = activeObstacles[i];
            obstacle.UpdateRoad(step);
            if (obstacle.Transform.Position.Z >= ObstacleDespawnZ) continue;
            activeObstacles.RemoveAt(i);
            obstacle.Object.Destroy();
        }
        if (progress >= 1) SpawnNext();
    }

    void SpawnInitialRoads()
    {
        InitializeRoad(InstantiateRoad(firstRoad: true, 2 * StretchLength));
        InstantiateRoad(firstRoad: false, StretchLength);
        InstantiateRoad(firstRoad: false, 0);
        InstantiateObstacle(firstObstacle: true);
        trafficLight = Spawn(trafficLightPrefab, trafficLightsSpawnPosition);
        activeObstacles.Add(trafficLight);
    }

    Road_GPRX InstantiateRoad(bool firstRoad, float back)
    {
        var template = firstRoad ? startingRoad : Chance.Pick(roads);
        if (++roadIncidentalCounter >= maxCountBetweenRoadIncidentals && incidentalRoads.Length > 0)
        {
            template = Chance.Pick(incidentalRoads);
            roadIncidentalCounter = 0;
            maxCountBetweenRoadIncidentals = Chance.Range(6, 15);
        }
        var road = Spawn(template, spawnPosition);
        if (passingCar.Object.IsActive) passingWayPaths.Add(road.passingWayPaths[passingCarLaneIndex]);
        road.UpdateRoad(new(0, 0, back));
        activeRoads.Enqueue(road);
        OnRoadSegmentAdded?.Invoke(road);
        return road;
    }

    void InitializeRoad(Road_GPRX road)
    {
        wayPath = road.wayPath;
        targetStep = wayPath.GetLength(4) / StepModifier;
    }

    void InstantiateObstacle(bool firstObstacle)
    {
        var template = spawnFinishLineNext ? finishLine : firstObstacle ? obstacles[0]
            : boosterSpawnCounter < MaxSpawnsBetweenBoosters ? Chance.Pick(obstacles) : speedBoosterPrefab;
        spawnFinishLineNext = false;
        int lane = Chance.Range(0, template.roadLanes);
        var obstacle = Spawn(template, wayPath!.GetPoint(1).Add(x: roadLanes[lane]));
        obstacle.SetLaneIndex(lane);
        activeObstacles.Add(obstacle);
        boosterSpawnCounter = obstacle is SpeedBoosters_GPRX ? 0 : boosterSpawnCounter + 1;
    }

    // The car has come to the end of its stretch.
    void SpawnNext()
    {
        var passed = activeRoads.Dequeue();
        OnRoadSegmentRemoved?.Invoke(passed);
        InstantiateRoad(firstRoad: false, 0);
        InstantiateObstacle(firstObstacle: false);
        previousPosition = pathStart;
        progress = 0;
        InitializeRoad(activeRoads.Peek());
        lastRoad?.Object.Destroy();
        lastRoad = passed;
    }

    void PassingCarFollowRoad(int index)
    {
        if (index >= passingWayPaths.Count)
        {
            EndPassing();
            return;
        }
        pathFollowerController?.Remove();
        pathFollowerController = Object.Add<PathFollower_GPRX>(follower => follower.Initialize(passingWayPaths[index],
            PathFollowerController.PathFollowMode.Once, rotateToPath: true, passingCar.Transform.Parent!, SecondsPerStretch,
            () => PassingCarFollowRoad(index + 1)));
    }

    void EndPassing()
    {
        Tweening.Kill(passingCar.Transform.Parent!);
        passingCar.Object.IsActive = false;
        pathFollowerController?.Remove();
        pathFollowerController = null;
        isPassingCarMovingUp = false;
    }

    static T Spawn<T>(T template, Vector3 position) where T : Component =>
        template.Object.Copy(null, position, Quaternion.Identity, isActive: true).Require<T>();
}
