using System.Runtime.CompilerServices;
using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class CacheLayerTests
{
    /// <summary>Test double for a cached object that is created from a name. A test can mark it as destroyed.</summary>
    sealed class Toy(string name) : IDestroyable
    {
        public string Name => name;

        public bool IsAlive { get; set; } = true;
    }

    readonly ICache<string, string, string> nameCache = BaseCaches.Preferences("names");
    int createdCount;

    public CacheLayerTests()
    {
        World.Start();
        nameCache.Prune(0);
    }

    Toy CreateToy(string name)
    {
        createdCount++;
        return new(name);
    }

    /// <summary>Returns those of the given keys that are in the cache.</summary>
    /// <param name="keys">Keys to look up.</param>
    static List<string> FindKeys<T>(IReadCache<T, string> cache, string[] keys) =>
        [.. keys.Where(key => cache.TryGet(key, out _))];

    [Fact]
    public void Object_is_created_once_and_again_after_a_change()
    {
        var toys = nameCache.AddInMemoryEngineLayer(CreateToy);
        toys.Add("a", "duck");
        Assert.True(toys.TryGet("a", out var duck));
        Assert.True(toys.TryGet("a", out var sameDuck));
        Assert.Same(duck, sameDuck);

        toys.Add("a", "goose");
        Assert.True(toys.TryGet("a", out var goose));
        Assert.Equal("goose", goose.Name);

        goose.IsAlive = false;
        Assert.True(toys.TryGet("a", out var newGoose));
        Assert.NotSame(goose, newGoose);
        Assert.Equal(3, createdCount);
    }

    [Fact]
    public void Object_in_use_is_found_after_its_source_was_removed()
    {
        var toys = nameCache.AddInMemoryEngineLayer(CreateToy);
        toys.Add("a", "duck");
        Assert.True(toys.TryGet("a", out var duck));

        nameCache.Remove("a");
        Assert.True(toys.TryGet("a", out _));

        GC.KeepAlive(duck);

        toys.Remove("a");
        Assert.False(toys.TryGet("a", out _));
    }

    [Fact]
    public void Memory_cache_removes_the_oldest_keys_first()
    {
        var cache = new InMemoryEngineObjectCache<Toy, string>();
        var toys = "abcd".Select(key => CreateToy($"{key}")).ToArray();
        foreach (var toy in toys) cache.Add(toy.Name, toy);
        cache.Prune(4);
        Assert.Equal(["a", "b", "c", "d"], FindKeys(cache, ["a", "b", "c", "d"]));

        cache.Prune(2);
        Assert.Equal(["c", "d"], FindKeys(cache, ["a", "b", "c", "d"]));

        GC.KeepAlive(toys);
    }

    [Fact]
    public void Adding_a_key_again_does_not_renew_it()
    {
        var cache = new InMemoryEngineObjectCache<Toy, string>();
        var first = CreateToy("first");
        var second = CreateToy("second");
        cache.Add("a", first);
        cache.Add("b", second);

        cache.Add("a", first);
        cache.Prune(1);

        Assert.Equal(["b"], FindKeys(cache, ["a", "b"]));

        GC.KeepAlive(first);
        GC.KeepAlive(second);
    }

    [Fact]
    public void Memory_cache_does_not_keep_its_objects_alive()
    {
        var cache = new InMemoryEngineObjectCache<Toy, string>();
        var kept = CreateToy("kept");
        cache.Add("a", kept);
        AddAndForget(cache);

        GC.Collect();

        Assert.Equal(["a"], FindKeys(cache, ["a", "b"]));

        GC.KeepAlive(kept);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void AddAndForget(InMemoryEngineObjectCache<Toy, string> cache) => cache.Add("b", new("forgotten"));
    }

    [Fact]
    public void Prune_layer_limits_the_size_of_a_cache()
    {
        foreach (string key in new[] { "a", "b", "c", "d" }) nameCache.Add(key, key);
        var limited = nameCache.AddPruneOnWriteLayer(3);
        Assert.Equal(["b", "c", "d"], FindKeys(nameCache, ["a", "b", "c", "d"]));

        limited.Add("e", "e");
        Assert.Equal(["c", "d", "e"], FindKeys(nameCache, ["a", "b", "c", "d", "e"]));

        var unlimited = nameCache.AddPruneOnWriteLayer(0);
        unlimited.Add("a", "a");
        Assert.Equal(4, FindKeys(nameCache, ["a", "b", "c", "d", "e"]).Count);

        unlimited.Prune(1);
        Assert.Single(FindKeys(nameCache, ["a", "b", "c", "d", "e"]));
    }

    [Fact]
    public void Packaged_asset_is_loaded_once_while_it_is_in_use()
    {
        Assets.Register("Icons/duck", () => CreateToy("icon"));
        var icons = new ResourcesEngineObjectReadCache<Toy, string>(root: "Icons").AddInMemoryEngineLayer();
        Assert.True(icons.TryGet("duck", out var duck));

        Assets.Release("Icons/duck");
        Assert.True(icons.TryGet("duck", out var sameDuck));
        Assert.Same(duck, sameDuck);

        duck.IsAlive = false;
        Assert.True(icons.TryGet("duck", out var newDuck));
        Assert.NotSame(duck, newDuck);
        Assert.False(icons.TryGet("nobody", out _));
    }

    [Fact]
    public void Packaged_asset_can_be_in_the_top_folder()
    {
        Assets.Register("whistle", () => CreateToy("top"));

        Assert.True(new ResourcesEngineObjectReadCache<Toy, string>().TryGet("whistle", out _));
    }
}
