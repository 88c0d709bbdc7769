namespace Mobbi.RecycleAndGo;

/// <summary>Stack of bricks that a worker carries in and drops. It consists of three piles, one for each colour.</summary>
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

    /// <summary>Lets the bricks of the stack attach to the recycling machine's slots.</summary>
    public void SetupBricksAttachPoints(IReadOnlyList<AttachPoint> attPoints)
    {
        foreach (var brick in Bricks) brick.AddAttachPoints(attPoints);
    }

    /// <summary>Lets the bricks of the stack attach to the hands of the worker at the recycling machine.</summary>
    public void AddZubyHoldPoint(AttachPoint holdPoint)
    {
        foreach (var brick in Bricks) brick.AddAttachPoint(holdPoint);
    }

    /// <summary>Makes the three piles jump to the given positions, and then releases their bricks.</summary>
    public void ExtractAndAnimateBrickStacks(Transform blueStackPosition, Transform greenStackPosition, Transform yellowStackPosition,
        Action onComplete)
    {
        After(DropSoundDelay, () => MNSceneController.Instance.PlayAudio(AudioId.BricksDropped));
        MovePile(blueBricksStack, blueStackPosition);
        MovePile(greenBricksStack, greenStackPosition);
        MovePile(yellowBricksStack, yellowStackPosition);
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

    /// <summary>Also destroys any piles that are no longer children of the stack.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var pile in new[] { blueBricksStack, greenBricksStack, yellowBricksStack })
            if (pile.IsAlive()) pile.Object.Destroy();
    }

    static void MovePile(Transform pile, Transform target)
    {
        pile.Parent = null;
        pile.RotateTo(target.Rotation, TurnTime);
        pile.JumpTo(target.Position, JumpHeight, JumpTime).WithEase(Ease.OutExpo);
    }
}
