namespace Mobbi;

/// <summary>Loads and unloads the individual sub-scenes of an activity.</summary>
sealed class SubSceneLoader(SubSceneRow subScenes)
{
    readonly SceneLoad?[] loadHandles = new SceneLoad?[subScenes.Count];

    /// <summary>Starts loading a sub-scene. The other sub-scenes remain loaded.</summary>
    public SceneLoad Load(int index)
    {
        var load = Scenes.Load(subScenes.GetName(index), isAdditive: true);
        loadHandles[index] = load;
        return load;
    }

    /// <summary>Discards a sub-scene that failed to load, so that the next transition tries again.</summary>
    public void DiscardFailed(int index)
    {
        Log.Error($"[TransitionSystem] Sub-scene {subScenes.GetName(index)} is missing.");
        Unload(index);
    }

    /// <summary>Unloads a sub-scene. Has no effect if it has not been loaded.</summary>
    public void Unload(int index)
    {
        if (loadHandles[index] is not { } load) return;
        loadHandles[index] = null;
        // A scene that is still being loaded is unloaded as soon as it is complete.
        bool isLoading = load.Scene is null && !load.IsDone;
        if (isLoading) load.Completed += UnloadScene;
        else UnloadScene(load);
    }

    /// <summary>Unloads all sub-scenes. Called when the player leaves the activity.</summary>
    public void UnloadAll()
    {
        for (int i = 0; i < loadHandles.Length; i++) Unload(i);
    }

    static void UnloadScene(SceneLoad load)
    {
        if (load.Scene is { } scene) Scenes.Unload(scene);
    }
}
