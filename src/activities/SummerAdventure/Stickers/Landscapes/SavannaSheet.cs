namespace Mobbi.SummerAdventure;

/// <summary>Watercolour landscape of a savanna at sunset, with acacias around a waterhole.</summary>
static class SavannaSheet
{
    // The picture is static, because painting it takes longer than creating the rest of the sub-scene.
    public static readonly Texture Picture = AlbumPage.Draw(new(0xFFDDA8), Draw);

    static void Draw(AlbumPage page)
    {
        (int X, int Y)[] tufts = [(120, 800), (380, 860), (1040, 850), (1260, 780), (700, 890), (430, 640), (880, 650)];
        DrawSettingSun(page);
        DrawHillsAndPlain(page);
        DrawWaterHole(page);
        DrawAcacia(page, 230, 560, size: 1);
        DrawAcacia(page, 1150, 580, size: 1.15f);
        DrawAcacia(page, 900, 500, size: .5f);
        foreach (var (x, y) in tufts)
            page.DrawLine($"M{x} {y} q-6 -34 -26 -46 M{x} {y} v-56 M{x} {y} q6 -34 26 -46", new(0xC08A3E), width: 8);
    }

    static void DrawSettingSun(AlbumPage page) => page.FillWatercolour("M560 470 a150 150 0 1 1 300 0 Z", new(0xFF9D62));

    static void DrawHillsAndPlain(AlbumPage page)
    {
        page.FillWatercolour("M0 440 C260 400 420 450 700 430 S1180 410 1380 440 V640 H0 Z", new(0xE9B07A));
        page.FillWatercolour("M0 530 C300 490 560 560 840 520 S1220 520 1380 540 V954 H0 Z", new(0xF1CB7E));
    }

    static void DrawWaterHole(AlbumPage page) => page.FillWatercolour(
        "M520 740 C600 690 900 690 960 740 C1010 800 860 836 740 834 C600 836 470 800 520 740 Z", new(0x86C9D6));

    /// <summary>Draws an acacia with a forked trunk and a flat crown.</summary>
    static void DrawAcacia(AlbumPage page, int x, int y, float size)
    {
        using var _ = page.WithOrigin(x, y, size);
        page.FillWatercolour("M-14 60 C0 -60 -60 -120 -90 -190 L-70 -196 C-30 -120 10 -110 70 -200 L90 -190 C50 -100 20 -40 20 60 Z",
            new(0x9A6B4A));
        page.FillWatercolour("M-210 -180 C-180 -270 170 -280 210 -180 C100 -160 -110 -160 -210 -180 Z", new(0x8DAA4E));
    }
}
