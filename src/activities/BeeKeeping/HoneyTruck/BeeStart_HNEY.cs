namespace Mobbi.BeeKeeping;

/// <summary>Bee that flies across the screen once each time the player enters the scene.</summary>
public sealed class BeeStart_HNEY : Component
{
    const float DelaySeconds = 2;

    public Transform startPoint = null!;
    public Transform endPoint = null!;
    public Animator animator = null!;

    Coroutine? crossing;

    /// <summary>Moves the bee to its start position and shows it.</summary>
    public void ResetToStart()
    {
        crossing?.Stop();
        Transform.SetPose(startPoint.Position, Angle.LookRotation(endPoint.Position - startPoint.Position));
        Object.IsActive = true;
        animator.SetBool(BeeAnimators.IsInAir, true);
    }

    public void StartMoving() => Restart(ref crossing, Cross());

    IEnumerator<Wait> Cross()
    {
        var start = startPoint.Position;
        var end = endPoint.Position;
        yield return Wait.Seconds(DelaySeconds);
        yield return this.FlyStraight(start, end);
        Object.IsActive = false;
    }
}
