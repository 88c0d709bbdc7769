namespace Mobbi.SchoolDays;

/// <summary>Component for an animal that crosses the road on a zebra crossing.</summary>
public sealed class Pedestrian : Component
{
    static readonly int walkSpeed = Animator.Hash("walkSpeed");

    public Animator animator = null!;

    /// <summary>Animator trigger of the animation in which the animal on the zebra crossing turns round.</summary>
    public string turnAnimationTag = "TapReaction";

    /// <summary>Time that the animal takes to cross the road, in seconds.</summary>
    public float crossingTime = 3;

    /// <summary>Delay after the walk animation starts before the animal moves, in seconds.</summary>
    public float crossDelay = .1f;

    /// <summary>Time that the animal takes to turn round, in seconds.</summary>
    public float rotationTime = .5f;

    /// <summary>Name of the sound that the animal makes while it crosses the road.</summary>
    public string sfx = "";

    public void Turn() => animator.SetTrigger(turnAnimationTag);

    public void Walk() => animator.SetFloat(walkSpeed, 1);

    public void Stop() => animator.SetFloat(walkSpeed, 0);
}
