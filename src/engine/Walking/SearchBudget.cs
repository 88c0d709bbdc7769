namespace Toybox;

/// <summary>Shared budget of all path searches: limits the number of grid cells visited per frame.</summary>
sealed class SearchBudget(int cellsPerFrame)
{
    int remainingCells;

    public bool IsSpent => remainingCells <= 0;

    /// <summary>Restores the full budget. Must be called at the start of each frame.</summary>
    public void Renew() => remainingCells = cellsPerFrame;

    /// <summary>Spends the budget for one cell. Returns false if it is used up.</summary>
    public bool TrySpend()
    {
        if (IsSpent) return false;
        remainingCells--;
        return true;
    }
}
