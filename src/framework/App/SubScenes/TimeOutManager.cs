using R3;

namespace Mobbi;

/// <summary>Asks somebody to invite an idle child, again and again after each quiet period.</summary>
/// <param name="timeOutPeriod">In seconds.</param>
public class TimeOutManager(float timeOutPeriod = 8)
{
    readonly List<ITimeOutHandler> timeOutHandlers = [];
    IDisposable? timer;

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
        timer = Observable.Interval(timeOutPeriod.ToSeconds()).Select(static (_, tick) => (long)tick).Subscribe(HandleTimeOut);
    }

    public void Stop()
    {
        timer?.Dispose();
        timer = null;
    }

    public void Clear()
    {
        Stop();
        timeOutHandlers.Clear();
    }

    /// <param name="counter">How many periods have passed before this one.</param>
    protected virtual void HandleTimeOut(long counter) => timeOutHandlers.RandomElement()?.HandleTimeOut();
}
