using Mobbi;
using Mobbi.CreativeBuilding;
using Mobbi.TrainSetGo;

namespace Toybox.Game;

/// <summary>Makes everything known that can be opened.</summary>
static class AllScenes
{
    public static void Register()
    {
        // The first two say nothing about how fast the machine draws, so these come first.
        FirstScenes.Register();
        Examples.Examples.Register();
        Scenes.Register(SceneLoader.SceneName, static () => new LoadingScene());
        FrontEnd.Register();
        CreativeBuildingSet.Register();
        TrainSetGoSet.Register();
        // It looks which play sets there are.
        Catalogue.Register();
    }
}
