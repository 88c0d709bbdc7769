namespace Toybox;

/// <summary>Time provider for reactive streams, based on game time. Timers fire on the main thread, at most once per frame.</summary>
sealed class GameTimeProvider : TimeProvider
{
    readonly List<GameTimer> timers = [];

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(Time.Now * TimestampFrequency);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new GameTimer(callback, state);
        timer.Change(dueTime, period);
        timers.Add(timer);
        return timer;
    }

    public void Step()
    {
        int count = timers.Count;
        for (int i = 0; i < count; i++) timers[i].Check();
        timers.RemoveAll(static timer => timer.IsDisposed);
    }

    public void Reset() => timers.Clear();
}
