namespace Mobbi;

/// <summary>
/// Streams sub-scenes: keeps the current sub-scene and its two neighbours loaded, and unloads all others. The sub-scenes are loaded one at
/// a time, from left to right.
/// </summary>
sealed class SubSceneStreaming(TransitionSystem system, SubSceneSequence sequence)
{
    readonly SceneLoad?[] loadHandles = new SceneLoad?[sequence.Count];
    Coroutine? loading;
    int requestedCentre;

    /// <summary>Whether sub-scenes are being loaded. No transition can start in the meantime.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Loads the initial sub-scene. If that fails, tries the next ones to its right until a sub-scene can be loaded.</summary>
    public IEnumerator<Wait> LoadFirstAvailable(int index)
    {
        IsLoading = true;
        for (int offset = 0; offset < sequence.Count; offset++)
        {
            if (system.IsLoaded(sequence.ViewedIndex)) break;
            sequence.ViewedIndex = sequence.GetNeighbour(index, offset);
            yield return Wait.For(Load(sequence.ViewedIndex));
            DiscardIfMissing(sequence.ViewedIndex);
        }
        bool willLoadNeighbours = system.IsLoaded(sequence.ViewedIndex);
        IsLoading = willLoadNeighbours;
    }

    /// <summary>Loads a sub-scene and its neighbours, and unloads all others.</summary>
    /// <returns>Coroutine that ends when all of them are loaded.</returns>
    public Coroutine LoadAround(int index)
    {
        requestedCentre = index;
        // A coroutine that is already running continues with the new index.
        if (loading is { IsRunning: true }) return loading;
        loading = system.RunCoroutine(UnloadAndLoadSubscenesRoutine());
        return loading;
    }

    public void UnloadAll()
    {
        for (int i = 0; i < loadHandles.Length; i++) Unload(i);
    }

    IEnumerator<Wait> UnloadAndLoadSubscenesRoutine()
    {
        IsLoading = true;
        int centre;
        do
        {
            centre = requestedCentre;
            if (system.unloadScenesOnTransitions && UnloadFarFrom(centre))
            {
                Assets.ReleaseUnused();
                yield return Wait.NextFrame;
            }
            for (int i = 0; i < sequence.Count && centre == requestedCentre; i++)
            {
                if (system.IsLoaded(i) || !sequence.IsSameOrNeighbour(i, centre)) continue;
                yield return Wait.For(Load(i));
                DiscardIfMissing(i);
            }
        }
        while (centre != requestedCentre);
        IsLoading = false;
    }

    /// <summary>Unloads all sub-scenes except the given one and its neighbours.</summary>
    /// <returns>Whether any sub-scene was unloaded.</returns>
    bool UnloadFarFrom(int index)
    {
        bool hasUnloaded = false;
        for (int i = 0; i < sequence.Count; i++)
        {
            if (!system.IsLoaded(i) || sequence.IsSameOrNeighbour(i, index)) continue;
            Unload(i);
            hasUnloaded = true;
        }
        return hasUnloaded;
    }

    SceneLoad Load(int index) => loadHandles[index] = Scenes.Load(system.sceneNames[index], isAdditive: true);

    // Discards a sub-scene that could not be loaded, so that the next transition tries to load it again.
    void DiscardIfMissing(int index)
    {
        if (system.IsLoaded(index)) return;
        Log.Error($"[TransitionSystem] Sub-scene {system.sceneNames[index]} is missing.");
        Unload(index);
    }

    void Unload(int index)
    {
        if (loadHandles[index] is not { } load) return;
        loadHandles[index] = null;
        // A scene that is still being loaded is unloaded as soon as it is complete.
        bool isLoading = load.Scene is null && !load.IsDone;
        if (isLoading) load.Completed += UnloadScene;
        else UnloadScene(load);
    }

    static void UnloadScene(SceneLoad load)
    {
        if (load.Scene is { } scene) Scenes.Unload(scene);
    }
}
