using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class CatalogueTests
{
    readonly TestApp app = new();

    [Fact]
    public void Every_activity_has_images_and_texts()
    {
        World.Start();
        Assert.Equal(Enum.GetValues<MobbiIAPProductID>().Length - 1, Catalogue.All.Count);

        foreach (var entry in Catalogue.All)
        {
            Assert.NotNull(Assets.Get<Texture>(entry.ImagePath));
            Assert.True(entry.isPuzzle || Catalogue.GetBanner(entry) is not null);
            Assert.NotEqual("", entry.Title);
            Assert.NotEqual("", entry.ShortDescriptionString);
        }
    }

    [Fact]
    public void Every_activity_shows_its_learning_goals_on_the_first_visit()
    {
        foreach (var activity in Catalogue.All.Where(entry => !entry.isPuzzle && !entry.IsComingSoon))
        {
            app.Open(FrontEnd.MenuScene);
            NavigationUtils.LoadScene(activity.sceneName, showLoadingAnimation: false, isRemoteContent: false,
                FrontEnd.MenuScene, activity);
            app.Play.WaitUntil(() => Scenes.Active.Name == activity.sceneName);
            var popup = Scenes.FindFirst<ActivityLearningGoalDisplayBase>();
            Assert.True(popup is not null, $"{activity.sceneName} lacks AddLearningGoalsPopup.");
        }
    }

    [Fact]
    public void Activity_is_found_by_its_name_in_lower_case()
    {
        app.OpenMenu();

        var product = new ContentController().FindProductDataData("creativebuilding");

        Assert.Equal(MobbiIAPProductID.CreativeBuilding, product?.iapProductId);
    }
}
