using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Controller of the canoe trip sub-scene. When all four members of the family have boarded, the camera moves back and the river carries
/// rocks, rapids, ducks and fish towards the canoes.
/// </summary>
public sealed class CanoeAdventureController : CampingController<CanoeAdventureController>
{
    const int MaxPassengerLoad = 4;
    const int MaxObstacleCount = 3;

    /// <summary>Decrease of the scenery's speed factor per second while both canoes are idle.</summary>
    const float SpeedDecrease = .2f;

    /// <summary>Amount by which the speed factor of the water is lower than that of the scenery.</summary>
    const float RiverSpeedReduction = .15f;

    /// <summary>Interval between attempts to show the deer on the bank, in seconds.</summary>
    const float DeerInterval = 3;

    public CampingSplashController campingSplashController = null!;
    public ParallaxingController scenery = null!;

    /// <summary>Camera pose during the canoe trip. Before the trip, the camera shows the canoes at the bank.</summary>
    public CameraPose cameraRefRiverPoint;

    /// <summary>Pegs on the seats of both canoes.</summary>
    public BaseSnapPeg[] canoeSnapPegs = [];

    /// <summary>Pegs on the river bank, on which the figures stand until they board the canoes.</summary>
    public BaseSnapPeg[] riverBankEdgeSnapPegs = [];

    public CanoeController foregroundCanoe = null!;
    public CanoeController backgroundCanoe = null!;
    public CanoeAdventureCharacter[] canoeAdventureCharacters = [];

    /// <summary>Parent of the deer on the bank. It is a child of a scenery tile and scrolls with it.</summary>
    public Transform deerFamilyGroup = null!;

    // Inactive prefab of the duck that the river carries towards the canoes. The following fields contain the prefabs of the other
    // obstacles
    // and the fish.
    public RiverObstacle duckRiverObstacle = null!;
    public RiverObstacle turtleRiverObstacle = null!;
    public RiverObstacle rapidsRiverObstacle = null!;
    public RiverObstacle[] riverRockObstacles = [];
    public RiverFish riverFishTemplate = null!;

    /// <summary>Positions of the three lanes of the river, from the farthest to the nearest.</summary>
    public Transform[] riverLanePositions = [];

    /// <summary>Height of the river's surface, in units.</summary>
    public float riverHeight;

    readonly List<RiverObstacle> obstacles = [];
    // Canoe in each lane of the river, or null.
    readonly CanoeController?[] riverLanes = new CanoeController?[3];

    Coroutine? obstacleSpawning;
    Coroutine? fishSpawning;
    int passengersCount;
    int prevLanePosition = -1;
    float timeUntilDeer;

    /// <summary>Whether all members of the family have boarded and the canoe trip has begun.</summary>
    public bool IsIntroSequecneComplete { get; private set; }

    /// <summary>Whether the river flows and the scenery scrolls.</summary>
    public bool IsParalaxingEnabled { get; private set; }

    public float MinParallaxingSpeed { get; set; } = .5f;

    public float MaxParallaxingSpeed { get; set; } = 1;

    /// <summary>Speed factor of the river's water. Negative while the scenery stands still or scrolls slowly.</summary>
    public float RiverSpeedMultiplier { get; private set; } = -RiverSpeedReduction;

    /// <summary>Speed factor of the scenery and the obstacles on the canoe trip.</summary>
    public float sceneMultiplier { get; private set; }

    public float MinZDragPosition => riverLanePositions[^1].Position.Z;

    public float MaxZDragPosition => riverLanePositions[0].Position.Z;

    public bool IsBothCanoesFullyLoaded => passengersCount == MaxPassengerLoad;

