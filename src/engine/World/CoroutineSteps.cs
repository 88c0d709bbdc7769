namespace Toybox;

/// <summary>
/// Steps of coroutines for timed actions. In a component, use <see cref="Component.Over(float, Action{float}, Action?, Func{bool}?)"/> and
/// similar methods, which run the steps at once.
/// </summary>
public static class CoroutineSteps
{
    public static IEnumerator<Wait> Over(float seconds, Action<float> step, Action? onComplete = null, Func<bool>? asLongAs = null)
    {
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            if (asLongAs?.Invoke() == false) yield break;
            step(time / seconds);
            yield return Wait.NextFrame;
        }
        if (asLongAs?.Invoke() == false) yield break;
        step(1);
        onComplete?.Invoke();
    }

    public static IEnumerator<Wait> NextFrame(Action? action)
    {
        yield return Wait.NextFrame;
        action?.Invoke();
    }

    public static IEnumerator<Wait> After(float seconds, Action? action)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        action?.Invoke();
    }
}
