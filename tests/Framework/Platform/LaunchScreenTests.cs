using Mobbi;
using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the launch screen, which fades out and then loads the scene "Next".</summary>
public sealed class LaunchScreenTests
{
    const float LaunchSeconds = 2.1f;

    readonly UiGroup screen;
    readonly VantaroLoadNextScene loader;
    int loadCount;

    public LaunchScreenTests()
    {
        World.Start();
        Scenes.Register("Next", () =>
        {
            loadCount++;
            return new EmptyScene();
        });
        VantaroGamesSdk.Instance = new FakeGamesSdk();
        var root = new SceneObject();
        root.KeepAcrossScenes();
        screen = root.Add<UiGroup>();
        root.Add<VantaroLaunchScreen>(component => component.canvasGroup = screen);
        root.Add<VantaroLaunch>(launch => launch.language = root.Add<VantaroLanguage>());
        loader = root.Add<VantaroLoadNextScene>(static component => component.nextSceneName = "Next");
    }

    [Fact]
    public void Launch_screen_fades_out_before_the_next_scene_is_loaded()
    {
        World.Simulate(1.5f);
        Assert.Equal(.5f, screen.Alpha, .05f);

        World.Simulate(.4f);
        Assert.Equal(0, loadCount);

        World.Simulate(.2f);
        Assert.Equal(0, screen.Alpha);
        Assert.Equal(1, loadCount);
    }

    [Fact]
    public void Launch_sets_the_language_of_the_player()
    {
        World.Simulate(LaunchSeconds);

        Assert.Equal("German", Languages.CurrentName);
    }

    [Fact]
    public void Next_scene_is_loaded_only_once_if_a_login_is_reported_twice()
    {
        World.Simulate(LaunchSeconds);

        int loads = CountLoads(static () =>
        {
            VantaroGamesSdk.FinishLaunch();
            VantaroGamesSdk.FinishLaunch();
        });

        Assert.Equal(1, loads);
    }

    [Fact]
    public void Login_loads_no_scene_if_it_is_to_be_ignored()
    {
        World.Simulate(LaunchSeconds);
        loader.ignoreLoginEvent = true;

        Assert.Equal(0, CountLoads(VantaroGamesSdk.FinishLaunch));
    }

    [Fact]
    public void Another_scene_can_be_loaded_after_a_missing_one_was_requested()
    {
        World.Simulate(LaunchSeconds);

        int loads = CountLoads(() =>
        {
            loader.nextSceneName = "Nowhere";
            loader.LoadScene();
            loader.nextSceneName = "Next";
            loader.LoadScene();
        });

        Assert.Equal(1, loads);
    }

    /// <summary>Returns how many times an action loads the scene "Next".</summary>
    int CountLoads(Action action)
    {
        int earlierLoads = loadCount;
        action();
        World.Step();
        return loadCount - earlierLoads;
    }
}
