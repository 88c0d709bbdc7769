namespace Toybox;

/// <summary>Walkable area of a scene, on which <see cref="Walker"/>s find their paths. Horizontal, at the height of its object.</summary>
public sealed class WalkArea : Component
{
    static readonly List<WalkArea> all = [];

    readonly Queue<Walker> requests = [];
    readonly SearchBudget budget = new(cellsPerFrame: 2500);
    PathFinder? pathFinder;

    /// <summary>Corners of the walkable polygon, as x and z offsets from the object's position.</summary>
    public Vector2[] Outline { get; set => Change(ref field, value); } = [new(-10, -10), new(10, -10), new(10, 10), new(-10, 10)];

    /// <summary>Minimum distance of a walker's centre from the outline and from obstacles, in units.</summary>
    public float Margin { get; set => Change(ref field, value); } = .4f;

    /// <summary>Cell size of the path-finding grid, in units. Walkers may miss gaps that are narrower than a cell.</summary>
    public float CellSize { get; set => Change(ref field, value); } = .25f;

    /// <summary>All enabled walkers in the area.</summary>
    internal List<Walker> Walkers { get; } = [];

    /// <summary>Path-finding grid, with the obstacle positions of the last frame or query.</summary>
    internal WalkGrid Grid => PathFinder.Grid;

    internal float Height => Transform.Position.Y;

    // Updates just before the walkers, so that they receive new paths in the same frame.
    protected override int Order => Walker.UpdateOrder - 1;

    PathFinder PathFinder => pathFinder ??=
        new(new(Array.ConvertAll(Outline, corner => corner + Transform.Position.ToGround()), CellSize, Margin));

    /// <summary>
    /// Returns the walk area of a scene or, if it has none, of another scene in the same world. Returns null if there is none at all.
    /// </summary>
    public static WalkArea? FindFor(Scene scene)
    {
        foreach (var area in all)
            if (area.Object.Scene == scene) return area;
        foreach (var area in all)
            if (area.Object.Scene.SharesWorldWith(scene)) return area;
        return null;
    }

    /// <summary>Whether a position is walkable: inside the area and clear of obstacles.</summary>
    public bool IsFree(Vector3 position) => UpdateGrid().IsFree(position.ToGround());

    /// <summary>Whether the straight line between two positions is walkable.</summary>
    public bool IsPathClear(Vector3 from, Vector3 to) => UpdateGrid().IsPathClear(from.ToGround(), to.ToGround());

    /// <summary>Returns the nearest walkable position within a distance, or null if there is none.</summary>
    public Vector3? FindNearestFree(Vector3 position, float maxDistance = float.PositiveInfinity) =>
        UpdateGrid().FindNearestFree(position.ToGround(), maxDistance)?.ToWorld(Height);

    /// <summary>Queues a walker's path request, for the current frame or, if there are many requests, for a later one.</summary>
    internal void RequestPath(Walker walker)
    {
        walker.Request.IsQueued = true;
        requests.Enqueue(walker);
    }

    protected override void OnEnabled()
    {
        // The object may have moved, and a copied component still refers to the path finder of the original.
        pathFinder = null;
        all.Add(this);
    }

    protected override void OnDisabled() => all.Remove(this);

    protected override void OnUpdate()
    {
        UpdateGrid();
        budget.Renew();
        FindRequestedPaths();
    }

    // Processes the requests until the budget is spent. The search for the last path then continues in the next frame.
    void FindRequestedPaths()
    {
        while (!budget.IsSpent && requests.TryPeek(out var walker))
        {
            bool needsPath = walker.IsActiveAndEnabled && walker.IsPathPending;
            if (needsPath && !PathFinder.TryFindPath(walker, budget)) return;
            requests.Dequeue();
            walker.Request.IsQueued = false;
        }
    }

    // Changes a setting of the grid, which is then created again.
    void Change<T>(ref T setting, T value)
    {
        setting = value;
        pathFinder = null;
    }

    // Updates the positions of all obstacles in the grid, and returns it.
    WalkGrid UpdateGrid()
    {
        var grid = Grid;
        foreach (var obstacle in Obstacle.All)
            if (FindFor(obstacle.Object.Scene) == this) obstacle.UpdateGrid(grid);
        return grid;
    }
}
