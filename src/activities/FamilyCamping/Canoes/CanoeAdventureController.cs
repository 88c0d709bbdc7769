using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Runs the canoe trip: once all four have boarded, the view draws back and the river flows, with rocks, rapids, ducks and fish.
/// </summary>
public sealed class CanoeAdventureController : CampingController<CanoeAdventureController>
{
    const int MaxPassengerLoad = 4;
    const int MaxObstacleCount = 3;

    /// <summary>Speed lost in a second while both canoes are idle.</summary>
    const float SpeedDecrease = .2f;

    public CampingSplashController campingSplashController = null!;
    public ParallaxingController scenery = null!;

    /// <summary>From where the river is looked at; the place begins with its view of the boarding.</summary>
    public CameraPose cameraRefRiverPoint;

    public BaseSnapPeg[] canoeSnapPegs = [];
    public BaseSnapPeg[] riverBankEdgeSnapPegs = [];
    public CanoeController foregroundCanoe = null!;
    public CanoeController backgroundCanoe = null!;
    public CanoeAdventureCharacter[] canoeAdventureCharacters = [];

    /// <summary>Hangs on a tile of the scenery.</summary>
    public Transform deerFamilyGroup = null!;

    /// <summary>Templates.⧉3</summary>
    public RiverObstacle duckRiverObstacle = null!;
    public RiverObstacle turtleRiverObstacle = null!;
    public RiverObstacle rapidsRiverObstacle = null!;

    /// <inheritdoc cref="duckRiverObstacle"/>
    public RiverObstacle[] riverRockObstacles = [];

    public RiverFish riverFishTemplate = null!;

    /// <summary>Three, the farthest first.</summary>
    public Transform[] riverLanePositions = [];

    public float riverHeight;

    readonly List<RiverObstacle> obstacles = [];
    readonly CanoeController?[] riverLanes = new CanoeController?[3];
    Coroutine? obstaclesComing;
    Coroutine? fishComing;
    int passengersCount;
    int prevLanePosition = -1;
    float familyDeerPause;

    public bool IsIntroSequecneComplete { get; private set; }

    /// <summary>The river flows.</summary>
    public bool IsParalaxingEnabled { get; private set; }

    public float MinParallaxingSpeed { get; set; } = .5f;

    public float MaxParallaxingSpeed { get; set; } = 1;

    public float RiverSpeedMultiplier { get; private set; } = -.15f;

    /// <summary>How fast all scrolls by.</summary>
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
        foreach (var figure in canoeAdventureCharacters)
            if (Chance.Happens(.8f)) After(Chance.Range(0, 1.25f), () => figure.WaveAt(MainCamera.Transform));
    }

    public void AddBoatLoad() => passengersCount = Math.Min(passengersCount + 1, MaxPassengerLoad);

    public void RemoveBoatLoad() => passengersCount = Math.Max(passengersCount - 1, 0);

    /// <summary>Whether boarding is over. The first time that all are aboard, the trip begins.</summary>
    public bool CanoesFull()
    {
        if (IsIntroSequecneComplete) return true;
        if (!IsBothCanoesFullyLoaded) return false;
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
        return true;
    }

    public void CanoeCelebration() => BothReact(CharacterReaction.Celebration);

    public void CanoeCheer() => BothReact(CharacterReaction.Happy);

    /// <summary>Stops the river, or lets it flow at its slowest if all are aboard and afloat.</summary>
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

    /// <summary>The nearest to the viewer that is free; the farthest if none is.</summary>
    public int GetAvailableLane(int currentLane)
    {
        for (int lane = riverLanes.Length - 1; lane > 0; lane--)
            if (riverLanes[lane] is null && lane != currentLane) return lane;
        return 0;
    }

    public int GetClosestRiverPoint(CanoeController canoe)
    {
        int closest = 0;
        for (int lane = 1; lane < riverLanePositions.Length; lane++)
            if (Away(lane) < Away(closest)) closest = lane;
        return closest;

        float Away(int lane) => MathF.Abs(riverLanePositions[lane].Position.Z - canoe.Transform.Position.Z);
    }

    public CanoeController? CheckForCanoe(int lane) =>
        foregroundCanoe.ActiveLane == lane ? foregroundCanoe : backgroundCanoe.ActiveLane == lane ? backgroundCanoe : null;

    /// <summary>How far to the left and right something at a place may go, and still be clear of the buttons by an offset.</summary>
    public (float Left, float Right) GetSceneBounds(Vector3 position, float offset)
    {
        var (left, right) = MainCamera.ClearEdgesAt(position);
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
        RiverSpeedMultiplier = sceneMultiplier - .15f;
        scenery.SetSpeed(sceneMultiplier);
    }

    void BothReact(CharacterReaction reaction)
    {
        backgroundCanoe.EachCanoeCharacterReact(reaction);
        foregroundCanoe.EachCanoeCharacterReact(reaction);
    }

    void ZoomCameraOut() => SubSceneSession.Of(this).Camera.MoveTo(cameraRefRiverPoint, 1.4f);

    void StartSpawning()
    {
        StopSpawning();
        if (!IsActiveScene) return;
        obstaclesComing = Run(ObstacleSpawningCoroutine());
        fishComing = Run(FishSpawnerCoroutine());
    }

    void StopSpawning()
    {
        obstaclesComing?.Stop();
        fishComing?.Stop();
    }

    IEnumerator<Wait> ObstacleSpawningCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(obstacles.Count == 0 ? 3 : Chance.Range(4.75f, 6));
            if (IsBothCanoesFullyLoaded && IsParalaxingEnabled && obstacles.Count < MaxObstacleCount) SpawnObstacle();
        }
    }

    void SpawnObstacle()
    {
        var template = Chance.Happens(.3f) ? Chance.Happens(.75f) ? duckRiverObstacle : turtleRiverObstacle
            : Chance.Happens(.3f) ? rapidsRiverObstacle : Chance.Pick(riverRockObstacles);
        int lane = Chance.Range(0, riverLanePositions.Length);
        if (lane == prevLanePosition) lane = (lane + 1) % riverLanePositions.Length;
        var position = riverLanePositions[lane].Position with { Y = riverHeight + .1f };
        position.X = MainCamera.EdgesAt(position).Right + 1.25f;
        var obstacle = template.Object.Copy(null, position, template.Transform.Rotation, isActive: true).Require<RiverObstacle>();
        obstacle.SetActiveLane(prevLanePosition = lane);
        obstacles.Add(obstacle);
    }

    IEnumerator<Wait> FishSpawnerCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(7.5f, 14));
            if (IsBothCanoesFullyLoaded) SpawnFish();
        }
    }

    void SpawnFish()
    {
        Vector3 position = new(0, riverHeight, MinZDragPosition - .85f);
        var (left, right) = GetSceneBounds(position, 2);
        riverFishTemplate.Object.Copy(null, position with { X = Chance.Range(left, right) },
            Angle.Euler(0, Chance.Happens(.5f) ? 0 : 180, 0), isActive: true);
    }

    // Every three seconds the deer may be let in, if their tile is still beyond the right edge.
    void RandomFamilyDeerSpawn()
    {
        var family = deerFamilyGroup.Object;
        var (left, right) = MainCamera.EdgesAt(deerFamilyGroup.Position);
        if (family.IsActive)
        {
            family.IsActive = deerFamilyGroup.Position.X >= left - 3;
            return;
        }
        familyDeerPause -= Time.Delta;
        if (familyDeerPause > 0) return;
        familyDeerPause = 3;
        family.IsActive = Chance.Happens(.2f) && deerFamilyGroup.Position.X > right + 1;
    }
}
