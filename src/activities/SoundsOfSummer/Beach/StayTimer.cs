namespace Mobbi.SoundsOfSummer;

/// <summary>Timer for the stay of a figure in a place, after which the figure leaves.</summary>
sealed class StayTimer
{
    /// <summary>Start of the stay, in seconds of game time. Null if the figure is not about to leave.</summary>
    double? stayStart;

    public void Start() => stayStart = Time.Now;

    /// <summary>Starts a stay that is already over, so that the figure leaves without a delay.</summary>
    public void StartExpired() => stayStart = double.NegativeInfinity;

    public void Cancel() => stayStart = null;

    /// <summary>Ends the stay if it has lasted long enough. Returns whether it has ended in this call.</summary>
    /// <param name="duration">Duration of the stay, in seconds.</param>
    public bool TryEnd(float duration)
    {
        bool isOver = Time.Now - stayStart >= duration;
        if (isOver) stayStart = null;
        return isOver;
    }
}
