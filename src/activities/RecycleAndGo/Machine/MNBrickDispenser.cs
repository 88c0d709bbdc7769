namespace Mobbi.RecycleAndGo;

/// <summary>Offers one more brick, and the next as soon as that has been used.</summary>
public sealed class MNBrickDispenser : Component
{
    /// <summary>Sleeping.</summary>
    public MNBrick brick = null!;

    /// <summary>How many of its bricks may be about at once.</summary>
    public int most = 3;

    readonly List<MNBrick> made = [];

    /// <summary>The one that nobody has used yet.</summary>
    public MNBrick? Offered { get; private set; }

    static MNSceneController Game => MNSceneController.Instance;

    public void RespawnBrick()
    {
        var next = Offered = brick.Object.Copy(Transform, Transform.Position, Transform.Rotation, isActive: true).Require<MNBrick>();
        made.Add(next);
        next.SetRigidBodyKinematic(true);
        next.AddAttachPoints(Game.attachpointController.attachpoints);
        next.AddAttachPoint(Game.zuby.stackHoldPoint);
        Game.Welcome(next);
        next.OnAttached += HandleFirstUse;
    }

    protected override void OnUpdate()
    {
        made.RemoveAll(static old => !old.IsAlive());
        if (!Offered.IsAlive() && made.Count < most) RespawnBrick();
    }

    void HandleFirstUse(IAttachable used, AttachPoint point)
    {
        used.OnAttached -= HandleFirstUse;
        Offered = null;
    }
}
