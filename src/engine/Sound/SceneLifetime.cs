namespace Toybox;

/// <summary>
/// How long a sound without a place, or a setting, lasts: as long as any scene that was there when it was last used. So what begins while a
/// loading scene is still up outlives that one, and what belongs to a play set ends with it.
/// </summary>
struct SceneLifetime
{
    int newest;

    public static SceneLifetime Current
    {
        get
        {
            // Without a scene there is nothing to end with.
            int newest = Scenes.Loaded.Count == 0 ? int.MaxValue : 0;
            for (int i = 0; i < Scenes.Loaded.Count; i++) newest = Math.Max(newest, Scenes.Loaded[i].Number);
            return new() { newest = newest };
        }
    }

    public readonly bool HasEnded
    {
        get
        {
            if (newest == int.MaxValue) return false;
            for (int i = 0; i < Scenes.Loaded.Count; i++)
                if (Scenes.Loaded[i].Number <= newest) return false;
            return true;
        }
    }
}
