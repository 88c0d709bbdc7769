namespace Mobbi.WorldAnimals;

/// <summary>Lets whatever floats bob up and down and rock to and fro. It never comes quite to rest.</summary>
public sealed class BobPhysics : Component
{
    float verticalVelocity;
    float angleXVelocity;
    float angleZVelocity;

    /// <summary>The height at which it rests.</summary>
    public float sinkLevel = -.3f;

    /// <summary>What goes up and down, and what rocks about its x and its z axis.⧉3</summary>
    public Transform verticalMovementTransform = null!;
    public Transform xGimbalTransform = null!;
    public Transform zGimbalTransform = null!;

    /// <summary>Units a second, at most: up, and down.⧉2</summary>
    public float sunkMaxVelocity = 1;
    public float airMaxVelocty = 4;

    /// <summary>The pull back for each unit above and below the height of rest.⧉2</summary>
    public float airAcceleration = 4;
    public float sunkAcceleration = 1;

    /// <summary>The share of its speed that is left after each step.⧉3</summary>
    public float sunkFriction = .8f;
    public float airFriction = 1;
    public float angleFriction = .9f;

    /// <summary>Within so many units, and so many degrees, nothing slows it down.⧉2</summary>
    public float noFrictionSinkZone = .1f;
    public float noFrictionAngle = 2.55f;

    public float xAngleAcceleration = 5;
    public float zAngleAcceleration = 10;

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
