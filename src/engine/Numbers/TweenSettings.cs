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

    /// <summary>Delays the start of the tween, in seconds. The start value is read after the delay.</summary>
    public static Tweener After(this Tweener tween, float seconds)
    {
        tween.Timing = tween.Timing with { Delay = seconds };
        return tween;
    }

    /// <summary>Loops the tween.</summary>
    /// <param name="times">Total number of times that the tween plays, or <see cref="Tweener.Infinite"/>.</param>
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

    /// <summary>Sets a tag, such as a string, by which <see cref="Tweening.Kill"/> and similar methods find the tween.</summary>
    public static Tweener WithTag(this Tweener tween, object tag)
    {
        tween.Tag = tag;
        return tween;
    }

    /// <summary>Sets a callback for the start of the tween, after any delay.</summary>
    public static Tweener WhenStarted(this Tweener tween, Action? callback)
    {
        tween.Started = callback;
        return tween;
    }

    /// <summary>Sets a callback for every update of the tween, after its value has changed.</summary>
    public static Tweener WhenUpdated(this Tweener tween, Action? callback)
    {
        tween.Updated = callback;
        return tween;
    }

    /// <summary>Sets a callback for when the tween completes. It is not called if the tween is killed.</summary>
    public static Tweener WhenDone(this Tweener tween, Action? callback)
    {
        tween.Completed = callback;
        return tween;
    }

    /// <summary>
    /// Sets a callback for when the tween completes or is killed. It is called after the <see cref="WhenDone"/> callback.
    /// </summary>
    public static Tweener WhenEnded(this Tweener tween, Action? callback)
    {
        tween.Ended = callback;
        return tween;
    }

    /// <summary>
    /// Kills the tween as soon as a condition is false. The condition is checked after each update. Several conditions can be set.
    /// </summary>
    public static Tweener While(this Tweener tween, Func<bool> predicate)
    {
        var previous = tween.Condition;
        tween.Condition = previous is null ? predicate : () => previous() && predicate();
        return tween;
    }
}
