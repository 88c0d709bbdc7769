using System.Globalization;

namespace Mobbi.FestiveFun;

/// <summary>
/// Textures of the sheets that the player decorates with stickers: a gingerbread figure, a cake seen from above, and a greeting card.
/// </summary>
static class StickerBackgrounds
{
    public const int Width = 1230;
    public const int Height = 850;

    // Centre of the cake's icing.
    const int CakeX = 615;
    const int CakeY = 414;

    const string Dough = "#c8823f";
    const string Crust = "#a4622a";
    const string DoughHighlight = "#d79a58";
    const string Icing = "#fffaf0";
    const string Shade = "#00000030";

    const string PlateRim = "#e9f0f2";
    const string PlateCentre = "#cfdde2";

    // Paths of the icing on the gingerbread figure.
    const string SleeveIcing =
        "M290 412 q22 16 0 31 q-22 16 0 31 q22 16 0 31 q-22 14 0 28 M940 412 q-22 16 0 31 q22 16 0 31 q-22 16 0 31 q22 14 0 28";
    const string TrouserIcing = "M414 716 q10 30 36 18 q10 30 36 20 q12 28 36 18 M816 716 q-10 30 -36 18 q-10 30 -36 20 q-12 28 -36 18";
    const string CollarIcing = "M478 410 q28 34 55 8 q27 34 55 6 q27 32 55 0 q28 30 55 -4 q24 22 50 -12";

    // Paths of the snowy hills on the greeting card.
    const string FarHills = "M0 590 C200 460 420 520 620 560 S1000 480 1230 560 V850 H0Z";
    const string NearHills = "M0 690 C260 600 480 700 720 660 S1060 620 1230 680 V850 H0Z";

    public static Texture Gingerbread { get; } = Draw($"""
        <g transform='translate(8 14)'>{CreateFigureSvg(Shade, 12)}</g>
        {CreateFigureSvg(Crust, 12)}
        {CreateFigureSvg(Dough, 0)}
        {CreateFigureSvg(DoughHighlight, -26)}
        <g fill='none' stroke='{Icing}' stroke-width='15' stroke-linecap='round' stroke-linejoin='round'>
        <path d='{SleeveIcing}'/>
        <path d='{TrouserIcing}'/>
        <path d='{CollarIcing}'/>
        </g>
        """);

    public static Texture Cake { get; } = Draw($"""
        <ellipse cx='623' cy='440' rx='404' ry='400' fill='{Shade}'/>
        {CreateDiscSvg(402, PlateRim, offsetY: 11)}
        {CreateDiscSvg(384, PlateCentre, offsetY: 11)}
        {CreateDiscSvg(350, Crust, offsetY: 11)}
        {CreateDiscSvg(344, Dough, offsetY: 7)}
        {CreateDiscSvg(322, "#f6dfc0", offsetY: 5)}
        {CreateDiscSvg(318, Icing)}
        {CreateRingSvg(24, distance: 320, radius: 30, "#f3d3c4", offsetY: 5)}
        {CreateRingSvg(24, distance: 320, radius: 27, "#fff4ea", offsetY: 0)}
        {CreateRingSvg(24, distance: 320, radius: 9, "#d4524a", offsetY: -2)}
        <circle cx='{CakeX}' cy='{CakeY}' r='262' fill='none' stroke='#f4dcc6' stroke-width='8'
          stroke-dasharray='2 22' stroke-linecap='round'/>
        """);

    public static Texture Card { get; } = Draw($"""
        <rect x='38' y='38' width='1172' height='796' rx='26' fill='{Shade}'/>
        <rect x='26' y='22' width='1178' height='800' rx='26' fill='{Icing}'/>
        <clipPath id='view'><rect x='70' y='66' width='1090' height='712' rx='18'/></clipPath>
        <g clip-path='url(#view)'><rect width='1230' height='850' fill='#5c86b4'/>
        <circle cx='980' cy='200' r='190' fill='#7099c2'/>
        <circle cx='980' cy='200' r='78' fill='#fff0c2'/>
        {CreateFirTreesSvg()}
        <path d='{FarHills}' fill='#dbe8f2'/>
        <path d='{NearHills}' fill='#fbfdff'/>
        {CreateSnowflakesSvg()}</g>
        <path d='M70 66 H1160 V778 H70Z' fill='none' stroke='#c65a4e' stroke-width='9'
          stroke-dasharray='26 20' stroke-linejoin='round' stroke-linecap='round'/>
        """);

    static Texture Draw(string svg) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{svg}</svg>", Width, Height);

    /// <summary>Creates the outline of the gingerbread figure as SVG.</summary>
    /// <param name="expansion">Distance by which the outline is expanded on all sides, in pixels.</param>
    static string CreateFigureSvg(string colour, int expansion) => $"""
        <g fill='{colour}' stroke='{colour}' stroke-linecap='round' stroke-linejoin='round'>
        <ellipse cx='615' cy='214' rx='{222 + expansion}' ry='{190 + expansion}' stroke='none'/>
        <path d='M270 470 Q440 500 615 500 T960 470' fill='none' stroke-width='{150 + 2 * expansion}'/>
        <path d='M550 540 L470 752 M680 540 L760 752' fill='none' stroke-width='{152 + 2 * expansion}'/>
        <path d='M535 440 H695 L715 640 H515Z' stroke-width='{100 + 2 * expansion}'/>
        </g>
        """;

    /// <summary>Creates a layer of the cake or its plate as SVG.</summary>
    /// <param name="offsetY">Distance by which the layer is below the centre of the icing, in pixels.</param>
    static string CreateDiscSvg(int radius, string colour, int offsetY = 0) =>
        $"<circle cx='{CakeX}' cy='{CakeY + offsetY}' r='{radius}' fill='{colour}'/>";

    /// <summary>Creates a ring of circles around the centre of the cake as SVG.</summary>
    /// <param name="distance">Distance between the centres of the cake and of each circle, in pixels.</param>
    /// <param name="radius">Radius of each circle, in pixels.</param>
    static string CreateRingSvg(int count, float distance, float radius, string colour, float offsetY)
    {
        return string.Concat(Angle.Directions(count).Select(CreateCircleSvg));

        string CreateCircleSvg(Vector2 direction)
        {
            float x = CakeX + distance * direction.X;
            float y = CakeY + offsetY + distance * direction.Y;
            return string.Create(CultureInfo.InvariantCulture, $"<circle cx='{x}' cy='{y}' r='{radius}' fill='{colour}'/>");
        }
    }

    static string CreateSnowflakesSvg() => string.Concat(Enumerable.Range(0, 40).Select(static i =>
    {
        int x = 90 + i * i * 61 % 1050;
        int y = 90 + i * 173 % 430 + i * i * 7 % 50;
        int radius = 4 + i % 4 * 2;
        return $"<circle cx='{x}' cy='{y}' r='{radius}' fill='#fff' opacity='.75'/>";
    }));

    static string CreateFirTreesSvg()
    {
        (int X, int Top, int Width)[] firs =
            [(190, 330, 110), (330, 390, 90), (470, 450, 62), (800, 400, 84), (930, 350, 104), (1090, 390, 92)];
        return string.Concat(firs.Select(static fir =>
        {
            int step = fir.Width / 2;
            return $"<path d='M{fir.X} {fir.Top} l{step} 84 h-18 l{step} 90 h-24 l{step} 160 h{84 - 3 * fir.Width} "
                + $"l{step} -160 h-24 l{step} -90 h-18Z' fill='#86abce'/>";
        }));
    }
}
