using Quillmark.AppIcons;

namespace Toybox.Core.Tests;

public sealed class AppIconTests
{
    static Texture Squares(int size)
    {
        var pixels = new byte[size * size * 4];
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                int at = (y * size + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 3]) = ((byte)(x * 20), (byte)(y * 20), 255);
            }
        return Texture.FromPixels(size, size, pixels);
    }

    [Fact]
    public void Scaling_mixes_the_four_nearest_pixels_from_the_lower_left()
    {
        // Nine pixels become four: each step is 8 / 4 = 2 pixels, so all fall on whole ones.
        var half = TextureScaler.ScaleTexture(Squares(9), 4, 4);
        Assert.Equal(new RgbaColour(0, 160 / 255f, 0), half.GetPixel(0, 3));
        Assert.Equal(new RgbaColour(120 / 255f, 40 / 255f, 0), half.GetPixel(3, 0));

        // Five pixels become eight: every other one is mixed.
        var mixed = TextureScaler.ScaleTexture(Squares(5), 8, 8).GetPixel(3, 7);
        Assert.Equal(30, (int)(mixed.Red * 255 + .5f));
        Assert.Equal(80, (int)(mixed.Green * 255 + .5f));
        Assert.Equal(new RgbaColour(0, 0, 0), TextureScaler.ScaleTexture(Squares(1), 3, 3).GetPixel(1, 1));
    }

    [Fact]
    public void A_set_makes_all_sizes_of_its_picture()
    {
        var set = new AppIconSet();
        Assert.Equal(new Texture?[18], set.Textures);
        Assert.Null(set.AppStoreIcon);

        set.appStore = Squares(12);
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
