namespace Mobbi.ConstructionSite;

/// <summary>
/// Snack stall. It manages the queue of workers, and makes the cook serve a meal when a worker waits at the empty counter.
/// </summary>
public sealed class FoodStall : Component
{
    /// <summary>Position of the first worker in the queue. Its forward axis points along the queue.</summary>
    public Transform servingPoint = null!;

    /// <summary>Distance between workers in the queue, in units.</summary>
    public float socialDistance = 1;

    public FoodSlot foodServeParent = null!;
    public SceneObject[] foodPrefabs = [];
    public Chef chef = null!;
    public Sauce sauce = null!;

    readonly List<WorkerAtLunch> queingWorkers = [];
    SceneObject? lastServedPrefab;

    public IReadOnlyList<WorkerAtLunch> QueingWorkers => queingWorkers;

    public FoodItem? ServedFood => FoodItem.FindOn(foodServeParent.Transform);

    public void AddWorkerToQueue(WorkerAtLunch worker)
    {
        if (!queingWorkers.Contains(worker)) queingWorkers.Add(worker);
    }

    public void RemoveWorkerFromQueue(WorkerAtLunch worker) => queingWorkers.Remove(worker);

    /// <summary>
    /// Returns a worker's position in the queue. A position where the edge of the screen would cut him off is moved off-screen.
    /// </summary>
    public Vector3 GetQueueSpot(WorkerAtLunch worker)
    {
        const float HalfWidth = .5f;
        var position = servingPoint.Position + servingPoint.Forward * socialDistance * queingWorkers.IndexOf(worker);
        float edge = Camera.GetCameraOf(this).GetRightEdge(position).X;
        bool isFullyVisible = position.X < edge - HalfWidth;
        if (isFullyVisible) return position;
        return position with { X = MathF.Max(position.X, edge + HalfWidth) };
    }

    /// <summary>Spawns a random meal that differs from the previous one. The first meal always uses the first prefab.</summary>
    public FoodItem InstantiateRandomFoodItem()
    {
        lastServedPrefab = PickFoodPrefab();
        return lastServedPrefab.Spawn(chef.Transform.Position).Require<FoodItem>();
    }

    SceneObject PickFoodPrefab()
    {
        if (lastServedPrefab is null || foodPrefabs.Length == 1) return foodPrefabs[0];
        var otherPrefabs = Array.FindAll(foodPrefabs, food => food != lastServedPrefab);
        return GameRandom.Pick(otherPrefabs);
    }

    protected override void OnUpdate()
    {
        bool isCounterFree = !chef.IsServingFood && foodServeParent.Transform.Children.Count == 0;
        if (isCounterFree && !DraggableFood.IsAnyDragged && IsWorkerAtCounter()) chef.ServeFood(includeGreeting: true);
    }

    bool IsWorkerAtCounter()
    {
        const float MaxSquaredDistance = .05f;
        return queingWorkers is [var first, ..]
            && Vector3.DistanceSquared(first.Transform.Position, servingPoint.Position) < MaxSquaredDistance;
    }
}
