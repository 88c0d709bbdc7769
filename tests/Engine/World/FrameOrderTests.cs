namespace Toybox.Engine.Tests;

public sealed class FrameOrderTests
{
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

    public FrameOrderTests()
    {
        World.Start();
        EventLogger.events.Clear();
    }

    [Fact]
    public void All_components_are_created_before_the_first_starts_in_their_order()
    {
        Scenes.Open(new TwoLoggersScene());
        Assert.Equal(["b created", "a created", "b enabled", "a enabled"], EventLogger.events);

        EventLogger.events.Clear();
        World.Step();
        Assert.Equal(["b started", "a started", "b updated", "a updated", "b late", "a late"], EventLogger.events);

        EventLogger.events.Clear();
        World.End();
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], EventLogger.events);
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
        EventLogger.events.Clear();
        World.Step();
        Assert.Equal(["early updated", "usual updated", "early late", "usual late"], EventLogger.events);

        static EventLogger AddLogger(string message, int order) => new SceneObject(message).Add<EventLogger>(logger =>
        {
            logger.message = message;
            logger.order = order;
        });
    }
}
