using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class PackagedAssetCacheTests
{
    [Fact]
    public void Packaged_asset_is_loaded_once_while_it_is_in_use()
    {
        Assets.Register("Icons/duck", () => new CachedToy("icon"));
        var icons = new ResourcesEngineObjectReadCache<CachedToy, string>(root: "Icons").AddInMemoryEngineLayer();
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
        Assets.Register("whistle", () => new CachedToy("top"));

        Assert.True(new ResourcesEngineObjectReadCache<CachedToy, string>().TryGet("whistle", out _));
    }
}
