using System.Runtime.CompilerServices;
using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class MemoryCacheTests
{
    readonly InMemoryEngineObjectCache<CachedToy, string> cache = new();

    [Fact]
    public void Memory_cache_removes_the_oldest_keys_first()
    {
        var toys = "abcd".Select(key => new CachedToy($"{key}")).ToArray();
        foreach (var toy in toys) cache.Add(toy.Name, toy);
        cache.Prune(4);
        Assert.Equal(["a", "b", "c", "d"], cache.FindKeys("a", "b", "c", "d"));

        cache.Prune(2);
        Assert.Equal(["c", "d"], cache.FindKeys("a", "b", "c", "d"));

        GC.KeepAlive(toys);
    }

    [Fact]
    public void Adding_a_key_again_does_not_renew_it()
    {
        var first = new CachedToy("first");
        var second = new CachedToy("second");
        cache.Add("a", first);
        cache.Add("b", second);

        cache.Add("a", first);
        cache.Prune(1);

        Assert.Equal(["b"], cache.FindKeys("a", "b"));

        GC.KeepAlive(first);
        GC.KeepAlive(second);
    }

    [Fact]
    public void Memory_cache_does_not_keep_its_objects_alive()
    {
        var kept = new CachedToy("kept");
        cache.Add("a", kept);
        AddAndForget(cache);

        GC.Collect();

        Assert.Equal(["a"], cache.FindKeys("a", "b"));

        GC.KeepAlive(kept);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void AddAndForget(InMemoryEngineObjectCache<CachedToy, string> cache) => cache.Add("b", new("forgotten"));
    }
}
