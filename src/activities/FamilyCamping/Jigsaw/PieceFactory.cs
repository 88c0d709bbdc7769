using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;
using Quillmark.JigsawPuzzle.Graphics;

namespace Mobbi.FamilyCamping;

/// <summary>Cuts a picture into jigsaw pieces and scatters them.</summary>
/// <param name="side">Number of pieces along each side of the puzzle.</param>
sealed class PieceFactory(JigsawPuzzlesController controller, Texture picture, int side)
{
    readonly JigsawPuzzle jigsawPuzzle =
        new(picture, new(side, side), controller.outterMasks, controller.innerMasks, JigsawGraphics.GraphicsSettings.SplitSprite);

    /// <summary>Creates the pieces and moves them to random positions. Returns their groups, each with one piece.</summary>
    public List<PieceHolder> CreatePieces()
    {
        var targets = controller.startPiecePoints.GetRange(0, side * side);
        GameRandom.Shuffle(targets);
        return [.. targets.Zip(new GridPoint(side, side).Cells()).Select(place => AddPiece(place.Second, place.First.Position))];
    }

    PieceHolder AddPiece(GridPoint cell, Vector3 target)
    {
        var start = controller.originPoint.Position;
        var holder = controller.holderTemplate.Object.Copy(controller.container, start, isActive: true).Require<PieceHolder>();
        var piece = controller.pieceTemplate.Object.Copy(holder.Transform, start, isActive: true).Require<Piece>();
        piece.Object.Name = $"piece_{cell.X}_{cell.Y}";
        piece.Holder = holder;
        piece.SetCell(jigsawPuzzle, cell, side * controller.ppuMultiplier);
        holder.Transform.MoveTo(target, seconds: .5f).WithEase(Ease.OutSine);
        piece.Transform.RotateTo(new Vector3(0, 0, GameRandom.Range(-15, 15f)), seconds: .15f);
        return holder;
    }
}
