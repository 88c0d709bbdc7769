namespace Mobbi.RecycleAndGo;

/// <summary>
/// Component for a dispenser that offers a spare brick for the recycling machine. When the player has used the brick, a new one spawns.
/// </summary>
public sealed class MNBrickDispenser : Component
{
    /// <summary>Inactive prefab of the dispenser's bricks.</summary>
    public MNBrick brick = null!;

    /// <summary>Maximum number of bricks from this dispenser that can exist at the same time.</summary>
    public int maxBricks = 3;

    readonly List<MNBrick> createdBricks = [];

    /// <summary>Brick that the dispenser offers and the player has not used yet, or null.</summary>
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
