namespace Toybox.Engine.Tests;

public sealed class TextureTests
{
    [Fact]
    public void Textures_can_be_created_from_pixels_and_files()
    {
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 0];
        var texture = Texture.FromEncodedData(Texture.FromPixels(width: 2, height: 2, pixels).ToPng());

        Assert.Equal(2, texture.Width);
        Assert.Equal(2, texture.Height);
        Assert.Equal(new RgbaColour(0, 1, 0), texture.GetPixel(1, 0));
        Assert.Equal(new RgbaColour(0, 0, 1), texture.GetCell(columns: 2, rows: 2, 2).GetPixel(0, 0));
        Assert.Equal(0, texture.GetPixel(1, 1).Alpha);
        Assert.Throws<FormatException>(() => Texture.FromEncodedData([1, 2, 3]));
    }

    [Fact]
    public void Texture_can_be_created_from_svg()
    {
        var texture = Texture.FromSvg("<svg viewBox='0 0 2 1'><rect width='1' height='1' fill='#f00'/></svg>", width: 20, height: 10);

        Assert.Equal(new RgbaColour(1, 0, 0), texture.GetPixel(5, 5));
        Assert.Equal(0f, texture.GetPixel(15, 5).Alpha);
    }
}
