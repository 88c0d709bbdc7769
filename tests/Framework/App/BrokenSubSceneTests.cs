using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for an activity whose first sub-scene throws an exception while it is loaded.</summary>
public sealed class BrokenSubSceneTests
{
    const float LoadSeconds = 2;

    readonly TestActivity activity;

    public BrokenSubSceneTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        activity = new(3, static system => system.initSceneName = "Row/None");
        activity.brokenSubScenes.Add("A");
        Scenes.Load("Row");
        World.Simulate(LoadSeconds);
    }

    [Fact]
    public void Activity_begins_with_the_next_sub_scene()
    {
        Assert.Equal(["B Entered", "OnTransitionTo B", "B Reached"], activity.TakeEvents());
        Assert.Equal("BC", activity.Loaded);
    }

    [Fact]
    public void Broken_sub_scene_cannot_be_entered()
    {
        activity.TakeEvents();

        activity.System.TransitionLeft();
        World.Simulate(LoadSeconds);

        Assert.Empty(activity.TakeEvents());
        Assert.Equal(1, activity.System.currentTransitionIndex);
    }

    [Fact]
    public void Repaired_sub_scene_is_loaded_with_the_next_transition()
    {
        activity.System.TransitionLeft();
        World.Simulate(LoadSeconds);
        activity.brokenSubScenes.Clear();

        MoveRight();
        Assert.Equal("ABC", activity.Loaded);
        Assert.Equal(2, activity.System.currentTransitionIndex);

        MoveRight();
        Assert.Equal(0, activity.System.currentTransitionIndex);
    }

    void MoveRight()
    {
        activity.System.TransitionRight();
        World.Simulate(LoadSeconds);
    }
}
