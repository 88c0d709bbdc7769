namespace Quillmark.JigsawPuzzle.Core;

/// <summary>Checks whether two groups of puzzle pieces fit together, and merges them.</summary>
public static class JigsawCore
{
    static readonly GridPoint[] directions = [GridPoint.Up, GridPoint.Down, GridPoint.Left, GridPoint.Right];

    /// <summary>Merges two groups of puzzle pieces into one.</summary>
    public static JigsawBoard HandleFit(IJigsawBoard first, IJigsawBoard second) => new([.. first.AllPieces, .. second.AllPieces]);

    /// <summary>
    /// Merges two groups of puzzle pieces if a moved piece lies next to one of its neighbours in the finished picture. Returns false if
    /// none does, or if overlapping pieces are found first.
    /// </summary>
    /// <param name="offset">Offset from the lower left corner of the static group to that of the moved group, in cells.</param>
    /// <param name="merged">Merged group, or null if the groups do not fit.</param>
    public static bool TryFit(IJigsawBoard movedBoard, IJigsawBoard staticBoard, GridPoint offset, out IJigsawBoard? merged)
    {
        merged = null;
        foreach (var (local, piece) in movedBoard)
        {
            var cell = local + offset;
            if (staticBoard[cell] is not null) return false;
            bool fits = directions.Any(direction => staticBoard[cell + direction]?.IsFit(piece, direction) == true);
            if (!fits) continue;
            merged = HandleFit(movedBoard, staticBoard);
            return true;
        }
        return false;
    }
}
