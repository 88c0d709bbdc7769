namespace Toybox.Examples;

/// <summary>Has a ball, and throws it at what it is shown.</summary>
public sealed class Thrower : Component
{
    // Where it holds the ball, seen from itself, and how long that flies.
    static readonly Vector3 hands = new(0, .75f, 1);
    const float Flight = .6f;

    public Body ball = null!;

    Animator animator = null!;

    public void Throw(Vector3 at)
    {
        animator.SetBool("IsHoldingItem", false);
        animator.SetTrigger("Wave");
        ball.IsFree = true;
        ball.Velocity = (at - ball.Transform.Position) / Flight - Physics.Gravity * (Flight / 2);
        ball.Spin = new(0, 0, -300);
    }

    /// <summary>The ball comes hopping back.</summary>
    public void Fetch()
    {
        ball.IsFree = false;
        ball.Transform.JumpTo(Transform.PointToWorld(hands), 3, .9f);
        ball.Transform.TurnTo(Quaternion.Identity, .9f);
        animator.SetBool("IsHoldingItem", true);
    }

    protected override void OnStarted()
    {
        animator = this.The<Animator>();
        animator.SetBool("IsHoldingItem", true);
        this.The<Actor>().Watches = ball.Transform;
        ball.IsFree = false;
        ball.Transform.Position = Transform.PointToWorld(hands);
        foreach (var own in this.GetAll<Collider>()) ball.The<Collider>().Ignore(own);
    }
}
