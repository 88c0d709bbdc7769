using System.Globalization;

namespace Mobbi.FestiveFun;

/// <summary>Background textures for the sticker sheets: a gingerbread figure, a cake seen from above and a greeting card.</summary>
static class StickerBackgrounds
{
    public const int Width = 1230;
    public const int Height = 850;

    public const string Dough = "#c8823f";
    public const string Crust = "#a4622a";
    public const string Icing = "#fffaf0";
    public const string Shade = "#00000030";

    public static Texture Gingerbread { get; } = Draw(GingerbreadFigure.Create());

    public static Texture Cake { get; } = Draw(Move(Width / 2, 414, CakeOnPlate.Create()));

    public static Texture Card { get; } = Draw(WinterCard.Create());

    public static string CreateCircle(string colour, float radius, float x = 0, float y = 0) =>
        string.Create(CultureInfo.InvariantCulture, $"<circle cx='{x}' cy='{y}' r='{radius}' fill='{colour}'/>");

    /// <summary>Groups SVG elements and offsets them.</summary>
    public static string Move(int x, int y, params ReadOnlySpan<string> parts) =>
        $"<g transform='translate({x} {y})'>{string.Concat(parts)}</g>";

    static Texture Draw(string svg) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{svg}</svg>", Width, Height);
}
