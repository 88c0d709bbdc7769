using System.Globalization;

namespace Mobbi.FestiveFun;

/// <summary>
/// Textures of the sheets that the player decorates with stickers: a gingerbread figure, a cake seen from above, and a greeting card.
/// </summary>
static class StickerBackgrounds
{
    public const int Width = 1230;
    public const int Height = 850;

    const string Dough = "#c8823f";
    const string Crust = "#a4622a";
    const string DoughHighlight = "#d79a58";
    const string Icing = "#fffaf0";
    const string Shade = "#00000030";

    public static Texture Gingerbread { get; } = Draw(
        Move(8, 14, CreateFigure(Shade, expansion: 12)),
        CreateFigure(Crust, expansion: 12),
        CreateFigure(Dough, expansion: 0),
        CreateFigure(DoughHighlight, expansion: -26),
        CreateFigureIcing());

    public static Texture Cake { get; } = Draw(Move(Width / 2, 414, CreatePlate(), CreateCake(), CreateCream()));

    public static Texture Card { get; } = Draw(CreateBlankCard(), CreateWinterLandscape(), CreateStitchedBorder());

    static Texture Draw(params ReadOnlySpan<string> parts) => Texture.FromSvg(
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{string.Concat(parts)}</svg>", Width, Height);

    /// <summary>Creates the silhouette of the gingerbread figure.</summary>
    /// <param name="expansion">Distance by which the outline is expanded on all sides, in pixels.</param>
    static string CreateFigure(string colour, int expansion) => $"""
        <g fill='{colour}' stroke='{colour}' stroke-linecap='round' stroke-linejoin='round'>
        <ellipse cx='615' cy='214' rx='{222 + expansion}' ry='{190 + expansion}' stroke='none'/>
        <path d='M270 470 Q440 500 615 500 T960 470' fill='none' stroke-width='{150 + 2 * expansion}'/>
        <path d='M550 540 L470 752 M680 540 L760 752' fill='none' stroke-width='{152 + 2 * expansion}'/>
        <path d='M535 440 H695 L715 640 H515Z' stroke-width='{100 + 2 * expansion}'/>
        </g>
        """;

    static string CreateFigureIcing()
    {
        const string Sleeve = "<path d='M290 412 q22 16 0 31 q-22 16 0 31 q22 16 0 31 q-22 14 0 28'/>";
        const string TrouserLeg = "<path d='M414 716 q10 30 36 18 q10 30 36 20 q12 28 36 18'/>";
        const string Collar = "<path d='M478 410 q28 34 55 8 q27 34 55 6 q27 32 55 0 q28 30 55 -4 q24 22 50 -12'/>";
        return $"""
            <g fill='none' stroke='{Icing}' stroke-width='15' stroke-linecap='round' stroke-linejoin='round'>
            {Sleeve}{TrouserLeg}<g transform='translate({Width}) scale(-1 1)'>{Sleeve}{TrouserLeg}</g>{Collar}
            </g>
            """;
    }

    static string CreatePlate() =>
        $"<ellipse cx='8' cy='26' rx='404' ry='400' fill='{Shade}'/>"
        + CreateCircle("#e9f0f2", 402, y: 11) + CreateCircle("#cfdde2", 384, y: 11);

    static string CreateCake() =>
        CreateCircle(Crust, 350, y: 11) + CreateCircle(Dough, 344, y: 7) + CreateCircle("#f6dfc0", 322, y: 5) + CreateCircle(Icing, 318);

    // Creates the ring of cream puffs with cherries on the edge of the cake, and the ring of dots inside it.
    static string CreateCream() =>
        CreateRing("#f3d3c4", 30, y: 5) + CreateRing("#fff4ea", 27) + CreateRing("#d4524a", 9, y: -2)
        + "<circle r='262' fill='none' stroke='#f4dcc6' stroke-width='8' stroke-dasharray='2 22' stroke-linecap='round'/>";

    // Creates a ring of small circles around the origin, all of which are moved by the same distance down.
    static string CreateRing(string colour, float radius, float y = 0)
    {
        const int Count = 24;
        const float RingRadius = 320;
        return string.Concat(Angle.Directions(Count).Select(direction =>
            CreateCircle(colour, radius, RingRadius * direction.X, RingRadius * direction.Y + y)));
    }

    static string CreateBlankCard() => $"""
        <rect x='38' y='38' width='1172' height='796' rx='26' fill='{Shade}'/>
        <rect x='26' y='22' width='1178' height='800' rx='26' fill='{Icing}'/>
        """;

    static string CreateWinterLandscape()
    {
        const string FarHills = "M0 590 C200 460 420 520 620 560 S1000 480 1230 560 V850 H0Z";
        const string NearHills = "M0 690 C260 600 480 700 720 660 S1060 620 1230 680 V850 H0Z";
        return $"""
            <clipPath id='view'><rect x='70' y='66' width='1090' height='712' rx='18'/></clipPath>
            <g clip-path='url(#view)'>
            <rect width='{Width}' height='{Height}' fill='#5c86b4'/>
            {Move(980, 200, CreateCircle("#7099c2", 190), CreateCircle("#fff0c2", 78))}
            {CreateForest()}
            <path d='{FarHills}' fill='#dbe8f2'/>
            <path d='{NearHills}' fill='#fbfdff'/>
            {CreateSnowflakes()}
            </g>
            """;
    }

    static string CreateForest()
    {
        (int X, int Y, int Width)[] firs =
            [(190, 330, 110), (330, 390, 90), (470, 450, 62), (800, 400, 84), (930, 350, 104), (1090, 390, 92)];
        return string.Concat(firs.Select(static fir => Move(fir.X, fir.Y, CreateFir(fir.Width))));
    }

    /// <summary>Creates a fir tree with three layers of branches. Its top is at the origin.</summary>
    /// <param name="width">Width of the lowest layer without the indentations between the layers, in pixels.</param>
    static string CreateFir(int width)
    {
        const int UpperIndentation = 18;
        const int LowerIndentation = 24;
        int step = width / 2;
        int baseWidth = 2 * (UpperIndentation + LowerIndentation) - 3 * width;
        return $"<path fill='#86abce' d='M0 0 l{step} 84 h-{UpperIndentation} l{step} 90 h-{LowerIndentation} l{step} 160 h{baseWidth} "
            + $"l{step} -160 h-{LowerIndentation} l{step} -90 h-{UpperIndentation}Z'/>";
    }

    static string CreateSnowflakes() => string.Concat(Enumerable.Range(0, 40).Select(static i =>
    {
        int x = 90 + i * i * 61 % 1050;
        int y = 90 + i * 173 % 430 + i * i * 7 % 50;
        return CreateCircle("#ffffffbf", radius: 4 + i % 4 * 2, x, y);
    }));

    static string CreateStitchedBorder() =>
        "<path d='M70 66 H1160 V778 H70Z' fill='none' stroke='#c65a4e' stroke-width='9' "
        + "stroke-dasharray='26 20' stroke-linejoin='round' stroke-linecap='round'/>";

    static string CreateCircle(string colour, float radius, float x = 0, float y = 0) =>
        string.Create(CultureInfo.InvariantCulture, $"<circle cx='{x}' cy='{y}' r='{radius}' fill='{colour}'/>");

    static string Move(int x, int y, params ReadOnlySpan<string> parts) =>
        $"<g transform='translate({x} {y})'>{string.Concat(parts)}</g>";
}
