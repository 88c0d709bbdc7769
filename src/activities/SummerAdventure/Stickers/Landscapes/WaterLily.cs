namespace Mobbi.SummerAdventure;

/// <summary>Draws the water lilies in the album's landscapes.</summary>
static class WaterLily
{
    /// <summary>Draws a water lily with three petals on a lily pad.</summary>
    public static void DrawBlossom(this AlbumPage page, int x, int y, Colour petals)
    {
        using var _ = page.WithOrigin(x, y);
        page.FillWatercolour("M-60 8 C-40 -16 40 -16 60 8 C30 28 -30 28 -60 8 Z", new(0x5FAE6C));
        for (int i = -1; i <= 1; i++)
        {
            string leftEdge = $"M0 6 C{34 * i - 26} -18 {40 * i - 14} -44 {38 * i} {14 * i * i - 50} ";
            string rightEdge = $"C{40 * i + 14} -34 {20 * i + 26} -14 0 6 Z";
            page.FillWatercolour(leftEdge + rightEdge, petals);
        }
    }
}
