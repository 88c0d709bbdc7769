using Quillmark.JigsawPuzzle.Core;

namespace Mobbi.FamilyCamping;

/// <summary>Group of joined puzzle pieces, which initially contains a single piece.</summary>
public sealed class PieceHolder : Component
{
    /// <summary>Maximum distance along each axis between the centres of two touching puzzle pieces, in cells.</summary>
    const float TouchDistance = 1.4f;

    /// <summary>Centre of the lower left cell in the group's bounding box. The cell may be empty.</summary>
    public Vector2 Corner => GetAllPieces().Select(static piece => piece.Transform.Position.AsVector2()).Aggregate(Vector2.Min);

    /// <summary>Width and height of each piece, in units.</summary>
    public float PieceSize => GetAllPieces()[0].Size;

    public bool IsDragged => GetAllPieces().Exists(static piece => piece.IsMoving);

    static JigsawPuzzlesController Controller => JigsawPuzzlesController.Instance!;

    public List<Piece> GetAllPieces() => Object.GetAllInChildren<Piece>();

    /// <summary>Returns a new logical board with the pieces of this group.</summary>
    public JigsawBoard CreateBoard() => new([.. GetAllPieces().Select(static piece => piece.JigsawPiece)]);

    public void GrabPieces()
    {
        // The group may still be moving to its start position.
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

    /// <summary>Joins this group to the closest touching group that fits. Returns whether there was one.</summary>
    /// <param name="triggerPiece">Dragged piece, from which distances are measured.</param>
    public bool TryConnect(Piece triggerPiece)
    {
        var ownPieces = GetAllPieces();
        var otherPieces = Controller.Holders.Where(holder => holder != this).SelectMany(static holder => holder.GetAllPieces());
        var touchingPieces = otherPieces.Where(other => ownPieces.Exists(piece => IsInTouch(piece, other)));
        var candidates = touchingPieces
            .OrderBy(other => Vector3.DistanceSquared(other.Transform.Position, triggerPiece.Transform.Position))
            .Select(static other => other.Holder).Distinct().ToList();
        foreach (var candidate in candidates)
            if (Controller.TryMatchPieces(this, candidate)) return true;
        return false;
    }

    /// <summary>Adds puzzle pieces to this group. The added pieces stay in place, and the existing ones are aligned with them.</summary>
    public void Snap(List<Piece> pieces)
    {
        var anchor = pieces[0];
        foreach (var piece in GetAllPieces())
        {
            var cellOffset = (piece.JigsawPiece.Coordinate - anchor.JigsawPiece.Coordinate).AsVector();
            piece.Transform.Position = anchor.Transform.Position + new Vector3(cellOffset * piece.Size, 0);
        }
        foreach (var piece in pieces)
        {
            piece.Transform.Parent = Transform;
            piece.Holder = this;
        }
        GetAllPieces().ForEach(static piece => piece.Reset());
    }

    /// <summary>
    /// Moves the group back into view if it is partly off-screen or covered by a button, where the player could not drag it.
    /// </summary>
    public void ReturnIntoView()
    {
        var pieces = GetAllPieces();
        var halfSize = new Vector3(pieces[0].Size, pieces[0].Size, 0) / 2;
        var positions = pieces.ConvertAll(static piece => piece.Transform.Position);
        Vector3 min = positions.Aggregate(Vector3.Min) - halfSize;
        Vector3 max = positions.Aggregate(Vector3.Max) + halfSize;
        var (left, right) = Camera.GetCameraOf(this).GetEdgesBesideButtons(min);
        var heightRange = pieces[0].heightRange;
        float offsetX = GetOffsetIntoRange(min.X, max.X, left, right);
        float offsetY = GetOffsetIntoRange(min.Y, max.Y, heightRange.X, heightRange.Y);
        Vector3 offset = new(offsetX, offsetY, 0);
        if (offset != default) Transform.MoveTo(Transform.Position + offset, seconds: .2f).WithEase(Ease.OutSine);
    }

    static float GetOffsetIntoRange(float min, float max, float lowerLimit, float upperLimit) =>
        MathF.Max(lowerLimit - min, 0) + MathF.Min(upperLimit - max, 0);

    static bool IsInTouch(Piece piece, Piece other)
    {
        var distance = Vector3.Abs(piece.Transform.Position - other.Transform.Position);
        return MathF.Max(distance.X, distance.Y) <= TouchDistance * piece.Size;
    }
}
