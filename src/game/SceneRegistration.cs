using Mobbi;

namespace Toybox.Game;

/// <summary>Registers all scenes of the app.</summary>
static class SceneRegistration
{
    public static void Register()
    {
        // The start-up scenes come first, because the quality control does not measure the first two scenes.
        StartUpScenes.Register();
        Scenes.Register(SceneLoader.SceneName, static () => new LoadingScene());
        FrontEnd.Register();
        foreach (var set in PlaySetEntry.All) set.RegisterLazy();
#if EXAMPLES
        Scenes.RegisterLazy("Examples", static () => Examples.Examples.Register());
#endif
        Catalogue.Register();
    }

    /// <summary>Returns the names of all scenes. Loads the assemblies of all play sets.</summary>
    public static IReadOnlyList<string> GetSceneNames()
    {
        Scenes.ResolveAllLazy();
        return [.. Scenes.Names];
    }
}
