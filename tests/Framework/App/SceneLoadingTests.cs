using Mobbi;
using Mobbi.UI;
using Quillmark.Messaging;

namespace Toybox.Framework.Tests;

public sealed class SceneLoadingTests : LoadingTestBase
{
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void Scene_is_loaded_behind_the_loading_scene_which_is_then_faded_out(bool showsAnimation, float seconds)
    {
        SceneLoadingService.Instance.LoadScene("Farm", showsAnimation, isRemoteContent: false, product: null);
        World.Step();
        Assert.Equal(SceneLoader.SceneName, LoadedScenes);
        Assert.Equal(showsAnimation, Scenes.FindObject("Plane")!.IsActive);

        World.Simulate(.1f);
        Assert.Equal(SceneLoader.SceneName + " Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);

        World.Simulate(.4f);
        Assert.Equal(.5f, Scenes.FindFirst<UiGroup>()!.Alpha, .05f);
        var veil = Scenes.FindObject("Veil")!.Get<Camera>()!;
        Assert.Equal(showsAnimation ? -.25f : null, veil.Overlay?.Properties.GetFloat("_Amount"));

        World.Simulate(seconds - .3f);
        Assert.Equal("Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);
        Assert.Empty(errors);
    }

    [Fact]
    public void Requests_are_ignored_while_a_scene_is_loading()
    {
        Load("Farm");
        Load(Menu);
        World.Simulate(.5f);
        Load(Menu);
        World.Simulate(2);
        Assert.Equal("Farm", LoadedScenes);
        Assert.Empty(errors);
        Assert.False(MessagingManager.Instance.HasQueueItems(SceneLoader.MessageChannel));

        Load(Menu);
        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }

    [Fact]
    public void Veil_opens_gradually_after_the_loading_animation()
    {
        Load("Farm");
        World.Step();
        World.Simulate(.5f);
        var veil = Scenes.FindObject("Veil")!.Get<Camera>()!;

        World.Simulate(1);

        Assert.Equal(.375f, veil.Overlay!.Properties.GetFloat("_Amount"), .1f);
    }

    [Fact]
    public void Closing_an_activity_returns_to_the_menu()
    {
        NavigationUtils.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: false, Menu, product: null);
        WaitUntilLoaded();
        Assert.Equal("Farm", LoadedScenes);

        NavigationService.Instance.PopNavigationCommand();
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }
}
