namespace Mobbi.AnimalNurturing;

/// <summary>
/// Timer for how long the pet has not been cared for. Care stops the timer and sets it to 0. A few seconds later, it starts again by
/// itself.
/// </summary>
sealed class NeglectTimer
{
    /// <summary>Interval at which the timer is switched on again, in seconds.</summary>
    const float RestartSeconds = 5;

    /// <summary>Time since the pet was last cared for, in seconds.</summary>
    float timer;

    /// <summary>Value of the timer in the previous frame, in seconds.</summary>
    float previousTimer;

    /// <summary>Time since the timer was last switched on automatically, in seconds.</summary>
    float repeatTimer;

    bool startTimer;

    /// <summary>Whether the timer is switched on again automatically.</summary>
    bool loopRepeatTimer;

    public bool IsRunning => startTimer;

    public void Start() => startTimer = true;

    public void Stop() => startTimer = false;

    /// <summary>Stops the timer, and sets it to 0.</summary>
    public void Reset()
    {
        timer = 0;
        repeatTimer = 0;
        startTimer = false;
    }

    /// <summary>Makes the timer start again by itself after each reset.</summary>
    public void EnableRestart() => loopRepeatTimer = true;

    /// <summary>Adds the duration of the current frame. Called once per frame while the timer is running.</summary>
    public void Advance()
    {
        previousTimer = timer;
        timer += Time.Delta;
    }

    /// <summary>Returns whether the timer has exceeded a number of seconds in the current frame.</summary>
    public bool HasJustPassed(float seconds) => previousTimer <= seconds && timer > seconds;

    /// <summary>Switches the timer on if this is due. Called once per frame.</summary>
    public void RestartIfDue()
    {
        if (!loopRepeatTimer) return;
        repeatTimer += Time.Delta;
        if (repeatTimer < RestartSeconds) return;
        repeatTimer = 0;
        Start();
    }
}
