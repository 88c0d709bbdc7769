namespace Mobbi.RecycleAndGo;

/// <summary>All bricks in the workshop. Bricks are destroyed once they have been recycled or have left the view.</summary>
sealed class BrickStock(MNSceneController controller)
{
    readonly List<MNBrick> allBricks = [];

    // Bricks that the worker has brought.
    readonly List<MNBrick> bricksInScene = [];

    /// <summary>Raised when all bricks brought by the worker are gone.</summary>
    public event Action? OnUsedUp;

    public IReadOnlyList<MNBrick> All => allBricks;

    /// <summary>Highest loose brick that can hop as a prompt for an idle player, or null.</summary>
    public MNBrick? TopBrick => bricksInScene.Where(static brick => brick.IsLoose && brick.CanAnimateTimeout)
        .MaxBy(static brick => brick.Transform.Position.Y);

    public void Add(MNBrick brick)
    {
        allBricks.Add(brick);
        brick.OnRemovedFromScene += HandleBrickOutOfScene;
    }

    /// <summary>Registers a brick brought by the worker. He brings more once all of these are gone.</summary>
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
