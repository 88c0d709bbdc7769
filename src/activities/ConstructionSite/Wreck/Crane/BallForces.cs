namespace Mobbi.ConstructionSite;

/// <summary>Applies forces to the wrecking ball that pull it towards the pointer or the tower, and compensate for gravity.</summary>
sealed class BallForces(WreckingBall ball)
{
    /// <summary>Stiffness of the spring between the pointer and the wrecking ball, per unit of mass.</summary>
    const float Stiffness = 110;

    /// <summary>Damping of the spring between the pointer and the wrecking ball, per unit of mass.</summary>
    const float Damping = 13;

    /// <summary>Length at which the spring between the pointer and the wrecking ball reaches its maximum force, in units.</summary>
    const float MaxPullLength = 2;

    PhysicsBody Body => ball.Rigidbody;

    /// <summary>Pulls the wrecking ball towards the pointer like a damped spring.</summary>
    /// <param name="spring">Vector from the ball to the pointer.</param>
    public void Pull(Vector3 spring)
    {
        var pull = Vector3.Zero.MoveToward(spring, MaxPullLength);
        SetAcceleration(pull * Stiffness - Body.Velocity * Damping);
    }

    /// <summary>Steers the swinging ball towards the tower's weak spot, so that it does not miss a low tower.</summary>
    public void SteerToward(Vector3 weakSpot)
    {
        var targetOffset = weakSpot - ball.Transform.Position;
        if (BallSteering.GetAcceleration(targetOffset, Body.Velocity) is { } acceleration) SetAcceleration(acceleration);
    }

    /// <summary>
    /// Accelerates the wrecking ball as if it were weightless. Otherwise, the ball would hang below the pointer, and a slow ball would not
    /// reach the tower.
    /// </summary>
    void SetAcceleration(Vector3 acceleration)
    {
        var force = (acceleration - Toybox.Physics.Gravity) * Body.Mass;
        Body.AddForce(force - Body.Force);
    }
}
