using SkiaSharp;

namespace Toybox;

/// <summary>Sprite sheet: a grid of images from one SVG document, rendered to a single texture.</summary>
/// <param name="svg">SVG markup of the whole sheet.</param>
public sealed class SpriteSheet(string svg, int columns, int rows) : ITextureSource
{
    /// <summary>Width of a cell in <see cref="Texture"/>, in pixels.</summary>
    const int TextureCellWidth = 128;

    readonly SpriteSheetPixels pixels = new(cellWidth => BitmapDrawing.DrawSvg(svg, columns * cellWidth, rows * cellWidth));

    public string Svg => svg;

    public int Columns => columns;

    public int Rows => rows;

    int ITextureSource.Version => 0;

    bool ITextureSource.IsTiled => true;

    bool ITextureSource.IsPointFiltered => false;

    /// <summary>Texture of the whole sheet, for renderers that do not support individual cells.</summary>
    public Texture Texture { get; } = Texture.FromSvg(svg, columns * TextureCellWidth, rows * TextureCellWidth);

    internal TextureArea GetCellArea(int cell)
    {
        int column = cell % columns;
        int row = cell / columns;
        return new(column / (float)columns, row / (float)rows, 1f / columns, 1f / rows);
    }

    /// <summary>
    /// Returns the index of the cell at the upper left corner of a texture area. Positions outside the sheet wrap around.
    /// </summary>
    internal int CellAt(TextureArea area)
    {
        int column = Wrap((area.Left * columns).Rounded(), columns);
        int row = Wrap((area.Top * rows).Rounded(), rows);
        return row * columns + column;
    }

    /// <summary>Starts rendering the sheet on a background thread, unless it has already been rendered at this size.</summary>
    /// <param name="cellWidth">Width of each cell, in pixels.</param>
    internal void StartDrawing(int cellWidth) => pixels.Start(cellWidth);

    /// <summary>Waits for the rendering that <see cref="StartDrawing"/> has started, if any. Used by threads that load a scene.</summary>
    internal void WaitUntilDrawn() => pixels.Wait();

    /// <inheritdoc cref="SpriteSheetPixels.ReleaseAll"/>
    internal static void ReleasePixels() => SpriteSheetPixels.ReleaseAll();

    bool ITextureSource.TryPrepare(int cellWidth) => pixels.TryPrepare(cellWidth);

    SKBitmap ITextureSource.TakeBitmap(int cellWidth) => pixels.Take(cellWidth);

    void ITextureSource.OnUploaded(SKBitmap bitmap) => bitmap.Dispose();

    static int Wrap(int index, int count)
    {
        int remainder = index % count;
        return remainder < 0 ? remainder + count : remainder;
    }
}
