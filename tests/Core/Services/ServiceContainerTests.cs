using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class ServiceContainerTests
{
    readonly LogRecorder log = new();
    readonly Speaker speaker = new();

    public ServiceContainerTests() => World.Start();

    [Fact]
    public void Service_is_found_by_its_interface()
    {
        ServiceContainer.AddService<ISpeaker>(speaker);

        Assert.Same(speaker, ServiceContainer.GetService<ISpeaker>());
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void New_service_replaces_the_previous_one()
    {
        ServiceContainer.AddService<ISpeaker>(new Speaker());
        ServiceContainer.AddService<ISpeaker>(speaker);

        Assert.Same(speaker, ServiceContainer.GetService<ISpeaker>());
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void Scene_service_ends_when_any_scene_is_unloaded()
    {
        // The scene service replaces this service, which is not restored afterwards.
        ServiceContainer.AddService<ISpeaker>(new Speaker());
        Scenes.Open(new EmptyScene());
        ServiceContainer.AddServiceForActiveSceneDuration<ISpeaker>(speaker);
        var otherScene = Scenes.Open(new EmptyScene(), isAdditive: true);
        Assert.Same(speaker, ServiceContainer.GetService<ISpeaker>());

        Scenes.Unload(otherScene);

        Assert.Null(ServiceContainer.GetService<ISpeaker>());
        Assert.Single(log.Lines);
    }

    [Fact]
    public void Search_for_a_missing_service_is_logged()
    {
        Assert.Null(ServiceContainer.GetService<ISpeaker>());

        Assert.Equal([$"No service exists for type {typeof(ISpeaker).FullName}"], log.Lines);
    }

    interface ISpeaker;

    sealed class Speaker : ISpeaker;
}
