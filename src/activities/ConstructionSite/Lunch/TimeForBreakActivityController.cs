namespace Mobbi.ConstructionSite;

/// <summary>Sends hungry workers to lunch while the child is there, and knows who is present.</summary>
public sealed class TimeForBreakActivityController : AbstractSceneController<TimeForBreakActivityController>
{
    public float foodDraggingZPos = -2;
    public FoodStall foodStall = null!;
    public Table table = null!;
    public Toilet toilet = null!;
    public SceneObject[] workersPrefabs = [];
    public int maxWorkersInScene = 6;
    public string promptClip = "mobbi_prompt";

    readonly List<WorkerAtLunch> workersAtLunch = [];
    List<SceneObject> shuffledWorkersPrefabs = [];
    int pointer;

    public IReadOnlyList<WorkerAtLunch> WorkersAtLunch => workersAtLunch;

    public Plane FoodDragPlane => DragPlane.Through(new(0, 0, foodDraggingZPos));

    public void RegisterWorker(WorkerAtLunch workerAtLunch)
    {
        if (!workersAtLunch.Contains(workerAtLunch)) workersAtLunch.Add(workerAtLunch);
        workerAtLunch.AddSnapPegs([.. table.sitPegs, toilet.snapPeg]);
    }

    public void UnregisterWorker(WorkerAtLunch workerAtLunch) => workersAtLunch.Remove(workerAtLunch);

    public WorkerAtLunch? GetClosestHungryWorker(Vector3 refPos) =>
        workersAtLunch.Where(static worker => worker.IsHungry).MinBy(worker => Vector3.DistanceSquared(worker.Transform.Position, refPos));

    /// <summary>All others give way to him.</summary>
    public void MakeCharTopNavPriority(WorkerAtLunch workerAtLunch)
    {
        foreach (var worker in workersAtLunch) worker.SetNavAgentPriority(worker == workerAtLunch ? 0 : 1);
    }

    public void FoodServed(FoodItem foodItem) => GetClosestHungryWorker(foodItem.Transform.Position)?.Celebrate();

    public void CharacterSatBehindTable(WorkerAtLunch workerAtLunch) => Run(CharacterSatBehindTableCoroutine(workerAtLunch));

    public void PlayPropmtAudio() => Sound.Play(promptClip, Transform);

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        shuffledWorkersPrefabs = [.. workersPrefabs];
        Chance.Shuffle(shuffledWorkersPrefabs);
        Run(BringWorkers());
    }

    IEnumerator<Wait> BringWorkers()
    {
        while (true)
        {
            yield return Wait.Seconds((workersAtLunch.Count + 1f) / (maxWorkersInScene + 1) * 5);
            if (workersAtLunch.Count < maxWorkersInScene && Object.Scene.IsOnScreen) SpawnNewWorker();
        }
    }

    void SpawnNewWorker()
    {
        var edge = Camera.For(this).RightEdge(new(0, 0, foodStall.servingPoint.Position.Z - 2));
        shuffledWorkersPrefabs[pointer++ % shuffledWorkersPrefabs.Count].Spawn(edge.Add(x: 2)).Require<WorkerAtLunch>().QueueAtFoodStall();
    }

    IEnumerator<Wait> CharacterSatBehindTableCoroutine(WorkerAtLunch newcomer)
    {
        for (int i = 0; i < workersAtLunch.Count; i++)
        {
            var other = workersAtLunch[i];
            if (other == newcomer || !other.IsSittingBehindTable()) continue;
            if (!newcomer.IsSittingBehindTable()) yield break;
            if (Vector3.Dot(other.Transform.Forward, newcomer.Transform.Forward) < -.1f) other.WaveAt(newcomer.HeadTransform);
            else
            {
                other.SetTemporaryObjectOfInterest(newcomer.HeadTransform, 2, overrideCurrent: false);
                other.Celebrate();
            }
            yield return Wait.Seconds(.2f);
        }
    }
}
