namespace Toybox;

/// <summary>Timer in game time, created by <see cref="GameTimeProvider"/>.</summary>
sealed class GameTimer(TimerCallback callback, object? state) : ITimer
{
    readonly Scene? creatorScene = SceneScope.Current;
    double due = double.PositiveInfinity;
    double period;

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
        using var scope = Scenes.Within(creatorScene);
        try { callback(state); }
        catch (Exception error) { Log.Exception(error); }
    }

    public void Dispose() => IsDisposed = true;

    public ValueTask DisposeAsync()
    {
        Dispose();
        return default;
    }
}
