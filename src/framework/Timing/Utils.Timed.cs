namespace Mobbi;

// Coroutines for timed actions. They have no effect until a component runs the returned coroutine, which then performs its first step
// immediately.
public static partial class Utils
{
    /// <summary>Coroutine that calls an action after a delay, or immediately if the delay is 0.</summary>
    /// <param name="time">Delay in seconds.</param>
    public static IEnumerator<Wait> DoAfter(float time, Action? action)
    {
        if (time > 0) yield return Wait.Seconds(time);
        action?.Invoke();
    }

    /// <summary>Coroutine that calls an action in the next frame.</summary>
    public static IEnumerator<Wait> DoNextFrame(Action? action)
    {
        yield return Wait.NextFrame;
        action?.Invoke();
    }

    /// <summary>
    /// Coroutine that calls an action every frame for a duration in seconds. The action receives the progress, from 0 in the first frame to
    /// exactly 1 in the last. If the duration is 0, it is only called with 1.
    /// </summary>
    /// <param name="completionAction">Called after the last call of the action, in the same frame.</param>
    public static IEnumerator<Wait> DoActionForDuration(float duration, Action<float> repeatAction, Action? completionAction = null)
    {
        yield return Wait.Over(duration, repeatAction, completionAction);
    }

    /// <summary>
    /// Coroutine that calls an action every frame for a duration in seconds, but only as long as a condition is true. The action receives
    /// the progress, from 0 to 1. If the duration is 0, it is never called.
    /// </summary>
    public static IEnumerator<Wait> DoActionForDurationWhileTrue(float duration, Action<float> repeatAction, Func<bool> condition)
    {
        if (duration > 0) yield return Wait.Over(duration, repeatAction, asLongAs: condition);
    }

    /// <summary>Coroutine that resets an animator trigger after a delay, so that an unused trigger does not fire late.</summary>
    /// <param name="delay">Delay in seconds.</param>
    public static IEnumerator<Wait> ResetTrigger(Animator animator, string trigger, float delay) =>
        DoAfter(delay, () => animator.ResetTrigger(trigger));

    /// <summary>Coroutine that resets an animator trigger after a delay, so that an unused trigger does not fire late.</summary>
    /// <param name="delay">Delay in seconds.</param>
    public static IEnumerator<Wait> ResetTrigger(Animator animator, int triggerId, float delay) =>
        DoAfter(delay, () => animator.ResetTrigger(triggerId));
}
