namespace Mobbi.RescueAdventure;

/// <summary>
/// Leads the arms with the hose. They always speed up toward the lift at which the jet would meet its target, and so swing about that; the
/// best lift of a hold is where the next one begins.
/// </summary>
public sealed class HoseAim(HeldNozzle arms, WaterSquirter waterSquirter)
{
    /// <summary>How high the arms are that find no aim.</summary>
    const float DefaultLift = .67f;

    /// <summary>
    /// The lift goes from 0 to 1: so much faster each second, and at most so fast. That share of the speed is lost in a second.
    /// ⧉3</summary>
    const float Acceleration = 1;
    const float MaxSpeed = 2;
    const float Damping = .2f;

    float armRaiseVelocity;
    float lastValidArmRaiseLevel = DefaultLift;
    float bestAngle;

    public void Begin()
    {
        armRaiseVelocity = 0;
        arms.Lift = lastValidArmRaiseLevel;
        bestAngle = float.PositiveInfinity;
        arms.RaiseAtOnce();
    }

    /// <summary>Follows a target for a frame.</summary>
    /// <returns>Whether the jet comes near it at all.</returns>
    public bool Follow(Transform target)
    {
        float push = DefaultLift - arms.Lift;
        var aim = waterSquirter.CurrentAimPosition;
        if (aim is { } met)
        {
            var nozzle = waterSquirter.Transform;
            Vector3 wanted = target.Position - nozzle.Position;
            Vector3 now = met - nozzle.Position;
            // How many degrees too low the jet is.
            push = Angle.Between(wanted, now) * MathF.Sign(Vector3.Dot(Vector3.Cross(wanted, now), nozzle.Right));
            if (MathF.Abs(push) < bestAngle) (bestAngle, lastValidArmRaiseLevel) = (MathF.Abs(push), arms.Lift);
        }
        armRaiseVelocity += Time.Delta * (push >= 0 ? Acceleration : -Acceleration);
        armRaiseVelocity = Math.Clamp(armRaiseVelocity * (1 - Damping * Time.Delta), -MaxSpeed, MaxSpeed);
        arms.Lift = Math.Clamp(arms.Lift + Time.Delta * armRaiseVelocity, 0, 1);
        return aim is not null;
    }
}
