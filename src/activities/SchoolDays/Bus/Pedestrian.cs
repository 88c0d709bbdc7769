namespace Mobbi.SchoolDays;

/// <summary>Animal that crosses the road at a zebra crossing.</summary>
public sealed class Pedestrian : Component
{
    static readonly int walkSpeed = Animator.Hash("walkSpeed");

    public Animator animator = null!;

    /// <summary>Animator trigger for the animal's turn animation.</summary>
    public string turnAnimationTag = "TapReaction";

    /// <summary>Time that the animal takes to cross the road, in seconds.</summary>
    public float crossingTime = 3;

    /// <summary>Delay between the start of the walk animation and the first movement, in seconds.</summary>
    public float crossDelay = .1f;

    /// <summary>Time that the animal takes to turn around, in seconds.</summary>
    public float rotationTime = .5f;

    /// <summary>Name of the animal's sound while crossing the road.</summary>
    public string sfx = "";

    public void Turn() => animator.SetTrigger(turnAnimationTag);

    public void Walk() => animator.SetFloat(walkSpeed, 1);

    public void Stop() => animator.SetFloat(walkSpeed, 0);
}
