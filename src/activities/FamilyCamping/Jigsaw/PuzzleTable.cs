namespace Mobbi.FamilyCamping;

/// <summary>Pieces of the current jigsaw puzzle, in groups of joined pieces.</summary>
sealed class PuzzleTable
{
    readonly List<PieceHolder> holders = [];
    PieceHolder? lastHolder;

    /// <summary>All groups of joined puzzle pieces.</summary>
    public IReadOnlyList<PieceHolder> Holders => holders;

    /// <summary>Group of pieces that the player has put down last, or null.</summary>
    public PieceHolder? LastHolder => lastHolder;

    /// <summary>Removes the completed puzzle.</summary>
    public void Clear()
    {
        holders.Clear();
        lastHolder.AliveOrNull()?.Object.Destroy();
        lastHolder = null;
    }

    /// <summary>Adds the pieces of a new puzzle.</summary>
    public void Add(IEnumerable<PieceHolder> pieces) => holders.AddRange(pieces);

    /// <summary>Stores the group of pieces that the player has put down last, which stays on top of the others.</summary>
    public void PutOnTop(PieceHolder holder)
    {
        lastHolder.AliveOrNull()?.ResetPiecesOrder();
        lastHolder = holder;
    }

    /// <summary>
    /// Adds the pieces of a static group to a group that the player has moved. Returns true if the puzzle is complete now.
    /// </summary>
    public bool MergeHolders(PieceHolder movingHolder, PieceHolder staticHolder)
    {
        movingHolder.Snap(staticHolder.GetAllPieces());
        holders.Remove(staticHolder);
        staticHolder.Object.Destroy();
        bool isComplete = holders.Count == 1;
        if (isComplete) lastHolder = movingHolder;
        return isComplete;
    }

    public void WobblePieces() => holders.ForEach(static holder => holder.WobblePieces());

    /// <summary>Moves all groups back into view, except the one that the player drags.</summary>
    public void ReturnIntoView()
    {
        foreach (var holder in holders)
            if (!holder.IsDragged) holder.ReturnIntoView();
    }
}
