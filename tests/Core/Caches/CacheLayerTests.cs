using System.Runtime.CompilerServices;
using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class CacheLayerTests
{
    /// <summary>Object that a cache layer creates from a stored name.</summary>
    sealed class Toy(string name) : IDestroyable
    {
        public string Name => name;

        public bool IsAlive { get; set; } = true;
    }

    readonly ICache<string, string, string> names = BaseCaches.Preferences("names");
    int createdCount;

    public CacheLayerTests()
    {
        World.Start();
        names.Prune(0);
    }

    Toy CreateToy(string name)
    {
        createdCount++;
        return new(name);
    }

    /// <summary>Returns the keys that a cache contains, out of a list of letters.</summary>
    static List<string> FindKeys<T>(IReadCache<T, string> cache, string keys) =>
        [.. keys.Select(key => $"{key}").Where(key => cache.TryGet(key, out _))];

    [Fact]
    public void Object_is_created_once_and_again_after_a_change()
    {
        var toys = names.AddInMemoryEngineLayer(CreateToy);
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

        // Objects in use are still found after their source was removed.
        names.Remove("a");
        Assert.True(toys.TryGet("a", out _));
        toys.Remove("a");
        Assert.False(toys.TryGet("a", out _));
        GC.KeepAlive(newGoose);
    }

    [Fact]
    public void Memory_cache_has_weak_references_and_removes_the_oldest_keys_first()
    {
        var toys = new InMemoryEngineObjectCache<Toy, string>();
        var kept = "abcd".Select(key => CreateToy($"{key}")).ToArray();
        foreach (var toy in kept) toys.Add(toy.Name, toy);
        toys.Add("a", kept[0]);
        toys.Prune(4);
        Assert.Equal(["a", "b", "c", "d"], FindKeys(toys, "abcd"));
        toys.Prune(2);
        Assert.Equal(["c", "d"], FindKeys(toys, "abcd"));
        AddAndForget(toys);
        GC.Collect();
        Assert.Equal(["c", "d"], FindKeys(toys, "cde"));
        GC.KeepAlive(kept);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void AddAndForget(InMemoryEngineObjectCache<Toy, string> toys) => toys.Add("e", new("e"));
    }

    [Fact]
    public void Prune_layer_limits_the_size_of_a_cache()
    {
        foreach (string key in new[] { "a", "b", "c", "d" }) names.Add(key, key);
        var limited = names.AddPruneOnWriteLayer(3);
        Assert.Equal(["b", "c", "d"], FindKeys(names, "abcd"));
        limited.Add("e", "e");
        Assert.Equal(["c", "d", "e"], FindKeys(names, "abcde"));
        var unlimited = names.AddPruneOnWriteLayer(0);
        unlimited.Add("a", "a");
        Assert.Equal(4, FindKeys(names, "abcde").Count);
        unlimited.Prune(1);
        Assert.Single(FindKeys(names, "abcde"));
    }

    [Fact]
    public void Packaged_asset_is_loaded_once_while_it_is_in_use()
    {
        Assets.Register("Icons/duck", () => CreateToy("icon"));
        Assets.Register("whistle", () => CreateToy("top"));
        var icons = new ResourcesEngineObjectReadCache<Toy, string>("Icons").AddInMemoryEngineLayer();
        Assert.True(icons.TryGet("duck", out var duck));
        Assets.Release("Icons/duck");
        Assert.True(icons.TryGet("duck", out var sameDuck));
        Assert.Same(duck, sameDuck);
        duck.IsAlive = false;
        Assert.True(icons.TryGet("duck", out var newDuck));
        Assert.NotSame(duck, newDuck);
        Assert.False(icons.TryGet("nobody", out _));
        Assert.True(new ResourcesEngineObjectReadCache<Toy, string>().TryGet("whistle", out _));
    }
}
