namespace Mobbi.RecycleAndGo;

/// <summary>Offers one more brick, and the next as soon as that has been used.</summary>
public sealed class MNBrickDispenser : Component
{
    /// <summary>Sleeping.</summary>
    public MNBrick brick = null!;

    /// <summary>How many of its bricks may be about at once.</summary>
    public int maxBricks = 3;

    readonly List<MNBrick> createdBricks = [];

    /// <summary>The one that nobody has used yet.</summary>
    public MNBrick? UnusedBrick { get; private set; }

    static MNSceneController Game => MNSceneController.Instance;

    public void RespawnBrick()
    {
        var next = UnusedBrick = brick.Object.Copy(Transform, Transform.Position, Transform.Rotation, isActive: true).Require<MNBrick>();
        createdBricks.Add(next);
        next.SetRigidBodyKinematic(true);
        next.AddAttachPoints(Game.attachpointController.attachpoints);
        next.AddAttachPoint(Game.zuby.stackHoldPoint);
        Game.WatchBrick(next);
        next.OnAttached += HandleFirstUse;
    }

    protected override void OnUpdate()
    {
        createdBricks.RemoveAll(static old => !old.IsAlive());
        if (!UnusedBrick.IsAlive() && createdBricks.Count < maxBricks) RespawnBrick();
    }

    void HandleFirstUse(IAttachable used, AttachPoint point)
    {
        used.OnAttached -= HandleFirstUse;
        UnusedBrick = null;
    }
}
