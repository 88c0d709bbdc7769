namespace Mobbi.RescueAdventure;

/// <summary>Raises the arms of a character who holds a nozzle, and rotates the nozzle to match the elevation of the arms.</summary>
/// <param name="grip">Point in the hand at which the nozzle is held while the arms are down.</param>
/// <param name="loweredAngle">Downward angle of the nozzle while the arms are fully lowered, in degrees. With fully raised arms, it points
/// 90 degrees higher.</param>
public sealed class HeldNozzle(Animator animator, Transform nozzle, Transform grip, float loweredAngle = 45)
{
    /// <summary>Smoothing time for raising and lowering the character's arms, in seconds.</summary>
    const float FadeTime = .2f;

    static readonly int armLift = Animator.Hash("armLift");

    /// <summary>Weight of the animation layer with raised arms, from 0 to 1.</summary>
    float weight;

    float weightVelocity;

    /// <summary>How far the arms are raised while they hold the nozzle up, from 0 (lowest) to 1 (highest).</summary>
    public float Lift { get; set; } = .5f;

    /// <summary>Whether the arms hold the nozzle up.</summary>
    public bool IsUp { get; set; }

    /// <summary>Raises the character's arms immediately, without a transition.</summary>
    public void RaiseInstantly()
    {
        IsUp = true;
        weight = 1;
    }

    /// <summary>Updates the animation of the arms. Call this in each frame, before the animator.</summary>
    public void Update()
    {
        weight = Smooth.Damp(weight, IsUp ? 1 : 0, ref weightVelocity, FadeTime);
        animator.SetLayerWeight(RescueAnimators.SprayingArmsLayer, weight);
        animator.SetFloat(armLift, Lift);
    }

    /// <summary>Rotates the nozzle to match the arms. Call this in each frame, after the animator.</summary>
    public void UpdateRotation()
    {
        var raisedRotation = Quaternion.Concatenate(Angle.Euler(loweredAngle - 90 * Lift, 0, 0), animator.Transform.Rotation);
        nozzle.Rotation = Quaternion.Slerp(grip.Rotation, raisedRotation, weight);
    }
}
