namespace Toybox;

/// <summary>The <see cref="Wait"/> that a coroutine is currently in, with its start time.</summary>
readonly struct PendingWait(Wait wait)
{
    readonly double start = Time.Now;
    readonly double startUnscaled = Time.UnscaledNow;
    readonly long startFrame = Time.FrameCount;

    public Wait Wait => wait;

    /// <summary>Whether the wait is over. A wait lasts at least until the next frame.</summary>
    public bool IsDone => startFrame < Time.FrameCount && wait.IsDone(start, startUnscaled);
}
