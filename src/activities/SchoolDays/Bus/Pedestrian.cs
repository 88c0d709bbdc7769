namespace Mobbi.SchoolDays;

/// <summary>Animal that crosses the road.</summary>
public sealed class Pedestrian : Component
{
    static readonly int walkSpeed = Animator.Hash("walkSpeed");

    public Animator animator = null!;

    /// <summary>Animator trigger for turning round.</summary>
    public string turnAnimationTag = "TapReaction";

    /// <summary>Duration of the walk across the road, in seconds.</summary>
    public float crossingTime = 3;

    /// <summary>Delay between the walk animation and the movement, in seconds.</summary>
    public float crossDelay = .1f;

    /// <summary>Duration of turning round, in seconds.</summary>
    public float rotationTime = .5f;

    /// <summary>Sound that the animal makes while it crosses.</summary>
    public string sfx = "";

    public void Turn() => animator.SetTrigger(turnAnimationTag);

    public void Walk() => animator.SetFloat(walkSpeed, 1);

    public void Stop() => animator.SetFloat(walkSpeed, 0);
}
