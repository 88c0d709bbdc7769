using Quillmark.JigsawPuzzle.Core;
using Quillmark.JigsawPuzzle.Graphics;

namespace Quillmark.JigsawPuzzle;

/// <summary>Jigsaw puzzle made from a picture, with randomly placed tabs and blanks. Entry point of the jigsaw library.</summary>
public sealed class JigsawPuzzle(Texture mainTexture, GridPoint boardSize, EdgeMask[] outterMasks, EdgeMask[] innerMasks,
    JigsawGraphics.GraphicsSettings settings)
{
    readonly JigsawGraphics graphics = new(mainTexture, boardSize, outterMasks, innerMasks, settings);

    /// <inheritdoc cref="JigsawCore.TryFit"/>
    public static bool TryFit(IJigsawBoard movedBoard, IJigsawBoard staticBoard, GridPoint offset, out IJigsawBoard? merged) =>
        JigsawCore.TryFit(movedBoard, staticBoard, offset, out merged);

    /// <inheritdoc cref="JigsawGraphics.SliceTexture"/>
    public void SliceTexture(MeshRenderer renderer, GridPoint coordinate, float pixelsPerUnit) =>
        graphics.SliceTexture(renderer, coordinate, pixelsPerUnit);

    /// <inheritdoc cref="JigsawGraphics.GetExtendedDirections"/>
    public IReadOnlyList<GridPoint> GetExtendedDirections(GridPoint coordinate) => graphics.GetExtendedDirections(coordinate);
}
