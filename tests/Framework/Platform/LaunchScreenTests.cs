using Mobbi;
using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

public sealed class LaunchScreenTests
{
    int loadCount;

    public LaunchScreenTests()
    {
        World.Start();
    }

    /// <summary>Adds a launch screen, which loads the given scene after it has faded out.</summary>
    static (UiGroup Screen, VantaroLoadNextScene Loader) AddLaunchScreen(string nextScene)
    {
        VantaroGamesSdk.Instance = new FakeGamesSdk();
        var root = new SceneObject();
        root.KeepAcrossScenes();
        var group = root.Add<UiGroup>();
        root.Add<VantaroLaunchScreen>(screen => screen.canvasGroup = group);
        root.Add<VantaroLaunch>(launch => launch.language = root.Add<VantaroLanguage>());
        return (group, root.Add<VantaroLoadNextScene>(loader => loader.nextSceneName = nextScene));
    }

    /// <summary>Registers a scene that counts how often it is loaded.</summary>
    void RegisterCountedScene(string name) => Scenes.Register(name, () =>
    {
        loadCount++;
        return new EmptyScene();
    });

    [Fact]
    public void Launch_screen_fades_out_before_the_next_scene_is_loaded()
    {
        RegisterCountedScene("Next");
        var (screen, _) = AddLaunchScreen("Next");

        World.Simulate(1.5f);
        Assert.Equal(.5f, screen.Alpha, .05f);

        World.Simulate(.4f);
        Assert.Equal(0, loadCount);

        World.Simulate(.2f);
        Assert.Equal(0, screen.Alpha);
        Assert.Equal(1, loadCount);
        Assert.Equal("German", Languages.CurrentName);
    }

    /// <summary>
    /// Shows the launch screen and waits until the scene "Next" has been loaded. Only later loads of that scene are counted.
    /// </summary>
    VantaroLoadNextScene LaunchWithLoader()
    {
        RegisterCountedScene("Next");
        var (_, loader) = AddLaunchScreen("Next");
        World.Simulate(2.1f);
        loadCount = 0;
        return loader;
    }

    [Fact]
    public void Next_scene_is_loaded_only_once_if_a_login_is_reported_twice()
    {
        LaunchWithLoader();
        VantaroGamesSdk.FinishLaunch();
        VantaroGamesSdk.FinishLaunch();
        World.Step();
        Assert.Equal(1, loadCount);
    }

    [Fact]
    public void Login_loads_no_scene_if_it_is_to_be_ignored()
    {
        var loader = LaunchWithLoader();
        loader.ignoreLoginEvent = true;
        VantaroGamesSdk.FinishLaunch();
        World.Step();
        Assert.Equal(0, loadCount);
    }

    [Fact]
    public void Another_scene_can_be_loaded_after_a_missing_one_was_requested()
    {
        var loader = LaunchWithLoader();
        loader.nextSceneName = "Nowhere";
        loader.LoadScene();
        loader.nextSceneName = "Next";
        loader.LoadScene();
        World.Step();
        Assert.Equal(1, loadCount);
    }
}
