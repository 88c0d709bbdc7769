using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

public sealed class VantaroButtonTests
{
    readonly FakeGamesSdk platform = new();
    readonly VantaroButtonManager manager;

    public VantaroButtonTests()
    {
        World.Start();
        VantaroGamesSdk.Instance = platform;
        manager = new SceneObject().Add<VantaroButtonManager>();
    }

    [Fact]
    public void Platform_button_has_only_one_manager()
    {
        var secondManager = new SceneObject().Add<VantaroButtonManager>();
        World.Step();
        Assert.True(platform.IsButtonShown);
        Assert.False(secondManager.IsAlive);
        Assert.Equal(manager, VantaroButtonManager.Instance);
    }

    [Fact]
    public void Hidden_button_is_shown_again_when_the_overlay_closes()
    {
        World.Step();
        manager.HideVantaroButton();
        Assert.False(platform.IsButtonShown);

        VantaroGamesSdk.HideOverlay();
        Assert.True(platform.IsButtonShown);
    }

    [Fact]
    public void Button_disappears_with_its_manager()
    {
        World.Step();
        manager.Object.DestroyNow();
        Assert.False(platform.IsButtonShown);
        Assert.Null(VantaroButtonManager.Instance);
    }
}
