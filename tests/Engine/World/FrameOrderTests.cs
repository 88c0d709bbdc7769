namespace Toybox.Engine.Tests;

public sealed class FrameOrderTests
{
    static readonly List<string> told = [];

    sealed class Teller : Component
    {
        public string says = "";
        public int order;

        protected override int Order => order;

        protected override void OnCreated() => told.Add(says + " created");

        protected override void OnEnabled() => told.Add(says + " enabled");

        protected override void OnStarted() => told.Add(says + " started");

        protected override void OnUpdate() => told.Add(says + " updated");

        protected override void OnLateUpdate() => told.Add(says + " late");

        protected override void OnDisabled() => told.Add(says + " disabled");

        protected override void OnDestroyed() => told.Add(says + " destroyed");
    }

    sealed class Two : Scene
    {
        protected override void Build()
        {
            Add<Teller>().says = "a";
            var first = Add<Teller>();
            (first.says, first.order) = ("b", -1);
        }
    }

    sealed class Seeker : Component
    {
        public Camera? found, spare;

        protected override int Order => int.MinValue;

        protected override void OnCreated() => (found, spare!.IsEnabled) = (Camera.Main, false);
    }

    sealed class Filmed : Scene
    {
        protected override void Build()
        {
            var seeker = Add<Seeker>();
            var unused = Add<Camera>(name: "Unused");
            (unused.IsMain, unused.IsEnabled) = (true, false);
            seeker.spare = Add<Camera>(name: "Spare");
            Add<Camera>(name: "Eye").IsMain = true;
        }
    }

    public FrameOrderTests()
    {
        World.Start();
        told.Clear();
    }

    [Fact]
    public void All_are_created_before_any_is_started_and_lower_orders_go_first()
    {
        Scenes.Open(new Two());
        Assert.Equal(["b created", "a created", "b enabled", "a enabled"], told);
        told.Clear();
        World.Step();
        Assert.Equal(["b started", "a started", "b updated", "a updated", "b late", "a late"], told);
        told.Clear();
        World.End();
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], told);
    }

    [Fact]
    public void Who_wakes_up_takes_its_place_in_line_also_behind_a_gap()
    {
        Teller Tell(string says, int order) => new SceneObject(says).Add<Teller>(teller => (teller.says, teller.order) = (says, order));
        Teller early = Tell("early", -1), late = Tell("late", 1);
        Tell("usual", 0);
        World.Step();
        early.IsEnabled = false;
        World.Step();
        late.IsEnabled = false;
        early.IsEnabled = true;
        told.Clear();
        World.Step();
        Assert.Equal(["early updated", "usual updated", "early late", "usual late"], told);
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
