namespace Mobbi.RescueAdventure;

/// <summary>
/// Controls how high a fireman raises his arms, so that the jet of his hose hits the target. The movement accelerates towards the target
/// and overshoots, so the jet swings around the target. Each press starts with the best value of the previous press.
/// </summary>
public sealed class HoseAim(HeldNozzle heldNozzle, WaterSquirter waterSquirter)
{
    /// <summary>How far the fireman's arms are raised while he has no valid aim, from 0 (lowered) to 1 (fully raised).</summary>
    const float DefaultLift = .67f;

    /// <summary>Acceleration at which the arms rise or sink, per second squared. Fully raised arms count as 1, lowered arms as 0.</summary>
    const float Acceleration = 1;

    /// <summary>Maximum speed at which the arms rise or sink, per second. Fully raised arms count as 1, lowered arms as 0.</summary>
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
        heldNozzle.Lift = lastValidArmRaiseLevel;
        bestAngle = float.PositiveInfinity;
        heldNozzle.RaiseInstantly();
    }

    /// <summary>
    /// Moves the fireman's arms by one frame towards the height at which the jet hits the target, or towards the default height if the
    /// target is out of range.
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

    /// <summary>Returns the angle between the water jet and the target, in degrees. Positive if the jet is below the target.</summary>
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
