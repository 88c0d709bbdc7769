using Mobbi;
using Mobbi.UI;
using Vantaro.Games;

namespace Toybox.Game.Tests;

public sealed class StartUpTests
{
    readonly TestApp app = new();

    [Fact]
    public void App_shows_the_start_up_scenes_in_order()
    {
        var loadedScenes = new List<string>();
        app.Open(PreloadScreen.SceneName);
        Scenes.SceneLoaded += scene => loadedScenes.Add(scene.Name);

        app.WaitFor(LandingPage.SceneName);

        string[] expected =
        [
            StartUpScenes.Launch, SplashScreen.SceneName1, SplashScreen.SceneName2, StartUpScenes.Onboarding, LandingPage.SceneName,
        ];
        Assert.Equal(expected, loadedScenes);
    }

    [Fact]
    public void Closing_the_platform_overlay_after_the_launch_restores_the_language_of_the_profile()
    {
        app.Open(PreloadScreen.SceneName);
        app.WaitFor(LandingPage.SceneName);

        string profileLanguage = Languages.CurrentName;
        Languages.SetLanguage("Greek", "el");

        VantaroGamesSdk.HideOverlay();

        Assert.Equal(profileLanguage, Languages.CurrentName);
    }

    [Fact]
    public void Title_page_opens_the_menu_only_after_the_second_tap()
    {
        app.Open(PreloadScreen.SceneName);
        app.WaitFor(LandingPage.SceneName);

        app.Play.Wait(1).Tap("Page").Wait(2);
        Assert.Equal(LandingPage.SceneName, TestApp.LoadedScenes);

        app.Play.Tap("Page").Wait(1.2f);
        Assert.Equal(LandingPage.SceneName, TestApp.LoadedScenes);

        app.Play.Wait(.3f);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
    }

    [Fact]
    public void Random_touches_find_no_errors_from_start_up_on()
    {
        var report = TouchFuzzer.Play(PreloadScreen.SceneName, seconds: 240, seed: 5);
        Assert.True(report.HasPassed, $"{report}");
    }
}
