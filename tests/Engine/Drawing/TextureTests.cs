namespace Toybox.Engine.Tests;

public sealed class TextureTests
{
    [Fact]
    public void Encoded_texture_can_be_decoded()
    {
        var texture = Texture.FromEncodedData(CreateFourPixels().ToPng());

        Assert.Equal((2, 2), (texture.Width, texture.Height));
        Assert.Equal(new RgbaColour(1, 0, 0), texture.GetPixel(0, 0));
        Assert.Equal(new RgbaColour(0, 1, 0), texture.GetPixel(1, 0));
        Assert.Equal(new RgbaColour(0, 0, 1), texture.GetPixel(0, 1));
        Assert.Equal(0, texture.GetPixel(1, 1).Alpha);
    }

    [Fact]
    public void Cells_of_a_texture_are_counted_row_by_row()
    {
        var lowerLeft = Texture.FromEncodedData(CreateFourPixels().ToPng()).GetCell(columns: 2, rows: 2, 2);
        Assert.Equal(new RgbaColour(0, 0, 1), lowerLeft.GetPixel(0, 0));
    }

    [Fact]
    public void Invalid_image_data_is_rejected() => Assert.Throws<FormatException>(static () => Texture.FromEncodedData([1, 2, 3]));

    [Fact]
    public void Texture_can_be_created_from_svg()
    {
        var texture = Texture.FromSvg("<svg viewBox='0 0 2 1'><rect width='1' height='1' fill='#f00'/></svg>", width: 20, height: 10);

        Assert.Equal(new RgbaColour(1, 0, 0), texture.GetPixel(5, 5));
        Assert.Equal(0f, texture.GetPixel(15, 5).Alpha);
    }

    // Creates a texture with a red and a green pixel above a blue and a transparent one.
    static Texture CreateFourPixels()
    {
        byte[] red = [255, 0, 0, 255];
        byte[] green = [0, 255, 0, 255];
        byte[] blue = [0, 0, 255, 255];
        byte[] transparent = [255, 255, 255, 0];
        return Texture.FromPixels(width: 2, height: 2, [.. red, .. green, .. blue, .. transparent]);
    }
}
