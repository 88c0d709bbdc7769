namespace Toybox;

/// <summary>
/// Instruction that a coroutine yields to wait for a time, a predicate, an operation or another coroutine. Waits for a time or a predicate
/// are stateless and can be shared.
/// </summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Seconds, UnscaledSeconds, FrameEnd, Until, While, Operation, Coroutine, ChildCoroutine, Steps, Task }

    readonly object? awaited;
    readonly Func<bool>? condition;

    Wait(Kind type, float seconds = 0, object? awaited = null, Func<bool>? condition = null)
    {
        Type = type;
        Duration = seconds;
        this.awaited = awaited;
        this.condition = condition;
    }

    internal Kind Type { get; }

    internal float Duration { get; }

    internal Coroutine WaitedCoroutine => (Coroutine)awaited!;

    internal IEnumerator<Wait> Steps => (IEnumerator<Wait>)awaited!;

    /// <summary>Waits until the next frame. Same as <c>default</c>.</summary>
    public static Wait NextFrame => default;

    /// <summary>Waits until the end of the current frame, after late updates and the user interface, but before drawing.</summary>
    public static readonly Wait EndOfFrame = new(Kind.FrameEnd);

    /// <summary>Waits for a number of seconds in game time.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Waits for a number of seconds, regardless of <see cref="Time.Scale"/>.</summary>
    public static Wait UnscaledSeconds(float seconds) => new(Kind.UnscaledSeconds, seconds);

    /// <summary>Waits until a predicate is true. It is checked once per frame.</summary>
    /// <param name="timeout">Timeout in seconds of game time, after which the coroutine continues anyway.</param>
    public static Wait Until(Func<bool> condition, float timeout = float.PositiveInfinity) =>
        new(Kind.Until, timeout, condition: condition);

    /// <summary>Waits while a predicate is true. It is checked once per frame.</summary>
    /// <inheritdoc cref="Until"/>
    public static Wait While(Func<bool> condition, float timeout = float.PositiveInfinity) =>
        new(Kind.While, timeout, condition: condition);

    /// <summary>Waits until an operation is done. If the coroutine is stopped while it waits for a tween, the tween is killed.</summary>
    public static Wait For(IAsyncOperation operation) => new(Kind.Operation, awaited: operation);

    public static Wait For(Task task) => new(Kind.Task, awaited: task);

    /// <summary>
    /// Waits for an independent coroutine to finish, and continues in the same frame. If the other coroutine is stopped, the waiting one
    /// stops too, but not vice versa.
    /// </summary>
    public static Wait For(Coroutine routine) => new(Kind.Coroutine, awaited: routine);

    /// <summary>Runs nested steps as part of the waiting coroutine, which continues immediately after the last step.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, awaited: steps);

    /// <summary>
    /// Calls <paramref name="onProgress"/> once per frame for the given time, with the progress from 0 to 1. Intended for code outside
    /// components. In a component, use <see cref="CoroutineRunner.Over(float, Action{float}, Action?, Func{bool}?)"/>.
    /// </summary>
    public static Wait Over(float seconds, Action<float> onProgress, Action? onComplete = null, Func<bool>? asLongAs = null) =>
        For(CoroutineSteps.ReportProgress(seconds, onProgress, onComplete, asLongAs));

    /// <summary>Waits for a child coroutine. Stopping either coroutine stops both.</summary>
    public static implicit operator Wait(Coroutine routine) => new(Kind.ChildCoroutine, awaited: routine);

    /// <summary>Stops the child coroutine or tween that a coroutine waits for. Called when the coroutine itself is stopped.</summary>
    internal void CancelOperation()
    {
        if (Type == Kind.ChildCoroutine) WaitedCoroutine.Stop();
        else (awaited as Tweener)?.Kill();
    }

    /// <summary>Whether the wait is over. Only valid for conditions that are polled once per frame.</summary>
    internal bool IsDone(double since, double sinceUnscaled) => Type switch
    {
        Kind.Frame => true,
        Kind.Seconds => HasTimeElapsed(since),
        Kind.UnscaledSeconds => Time.UnscaledNow >= sinceUnscaled + Duration - Time.Tolerance,
        Kind.Until => condition!() || HasTimeElapsed(since),
        Kind.While => !condition!() || HasTimeElapsed(since),
        Kind.Operation => ((IAsyncOperation)awaited!).IsDone,
        Kind.Task => ((Task)awaited!).IsCompleted,
        _ => false,
    };

    bool HasTimeElapsed(double since) => Time.Now >= since + Duration - Time.Tolerance;
}
