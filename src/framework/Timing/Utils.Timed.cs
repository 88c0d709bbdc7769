namespace Mobbi;

/// <summary>
/// Coroutines for timed actions. They do nothing until a component runs them, and perform their first step immediately then.
/// </summary>
public static partial class Utils
{
    /// <summary>Calls an action after a delay in seconds. Without a delay, it is called immediately.</summary>
    public static IEnumerator<Wait> DoAfter(float time, Action? action)
    {
        if (time > 0) yield return Wait.Seconds(time);
        action?.Invoke();
    }

    /// <summary>Calls an action in the next frame.</summary>
    public static IEnumerator<Wait> DoNextFrame(Action? action)
    {
        yield return Wait.NextFrame;
        action?.Invoke();
    }

    /// <summary>
    /// Calls an action in each frame with the progress, from 0 in the first frame to exactly 1 in the last. Without a duration, it is only
    /// called with 1.
    /// </summary>
    /// <param name="completionAction">Called after the last call of the action, in the same frame.</param>
    public static IEnumerator<Wait> DoActionForDuration(float duration, Action<float> repeatAction, Action? completionAction = null)
    {
        yield return Wait.Over(duration, repeatAction, completionAction);
    }

    /// <summary>
    /// Calls an action in each frame with the progress, as long as a condition is true. Without a duration, it is never called.
    /// </summary>
    public static IEnumerator<Wait> DoActionForDurationWhileTrue(float duration, Action<float> repeatAction, Func<bool> condition)
    {
        if (duration > 0) yield return Wait.Over(duration, repeatAction, asLongAs: condition);
    }

    /// <summary>Resets an animator trigger after a delay in seconds, so that it does not cause a transition later.</summary>
    public static IEnumerator<Wait> ResetTrigger(Animator animator, string trigger, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        animator.ResetTrigger(trigger);
    }

    /// <summary>Resets an animator trigger after a delay in seconds, so that it does not cause a transition later.</summary>
    public static IEnumerator<Wait> ResetTrigger(Animator animator, int triggerId, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        animator.ResetTrigger(triggerId);
    }
}
