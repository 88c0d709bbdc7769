namespace Mobbi.RescueAdventure;

/// <summary>
/// Controls how high a fireman raises his arms, so that the jet of his hose hits the target. The movement accelerates toward the target and
/// overshoots, so the jet swings around the target. Each press starts with the best value of the previous press.
/// </summary>
public sealed class HoseAim(HeldNozzle arms, WaterSquirter waterSquirter)
{
    /// <summary>Lift of the fireman's arms without a valid aim, from 0 (lowered) to 1 (fully raised).</summary>
    const float DefaultLift = .67f;

    /// <summary>Acceleration of the lift of the fireman's arms, per second squared.</summary>
    const float Acceleration = 1;

    /// <summary>Maximum rate at which the lift of the arms changes, per second.</summary>
    const float MaxSpeed = 2;

    /// <summary>Fraction of the arms' speed that is lost per second.</summary>
    const float Damping = .2f;

    float armRaiseVelocity;
    float lastValidArmRaiseLevel = DefaultLift;
    float bestAngle;

    /// <summary>Raises the fireman's arms at the start of a press.</summary>
    public void Begin()
    {
        armRaiseVelocity = 0;
        arms.Lift = lastValidArmRaiseLevel;
        bestAngle = float.PositiveInfinity;
        arms.RaiseInstantly();
    }

    /// <summary>Moves the fireman's arms toward the target for one frame.</summary>
    /// <returns>Whether the jet can reach the target.</returns>
    public bool AimAtTarget(Transform target)
    {
        float liftError = DefaultLift - arms.Lift;
        var aimPosition = waterSquirter.CurrentAimPosition;
        if (aimPosition is { } position)
        {
            var nozzle = waterSquirter.Transform;
            Vector3 toTarget = target.Position - nozzle.Position;
            Vector3 toAim = position - nozzle.Position;
            // Angle by which the water jet is below the target, in degrees.
            liftError = Angle.Between(toTarget, toAim) * MathF.Sign(Vector3.Dot(Vector3.Cross(toTarget, toAim), nozzle.Right));
            if (MathF.Abs(liftError) < bestAngle)
            {
                bestAngle = MathF.Abs(liftError);
                lastValidArmRaiseLevel = arms.Lift;
            }
        }
        armRaiseVelocity += Time.Delta * (liftError >= 0 ? Acceleration : -Acceleration);
        armRaiseVelocity = Math.Clamp(armRaiseVelocity * (1 - Damping * Time.Delta), -MaxSpeed, MaxSpeed);
        arms.Lift = Math.Clamp(arms.Lift + Time.Delta * armRaiseVelocity, 0, 1);
        return aimPosition is not null;
    }
}
