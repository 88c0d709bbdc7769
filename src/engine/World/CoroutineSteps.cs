namespace Toybox;

/// <summary>The iterators behind <see cref="Component.Over(float, Action{float}, Action?, Func{bool}?)"/> and similar methods.</summary>
static class CoroutineSteps
{
    public static IEnumerator<Wait> Over(float seconds, Action<float> step, Action? done, Func<bool>? asLongAs)
    {
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            if (asLongAs?.Invoke() == false) yield break;
            step(time / seconds);
            yield return Wait.Frame;
        }
        if (asLongAs?.Invoke() == false) yield break;
        step(1);
        done?.Invoke();
    }

    public static IEnumerator<Wait> NextFrame(Action act)
    {
        yield return Wait.Frame;
        act();
    }

    public static IEnumerator<Wait> After(float seconds, Action act)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        act();
    }
}
