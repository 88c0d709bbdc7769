namespace Mobbi.RescueAdventure;

/// <summary>
/// The arm with the hose. It always speeds up toward the lift at which the jet would meet its target, and so swings about that; the best
/// lift of a hold is where the next one begins.
/// </summary>
/// <param name="grip">In his hand; the nozzle hangs there when he does not spray.</param>
public sealed class HoseAim(Animator animator, WaterSquirter waterSquirter, Transform grip)
{
    /// <summary>How high the arm is that finds no aim.</summary>
    const float UsualLift = .67f;

    /// <summary>The lift goes from 0 to 1: so much faster each second, and at most so fast. That share of the speed is lost in a second.</summary>
    const float Acceleration = 1, MaxSpeed = 2, Damp = .2f;

    /// <summary>Seconds in which the arm takes the hose up, or lets it hang.</summary>
    const float Fade = .2f;

    /// <summary>Degrees that the nozzle points down with the arm at its lowest, and up at its highest.</summary>
    const float Lowest = 45, Highest = -45;

    static readonly int armLift = Animator.Hash("armLift");

    float armRaiseLevel = .5f, armRaiseVelocity, lastValidArmRaiseLevel = UsualLift, bestAngle;
    float weight, weightSpeed;

    /// <summary>Whether the arm shall hold the hose up.</summary>
    public bool IsUp { get; set; }

    public void Begin()
    {
        armRaiseVelocity = 0;
        armRaiseLevel = lastValidArmRaiseLevel;
        bestAngle = float.PositiveInfinity;
        IsUp = true;
        weight = 1;
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        weight = Smooth.Damp(weight, IsUp ? 1 : 0, ref weightSpeed, Fade);
        animator.SetLayerWeight(RescueMoves.SprayingArms, weight);
        animator.SetFloat(armLift, armRaiseLevel);
    }

    /// <summary>Once a frame, when the arms are where they will be seen: the nozzle tilts steadily with the lift.</summary>
    public void Point()
    {
        var up = Quaternion.Concatenate(Angle.Turn(float.Lerp(Lowest, Highest, armRaiseLevel), 0, 0), animator.Transform.Rotation);
        waterSquirter.Transform.Rotation = Quaternion.Slerp(grip.Rotation, up, weight);
    }

    /// <summary>Follows a target for a frame.</summary>
    /// <returns>Whether the jet comes near it at all.</returns>
    public bool Follow(Transform target)
    {
        float push = UsualLift - armRaiseLevel;
        var aim = waterSquirter.CurrentAimPosition;
        if (aim is { } met)
        {
            var nozzle = waterSquirter.Transform;
            Vector3 wanted = target.Position - nozzle.Position, now = met - nozzle.Position;
            // How many degrees too low the jet is.
            push = Angle.Between(wanted, now) * MathF.Sign(Vector3.Dot(Vector3.Cross(wanted, now), nozzle.Right));
            if (MathF.Abs(push) < bestAngle) (bestAngle, lastValidArmRaiseLevel) = (MathF.Abs(push), armRaiseLevel);
        }
        armRaiseVelocity += Time.Delta * (push >= 0 ? Acceleration : -Acceleration);
        armRaiseVelocity = Math.Clamp(armRaiseVelocity * (1 - Damp * Time.Delta), -MaxSpeed, MaxSpeed);
        armRaiseLevel = Math.Clamp(armRaiseLevel + Time.Delta * armRaiseVelocity, 0, 1);
        return aim is not null;
    }
}
