using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class StartUpScreenTests
{
    readonly List<(string What, double When)> events = [];

    public StartUpScreenTests()
    {
        World.Start();
        Scenes.Register("Next", () => new Plain());
    }

    sealed class Plain : Scene
    {
        protected override void Build() { }
    }

    SplashScreen Open()
    {
        var group = new SceneObject("Picture").Add<UiRoot>().Object.Add<UiGroup>();
        var splash = new SceneObject("Splash")
            .Add<SplashScreen>(splash => (splash.splashGroup, splash.nextSceneNameForVantaro) = (group, "Next"));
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
    // When it is touched, and when it begins to go.
    [InlineData(9, 5)]
    [InlineData(.3f, 5)]
    [InlineData(1, 1)]
    public void A_splash_can_be_cut_short_once_it_is_there(float touched, float goes)
    {
        Open();
        World.Simulate(touched);
        Touch();
        // Too late to change anything.
        Touch();
        World.Simulate(9);
        Assert.Equal(["fades", "Next"], events.Select(static entry => entry.What));
        Assert.Equal([goes, goes + 1.5f], events.Select(static entry => MathF.Round((float)entry.When, 1)));
    }

    [Fact]
    public void A_thing_that_pops_in_ends_at_its_own_size()
    {
        var parent = new SceneObject("Parent").Transform;
        parent.LocalScale = new(.5f);
        var sceneObject = new SceneObject("Thing");
        sceneObject.Add<AnimateIn>(animation => animation.localScaleAffector = parent);
        Assert.Equal(1.34f, sceneObject.Transform.LocalScale.X, .001f);
        World.Simulate(.2f);
        sceneObject.IsActive = false;
        sceneObject.IsActive = true;
        Assert.Equal(1.34f, sceneObject.Transform.LocalScale.X, .001f);
        World.Simulate(.25f);
        Assert.True(sceneObject.Transform.LocalScale.X > 2.01f);
        World.Simulate(.2f);
        Assert.Equal(2, sceneObject.Transform.LocalScale.X);
    }

    [Fact]
    public void The_update_notice_goes_on_once_it_is_read()
    {
        Preferences.Delete(AddressableUpdateNotificationSplash.HasUpdated);
        var root = new SceneObject("Screen").Add<UiRoot>();
        var ok = root.Rect.AddChild("OK").Add<UiButton>();
        root.Object.Add<AddressableUpdateNotificationSplash>(notice =>
            (notice.okButton, notice.splashGroup, notice.nextSceneName) = (ok, root.Object.Add<UiGroup>(), "Next"));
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
