using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Registers the screens outside the activities: title screen, main menu and parents' area.</summary>
static class FrontEnd
{
    public const string MenuScene = MainMenu.SceneName;
    public const string ParentsScene = ParentCenter.SceneName;
    public const string ContentAsset = "ContentController";

    /// <summary>Fade colour for transitions between the menu screens.</summary>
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

    /// <summary>Opens the app's first scene, with the main menu as the destination of the back button.</summary>
    public static void OpenWithMenuBehind(string scene)
    {
        Scenes.Load(scene);
        if (scene == PreloadScreen.SceneName || scene == MenuScene) return;
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new SceneNavigationCommand(GoToMenu));
    }

    static void GoToMenu() => ServiceContainer.GetService<ISceneLoadingService>()
        ?.LoadScene(MenuScene, showLoadingAnimation: false, isRemoteContent: false, product: null);

    /// <summary>Adds a full-screen image for fades.</summary>
    public static UiImage AddCover(this Scene scene)
    {
        var root = scene.Add<UiRoot>(name: "Cover");
        root.SortingOrder = 100;
        var cover = root.Rect.AddChild("Cover").FillParent().Add<UiImage>();
        cover.Colour = CoverColour;
        return cover;
    }
}
