namespace Mobbi;

/// <summary>Counts quick successive taps, for example to detect a triple tap.</summary>
/// <param name="owner">Component that the player taps.</param>
/// <param name="maxPause">Maximum time between two taps, in seconds. After a longer pause, the count starts again.</param>
public sealed class TapStreak(Component owner, float maxPause)
{
    Coroutine? reset;

    /// <summary>Number of quick taps so far. Returns to 0 after a pause.</summary>
    public int Count { get; private set; }

    /// <summary>Adds a tap to the count. Call this each time the owner is tapped.</summary>
    public void CountTap()
    {
        Count++;
        owner.After(ref reset, maxPause, Reset);
    }

    /// <summary>Resets the tap count. Call this when the owner is disabled, because pauses are then no longer detected.</summary>
    public void Reset() => Count = 0;
}
