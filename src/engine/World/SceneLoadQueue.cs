namespace Toybox;

/// <summary>Queue of scenes that are being loaded. Scenes are added to the world in the order in which they are requested.</summary>
static class SceneLoadQueue
{
    static readonly Queue<SceneLoad> loads = [];

    public static bool IsEmpty => loads.Count == 0;

    public static void Add(SceneLoad load) => loads.Enqueue(load);

    /// <summary>Adds scenes that have finished building in the background to the world. Called at the start of each frame.</summary>
    public static void AddBuiltScenes()
    {
        while (loads.TryPeek(out var load) && load.IsBuilt)
        {
            loads.Dequeue();
            load.StoreResult();
            if (load.Error is not null) Log.Exception(load.Error);
            if (load.Scene is not null) Scenes.Enter(load.Scene, load.IsAdditive);
            load.Complete();
        }
    }

    /// <summary>Runs frames until the requested scene has been loaded, and any further scene that replaces it in turn.</summary>
    public static void RunUntilLoaded()
    {
        while (loads.TryPeek(out var load) && !load.IsAdditive)
        {
            load.Wait();
            World.Step();
        }
    }

    public static void Clear() => loads.Clear();
}
