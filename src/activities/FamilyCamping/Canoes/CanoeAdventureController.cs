using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Controller of the canoe trip sub-scene. When all four family members have boarded, the camera moves back, and the river carries rocks,
/// rapids, ducks and fish towards the canoes.
/// </summary>
public sealed class CanoeAdventureController : CampingController<CanoeAdventureController>
{
    const int MaxPassengerLoad = 4;

    public CampingSplashController campingSplashController = null!;
    public ParallaxingController scenery = null!;

    /// <summary>Camera pose during the canoe trip. Until then, the camera shows the canoes at the bank.</summary>
    public CameraPose cameraRefRiverPoint;

    /// <summary>Pegs on the seats of both canoes.</summary>
    public BaseSnapPeg[] canoeSnapPegs = [];

    /// <summary>Pegs on the river bank, where the characters stand until they board the canoes.</summary>
    public BaseSnapPeg[] riverBankEdgeSnapPegs = [];

    public CanoeController foregroundCanoe = null!;
    public CanoeController backgroundCanoe = null!;
    public CanoeAdventureCharacter[] canoeAdventureCharacters = [];

    /// <summary>Parent of the deer on the bank. Child of a scenery tile, with which it scrolls.</summary>
    public Transform deerFamilyGroup = null!;

    // Inactive prefabs of the animals, rapids and rocks that the river carries towards the canoes.
    public RiverObstacle duckRiverObstacle = null!;
    public RiverObstacle turtleRiverObstacle = null!;
    public RiverObstacle rapidsRiverObstacle = null!;
    public RiverObstacle[] riverRockObstacles = [];
    public RiverFish riverFishTemplate = null!;

    /// <summary>Positions of the river's three lanes, from the farthest to the nearest.</summary>
    public Transform[] riverLanePositions = [];

    /// <summary>Height of the water surface, in units.</summary>
    public float riverHeight;

    readonly RiverCurrent current = new();
    ObstacleSpawner obstacles = null!;
    DeerSightings deerSightings = null!;
    RiverSpawner riverSpawner = null!;
    int passengersCount;

    /// <summary>Whether the canoe trip has begun, because all family members have boarded.</summary>
    public bool IsIntroSequecneComplete { get; private set; }

    /// <summary>Whether the river is flowing and the scenery scrolling.</summary>
    public bool IsParalaxingEnabled => current.IsFlowing;

    public float MinParallaxingSpeed { get => current.MinSpeed; set => current.MinSpeed = value; }

    public float MaxParallaxingSpeed { get => current.MaxSpeed; set => current.MaxSpeed = value; }

    /// <summary>Speed multiplier for the river's water. Negative while the scenery stands still or scrolls slowly.</summary>
    public float RiverSpeedMultiplier => current.WaterSpeed;

    /// <summary>Speed multiplier for the scenery and the obstacles on the canoe trip.</summary>
    public float sceneMultiplier => current.SceneSpeed;

    public bool IsBothCanoesFullyLoaded => passengersCount == MaxPassengerLoad;

    internal RiverLanes Lanes { get; private set; } = null!;

