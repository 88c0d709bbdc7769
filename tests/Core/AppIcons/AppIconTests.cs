using Quillmark.AppIcons;

namespace Toybox.Core.Tests;

public sealed class AppIconTests
{
    /// <summary>
    /// Creates a square texture whose red channel increases by 20 per column, and whose green channel increases by 20 per row.
    /// </summary>
    static Texture CreateGradient(int size)
    {
        var pixels = new byte[size * size * 4];
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                int index = (y * size + x) * 4;
                pixels[index] = (byte)(x * 20);
                pixels[index + 1] = (byte)(y * 20);
                pixels[index + 3] = 255;
            }
        return Texture.FromPixels(size, size, pixels);
    }

    [Fact]
    public void Scaling_interpolates_bilinearly()
    {
        // From 9 to 4 pixels, each step is 2 pixels wide, so no interpolation is needed.
        var reduced = TextureScaler.ScaleTexture(CreateGradient(9), width: 4, height: 4);
        Assert.Equal(new RgbaColour(0, 160 / 255f, 0), reduced.GetPixel(0, 3));
        Assert.Equal(new RgbaColour(120 / 255f, 40 / 255f, 0), reduced.GetPixel(3, 0));

        // From 5 to 8 pixels, most values are interpolated.
        var interpolated = TextureScaler.ScaleTexture(CreateGradient(5), width: 8, height: 8).GetPixel(3, 7);
        Assert.Equal(30, (int)(interpolated.Red * 255 + .5f));
        Assert.Equal(80, (int)(interpolated.Green * 255 + .5f));
    }

    [Fact]
    public void Single_pixel_can_be_enlarged() =>
        Assert.Equal(new RgbaColour(0, 0, 0), TextureScaler.ScaleTexture(CreateGradient(1), width: 3, height: 3).GetPixel(1, 1));

    [Fact]
    public void Icon_set_contains_all_sizes_of_its_image()
    {
        var set = new AppIconSet();
        Assert.Equal(new Texture?[18], set.Textures);
        Assert.Null(set.AppStoreIcon);

        set.appStore = CreateGradient(12);
        set.appStore.Name = "Duck";
        var icon = set.IPhone180x180Icon!;
        Assert.Equal("Duck-iPhone-180.png", icon.fileName);
        Assert.Equal(new Vector2(60), icon.size);
        Assert.Equal("iphone", icon.GetIdiom());
        Assert.Equal("3x", icon.GetScale());
        Assert.Equal("ios-marketing", set.AppStoreIcon!.GetIdiom());
        Assert.Equal(83.5f, set.Sizes[3].X);
        Assert.Equal(167, set.IPadPro167x167Texture!.Width);
    }
}
