namespace Toybox;

/// <summary>
/// Lifetime of a sound without a position, or of a sound setting. It ends when all scenes that were loaded at its last use have been
/// unloaded. A sound that starts in a loading scene therefore continues in the scenes that are loaded meanwhile.
/// </summary>
struct SceneLifetime
{
    int newestScene;

    /// <summary>Lifetime that ends together with the currently loaded scenes.</summary>
    public static SceneLifetime Current
    {
        get
        {
            // If no scene is loaded, the lifetime never ends.
            int newestScene = Scenes.Loaded.Count == 0 ? int.MaxValue : 0;
            for (int i = 0; i < Scenes.Loaded.Count; i++) newestScene = Math.Max(newestScene, Scenes.Loaded[i].Number);
            return new() { newestScene = newestScene };
        }
    }

    public readonly bool HasEnded
    {
        get
        {
            if (newestScene == int.MaxValue) return false;
            for (int i = 0; i < Scenes.Loaded.Count; i++)
                if (Scenes.Loaded[i].Number <= newestScene) return false;
            return true;
        }
    }
}
