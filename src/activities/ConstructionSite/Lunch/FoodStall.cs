namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for the snack stall. It manages the queue of workers, and makes the cook serve a meal when a worker waits at the empty
/// counter.
/// </summary>
public sealed class FoodStall : Component
{
    /// <summary>Position of the first worker in the queue at the snack stall. Its forward direction points along the queue.</summary>
    public Transform servingPoint = null!;

    /// <summary>Distance between two workers in the queue at the snack stall, in units.</summary>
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
    /// Returns the position of a worker in the queue at the snack stall. If the worker would be cut off by the edge of the screen, the
    /// position is off the screen.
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

    /// <summary>
    /// Instantiates the prefab of a random meal, which differs from the previous meal. The first meal is always the first prefab.
    /// </summary>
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
