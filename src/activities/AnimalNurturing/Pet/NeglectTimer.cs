namespace Mobbi.AnimalNurturing;

/// <summary>
/// Timer that measures how long the pet has been neglected. Care for the pet resets it, and it restarts automatically a few seconds later.
/// </summary>
sealed class NeglectTimer
{
    /// <summary>Interval between automatic restarts of the timer, in seconds.</summary>
    const float RestartSeconds = 5;

    /// <summary>Time since the pet was last cared for, in seconds.</summary>
    float timer;

    /// <summary>Value of the timer in the previous frame, in seconds.</summary>
    float previousTimer;

    /// <summary>Time since the last reset or automatic restart, in seconds.</summary>
    float repeatTimer;

    bool startTimer;

    /// <summary>Whether the timer restarts automatically.</summary>
    bool loopRepeatTimer;

    public bool IsRunning => startTimer;

    public void Start() => startTimer = true;

    public void Stop() => startTimer = false;

    /// <summary>Stops the timer, and resets it to 0.</summary>
    public void Reset()
    {
        timer = 0;
        repeatTimer = 0;
        startTimer = false;
    }

    /// <summary>Makes the timer restart automatically a few seconds after each reset.</summary>
    public void EnableRestart() => loopRepeatTimer = true;

    /// <summary>Advances the timer by the frame time. Called once per frame while the timer is running.</summary>
    public void Advance()
    {
        previousTimer = timer;
        timer += Time.Delta;
    }

    /// <summary>Returns whether the timer passed the given number of seconds in the current frame.</summary>
    public bool HasJustPassed(float seconds) => previousTimer <= seconds && timer > seconds;

    /// <summary>Restarts the timer if an automatic restart is due. Called once per frame.</summary>
    public void RestartIfDue()
    {
        if (!loopRepeatTimer) return;
        repeatTimer += Time.Delta;
        if (repeatTimer < RestartSeconds) return;
        repeatTimer = 0;
        Start();
    }
}
