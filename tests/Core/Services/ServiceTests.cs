using Quillmark.Core;
using Quillmark.Messaging;
using Quillmark.Messaging.EventSystem;

namespace Toybox.Core.Tests;

public sealed class ServiceTests : IDisposable
{
    interface ISpeaker;

    sealed class Speaker : ISpeaker;

    sealed class TestSingleton : Singleton<TestSingleton>
    {
        public static int createdCount;

        protected override void OnInitialize() => createdCount++;
    }

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }

    readonly List<string> warnings = [];

    public ServiceTests()
    {
        World.Start();
        Log.LineWritten += AddWarning;
    }

    public void Dispose() => Log.LineWritten -= AddWarning;

    void AddWarning(Log.Line line) => warnings.Add(line.Text);

    [Fact]
    public void Services_are_found_by_type_and_scene_services_end_with_a_scene()
    {
        Speaker first = new();
        Speaker second = new();
        ServiceContainer.AddService<ISpeaker>(first);
        ServiceContainer.AddService<ISpeaker>(second);
        Assert.Same(second, ServiceContainer.GetService<ISpeaker>());
        Assert.Empty(warnings);

        Scenes.Open(new EmptyScene());
        ServiceContainer.AddServiceForActiveSceneDuration<ISpeaker>(first);
        Scenes.Unload(Scenes.Open(new EmptyScene(), isAdditive: true));
        Assert.Null(ServiceContainer.GetService<ISpeaker>());
        Assert.Equal([$"No service exists for type {typeof(ISpeaker).FullName}"], warnings);
    }

    [Fact]
    public void Singleton_survives_scene_changes_and_a_second_instance_does_not()
    {
        TestSingleton.createdCount = 0;
        Scenes.Open(new EmptyScene());
        var singleton = TestSingleton.Instance;
        Assert.Equal("(Singleton) TestSingleton", singleton.Object.Name);

        var duplicate = new SceneObject(name: "Duplicate").Add<TestSingleton>();
        Scenes.Open(new EmptyScene());
        Assert.False(duplicate.IsAlive());
        Assert.Same(singleton, TestSingleton.Instance);
        Assert.Equal(2, TestSingleton.createdCount);

        singleton.Object.DestroyNow();
        Assert.NotSame(singleton, TestSingleton.Instance);
    }

    [Fact]
    public void Messages_are_queued_in_order()
    {
        var messaging = MessagingManager.Instance;
        Assert.False(messaging.HasQueueItems("new"));
        Assert.Equal(["Channel new not found. Maybe its missing registering."], warnings);

        messaging.QueueMessage("new", new(type: 1));
        messaging.QueueMessage("new", new(type: 2));
        Assert.Equal(1, messaging.DequeueMessage("new").m_Type);
        Assert.Equal(2, messaging.DequeueMessage("new").m_Type);
        Assert.Throws<InvalidOperationException>(() => messaging.DequeueMessage("new"));
    }

    [Fact]
    public void Event_handlers_can_be_registered_by_name_or_hash_and_remove_themselves()
    {
        var messaging = MessagingManager.Instance;
        int bellHash = MessagingManager.Hash("bell");
        var received = new List<object?>();
        messaging.RegisterEvent("new", bellHash, HandleOnce);
        messaging.RegisterEvent("new", "bell", message => received.Add(message!.m_Type == bellHash));

        messaging.DispatchEvent("new", "bell", new(data: "ding"));
        messaging.DispatchEvent("new", "bell", new(data: "dong"));

        Assert.Equal(["ding", true, true], received);

        void HandleOnce(SimpleEvent? message)
        {
            received.Add(message?.m_Data);
            messaging.UnregisterEvent("new", "bell", HandleOnce);
        }
    }
}
