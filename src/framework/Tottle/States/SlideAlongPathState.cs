using Mobbi.Paths;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure slides along a path with its arms raised, for instance down a slide.</summary>
/// <param name="duration">Duration in seconds. Must be positive.</param>
/// <param name="doOnComplete">Called when the figure has reached the end of the path.</param>
/// <param name="doAlways">Called when the state ends for any reason.</param>
public class SlideAlongPathState(WayPath path, float duration, Action? doOnComplete = null, Action? doAlways = null) : FigOnButtState
{
    float currentTime;
    SlidePathFollower follower = null!;

    bool HasArrived => currentTime >= duration;

    protected internal override bool IsAirborne => true;

    protected override void HandleEnter()
    {
        tottle.Detach();
        follower = tottle.Object.Add<SlidePathFollower>(component =>
        {
            component.path = path;
            component.rotateToPath = true;
            component.pathFollower = tottle.Transform;
            component.duration = duration;
        });
        base.HandleEnter();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        follower.SetProgress(currentTime / duration);
        currentTime += deltaTime;
        if (HasArrived) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        base.HandleExit();
        // The component is only removed at the end of the frame, and would move the figure once more.
        follower.IsEnabled = false;
        follower.Remove();
        if (HasArrived) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }

    /// <summary>Path follower that keeps the sliding figure upright.</summary>
    public class SlidePathFollower : PathFollowerController
    {
        protected override void SetRotation(Vector3 target) => pathFollower.LookAt(target with { Y = pathFollower.Position.Y });
    }
}
