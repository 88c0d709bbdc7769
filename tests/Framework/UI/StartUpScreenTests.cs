using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class StartUpScreenTests
{
    readonly List<(string Name, double Seconds)> events = [];

    public StartUpScreenTests()
    {
        World.Start();
        Scenes.Register("Next", () => new EmptyScene());
    }

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }

    SplashScreen Open()
    {
        var group = new SceneObject(name: "Picture").Add<UiRoot>().Object.Add<UiGroup>();
        var splash = new SceneObject(name: "Splash")
            .Add<SplashScreen>(splash =>
            {
                splash.splashGroup = group;
                splash.nextSceneNameForVantaro = "Next";
            });
        splash.OnFadeOut += _ => events.Add(("fades", Time.Now));
        Scenes.SceneLoaded += scene => events.Add((scene.Name, Time.Now));
        return splash;
    }

    static void Touch()
    {
        Pointers.Press(1, new(100));
        World.Step();
        Pointers.Release(1);
        World.Step();
    }

    [Theory]
    // Each test case consists of the time of the touch, and the time at which the fade begins, in seconds.
    [InlineData(9, 5)]
    [InlineData(.3f, 5)]
    [InlineData(1, 1)]
    public void Splash_screen_can_be_skipped_once_it_is_fully_visible(float touchSeconds, float fadeSeconds)
    {
        Open();
        World.Simulate(touchSeconds);
        Touch();
        // A second touch has no effect.
        Touch();
        World.Simulate(9);

        Assert.Equal(["fades", "Next"], events.Select(static entry => entry.Name));
        Assert.Equal([fadeSeconds, fadeSeconds + 1.5f], events.Select(static entry => MathF.Round((float)entry.Seconds, 1)));
    }

    [Fact]
    public void Update_notice_can_be_confirmed_only_after_a_short_delay()
    {
        Preferences.Delete(AddressableUpdateNotificationSplash.HasUpdated);
        var root = new SceneObject(name: "Screen").Add<UiRoot>();
        var ok = root.Rect.AddChild("OK").Add<UiButton>();
        root.Object.Add<AddressableUpdateNotificationSplash>(notice =>
        {
            notice.okButton = ok;
            notice.splashGroup = root.Object.Add<UiGroup>();
            notice.nextSceneName = "Next";
        });
        World.Simulate(.2f);
        ok.Click();
        World.Simulate(.5f);
        Assert.Equal(0, Preferences.GetInt(AddressableUpdateNotificationSplash.HasUpdated));

        ok.Click();
        Assert.Equal(1, Preferences.GetInt(AddressableUpdateNotificationSplash.HasUpdated));
        Assert.False(ok.IsInteractable);

        World.Simulate(1.2f);
        Assert.Equal("Next", Scenes.Active.Name);
    }
}
