using Mobbi.Paths;

namespace Mobbi.Tottle.States;

/// <summary>Slides down a path with its arms up.</summary>
/// <param name="duration">Seconds, more than none.</param>
/// <param name="doOnComplete">Only at the end of the path.</param>
/// <param name="doAlways">However it ends.</param>
public class SlideAlongPathState(WayPath path, float duration, Action? doOnComplete = null, Action? doAlways = null) : FigOnButtState
{
    float currentTime;
    bool didComplete;
    SlidePathFollower follower = null!;

    protected internal override bool IsUnderWay => true;

    /// <summary>Keeps whoever slides upright.</summary>
    public class SlidePathFollower : PathFollowerController
    {
        protected override void SetRotation(Vector3 rot) => pathFollower.LookAt(rot with { Y = pathFollower.Position.Y });
    }

    protected override void HandleEnter()
    {
        tottle.Detach();
        follower = tottle.Object.Add<SlidePathFollower>(it =>
        {
            it.path = path;
            it.rotateToPath = true;
            it.pathFollower = tottle.Transform;
            it.duration = duration;
        });
        base.HandleEnter();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        follower.SetProgress(currentTime / duration);
        currentTime += deltaTime;
        if (currentTime < duration) return;
        didComplete = true;
        returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        base.HandleExit();
        // It is only gone at the end of the frame, and would move the figure once more until then.
        follower.IsEnabled = false;
        follower.Remove();
        if (didComplete) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
