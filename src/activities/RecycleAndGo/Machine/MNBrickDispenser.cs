namespace Mobbi.RecycleAndGo;

/// <summary>Dispenser for spare bricks for the recycling machine. Spawns a new brick once the player has used the current one.</summary>
public sealed class MNBrickDispenser : Component
{
    /// <summary>Prefab of the spare bricks, kept inactive in the scene.</summary>
    public MNBrick brick = null!;

    /// <summary>Maximum number of bricks from this dispenser that can exist at once.</summary>
    public int maxBricks = 3;

    readonly List<MNBrick> createdBricks = [];

    /// <summary>Brick currently offered by the dispenser, or null if the player has used it.</summary>
    public MNBrick? UnusedBrick { get; private set; }

    static MNSceneController Controller => MNSceneController.Instance;

    public void RespawnBrick()
    {
        var newBrick = brick.Object.Copy(Transform, Transform.Position, Transform.Rotation, isActive: true).Require<MNBrick>();
        UnusedBrick = newBrick;
        createdBricks.Add(newBrick);
        newBrick.SetRigidBodyKinematic(true);
        newBrick.AddAttachPoints(Controller.attachpointController.attachpoints);
        newBrick.AddAttachPoint(Controller.zuby.stackHoldPoint);
        Controller.SubscribeToBrick(newBrick);
        newBrick.OnAttached += HandleFirstUse;
    }

    protected override void OnUpdate()
    {
        createdBricks.RemoveAll(static created => !created.IsAlive());
        bool isEmpty = !UnusedBrick.IsAlive();
        if (isEmpty && createdBricks.Count < maxBricks) RespawnBrick();
    }

    void HandleFirstUse(IAttachable usedBrick, AttachPoint point)
    {
        usedBrick.OnAttached -= HandleFirstUse;
        UnusedBrick = null;
    }
}
