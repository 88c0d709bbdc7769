namespace Mobbi.SchoolDays;

/// <summary>An animal that wants to get to the other side.</summary>
public sealed class Pedestrian : Component
{
    static readonly int walkSpeed = Animator.Hash("walkSpeed");

    public Animator animator = null!;

    /// <summary>The trigger of its movement when it turns.</summary>
    public string turnAnimationTag = "TapReaction";

    public float crossingTime = 3;
    public float crossDelay = .1f;
    public float rotationTime = .5f;

    /// <summary>What it says on its way.</summary>
    public string sfx = "";

    public void Turn() => animator.SetTrigger(turnAnimationTag);

    public void Walk() => animator.SetFloat(walkSpeed, 1);

    public void Stop() => animator.SetFloat(walkSpeed, 0);
}
