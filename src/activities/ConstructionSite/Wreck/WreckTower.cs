namespace Mobbi.ConstructionSite;

/// <summary>Takes in the segments that the builders bring, joins them into a tower that can break, and tells when it is down.</summary>
public sealed class WreckTower : Component
{
    /// <summary>It is down when nothing within this radius is higher than so many brick units.⧉2</summary>
    const float CheckRadius = 1.5f;
    const float WreckedHeight = 4.5f;

    /// <summary>
    /// Seconds for which new bricks settle on one another, and how much thicker the air is meanwhile: else narrow rows begin to rock.
    /// ⧉2</summary>
    const float SettlingTime = 1;
    const float SettlingDrag = 5;

    /// <summary>Units a second that a hit gives to every brick.</summary>
    const float SweepSpeed = 5;

    /// <summary>Of random towers, in brick units.⧉2</summary>
    public float maxUnitWidth = 4;
    public float maxUnitHeight = 12;

    public TowerBrick[] towerBrickPrefabs = [];
    public string connectBricksClips = "brick_click_big";

    public Structure? CurrentStructure { get; set; }

    public bool IsStanding => CurrentStructure is { IsStanding: true };

    /// <summary>Where a hit brings down what still stands: above its fixed foot, and below its top.</summary>
    public Vector3 WeakSpot => Transform.Position.Add(y: MathF.Min(CurrentStructure!.Height - .7f, 3));

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    public Structure GenerateRandomTowerStructure() =>
        TowerPlans.GenerateRandomTowerStructure(towerBrickPrefabs, maxUnitWidth, maxUnitHeight);

    public Vector3 GetBrickPickupPosition() => Camera.For(this).LeftEdge(Transform.Position.Add(z: -3), beyond: 1);

    /// <summary>The segments of the current structure, switched off.</summary>
    public List<SceneObject> MakeSegments()
    {
        var plan = CurrentStructure!;
        List<SceneObject> segments = [];
        for (int i = 0; i < plan.TowerBrickIDs.Count; i++)
        {
            if (plan.IndexesOfPlatforms.Contains(i)) segments.Add(new($"TowerSegment_{segments.Count}", isActive: false));
            segments[^1].Transform.Sizing = Sizing.Grid;
            towerBrickPrefabs[plan.TowerBrickIDs[i]].Object.Copy(segments[^1].Transform, isActive: true)
                .Transform.LocalPosition = plan.UnitPositions[i] * TowerBrick.Unit;
        }
        return segments;
    }

    public void AddSegment(SceneObject towerSegment)
    {
        var plan = CurrentStructure!;
        while (towerSegment.Transform.Children is [var child, ..])
        {
            if (child.Get<TowerBrick>() is not { } brick)
            {
                Log.Error("[WreckTower::AddSegment] There is a child in tower segment that is not a TowerBrick");
                break;
            }
            child.Parent = Transform;
            plan.TowerBricks.Add(brick);
            if (plan.TowerBricks.Count >= plan.TowerBrickIDs.Count) ActivateTower(plan);
        }
        towerSegment.Destroy();
        Sound.Play(connectBricksClips, Transform);
    }

    /// <summary>A hit sweeps along all that stands. Else the bricks below the ball might stay, or those above it drop onto them.</summary>
    public void TakeHit(Vector3 velocity)
    {
        if (CurrentStructure is not { IsStanding: true } tower || velocity.With(y: 0) is var level && level.Length() < .1f) return;
        var direction = Vector3.Normalize(level);
        foreach (var brick in tower.TowerBricks)
            if (brick.rigidBody is { IsDynamic: true } body)
                body.AddImpulse(direction * body.Mass * MathF.Max(SweepSpeed - Vector3.Dot(body.Velocity, direction), 0));
    }

    void ActivateTower(Structure plan)
    {
        Site.LastPromptTime = Time.Now - 3;
        var bricks = plan.TowerBricks;
        // Segments arrive in any order, but the plan lists its rows from the ground up.
        bricks.Sort(static (one, other) => one.Transform.Position.Y.CompareTo(other.Transform.Position.Y));
        foreach (var brick in bricks.Skip(1)) brick.rigidBody.IsDynamic = true;
        plan.IsStanding = true;
        Run(JoinOnceSettled(plan));
        Run(CheckForTowerWreckedCoroutine(plan));
    }

    /// <summary>
    /// Joints that are made before the bricks bear each other carry the whole weight instead, and some give way to it at once. Those that
    /// come afterwards have nothing to hold until the ball hits.
    /// </summary>
    static IEnumerator<Wait> JoinOnceSettled(Structure plan)
    {
        var bricks = plan.TowerBricks;
        foreach (var brick in bricks) ScaleDrag(brick.rigidBody, SettlingDrag);
        yield return Wait.Seconds(SettlingTime);
        foreach (var brick in bricks) ScaleDrag(brick.rigidBody, 1 / SettlingDrag);
        for (int i = 1; i < bricks.Count; i++)
        {
            var below = bricks.Take(i).Where((lower, j) => plan.UnitPositions[j].Y + lower.unitSize.Y == plan.UnitPositions[i].Y).Reverse()
                .ToList();
            float breakForce = 100 + 200 * Math.Clamp((3 - below.Count) / 2f, 0, 1);
            foreach (var lower in below)
                bricks[i].FixedJoint = bricks[i].Add<FixedJoint>(joint =>
                {
                    joint.ConnectedBody = lower.rigidBody;
                    joint.BreakForce = breakForce;
                    joint.BreakTorque = 2 * breakForce;
                    joint.Collides = true;
                });
        }
    }

    static void ScaleDrag(PhysicsBody body, float times)
    {
        body.Drag *= times;
        body.AngularDrag *= times;
    }

    IEnumerator<Wait> CheckForTowerWreckedCoroutine(Structure plan)
    {
        while (MeasureHeight(plan) >= WreckedHeight * TowerBrick.Unit.Y) yield return Wait.Seconds(.25f);
        plan.IsWrecked = true;
        plan.IsStanding = false;
        Site.TowerWrecked();
        foreach (var brick in plan.TowerBricks) brick.IsReadyToClear = true;
    }

    float MeasureHeight(Structure plan)
    {
        plan.Height = 0;
        foreach (var brick in plan.TowerBricks)
            if ((brick.Top - Transform.Position).With(y: 0).Length() < CheckRadius) plan.Height = MathF.Max(plan.Height, brick.Top.Y);
        return plan.Height;
    }

    /// <summary>The plan of a tower, row by row from the ground, and what has become of it.</summary>
    public sealed class Structure
    {
        /// <summary>For each brick, the index of its template.</summary>
        public List<int> TowerBrickIDs { get; } = [];

        public List<Vector3> UnitPositions { get; } = [];

        /// <summary>The first brick of each segment.</summary>
        public List<int> IndexesOfPlatforms { get; } = [];

        /// <summary>Those that have arrived.</summary>
        public List<TowerBrick> TowerBricks { get; } = [];

        public bool IsWrecked { get; set; }

        public bool IsStanding { get; set; }

        public float Height { get; set; }

        public void BeginSegment() => IndexesOfPlatforms.Add(TowerBrickIDs.Count);

        public void Add(int template, Vector3 position)
        {
            TowerBrickIDs.Add(template);
            UnitPositions.Add(position);
        }
    }
}
