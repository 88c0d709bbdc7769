using Mobbi.UI;

namespace Toybox.Game;

/// <summary>The screens around the play sets.</summary>
static class FrontEnd
{
    public const string Menu = "SCN_MainMenu", Parents = "SCN_ParentCenter", Content = "ContentController";

    /// <summary>The colour that screens fade into and come out of.</summary>
    public static readonly Tint Cover = new Colour(0xBFE6F4);

    public static void Register()
    {
        Scenes.Register(LandingPage.SceneName, static () => new LandingScene());
        Scenes.Register(Menu, static () => new MainMenuScene());
        Scenes.Register(Parents, static () => new ParentCenterScene());
        GoalDesigns.Register();
        Assets.Add(Content, static () => new ContentController { sidePanelShowSound = Sound.Clip("panel_swish"), sidePanelClickedSound = Sound.Clip("panel_tap") });
    }

    /// <summary>Lies over a whole screen, and over nothing else.</summary>
    public static UiImage AddCover(this Scene scene)
    {
        var root = scene.Add<UiRoot>(name: "Cover");
        root.SortingOrder = 100;
        var cover = root.Rect.Add("Cover").Fill().With<UiImage>();
        cover.Colour = Cover;
        return cover;
    }
}
