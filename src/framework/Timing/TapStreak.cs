namespace Mobbi;

/// <summary>Counts successive quick taps, for example to detect a triple tap.</summary>
/// <param name="owner">Component that the player taps.</param>
/// <param name="maxPause">Maximum time between two taps, in seconds. After a longer pause, the count restarts.</param>
public sealed class TapStreak(Component owner, float maxPause)
{
    Coroutine? reset;

    /// <summary>Number of successive taps. 0 after a pause.</summary>
    public int Count { get; private set; }

    /// <summary>Counts a tap.</summary>
    public void CountTap()
    {
        Count++;
        owner.After(ref reset, maxPause, Reset);
    }

    /// <summary>Starts the count again. Must be called when the owner is disabled, because the pause is then no longer measured.</summary>
    public void Reset() => Count = 0;
}
