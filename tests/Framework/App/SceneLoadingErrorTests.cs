using Mobbi;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class SceneLoadingErrorTests : LoadingTestBase
{
    [Fact]
    public void Activity_without_any_loadable_sub_scene_shows_an_error_and_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        var activity = new TestActivity(count: 2);
        activity.brokenSubScenes.UnionWith(activity.Names);
        Load("Row");
        WaitUntilLoaded();

        Assert.Equal(Menu, LoadedScenes);
        Assert.Equal("Ok", string.Join(' ', offeredAnswers));
    }

    [Fact]
    public void Loading_scene_without_a_request_logs_an_error_and_loads_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        Scenes.Load(SceneLoader.SceneName);
        World.Step();
        Assert.Equal("[SceneLoader] No SceneLoadRequest found in messaging queue!", log.Errors[0]);

        World.Simulate(2);
        Assert.Equal(SceneLoader.SceneName + " " + Menu, LoadedScenes);
        Assert.Empty(offeredAnswers);

        // The next request replaces the loading scene, which is still open.
        Load("Farm");
        WaitUntilLoaded();
        Assert.Equal("Farm", LoadedScenes);
    }

    [Fact]
    public void Request_for_a_missing_scene_shows_an_error_and_the_menu()
    {
        SetAnswer(DialogResult.Ok);

        Load("Nowhere");
        World.Simulate(.1f);
        Assert.Equal("Ok", string.Join(' ', offeredAnswers));

        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }
}
