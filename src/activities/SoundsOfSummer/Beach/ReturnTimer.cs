namespace Mobbi.SoundsOfSummer;

/// <summary>Timer that decides when a figure returns home after a stay somewhere.</summary>
sealed class ReturnTimer
{
    /// <summary>Game time at which the stay started, in seconds. Null while the timer is off.</summary>
    double? startTime;

    public void Start() => startTime = Time.Now;

    /// <summary>Makes the timer run out at once, so that the figure returns without delay.</summary>
    public void Expire() => startTime = double.NegativeInfinity;

    public void Cancel() => startTime = null;

    /// <summary>Stops the timer if the stay is over, and returns whether it was.</summary>
    /// <param name="duration">Duration of the stay, in seconds.</param>
    public bool TryEnd(float duration)
    {
        bool isOver = Time.Now - startTime >= duration;
        if (isOver) startTime = null;
        return isOver;
    }
}
