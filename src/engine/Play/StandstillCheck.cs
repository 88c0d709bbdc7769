namespace Toybox;

/// <summary>Watchdog that detects a stuck game: nothing moves although objects are touched, or there is nothing to touch.</summary>
sealed class StandstillCheck(FaultLog faults, double timeoutSeconds)
{
    // Number of touches without any effect after which the game counts as stuck.
    const int MinTouchesWithoutEffect = 10;

    double lastChangeTime;
    double lastTouchableTime;
    int touchesAtChange;
    int lastStateHash;

    /// <summary>Reports an error if the game has been stuck for longer than the timeout.</summary>
    /// <param name="stateHash">Hash of all object positions, which changes when any object moves.</param>
    /// <param name="touchCount">Total number of touches so far.</param>
    /// <param name="targetCount">Number of objects that can currently be touched.</param>
    public void Inspect(int stateHash, int touchCount, int targetCount)
    {
        double now = Time.UnscaledNow;
        bool hasChanged = stateHash != lastStateHash;
        if (hasChanged)
        {
            lastStateHash = stateHash;
            touchesAtChange = touchCount;
        }
        bool mayHaveNoEffectYet = touchCount < touchesAtChange + MinTouchesWithoutEffect;
        if (hasChanged || mayHaveNoEffectYet) lastChangeTime = now;
        if (targetCount > 0) lastTouchableTime = now;

        if (now - lastChangeTime > timeoutSeconds)
            faults.Add($"Play stands still: nothing has moved for {timeoutSeconds} seconds, whatever was touched");
        if (now - lastTouchableTime > timeoutSeconds)
            faults.Add($"Play stands still: there has been nothing to touch for {timeoutSeconds} seconds");
    }
}
