using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class ServiceContainerTests
{
    readonly LogRecorder log = new();

    interface ISpeaker;

    sealed class Speaker : ISpeaker;

    public ServiceContainerTests() => World.Start();

    [Fact]
    public void Services_are_found_by_type_and_scene_services_end_with_a_scene()
    {
        Speaker first = new();
        Speaker second = new();
        ServiceContainer.AddService<ISpeaker>(first);
        ServiceContainer.AddService<ISpeaker>(second);
        Assert.Same(second, ServiceContainer.GetService<ISpeaker>());
        Assert.Empty(log.Lines);

        Scenes.Open(new EmptyScene());
        ServiceContainer.AddServiceForActiveSceneDuration<ISpeaker>(first);
        Scenes.Unload(Scenes.Open(new EmptyScene(), isAdditive: true));
        Assert.Null(ServiceContainer.GetService<ISpeaker>());
        Assert.Equal([$"No service exists for type {typeof(ISpeaker).FullName}"], log.Lines);
    }
}
