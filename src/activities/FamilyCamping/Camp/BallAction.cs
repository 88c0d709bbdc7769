using static Mobbi.FamilyCamping.CampingFunChild;

namespace Mobbi.FamilyCamping;

/// <summary>Runs an action of a kid with the beach ball, such as a throw. The kid ignores touches in the meantime.</summary>
sealed class BallAction(CampingFunChild child)
{
    Coroutine? currentAction;

    /// <summary>Current action of the kid, or <see cref="ChildState.None"/>.</summary>
    public ChildState State { get; private set; }

    /// <summary>Starts an action. The previous one must have ended.</summary>
    /// <param name="onComplete">Called at the end of the action, unless it is stopped early.</param>
    public void Begin(ChildState state, IEnumerator<Wait> steps, Action? onComplete) =>
        currentAction = child.RunCoroutine(RunUntouchable(state, steps, onComplete));

    public void Stop() => currentAction?.Stop();

    // Runs an action while the child's colliders are disabled. They are enabled again even if the action is cancelled, because a child
    // without colliders could not play any more.
    IEnumerator<Wait> RunUntouchable(ChildState state, IEnumerator<Wait> steps, Action? onComplete)
    {
        State = state;
        child.SetTouchable(false);
        try
        {
            yield return Wait.For(steps);
        }
        finally
        {
            State = ChildState.None;
            child.SetTouchable(true);
            child.SetHoldingPose(child.IsHoldingBall);
        }
        onComplete?.Invoke();
    }
}
