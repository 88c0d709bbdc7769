using System.Globalization;

namespace Mobbi.FestiveFun;

/// <summary>What the stickers are put on: a gingerbread figure, a cake from above, and a greeting card.</summary>
static class Bakery
{
    public const int Wide = 1230, High = 850;

    const string Dough = "#c8823f", Crust = "#a4622a", Light = "#d79a58", Icing = "#fffaf0", Shade = "#00000030";

    public static Picture Gingerbread { get; } = Draw($"""
        <g transform='translate(8 14)'>{Figure(Shade, 12)}</g>{Figure(Crust, 12)}{Figure(Dough, 0)}{Figure(Light, -26)}
        <g fill='none' stroke='{Icing}' stroke-width='15' stroke-linecap='round' stroke-linejoin='round'>
        {Wavy(258, 372, 98, 62)}{Wavy(972, 372, -98, 62)}{Wavy(430, 700, 110, 52)}{Wavy(800, 700, -110, 52)}
        <path d='M515 352 q25 30 50 4 q25 30 50 2 q25 28 50 -2 q25 26 50 -4'/>
        </g>
        """);

    public static Picture Cake { get; } = Draw($"""
        <ellipse cx='623' cy='440' rx='404' ry='400' fill='{Shade}'/><circle cx='615' cy='425' r='402' fill='#e9f0f2'/><circle cx='615' cy='425' r='384' fill='#cfdde2'/>
        <circle cx='615' cy='425' r='350' fill='{Crust}'/><circle cx='615' cy='421' r='344' fill='{Dough}'/><circle cx='615' cy='419' r='322' fill='#f6dfc0'/><circle cx='615' cy='414' r='318' fill='{Icing}'/>
        {Around(24, 320, 30, "#f3d3c4", 5)}{Around(24, 320, 27, "#fff4ea", 0)}{Around(24, 320, 9, "#d4524a", -2)}
        <circle cx='615' cy='414' r='262' fill='none' stroke='#f4dcc6' stroke-width='8' stroke-dasharray='2 22' stroke-linecap='round'/>
        """);

    public static Picture Card { get; } = Draw($"""
        <rect x='38' y='38' width='1172' height='796' rx='26' fill='{Shade}'/><rect x='26' y='22' width='1178' height='800' rx='26' fill='{Icing}'/>
        <clipPath id='view'><rect x='70' y='66' width='1090' height='712' rx='18'/></clipPath>
        <g clip-path='url(#view)'><rect width='1230' height='850' fill='#5c86b4'/><circle cx='980' cy='200' r='190' fill='#7099c2'/><circle cx='980' cy='200' r='78' fill='#fff0c2'/>
        <g fill='#8fb2d2'><path d='M120 560 L230 300 L340 560Z M300 580 L390 360 L480 580Z M760 560 L850 340 L940 560Z M960 590 L1070 330 L1180 590Z'/></g>
        <path d='M0 590 C200 460 420 520 620 560 S1000 480 1230 560 V850 H0Z' fill='#dbe8f2'/><path d='M0 690 C260 600 480 700 720 660 S1060 620 1230 680 V850 H0Z' fill='#fbfdff'/>
        {Flakes()}</g>
        <path d='M70 66 H1160 V778 H70Z' fill='none' stroke='#c65a4e' stroke-width='9' stroke-dasharray='26 20' stroke-linejoin='round' stroke-linecap='round'/>
        """);

    static Picture Draw(string svg) => Picture.Svg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Wide} {High}'>{svg}</svg>", Wide, High);

    /// <summary>The figure, so much larger all around.</summary>
    static string Figure(string colour, int more) => $"""
        <g fill='{colour}' stroke='{colour}' stroke-linecap='round' stroke-linejoin='round'>
        <ellipse cx='615' cy='204' rx='{186 + more}' ry='{172 + more}' stroke='none'/>
        <path d='M330 420 Q615 470 900 420' fill='none' stroke-width='{146 + 2 * more}'/>
        <path d='M560 470 L496 730 M670 470 L734 730' fill='none' stroke-width='{156 + 2 * more}'/>
        <path d='M545 380 H685 L700 600 H530Z' stroke-width='{90 + 2 * more}'/></g>
        """;

    static string Wavy(int x, int y, int wide, int high)
    {
        // Across a wrist or an ankle.
        bool isArm = y < 500;
        return isArm ? $"<path d='M{x + wide / 2} {y} q{wide / 4} 16 0 32 q{-wide / 4} 16 0 32 q{wide / 4} 16 0 32'/>"
            : $"<path d='M{x} {y - 8} q{wide / 6} {high / 2} {wide / 3} 8 q{wide / 6} {high / 2} {wide / 3} 6 q{wide / 6} {high / 2} {wide / 3} 6'/>";
    }

    static string Around(int count, float far, float radius, string colour, float down) => string.Concat(Angle.Around(count).ToArray().Select(way =>
        string.Create(CultureInfo.InvariantCulture, $"<circle cx='{615 + far * way.X}' cy='{414 + down + far * way.Y}' r='{radius}' fill='{colour}'/>")));

    static string Flakes() => string.Concat(Enumerable.Range(0, 34).Select(static i =>
        $"<circle cx='{90 + i * 337 % 1060}' cy='{90 + i * 211 % 420}' r='{5 + i % 3 * 3}' fill='#ffffff' opacity='.8'/>"));
}
