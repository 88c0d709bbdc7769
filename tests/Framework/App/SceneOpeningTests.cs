using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SceneOpeningTests : LoadingTestBase
{
    [Fact]
    public void Loading_scene_stays_until_the_first_sub_scene_is_loaded()
    {
        using var isBuilt = new ManualResetEventSlim();
        new TestActivity(count: 2).With("A", _ => isBuilt.Wait());
        Scenes.LoadsInBackground = true;
        Load("Row");
        WaitUntil(static () => Scenes.Find("Row") is not null);
        World.Simulate(5);
        Assert.Equal(SceneLoader.SceneName + " Row", LoadedScenes);
        Assert.Equal(1f, Scenes.FindFirst<UiGroup>()!.Alpha);

        isBuilt.Set();
        WaitUntil(static () => Scenes.Find(SceneLoader.SceneName) is null);
        Assert.NotNull(Scenes.Find("Row/A"));

        static void WaitUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
        {
            World.Step();
            return condition();
        }, TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)));
    }

    [Fact]
    public void Scene_is_entered_when_the_loading_scene_begins_to_fade_out()
    {
        var activity = new TestActivity(count: 2);
        Load("Row");

        World.Simulate(1);
        Assert.Empty(activity.TakeEvents());

        World.Simulate(.5f);
        Assert.Equal(["A Entered", "OnTransitionTo A"], activity.TakeEvents());
    }

    [Fact]
    public void Play_begins_only_when_the_game_is_not_paused()
    {
        var activity = new TestActivity(count: 2);
        Load("Row");
        World.Simulate(1.5f);
        activity.TakeEvents();

        // The game is paused, as if a dialog for parents were open.
        Time.Scale = 0;
        World.Simulate(2);
        Assert.Null(Scenes.Find(SceneLoader.SceneName));
        Assert.Empty(activity.TakeEvents());

        Time.Scale = 1;
        World.Simulate(.1f);
        Assert.Equal(["A Reached"], activity.TakeEvents());
    }

    [Fact]
    public void Player_can_go_to_the_next_sub_scene_before_play_has_begun()
    {
        var activity = new TestActivity(count: 2);
        Load("Row");
        World.Simulate(1.5f);
        activity.System.TransitionRight();
        World.Simulate(3);
        Assert.Equal(["A Entered", "OnTransitionTo A", "SceneChanged", "OnTransitionStart", "A Left", "B Entered", "OnTransitionTo B",
            "B Reached", "SceneChangeCompleted"], activity.TakeEvents());
    }
}
