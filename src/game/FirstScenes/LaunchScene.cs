using Mobbi.UI;
using Quillmark.Vantaro;

namespace Toybox.Game;

/// <summary>Launch screen with the app's name in bricks. Shown until the platform services have started.</summary>
sealed class LaunchScene : Scene
{
    const string Title = "TOYBOX";

    /// <summary>Sky-blue background colour of all start-up screens.</summary>
    public static readonly RgbaColour Sky = new(.7176471f, .9137255f, .94509804f);

    protected override void Build()
    {
        Add<Camera>().Background = Sky;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        root.Rect.AddChild("Sky").FillParent().Add<UiImage>().Colour = Sky;
        var picture = root.Rect.AddChild("Picture").FillParent();
        picture.AddBrickWord(Title, size: 160);
        picture.Add<VantaroLaunchScreen>(screen => screen.canvasGroup = picture.Add<UiGroup>());

        AddPlatformServices();
        Add<VantaroSeasonManager>();
        Add<VantaroLoadNextScene>().nextSceneName = SplashScreen.SceneName1;
    }

    // The platform's access button is visible in all scenes, and the player can change the profile and its language there at any time.
    void AddPlatformServices()
    {
        var services = Add("Platform services");
        services.KeepAcrossScenes();
        services.Add<VantaroButtonManager>();
        var language = services.Add<VantaroLanguage>();
        services.Add<VantaroLaunch>(launch => launch.language = language);
    }
}
