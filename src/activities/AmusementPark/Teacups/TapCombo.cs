namespace Mobbi.AmusementPark;

/// <summary>Series of quick taps on a teacup. Each tap spins the cup further than the last, in the same direction.</summary>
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

    /// <summary>Whether there have been enough quick taps to make the rider dizzy.</summary>
    public bool MakesRiderDizzy => nextTurns >= MaxTurns;

    /// <summary>Adds a tap to the series. Returns how many turns to spin the cup, negative for the opposite direction.</summary>
    public int AddTap()
    {
        if (!isSpinning) spinDirection = GameRandom.Happens(.5f) ? -1 : 1;
        int turns = nextTurns;
        cup.After(ref reset, ComboTime, Reset);
        nextTurns = Math.Min(nextTurns + 1, MaxTurns);
        return turns * spinDirection;
    }

    /// <summary>Adds a long press to the series. Returns how many turns to spin the cup, negative for the opposite direction.</summary>
    public int AddLongPress()
    {
        nextTurns = LongPressTurns;
        reset?.Stop();
        return LongPressTurns * spinDirection;
    }

    /// <summary>Locks the spin direction until the series ends. Called when the cup begins to spin.</summary>
    public void KeepDirection() => isSpinning = true;

    /// <summary>Ends the series of taps.</summary>
    public void Reset()
    {
        isSpinning = false;
        nextTurns = 1;
    }
}
