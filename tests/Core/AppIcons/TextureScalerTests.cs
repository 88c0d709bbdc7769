using Quillmark.AppIcons;

namespace Toybox.Core.Tests;

/// <summary>Tests for the <see cref="TextureScaler"/>, with a <see cref="Gradient"/> as the source texture.</summary>
public sealed class TextureScalerTests
{
    [Fact]
    public void Reduced_texture_consists_of_every_second_pixel()
    {
        var reduced = TextureScaler.ScaleTexture(Gradient.Create(9), width: 4, height: 4);

        AssertColour(red: 0, green: 8 * Gradient.Step, reduced.GetPixel(0, 3));
        AssertColour(red: 6 * Gradient.Step, green: 2 * Gradient.Step, reduced.GetPixel(3, 0));
    }

    [Fact]
    public void Enlarged_texture_is_interpolated_between_pixels()
    {
        var enlarged = TextureScaler.ScaleTexture(Gradient.Create(5), width: 8, height: 8);

        AssertColour(red: 30, green: 4 * Gradient.Step, enlarged.GetPixel(3, 7));
    }

    [Fact]
    public void Single_pixel_can_be_enlarged()
    {
        var enlarged = TextureScaler.ScaleTexture(Gradient.Create(1), width: 3, height: 3);

        AssertColour(red: 0, green: 0, enlarged.GetPixel(1, 1));
    }

    /// <summary>Asserts that a pixel is opaque and has the given red and green values, from 0 to 255.</summary>
    static void AssertColour(int red, int green, RgbaColour actual)
    {
        var (actualRed, actualGreen) = (MathF.Round(actual.Red * 255), MathF.Round(actual.Green * 255));
        Assert.Equal((red, green), (actualRed, actualGreen));
        Assert.Equal(0, actual.Blue);
        Assert.Equal(1, actual.Alpha);
    }
}
