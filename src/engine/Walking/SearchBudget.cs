namespace Toybox;

/// <summary>Limits the number of cells that all path searches together visit in a frame.</summary>
sealed class SearchBudget(int cellsPerFrame)
{
    int remainingCells;

    public bool IsSpent => remainingCells <= 0;

    /// <summary>Called at the start of each frame.</summary>
    public void Renew() => remainingCells = cellsPerFrame;

    /// <summary>Spends the budget for a cell. Returns false if there is none left.</summary>
    public bool TrySpend()
    {
        if (IsSpent) return false;
        remainingCells--;
        return true;
    }
}
