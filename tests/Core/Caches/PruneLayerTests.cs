using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class PruneLayerTests
{
    [Fact]
    public void Prune_layer_limits_the_size_of_a_cache()
    {
        var nameCache = BaseCaches.Preferences("names");
        foreach (string key in new[] { "a", "b", "c", "d" }) nameCache.Add(key, key);
        var limited = nameCache.AddPruneOnWriteLayer(3);
        Assert.Equal(["b", "c", "d"], nameCache.FindKeys("a", "b", "c", "d"));

        limited.Add("e", "e");
        Assert.Equal(["c", "d", "e"], nameCache.FindKeys("a", "b", "c", "d", "e"));

        var unlimited = nameCache.AddPruneOnWriteLayer(0);
        unlimited.Add("a", "a");
        Assert.Equal(4, nameCache.FindKeys("a", "b", "c", "d", "e").Count);

        unlimited.Prune(1);
        Assert.Single(nameCache.FindKeys("a", "b", "c", "d", "e"));
    }
}
