using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class ActivityOpeningTests
{
    readonly TestApp app = new();

    [Fact]
    public void Long_press_in_the_list_opens_an_activity()
    {
        app.OpenMenu();

        app.PressInList(MobbiIAPProductID.TrainSetGo, seconds: .8f);

        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Theory]
    // Screen positions of the middle card, the banner and the first picture in the list, in pixels.
    [InlineData(410, 360)]
    [InlineData(1040, 560)]
    [InlineData(910, 350)]
    public void Tap_opens_an_activity_even_if_the_finger_slips(float x, float y)
    {
        // Farther than the drag threshold, but less than a fingertip's width.
        const float Slip = .04f;
        app.OpenMenu();
        app.Play.Wait(1);

        app.Play.Touch(new Vector2(x, y)).MoveTo(new Vector2(x, y + Slip * Screen.Height), seconds: .1f).Lift();

        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Theory]
    // Screen positions of the middle card and the banner, in pixels.
    [InlineData(410, 360)]
    [InlineData(1040, 560)]
    public void Short_flick_opens_nothing(float x, float y)
    {
        // Less than a fingertip's width, so that the flick could also be a tap.
        const float Length = .07f;
        app.OpenMenu();
        app.Play.Wait(1);

        app.Play.Touch(new Vector2(x, y)).MoveTo(new Vector2(x - Length * Screen.Height, y), seconds: .1f).Lift();

        Assert.False(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Fact]
    public void Activity_that_is_coming_soon_does_not_open()
    {
        var unfinished = Catalogue.All[^1];
        using var change = new ComingSoon(unfinished);

        app.OpenMenu();
        app.PressInList(unfinished.iapProductId).Wait(3);

        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
        Assert.False(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
        Assert.Null(new ContentController().FindProductDataData($"{unfinished.iapProductId}"));
    }

    /// <summary>Marks an activity as coming soon until disposed.</summary>
    sealed class ComingSoon : IDisposable
    {
        readonly IAPProductData product;
        readonly string sceneName;

        public ComingSoon(IAPProductData product)
        {
            this.product = product;
            sceneName = product.sceneName;
            product.sceneName = "";
        }

        public void Dispose() => product.sceneName = sceneName;
    }
}
