namespace Mobbi.ConstructionSite;

/// <summary>Applies forces to the wrecking ball, which pull it towards the pointer or the tower and compensate for gravity.</summary>
sealed class BallForces(WreckingBall ball)
{
    /// <summary>Stiffness of the spring between the pointer and the wrecking ball, per unit of mass.</summary>
    const float Stiffness = 110;

    /// <summary>Damping of the spring between the pointer and the wrecking ball, per unit of mass.</summary>
    const float Damping = 13;

    /// <summary>
    /// Length of the spring between the pointer and the wrecking ball above which its force no longer increases, in units.
    /// </summary>
    const float MaxPullLength = 2;

    PhysicsBody Body => ball.Rigidbody;

    /// <summary>Pulls the wrecking ball towards the pointer with the force of a damped spring.</summary>
    /// <param name="spring">Vector from the ball to the pointer.</param>
    public void Pull(Vector3 spring)
    {
        var pull = Vector3.Zero.MoveToward(spring, MaxPullLength);
        SetAcceleration(pull * Stiffness - Body.Velocity * Damping);
    }

    /// <summary>Steers the swinging ball towards the weak spot of the tower, so that it does not miss a low tower.</summary>
    public void SteerToward(Vector3 weakSpot)
    {
        var targetOffset = weakSpot - ball.Transform.Position;
        if (BallSteering.GetAcceleration(targetOffset, Body.Velocity) is { } acceleration) SetAcceleration(acceleration);
    }

    /// <summary>
    /// Accelerates the wrecking ball as if it had no weight. Otherwise, the ball would hang below the pointer, and a slow ball would not
    /// reach the tower.
    /// </summary>
    void SetAcceleration(Vector3 acceleration)
    {
        var force = (acceleration - Toybox.Physics.Gravity) * Body.Mass;
        Body.AddForce(force - Body.Force);
    }
}
