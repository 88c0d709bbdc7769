namespace Toybox.Examples;

/// <summary>Has a ball, and throws it at what it is shown.</summary>
public sealed class Thrower : Component
{
    public Body? ball;

    /// <summary>Where it holds the ball, seen from itself.</summary>
    public Vector3 hands = new(0, .75f, 1);

    /// <summary>Seconds that the ball is to fly. Less is harder.</summary>
    public float flight = .6f;

    Animator? animator;

    public void Throw(Vector3 at)
    {
        animator!.SetTrigger("Wave");
        animator.SetBool("IsHoldingItem", false);
        ball!.IsFree = true;
        ball.Velocity = (at - ball.Transform.Position) / flight - Physics.Gravity * (flight / 2);
        ball.Spin = new(0, 0, -300);
    }

    /// <summary>The ball comes hopping back.</summary>
    public void Fetch()
    {
        ball!.IsFree = false;
        ball.Transform.JumpTo(Transform.PointToWorld(hands), 3, .9f);
        animator!.SetBool("IsHoldingItem", true);
    }

    public void Cheer() => animator!.SetTrigger("Celebrate");

    protected override void OnStarted()
    {
        animator = this.Get<Animator>();
        animator!.SetBool("IsHoldingItem", true);
        ball!.IsFree = false;
        ball.Transform.Position = Transform.PointToWorld(hands);
        foreach (var own in this.GetAll<Collider>()) ball.Get<Collider>()!.Ignore(own);
    }
}
