namespace Mobbi.RescueAdventure;

/// <summary>Raises the arms of a character holding a nozzle, and rotates the nozzle to match.</summary>
/// <param name="grip">Grip point in the hand, which sets the nozzle's rotation while the arms are down.</param>
/// <param name="loweredAngle">Downward angle of the nozzle at a <see cref="Lift"/> of 0, in degrees. At 1, it points 90 degrees
/// higher.</param>
public sealed class HeldNozzle(Animator animator, Transform nozzle, Transform grip, float loweredAngle = 45)
{
    /// <summary>Smoothing time for raising and lowering the arms, in seconds.</summary>
    const float FadeTime = .2f;

    static readonly int armLift = Animator.Hash("armLift");

    /// <summary>Weight of the animator layer that raises the arms, from 0 to 1.</summary>
    float weight;

    float weightVelocity;

    /// <summary>Height of the arms while they hold the nozzle up, from 0 (lowest) to 1 (highest).</summary>
    public float Lift { get; set; } = .5f;

    /// <summary>Whether the arms hold the nozzle up. Changes are smoothed.</summary>
    public bool IsUp { get; set; }

    /// <summary>Raises the arms instantly, without smoothing.</summary>
    public void RaiseInstantly()
    {
        IsUp = true;
        weight = 1;
    }

    /// <summary>Updates the arm animation. Must be called once per frame, before the animator updates.</summary>
    public void Update()
    {
        weight = Smooth.Damp(weight, IsUp ? 1 : 0, ref weightVelocity, FadeTime);
        animator.SetLayerWeight(RescueAnimators.SprayingArmsLayer, weight);
        animator.SetFloat(armLift, Lift);
    }

    /// <summary>Rotates the nozzle to match the arms. Must be called once per frame, after the animator has updated.</summary>
    public void UpdateRotation()
    {
        var raisedRotation = Quaternion.Concatenate(Angle.Euler(loweredAngle - 90 * Lift, 0, 0), animator.Transform.Rotation);
        nozzle.Rotation = Quaternion.Slerp(grip.Rotation, raisedRotation, weight);
    }
}
