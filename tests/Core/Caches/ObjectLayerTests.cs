using Quillmark.Caches;

namespace Toybox.Core.Tests;

/// <summary>
/// Tests for a two-level cache: objects in memory, on top of a cache in the preferences that stores the names from which they are created.
/// </summary>
public sealed class ObjectLayerTests
{
    readonly ICache<string, string, string> nameCache = BaseCaches.Preferences("names");

    int createdCount;

    [Fact]
    public void Object_is_created_only_once()
    {
        var toys = nameCache.AddInMemoryEngineLayer(CreateToy);
        toys.Add("a", "duck");

        Assert.True(toys.TryGet("a", out var duck));
        Assert.True(toys.TryGet("a", out var sameDuck));

        Assert.Same(duck, sameDuck);
        Assert.Equal(1, createdCount);
    }

    [Fact]
    public void Object_is_created_again_after_a_change_of_its_source()
    {
        var toys = nameCache.AddInMemoryEngineLayer(CreateToy);
        toys.Add("a", "duck");
        Assert.True(toys.TryGet("a", out _));

        toys.Add("a", "goose");

        Assert.True(toys.TryGet("a", out var goose));
        Assert.Equal("goose", goose.Name);
        Assert.Equal(2, createdCount);
    }

    [Fact]
    public void Destroyed_object_is_created_again()
    {
        var toys = nameCache.AddInMemoryEngineLayer(CreateToy);
        toys.Add("a", "goose");
        Assert.True(toys.TryGet("a", out var goose));

        goose.IsAlive = false;

        Assert.True(toys.TryGet("a", out var newGoose));
        Assert.NotSame(goose, newGoose);
        Assert.Equal(2, createdCount);
    }

    [Fact]
    public void Object_in_use_is_found_after_its_source_was_removed()
    {
        var toys = nameCache.AddInMemoryEngineLayer(static name => new CachedToy(name));
        toys.Add("a", "duck");
        Assert.True(toys.TryGet("a", out var duck));

        nameCache.Remove("a");
        Assert.True(toys.TryGet("a", out _));

        GC.KeepAlive(duck);

        toys.Remove("a");
        Assert.False(toys.TryGet("a", out _));
    }

    CachedToy CreateToy(string name)
    {
        createdCount++;
        return new(name);
    }
}
