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
        public WayPath Path
        {
            get => path;
            set => path = value;
        }

        public bool DoRotateToPath
        {
            get => rotateToPath;
            set => rotateToPath = value;
        }

        public Transform Follower
        {
            get => pathFollower;
            set => pathFollower = value;
        }

        public float Duration
        {
            get => duration;
            set => duration = value;
        }

        protected override void SetRotation(Vector3 rot) => Follower.LookAt(rot with { Y = Follower.Position.Y });
    }

    protected override void HandleEnter()
    {
        tottle.Detach();
        follower = tottle.Object.With<SlidePathFollower>(it =>
        {
            it.Path = path;
            it.DoRotateToPath = true;
            it.Follower = tottle.Transform;
            it.Duration = duration;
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
