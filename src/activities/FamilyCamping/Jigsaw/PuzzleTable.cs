namespace Mobbi.FamilyCamping;

/// <summary>All pieces of the current jigsaw puzzle, in groups of joined pieces. Each piece starts in a group of its own.</summary>
sealed class PuzzleTable
{
    readonly List<PieceHolder> holders = [];
    PieceHolder? lastHolder;

    /// <summary>All groups of joined puzzle pieces.</summary>
    public IReadOnlyList<PieceHolder> Holders => holders;

    /// <summary>Group of pieces that the player put down last, or null.</summary>
    public PieceHolder? LastHolder => lastHolder;

    /// <summary>Removes all pieces of the completed puzzle.</summary>
    public void Clear()
    {
        holders.Clear();
        lastHolder.AliveOrNull()?.Object.Destroy();
        lastHolder = null;
    }

    /// <summary>Adds the pieces of a new puzzle, each in a group of its own.</summary>
    public void Add(IEnumerable<PieceHolder> pieces) => holders.AddRange(pieces);

    /// <summary>Stores the group of pieces that the player has just put down, and puts the previous one behind it.</summary>
    public void PutOnTop(PieceHolder holder)
    {
        lastHolder.AliveOrNull()?.ResetPiecesOrder();
        lastHolder = holder;
    }

    /// <summary>
    /// Merges a static group of pieces into the group that the player has just moved. Returns whether the puzzle is now complete.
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

    /// <summary>Moves all groups of pieces back into view, except the one being dragged.</summary>
    public void ReturnIntoView()
    {
        foreach (var holder in holders)
            if (!holder.IsDragged) holder.ReturnIntoView();
    }
}
