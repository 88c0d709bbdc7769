namespace Mobbi.ConstructionSite;

/// <summary>
/// Controller of the wrecking ball scene. Makes the builders build one tower after another, has the bricks cleared away, and plays the
/// sounds of the bricks and the crowd.
/// </summary>
public sealed class KeepOnWreckingActivityController : AbstractSceneController<KeepOnWreckingActivityController>
{
    /// <summary>Time without a touch on the crane or the wrecking ball before the crane prompts the player, in seconds.</summary>
    public const float PromptTimeOut = 8;

    /// <summary>Interval between searches for a builder to fetch the next tower segment, in seconds.</summary>
    const float BuilderSearchInterval = .2f;

    /// <summary>Delay between the cheers of successive builders after the tower has fallen, in seconds.</summary>
    const float CheerInterval = .15f;

    /// <summary>Pause after each round of cheers for the fallen tower, in seconds.</summary>
    const float TowerWreckLevelDelay = 1;

    public KeepOnWrecker[] keepOnWreckers = [];
    public WreckTower wreckTower = null!;

    /// <summary>Centre of the row in which the builders stand to watch the crane.</summary>
    public Transform observeRef = null!;

    public WreckingCrane wreckingCrane = null!;
    public WreckingBulldozer[] bulldozers = [];
    public HammerGuy hammerGuy = null!;
    public SoundSource crowdSfxSource = null!;
    public ParticleSystem dustParticles = null!;
    public string lowCollisionClips = "wood_knock_small";
    public string mediumCollisionClips = "brick_drop";
    public string heavyCollisionClips = "site_wrecking_hit";
    public string crowdAmazedClips = "crowd_ohh";
    public string crowdShockedClips = "vo_character_shocked";
    public float BrickTapForce = 10;

    readonly BrickImpacts impacts;
    readonly Spectators spectators;
    int towerCounter;

    public KeepOnWreckingActivityController()
    {
        impacts = new(this);
        spectators = new(this);
    }

    /// <summary>Bricks of the fallen tower that have not been cleared away yet.</summary>
    public List<TowerBrick> WreckedBricksList { get; } = [];

    /// <summary>Game time of the last prompt or the last touch on the crane, in seconds.</summary>
    public double LastPromptTime { get; set; }

    /// <summary>Whether the crane has not been touched for so long that it should prompt the player.</summary>
    public bool IsPromptDue => Time.Now - LastPromptTime > PromptTimeOut;

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(BuildTower());
    }

    /// <summary>Coroutine that plans a tower, and has the builders bring its segments one by one.</summary>
    IEnumerator<Wait> BuildTower()
    {
        while (!SubSceneSession.FindFor(this).HasArrived) yield return Wait.NextFrame;
        bool isFirst = towerCounter == 0;
        towerCounter++;
        wreckTower.CurrentStructure = isFirst ? FirstTower.GetBoxArtTowerStructure() : wreckTower.GenerateRandomTowerStructure();
        var segments = wreckTower.CreateSegments();
        for (int i = 0; i < segments.Count; i++) yield return Wait.For(AssignSegment(segments[i], i));
    }

    public void TowerWrecked() => RunCoroutine(ClearWreck());

    /// <summary>Coroutine that makes the fallen tower disappear while the builders cheer, and then starts the next tower.</summary>
    IEnumerator<Wait> ClearWreck()
    {
        foreach (var bulldozer in bulldozers) bulldozer.ClearScreenOfTowerBricks();
        WreckedBricksList.AddRange(wreckTower.CurrentStructure!.TowerBricks);
        hammerGuy.SmashClosestDebris(wreckTower.Transform.Position);
        for (int pass = 0; pass < 2; pass++)
        {
            foreach (var builder in keepOnWreckers)
            {
                if (!builder.IsIdle()) continue;
                builder.Celebrate(doVO: true);
                yield return Wait.Seconds(CheerInterval);
            }
            yield return Wait.Seconds(TowerWreckLevelDelay);
        }
        while (WreckedBricksList.Count > 0) yield return Wait.NextFrame;
        RunCoroutine(BuildTower());
    }

    /// <summary>Assigns a segment of the tower to the next free builder.</summary>
    public Coroutine AssignSegment(SceneObject segment, int priority) => RunCoroutine(AssignBuilder(segment, priority));

    IEnumerator<Wait> AssignBuilder(SceneObject segment, int priority)
    {
        KeepOnWrecker? builder = null;
        while (builder is null)
        {
            // The search comes after the delay, because the player could pick up the builder in the meantime.
            yield return Wait.Seconds(BuilderSearchInterval);
            builder = FindClosestAvailableKeepOnWrecker();
        }
        builder.SetNavAgentPriority(priority);
        builder.BuildTowerSegment(segment);
    }

    KeepOnWrecker? FindClosestAvailableKeepOnWrecker()
    {
        var pickup = wreckTower.GetBrickPickupPosition();
        var freeBuilders = keepOnWreckers.Where(static builder => builder.IsIdle() && builder.CanWalk() && builder.SnapPeg is null);
        return freeBuilders.MinBy(builder => Vector3.DistanceSquared(builder.Transform.Position, pickup));
    }

    /// <summary>Plays the impact sound of a tower brick, and emits dust if the impact is heavy.</summary>
    /// <param name="magnitude">Speed of the collision, in units per second.</param>
    public void BrickCollided(float magnitude, Vector3 worldPos, Vector3 normal) => impacts.Show(magnitude, worldPos, normal);

    /// <summary>Makes the crowd admire the wrecking ball, once for each fast swing. Called in each physics step.</summary>
    public void UpdateWreckingBallVelocity(Vector3 ballVelocity) => spectators.WatchBall(ballVelocity.Length());

    /// <summary>Makes the builders react when the wrecking ball hits the tower at high speed. A hard hit also shakes the camera.</summary>
    /// <param name="magnitude">Speed of the impact, in units per second.</param>
    public void BallHitTower(float magnitude)
    {
        const float MinShakeMagnitude = 10;
        const float FullShakeMagnitude = 20;
        const float MaxShake = 2.5f;
        spectators.ReactToHit();
        if (magnitude <= MinShakeMagnitude) return;
        float strength = Math.Clamp(magnitude / FullShakeMagnitude, 0, 1);
        CameraEffects.Instance?.ShakeCamera(MaxShake * strength, zoomEffectMultiplier: 1);
    }

    /// <summary>Postpones the crane's next prompt after the player has touched the crane.</summary>
    /// <param name="elapsed">Part of the time until the next prompt that counts as already elapsed, in seconds.</param>
    public void RestartPromptTimeout(float elapsed = 0) => LastPromptTime = Time.Now - elapsed;

    /// <summary>Has no effect, because the crane prompts the player itself.</summary>
    public override void HandleTimeOut() { }
}