    bool IsAnyCanoeInAir => foregroundCanoe.IsInAir || backgroundCanoe.IsInAir;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        SetParallaxState(true);
        StartSpawning();
        HandleTimeOut();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foregroundCanoe.CancelDrag();
        backgroundCanoe.CancelDrag();
        SetParallaxState(false);
        StopSpawning();
    }

    public override void HandleTimeOut()
    {
        const float WaveProbability = .8f;
        const float MaxDelay = 1.25f;
        foreach (var figure in canoeAdventureCharacters)
            if (GameRandom.Happens(WaveProbability)) After(GameRandom.Range(0, MaxDelay), () => figure.WaveAt(MainCamera.Transform));
    }

    public void AddBoatLoad() => passengersCount = Math.Min(passengersCount + 1, MaxPassengerLoad);

    public void RemoveBoatLoad() => passengersCount = Math.Max(passengersCount - 1, 0);

    /// <summary>
    /// Begins the canoe trip if all members of the family have just boarded. Returns whether the trip has begun, now or earlier.
    /// </summary>
    public bool CanoesFull()
    {
        if (IsIntroSequecneComplete) return true;
        if (!IsBothCanoesFullyLoaded) return false;
        StartTrip();
        return true;
    }

    public void CanoeCelebration() => MakeBothReact(CharacterReaction.Celebration);

    public void CanoeCheer() => MakeBothReact(CharacterReaction.Happy);

    /// <summary>
    /// Starts the river at its minimum speed, or stops it. The river does not start unless all members of the family are on board and no
    /// canoe is in the air.
    /// </summary>
    public void SetParallaxState(bool on)
    {
        if (on && (!IsBothCanoesFullyLoaded || IsAnyCanoeInAir || !IsActiveScene)) return;
        IsParalaxingEnabled = on;
        sceneMultiplier = on ? MinParallaxingSpeed : 0;
    }

    public void AddParallaxSpeed(float amount)
    {
        if (IsParalaxingEnabled && !IsAnyCanoeInAir) sceneMultiplier += amount;
    }

    public void AssignRiverLaneCanoe(int lane, CanoeController canoe)
    {
        for (int i = 0; i < riverLanes.Length; i++)
            if (riverLanes[i] == canoe) riverLanes[i] = null;
        riverLanes[lane] ??= canoe;
    }

    /// <summary>
    /// Returns the index of the nearest free lane of the river other than the current one, or the farthest lane if none is free.
    /// </summary>
    public int GetAvailableLane(int currentLane)
    {
        for (int lane = riverLanes.Length - 1; lane > 0; lane--)
            if (riverLanes[lane] is null && lane != currentLane) return lane;
        return 0;
    }

    /// <summary>Returns the index of the lane of the river that is closest to a canoe.</summary>
    public int GetClosestRiverPoint(CanoeController canoe)
    {
        int closest = 0;
        for (int lane = 1; lane < riverLanePositions.Length; lane++)
            if (DistanceTo(lane) < DistanceTo(closest)) closest = lane;
        return closest;

        float DistanceTo(int lane) => MathF.Abs(riverLanePositions[lane].Position.Z - canoe.Transform.Position.Z);
    }

    /// <summary>Returns the canoe in a lane of the river, or null.</summary>
    public CanoeController? CheckForCanoe(int lane)
    {
        if (foregroundCanoe.ActiveLane == lane) return foregroundCanoe;
        return backgroundCanoe.ActiveLane == lane ? backgroundCanoe : null;
    }

    /// <summary>
    /// Returns the minimum and maximum x coordinate at which an object stays clear of the buttons at both edges of the screen.
    /// </summary>
    /// <param name="offset">Additional margin on both sides, in units.</param>
    public (float Left, float Right) GetSceneBounds(Vector3 position, float offset)
    {
        var (left, right) = MainCamera.GetEdgesBesideButtons(position);
        return (left + offset, right - offset);
    }

    public void SpawnSplash(Vector3 position, float size) => campingSplashController.SplashAt(position with { Y = riverHeight }, size);

    public void RemoveObstacle(RiverObstacle obstacle)
    {
        if (obstacles.Remove(obstacle)) obstacle.Object.Destroy();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        scenery.SetSpeed(0);
        deerFamilyGroup.Object.IsActive = false;
        backgroundCanoe.Initialize(0);
        foregroundCanoe.Initialize(riverLanes.Length - 1);
    }

    protected override void OnUpdate()
    {
        if (!IsTransitionCompelte) return;
        if (!IsBothCanoesFullyLoaded) SetParallaxState(false);
        if (!IsParalaxingEnabled) return;
        if (foregroundCanoe.IsIdle && backgroundCanoe.IsIdle) sceneMultiplier -= SpeedDecrease * Time.Delta;
        RandomFamilyDeerSpawn();
    }

    protected override void OnLateUpdate()
    {
        sceneMultiplier = Math.Clamp(sceneMultiplier, IsParalaxingEnabled ? MinParallaxingSpeed : 0, MaxParallaxingSpeed);
        RiverSpeedMultiplier = sceneMultiplier - RiverSpeedReduction;
        scenery.SetSpeed(sceneMultiplier);
    }

    void StartTrip()
    {
        IsIntroSequecneComplete = true;
        ZoomCameraOut();
        foreach (var figure in canoeAdventureCharacters)
        {
            figure.AssignNewDraggingPlane();
            figure.RemoveSnapPegs(riverBankEdgeSnapPegs);
        }
        foregroundCanoe.CallMoveToRiverPosition(riverLanePositions[^1]);
        backgroundCanoe.CallMoveToRiverPosition(riverLanePositions[0]);
        foreach (var peg in riverBankEdgeSnapPegs) peg.Object.IsActive = false;
        Sound.Play("sfx_success", Transform);
        StartSpawning();
    }

    void MakeBothReact(CharacterReaction reaction)
    {
        backgroundCanoe.EachCanoeCharacterReact(reaction);
        foregroundCanoe.EachCanoeCharacterReact(reaction);
    }

    void ZoomCameraOut() => SubSceneSession.FindFor(this).Camera.MoveTo(cameraRefRiverPoint, seconds: 1.4f);

    void StartSpawning()
    {
        StopSpawning();
        if (!IsActiveScene) return;
        obstacleSpawning = RunCoroutine(ObstacleSpawningCoroutine());
        fishSpawning = RunCoroutine(FishSpawnerCoroutine());
    }

    void StopSpawning()
    {
        obstacleSpawning?.Stop();
        fishSpawning?.Stop();
    }

    IEnumerator<Wait> ObstacleSpawningCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(obstacles.Count == 0 ? 3 : GameRandom.Range(4.75f, 6));
            if (IsBothCanoesFullyLoaded && IsParalaxingEnabled && obstacles.Count < MaxObstacleCount) SpawnObstacle();
        }
    }

    void SpawnObstacle()
    {
        const float DistanceFromView = 1.25f;
        var template = PickObstacleTemplate();
        int lane = PickObstacleLane();
        var position = riverLanePositions[lane].Position with { Y = riverHeight + .1f };
        position.X = MainCamera.GetEdges(position).Right + DistanceFromView;
        var obstacle = template.Object.Copy(parent: null, position, template.Transform.Rotation, isActive: true).Require<RiverObstacle>();
        obstacle.SetActiveLane(lane);
        obstacles.Add(obstacle);
    }

    RiverObstacle PickObstacleTemplate()
    {
        const float AnimalProbability = .3f;
        const float DuckProbability = .75f;
        const float RapidsProbability = .3f;
        if (GameRandom.Happens(AnimalProbability)) return GameRandom.Happens(DuckProbability) ? duckRiverObstacle : turtleRiverObstacle;
        return GameRandom.Happens(RapidsProbability) ? rapidsRiverObstacle : GameRandom.Pick(riverRockObstacles);
    }

    // Returns a random lane for the next obstacle, which differs from the previous lane.
    int PickObstacleLane()
    {
        int lane = GameRandom.Range(0, riverLanePositions.Length);
        if (lane == prevLanePosition) lane = (lane + 1) % riverLanePositions.Length;
        prevLanePosition = lane;
        return lane;
    }

    IEnumerator<Wait> FishSpawnerCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(7.5f, 14));
            if (IsBothCanoesFullyLoaded) SpawnFish();
        }
    }

    void SpawnFish()
    {
        const float DistanceFromLane = .85f;
        const float EdgeMargin = 2;
        Vector3 position = new(0, riverHeight, MinZDragPosition - DistanceFromLane);
        var (left, right) = GetSceneBounds(position, EdgeMargin);
        position.X = GameRandom.Range(left, right);
        float yaw = GameRandom.Happens(.5f) ? 0 : 180;
        riverFishTemplate.Object.Copy(parent: null, position, Angle.Euler(0, yaw, 0), isActive: true);
    }

    // Shows the deer on the bank from time to time, but only while their scenery tile is still beyond the right edge of the view.
    void RandomFamilyDeerSpawn()
    {
        const float DeerProbability = .2f;
        var family = deerFamilyGroup.Object;
        float x = deerFamilyGroup.Position.X;
        var (left, right) = MainCamera.GetEdges(deerFamilyGroup.Position);
        if (family.IsActive)
        {
            family.IsActive = x >= left - 3;
            return;
        }
        timeUntilDeer -= Time.Delta;
        if (timeUntilDeer > 0) return;
        timeUntilDeer = DeerInterval;
        family.IsActive = GameRandom.Happens(DeerProbability) && x > right + 1;
    }
}
