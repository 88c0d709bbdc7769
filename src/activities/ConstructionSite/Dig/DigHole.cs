namespace Mobbi.ConstructionSite;

/// <summary>
/// Hole that the player digs in the quarry. Each dig deepens it by one stage, and can uncover an object. Rubble that falls in fills it by
/// one stage.
/// </summary>
public sealed class DigHole : Component
{
    public enum HoleState { None, Full, Empty, First, Second }

    // Stages of the hole, from full to completely dug. The depth is from 0 to 1. The times are how long it takes to reach the stage by
    // digging or by filling, in seconds.
    static readonly (HoleState State, float Depth, float DigTime, float FillTime)[] stages =
    [
        (HoleState.Full, 0, 0, .225f),
        (HoleState.First, .3f, .5f, .525f),
        (HoleState.Second, .7f, .35f, .75f),
        (HoleState.Empty, 1, .15f, 0),
    ];

    public DigMound mound = null!;
    public DigItJackHammer jackHammer = null!;
    public SceneObject rabbitPrefab = null!;
    public ParticleSystem dust = null!;

    /// <summary>Spawn points for uncovered objects at the bottom of the hole, one for each of its three depths.</summary>
    public Transform[] spawnObjectPoints = [];

    public string oohVOClip = "vo_character_ohh";
    public string spawnObjectClips = "magic_sparkle";

    readonly HoleSpawner spawner;
    int stageIndex = 1;
    Coroutine? moundMovement;

    public DigHole() => spawner = new(this);

    /// <summary>Depths of the hole in all stages except the full one, from 0 to 1.</summary>
    public static IEnumerable<float> DugDepths => stages.Skip(1).Select(static stage => stage.Depth);

    public HoleState State => stages[stageIndex].State;

    protected override void OnStarted() => mound.Depth = stages[stageIndex].Depth;

    public bool IsFull() => State == HoleState.Full;

    /// <summary>
    /// Returns the spawn point at the bottom of the hole in its current stage. For a full hole, returns that of the first dug stage.
    /// </summary>
    public Transform GetSpawnPoint() => spawnObjectPoints[Math.Max(stageIndex - 1, 0)];

    /// <summary>Emits dust at a position in world space, or at the bottom of the hole if null.</summary>
    public void SpawnParticles(Vector3? position = null)
    {
        dust.Transform.Position = position ?? GetSpawnPoint().Position + new Vector3(-.15f, .18f, -.96f);
        dust.Emit(12);
    }

    public void DigDeeper()
    {
        SpawnParticles();
        if (State == HoleState.Empty) return;
        stageIndex++;
        float duration = stages[stageIndex].DigTime;
        MoveMoundToCurrentStage(duration);
        CallAfter(duration, SpawnObjectOrDrill);
    }

    void MoveMoundToCurrentStage(float seconds)
    {
        float from = mound.Depth;
        float to = stages[stageIndex].Depth;
        Over(ref moundMovement, seconds, progress => mound.Depth = float.Lerp(from, to, progress));
    }

    /// <summary>Randomly decides whether an object appears in the hole. If not, starts the jackhammer.</summary>
    void SpawnObjectOrDrill()
    {
        if (jackHammer.BoulderSpawned) return;
        if (!spawner.TrySpawnObject()) jackHammer.JackHammerSpawn();
    }

    /// <summary>Fills the hole by one stage, and removes the rubble that has fallen into it.</summary>
    public void GrowMound(SceneObject rubble)
    {
        SpawnParticles();
        stageIndex = Math.Max(stageIndex - 1, 0);
        MoveMoundToCurrentStage(stages[stageIndex].FillTime);
        rubble.Transform.ScaleTo(0, seconds: .5f).After(1.25f).WhenDone(rubble.Destroy);
    }
}
