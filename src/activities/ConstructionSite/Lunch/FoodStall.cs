namespace Mobbi.ConstructionSite;

/// <summary>Keeps the queue, and has the chef serve whenever somebody stands at an empty counter.</summary>
public sealed class FoodStall : Component
{
    /// <summary>Where the first in line stands. It points down the line.</summary>
    public Transform servingPoint = null!;

    public float socialDistance = 1;
    public FoodSlot foodServeParent = null!;
    public SceneObject[] foodPrefabs = [];
    public Chef chef = null!;
    public Sauce sauce = null!;

    readonly List<WorkerAtLunch> queingWorkers = [];
    SceneObject? lastServedPrefab;

    public IReadOnlyList<WorkerAtLunch> QueingWorkers => queingWorkers;

    public FoodItem? ServedFood => FoodItem.On(foodServeParent.Transform);

    public void AddWorkerToQueue(WorkerAtLunch worker)
    {
        if (!queingWorkers.Contains(worker)) queingWorkers.Add(worker);
    }

    public void RemoveWorkerFromQueue(WorkerAtLunch worker) => queingWorkers.Remove(worker);

    /// <summary>Whoever would be cut in two by the edge of the picture waits beyond it.</summary>
    public Vector3 GetQueueSpot(WorkerAtLunch worker)
    {
        const float HalfWide = .5f;
        var position = servingPoint.Position + servingPoint.Forward * socialDistance * queingWorkers.IndexOf(worker);
        float edge = Camera.For(this).RightEdge(position).X;
        return position.X < edge - HalfWide ? position : position with { X = MathF.Max(position.X, edge + HalfWide) };
    }

    /// <summary>The first template to begin with, and then never the same one twice in a row.</summary>
    public FoodItem InstantiateRandomFoodItem()
    {
        lastServedPrefab = lastServedPrefab is null || foodPrefabs.Length == 1 ? foodPrefabs[0]
            : Chance.Pick(Array.FindAll(foodPrefabs, food => food != lastServedPrefab));
        return lastServedPrefab.Spawn(chef.Transform.Position).Require<FoodItem>();
    }

    protected override void OnUpdate()
    {
        if (DraggableFood.IsAnyDragged || chef.IsServingFood || foodServeParent.Transform.Children.Count > 0) return;
        if (queingWorkers is [var first, ..] && Vector3.DistanceSquared(first.Transform.Position, servingPoint.Position) < .05f)
            chef.ServeFood(includeGreeting: true);
    }
}
