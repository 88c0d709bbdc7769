namespace Toybox;

/// <summary>Coroutines for tweens and delayed calls.</summary>
static class CoroutineSteps
{
    /// <inheritdoc cref="CoroutineRunner.Over(float, Action{float}, Action?, Func{bool}?)"/>
    public static IEnumerator<Wait> ReportProgress(float seconds, Action<float> onProgress, Action? onComplete, Func<bool>? asLongAs)
    {
        asLongAs ??= static () => true;
        for (float elapsed = 0; elapsed < seconds; elapsed += Time.Delta)
        {
            if (!asLongAs()) yield break;
            onProgress(elapsed / seconds);
            yield return Wait.NextFrame;
        }
        if (!asLongAs()) yield break;
        onProgress(1);
        onComplete?.Invoke();
    }

    public static IEnumerator<Wait> CallInNextFrame(Action action)
    {
        yield return Wait.NextFrame;
        action();
    }

    /// <summary>Calls an action after a delay in seconds of game time, or immediately if the delay is 0.</summary>
    public static IEnumerator<Wait> CallAfter(float seconds, Action action)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        action();
    }
}
