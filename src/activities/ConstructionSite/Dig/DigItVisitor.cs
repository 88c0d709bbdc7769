namespace Mobbi.ConstructionSite;

/// <summary>Somebody who comes to the hole for a moment, and then runs off toward the viewer.</summary>
public abstract class DigItVisitor : Component
{
    /// <summary>How far to the left of the run-away point he may end.</summary>
    const float RunOffset = 5;

    public Animator animator = null!;
    public string jumpClip = "jump";

    protected static DigItController Site => DigItController.Instance;

    protected void Jump()
    {
        animator.SetTrigger("Jump");
        Site.PlayOneShot(jumpClip);
    }

    /// <summary>Out of the picture, and then he is gone with all that he carries.</summary>
    protected IEnumerator<Wait> RunAway(float seconds)
    {
        var target = Site.runAwayPoint.Position.Add(x: RunOffset * Chance.Range(-1, 1));
        var heading = Angle.LookRotation((target - Transform.Position).With(y: 0));
        var start = Transform.Position;
        float turning = 0;
        yield return Over(seconds, progress =>
        {
            Transform.SetPose(Vector3.Lerp(start, target, progress),
                GeometryClasses.SmoothDampRotation(Transform.Rotation, heading, ref turning, .1f));
            HandleRunStep();
        });
        Object.Destroy();
    }

    /// <summary>One more step on his way out.</summary>
    protected virtual void HandleRunStep() { }
}
