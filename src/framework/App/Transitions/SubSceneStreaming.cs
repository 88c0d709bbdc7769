namespace Mobbi;

/// <summary>
/// Keeps the sub-scene where the child is and both its neighbours loaded, and unloads those that are further away: one at a time, from left
/// to right.
/// </summary>
sealed class SubSceneStreaming(TransitionSystem system, SubSceneSequence ring)
{
    readonly SceneLoad?[] loadHandles = new SceneLoad?[ring.Count];
    Coroutine? loading;
    int middle;

    /// <summary>As long as they are, the view does not move on.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>
    /// Loads the sub-scene with which the activity begins. If it cannot be loaded, the child should not have to stay away from all others:
    /// then the next one on the right becomes the current one.
    /// </summary>
    public IEnumerator<Wait> LoadFirst(int index)
    {
        IsLoading = true;
        for (int tried = 0; tried < ring.Count && !system.IsLoaded(ring.Current); tried++)
        {
            ring.Current = ring.NeighbourOf(index, tried);
            yield return Wait.For(Load(ring.Current));
            LoadIfMissing(ring.Current);
        }
        // Those beside it are still to come.
        IsLoading = system.IsLoaded(ring.Current);
    }

    /// <returns>It ends when all that belongs there is loaded.</returns>
    public Coroutine LoadAround(int index)
    {
        middle = index;
        // One that is under way looks at the new middle too.
        return loading is { IsRunning: true } ? loading : loading = system.Run(UnloadAndLoadSubscenesRoutine());
    }

    public void UnloadAll()
    {
        for (int i = 0; i < loadHandles.Length; i++) Unload(i);
    }

    IEnumerator<Wait> UnloadAndLoadSubscenesRoutine()
    {
        IsLoading = true;
        int around;
        do
        {
            around = middle;
            if (system.unloadScenesOnTransitions && UnloadFarFrom(around))
            {
                Assets.ReleaseUnused();
                yield return Wait.Frame;
            }
            for (int i = 0; i < ring.Count && around == middle; i++)
            {
                if (system.IsLoaded(i) || !ring.IsSameOrNeighbour(i, around)) continue;
                yield return Wait.For(Load(i));
                LoadIfMissing(i);
            }
        }
        while (around != middle);
        IsLoading = false;
    }

    /// <returns>Whether there was anything to unload.</returns>
    bool UnloadFarFrom(int index)
    {
        bool hasUnloaded = false;
        for (int i = 0; i < ring.Count; i++)
        {
            if (!system.IsLoaded(i) || ring.IsSameOrNeighbour(i, index)) continue;
            Unload(i);
            hasUnloaded = true;
        }
        return hasUnloaded;
    }

    SceneLoad Load(int index) => loadHandles[index] = Scenes.Load(system.sceneNames[index], onTop: true);

    // One that is missing is tried again with the next move.
    void LoadIfMissing(int index)
    {
        if (system.IsLoaded(index)) return;
        Log.Error($"[TransitionSystem] Sub-scene {system.sceneNames[index]} is missing.");
        Unload(index);
    }

    void Unload(int index)
    {
        if (loadHandles[index] is not { } load) return;
        loadHandles[index] = null;
        if (load.Scene is { } scene) Scenes.Unload(scene);
        // The activity may be left while one is still on its way.
        else if (!load.IsDone) load.Completed += static late =>
        {
            if (late.Scene is { } scene) Scenes.Unload(scene);
        };
    }
}
