namespace Mobbi.ConstructionSite;

/// <summary>Base class for characters that visit the hole in the quarry and then run away towards the camera.</summary>
public abstract class DigItVisitor : Component
{
    /// <summary>Distance between the two points that characters can run away to, in units.</summary>
    const float RunOffset = 5;

    public Animator animator = null!;
    public string jumpClip = "jump";

    protected static DigItController Site => DigItController.Instance;

    protected void Jump()
    {
        animator.SetTrigger("Jump");
        Site.PlayOneShot(jumpClip);
    }

    /// <summary>Coroutine in which the character runs off-screen, and is then destroyed with everything that it carries.</summary>
    protected IEnumerator<Wait> RunAway(float seconds)
    {
        // The upper limit is exclusive, so the side is -1 or 0.
        int side = GameRandom.Range(-1, 1);
        var target = Site.runAwayPoint.Position.Add(x: RunOffset * side);
        var targetRotation = Angle.LookRotation((target - Transform.Position).With(y: 0));
        var start = Transform.Position;
        float turnVelocity = 0;
        yield return Over(seconds, progress =>
        {
            var rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, targetRotation, ref turnVelocity, smoothTime: .1f);
            Transform.SetPose(Vector3.Lerp(start, target, progress), rotation);
            UpdateRunning();
        });
        Object.Destroy();
    }

    /// <summary>Updates the character in each frame while it runs away. Does nothing by default.</summary>
    protected virtual void UpdateRunning() { }
}
