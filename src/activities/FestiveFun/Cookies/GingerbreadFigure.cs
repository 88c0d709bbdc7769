using static Mobbi.FestiveFun.StickerBackgrounds;

namespace Mobbi.FestiveFun;

/// <summary>SVG drawing of a gingerbread figure dressed in icing.</summary>
static class GingerbreadFigure
{
    const string DoughHighlight = "#d79a58";

    public static string Create() =>
        Move(8, 14, CreateFigure(Shade, expansion: 12))
        + CreateFigure(Crust, expansion: 12) + CreateFigure(Dough, expansion: 0) + CreateFigure(DoughHighlight, expansion: -26)
        + CreateFigureIcing();

    /// <summary>Creates the silhouette of the gingerbread figure as SVG.</summary>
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
}
