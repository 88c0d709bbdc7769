namespace Mobbi.RescueAdventure;

/// <summary>Arms that hold a nozzle up: it tilts steadily with their lift, from the ground before his feet to halfway up the sky.</summary>
/// <param name="grip">In his hand; the nozzle hangs there when the arms are down.</param>
/// <param name="min">Degrees that it points down with the arms at their lowest. At their highest that is 90 degrees further up.</param>
public sealed class HeldNozzle(Animator animator, Transform nozzle, Transform grip, float min = 45)
{
    /// <summary>Seconds in which the arms take it up, or let it hang.</summary>
    const float Fade = .2f;

    static readonly int armLift = Animator.Hash("armLift");

    float weight;
    float weightSpeed;

    /// <summary>From 0 to 1.</summary>
    public float Lift { get; set; } = .5f;

    public bool IsUp { get; set; }

    public void RaiseAtOnce()
    {
        IsUp = true;
        weight = 1;
    }

    /// <summary>Once a frame, before the animator.</summary>
    public void Update()
    {
        weight = Smooth.Damp(weight, IsUp ? 1 : 0, ref weightSpeed, Fade);
        animator.SetLayerWeight(RescueMoves.SprayingArms, weight);
        animator.SetFloat(armLift, Lift);
    }

    /// <summary>Once a frame, when the arms are where they will be seen.</summary>
    public void Point()
    {
        var up = Quaternion.Concatenate(Angle.Euler(min - 90 * Lift, 0, 0), animator.Transform.Rotation);
        nozzle.Rotation = Quaternion.Slerp(grip.Rotation, up, weight);
    }
}
