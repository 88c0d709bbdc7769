namespace Mobbi.MarketFair;

/// <summary>Load of the trailers: the vegetables of the current level, which the player rebuilds from slices.</summary>
sealed class TrailerLoad(IReadOnlyList<Vegetable_STAT> vegetables)
{
    /// <summary>Slices of all vegetables.</summary>
    public IEnumerable<Bricks_STAT> Pieces => vegetables.SelectMany(static vegetable => vegetable.pieces);

    /// <summary>Whether all slices are on trailers, and the player is not dragging any.</summary>
    public bool IsComplete =>
        vegetables.Count > 0 && Pieces.All(static piece => piece.IsAttached && piece.IsTouchable && !piece.IsDragging);

    /// <summary>Whether all vegetables are rebuilt correctly, with each slice on top of the right one.</summary>
    public bool IsCorrect => Pieces.All(static piece => piece.IsBaseBrick || piece.AttachPoint == piece.parentAttachPoint);

    /// <summary>Returns all free attach points for a slice, on the trailers and on slices that are already loaded.</summary>
    public List<AttachPoint> FindAttachPoints(Bricks_STAT piece, IEnumerable<AttachPoint> trailerPoints)
    {
        var loadedPieces = Pieces.Where(other => other.IsLoaded && !other.Transform.IsDescendantOf(piece.Transform) && other != piece);
        var points = trailerPoints.Concat(loadedPieces.Select(static other => other.topAttachPoint));
        return [.. points.Where(point => point.CanAttach(piece))];
    }

    /// <summary>
    /// Returns the correct attach point for a slice, or null if it is not available. The bottom slice goes on any free trailer, and any
    /// other slice on the one below it.
    /// </summary>
    public static AttachPoint? FindCorrectAttachPoint(Bricks_STAT piece, IEnumerable<AttachPoint> trailerPoints)
    {
        if (piece.IsBaseBrick) return trailerPoints.FirstOrDefault(static bed => bed.IsAvailable);
        return piece.parentBrick!.IsLoaded && piece.parentAttachPoint!.IsAvailable ? piece.parentAttachPoint : null;
    }

    /// <summary>Reassembles a vegetable from its slices and hides it above the screen.</summary>
    public static void Reassemble(Vegetable_STAT vegetable)
    {
        vegetable.Object.IsActive = true;
        // Return the slices from top to bottom, because each slice must be detached before the one that carries it.
        foreach (var piece in Enumerable.Reverse(vegetable.pieces)) piece.AttachToParent();
        vegetable.SetInitialPosition();
        vegetable.Object.IsActive = false;
    }
}
