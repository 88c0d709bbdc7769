namespace Mobbi.WorldAnimals;

/// <summary>
/// Component that makes a floating object bob up and down, and rock about its x and z axes. The object never comes to rest completely.
/// </summary>
public sealed class BobPhysics : Component
{
    /// <summary>Y coordinate of the floating object at rest, in units.</summary>
    public float sinkLevel = -.3f;

    /// <summary>Transform that bobs up and down with the floating object.</summary>
    public Transform verticalMovementTransform = null!;

    /// <summary>Transform that rocks about its x axis with the floating object.</summary>
    public Transform xGimbalTransform = null!;

    /// <summary>Transform that rocks about its z axis with the floating object.</summary>
    public Transform zGimbalTransform = null!;

    /// <summary>Maximum upward speed of the floating object, in units per second.</summary>
    public float sunkMaxVelocity = 1;

    /// <summary>Maximum downward speed of the floating object, in units per second.</summary>
    public float airMaxVelocty = 4;

    /// <summary>Downward acceleration per unit above the rest height, in units per second squared.</summary>
    public float airAcceleration = 4;

    /// <summary>Upward acceleration per unit below the rest height, in units per second squared.</summary>
    public float sunkAcceleration = 1;

    /// <summary>
    /// Damping of the vertical movement below the rest height: factor by which the velocity is multiplied in each physics step.
    /// </summary>
    public float sunkFriction = .8f;

    /// <summary>
    /// Damping of the vertical movement above the rest height: factor by which the velocity is multiplied in each physics step.
    /// </summary>
    public float airFriction = 1;

    /// <summary>
    /// Damping of the rocking: factor by which the floating object's angular velocity is multiplied in each physics step.
    /// </summary>
    public float angleFriction = .9f;

    /// <summary>Maximum depth below the rest height at which the vertical velocity is not damped, in units.</summary>
    public float noFrictionSinkZone = .1f;

    /// <summary>Maximum tilt at which the angular velocity is not damped, in degrees.</summary>
    public float noFrictionAngle = 2.55f;

    /// <summary>
    /// Spring stiffness of the rocking about the x axis: angular acceleration back to the upright position, in degrees per second squared,
    /// for each degree of tilt. Also used as the initial angular velocity, in degrees per second.
    /// </summary>
    public float xAngleAcceleration = 5;

    /// <summary>
    /// Spring stiffness of the rocking about the z axis: angular acceleration back to the upright position, in degrees per second squared,
    /// for each degree of tilt. Also used as the initial angular velocity, in degrees per second.
    /// </summary>
    public float zAngleAcceleration = 10;

    float verticalVelocity;
    float angleXVelocity;
    float angleZVelocity;

    protected override void OnStarted()
    {
        angleXVelocity = xAngleAcceleration;
        angleZVelocity = zAngleAcceleration;
    }

    protected override void OnUpdate()
    {
        verticalMovementTransform.Position += new Vector3(0, verticalVelocity * Time.Delta, 0);
        xGimbalTransform.Rotate(x: angleXVelocity * Time.Delta);
        zGimbalTransform.Rotate(z: angleZVelocity * Time.Delta);
    }

    protected override void OnPhysicsStep()
    {
        float height = verticalMovementTransform.Position.Y - sinkLevel;
        if (height > 0) PullDown(height);
        else PushUp(depth: -height);
        verticalVelocity = Math.Clamp(verticalVelocity, -airMaxVelocty, sunkMaxVelocity);
        UpdateRocking(xGimbalTransform.LocalEulerAngles.X, xAngleAcceleration, ref angleXVelocity);
        UpdateRocking(zGimbalTransform.LocalEulerAngles.Z, zAngleAcceleration, ref angleZVelocity);
    }

    /// <summary>Accelerates the object downward while it is above its floating level.</summary>
    void PullDown(float height) =>
        verticalVelocity = (verticalVelocity - Time.PhysicsStep * airAcceleration * height) * airFriction;

    /// <summary>Accelerates the object upward while it is below its floating level.</summary>
    void PushUp(float depth)
    {
        verticalVelocity += Time.PhysicsStep * sunkAcceleration * depth;
        if (depth > noFrictionSinkZone) verticalVelocity *= sunkFriction;
    }

    void UpdateRocking(float angle, float acceleration, ref float velocity)
    {
        angle = GeometryClasses.SignedAngle(angle);
        velocity -= angle * Time.PhysicsStep * acceleration;
        if (MathF.Abs(angle) > noFrictionAngle) velocity *= angleFriction;
    }
}
