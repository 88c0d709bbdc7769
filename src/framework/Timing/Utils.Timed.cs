namespace Mobbi;

/// <summary>
/// Timed actions: nothing happens until a component runs them, and their first step then happens within that call.
/// </summary>
public static partial class Utils
{
    /// <summary>Without any time to wait, the action runs at once.</summary>
    public static IEnumerator<Wait> DoAfter(float time, Action? action)
    {
        if (time > 0) yield return Wait.Seconds(time);
        action?.Invoke();
    }

    public static IEnumerator<Wait> DoNextFrame(Action? action)
    {
        yield return Wait.Frame;
        action?.Invoke();
    }

    /// <summary>
    /// Tells the share of the time that has passed: 0 at once, more with each frame, and at last 1, exactly once. Without any duration it
    /// tells only 1.
    /// </summary>
    /// <param name="completionAction">Follows in the same step as the 1.</param>
    public static IEnumerator<Wait> DoActionForDuration(float duration, Action<float> repeatAction, Action? completionAction = null)
    {
        yield return Wait.Over(duration, repeatAction, completionAction);
    }

    /// <summary>
    /// The same for as long as a condition holds; when it does no longer, nothing more is told, not even the 1. Without any duration
    /// nothing is told at all.
    /// </summary>
    public static IEnumerator<Wait> DoActionForDurationWhileTrue(float duration, Action<float> repeatAction, Func<bool> condition)
    {
        if (duration > 0) yield return Wait.Over(duration, repeatAction, asLongAs: condition);
    }

    /// <summary>Takes back a trigger that no state has taken by then, so that it does not fire later.</summary>
    public static IEnumerator<Wait> ResetTrigger(Animator animator, string trigger, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        animator.ResetTrigger(trigger);
    }

    /// <inheritdoc cref="ResetTrigger(Animator, string, float)"/>
    public static IEnumerator<Wait> ResetTrigger(Animator animator, int triggerId, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        animator.ResetTrigger(triggerId);
    }
}
