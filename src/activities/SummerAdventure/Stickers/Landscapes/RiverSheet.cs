namespace Mobbi.SummerAdventure;

/// <summary>Watercolour landscape of a river that starts as a waterfall in the mountains.</summary>
static class RiverSheet
{
    // The picture is static, because painting it takes longer than creating the rest of the sub-scene.
    public static readonly Texture Picture = AlbumPage.Draw(new(0xD3ECF4), Draw);

    static void Draw(AlbumPage page)
    {
        DrawMountains(page);
        page.FillWatercolour("M0 520 C240 470 420 540 620 500 L660 954 H0 Z", new(0x9CCB84));
        page.FillWatercolour("M760 500 C980 540 1160 460 1380 520 V954 H700 Z", new(0x8FC27E));
        DrawWaterfall(page);
        DrawWaves(page);
        foreach (int x in new[] { 110, 170, 240, 1160, 1230, 1290 }) DrawReed(page, x);
        page.DrawBlossom(350, 800, Palette.Milk);
        page.DrawBlossom(1060, 790, new(0xF7B6CF));
    }

    /// <summary>Draws the mountains, two of them with snow-capped peaks.</summary>
    static void DrawMountains(AlbumPage page)
    {
        page.FillWatercolour("M0 470 L190 230 L330 360 L520 130 L700 330 L860 200 L1060 400 L1220 280 L1380 440 V640 H0 Z", new(0xAFC2DC));
        page.FillWatercolour("M470 190 L520 130 L574 190 L548 214 L520 190 L498 216 Z "
            + "M820 236 L860 200 L906 246 L880 262 L858 244 L840 262 Z", Palette.Milk);
    }

    /// <summary>Draws the river, from the waterfall down to the lower edge of the page.</summary>
    static void DrawWaterfall(AlbumPage page)
    {
        (int X, int Y)[] streaks = [(660, 420), (700, 450), (728, 420)];
        page.FillWatercolour("M630 380 L748 380 C760 520 930 600 900 700 C880 790 1010 860 1080 954 "
            + "H330 C420 860 520 790 560 700 C600 610 640 520 630 380 Z", new(0x7CCBE2));
        foreach (var (x, y) in streaks) page.DrawLine($"M{x} {y} v120", Palette.Milk, width: 9);
        // Spray at the foot of the waterfall.
        page.FillWatercolour("M600 590 C640 550 770 550 800 590 C820 620 590 624 600 590 Z", Palette.Milk, strength: .8f);
    }

    static void DrawWaves(AlbumPage page)
    {
        (int X, int Y)[] waves = [(640, 700), (760, 760), (580, 850), (800, 880)];
        foreach (var (x, y) in waves) page.DrawLine($"M{x} {y} q28 -18 56 0 t56 0", Palette.Milk, width: 7);
    }

    static void DrawReed(AlbumPage page, int x)
    {
        page.DrawLine($"M{x} 860 C{x + 4} 780 {x - 8} 740 {x + 8} 660", new(0x5D9A58), width: 10);
        page.FillWatercolour($"M{x - 6} 690 q14 -56 28 0 q0 34 -14 34 q-14 0 -14 -34 Z", new(0x9A6840));
    }
}
