namespace Toybox;

/// <summary>
/// Lifetime of a sound without a position, or of a sound setting. It ends when all scenes are gone that were loaded at its last use. A
/// sound that starts during a loading scene therefore continues after that scene, but ends with its play set.
/// </summary>
struct SceneLifetime
{
    int newestScene;

    /// <summary>Lifetime that depends on the scenes which are loaded now.</summary>
    public static SceneLifetime Current
    {
        get
        {
            // Without a scene, the lifetime never ends.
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
