namespace Toybox;

/// <summary>
/// Lifetime of a sound without a position, or of a sound setting. It ends when all scenes that were loaded at its last use have been
/// unloaded. A sound that starts during a loading screen therefore continues in the scenes that are loaded meanwhile.
/// </summary>
/// <param name="NewestScene">Highest number of the loaded scenes. Null if there were none; the lifetime then never ends.</param>
readonly record struct SceneLifetime(int? NewestScene)
{
    /// <summary>Lifetime that ends when all currently loaded scenes have been unloaded.</summary>
    public static SceneLifetime Current
    {
        get
        {
            int? newest = null;
            for (int i = 0; i < Scenes.Loaded.Count; i++) newest = Math.Max(newest ?? 0, Scenes.Loaded[i].Number);
            return new(newest);
        }
    }

    public bool HasEnded
    {
        get
        {
            if (NewestScene is null) return false;
            for (int i = 0; i < Scenes.Loaded.Count; i++)
                if (Scenes.Loaded[i].Number <= NewestScene) return false;
            return true;
        }
    }
}
