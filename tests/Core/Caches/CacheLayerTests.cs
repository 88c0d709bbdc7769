using System.Runtime.CompilerServices;
using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class CacheLayerTests
{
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

    static List<string> Found<T>(IReadCache<T, string> cache, string keys) =>
        [.. keys.Select(key => $"{key}").Where(key => cache.TryGet(key, out _))];

    [Fact]
    public void Things_are_converted_once_while_they_live_and_anew_after_a_change()
    {
        var toys = names.AddInMemoryEngineLayer(CreateToy);
        toys.Add("a", "duck");
        Assert.True(toys.TryGet("a", out var duck) && toys.TryGet("a", out var again) && ReferenceEquals(duck, again));
        toys.Add("a", "goose");
        Assert.True(toys.TryGet("a", out var goose) && goose.Name == "goose");
        goose.IsAlive = false;
        Assert.True(toys.TryGet("a", out var other) && other != goose);
        Assert.Equal(3, createdCount);

        // What somebody still holds is answered, even after its source is gone.
        names.Remove("a");
        Assert.True(toys.TryGet("a", out _));
        toys.Remove("a");
        Assert.False(toys.TryGet("a", out _));
        GC.KeepAlive(other);
    }

    [Fact]
    public void Memory_keeps_nothing_alive_and_forgets_the_first_keys_first()
    {
        var toys = new InMemoryEngineObjectCache<Toy, string>();
        var kept = "abcd".Select(key => CreateToy($"{key}")).ToArray();
        foreach (var toy in kept) toys.Add(toy.Name, toy);
        toys.Add("a", kept[0]);
        toys.Prune(4);
        Assert.Equal(["a", "b", "c", "d"], Found(toys, "abcd"));
        toys.Prune(2);
        Assert.Equal(["c", "d"], Found(toys, "abcd"));
        AddAndForget(toys);
        GC.Collect();
        Assert.Equal(["c", "d"], Found(toys, "cde"));
        GC.KeepAlive(kept);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void AddAndForget(InMemoryEngineObjectCache<Toy, string> toys) => toys.Add("e", new("e"));
    }

    [Fact]
    public void A_layer_that_prunes_keeps_the_cache_below_its_maximum()
    {
        foreach (string key in new[] { "a", "b", "c", "d" }) names.Add(key, key);
        var few = names.AddPruneOnWriteLayer(3);
        Assert.Equal(["b", "c", "d"], Found(names, "abcd"));
        few.Add("e", "e");
        Assert.Equal(["c", "d", "e"], Found(names, "abcde"));
        var any = names.AddPruneOnWriteLayer(0);
        any.Add("a", "a");
        Assert.Equal(4, Found(names, "abcde").Count);
        any.Prune(1);
        Assert.Single(Found(names, "abcde"));
    }

    [Fact]
    public void Packaged_things_are_asked_for_once_while_somebody_uses_them()
    {
        Assets.Register("Icons/duck", () => CreateToy("icon"));
        Assets.Register("whistle", () => CreateToy("top"));
        var icons = new ResourcesEngineObjectReadCache<Toy, string>("Icons").AddInMemoryEngineLayer();
        Assert.True(icons.TryGet("duck", out var duck));
        Assets.Release("Icons/duck");
        Assert.True(icons.TryGet("duck", out var again) && ReferenceEquals(duck, again));
        duck.IsAlive = false;
        Assert.True(icons.TryGet("duck", out again) && !ReferenceEquals(duck, again));
        Assert.False(icons.TryGet("nobody", out _));
        Assert.True(new ResourcesEngineObjectReadCache<Toy, string>().TryGet("whistle", out _));
    }
}
