namespace Mobbi.WorldAnimals;

/// <summary>Makes a floating object bob up and down, and rock about its x and z axes. The object never comes to rest completely.</summary>
public sealed class BobPhysics : Component
{
    /// <summary>Y coordinate of the floating object at rest.</summary>
    public float sinkLevel = -.3f;

    /// <summary>Transform that is moved up and down by the bobbing.</summary>
    public Transform verticalMovementTransform = null!;

    /// <summary>Transform that is rotated about its x axis by the rocking.</summary>
    public Transform xGimbalTransform = null!;

    /// <summary>Transform that is rotated about its z axis by the rocking.</summary>
    public Transform zGimbalTransform = null!;

    /// <summary>Maximum upward speed of the floating object, in units per second.</summary>
    public float sunkMaxVelocity = 1;

    /// <summary>Maximum downward speed of the floating object, in units per second.</summary>
    public float airMaxVelocty = 4;

    /// <summary>Downward acceleration per unit above the rest height, in units per second squared.</summary>
    public float airAcceleration = 4;

    /// <summary>Upward acceleration per unit below the rest height, in units per second squared.</summary>
    public float sunkAcceleration = 1;

    /// <summary>Vertical damping below the rest height: velocity multiplier for each physics step.</summary>
    public float sunkFriction = .8f;

    /// <summary>Vertical damping above the rest height: velocity multiplier for each physics step.</summary>
    public float airFriction = 1;

    /// <summary>Damping of the rocking: angular velocity multiplier for each physics step.</summary>
    public float angleFriction = .9f;

    /// <summary>Depth below the rest height up to which the vertical velocity is not damped, in units.</summary>
    public float noFrictionSinkZone = .1f;

    /// <summary>Tilt up to which the angular velocity is not damped, in degrees.</summary>
    public float noFrictionAngle = 2.55f;

    /// <summary>
    /// Spring stiffness of the rocking about the x axis, in degrees per second squared for each degree of tilt. Also the initial angular
    /// velocity, in degrees per second.
    /// </summary>
    public float xAngleAcceleration = 5;

    /// <summary>
    /// Spring stiffness of the rocking about the z axis, in degrees per second squared for each degree of tilt. Also the initial angular
    /// velocity, in degrees per second.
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

    /// <summary>Accelerates the object downwards, in proportion to its height above the rest height.</summary>
    void PullDown(float height) =>
        verticalVelocity = (verticalVelocity - Time.PhysicsStep * airAcceleration * height) * airFriction;

    /// <summary>Accelerates the object upwards, in proportion to its depth below the rest height.</summary>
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
