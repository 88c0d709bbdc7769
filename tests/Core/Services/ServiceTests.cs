using Quillmark.Core;
using Quillmark.Messaging;
using Quillmark.Messaging.EventSystem;

namespace Toybox.Core.Tests;

public sealed class ServiceTests : IDisposable
{
    interface ISpeaks;

    sealed class Speaker : ISpeaks;

    sealed class Keeper : Singleton<Keeper>
    {
        public static int createdCount;

        protected override void OnInitialize() => createdCount++;
    }

    sealed class Empty : Scene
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
    public void Services_are_found_by_type_and_those_of_a_scene_go_with_any_scene()
    {
        Speaker first = new();
        Speaker second = new();
        ServiceContainer.AddService<ISpeaks>(first);
        ServiceContainer.AddService<ISpeaks>(second);
        Assert.Same(second, ServiceContainer.GetService<ISpeaks>());
        Assert.Empty(warnings);

        Scenes.Open(new Empty());
        ServiceContainer.AddServiceForActiveSceneDuration<ISpeaks>(first);
        Scenes.Unload(Scenes.Open(new Empty(), onTop: true));
        Assert.Null(ServiceContainer.GetService<ISpeaks>());
        Assert.Equal([$"No service exists for type {typeof(ISpeaks).FullName}"], warnings);
    }

    [Fact]
    public void A_single_instance_outlives_its_scene_and_a_stray_copy_does_not_end_it()
    {
        Keeper.createdCount = 0;
        Scenes.Open(new Empty());
        var keeper = Keeper.Instance;
        Assert.Equal("(Singleton) Keeper", keeper.Object.Name);
        var stray = new SceneObject("Stray").Add<Keeper>();
        Scenes.Open(new Empty());
        Assert.False(stray.IsAlive());
        Assert.Same(keeper, Keeper.Instance);
        Assert.Equal(2, Keeper.createdCount);

        keeper.Object.DestroyNow();
        Assert.NotSame(keeper, Keeper.Instance);
    }

    [Fact]
    public void Channels_keep_messages_in_order_and_call_handlers_by_number_or_text()
    {
        var post = MessagingManager.Instance;
        Assert.False(post.HasQueueItems("new"));
        Assert.Equal(["Channel new not found. Maybe its missing registering."], warnings);
        post.QueueMessage("new", new(1));
        post.QueueMessage("new", new(2));
        Assert.Equal(1, post.DequeueMessage("new").m_Type);
        Assert.Equal(2, post.DequeueMessage("new").m_Type);
        Assert.Throws<InvalidOperationException>(() => post.DequeueMessage("new"));

        var heard = new List<object?>();
        void Once(SimpleEvent? message)
        {
            heard.Add(message?.m_Data);
            post.UnregisterEvent("new", "bell", Once);
        }
        post.RegisterEvent("new", MessagingManager.Hash("bell"), Once);
        post.RegisterEvent("new", "bell", message => heard.Add(message!.m_Type == MessagingManager.Hash("bell")));
        post.DispatchEvent("new", "bell", new("ding"));
        post.DispatchEvent("new", "bell", new("dong"));
        Assert.Equal(["ding", true, true], heard);
    }
}
