namespace Quillmark.JigsawPuzzle.Core;

/// <summary>Decides whether two groups of pieces join.</summary>
public static class JigsawCore
{
    static readonly GridPoint[] directions = [GridPoint.Up, GridPoint.Down, GridPoint.Left, GridPoint.Right];

    public static JigsawBoard HandleFit(IJigsawBoard first, IJigsawBoard second) => new([.. first.AllPieces, .. second.AllPieces]);

    /// <summary>Whether a moved piece comes to lie beside its true neighbour, before one comes to lie on another piece.</summary>
    /// <param name="offset">From the lower left corner of the group that lies to that of the moved one.</param>
    public static bool TryFit(IJigsawBoard movedBoard, IJigsawBoard staticBoard, GridPoint offset, out IJigsawBoard? merged)
    {
        merged = null;
        foreach (var (local, piece) in movedBoard)
        {
            var cell = local + offset;
            if (staticBoard[cell] is not null) return false;
            if (!directions.Any(way => staticBoard[cell + way]?.IsFit(piece, way) == true)) continue;
            merged = HandleFit(movedBoard, staticBoard);
            return true;
        }
        return false;
    }
}
