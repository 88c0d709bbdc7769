namespace Mobbi.SummerAdventure;

/// <summary>Watercolour landscape of a jungle, with a liana between two tall trees.</summary>
static class JungleSheet
{
    // The picture is static, because painting it takes longer than creating the rest of the sub-scene.
    public static readonly Texture Picture = AlbumPage.Draw(new(0xDDF0C4), Draw);

    static void Draw(AlbumPage page)
    {
        (int X, int Y)[] lianaLeaves = [(430, 330), (540, 380), (660, 372), (770, 300), (880, 250)];
        page.FillWatercolour("M0 420 C120 300 230 380 330 300 S560 260 680 330 S960 240 1080 320 S1300 280 1380 360 V700 H0 Z",
            new(0xA9D8A0));
        page.FillWatercolour("M0 560 C220 500 420 600 690 560 S1140 520 1380 580 V954 H0 Z", new(0x86C27C));
        page.FillWatercolour("M420 740 C440 660 900 640 980 730 C1040 810 880 870 700 866 C500 870 390 820 420 740 Z", new(0x8FD3DC));
        DrawTree(page, 210, lean: 30);
        DrawTree(page, 1170, lean: -36);
        page.DrawLine("M330 214 C460 390 620 400 760 300 S1000 220 1010 214", new(0x3F8A54), width: 12);
        foreach (var (x, y) in lianaLeaves) page.FillWatercolour($"M{x} {y} q16 34 -6 62 q-30 -24 6 -62 Z", new(0x6DBB5E));
        DrawFern(page, 90, 880, direction: 1);
        DrawFern(page, 1290, 880, direction: -1);
        DrawFern(page, 300, 910, direction: 1);
        DrawFern(page, 1100, 914, direction: -1);
        page.DrawBlossom(560, 760, new(0xF28AB4));
        page.DrawBlossom(800, 800, new(0xF28AB4));
    }

    /// <summary>Draws a tall tree with a wide crown.</summary>
    /// <param name="x">X coordinate of the trunk's base.</param>
    /// <param name="lean">Horizontal offset of the treetop from the trunk's base.</param>
    static void DrawTree(AlbumPage page, int x, int lean)
    {
        int top = x + lean;
        page.FillWatercolour($"M{x - 34} 700 C{x - 10} 520 {top - 30} 330 {top - 22} 90 "
            + $"L{top + 22} 90 C{top + 22} 330 {x + 30} 520 {x + 44} 700 Z", new(0xA07A58));
        page.FillWatercolour($"M{top - 210} 190 C{top - 230} 70 {top - 60} 20 {top} 60 C{top + 80} 10 {top + 230} 70 {top + 200} 190 "
            + $"C{top + 90} 250 {top - 100} 250 {top - 210} 190 Z", new(0x4F9F63));
    }

    /// <summary>Draws a fern with three fronds.</summary>
    /// <param name="direction">Direction in which the fronds bend: 1 for right, -1 for left.</param>
    static void DrawFern(AlbumPage page, int x, int y, int direction)
    {
        using var _ = page.WithOrigin(x, y);
        for (int spread = -1; spread <= 1; spread++) DrawFernLeaf(page, direction, spread);
    }

    /// <summary>Draws a single fern frond.</summary>
    /// <param name="spread">Position of the frond in the fern: -1 for left, 0 for middle, 1 for right.</param>
    static void DrawFernLeaf(AlbumPage page, int direction, int spread)
    {
        string tip = $"{150 * direction + 130 * spread} {30 * spread * spread - 140}";
        string upperEdge = $"C{40 * direction + 70 * spread} -130 {90 * direction + 130 * spread} -170 {tip}";
        string lowerEdge = $"C{110 * (direction + spread)} -70 {60 * (direction + spread)} -20 0 0";
        page.FillWatercolour($"M0 0 {upperEdge} {lowerEdge} Z", new(0x3E9160), strength: .9f);
    }
}
