namespace Toybox.Engine.Tests;

public sealed class FrameOrderTests
{
    static readonly List<string> events = [];

    sealed class EventLogger : Component
    {
        public string message = "";
        public int order;

        protected override int Order => order;

        protected override void OnCreated() => events.Add(message + " created");

        protected override void OnEnabled() => events.Add(message + " enabled");

        protected override void OnStarted() => events.Add(message + " started");

        protected override void OnUpdate() => events.Add(message + " updated");

        protected override void OnLateUpdate() => events.Add(message + " late");

        protected override void OnDisabled() => events.Add(message + " disabled");

        protected override void OnDestroyed() => events.Add(message + " destroyed");
    }

    sealed class TwoLoggersScene : Scene
    {
        protected override void Build()
        {
            Add<EventLogger>().message = "a";
            var first = Add<EventLogger>();
            first.message = "b";
            first.order = -1;
        }
    }

    /// <summary>Test component that is created before all others. It looks up the main camera, and disables the spare camera.</summary>
    sealed class CameraFinder : Component
    {
        public Camera? mainCamera;
        public Camera? spareCamera;

        protected override int Order => int.MinValue;

        protected override void OnCreated()
        {
            mainCamera = Camera.Main;
            spareCamera!.IsEnabled = false;
        }
    }

    sealed class CameraScene : Scene
    {
        protected override void Build()
        {
            var finder = Add<CameraFinder>(name: "Finder");
            var unused = Add<Camera>(name: "Unused");
            unused.IsMain = true;
            unused.IsEnabled = false;
            finder.spareCamera = Add<Camera>(name: "Spare");
            Add<Camera>(name: "Eye").IsMain = true;
        }
    }

    public FrameOrderTests()
    {
        World.Start();
        events.Clear();
    }

    [Fact]
    public void All_components_are_created_before_the_first_starts_in_their_order()
    {
        Scenes.Open(new TwoLoggersScene());
        Assert.Equal(["b created", "a created", "b enabled", "a enabled"], events);

        events.Clear();
        World.Step();
        Assert.Equal(["b started", "a started", "b updated", "a updated", "b late", "a late"], events);

        events.Clear();
        World.End();
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], events);
    }

    [Fact]
    public void Enabled_component_returns_to_its_place_in_the_order()
    {
        EventLogger early = AddLogger("early", -1);
        EventLogger late = AddLogger("late", 1);
        AddLogger("usual", 0);
        World.Step();

        early.IsEnabled = false;
        World.Step();

        late.IsEnabled = false;
        early.IsEnabled = true;
        events.Clear();
        World.Step();
        Assert.Equal(["early updated", "usual updated", "early late", "usual late"], events);

        static EventLogger AddLogger(string message, int order) => new SceneObject(message).Add<EventLogger>(logger =>
        {
            logger.message = message;
            logger.order = order;
        });
    }

    [Fact]
    public void Main_camera_of_a_scene_is_available_in_all_creation_events()
    {
        var play = PlaySession.Open<CameraScene>();
        var camera = play.Find<Camera>("Eye");

        Assert.Same(camera, play.Find<CameraFinder>("Finder").mainCamera);
        Assert.Equal([camera], Camera.All);
    }
}
