namespace Mobbi.WorldAnimals;

/// <summary>Lets whatever floats bob up and down and rock to and fro. It never comes quite to rest.</summary>
public sealed class BobPhysics : Component
{
    float verticalVelocity, angleXVelocity, angleZVelocity;

    /// <summary>The height at which it rests.</summary>
    public float sinkLevel = -.3f;

    /// <summary>What goes up and down, and what rocks about its x and its z axis.</summary>
    public Transform verticalMovementTransform = null!, xGimbalTransform = null!, zGimbalTransform = null!;

    /// <summary>Units a second, at most: up, and down.</summary>
    public float sunkMaxVelocity = 1, airMaxVelocty = 4;

    /// <summary>The pull back for each unit above and below the height of rest.</summary>
    public float airAcceleration = 4, sunkAcceleration = 1;

    /// <summary>The share of its speed that is left after each step.</summary>
    public float sunkFriction = .8f, airFriction = 1, angleFriction = .9f;

    /// <summary>Within so many units, and so many degrees, nothing slows it down.</summary>
    public float noFrictionSinkZone = .1f, noFrictionAngle = 2.55f;

    public float xAngleAcceleration = 5, zAngleAcceleration = 10;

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
        float above = verticalMovementTransform.Position.Y - sinkLevel;
        if (above > 0) verticalVelocity = (verticalVelocity - Time.PhysicsStep * airAcceleration * above) * airFriction;
        else
        {
            verticalVelocity -= Time.PhysicsStep * sunkAcceleration * above;
            if (-above > noFrictionSinkZone) verticalVelocity *= sunkFriction;
        }
        verticalVelocity = Math.Clamp(verticalVelocity, -airMaxVelocty, sunkMaxVelocity);
        Swing(xGimbalTransform.LocalAngles.X, xAngleAcceleration, ref angleXVelocity);
        Swing(zGimbalTransform.LocalAngles.Z, zAngleAcceleration, ref angleZVelocity);
    }

    void Swing(float angle, float acceleration, ref float velocity)
    {
        angle = GeometryClasses.SignedAngle(angle);
        velocity -= angle * Time.PhysicsStep * acceleration;
        if (MathF.Abs(angle) > noFrictionAngle) velocity *= angleFriction;
    }
}
