using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;
using Quillmark.JigsawPuzzle.Graphics;

namespace Mobbi.FamilyCamping;

/// <summary>Cuts a picture into the pieces of a new jigsaw puzzle, and spreads them out.</summary>
/// <param name="side">Number of pieces along each side of the puzzle.</param>
sealed class PieceDealer(JigsawPuzzlesController room, Texture picture, int side)
{
    readonly JigsawPuzzle jigsawPuzzle =
        new(picture, new(side, side), room.outterMasks, room.innerMasks, JigsawGraphics.GraphicsSettings.SplitSprite);

    /// <summary>Creates the pieces, which move to random places. Returns their holders, each with one piece.</summary>
    public List<PieceHolder> Deal()
    {
        var targets = room.startPiecePoints.GetRange(0, side * side);
        GameRandom.Shuffle(targets);
        return [.. targets.Zip(new GridPoint(side, side).Cells()).Select(place => AddPiece(place.Second, place.First.Position))];
    }

    PieceHolder AddPiece(GridPoint cell, Vector3 target)
    {
        var start = room.originPoint.Position;
        var holder = room.holderTemplate.Object.Copy(room.container, start, isActive: true).Require<PieceHolder>();
        var piece = room.pieceTemplate.Object.Copy(holder.Transform, start, isActive: true).Require<Piece>();
        piece.Object.Name = $"piece_{cell.X}_{cell.Y}";
        piece.Holder = holder;
        piece.SetCell(jigsawPuzzle, cell, side * room.ppuMultiplier);
        holder.Transform.MoveTo(target, seconds: .5f).WithEase(Ease.OutSine);
        piece.Transform.RotateTo(new Vector3(0, 0, GameRandom.Range(-15, 15f)), seconds: .15f);
        return holder;
    }
}
