using Mobbi;

namespace Toybox.Game;

/// <summary>Makes everything known that can be opened.</summary>
static class SceneRegistration
{
    public static void Register()
    {
        // The first two say nothing about how fast the machine draws, so these come first.
        StartUpScenes.Register();
        Scenes.Register(SceneLoader.SceneName, static () => new LoadingScene());
        FrontEnd.Register();
        foreach (var set in PlaySetEntry.All) set.RegisterLazy();
#if EXAMPLES
        Scenes.RegisterLazy("Examples", static () => Examples.Examples.Register());
#endif
        Catalogue.Register();
    }

    /// <summary>Loads the code of every play set to learn them.</summary>
    public static IReadOnlyList<string> Names()
    {
        Scenes.ResolveAllLazy();
        return [.. Scenes.Names];
    }
}
