namespace Mobbi;

/// <summary>Counts taps that follow each other quickly.</summary>
/// <param name="owner">Component that the player taps.</param>
/// <param name="maxPause">Time after the last tap at which the count starts again, in seconds.</param>
public sealed class TapStreak(Component owner, float maxPause)
{
    Coroutine? reset;

    /// <summary>Number of successive taps. 0 after a pause.</summary>
    public int Count { get; private set; }

    /// <summary>Counts a tap.</summary>
    public void Add()
    {
        Count++;
        owner.After(ref reset, maxPause, Reset);
    }

    /// <summary>Starts the count again. Must be called when the owner is disabled, because the pause is then no longer measured.</summary>
    public void Reset() => Count = 0;
}
