namespace Toybox.Examples;

/// <summary>Figure that throws a ball at a target.</summary>
public sealed class Thrower : Component
{
    // Position of the ball in the hands of the figure, in the figure's local space.
    static readonly Vector3 handOffset = new(0, .75f, 1);
    const float FlightTime = .6f;
    const float ReturnTime = .9f;

    public PhysicsBody ball = null!;

    Animator animator = null!;

    bool IsHoldingBall
    {
        set => animator.SetBool("IsHoldingItem", value);
    }

    public void Throw(Vector3 target)
    {
        IsHoldingBall = false;
        animator.SetTrigger("Wave");
        ball.IsDynamic = true;
        ball.Velocity = (target - ball.Transform.Position) / FlightTime - Physics.Gravity * (FlightTime / 2);
        ball.AngularVelocity = new(0, 0, -300);
    }

    /// <summary>Returns the ball to the figure's hands in a high arc.</summary>
    public void ReturnBall()
    {
        ball.IsDynamic = false;
        ball.Transform.JumpTo(Transform.PointToWorld(handOffset), height: 3, ReturnTime);
        ball.Transform.RotateTo(Quaternion.Identity, ReturnTime);
        IsHoldingBall = true;
    }

    protected override void OnStarted()
    {
        animator = this.Require<Animator>();
        IsHoldingBall = true;
        this.Require<ProceduralAnimation>().LookTarget = ball.Transform;
        ball.IsDynamic = false;
        ball.Transform.Position = Transform.PointToWorld(handOffset);
        foreach (var own in this.GetAll<Collider>()) ball.Require<Collider>().Ignore(own);
    }
}
