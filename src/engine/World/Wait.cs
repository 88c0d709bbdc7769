namespace Toybox;

/// <summary>
/// Condition for which a coroutine waits before it continues: a time, a predicate, an operation or another coroutine. Waits for a time or a
/// predicate are stateless and can be shared.
/// </summary>
public abstract class Wait
{
    Wait() { }

    /// <summary>Waits until the next frame.</summary>
    public static readonly Wait NextFrame = Seconds(0);

    /// <summary>Waits until the end of the current frame, after drawing.</summary>
    public static readonly Wait EndOfFrame = new FrameEndWait();

    /// <summary>Waits for a time in seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new TimeWait(seconds);

    /// <summary>Waits for a time in seconds, regardless of <see cref="Time.Scale"/>.</summary>
    public static Wait UnscaledSeconds(float seconds) => new UnscaledTimeWait(seconds);

    /// <summary>Waits until a predicate is true. It is checked once per frame.</summary>
    /// <param name="timeout">Timeout in seconds of game time, after which the coroutine continues in any case.</param>
    public static Wait Until(Func<bool> condition, float timeout = float.PositiveInfinity) => new PredicateWait(condition, timeout);

    /// <summary>Waits while a predicate is true. It is checked once per frame.</summary>
    /// <inheritdoc cref="Until"/>
    public static Wait While(Func<bool> condition, float timeout = float.PositiveInfinity) => Until(() => !condition(), timeout);

    /// <summary>
    /// Waits until an operation is done. If the operation is a tween and the waiting coroutine is stopped, the tween is killed.
    /// </summary>
    public static Wait For(IAsyncOperation operation) => new OperationWait(operation);

    public static Wait For(Task task) => new TaskWait(task);

    /// <summary>
    /// Waits for an independent coroutine, and continues in the same frame. If the other coroutine is stopped, the waiting one stops too,
    /// but not vice versa.
    /// </summary>
    public static Wait For(Coroutine routine) => new CoroutineWait(routine);

    /// <summary>Runs other steps as part of the waiting coroutine, which continues immediately after the last step.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new StepsWait(steps);

    /// <summary>
    /// Calls <paramref name="onProgress"/> once per frame as part of the waiting coroutine. Intended for code outside components. In a component,
    /// use <see cref="Component.Over(float, Action{float}, Action?, Func{bool}?)"/>.
    /// </summary>
    public static Wait Over(float seconds, Action<float> onProgress, Action? onComplete = null, Func<bool>? asLongAs = null) =>
        For(Component.ReportProgress(seconds, onProgress, onComplete, asLongAs));

    /// <summary>Waits for a child coroutine. Stopping either coroutine stops both.</summary>
    public static implicit operator Wait(Coroutine child) => new ChildWait(child);

    /// <summary>Whether the wait is over. Checked once per frame. Always false for waits that something else ends.</summary>
    internal virtual bool IsOver(Moment start) => false;

    /// <summary>Stops what the coroutine waits for if that belongs to it, because the coroutine itself has been stopped.</summary>
    internal virtual void Abandon() { }

    sealed class TimeWait(float seconds) : Wait
    {
        internal override bool IsOver(Moment start) => start.HasElapsed(seconds);
    }

    sealed class UnscaledTimeWait(float seconds) : Wait
    {
        internal override bool IsOver(Moment start) => start.HasElapsedUnscaled(seconds);
    }

    sealed class PredicateWait(Func<bool> condition, float timeout) : Wait
    {
        internal override bool IsOver(Moment start) => condition() || start.HasElapsed(timeout);
    }

    /// <summary>Wait that ends when <see cref="Coroutines.StepFrameEnd"/> is called.</summary>
    sealed class FrameEndWait : Wait;

    sealed class OperationWait(IAsyncOperation operation) : Wait
    {
        internal override bool IsOver(Moment start) => operation.IsDone;

        internal override void Abandon() => (operation as Tweener)?.Kill();
    }

    sealed class TaskWait(Task task) : Wait
    {
        internal override bool IsOver(Moment start) => task.IsCompleted;
    }

    /// <summary>Wait that the other coroutine ends when it completes or stops.</summary>
    internal class CoroutineWait(Coroutine routine) : Wait
    {
        public Coroutine Routine => routine;
    }

    sealed class ChildWait(Coroutine child) : CoroutineWait(child)
    {
        internal override void Abandon() => Routine.Stop();
    }

    /// <summary>Wait that the coroutine replaces by one for a child coroutine with these steps.</summary>
    internal sealed class StepsWait(IEnumerator<Wait> steps) : Wait
    {
        public IEnumerator<Wait> Steps => steps;
    }
}
