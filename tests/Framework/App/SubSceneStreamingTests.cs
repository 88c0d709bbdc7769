using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneStreamingTests
{
    [Fact]
    public void Activity_that_is_left_while_it_loads_is_unloaded_completely()
    {
        World.Start();
        var activity = new TestActivity(4);
        Scenes.Load("Row");
        while (activity.Loaded != "A") World.Step();
        Scenes.Open(new EmptyScene());
        World.Simulate(1);

        Assert.Equal("", activity.Loaded);
        Assert.Single(Scenes.Loaded);
        Assert.Null(TransitionSystem.Instance);
    }
}
