namespace Mobbi.SummerAdventure;

/// <summary>Watercolour landscape of a fir forest at night, with fireflies and a path between toadstools.</summary>
static class NightForestSheet
{
    // The picture is static, because painting it takes longer than creating the rest of the sub-scene.
    public static readonly Texture Picture = AlbumPage.Draw(new(0x6C82BE), Draw);

    static void Draw(AlbumPage page)
    {
        DrawNightSky(page);
        DrawFirs(page, foot: 430, count: 8, spacing: 165, size: 1.15f, new(0x5C78AE), startX: 60);
        DrawFirs(page, foot: 560, count: 7, spacing: 205, size: 1.5f, new(0x3F6A8E), startX: -30);
        page.FillWatercolour("M0 690 C300 640 620 720 900 680 S1260 670 1380 700 V954 H0 Z", new(0x4C8A88));
        DrawPath(page);
        DrawToadstool(page, 210, 800);
        DrawToadstool(page, 290, 850);
        DrawToadstool(page, 1130, 820);
        DrawFireflies(page);
    }

    /// <summary>Draws the moon and the stars.</summary>
    static void DrawNightSky(AlbumPage page)
    {
        (int X, int Y)[] stars =
            [(180, 160), (330, 260), (470, 120), (620, 230), (760, 130), (1130, 220), (1240, 130), (240, 330), (700, 330)];
        page.FillWatercolour("M1010 130 C940 160 930 270 1010 310 C930 330 850 270 860 200 C868 140 940 110 1010 130 Z", new(0xFFE9A8));
        foreach (var (x, y) in stars) page.DrawLine($"M{x - 9} {y} h18 M{x} {y - 9} v18", new(0xFFF3C4), width: 7);
    }

    static void DrawPath(AlbumPage page) => page.FillWatercolour("M560 954 C600 860 760 820 700 760 C660 720 700 700 720 690 "
        + "L760 690 C750 710 800 740 830 780 C860 840 820 900 860 954 Z", new(0xB9A8A0), strength: .8f);

    static void DrawToadstool(AlbumPage page, int x, int y)
    {
        page.FillWatercolour($"M{x - 10} {y} v48 h22 v-48 Z", new(0xF6E7D0));
        page.FillWatercolour($"M{x - 46} {y + 6} C{x - 40} {y - 52} {x + 44} {y - 52} {x + 48} {y + 6} Z", new(0xE7685C));
    }

    static void DrawFireflies(AlbumPage page)
    {
        (int X, int Y)[] positions = [(420, 620), (980, 640), (1190, 560), (330, 720), (900, 780)];
        foreach (var (x, y) in positions) page.FillWatercolour($"M{x - 8} {y} a8 8 0 1 0 16 0 a8 8 0 1 0 -16 0 Z", new(0xFFF0A0));
    }

    /// <summary>Draws a row of fir trees of different heights.</summary>
    static void DrawFirs(AlbumPage page, int foot, int count, int spacing, float size, Colour colour, int startX)
    {
        for (int i = 0; i < count; i++)
        {
            float heightFactor = (190 + 37 * i % 60) / 190f;
            using var _ = page.WithOrigin(startX + i * spacing, foot + 160, size, size * heightFactor);
            page.FillWatercolour("M0 -285 L43 -171 H25 L62 -67 H31 L78 0 H-78 L-31 -67 H-62 L-25 -171 H-43 Z", colour);
        }
    }
}
