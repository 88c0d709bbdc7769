using Quillmark.AppIcons;

namespace Toybox.Core.Tests;

public sealed class AppIconSetTests
{
    readonly AppIconSet set = new();

    [Fact]
    public void Set_without_an_image_has_no_icons()
    {
        Assert.Equal(new Texture?[18], set.Textures);
        Assert.Null(set.AppStoreIcon);
    }

    [Fact]
    public void Icon_has_the_name_and_size_for_its_device()
    {
        SetImage();

        var icon = set.IPhone180x180Icon!;

        Assert.Equal("Duck-iPhone-180.png", icon.fileName);
        Assert.Equal(new Vector2(60), icon.size);
        Assert.Equal("iphone", icon.GetIdiom());
        Assert.Equal("3x", icon.GetScale());
    }

    [Fact]
    public void Store_icon_has_its_own_idiom()
    {
        SetImage();

        Assert.Equal("ios-marketing", set.AppStoreIcon!.GetIdiom());
    }

    [Fact]
    public void Size_in_points_can_be_fractional()
    {
        const int IPadProIndex = 3;
        SetImage();

        Assert.Equal(new Vector2(83.5f), set.Sizes[IPadProIndex]);
        Assert.Equal(167, set.IPadPro167x167Texture!.Width);
    }

    void SetImage()
    {
        set.appStore = Gradient.Create(12);
        set.appStore.Name = "Duck";
    }
}
