namespace Mobbi.ConstructionSite;

/// <summary>
/// Controller of the wrecking scene. Has one tower after another built and cleared away, and plays the sounds of the bricks and the crowd.
/// </summary>
public sealed class KeepOnWreckingActivityController : AbstractSceneController<KeepOnWreckingActivityController>
{
    /// <summary>Time without a touch on the crane or the ball before the crane shows a hint, in seconds.</summary>
    public const float PromptTimeOut = 8;

    /// <summary>Time between two searches for a free builder, in seconds.</summary>
    const float KeepOnWreckerDelay = .2f;

    /// <summary>Time between two cheering builders when the tower is down, in seconds.</summary>
    const float TowerWreckDelay = .15f;

    /// <summary>Time after each round of cheering, in seconds.</summary>
    const float TowerWreckLevelDelay = 1;

    // Speeds of the ball, in units per second. The crowd admires a fast swing, and then only the next one after a slow phase.
    const float FastBallSpeed = 8;
    const float SlowBallSpeed = 3;

    // Minimum speeds of collisions for the three impact sounds, in units per second.
    const float HeavyCollision = 10;
    const float MediumCollision = 3;
    const float LowCollision = .5f;

    public KeepOnWrecker[] keepOnWreckers = [];
    public WreckTower wreckTower = null!;

    /// <summary>Centre of the row in which the builders watch the crane.</summary>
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

    int towerCounter;
    double lastTimeOfLowCollision;
    double lastTimeOfMediumCollision;
    double lastTimeOfheavyCollision;
    double lastAmazedClipTime;
    bool ballSettled;

    /// <summary>Bricks of the previous tower that are still there.</summary>
    public List<TowerBrick> WreckedBricksList { get; } = [];

    /// <summary>Time of the latest hint or touch of the crane.</summary>
    public double LastPromptTime { get; set; }

    public void TowerWrecked() => Run(ClearWreck());

    /// <summary>Assigns a segment of the tower to the next free builder.</summary>
    public Coroutine AssignSegment(SceneObject segment, int priority) => Run(FindBuilderFor(segment, priority));

    /// <summary>Plays the sound of a collision, with dust if it is a heavy one.</summary>
    /// <param name="magnitude">Speed of the collision, in units per second.</param>
    public void BrickCollided(float magnitude, Vector3 worldPos, Vector3 normal)
    {
        if (magnitude > HeavyCollision)
        {
            PlayImpact(heavyCollisionClips, Utils.Normalize(magnitude, HeavyCollision, 15), ref lastTimeOfheavyCollision);
            dustParticles.Transform.SetPose(worldPos, Angle.LookRotation(normal));
            dustParticles.Emit(3);
        }
        else if (magnitude > MediumCollision)
            PlayImpact(mediumCollisionClips, Utils.Normalize(magnitude, MediumCollision, 8), ref lastTimeOfMediumCollision);
        else if (magnitude > LowCollision)
            PlayImpact(lowCollisionClips, Utils.Normalize(magnitude, LowCollision, MediumCollision), ref lastTimeOfLowCollision);
    }

    /// <summary>Makes the crowd admire each fast swing of the ball once. Called in each physics step.</summary>
    public void UpdateWreckingBallVelocity(Vector3 ballVelocity)
    {
        float speed = ballVelocity.Length();
        ballSettled |= speed < SlowBallSpeed;
        if (speed <= FastBallSpeed) return;
        bool isCrowdQuiet = !crowdSfxSource.IsPlaying || Time.Now - lastAmazedClipTime > 2;
        if (wreckTower.IsStanding && ballSettled && isCrowdQuiet)
        {
            PlayCrowd(crowdAmazedClips);
            lastAmazedClipTime = Time.Now;
            foreach (var builder in keepOnWreckers)
                if (builder.IsIdle()) builder.Celebrate(doVO: false);
        }
        ballSettled = false;
    }

    /// <summary>Makes the builders react to a strong hit of the ball on the tower.</summary>
    /// <param name="magnitude">Speed of the hit, in units per second.</param>
    public void BallHitTower(float magnitude)
    {
        PlayCrowd(crowdShockedClips);
        for (int i = 0; i < keepOnWreckers.Length; i++)
        {
            var builder = keepOnWreckers[i];
            if (builder.SnapPeg is not null) continue;
            builder.TurnTo(wreckTower.Transform);
            builder.animator.SetTrigger(i % 2 == 1 ? "Jump" : "Freak");
        }
        if (magnitude > 10) CameraEffects.Instance?.ShakeCamera(2.5f * Math.Clamp(magnitude / 20, 0, 1), 1);
    }

    /// <summary>Has no effect, because the crane shows its own hints.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(BuildTower());
    }

    /// <summary>Plans a tower, and has its segments brought one by one.</summary>
    IEnumerator<Wait> BuildTower()
    {
        while (!SubSceneSession.Of(this).HasArrived) yield return Wait.Frame;
        bool isFirst = towerCounter == 0;
        towerCounter++;
        wreckTower.CurrentStructure =
            isFirst ? TowerPlans.GetBoxArtTowerStructure() : wreckTower.GenerateRandomTowerStructure();
        var segments = wreckTower.MakeSegments();
        for (int i = 0; i < segments.Count; i++) yield return Wait.For(AssignSegment(segments[i], i));
    }

    IEnumerator<Wait> FindBuilderFor(SceneObject segment, int priority)
    {
        KeepOnWrecker? builder = null;
        while (builder is null)
        {
            // Search after the delay. Otherwise, the player could pick up the builder meanwhile.
            yield return Wait.Seconds(KeepOnWreckerDelay);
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

    /// <summary>Clears the fallen tower away while the builders cheer, and then starts the next one.</summary>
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
                yield return Wait.Seconds(TowerWreckDelay);
            }
            yield return Wait.Seconds(TowerWreckLevelDelay);
        }
        while (WreckedBricksList.Count > 0) yield return Wait.Frame;
        Run(BuildTower());
    }

    /// <param name="strength">Volume of the sound, from 0 to 1. Even at 0, it is audible.</param>
    void PlayImpact(string sound, float strength, ref double lastTime)
    {
        const double MinInterval = .05;
        if (Time.Now - lastTime <= MinInterval) return;
        lastTime = Time.Now;
        Sound.Play(sound, wreckTower.Transform, .3f + .7f * strength);
    }

    void PlayCrowd(string sound)
    {
        crowdSfxSource.Clip = Sound.Clip(sound);
        crowdSfxSource.Play();
    }
}
