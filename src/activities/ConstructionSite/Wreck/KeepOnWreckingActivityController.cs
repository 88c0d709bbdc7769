namespace Mobbi.ConstructionSite;

/// <summary>Has one tower after the other built and cleared away, and makes the noise of the bricks and the crowd.</summary>
public sealed class KeepOnWreckingActivityController : AbstractSceneController<KeepOnWreckingActivityController>
{
    /// <summary>Seconds without a touch on crane or ball after which the crane prompts.</summary>
    public const float PromptTimeOut = 8;

    const float KeepOnWreckerDelay = .2f;
    const float TowerWreckDelay = .15f;
    const float TowerWreckLevelDelay = 1;

    public KeepOnWrecker[] keepOnWreckers = [];
    public WreckTower wreckTower = null!;

    /// <summary>Where the builders gather to watch.</summary>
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

    /// <summary>What is left of the last tower.</summary>
    public List<TowerBrick> WreckedBricksList { get; } = [];

    /// <summary>When the crane last prompted, or was played with.</summary>
    public double LastPromptTime { get; set; }

    public void TowerWrecked() => Run(ClearWreck());

    /// <summary>Gives a segment to the next builder who has time.</summary>
    public Coroutine AssignSegment(SceneObject segment, int priority) => Run(FindBuilderFor(segment, priority));

    public void BrickCollided(float magnitude, Vector3 worldPos, Vector3 normal)
    {
        if (magnitude > 10)
        {
            PlayImpact(heavyCollisionClips, Utils.Normalize(magnitude, 10, 15), ref lastTimeOfheavyCollision);
            dustParticles.Transform.SetPose(worldPos, Angle.LookRotation(normal));
            dustParticles.Emit(3);
        }
        else if (magnitude > 3) PlayImpact(mediumCollisionClips, Utils.Normalize(magnitude, 3, 8), ref lastTimeOfMediumCollision);
        else if (magnitude > .5f) PlayImpact(lowCollisionClips, Utils.Normalize(magnitude, .5f, 3), ref lastTimeOfLowCollision);
    }

    /// <summary>The crowd admires each fast swing once.</summary>
    public void UpdateWreckingBallVelocity(Vector3 ballVelocity)
    {
        float speed = ballVelocity.Length();
        ballSettled |= speed < 3;
        if (speed <= 8) return;
        if (wreckTower.IsStanding && ballSettled && (!crowdSfxSource.IsPlaying || Time.Now - lastAmazedClipTime > 2))
        {
            PlayCrowd(crowdAmazedClips);
            lastAmazedClipTime = Time.Now;
            foreach (var builder in keepOnWreckers)
                if (builder.IsIdle()) builder.Celebrate(doVO: false);
        }
        ballSettled = false;
    }

    public void BallHitTower(float magnitude)
    {
        PlayCrowd(crowdShockedClips);
        for (int i = 0; i < keepOnWreckers.Length; i++)
        {
            if (keepOnWreckers[i].SnapPeg is not null) continue;
            keepOnWreckers[i].TurnTo(wreckTower.Transform);
            keepOnWreckers[i].animator.SetTrigger(i % 2 == 1 ? "Jump" : "Freak");
        }
        if (magnitude > 10) CameraEffects.Instance?.ShakeCamera(2.5f * Math.Clamp(magnitude / 20, 0, 1), 1);
    }

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(BuildTower());
    }

    IEnumerator<Wait> BuildTower()
    {
        while (!SubSceneSession.Of(this).HasArrived) yield return Wait.Frame;
        wreckTower.CurrentStructure = towerCounter++ == 0
            ? TowerPlans.GetBoxArtTowerStructure() : wreckTower.GenerateRandomTowerStructure();
        var segments = wreckTower.MakeSegments();
        for (int i = 0; i < segments.Count; i++) yield return Wait.For(AssignSegment(segments[i], i));
    }

    IEnumerator<Wait> FindBuilderFor(SceneObject segment, int priority)
    {
        // Chosen before the pause, a builder could be in a child's hand by now.
        KeepOnWrecker? builder;
        do yield return Wait.Seconds(KeepOnWreckerDelay);
        while ((builder = FindClosestAvailableKeepOnWrecker()) is null);
        builder.SetNavAgentPriority(priority);
        builder.BuildTowerSegment(segment);
    }

    KeepOnWrecker? FindClosestAvailableKeepOnWrecker()
    {
        var pickup = wreckTower.GetBrickPickupPosition();
        return keepOnWreckers.Where(static builder => builder.IsIdle() && builder.CanWalk() && builder.SnapPeg is null)
            .MinBy(builder => Vector3.DistanceSquared(builder.Transform.Position, pickup));
    }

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

    void PlayImpact(string sound, float strength, ref double lastTime)
    {
        if (Time.Now - lastTime <= .05) return;
        lastTime = Time.Now;
        Sound.Play(sound, wreckTower.Transform, .3f + .7f * strength);
    }

    void PlayCrowd(string sound)
    {
        crowdSfxSource.Clip = Sound.Clip(sound);
        crowdSfxSource.Play();
    }
}
