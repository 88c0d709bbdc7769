namespace Mobbi.SpaceShuttle;

/// <summary>Floating motion of a loose rocket brick. A damped spring pulls the brick towards its floating position.</summary>
sealed class BrickDrift(KiroBrick_RCKT brick)
{
    /// <summary>Spring stiffness: acceleration towards the target per unit of distance.</summary>
    const float Stiffness = .5f;

    /// <summary>Linear damping: fraction of the brick's speed lost per second.</summary>
    const float Damping = .7f;

    /// <summary>Amplitude of the drift around the floating position, in units.</summary>
    const float Radius = .15f;

    /// <summary>Period of the drift, in seconds.</summary>
    const float Period = 7;

    /// <summary>Maximum tilt of the rocking brick to each side, in degrees.</summary>
    const float RockingDegrees = 9;

    /// <summary>Angular spring stiffness: angular acceleration towards the upright position per degree of tilt.</summary>
    const float UprightStrength = 3;

    /// <summary>Angular damping: fraction of the brick's angular velocity lost per second.</summary>
    const float SpinDamping = 2;

    /// <summary>Offset from the brick to its current target, which moves around the floating position.</summary>
    Vector3 offset;

    /// <summary>Phase of the drift, in radians. Differs between floating positions.</summary>
    float phase;

    /// <summary>Distance between the brick and its target in the current physics step, in units.</summary>
    public float Distance => offset.Length();

    PhysicsBody Body => brick.Body;

    /// <summary>Moves the target around the floating position. Must be called at the start of each physics step.</summary>
    public void Advance()
    {
        phase = (float)Time.Now * MathF.Tau / Period + brick.floatPosition.X + brick.floatPosition.Y;
        var driftOffset = Radius * new Vector3(MathF.Sin(phase), MathF.Cos(.8f * phase), 0);
        offset = brick.floatPosition + driftOffset - brick.Transform.Position;
    }

    /// <summary>Accelerates the brick towards its target, and turns it upright.</summary>
    public void Accelerate()
    {
        Body.Velocity += (Stiffness * offset - Damping * Body.Velocity).With(z: 0) * Time.PhysicsStep;
        TurnUpright(targetAngle: RockingDegrees * MathF.Sin(phase));
    }

    /// <summary>Rotates the brick towards an almost upright position, so that the floating bricks look tidy.</summary>
    /// <param name="targetAngle">Target tilt of the brick, in degrees.</param>
    void TurnUpright(float targetAngle)
    {
        float tilt = GeometryClasses.SignedAngle(brick.Transform.EulerAngles.Z) - targetAngle;
        Body.AngularVelocity -= new Vector3(0, 0, UprightStrength * tilt + SpinDamping * Body.AngularVelocity.Z) * Time.PhysicsStep;
    }
}
