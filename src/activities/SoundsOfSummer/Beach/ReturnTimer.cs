namespace Mobbi.SoundsOfSummer;

/// <summary>Timer for the stay of a figure in a place, after which the figure leaves.</summary>
sealed class ReturnTimer
{
    /// <summary>Start of the stay, in seconds of game time. Null if the figure is not about to leave.</summary>
    double? startTime;

    public void Start() => startTime = Time.Now;

    /// <summary>Starts a stay that is already over, so that the figure leaves without a delay.</summary>
    public void Expire() => startTime = double.NegativeInfinity;

    public void Cancel() => startTime = null;

    /// <summary>Ends the stay if it has lasted long enough. Returns whether it has ended in this call.</summary>
    /// <param name="duration">Duration of the stay, in seconds.</param>
    public bool TryEnd(float duration)
    {
        bool isOver = Time.Now - startTime >= duration;
        if (isOver) startTime = null;
        return isOver;
    }
}
