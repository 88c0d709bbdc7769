namespace Mobbi.FamilyCamping;

/// <summary>A group of joined pieces. Each piece begins in one of its own.</summary>
public sealed class PieceHolder : Component
{
    /// <summary>The middles of two pieces are in touch within so many cells, on both axes.</summary>
    const float TouchDistance = 1.4f;

    /// <summary>The middle of its lower left cell, which may be empty.</summary>
    public Vector2 Corner => GetAllPieces().Select(static piece => piece.Transform.Position.AsVector2()).Aggregate(Vector2.Min);

    static JigsawPuzzlesController Controller => JigsawPuzzlesController.Instance!;

    public List<Piece> GetAllPieces() => Object.GetAllBelow<Piece>();

    public void GrabPieces()
    {
        // It may still be flying to its spot.
        Tweening.Kill(Transform);
        GetAllPieces().ForEach(static piece => piece.BringToFront());
    }

    public void ReleasePieces()
    {
        Controller.RegisterLastHolder(this);
        GetAllPieces().ForEach(static piece => piece.ReleasePiece());
    }

    public void ResetPiecesOrder() => GetAllPieces().ForEach(static piece => piece.PutBehind());

    public void WobblePieces() => GetAllPieces().ForEach(static piece => piece.Wobble());

    public Vector2 GetCenter() =>
        Transform.Children.Aggregate(Vector2.Zero, static (sum, piece) => sum + piece.Position.AsVector2()) / Transform.Children.Count;

    /// <summary>Joins one of the groups in touch with it at most: the one that fits and is nearest to the piece under the finger.</summary>
    /// <returns>Whether one did.</returns>
    public bool TryConnect(Piece triggerPiece)
    {
        var own = GetAllPieces();
        var candidates = Controller.Holders.Where(holder => holder != this).SelectMany(static holder => holder.GetAllPieces())
            .Where(other => own.Exists(piece => IsInTouch(piece, other)))
            .OrderBy(other => Vector3.DistanceSquared(other.Transform.Position, triggerPiece.Transform.Position))
            .Select(static other => other.Holder).Distinct().ToList();
        foreach (var candidate in candidates)
            if (Controller.TryMatchPieces(this, candidate)) return true;
        return false;
    }

    /// <summary>Takes in pieces that stay where they lie, and lays its own exactly beside them.</summary>
    public void Snap(List<Piece> pieces)
    {
        var anchor = pieces[0];
        foreach (var piece in GetAllPieces())
            piece.Transform.Position = anchor.Transform.Position
                + new Vector3((piece.JigsawPiece.Coordinate - anchor.JigsawPiece.Coordinate).AsVector() * piece.Size, 0);
        foreach (var piece in pieces)
        {
            piece.Transform.Parent = Transform;
            piece.Holder = this;
        }
        GetAllPieces().ForEach(static piece => piece.Reset());
    }

    static bool IsInTouch(Piece piece, Piece other)
    {
        var apart = Vector3.Abs(piece.Transform.Position - other.Transform.Position);
        return MathF.Max(apart.X, apart.Y) <= TouchDistance * piece.Size;
    }
}
