namespace Toybox.Engine.Tests;

public sealed class FrameOrderTests
{
    static readonly List<string> events = [];

    sealed class Teller : Component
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

    sealed class Two : Scene
    {
        protected override void Build()
        {
            Add<Teller>().message = "a";
            var first = Add<Teller>();
            first.message = "b";
            first.order = -1;
        }
    }

    sealed class Seeker : Component
    {
        public Camera? found;
        public Camera? spare;

        protected override int Order => int.MinValue;

        protected override void OnCreated() => (found, spare!.IsEnabled) = (Camera.Main, false);
    }

    sealed class Filmed : Scene
    {
        protected override void Build()
        {
            var seeker = Add<Seeker>();
            var unused = Add<Camera>(name: "Unused");
            unused.IsMain = true;
            unused.IsEnabled = false;
            seeker.spare = Add<Camera>(name: "Spare");
            Add<Camera>(name: "Eye").IsMain = true;
        }
    }

    public FrameOrderTests()
    {
        World.Start();
        events.Clear();
    }

    [Fact]
    public void All_are_created_before_any_is_started_and_lower_orders_go_first()
    {
        Scenes.Open(new Two());
        Assert.Equal(["b created", "a created", "b enabled", "a enabled"], events);
        events.Clear();
        World.Step();
        Assert.Equal(["b started", "a started", "b updated", "a updated", "b late", "a late"], events);
        events.Clear();
        World.End();
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], events);
    }

    [Fact]
    public void Who_wakes_up_takes_its_place_in_line_also_behind_a_gap()
    {
        Teller Tell(string says, int order) => new SceneObject(says).Add<Teller>(teller => (teller.message, teller.order) = (says, order));
        Teller early = Tell("early", -1);
        Teller late = Tell("late", 1);
        Tell("usual", 0);
        World.Step();
        early.IsEnabled = false;
        World.Step();
        late.IsEnabled = false;
        early.IsEnabled = true;
        events.Clear();
        World.Step();
        Assert.Equal(["early updated", "usual updated", "early late", "usual late"], events);
    }

    [Fact]
    public void The_camera_of_a_scene_is_there_for_the_first_who_is_created_and_can_be_switched_off_then()
    {
        var play = PlaySession.Open<Filmed>();
        var camera = play.Find<Camera>("Eye");
        Assert.Same(camera, play.Find<Seeker>("Seeker").found);
        Assert.Equal([camera], Camera.All);
    }
}
