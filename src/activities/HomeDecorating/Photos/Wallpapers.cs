using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.HomeDecorating;

/// <summary>Wallpaper textures for the three photo walls, in pale colours that make the photos stand out.</summary>
static class Wallpapers
{
    /// <summary>Width of a wallpaper, in canvas units. Wide enough to fill the widest supported screen.</summary>
    public const int Width = 3600;

    /// <summary>Height of a wallpaper, in canvas units.</summary>
    public const int Height = 1536;

    /// <summary>Width and height of a framed photo, in canvas units.</summary>
    public const int PhotoSize = 352;

    // Distance between two repetitions of a wallpaper's motif, in canvas units.
    const int MotifSpacing = 180;

    /// <summary>
    /// Positions where photos can hang, in canvas units, each drawn as a nail above a pale patch. A photo tapped in the tray goes to the
    /// central one. Arrow buttons never cover a nail, even on a 4:3 screen.
    /// </summary>
    static readonly (int X, int Y)[] photoHooks = [(1230, 325), (1230, 745), (1800, (Height - PhotoSize) / 2), (2370, 325), (2370, 745)];

    public static Texture Leaves { get; } = Create(new("#f3cf93", Panelling: "#e6b673", Stripes: "#efc685"), static (x, y) =>
    {
        const string Colour = "#e6b673";
        string stem = $"M{x} {y + 40} q4 -44 0 -84";
        string leftLeaf = $"M{x} {y + 16} q-34 -4 -38 -34 q36 0 38 34";
        string rightLeaf = $"M{x} {y - 12} q34 -4 38 -34 q-36 0 -38 34";
        return FilledPath($"{stem} {leftLeaf} {rightLeaf}", Colour, $"stroke='{Colour}' stroke-width='6' stroke-linecap='round'");
    });

    public static Texture Dots { get; } = Create(new("#f2b7a4", Panelling: "#e29d8a"), static (x, y) =>
    {
        const int Offset = MotifSpacing / 2;
        return Circle(x, y, radius: 26, "#f7c9b9") + Circle(x + Offset, y + Offset, radius: 11, "#eba793");
    });

    public static Texture Flowers { get; } = Create(new("#c9d9a8", Panelling: "#a9bf84", Stripes: "#c1d39d"), static (x, y) =>
    {
        const int PetalDistance = 19;
        var petals = Angle.Directions(5).Select(direction => direction * PetalDistance)
            .Select(offset => Circle(x + (int)offset.X, y + (int)offset.Y, radius: 14, "#dfe9c6"));
        return string.Concat(petals) + Circle(x, y, radius: 11, "#f0c96c");
    });

    /// <summary>Creates a wallpaper texture with wood panelling along the bottom and nails for the photos.</summary>
    /// <param name="drawMotif">Returns the SVG of the wallpaper motif at the given x and y. Called for each repetition, with every second
    /// row offset.</param>
    static Texture Create(WallpaperColours colours, Func<int, int, string> drawMotif) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>
        {Rectangle(0, 0, Width, Height, cornerRadius: 0, colours.Paper)}
        {(colours.Stripes is { } stripeColour ? DrawStripes(stripeColour) : "")}
        {DrawMotifs(drawMotif)}
        {DrawPanelling(colours.Panelling)}
        {string.Concat(photoHooks.Select(DrawHook))}
        </svg>
        """, Width / 2, Height / 2);

    static string DrawStripes(string colour)
    {
        const int StripeWidth = MotifSpacing / 2;
        return string.Concat(Enumerable.Range(0, Width / MotifSpacing)
            .Select(i => Rectangle(i * MotifSpacing + StripeWidth / 2, 0, StripeWidth, Height, cornerRadius: 0, colour)));
    }

    static string DrawMotifs(Func<int, int, string> drawMotif)
    {
        var motifs = from row in Enumerable.Range(0, 1 + Height / MotifSpacing)
            let indent = row % 2 == 0 ? 0 : MotifSpacing / 2
            from column in Enumerable.Range(0, 1 + Width / MotifSpacing)
            select drawMotif(indent + column * MotifSpacing, row * MotifSpacing + 20);
        return string.Concat(motifs);
    }

    /// <summary>Returns the SVG of the wood panelling below the photos: a board with a white rail on top and a row of panels.</summary>
    static string DrawPanelling(string colour)
    {
        const string RailColour = "#fff6e4";
        const string ShadowColour = "#00000020";
        const int PanelSpacing = 300;
        string board = Rectangle(0, 1130, Width, 500, cornerRadius: 0, colour);
        string rail = Rectangle(0, 1118, Width, 34, cornerRadius: 0, RailColour);
        string shadow = Rectangle(0, 1152, Width, 10, cornerRadius: 0, ShadowColour);
        var panels = Enumerable.Range(0, 1 + Width / PanelSpacing).Select(static i => Rectangle(PanelSpacing * i + 24, 1200, 252, 420,
            cornerRadius: 16, colour: "none", $"stroke='{RailColour}' stroke-opacity='.35' stroke-width='12'"));
        return board + rail + shadow + string.Concat(panels);
    }

    /// <summary>Returns the SVG of a nail and the pale patch below it, where a photo can hang.</summary>
    static string DrawHook((int X, int Y) hook)
    {
        string patch = Rectangle(hook.X - PhotoSize / 2, hook.Y, PhotoSize, PhotoSize, cornerRadius: 14, "#fff", "fill-opacity='.3'");
        return patch + Circle(hook.X, hook.Y - 30, radius: 11, "#a9825a");
    }

    /// <summary>Wallpaper colours, as hexadecimal SVG colours such as <c>"#f3cf93"</c>.</summary>
    /// <param name="Stripes">Colour of the vertical stripes, or null for no stripes.</param>
    sealed record WallpaperColours(string Paper, string Panelling, string? Stripes = null);
}
