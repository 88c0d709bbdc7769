using R3;

namespace Mobbi;

/// <summary>Idle timer. After each period without touches, a random handler prompts the player.</summary>
/// <param name="timeOutPeriod">Time without touches before each prompt, in seconds.</param>
public class TimeOutManager(float timeOutPeriod = TimeOutManager.DefaultPeriod)
{
    /// <summary>Default time without touches before each prompt, in seconds.</summary>
    public const float DefaultPeriod = 8;

    readonly List<ITimeOutHandler> timeOutHandlers = [];
    IDisposable? timer;

    // Time at which the idle timer prompts the player, in seconds of game time.
    double endTime;

    // Remaining time when the idle timer was stopped, in seconds. Null if the timer restarts with a full period.
    float? remainingTime;

    /// <summary>Handlers that can prompt the player, in order of registration.</summary>
    protected IReadOnlyList<ITimeOutHandler> Handlers => timeOutHandlers;

    public void Register(ITimeOutHandler handler)
    {
        if (!timeOutHandlers.Contains(handler)) timeOutHandlers.Add(handler);
    }

    public void Unregister(ITimeOutHandler handler) => timeOutHandlers.Remove(handler);

    /// <summary>Starts or restarts the idle timer with a full period.</summary>
    public void ResetTimer()
    {
        Stop();
        remainingTime = null;
        Resume();
    }

    public void Stop()
    {
        if (timer is null) return;
        remainingTime = MathF.Max((float)(endTime - Time.Now), 0);
        timer.Dispose();
        timer = null;
    }

    /// <summary>Resumes the idle timer with the time that remained when it was stopped.</summary>
    public void Resume()
    {
        if (timer is not null) return;
        float firstPeriod = remainingTime ?? timeOutPeriod;
        endTime = Time.Now + firstPeriod;
        timer = Observable.Timer(firstPeriod.ToSeconds(), timeOutPeriod.ToSeconds())
            .Select(static (_, tick) => (long)tick)
            .Subscribe(HandlePeriodEnd);
    }

    /// <summary>Restarts the idle timer with a full period if it is running. Called while the player touches an object.</summary>
    public void Postpone()
    {
        if (timer is not null) ResetTimer();
    }

    public void Clear()
    {
        Stop();
        timeOutHandlers.Clear();
    }

    void HandlePeriodEnd(long counter)
    {
        endTime += timeOutPeriod;
        HandleTimeOut(counter);
    }

    /// <summary>Prompts the player through a random handler. Called at the end of each period without touches.</summary>
    /// <param name="counter">Number of periods that have passed since the timer was started.</param>
    protected virtual void HandleTimeOut(long counter) => timeOutHandlers.RandomElement()?.HandleTimeOut();
}
