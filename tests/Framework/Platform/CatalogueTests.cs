using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CatalogueTests
{
    public CatalogueTests()
    {
        World.Start();
        Assets.Register("Texts/English",
            () => """{ "Farm/activity_title": "Farm", "Farm/num_scenes": "12", "Cars/activity_title": "Cars" }""");
        Assets.Register("Texts/German", () => """{ "Farm/activity_title": "Bauernhof" }""");
    }

    [Fact]
    public void Product_finds_its_texts_and_pictures_by_its_name()
    {
        var farm = new IAPProductData { iapProductId = MobbiIAPProductID.Farm };
        Assert.Equal("Farm", farm.Title);
        Assert.Equal("12", farm.NumScenesString);
        Assert.Equal("Assets/VyxMain/MainMenuIcons/Farm.png", farm.ImagePath);
        Assert.Equal("UI/ActivityDescriptions/Farm", farm.DescriptionTemplate);
    }

    [Fact]
    public void Missing_text_of_a_product_is_english_or_has_a_default()
    {
        var farm = new IAPProductData { iapProductId = MobbiIAPProductID.Farm };
        Languages.CurrentName = "German";
        Assert.Equal("Bauernhof", farm.Title);
        Assert.Equal("12", farm.NumScenesString);
        Assert.Equal("", farm.DescriptionString);
        Assert.Equal("", new IAPProductData().Title);
        Assert.Equal("1", new IAPProductData().NumScenesString);
        Assert.Equal("Assets/VyxMain/MainMenuIcons/Invalid.png", new IAPProductData().ImagePath);
    }

    [Fact]
    public void New_content_is_marked_until_it_has_been_played()
    {
        Assert.True(IAPHelper.HasPlayedUpdatedContent(MobbiIAPProductID.Farm));
        Assert.False(IAPHelper.HasPlayedUpdatedContent(MobbiIAPProductID.RaceOn));

        IAPHelper.MarkUpdatedContentPlayed(MobbiIAPProductID.Farm);
        IAPHelper.MarkUpdatedContentPlayed(MobbiIAPProductID.RaceOn);
        Assert.True(IAPHelper.HasPlayedUpdatedContent(MobbiIAPProductID.RaceOn));
        Assert.Equal(1, Preferences.GetInt("RaceOn_31.0.0"));
        Assert.False(Preferences.Has("Farm_31.0.0"));
    }
}
