namespace Mobbi.ConstructionSite;

/// <summary>The hole: each dig takes it one stage down and may turn something up, and rubble fills it one stage.</summary>
public sealed class DigHole : Component
{
    const float SpawnObjectBaseChance = .15f;
    const float SpawnObjectChanceIncrease = .325f;
    const float SpawnRabbitBaseChance = .65f;
    const float SpawnRabbitDecrease = .2f;

    public enum HoleState { None, Full, Empty, First, Second }

    // From the top down, with the seconds that it takes to dig down to a stage and to fill up to it.
    static readonly (HoleState State, float Depth, float DigTime, float FillTime)[] stages =
    [
        (HoleState.Full, 0, 0, .225f),
        (HoleState.First, 30, .5f, .525f),
        (HoleState.Second, 70, .35f, .75f),
        (HoleState.Empty, 100, .15f, 0),
    ];

    public DigMound mound = null!;
    public DigItJackHammer jackHammer = null!;
    public SceneObject rabbitPrefab = null!;
    public ParticleSystem dust = null!;

    /// <summary>The bottom of the hole at its three dug stages.</summary>
    public Transform[] spawnObjectPoints = [];

    public string oohVOClip = "vo_character_ohh";
    public string spawnObjectClips = "magic_sparkle";

    float spawnObjectChance = SpawnObjectBaseChance;
    float spawnRabbitChance = SpawnRabbitBaseChance;
    bool previousSpawnMISC;
    int stage = 1;
    Coroutine? changing;

    public HoleState State => stages[stage].State;

    static DigItController Site => DigItController.Instance;

    public bool HoleStateFull() => State == HoleState.Full;

    /// <summary>The bottom of the hole; that of its first stage while it is full.</summary>
    public Transform GetSpawnPoint() => spawnObjectPoints[Math.Max(stage - 1, 0)];

    public void SpawnParticles(Vector3? position = null)
    {
        dust.Transform.Position = position ?? GetSpawnPoint().Position + new Vector3(-.15f, .18f, -.96f);
        dust.Emit(12);
    }

    public void Dig()
    {
        SpawnParticles();
        if (State == HoleState.Empty) return;
        float seconds = stages[++stage].DigTime;
        MoveToStage(seconds);
        CallAfter(seconds, ObjectSpawnChoice);
    }

    /// <summary>Rubble has fallen in.</summary>
    public void GrowMound(SceneObject rubble)
    {
        SpawnParticles();
        stage = Math.Max(stage - 1, 0);
        MoveToStage(stages[stage].FillTime);
        rubble.Transform.ScaleTo(0, .5f).After(1.25f).WhenDone(rubble.Destroy);
    }

    protected override void OnStarted() => mound.Depth = stages[stage].Depth;

    void MoveToStage(float seconds)
    {
        float from = mound.Depth;
        float to = stages[stage].Depth;
        Over(ref changing, seconds, progress => mound.Depth = float.Lerp(from, to, progress));
    }

    void ObjectSpawnChoice()
    {
        if (jackHammer.BoulderSpawned) return;
        previousSpawnMISC = Chance.Value < spawnObjectChance && !previousSpawnMISC;
        if (previousSpawnMISC)
        {
            spawnObjectChance = SpawnObjectBaseChance;
            SpawnRandomObject();
        }
        else jackHammer.JackHammerSpawn();
        spawnObjectChance += SpawnObjectChanceIncrease;
    }

    void SpawnRandomObject()
    {
        Site.IsMiscObjectGone = false;
        Site.PlayOneShot(oohVOClip);
        Site.PlayOneShot(spawnObjectClips);
        if (Chance.Value < spawnRabbitChance)
        {
            jackHammer.JackHammerFreak();
            spawnRabbitChance -= SpawnRabbitDecrease;
            rabbitPrefab.Spawn(GetSpawnPoint().Position, GetSpawnPoint().Rotation).Require<DigItRabbit>().CallRabbitSpawn();
        }
        else Site.SpawnObject();
        jackHammer.SetNoneState();
    }
}
