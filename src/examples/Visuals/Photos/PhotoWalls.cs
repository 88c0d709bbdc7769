namespace Toybox.Examples;

/// <summary>What friends may stand before: the beach, another planet, and a rainbow.</summary>
static class PhotoWalls
{
    public static readonly IReadOnlyList<Picture> All =
    [
        Paint("#74c9f0", "#e9f7f4", """
            <circle cx='410' cy='76' r='40' fill='#ffd01f'/>
            <path d='M0 190 H512 V306 H0Z' fill='#2f86d6'/>
            <path d='M300 190 l60 0 -8 18 -44 0Z' fill='#e13c31'/>
            <path d='M328 186 V120 L366 178Z' fill='#fffaee'/>
            <path d='M0 250 Q150 200 290 252 T512 240 V306 H0Z' fill='#f2c94c'/>
            <path d='M86 262 Q70 190 96 130' stroke='#7a4a2a' stroke-width='15' fill='none'/>
            """ + string.Concat(new[] { -160, -115, -70, -25, 15 }.Select(static turn =>
                $"<ellipse cx='38' cy='0' rx='42' ry='12' fill='#429f5f' transform='translate(96 128) rotate({turn})'/>"))),
        Paint("#1b2250", "#4b5a9c", string.Concat(Enumerable.Range(0, 26).Select(static i =>
            $"<circle cx='{i * 97 % 512}' cy='{i * 61 % 230}' r='{2 + i % 3}' fill='#fffbe8'/>")) + """
            <circle cx='400' cy='90' r='50' fill='#ffb45c'/>
            <ellipse cx='400' cy='92' rx='86' ry='16' fill='none' stroke='#ffe3a8' stroke-width='9'/>
            <path d='M90 176 L66 216 H90Z M146 176 L170 216 H146Z' fill='#e13c31'/>
            <path d='M90 150 Q118 92 146 150 V208 H90Z' fill='#fffaee'/>
            <circle cx='118' cy='150' r='13' fill='#74c9f0'/>
            <path d='M102 208 L118 246 L134 208Z' fill='#ffd01f'/>
            <path d='M0 270 Q140 226 280 272 T512 262 V306 H0Z' fill='#aab2cf'/>
            """),
        Paint("#ffd0e6", "#fff6d8", string.Concat(new[] { "#e13c31", "#ff9a2e", "#ffd01f", "#429f5f", "#1f64c4" }.Select(static (ink, i) =>
            $"<circle cx='256' cy='306' r='{186 - 20 * i}' fill='none' stroke='{ink}' stroke-width='20'/>"))
            + string.Concat(new[] { 70, 440 }.Select(static x => $"""
            <g fill='#fffdf6'><circle cx='{x}' cy='286' r='40'/><circle cx='{x - 40}' cy='296' r='28'/><circle cx='{x + 42}' cy='294' r='32'/></g>
            """))),
    ];

    static Picture Paint(string top, string low, string drawing) => Picture.Svg($"""
        <svg xmlns='http://www.w3.org/2000/svg' width='512' height='306' viewBox='0 0 512 306'>
        <linearGradient id='s' x1='0' y1='0' x2='0' y2='1'>
        <stop offset='0' stop-color='{top}'/><stop offset='1' stop-color='{low}'/>
        </linearGradient>
        <rect width='512' height='306' fill='url(#s)'/>{drawing}</svg>
        """, 1024, 612);
}
