using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneStreamingTests
{
    [Fact]
    public void Sub_scene_that_cannot_be_loaded_is_skipped_until_it_can()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        var activity = new TestActivity(3, system => system.initSceneName = "Row/None");
        activity.brokenSubScenes.Add("A");
        Scenes.Load("Row");
        World.Simulate(2);
        // The activity begins with the next sub-scene.
        Assert.Equal(["B Entered", "OnTransitionTo B", "B Reached"], activity.TakeEvents());
        Assert.Equal("BC", activity.Loaded);

        activity.System.TransitionLeft();
        World.Simulate(1);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(1, activity.System.currentTransitionIndex);

        activity.brokenSubScenes.Clear();
        activity.System.TransitionRight();
        World.Simulate(2);
        Assert.Equal("ABC", activity.Loaded);
        Assert.Equal(2, activity.System.currentTransitionIndex);

        activity.System.TransitionRight();
        World.Simulate(2);
        Assert.Equal(0, activity.System.currentTransitionIndex);
    }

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

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }
}
