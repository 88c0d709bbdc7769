using System.Text;
using static System.FormattableString;

namespace Mobbi.AnimalNurturing;

/// <summary>
/// Sprite sheets of the pets' printed faces, in the order of <see cref="Expression"/>. The eyes are large enough to read from a distance.
/// The noses are part of the 3D models.
/// </summary>
static class PetFaces
{
    /// <summary>Width and height of a face in the sprite sheets, in SVG units.</summary>
    const int CellSize = 100;

    const int Columns = 4;
    const int Rows = 2;

    public static SpriteSheet Open { get; } = new(CreateSheet(areEyesShut: false), Columns, Rows);

    /// <summary>Sprite sheet of the pets' faces with closed eyes, for blinking. Its cells match those of <see cref="Open"/>.</summary>
    public static SpriteSheet Shut { get; } = new(CreateSheet(areEyesShut: true), Columns, Rows);

    static string CreateSheet(bool areEyesShut)
    {
        const int Width = Columns * CellSize, Height = Rows * CellSize;
        var svg = new StringBuilder();
        svg.Append("<svg xmlns='http://www.w3.org/2000/svg' ");
        svg.Append(Invariant($"width='{Width}' height='{Height}' viewBox='0 0 {Width} {Height}'>"));
        foreach (var expression in Enum.GetValues<Expression>())
        {
            int x = (int)expression % Columns * CellSize;
            int y = (int)expression / Columns * CellSize;
            svg.Append(Invariant($"<svg x='{x}' y='{y}' width='{CellSize}' height='{CellSize}'>"));
            svg.Append(PetFace.Get(expression).ToSvg(areEyesShut));
            svg.Append("</svg>");
        }
        return svg.Append("</svg>").ToString();
    }
}
