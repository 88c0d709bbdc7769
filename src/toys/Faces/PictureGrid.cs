using System.Text;

namespace Toybox.Toys.Faces;

/// <summary>Creates sprite sheets with one sprite per enum value. The values are the sprite indices.</summary>
static class PictureGrid
{
    public const int Columns = 4;

    // Width and height of each cell, in SVG units.
    const int CellSize = 100;

    /// <summary>Creates a sprite sheet with a picture for each value of an enum. The values must count up from 0.</summary>
    /// <param name="draw">Returns the SVG elements of a picture, with a view box of 100 by 100.</param>
    public static SpriteSheet Create<T>(Func<T, string> draw) where T : struct, Enum
    {
        T[] values = Enum.GetValues<T>();
        int rows = (values.Length + Columns - 1) / Columns;
        int width = Columns * CellSize;
        int height = rows * CellSize;
        string header = $"<svg xmlns='http://www.w3.org/2000/svg' width='{width}' height='{height}' viewBox='0 0 {width} {height}'>\n";
        var svg = new StringBuilder(header);
        foreach (var (i, value) in values.Index())
        {
            int x = i % Columns * CellSize;
            int y = i / Columns * CellSize;
            svg.Append($"<svg id='{value}' x='{x}' y='{y}' width='{CellSize}' height='{CellSize}'>").Append(draw(value)).Append("</svg>\n");
        }
        return new(svg.Append("</svg>\n").ToString(), Columns, rows);
    }
}
