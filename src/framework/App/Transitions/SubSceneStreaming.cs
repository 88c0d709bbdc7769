namespace Mobbi;

/// <summary>
/// Streams sub-scenes: keeps the current sub-scene and its two neighbours loaded, and unloads all others. Sub-scenes are loaded one at a
/// time, from left to right.
/// </summary>
sealed class SubSceneStreaming(TransitionSystem transitionSystem, SubSceneRow subScenes, SubSceneSequence sequence)
{
    readonly SubSceneLoader loader = new(subScenes);
    Coroutine? loading;
    int requestedCentre;

    /// <summary>Whether sub-scenes are being loaded. No transition can start in the meantime.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>
    /// Loads the initial sub-scene and makes it the current one. If loading fails, tries the sub-scenes to its right, one after the other.
    /// </summary>
    public IEnumerator<Wait> ViewFirstAvailable(int index)
    {
        IsLoading = true;
        for (int offset = 0; offset < subScenes.Count; offset++)
        {
            int candidate = sequence.GetNeighbour(index, offset);
            sequence.ViewedIndex = candidate;
            foreach (var load in LoadIfMissing(candidate)) yield return load;
            if (subScenes.IsLoaded(candidate)) break;
        }
        IsLoading = false;
    }

    /// <summary>Loads a sub-scene and its neighbours, and unloads all others.</summary>
    /// <returns>Coroutine that ends when all of them are loaded.</returns>
    public Coroutine LoadAround(int index)
    {
        requestedCentre = index;
        // A coroutine that is already running continues with the new index.
        if (loading is { IsRunning: true }) return loading;
        loading = transitionSystem.RunCoroutine(UnloadAndLoadSubscenesRoutine());
        return loading;
    }

    public void UnloadAll() => loader.UnloadAll();

    IEnumerator<Wait> UnloadAndLoadSubscenesRoutine()
    {
        IsLoading = true;
        int centre;
        do
        {
            centre = requestedCentre;
            bool hasUnloaded = transitionSystem.unloadScenesOnTransitions && TryUnloadFarFrom(centre);
            if (hasUnloaded)
            {
                Assets.ReleaseUnused();
                yield return Wait.NextFrame;
            }
            foreach (var load in LoadMissingAround(centre)) yield return load;
        }
        while (centre != requestedCentre);
        IsLoading = false;
    }

    // Loads a sub-scene and its neighbours, one after the other, until others are requested.
    IEnumerable<Wait> LoadMissingAround(int centre)
    {
        for (int i = 0; i < subScenes.Count && centre == requestedCentre; i++)
        {
            if (!sequence.IsSameOrNeighbour(i, centre)) continue;
            foreach (var load in LoadIfMissing(i)) yield return load;
        }
    }

    IEnumerable<Wait> LoadIfMissing(int index)
    {
        if (subScenes.IsLoaded(index)) yield break;
        yield return Wait.For(loader.Load(index));
        if (!subScenes.IsLoaded(index)) loader.DiscardFailed(index);
    }

    /// <summary>Unloads all sub-scenes except the given one and its neighbours.</summary>
    /// <returns>Whether any sub-scenes were unloaded.</returns>
    bool TryUnloadFarFrom(int index)
    {
        bool hasUnloaded = false;
        for (int i = 0; i < subScenes.Count; i++)
        {
            if (!subScenes.IsLoaded(i) || sequence.IsSameOrNeighbour(i, index)) continue;
            loader.Unload(i);
            hasUnloaded = true;
        }
        return hasUnloaded;
    }
}
