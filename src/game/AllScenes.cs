using Mobbi;

namespace Toybox.Game;

/// <summary>Makes everything known that can be opened.</summary>
static class AllScenes
{
    public static void Register()
    {
        Examples.Examples.Register();
        Scenes.Register(SceneLoader.SceneName, static () => new LoadingScene());
        FirstScenes.Register();
        FrontEnd.Register();
        // It looks which play sets there are.
        Catalogue.Register();
    }
}
