namespace Mobbi.RecycleAndGo;

/// <summary>Three piles of bricks, one of each colour, that somebody carries in and drops.</summary>
public sealed class MNBrickStack : BaseProp
{
    const float DropSoundDelay = .48f;
    const float TurnTime = .1f;
    const float JumpTime = .6f;
    const float JumpHeight = 1;

    public Transform blueBricksStack = null!;
    public Transform greenBricksStack = null!;
    public Transform yellowBricksStack = null!;

    public List<MNBrick> blueBricks = [];
    public List<MNBrick> greenBricks = [];
    public List<MNBrick> yellowBricks = [];

    public static class AudioId
    {
        public const string BricksDropped = "makeitnew_bricks_dropping";
    }

    public List<MNBrick> Bricks => [.. blueBricks, .. greenBricks, .. yellowBricks];

    /// <summary>Where its bricks may go.</summary>
    public void SetupBricksAttachPoints(IReadOnlyList<AttachPoint> attPoints)
    {
        foreach (var brick in Bricks) brick.AddAttachPoints(attPoints);
    }

    /// <summary>They may also go into the worker's hands.</summary>
    public void AddZubyHoldPoint(AttachPoint ap)
    {
        foreach (var brick in Bricks) brick.AddAttachPoint(ap);
    }

    /// <summary>The piles jump apart, and their bricks lie loose.</summary>
    public void ExtractAndAnimateBrickStacks(Transform blueStackPosition, Transform greenStackPosition, Transform yellowStackPosition,
        Action onComplete)
    {
        After(DropSoundDelay, () => MNSceneController.Instance.PlayAudio(AudioId.BricksDropped));
        foreach (var (pile, target) in new[]
        {
            (blueBricksStack, blueStackPosition), (greenBricksStack, greenStackPosition), (yellowBricksStack, yellowStackPosition),
        })
        {
            pile.Parent = null;
            pile.RotateTo(target.Rotation, TurnTime);
            pile.JumpTo(target.Position, JumpHeight, JumpTime).Eased(Ease.OutExpo);
        }
        After(JumpTime, () =>
        {
            foreach (var brick in Bricks)
            {
                brick.Transform.Parent = null;
                brick.SetRigidBodyKinematic(false);
            }
            onComplete();
        });
    }

    /// <summary>Left in the middle of their jump, its piles go too.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var pile in new[] { blueBricksStack, greenBricksStack, yellowBricksStack })
            if (pile.IsAlive()) pile.Object.Destroy();
    }
}
