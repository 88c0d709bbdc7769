namespace Toybox;

/// <summary>
/// Extension methods that configure a tween. They return the tween, so that calls can be chained. A new callback replaces the previous one.
/// </summary>
public static class TweenSettings
{
    public static Tweener WithEase(this Tweener tween, Ease ease)
    {
        tween.Timing = tween.Timing with { Ease = ease };
        return tween;
    }

    /// <summary>Sets the delay before the start, in seconds. The start value is read after the delay.</summary>
    public static Tweener After(this Tweener tween, float seconds)
    {
        tween.Timing = tween.Timing with { Delay = seconds };
        return tween;
    }

    /// <summary>Sets how many times the tween runs.</summary>
    /// <param name="times">Total number of repetitions, or <see cref="Tweener.Infinite"/>.</param>
    public static Tweener Repeat(this Tweener tween, int times, LoopMode loop = LoopMode.Restart)
    {
        tween.Timing = tween.Timing with { PassCount = times == 0 ? 1 : times, Loop = loop };
        return tween;
    }

    /// <summary>Makes the tween ignore <see cref="Time.Scale"/>, so that it continues while the game is paused.</summary>
    public static Tweener IgnoreTimeScale(this Tweener tween)
    {
        tween.IgnoresTimeScale = true;
        return tween;
    }

    /// <summary>Sets a tag, such as a string. <see cref="Tweening.Kill"/> and similar methods find the tween by it.</summary>
    public static Tweener WithTag(this Tweener tween, object tag)
    {
        tween.Tag = tag;
        return tween;
    }

    /// <summary>Sets a callback that is called when the tween starts, after any delay.</summary>
    public static Tweener WhenStarted(this Tweener tween, Action? callback)
    {
        tween.Started = callback;
        return tween;
    }

    /// <summary>Sets a callback that is called at each update, after the value has changed.</summary>
    public static Tweener WhenUpdated(this Tweener tween, Action? callback)
    {
        tween.Updated = callback;
        return tween;
    }

    /// <summary>Sets a callback that is called when the tween has finished, but not if it is killed.</summary>
    public static Tweener WhenDone(this Tweener tween, Action? callback)
    {
        tween.Completed = callback;
        return tween;
    }

    /// <summary>
    /// Sets a callback that is called when the tween has finished or been killed, after the <see cref="WhenDone"/> callback.
    /// </summary>
    public static Tweener WhenEnded(this Tweener tween, Action? callback)
    {
        tween.Ended = callback;
        return tween;
    }

    /// <summary>
    /// Sets a condition that is checked after each update. The tween is killed as soon as the condition is false. Several conditions can be
    /// set.
    /// </summary>
    public static Tweener While(this Tweener tween, Func<bool> predicate)
    {
        var previous = tween.Condition;
        tween.Condition = previous is null ? predicate : () => previous() && predicate();
        return tween;
    }
}
