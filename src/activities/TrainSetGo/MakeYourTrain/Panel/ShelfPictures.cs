using static System.FormattableString;

namespace Mobbi.TrainSetGo;

/// <summary>The shelf as a little shop: a wall of bricks with a row of arches on a plank, and a striped valance below.</summary>
static class ShelfPictures
{
    /// <summary>So thick the plank is, and so far the valance hangs below it.</summary>
    public const float Plank = 26, Valance = 34;

    const int Niches = 8;

    const float Apart = 182, Rim = 18;

    public static readonly Vector2 NicheSize = new(162, 208);

    /// <summary>Its upper edge never shows, however far it dips.</summary>
    public static readonly Vector2 BoardSize = new(Niches * Apart + 2 * Rim, 460);

    public static readonly Picture Board = Picture.Svg(DrawBoard(), (int)BoardSize.X, (int)BoardSize.Y);

    /// <summary>White, to take a colour. It is in shade under its arch, and has a floor.</summary>
    public static readonly Picture Niche = Picture.Svg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 162 208"><path d="M0 208 V62 A81 62 0 0 1 162 62 V208 Z" fill="#d5d2dc"/>
        <path d="M7 208 V72 A74 58 0 0 1 155 72 V208 Z" fill="#fff"/><path d="M0 208 L7 182 H155 L162 208 Z" fill="#e8e2dc"/></svg>
        """, 243, 312);

    /// <summary>A brick flies up into a nozzle.</summary>
    public static readonly Picture Vacuum = Picture.Svg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" fill="#fff" stroke="#fff"
        stroke-linecap="round" stroke-linejoin="round">
        <circle cx="80" cy="84" r="74" fill="#55307a" stroke="none"/><circle cx="80" cy="77" r="74" fill="#7b4ba6" stroke="none"/>
        <path d="M70 22 H90 V40 L112 60 H48 L70 40 Z" stroke-width="8"/><path d="M42 80 L46 96 M118 80 L114 96" stroke-width="7"/>
        <g transform="rotate(-12 80 108)" fill="#ffd22e" stroke="none"><rect x="56" y="96" width="48" height="30" rx="6"/>
        <rect x="61" y="86" width="15" height="14" rx="4"/><rect x="84" y="86" width="15" height="14" rx="4"/></g></svg>
        """, 240, 240);

    /// <summary>From the left edge of the board to the middle of an arch.</summary>
    public static float NicheAt(int index) => Rim + (index + .5f) * Apart;

    static string DrawBoard()
    {
        const int Tongues = 3 * Niches + 1, Courses = 10;
        const float Course = 40, Brick = Apart / 2;
        float wide = BoardSize.X, hem = BoardSize.Y - Valance, floor = hem - Plank, tongue = (wide - 16) / Tongues;
        string tongues = Each(Tongues, i => Invariant($"""
            <path d="M{8 + i * tongue} {hem - 4} v10 a{tongue / 2} 26 0 0 0 {tongue} 0 v-10 Z"
            fill="{(i % 2 == 0 ? "#e0453a" : "#fffaee")}"/>
            """));
        string joints = Each(Courses, row => Invariant($"M8 {row * Course} H{wide - 8} ")
            + Each(2 * Niches, i => Invariant($"M{Rim + (i + .25f + row % 2 * .5f) * Brick} {row * Course} v{Course} ")));
        string arches = Each(Niches, i => Invariant($"M{NicheAt(i) - 81} {floor} v-146 a81 62 0 0 1 162 0 v146 Z "));
        return Invariant($"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {wide} {BoardSize.Y}">
            <rect x="8" width="{wide - 16}" height="{floor + 4}" fill="#9a7cc6"/><path d="{joints}" stroke="#8263b2" stroke-width="3"/>
            <path d="{arches}" fill="#6a4a98" stroke="#fffaee" stroke-width="14"/>
            {tongues}<rect x="8" y="{hem - 4}" width="{wide - 16}" height="10" fill="#25305c" opacity=".2"/>
            <rect y="{floor}" width="{wide}" height="{Plank}" rx="13" fill="#e3a814"/>
            <rect y="{floor}" width="{wide}" height="{Plank - 6}" rx="10" fill="#ffd22e"/>
            <rect x="14" y="{floor + 4}" width="{wide - 28}" height="4" rx="2" fill="#fff0a0"/></svg>
            """);
    }

    static string Each(int count, Func<int, string> part) => string.Concat(Enumerable.Range(0, count).Select(part));
}
