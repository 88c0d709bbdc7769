namespace Toybox.Engine.Tests;

public sealed class StickerOutlineTests
{
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(39, 12, 3)]
    [InlineData(20, 29, 9)]
    public void A_rim_is_as_wide_all_around_and_ends_at_the_edge(int x, int y, int width)
    {
        const int Width = 40, Height = 30;
        const uint Red = 0xFF0000FF, White = 0xFFFFFFFF;
        uint[] picture = new uint[Width * Height];
        picture[y * Width + x] = Red;
        StickerOutline.Add(picture, Width, width);
        for (int i = 0; i < picture.Length; i++)
        {
            int away = Math.Max(Math.Abs(i % Width - x), Math.Abs(i / Width - y));
            Assert.Equal(away == 0 ? Red : away <= width ? White : 0, picture[i]);
        }
    }
}
