using Quillmark.JigsawPuzzle.Core;
using Quillmark.JigsawPuzzle.Graphics;

namespace Quillmark.JigsawPuzzle;

/// <summary>A picture cut into pieces: all that a game needs of the library. Each one has its tabs in other places.</summary>
public sealed class JigsawPuzzle(Picture mainTexture, GridPoint boardSize, EdgeMask[] outterMasks, EdgeMask[] innerMasks,
    JigsawGraphics.GraphicsSettings settings)
{
    readonly JigsawCore core = new([.. boardSize.Cells().Select(static cell => new Core.JigsawPiece { Coordinate = cell })]);
    readonly JigsawGraphics graphics = new(mainTexture, boardSize, outterMasks, innerMasks, settings);

    public void SliceTexture(MeshRenderer renderer, GridPoint coordinate, float pixelsPerUnit) =>
        graphics.SliceTexture(renderer, coordinate, pixelsPerUnit);

    public void SetColor(MeshRenderer renderer, Tint color) => graphics.SetColor(renderer, color);

    /// <inheritdoc cref="JigsawGraphics.GetExtendedDirections"/>
    public IReadOnlyList<GridPoint>? GetExtendedDirections() => graphics.GetExtendedDirections();

    /// <inheritdoc cref="JigsawCore.TryFit"/>
    public bool TryFit(IJigsawBoard movedBoard, IJigsawBoard staticBoard, GridPoint offset, out IJigsawBoard? merged) =>
        core.TryFit(movedBoard, staticBoard, offset, out merged);
}
