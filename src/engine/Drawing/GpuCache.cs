namespace Toybox;

/// <summary>Cache of meshes or textures in GPU memory. Evicts those that have not been used for some time.</summary>
/// <typeparam name="TSource">Type of the original in main memory.</typeparam>
/// <typeparam name="TResource">Type of the copy in GPU memory.</typeparam>
/// <param name="create">Creates the copy in GPU memory when it is first needed.</param>
/// <param name="maxUnusedFrames">Number of frames after which an unused copy is evicted.</param>
sealed class GpuCache<TSource, TResource>(Func<TSource, TResource> create, int maxUnusedFrames)
    where TSource : class
    where TResource : IDisposable
{
    readonly Dictionary<TSource, Entry> entries = new(ReferenceEqualityComparer.Instance);
    int frame;

    /// <summary>Returns the GPU copy of a mesh or texture, creating it if necessary.</summary>
    public TResource Get(TSource source)
    {
        if (!entries.TryGetValue(source, out var entry))
        {
            entry = new(create(source));
            entries[source] = entry;
        }
        entry.LastUsed = frame;
        return entry.Resource;
    }

    /// <summary>
    /// Marks a cached mesh or texture as recently used, so that it is not evicted. Returns false if it is not in the cache.
    /// </summary>
    public bool TryMarkUsed(TSource source)
    {
        if (!entries.TryGetValue(source, out var entry)) return false;
        entry.LastUsed = frame;
        return true;
    }

    /// <summary>Evicts unused meshes or textures from GPU memory. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        frame++;
        if (frame % maxUnusedFrames == 0) Delete(usedBefore: frame - maxUnusedFrames);
    }

    /// <summary>Deletes all cached meshes or textures from GPU memory.</summary>
    public void Clear() => Delete(usedBefore: int.MaxValue);

    void Delete(int usedBefore)
    {
        foreach (var (source, entry) in entries)
        {
            if (entry.LastUsed >= usedBefore) continue;
            entry.Resource.Dispose();
            entries.Remove(source);
        }
    }

    sealed class Entry(TResource resource)
    {
        public TResource Resource => resource;

        /// <summary>Number of the frame in which the mesh or texture was last used.</summary>
        public int LastUsed { get; set; }
    }
}
