using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CatalogueTests
{
    public CatalogueTests()
    {
        World.Start();
        Assets.Add("Texts/English", () => """{ "Farm/activity_title": "Farm", "Farm/num_scenes": "12", "Cars/activity_title": "Cars" }""");
        Assets.Add("Texts/German", () => """{ "Farm/activity_title": "Bauernhof" }""");
    }

    [Fact]
    public void An_entry_finds_its_texts_and_pictures_by_its_name()
    {
        var farm = new IAPProductData { iapProductId = MobbiIAPProductID.Farm };
        Assert.Equal(("Farm", "12", "Assets/VyxMain/MainMenuIcons/Farm.png", "UI/ActivityDescriptions/Farm"),
            (farm.Title, farm.NumScenesString, farm.ImagePath, farm.DescriptionTemplate));
        Languages.Current = "German";
        Assert.Equal(("Bauernhof", "12", ""), (farm.Title, farm.NumScenesString, farm.DescriptionString));
        Assert.Equal(("", "1", "Assets/VyxMain/MainMenuIcons/Invalid.png"),
            (new IAPProductData().Title, new IAPProductData().NumScenesString, new IAPProductData().ImagePath));
    }

    [Fact]
    public void New_content_is_marked_until_it_has_been_played()
    {
        Assert.True(IAPHelper.HasPlayedUpdatedContent(MobbiIAPProductID.Farm));
        Assert.False(IAPHelper.HasPlayedUpdatedContent(MobbiIAPProductID.RaceOn));
        IAPHelper.MarkUpdatedContentPlayed(MobbiIAPProductID.Farm);
        IAPHelper.MarkUpdatedContentPlayed(MobbiIAPProductID.RaceOn);
        Assert.True(IAPHelper.HasPlayedUpdatedContent(MobbiIAPProductID.RaceOn));
        Assert.Equal((1, false), (Preferences.GetInt("RaceOn_31.0.0"), Preferences.Has("Farm_31.0.0")));
    }
}
