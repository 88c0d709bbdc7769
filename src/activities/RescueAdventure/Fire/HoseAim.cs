namespace Mobbi.RescueAdventure;

/// <summary>
/// Aims a fireman's water jet at a target by raising and lowering his arms. The arms overshoot, so that the jet sweeps across the target.
/// Each press starts with the best arm height of the previous one.
/// </summary>
public sealed class HoseAim(HeldNozzle heldNozzle, WaterSquirter waterSquirter)
{
    /// <summary>Default height of the arms while the target is out of range, from 0 (lowered) to 1 (fully raised).</summary>
    const float DefaultLift = .67f;

    /// <summary>Acceleration of the arms, per second squared. Their height ranges from 0 (lowered) to 1 (fully raised).</summary>
    const float Acceleration = 1;

    /// <summary>Maximum speed of the arms, per second. Their height ranges from 0 (lowered) to 1 (fully raised).</summary>
    const float MaxSpeed = 2;

    /// <summary>Damping of the arm movement: the fraction of the speed lost per second.</summary>
    const float Damping = .2f;

    float armRaiseVelocity;
    float lastValidArmRaiseLevel = DefaultLift;
    float bestAngle;

    /// <summary>Raises the fireman's arms instantly at the start of a press.</summary>
    public void Begin()
    {
        armRaiseVelocity = 0;
        heldNozzle.Lift = lastValidArmRaiseLevel;
        bestAngle = float.PositiveInfinity;
        heldNozzle.RaiseInstantly();
    }

    /// <summary>
    /// Moves the fireman's arms so that the jet approaches the target, or towards the default height if the target is out of range. Must be
    /// called once per frame.
    /// </summary>
    /// <returns>Whether the jet can reach the target.</returns>
    public bool TryAimAt(Transform target)
    {
        if (waterSquirter.CurrentAimPosition is not { } aimPosition)
        {
            MoveArms(isRising: heldNozzle.Lift <= DefaultLift);
            return false;
        }
        float angleBelowTarget = GetAngleBelowTarget(aimPosition, target.Position);
        RememberLiftIfBest(MathF.Abs(angleBelowTarget));
        MoveArms(isRising: angleBelowTarget >= 0);
        return true;
    }

    /// <summary>Returns the signed angle between the water jet and the target, in degrees. Positive if the jet is too low.</summary>
    float GetAngleBelowTarget(Vector3 aimPosition, Vector3 targetPosition)
    {
        var nozzle = waterSquirter.Transform;
        Vector3 toTarget = targetPosition - nozzle.Position;
        Vector3 toAim = aimPosition - nozzle.Position;
        return Angle.Between(toTarget, toAim) * MathF.Sign(Vector3.Dot(Vector3.Cross(toTarget, toAim), nozzle.Right));
    }

    void RememberLiftIfBest(float angleToTarget)
    {
        if (angleToTarget < bestAngle)
        {
            bestAngle = angleToTarget;
            lastValidArmRaiseLevel = heldNozzle.Lift;
        }
    }

    void MoveArms(bool isRising)
    {
        armRaiseVelocity += Time.Delta * (isRising ? Acceleration : -Acceleration);
        armRaiseVelocity = Math.Clamp(armRaiseVelocity * (1 - Damping * Time.Delta), -MaxSpeed, MaxSpeed);
        heldNozzle.Lift = Math.Clamp(heldNozzle.Lift + Time.Delta * armRaiseVelocity, 0, 1);
    }
}
