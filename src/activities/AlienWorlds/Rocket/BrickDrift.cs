namespace Mobbi.SpaceShuttle;

/// <summary>Floating movement of a loose rocket brick, which a damped spring pulls to its floating position.</summary>
sealed class BrickDrift(KiroBrick_RCKT brick)
{
    /// <summary>
    /// Stiffness of the spring that pulls the brick to its floating position: acceleration per unit of distance, in units per second
    /// squared.
    /// </summary>
    const float Stiffness = .5f;

    /// <summary>Damping of the brick's movement, as the fraction of its speed that it loses per second.</summary>
    const float Damping = .7f;

    /// <summary>Maximum distance by which the brick drifts around its floating position, in units.</summary>
    const float Radius = .15f;

    /// <summary>Period of the drift, in seconds.</summary>
    const float Period = 7;

    /// <summary>Maximum angle by which the floating brick rocks to each side, in degrees.</summary>
    const float RockingDegrees = 9;

    /// <summary>Angular acceleration towards the upright position, per degree of tilt.</summary>
    const float UprightStrength = 3;

    /// <summary>Damping of the brick's rotation, as the fraction of its angular velocity that it loses per second.</summary>
    const float SpinDamping = 2;

    /// <summary>Offset from the brick to its current target near the floating position.</summary>
    Vector3 offset;

    /// <summary>Phase of the drift, in radians. Different for each floating position.</summary>
    float phase;

    /// <summary>Distance between the brick and its target in the current physics step, in units.</summary>
    public float Distance => offset.Length();

    PhysicsBody Body => brick.Body;

    /// <summary>Moves the target. Called at the start of each physics step.</summary>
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

    /// <summary>Rotates the brick towards an almost upright angle. Tilted bricks would look like a heap in the air.</summary>
    void TurnUpright(float targetAngle)
    {
        float tilt = GeometryClasses.SignedAngle(brick.Transform.EulerAngles.Z) - targetAngle;
        Body.AngularVelocity -= new Vector3(0, 0, UprightStrength * tilt + SpinDamping * Body.AngularVelocity.Z) * Time.PhysicsStep;
    }
}
