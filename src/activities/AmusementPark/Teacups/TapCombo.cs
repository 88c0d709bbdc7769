namespace Mobbi.AmusementPark;

/// <summary>Series of quick taps on a teacup. Each tap makes the cup turn further, in the same direction.</summary>
sealed class TapCombo(Component cup)
{
    // Maximum time between two taps that count as quick, in seconds.
    const float ComboTime = .75f;

    const int MaxTurns = 3;

    const int LongPressTurns = 2;

    Coroutine? reset;
    bool isSpinning;

    // Number of turns that the next tap causes.
    int nextTurns = 1;
    int spinDirection = 1;

    /// <summary>Whether the taps follow each other so quickly that the rider becomes dizzy.</summary>
    public bool MakesRiderDizzy => nextTurns >= MaxTurns;

    /// <summary>Adds a tap to the series. Returns the number of turns that it causes, negative for the opposite direction.</summary>
    public int AddTap()
    {
        if (!isSpinning) spinDirection = GameRandom.Happens(.5f) ? -1 : 1;
        int turns = nextTurns;
        cup.After(ref reset, ComboTime, Reset);
        nextTurns = Math.Min(nextTurns + 1, MaxTurns);
        return turns * spinDirection;
    }

    /// <summary>Adds a long press to the series. Returns the number of turns that it causes, negative for the opposite direction.</summary>
    public int AddLongPress()
    {
        nextTurns = LongPressTurns;
        reset?.Stop();
        return LongPressTurns * spinDirection;
    }

    /// <summary>Makes further taps keep the direction until the series ends. Called when the cup begins to spin.</summary>
    public void KeepDirection() => isSpinning = true;

    /// <summary>Ends the series.</summary>
    public void Reset()
    {
        isSpinning = false;
        nextTurns = 1;
    }
}
