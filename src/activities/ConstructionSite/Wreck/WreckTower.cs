namespace Mobbi.ConstructionSite;

/// <summary>
/// Tower that the builders assemble from segments. Joins its bricks with breakable joints, and detects when it has fallen.
/// </summary>
public sealed class WreckTower : Component
{
    /// <summary>Minimum speed of each brick after the wrecking ball has hit the tower, in units per second.</summary>
    const float SweepSpeed = 5;

    /// <summary>Width of randomly generated towers, in brick units. Rows of columns can be up to one unit wider.</summary>
    public float maxUnitWidth = 4;

    /// <summary>Minimum height of randomly generated towers without their roof, in brick units.</summary>
    public float maxUnitHeight = 12;

    public TowerBrick[] towerBrickPrefabs = [];
    public string connectBricksClips = "brick_click_big";

    readonly TowerCollapse collapse;

    public WreckTower() => collapse = new(this);

    public Structure? CurrentStructure { get; set; }

    public bool IsStanding => CurrentStructure is { IsStanding: true };

    /// <summary>Best target for the wrecking ball, in world space: above the fixed lowest brick and below the top of the tower.</summary>
    public Vector3 WeakSpot => Transform.Position.Add(y: MathF.Min(CurrentStructure!.Height - .7f, 3));

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    public Structure GenerateRandomTowerStructure() =>
        new RandomTowerPlanner(towerBrickPrefabs, maxUnitWidth).CreatePlan(maxUnitHeight);

    /// <summary>Returns the off-screen position where builders pick up the tower segments.</summary>
    public Vector3 GetBrickPickupPosition() => Camera.GetCameraOf(this).GetLeftEdge(Transform.Position.Add(z: -3), distance: 1);

    /// <summary>Instantiates the segments of the planned tower as inactive objects.</summary>
    public List<SceneObject> CreateSegments()
    {
        var structure = CurrentStructure!;
        List<SceneObject> segments = [];
        for (int i = 0; i < structure.TowerBrickIDs.Count; i++)
        {
            if (structure.IndexesOfPlatforms.Contains(i)) segments.Add(CreateEmptySegment(segments.Count));
            var brick = towerBrickPrefabs[structure.TowerBrickIDs[i]].Object.Copy(segments[^1].Transform, isActive: true);
            brick.Transform.LocalPosition = structure.UnitPositions[i] * TowerBrick.Unit;
        }
        return segments;
    }

    static SceneObject CreateEmptySegment(int index)
    {
        SceneObject segment = new($"TowerSegment_{index}", isActive: false);
        segment.Transform.Sizing = Sizing.Grid;
        return segment;
    }

    /// <summary>Adds a segment to the tower. The last segment completes the tower and enables its physics.</summary>
    public void AddSegment(SceneObject towerSegment)
    {
        var structure = CurrentStructure!;
        MoveBricksToTower(towerSegment, structure.TowerBricks);
        if (structure.IsComplete) ActivateTower(structure);
        towerSegment.Destroy();
        Sound.Play(connectBricksClips, Transform);
    }

    void MoveBricksToTower(SceneObject segment, List<TowerBrick> towerBricks)
    {
        while (segment.Transform.Children is [var child, ..])
        {
            if (child.Get<TowerBrick>() is not { } brick)
            {
                Log.Error("[WreckTower::AddSegment] There is a child in tower segment that is not a TowerBrick");
                return;
            }
            child.Parent = Transform;
            towerBricks.Add(brick);
        }
    }

    /// <summary>Enables physics for the finished tower. The lowest brick stays fixed.</summary>
    void ActivateTower(Structure structure)
    {
        // Makes the crane show its first hint 3 seconds earlier than usual.
        Controller.RestartPromptTimeout(elapsed: 3);
        var bricks = structure.TowerBricks;
        // Sorts the bricks by height, because the segments arrive in any order, but the plan contains the rows from the ground up.
        bricks.Sort(static (first, second) => first.Transform.Position.Y.CompareTo(second.Transform.Position.Y));
        // The lowest brick stays fixed.
        foreach (var brick in bricks.Skip(1)) brick.rigidBody.IsDynamic = true;
        structure.MarkStanding();
        RunCoroutine(TowerJoints.ConnectWhenSettled(structure));
        RunCoroutine(collapse.CheckForTowerWreckedCoroutine(structure));
    }

    /// <summary>
    /// Pushes all bricks of the tower in the direction of the wrecking ball's hit. Otherwise, bricks below the ball could stay in place,
    /// and bricks above it could fall back onto them.
    /// </summary>
    public void PushBricks(Vector3 velocity)
    {
        if (CurrentStructure is not { IsStanding: true } structure) return;
        var horizontalVelocity = velocity.With(y: 0);
        if (horizontalVelocity.Length() < .1f) return;
        var direction = Vector3.Normalize(horizontalVelocity);
        foreach (var brick in structure.TowerBricks)
        {
            if (brick.rigidBody is not { IsDynamic: true } body) continue;
            float missingSpeed = MathF.Max(SweepSpeed - Vector3.Dot(body.Velocity, direction), 0);
            body.AddImpulse(direction * body.Mass * missingSpeed);
        }
    }

    /// <summary>Layout of a tower, with its rows from the ground up, and its current state.</summary>
    public sealed class Structure
    {
        enum Stage { UnderConstruction, Standing, Wrecked }

        Stage stage;

        /// <summary>Prefab index of each brick in the tower.</summary>
        public List<int> TowerBrickIDs { get; } = [];

        /// <summary>Position of each brick in the tower, in brick units.</summary>
        public List<Vector3> UnitPositions { get; } = [];

        /// <summary>Index of the first brick of each tower segment.</summary>
        public List<int> IndexesOfPlatforms { get; } = [];

        /// <summary>Bricks that have already been placed on the tower.</summary>
        public List<TowerBrick> TowerBricks { get; } = [];

        public bool IsComplete => TowerBricks.Count >= TowerBrickIDs.Count;

        public bool IsWrecked => stage == Stage.Wrecked;

        /// <summary>Whether the tower is finished and has not fallen yet.</summary>
        public bool IsStanding => stage == Stage.Standing;

        /// <summary>Latest measured height of the tower, in world units.</summary>
        public float Height { get; set; }

        public void MarkStanding() => stage = Stage.Standing;

        public void MarkWrecked() => stage = Stage.Wrecked;

        public void BeginSegment() => IndexesOfPlatforms.Add(TowerBrickIDs.Count);

        public void Add(int templateId, Vector3 position)
        {
            TowerBrickIDs.Add(templateId);
            UnitPositions.Add(position);
        }
    }
}
