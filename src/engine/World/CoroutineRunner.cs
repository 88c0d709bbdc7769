namespace Toybox;

/// <summary>
/// Base class for components, with coroutines and delayed calls. Coroutines end when the component is destroyed or its object is
/// deactivated. Delayed calls continue while the object is inactive.
/// </summary>
public abstract class CoroutineRunner : IDestroyable
{
    private protected CoroutineRunner() { }

    /// <summary>Scene object that owns the component. Available in all hooks, even while the component is being destroyed.</summary>
    public abstract SceneObject Object { get; }

    public abstract bool IsAlive { get; }

    internal List<Coroutine>? OwnCoroutines { get; set; }

    /// <summary>Starts a coroutine, and runs it until its first wait.</summary>
    public Coroutine RunCoroutine(IEnumerator<Wait> steps) => Coroutines.Start(this, steps);

    /// <summary>
    /// Replaces the coroutine in <paramref name="running"/>: stops it and starts another one. If the new coroutine ends before its first
    /// wait, it is not stored, because it may itself have stored another one there.
    /// </summary>
    public Coroutine Restart(ref Coroutine? running, IEnumerator<Wait> steps)
    {
        running?.Stop();
        running = null;
        var next = RunCoroutine(steps);
        if (next.IsRunning) running = next;
        return next;
    }

    public void StopCoroutines() => Coroutines.StopAll(this);

    /// <summary>
    /// Starts a tween: calls <paramref name="onProgress"/> once per frame with a progress that rises from 0 (immediately) to exactly 1.
    /// Another coroutine can yield the result to wait for the end of the tween. If either is stopped, both stop.
    /// </summary>
    /// <param name="seconds">Duration of the tween, in seconds of game time.</param>
    /// <param name="onComplete">Called after the progress has reached 1.</param>
    /// <param name="asLongAs">Condition, checked in each frame. When it returns false, the tween ends without reaching 1 and without
    /// calling <paramref name="onComplete"/>. A coroutine that waits for the tween continues.</param>
    public Coroutine Over(float seconds, Action<float> onProgress, Action? onComplete = null, Func<bool>? asLongAs = null) =>
        RunCoroutine(CoroutineSteps.ReportProgress(seconds, onProgress, onComplete, asLongAs));

    /// <summary>Replaces the coroutine in <paramref name="running"/> with a tween.</summary>
    public Coroutine Over(ref Coroutine? running, float seconds, Action<float> onProgress, Action? onComplete = null,
        Func<bool>? asLongAs = null) =>
        Restart(ref running, CoroutineSteps.ReportProgress(seconds, onProgress, onComplete, asLongAs));

    /// <summary>Calls an action in the next frame, after all updates.</summary>
    public Coroutine NextFrame(Action action) => RunCoroutine(CoroutineSteps.CallInNextFrame(action));

    /// <summary>
    /// Calls an action after a delay in seconds of game time, or immediately if the delay is 0. The call is cancelled if the object is
    /// deactivated.
    /// </summary>
    public Coroutine After(float seconds, Action action) => RunCoroutine(CoroutineSteps.CallAfter(seconds, action));

    /// <summary>Replaces the coroutine in <paramref name="running"/> with a delayed call.</summary>
    public Coroutine After(ref Coroutine? running, float seconds, Action action) =>
        Restart(ref running, CoroutineSteps.CallAfter(seconds, action));

    /// <summary>Calls an action after a delay, in seconds of game time, even if the object is inactive.</summary>
    public DelayedCall CallAfter(float seconds, Action action) => DelayedCalls.Add(this, action, seconds, repeat: null);

    /// <summary>Calls an action at regular intervals, even while the object is inactive.</summary>
    /// <param name="seconds">Interval, in seconds of game time.</param>
    /// <param name="first">Delay before the first call, in seconds of game time. Null uses the regular interval.</param>
    public DelayedCall CallEvery(float seconds, Action action, float? first = null) =>
        DelayedCalls.Add(this, action, first ?? seconds, seconds);
}
