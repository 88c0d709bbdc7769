using Mobbi;
using Mobbi.LifeCycle;
using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

public sealed class PlatformEventTests
{
    public PlatformEventTests()
    {
        World.Start();
    }

    [Fact]
    public void Platform_button_has_only_one_manager()
    {
        var platform = new FakeGamesSdk();
        VantaroGamesSdk.Instance = platform;
        var firstManager = new SceneObject().Add<VantaroButtonManager>();
        var secondManager = new SceneObject().Add<VantaroButtonManager>();

        World.Step();
        Assert.True(platform.IsButtonShown);
        Assert.False(secondManager.IsAlive);
        Assert.Equal(firstManager, VantaroButtonManager.Instance);

        firstManager.HideVantaroButton();
        VantaroGamesSdk.HideOverlay();
        Assert.True(platform.IsButtonShown);

        firstManager.Object.DestroyNow();
        Assert.False(platform.IsButtonShown);
        Assert.Null(VantaroButtonManager.Instance);
    }

    [Fact]
    public void Pause_and_resume_are_reported_once_each_by_whichever_source_is_first()
    {
        var events = new List<string>();
        var lifeCycle = LifeCycleService.Instance;

        lifeCycle.OnMessage("DidEnterBackground");
        lifeCycle.OnDidEnterBackground += () => events.Add("gone");
        lifeCycle.OnWillEnterForeground += () => events.Add("back");
        World.SetPaused(true);
        World.SetPaused(false);
        lifeCycle.OnMessage("DidEnterBackground");
        lifeCycle.OnMessage("didenterbackground");
        lifeCycle.OnMessage("WillEnterForeground");

        Assert.Equal(["gone", "back", "gone", "back"], events);
    }
}
