using R3;

namespace Mobbi;

/// <summary>Asks somebody to invite an idle child, again and again after each quiet period.</summary>
/// <param name="timeOutPeriod">In seconds.</param>
public class TimeOutManager(float timeOutPeriod = 8)
{
    readonly List<ITimeOutHandler> timeOutHandlers = [];
    IDisposable? timer;

    // When the period ends.
    double end;

    // Seconds that were left of it when the timer was stopped; none if a whole one is to come.
    float? left;

    /// <summary>In the order in which they came.</summary>
    protected IReadOnlyList<ITimeOutHandler> Handlers => timeOutHandlers;

    public void Register(ITimeOutHandler handler)
    {
        if (!timeOutHandlers.Contains(handler)) timeOutHandlers.Add(handler);
    }

    public void Unregister(ITimeOutHandler handler) => timeOutHandlers.Remove(handler);

    /// <summary>Starts, or starts again with a whole period.</summary>
    public void ResetTimer()
    {
        Stop();
        left = null;
        Resume();
    }

    public void Stop()
    {
        if (timer is null) return;
        left = MathF.Max((float)(end - Time.Now), 0);
        timer.Dispose();
        timer = null;
    }

    /// <summary>Starts again where it was stopped, with what was left of the period.</summary>
    public void Resume()
    {
        if (timer is not null) return;
        float wait = left ?? timeOutPeriod;
        end = Time.Now + wait;
        timer = Observable.Timer(wait.ToSeconds(), timeOutPeriod.ToSeconds()).Select(static (_, tick) => (long)tick).Subscribe(counter =>
        {
            end += timeOutPeriod;
            HandleTimeOut(counter);
        });
    }

    /// <summary>Somebody plays: a whole period is to come, unless the timer has been stopped.</summary>
    public void Postpone()
    {
        if (timer is not null) ResetTimer();
    }

    public void Clear()
    {
        Stop();
        timeOutHandlers.Clear();
    }

    /// <param name="counter">How many periods have passed before this one.</param>
    protected virtual void HandleTimeOut(long counter) => timeOutHandlers.RandomElement()?.HandleTimeOut();
}
