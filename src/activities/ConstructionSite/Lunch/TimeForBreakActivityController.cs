namespace Mobbi.ConstructionSite;

/// <summary>Controller of the lunch break scene. Spawns hungry workers while the player is in the scene, and manages all workers.</summary>
public sealed class TimeForBreakActivityController : AbstractSceneController<TimeForBreakActivityController>
{
    /// <summary>Maximum interval between spawned workers, in seconds. The fewer workers there are, the shorter the interval.</summary>
    const float MaxSpawnInterval = 5;

    /// <summary>Z coordinate of a meal during a drag, in world space.</summary>
    public float foodDraggingZPos = -2;

    public FoodStall foodStall = null!;
    public Table table = null!;
    public Toilet toilet = null!;
    public SceneObject[] workersPrefabs = [];
    public int maxWorkersInScene = 6;
    public string promptClip = "mobbi_prompt";

    readonly List<WorkerAtLunch> workersAtLunch = [];
    List<SceneObject> shuffledWorkersPrefabs = [];

    /// <summary>Number of workers spawned so far, which determines the next prefab.</summary>
    int spawnedWorkerCount;

    public IReadOnlyList<WorkerAtLunch> WorkersAtLunch => workersAtLunch;

    public Plane FoodDragPlane => DragPlane.CreateThrough(new(0, 0, foodDraggingZPos));

    protected override void OnStarted()
    {
        base.OnStarted();
        shuffledWorkersPrefabs = [.. workersPrefabs];
        GameRandom.Shuffle(shuffledWorkersPrefabs);
        RunCoroutine(BringWorkers());
    }

    IEnumerator<Wait> BringWorkers()
    {
        while (true)
        {
            float fullness = (workersAtLunch.Count + 1f) / (maxWorkersInScene + 1);
            yield return Wait.Seconds(fullness * MaxSpawnInterval);
            if (workersAtLunch.Count < maxWorkersInScene && Object.Scene.IsOnScreen) SpawnNewWorker();
        }
    }

    void SpawnNewWorker()
    {
        var edge = Camera.GetCameraOf(this).GetRightEdge(new(0, 0, foodStall.servingPoint.Position.Z - 2));
        var prefab = shuffledWorkersPrefabs[spawnedWorkerCount % shuffledWorkersPrefabs.Count];
        spawnedWorkerCount++;
        prefab.Spawn(edge.Add(x: 2)).Require<WorkerAtLunch>().QueueAtFoodStall();
    }

    public void RegisterWorker(WorkerAtLunch workerAtLunch)
    {
        if (!workersAtLunch.Contains(workerAtLunch)) workersAtLunch.Add(workerAtLunch);
        workerAtLunch.AddSnapPegs([.. table.sitPegs, toilet.snapPeg]);
    }

    public void UnregisterWorker(WorkerAtLunch workerAtLunch) => workersAtLunch.Remove(workerAtLunch);

    /// <summary>Returns the hungry worker nearest to a position, or null if there is none.</summary>
    public WorkerAtLunch? GetClosestHungryWorker(Vector3 refPos)
    {
        var hungryWorkers = workersAtLunch.Where(static worker => worker.IsHungry);
        return hungryWorkers.MinBy(worker => Vector3.DistanceSquared(worker.Transform.Position, refPos));
    }

    /// <summary>Gives a worker the highest avoidance priority, so that all other workers make way.</summary>
    public void MakeCharTopNavPriority(WorkerAtLunch workerAtLunch)
    {
        foreach (var worker in workersAtLunch) worker.SetNavAgentPriority(worker == workerAtLunch ? 0 : 1);
    }

    /// <summary>Makes the hungry worker nearest to a newly served meal celebrate.</summary>
    public void FoodServed(FoodItem foodItem) => GetClosestHungryWorker(foodItem.Transform.Position)?.Celebrate();

    /// <summary>Makes the workers at the lunch table greet a worker who has just sat down.</summary>
    public void CharacterSatBehindTable(WorkerAtLunch workerAtLunch) => RunCoroutine(CharacterSatBehindTableCoroutine(workerAtLunch));

    IEnumerator<Wait> CharacterSatBehindTableCoroutine(WorkerAtLunch newcomer)
    {
        // Not a foreach loop, because workers can join or leave between two greetings.
        for (int i = 0; i < workersAtLunch.Count; i++)
        {
            var other = workersAtLunch[i];
            if (other == newcomer || !other.IsSittingBehindTable()) continue;
            if (!newcomer.IsSittingBehindTable()) yield break;
            GreetNewcomer(other, newcomer);
            yield return Wait.Seconds(.2f);
        }
    }

    /// <summary>
    /// Makes a worker greet another one who has just sat down. He waves across the table, or cheers if they sit next to each other.
    /// </summary>
    static void GreetNewcomer(WorkerAtLunch worker, WorkerAtLunch newcomer)
    {
        bool isOpposite = Vector3.Dot(worker.Transform.Forward, newcomer.Transform.Forward) < -.1f;
        if (isOpposite)
        {
            worker.WaveAt(newcomer.HeadTransform);
            return;
        }
        worker.SetTemporaryObjectOfInterest(newcomer.HeadTransform, timeOut: 2, overrideCurrent: false);
        worker.Celebrate();
    }

    public void PlayPropmtAudio() => Sound.Play(promptClip, Transform);

    /// <summary>Has no effect, because the food prompts the player itself.</summary>
    public override void HandleTimeOut() { }
}
