namespace Mobbi.UnderTheSea;

/// <summary>Counts taps that follow each other quickly.</summary>
/// <param name="owner">Component that the player taps.</param>
/// <param name="maxPause">Time after the last tap at which the count starts again, in seconds.</param>
sealed class TapStreak(Component owner, float maxPause)
{
    Coroutine? reset;

    public int Count { get; private set; }

    public void Add()
    {
        Count++;
        owner.After(ref reset, maxPause, Reset);
    }

    public void Reset() => Count = 0;
}
