namespace Mobbi.AirplaneAdventures.Tests;

public sealed class SceneTransitionTests
{
    readonly PlaySession play;

    public SceneTransitionTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AirplaneAdventures/Airport")).WaitUntil(CanSwipe);
        SwipeTo("Luggage");
        play.WaitUntil(CanSwipe);
        SwipeTo("Flying");
        play.WaitUntil(CanSwipe).Wait(.5f);
    }

    static Vector2 Sky => new(.4f * Screen.Width, .6f * Screen.Height);

    [Fact]
    public void Pressing_the_sky_during_a_scene_transition_does_not_start_the_plane()
    {
        var game = ChoosePlane();

        SwipeTo("WorldTrip");
        play.Wait(.05f);
        SwipeUpInSky();
        play.Wait(2.5f);

        Assert.False(game.airplane.IsUnderWay);
    }

    [Fact]
    public void The_plane_can_be_steered_at_once_after_the_player_leaves_and_returns_during_the_ten_star_celebration()
    {
        var game = ChoosePlane();
        TakeOff(game);
        CollectAllStars(game);
        play.Wait(1);

        SwipeTo("WorldTrip");
        play.WaitUntil(CanSwipe);
        TransitionSystem.Instance!.TransitionLeft();
        play.WaitUntil(CanSwipe);
        SwipeUpInSky();
        play.Wait(.2f);

        Assert.True(game.airplane.IsDragged);
    }

    static bool CanSwipe() => TransitionSystem.Instance is { transitionInProgress: false, loadingScenesInProgress: false };

    static void SwipeTo(string scene)
    {
        var row = TransitionSystem.Instance!;
        row.TransitionRight();
        Assert.EndsWith(scene, row.sceneNames[row.currentTransitionIndex]);
    }

    void SwipeUpInSky() => play.Touch(Sky).MoveTo(Sky + new Vector2(0, 150));

    void TakeOff(FH_SceneController game)
    {
        for (int tap = 0; tap < 10 && !game.airplane.IsInAir; tap++)
        {
            game.airplane.HandleOnTap();
            play.Wait(1.5f);
        }
        play.WaitUntil(() => game.airplane.IsInAir).Wait(3);
    }

    void CollectAllStars(FH_SceneController game)
    {
        while (!game.starController.AllStarsCollected)
        {
            game.starController.StarCollected();
            play.WaitUntil(() => !game.starController.IsCelebrating || game.starController.AllStarsCollected);
        }
    }

    FH_SceneController ChoosePlane()
    {
        var game = Scenes.FindAll<FH_SceneController>().Single();
        game.airplane.selection.SelectOption(0);
        game.airplane.selection.SelectOption(0);
        play.Wait(2);
        return game;
    }
}
