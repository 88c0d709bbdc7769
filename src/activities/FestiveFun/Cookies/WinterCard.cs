using static Mobbi.FestiveFun.StickerBackgrounds;

namespace Mobbi.FestiveFun;

/// <summary>SVG drawing of a greeting card with a winter landscape.</summary>
static class WinterCard
{
    public static string Create() => CreateBlankCard() + CreateWinterLandscape() + CreateStitchedBorder();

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

    /// <summary>Creates a fir tree with three layers of branches as SVG. The top of the tree is at the origin.</summary>
    /// <param name="width">Width of the top layer, in pixels. The lower layers are wider.</param>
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
}
