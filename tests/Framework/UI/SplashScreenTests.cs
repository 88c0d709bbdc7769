using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class SplashScreenTests
{
    readonly List<(string Name, double Seconds)> events = [];

    public SplashScreenTests()
    {
        World.Start();
        Scenes.Register("Next", () => new EmptyScene());
    }

    void Open()
    {
        var group = new SceneObject(name: "Picture").Add<UiRoot>().Object.Add<UiGroup>();
        var splash = new SceneObject(name: "Splash").Add<SplashScreen>(splash =>
        {
            splash.splashGroup = group;
            splash.nextSceneNameForVantaro = "Next";
        });
        splash.OnFadeOut += _ => events.Add(("fades", Time.Now));
        Scenes.SceneLoaded += scene => events.Add((scene.Name, Time.Now));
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
}
