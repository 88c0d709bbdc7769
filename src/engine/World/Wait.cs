namespace Toybox;

/// <summary>
/// What a routine waits for. One for a time or a condition holds no state of its own, and may be kept and used by many routines at once.
/// </summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Seconds, UnscaledSeconds, FrameEnd, Until, While, Operation, Routine, OwnRoutine, Steps, Task }

    readonly object? subject;

    Wait(Kind what, float seconds = 0, object? subject = null) => (What, Duration, this.subject) = (what, seconds, subject);

    internal Kind What { get; }

    internal float Duration { get; }

    internal Coroutine Inner => (Coroutine)subject!;

    internal IEnumerator<Wait> Steps => (IEnumerator<Wait>)subject!;

    /// <summary>Goes on in the next frame. This is also what <c>default</c> means.</summary>
    public static Wait Frame => default;

    /// <summary>Goes on in this frame, when all has been drawn.</summary>
    public static readonly Wait FrameEnd = new(Kind.FrameEnd);

    /// <summary>Play time: it stands still while the game does.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Goes on counting while play stands still.</summary>
    public static Wait UnscaledSeconds(float seconds) => new(Kind.UnscaledSeconds, seconds);

    /// <param name="atMost">After so many seconds of play time it goes on all the same.</param>
    public static Wait Until(Func<bool> condition, float atMost = float.PositiveInfinity) => new(Kind.Until, atMost, condition);

    /// <inheritdoc cref="Until"/>
    public static Wait While(Func<bool> condition, float atMost = float.PositiveInfinity) => new(Kind.While, atMost, condition);

    /// <summary>A glide ends with whoever waits for it.</summary>
    public static Wait For(IAsyncOperation operation) => new(Kind.Operation, 0, operation);

    public static Wait For(Task task) => new(Kind.Task, 0, task);

    /// <summary>
    /// Goes on in the very step in which somebody else's routine ends, which does not mind being waited for. If that one is stopped, this
    /// one stops too.
    /// </summary>
    public static Wait For(Coroutine routine) => new(Kind.Routine, 0, routine);

    /// <summary>Takes these steps first, and goes on at once after the last one. They end with whoever waits for them.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, 0, steps);

    /// <summary>
    /// What <see cref="Component.Over(float, Action{float}, Action?, Func{bool}?)"/> does, as steps of whoever waits: for helpers that move
    /// something and are no component themselves.
    /// </summary>
    public static Wait Over(float seconds, Action<float> step, Action? done = null, Func<bool>? asLongAs = null) =>
        For(Toybox.CoroutineSteps.Over(seconds, step, done, asLongAs));

    /// <summary>A routine that is yielded as it is belongs to whoever waits for it, and ends with him.</summary>
    public static implicit operator Wait(Coroutine routine) => new(Kind.OwnRoutine, 0, routine);

    /// <summary>Whoever waited has been stopped.</summary>
    internal void Abandon()
    {
        if (What == Kind.OwnRoutine) Inner.Stop();
        else (subject as Tweener)?.Kill();
    }

    /// <summary>Whether the wait is over, for all kinds that are looked at once a frame.</summary>
    internal bool IsOver(double since, double sinceUnscaled) => What switch
    {
        Kind.Frame => true,
        Kind.Seconds => HasLasted(since),
        Kind.UnscaledSeconds => Time.UnscaledNow >= sinceUnscaled + Duration - Time.Tolerance,
        Kind.Until => ((Func<bool>)subject!)() || HasLasted(since),
        Kind.While => !((Func<bool>)subject!)() || HasLasted(since),
        Kind.Operation => ((IAsyncOperation)subject!).IsDone,
        Kind.Task => ((Task)subject!).IsCompleted,
        _ => false,
    };

    bool HasLasted(double since) => Time.Now >= since + Duration - Time.Tolerance;
}
