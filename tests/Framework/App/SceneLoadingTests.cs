using Mobbi;
using Mobbi.UI;
using Quillmark.Messaging;

namespace Toybox.Framework.Tests;

public sealed class SceneLoadingTests : LoadingTestBase
{
    static Camera Veil => Scenes.FindObject("Veil")!.Get<Camera>()!;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Scene_is_loaded_behind_the_loading_scene(bool showsAnimation)
    {
        LoadFarm(showsAnimation);
        World.Step();
        Assert.Equal(SceneLoader.SceneName, LoadedScenes);

        World.Simulate(.1f);
        Assert.Equal(SceneLoader.SceneName + " Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void Loading_scene_without_an_animation_fades_out()
    {
        LoadFarm(showsAnimation: false);
        World.Step();
        Assert.False(Scenes.FindObject("Plane")!.IsActive);

        World.Simulate(.5f);
        Assert.Equal(.5f, Scenes.FindFirst<UiGroup>()!.Alpha, .05f);
        Assert.Null(Veil.Overlay);

        World.Simulate(.7f);
        Assert.Equal("Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void Loading_scene_with_an_animation_fades_out_behind_a_veil()
    {
        LoadFarm(showsAnimation: true);
        World.Step();
        Assert.True(Scenes.FindObject("Plane")!.IsActive);

        World.Simulate(.5f);
        Assert.Equal(.5f, Scenes.FindFirst<UiGroup>()!.Alpha, .05f);
        Assert.Equal(-.25f, Veil.Overlay!.Properties.GetFloat("_Amount"));

        World.Simulate(1.7f);
        Assert.Equal("Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);
        Assert.Empty(log.Errors);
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
        Assert.Empty(log.Errors);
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
        var veil = Veil;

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

    static void LoadFarm(bool showsAnimation) =>
        SceneLoadingService.Instance.LoadScene("Farm", showsAnimation, isRemoteContent: false, product: null);
}
