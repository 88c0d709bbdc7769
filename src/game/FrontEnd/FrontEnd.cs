using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Registers the screens outside of the activities: title screen, main menu and parents' area.</summary>
static class FrontEnd
{
    public const string MenuScene = MainMenu.SceneName;
    public const string ParentsScene = ParentCenter.SceneName;
    public const string ContentAsset = "ContentController";

    /// <summary>Colour of the fades between two screens of the front end.</summary>
    public static readonly RgbaColour CoverColour = new Colour(0xBFE6F4);

    public static void Register()
    {
        Scenes.Register(LandingPage.SceneName, static () => new LandingScene());
        Scenes.Register(MenuScene, static () => new MainMenuScene());
        Scenes.Register(ParentsScene, static () => new ParentCenterScene());
        LearningGoalDialogs.Register();
        Assets.Register(ContentAsset, static () => new ContentController
        {
            sidePanelShowSound = Sound.GetClip("panel_swish"),
            sidePanelClickedSound = Sound.GetClip("panel_tap"),
        });
    }

    /// <summary>Opens a scene at the start of the app. The back button then leads to the main menu.</summary>
    public static void OpenWithMenuBehind(string scene)
    {
        Scenes.Load(scene);
        if (scene == PreloadScreen.SceneName || scene == MenuScene) return;
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new SceneNavigationCommand(GoToMenu));
    }

    static void GoToMenu() => ServiceContainer.GetService<ISceneLoadingService>()
        ?.LoadScene(MenuScene, showLoadingAnimation: false, isRemoteContent: false, product: null);

    /// <summary>Adds an image that covers the whole screen, for fades.</summary>
    public static UiImage AddCover(this Scene scene)
    {
        var root = scene.Add<UiRoot>(name: "Cover");
        root.SortingOrder = 100;
        var cover = root.Rect.AddChild("Cover").FillParent().Add<UiImage>();
        cover.Colour = CoverColour;
        return cover;
    }
}
