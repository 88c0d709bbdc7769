namespace Toybox.Engine.Tests;

public sealed class StickerOutlineTests
{
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(39, 12, 3)]
    [InlineData(20, 29, 9)]
    public void Outline_has_the_same_width_on_all_sides_and_ends_at_the_edge(int x, int y, int width)
    {
        const int ImageWidth = 40;
        const int ImageHeight = 30;
        const uint Red = 0xFF0000FF;
        const uint White = 0xFFFFFFFF;
        uint[] pixels = new uint[ImageWidth * ImageHeight];
        pixels[y * ImageWidth + x] = Red;
        StickerOutline.Add(pixels, ImageWidth, width);
        for (int i = 0; i < pixels.Length; i++)
        {
            int distance = Math.Max(Math.Abs(i % ImageWidth - x), Math.Abs(i / ImageWidth - y));
            uint outline = distance <= width ? White : 0;
            Assert.Equal(distance == 0 ? Red : outline, pixels[i]);
        }
    }
}
