namespace Mobbi.RecycleAndGo;

/// <summary>All bricks in the workshop. A brick is destroyed when it has been recycled or leaves the view.</summary>
sealed class BrickStock(MNSceneController controller)
{
    readonly List<MNBrick> allBricks = [];

    // Bricks that the worker has brought.
    readonly List<MNBrick> bricksInScene = [];

    /// <summary>Raised when all bricks that the worker has brought are gone.</summary>
    public event Action? OnUsedUp;

    public IReadOnlyList<MNBrick> All => allBricks;

    /// <summary>Highest loose brick that can hop as an idle prompt, or null.</summary>
    public MNBrick? TopBrick => bricksInScene.Where(static brick => brick.IsLoose && brick.CanAnimateTimeout)
        .MaxBy(static brick => brick.Transform.Position.Y);

    public void Add(MNBrick brick)
    {
        allBricks.Add(brick);
        brick.OnRemovedFromScene += HandleBrickOutOfScene;
    }

    /// <summary>Registers a brick as one that the worker has brought. When all of these are gone, he brings more.</summary>
    public void MarkDelivered(MNBrick brick) => bricksInScene.Add(brick);

    public void Remove(MNBrick brick)
    {
        if (!allBricks.Remove(brick)) return;
        if (brick.IsAlive()) MNSceneController.DestroyProp(brick);
        if (bricksInScene.Remove(brick) && bricksInScene.Count == 0) OnUsedUp?.Invoke();
    }

    public void Clear()
    {
        foreach (var brick in allBricks.ToList()) Remove(brick);
    }

    void HandleBrickOutOfScene(MNBrick brick)
    {
        if (controller.IsActiveScene) Remove(brick);
    }
}
