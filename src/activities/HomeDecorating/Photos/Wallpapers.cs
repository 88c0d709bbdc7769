namespace Mobbi.HomeDecorating;

/// <summary>Textures of the wallpapers for the three photo walls. Their colours are pale, so that the photos stand out.</summary>
static class Wallpapers
{
    /// <summary>Width of a wallpaper, in canvas units. It fills the widest screen.</summary>
    public const int Width = 3600;

    /// <summary>Height of a wallpaper, in canvas units.</summary>
    public const int Height = 1536;

    /// <summary>Size of a photo, in canvas units.</summary>
    public const int PhotoSize = 352;

    // Distance between two repetitions of a wallpaper's motif, in canvas units.
    const int MotifSpacing = 180;

    /// <summary>
    /// Positions of the nails for photos, in canvas units. Each nail is above a pale patch that shows where a photo can hang. A photo that
    /// is tapped in the menu moves to the nail at the centre. No nail is behind an arrow button, even on a 4:3 screen.
    /// </summary>
    static readonly (int X, int Y)[] photoHooks = [(1230, 325), (1230, 745), (1800, (Height - PhotoSize) / 2), (2370, 325), (2370, 745)];

    public static Texture Leaves { get; } = CreateWallpaper(
        paperColour: "#f3cf93", stripes: CreateStripesSvg("#efc685"), panellingColour: "#e6b673", createMotif: static (x, y) =>
    {
        string stem = $"M{x} {y + 40} q4 -44 0 -84";
        string leftLeaf = $"M{x} {y + 16} q-34 -4 -38 -34 q36 0 38 34";
        string rightLeaf = $"M{x} {y - 12} q34 -4 38 -34 q-36 0 -38 34";
        return $"<path d='{stem} {leftLeaf} {rightLeaf}' fill='#e6b673' stroke='#e6b673' stroke-width='6' stroke-linecap='round'/>";
    });

    public static Texture Dots { get; } = CreateWallpaper(
        paperColour: "#f2b7a4", stripes: "", panellingColour: "#e29d8a", createMotif: static (x, y) =>
        $"<circle cx='{x}' cy='{y}' r='26' fill='#f7c9b9'/>"
        + $"<circle cx='{x + MotifSpacing / 2}' cy='{y + MotifSpacing / 2}' r='11' fill='#eba793'/>");

    public static Texture Flowers { get; } = CreateWallpaper(
        paperColour: "#c9d9a8", stripes: CreateStripesSvg("#c1d39d"), panellingColour: "#a9bf84", createMotif: static (x, y) =>
    {
        var petals = Enumerable.Range(0, 5).Select(static i => Angle.Direction(72 * i) * 19)
            .Select(direction => $"<circle cx='{x + (int)direction.X}' cy='{y + (int)direction.Y}' r='14' fill='#dfe9c6'/>");
        return string.Concat(petals) + $"<circle cx='{x}' cy='{y}' r='11' fill='#f0c96c'/>";
    });

    /// <summary>Creates a wallpaper with wood panelling in the lower part, and the nails for the photos.</summary>
    /// <param name="createMotif">Returns the motif at a position as SVG. It is repeated in rows, and every second row is offset.</param>
    static Texture CreateWallpaper(string paperColour, string stripes, string panellingColour, Func<int, int, string> createMotif)
    {
        var motifs = from row in Enumerable.Range(0, 1 + Height / MotifSpacing)
            from column in Enumerable.Range(0, 1 + Width / MotifSpacing)
            select createMotif(column * MotifSpacing + row % 2 * MotifSpacing / 2, row * MotifSpacing + 20);
        return Texture.FromSvg($"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>
            <rect width='{Width}' height='{Height}' fill='{paperColour}'/>{stripes}
            {string.Concat(motifs)}
            {CreatePanellingSvg(panellingColour)}
            {string.Concat(photoHooks.Select(CreateHookSvg))}
            </svg>
            """, Width / 2, Height / 2);
    }

    /// <summary>Creates the SVG of the wood panelling below the photos: a board with a white rail on top, and a row of panels.</summary>
    static string CreatePanellingSvg(string colour)
    {
        const int PanelSpacing = 300;
        var panels = Enumerable.Range(0, 1 + Width / PanelSpacing).Select(static i =>
            $"<rect x='{PanelSpacing * i + 24}' y='1200' width='252' height='420' rx='16' fill='none' "
            + "stroke='#fff6e4' stroke-opacity='.35' stroke-width='12'/>");
        return $"""
            <rect y='1130' width='{Width}' height='500' fill='{colour}'/>
            <rect y='1118' width='{Width}' height='34' fill='#fff6e4'/>
            <rect y='1152' width='{Width}' height='10' fill='#00000020'/>
            {string.Concat(panels)}
            """;
    }

    /// <summary>Creates the SVG of a nail for a photo, with the pale patch below it.</summary>
    static string CreateHookSvg((int X, int Y) hook) => $"""
        <rect x='{hook.X - PhotoSize / 2}' y='{hook.Y}' width='{PhotoSize}' height='{PhotoSize}' rx='14' fill='#fff' fill-opacity='.3'/>
        <circle cx='{hook.X}' cy='{hook.Y - 30}' r='11' fill='#a9825a'/>
        """;

    static string CreateStripesSvg(string colour) => string.Concat(Enumerable.Range(0, Width / MotifSpacing)
        .Select(i => $"<rect x='{i * MotifSpacing + MotifSpacing / 4}' width='{MotifSpacing / 2}' height='{Height}' fill='{colour}'/>"));
}
