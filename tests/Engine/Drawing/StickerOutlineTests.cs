namespace Toybox.Engine.Tests;

public sealed class StickerOutlineTests
{
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(39, 12, 3)]
    [InlineData(20, 29, 9)]
    public void Outline_has_the_same_width_on_all_sides_and_ends_at_the_edge(int x, int y, int outlineWidth)
    {
        const int ImageWidth = 40;
        const int ImageHeight = 30;
        const uint Red = 0xFF0000FF;
        const uint White = 0xFFFFFFFF;
        const uint Transparent = 0;
        uint[] pixels = new uint[ImageWidth * ImageHeight];
        pixels[y * ImageWidth + x] = Red;

        StickerOutline.Add(pixels, ImageWidth, outlineWidth);

        for (int row = 0; row < ImageHeight; row++)
            for (int column = 0; column < ImageWidth; column++)
            {
                int distance = Math.Max(Math.Abs(column - x), Math.Abs(row - y));
                uint outline = distance <= outlineWidth ? White : Transparent;
                Assert.Equal(distance == 0 ? Red : outline, pixels[row * ImageWidth + column]);
            }
    }
}
