using Quillmark.Caches;

namespace Toybox.Core.Tests;

static class CacheExtensions
{
    /// <summary>Returns those of the given keys that are in the cache.</summary>
    public static List<string> FindKeys<T>(this IReadCache<T, string> cache, params string[] keys) =>
        [.. keys.Where(key => cache.TryGet(key, out _))];
}
