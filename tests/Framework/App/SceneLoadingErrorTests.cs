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
    public void Invalid_request_leads_back_to_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        Scenes.Load(SceneLoader.SceneName);
        World.Step();
        Assert.Equal("[SceneLoader] No SceneLoadRequest found in messaging queue!", log.Errors[0]);

        World.Simulate(2);
        Assert.Equal(SceneLoader.SceneName + " " + Menu, LoadedScenes);

        Load("Nowhere");
        World.Simulate(.1f);
        Assert.Equal("Ok", string.Join(' ', offeredAnswers));

        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }
}
