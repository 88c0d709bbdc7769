namespace Toybox;

/// <summary>A timer of the <see cref="PlayClock"/>.</summary>
sealed class PlayTimer(TimerCallback ring, object? state) : ITimer
{
    readonly Scene? maker = Scenes.Running;
    double due = double.PositiveInfinity, period;

    public bool IsDisposed { get; private set; }

    public bool Change(TimeSpan dueTime, TimeSpan period)
    {
        if (IsDisposed) return false;
        due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : Time.Now + dueTime.TotalSeconds;
        this.period = period <= TimeSpan.Zero ? double.PositiveInfinity : period.TotalSeconds;
        return true;
    }

    public void Check()
    {
        if (IsDisposed || Time.Now < due - Time.Tolerance) return;
        due = Math.Max(due + period, Time.Now);
        using var scope = Scenes.Within(maker);
        try { ring(state); }
        catch (Exception error) { Log.Exception(error); }
    }

    public void Dispose() => IsDisposed = true;

    public ValueTask DisposeAsync()
    {
        Dispose();
        return default;
    }
}