    bool IsAnyCanoeInAir => foregroundCanoe.IsInAir || backgroundCanoe.IsInAir;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        SetParallaxState(true);
        riverSpawner.StartSpawning();
        HandleTimeOut();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foregroundCanoe.CancelDrag();
        backgroundCanoe.CancelDrag();
        SetParallaxState(false);
        riverSpawner.StopSpawning();
    }

    public override void HandleTimeOut()
    {
        const float WaveProbability = .8f;
        const float MaxDelay = 1.25f;
        foreach (var character in canoeAdventureCharacters)
            if (GameRandom.Happens(WaveProbability)) After(GameRandom.Range(0, MaxDelay), () => character.WaveAt(MainCamera.Transform));
    }

    public void AddBoatLoad() => passengersCount = Math.Min(passengersCount + 1, MaxPassengerLoad);

    public void RemoveBoatLoad() => passengersCount = Math.Max(passengersCount - 1, 0);

    /// <inheritdoc cref="TryStartTrip"/>
    public bool CanoesFull() => TryStartTrip();

    /// <summary>Starts the canoe trip if all family members have boarded. Returns whether the trip has begun, now or earlier.</summary>
    internal bool TryStartTrip()
    {
        if (IsIntroSequecneComplete) return true;
        if (!IsBothCanoesFullyLoaded) return false;
        StartTrip();
        return true;
    }

    public void CanoeCelebration() => MakeBothReact(CharacterReaction.Celebration);

    public void CanoeCheer() => MakeBothReact(CharacterReaction.Happy);

    /// <summary>
    /// Starts or stops the scrolling of the river and its scenery. It starts at the minimum speed, and only if all family members are on
    /// board and no canoe is in mid-air.
    /// </summary>
    public void SetParallaxState(bool on)
    {
        if (!on) current.Stop();
        else if (IsBothCanoesFullyLoaded && !IsAnyCanoeInAir && IsActiveScene) current.Start();
    }

    public void AddParallaxSpeed(float amount)
    {
        if (IsParalaxingEnabled && !IsAnyCanoeInAir) current.Accelerate(amount);
    }

    /// <summary>Returns the canoe in a lane of the river, or null if the lane is free.</summary>
    public CanoeController? CheckForCanoe(int lane)
    {
        if (foregroundCanoe.ActiveLane == lane) return foregroundCanoe;
        return backgroundCanoe.ActiveLane == lane ? backgroundCanoe : null;
    }

    /// <summary>Returns the x range in which an object does not overlap the buttons at the left and right edges of the screen.</summary>
    /// <param name="offset">Additional margin on both sides, in units.</param>
    public (float Left, float Right) GetSceneBounds(Vector3 position, float offset)
    {
        var (left, right) = MainCamera.GetEdgesBesideButtons(position);
        return (left + offset, right - offset);
    }

    public void SpawnSplash(Vector3 position, float size) => campingSplashController.SplashAt(position with { Y = riverHeight }, size);

    public void RemoveObstacle(RiverObstacle obstacle) => obstacles.Remove(obstacle);

    protected override void OnCreated()
    {
        base.OnCreated();
        scenery.SetSpeed(0);
        deerFamilyGroup.Object.IsActive = false;
        deerSightings = new(deerFamilyGroup);
        Lanes = new(riverLanePositions);
        obstacles = new(new(duckRiverObstacle, turtleRiverObstacle, rapidsRiverObstacle, riverRockObstacles), Lanes, riverHeight);
        riverSpawner = new(this, obstacles);
        backgroundCanoe.Initialize(firstLane: 0);
        foregroundCanoe.Initialize(firstLane: Lanes.Count - 1);
    }

    protected override void OnUpdate()
    {
        if (!IsTransitionCompelte) return;
        if (!IsBothCanoesFullyLoaded) SetParallaxState(false);
        if (!IsParalaxingEnabled) return;
        if (foregroundCanoe.IsIdle && backgroundCanoe.IsIdle) current.SlowDown();
        deerSightings.RandomFamilyDeerSpawn(MainCamera);
    }

    protected override void OnLateUpdate()
    {
        current.Update();
        scenery.SetSpeed(sceneMultiplier);
    }

    void StartTrip()
    {
        IsIntroSequecneComplete = true;
        ZoomCameraOut();
        foreach (var character in canoeAdventureCharacters)
        {
            character.AssignNewDraggingPlane();
            character.RemoveSnapPegs(riverBankEdgeSnapPegs);
        }
        foregroundCanoe.CallMoveToRiverPosition(riverLanePositions[^1]);
        backgroundCanoe.CallMoveToRiverPosition(riverLanePositions[0]);
        foreach (var peg in riverBankEdgeSnapPegs) peg.Object.IsActive = false;
        Sound.Play("sfx_success", Transform);
        if (IsActiveScene) riverSpawner.StartSpawning();
    }

    void MakeBothReact(CharacterReaction reaction)
    {
        backgroundCanoe.EachCanoeCharacterReact(reaction);
        foregroundCanoe.EachCanoeCharacterReact(reaction);
    }

    void ZoomCameraOut() => SubSceneSession.FindFor(this).Camera.MoveTo(cameraRefRiverPoint, seconds: 1.4f);
}
