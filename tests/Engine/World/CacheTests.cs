namespace Toybox.Engine.Tests;

public sealed class CacheTests
{
    [Fact]
    public void Full_cache_discards_the_least_recently_used_item()
    {
        var cache = new Cache<int, object>(capacity: 10);
        object recentlyUsed = Get(0);
        object discarded = Get(1);
        for (int key = 2; key < 50; key++)
        {
            Get(key);
            Assert.Same(recentlyUsed, Get(0));
        }
        Assert.NotSame(discarded, Get(1));

        object Get(int key) => cache.GetOrCreate(key, static _ => new());
    }
}
