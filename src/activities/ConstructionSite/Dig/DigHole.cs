namespace Mobbi.ConstructionSite;

/// <summary>
/// The hole. Each dig makes it deeper by one stage and may uncover an object. Rubble that falls in fills it by one stage.
/// </summary>
public sealed class DigHole : Component
{
    /// <summary>Initial probability that a dig uncovers an object.</summary>
    const float SpawnObjectBaseChance = .15f;

    /// <summary>Increase of the probability that a dig uncovers an object, after each dig.</summary>
    const float SpawnObjectChanceIncrease = .325f;

    /// <summary>Initial probability that an uncovered object is the rabbit.</summary>
    const float SpawnRabbitBaseChance = .65f;

    /// <summary>Decrease of the probability of a rabbit, after each rabbit.</summary>
    const float SpawnRabbitDecrease = .2f;

    public enum HoleState { None, Full, Empty, First, Second }

    // The stages from the top down. The depth is in percent. The times are the seconds that it takes to reach a stage by digging or
    // filling.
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

    /// <summary>Bottom of the hole at each of the three dug stages.</summary>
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

    /// <summary>Returns the bottom of the hole at the current stage. While the hole is full, returns that of the first stage.</summary>
    public Transform GetSpawnPoint() => spawnObjectPoints[Math.Max(stage - 1, 0)];

    /// <summary>Emits dust at a position, or at the bottom of the hole if the position is null.</summary>
    public void SpawnParticles(Vector3? position = null)
    {
        dust.Transform.Position = position ?? GetSpawnPoint().Position + new Vector3(-.15f, .18f, -.96f);
        dust.Emit(12);
    }

    public void Dig()
    {
        SpawnParticles();
        if (State == HoleState.Empty) return;
        stage++;
        float duration = stages[stage].DigTime;
        MoveToStage(duration);
        CallAfter(duration, ObjectSpawnChoice);
    }

    /// <summary>Fills the hole by one stage and removes the rubble. Called when rubble has fallen into the hole.</summary>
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

    /// <summary>
    /// Decides whether the dig has uncovered an object, which never happens twice in a row. If not, the jackhammer starts.
    /// </summary>
    void ObjectSpawnChoice()
    {
        if (jackHammer.BoulderSpawned) return;
        bool isChosen = Chance.Value < spawnObjectChance;
        previousSpawnMISC = isChosen && !previousSpawnMISC;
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
        if (Chance.Value < spawnRabbitChance) SpawnRabbit();
        else Site.SpawnObject();
        jackHammer.SetNoneState();
    }

    void SpawnRabbit()
    {
        jackHammer.JackHammerFreak();
        spawnRabbitChance -= SpawnRabbitDecrease;
        var bottom = GetSpawnPoint();
        rabbitPrefab.Spawn(bottom.Position, bottom.Rotation).Require<DigItRabbit>().CallRabbitSpawn();
    }
}
