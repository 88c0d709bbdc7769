using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>The screens around the play sets.</summary>
static class FrontEnd
{
    public const string Menu = MainMenu.SceneName;
    public const string Parents = ParentCenter.SceneName;
    public const string Content = "ContentController";

    /// <summary>The colour that screens fade into and come out of.</summary>
    public static readonly Tint CoverColour = new Colour(0xBFE6F4);

    public static void Register()
    {
        Scenes.Register(LandingPage.SceneName, static () => new LandingScene());
        Scenes.Register(Menu, static () => new MainMenuScene());
        Scenes.Register(Parents, static () => new ParentCenterScene());
        GoalPrefabs.Register();
        Assets.Add(Content, static () =>
            new ContentController { sidePanelShowSound = Sound.Clip("panel_swish"), sidePanelClickedSound = Sound.Clip("panel_tap") });
    }

    /// <summary>Opens any scene as the first one. Its way back leads to the menu, as if it had been chosen there.</summary>
    public static void OpenFirst(string scene)
    {
        Scenes.Load(scene);
        if (scene == PreloadScreen.SceneName || scene == Menu) return;
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new SceneNavigationCommand(static () =>
            ServiceContainer.GetService<ISceneLoadingService>()?.LoadScene(Menu, false, false, null)));
    }

    /// <summary>Lies over a whole screen, and over nothing else.</summary>
    public static UiImage AddCover(this Scene scene)
    {
        var root = scene.Add<UiRoot>(name: "Cover");
        root.SortingOrder = 100;
        var cover = root.Rect.Add("Cover").Fill().Add<UiImage>();
        cover.Colour = CoverColour;
        return cover;
    }
}
