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
        Hold(false);
        Cheer("Wave");
        ball!.IsFree = true;
        ball.Velocity = (at - ball.Transform.Position) / flight - Physics.Gravity * (flight / 2);
        ball.Spin = new(0, 0, -300);
    }

    /// <summary>The ball comes hopping back.</summary>
    public void Fetch()
    {
        ball!.IsFree = false;
        ball.Transform.JumpTo(Transform.PointToWorld(hands), 3, .9f);
        ball.Transform.TurnTo(Quaternion.Identity, .9f);
        Hold(true);
    }

    /// <param name="how">A movement that its animator knows.</param>
    public void Cheer(string how) => animator!.SetTrigger(how);

    protected override void OnStarted()
    {
        animator = this.Get<Animator>();
        this.Get<Actor>()!.Watches = ball!.Transform;
        ball.IsFree = false;
        ball.Transform.Position = Transform.PointToWorld(hands);
        Hold(true);
        foreach (var own in this.GetAll<Collider>()) ball.Get<Collider>()!.Ignore(own);
    }

    void Hold(bool holds) => animator!.SetBool("IsHoldingItem", holds);
}
