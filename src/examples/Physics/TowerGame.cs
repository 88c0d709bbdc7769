namespace Toybox.Examples;

/// <summary>Endless loop in which a boy knocks over a tower of bricks with a ball, and the tower rebuilds itself.</summary>
public sealed class TowerGame : Component
{
    public Thrower thrower = null!;

    /// <summary>Bricks of the tower, from bottom to top.</summary>
    public List<PhysicsBody> bricks = [];

    (Vector3 Position, Quaternion Rotation)[] restPoses = [];

    protected override void OnStarted()
    {
        restPoses = [.. bricks.Select(static brick => (brick.Transform.Position, brick.Transform.Rotation))];
        RunCoroutine(Play());
    }

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            var target = restPoses[bricks.Count * 2 / 3].Position;
            thrower.Throw(target);
            yield return Wait.Seconds(1.2f);
            thrower.Object.TriggerAnimation("Celebrate");
            yield return Wait.Seconds(4);
            thrower.ReturnBall();
            yield return Wait.For(Rebuild());
        }
    }

    // Moves all bricks back to their positions in the tower as kinematic bodies, and then makes them dynamic again.
    IEnumerator<Wait> Rebuild()
    {
        foreach (var (brick, pose) in bricks.Zip(restPoses))
        {
            brick.IsDynamic = false;
            brick.Transform.JumpTo(pose.Position, height: 2.5f, seconds: .45f);
            brick.Transform.RotateTo(pose.Rotation, seconds: .4f);
            yield return Wait.Seconds(.09f);
        }
        yield return Wait.Seconds(.5f);
        foreach (var brick in bricks) brick.IsDynamic = true;
    }
}
