namespace Toybox;

/// <summary>Wait that a coroutine has begun, with the time at which it began.</summary>
readonly struct PendingWait(Wait wait)
{
    readonly double start = Time.Now;
    readonly double startUnscaled = Time.UnscaledNow;
    readonly long startFrame = Time.FrameCount;

    public Wait Wait => wait;

    /// <summary>Whether the wait is over. It lasts at least until the next frame.</summary>
    public bool IsDone => startFrame < Time.FrameCount && wait.IsDone(start, startUnscaled);
}
