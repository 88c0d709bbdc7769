namespace Mobbi.MarketFair;

/// <summary>Vegetables of the current level, which the player rebuilds from their slices on the trailers of the tractor.</summary>
sealed class TrailerLoad(IReadOnlyList<Vegetable_STAT> vegetables)
{
    /// <summary>Slices of all vegetables.</summary>
    public IEnumerable<Bricks_STAT> Pieces => vegetables.SelectMany(static vegetable => vegetable.pieces);

    /// <summary>Whether all slices are on trailers, and none of them is moving.</summary>
    public bool IsComplete =>
        vegetables.Count > 0 && Pieces.All(static piece => piece.IsAttached && piece.IsTouchable && !piece.IsDragging);

    /// <summary>Whether each slice lies on the one that belongs below it.</summary>
    public bool IsCorrect => Pieces.All(static piece => piece.IsBaseBrick || piece.AttachPoint == piece.parentAttachPoint);

    /// <summary>Returns all attach points that accept a slice: on empty trailers, and on slices that are on a trailer.</summary>
    public List<AttachPoint> FindAttachPoints(Bricks_STAT piece, IEnumerable<AttachPoint> trailerPoints)
    {
        var loadedPieces = Pieces.Where(other => other.IsLoaded && !other.Transform.IsDescendantOf(piece.Transform) && other != piece);
        var points = trailerPoints.Concat(loadedPieces.Select(static other => other.topAttachPoint));
        return [.. points.Where(point => point.CanAttach(piece))];
    }

    /// <summary>
    /// Returns the attach point where a slice belongs: on any free trailer for the lowest slice, otherwise on the slice below. Returns null
    /// if it is not available.
    /// </summary>
    public static AttachPoint? FindCorrectAttachPoint(Bricks_STAT piece, IEnumerable<AttachPoint> trailerPoints)
    {
        if (piece.IsBaseBrick) return trailerPoints.FirstOrDefault(static bed => bed.IsAvailable);
        return piece.parentBrick!.IsLoaded && piece.parentAttachPoint!.IsAvailable ? piece.parentAttachPoint : null;
    }

    /// <summary>Reassembles a vegetable from its slices at its initial position, and hides it.</summary>
    public static void Reassemble(Vegetable_STAT vegetable)
    {
        vegetable.Object.IsActive = true;
        // Return the slices from top to bottom, because each slice must be detached before the one that carries it.
        foreach (var piece in Enumerable.Reverse(vegetable.pieces)) piece.AttachToParent();
        vegetable.SetInitialPosition();
        vegetable.Object.IsActive = false;
    }
}
