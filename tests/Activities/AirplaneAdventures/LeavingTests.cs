namespace Mobbi.AirplaneAdventures.Tests;

public sealed class LeavingTests
{
    [Fact]
    public void A_finger_that_comes_down_while_the_sky_slides_away_starts_no_plane()
    {
        AirplaneAdventuresSet.Register();
        var play = Play.Open(PlaySet.WayTo("AirplaneAdventures/Airport")).RunUntil(CanSwipe);
        Swipe("Luggage");
        play.RunUntil(CanSwipe);
        Swipe("Flying");
        play.RunUntil(CanSwipe).Run(.5f);
        var game = Scenes.FindAll<FH_SceneController>().Single();
        game.airplane.choice.SelectOption(0);
        game.airplane.choice.SelectOption(0);
        play.Run(2);

        Swipe("WorldTrip");
        play.Run(.05f);
        Vector2 sky = new(.4f * Screen.Width, .6f * Screen.Height);
        int finger = play.Press(sky);
        play.Move(finger, sky + new Vector2(0, 150)).Run(2.5f);

        Assert.False(game.airplane.IsUnderWay);

        static bool CanSwipe() => TransitionSystem.Instance is { transitionInProgress: false, loadingScenesInProgress: false };

        static void Swipe(string to)
        {
            var row = TransitionSystem.Instance!;
            row.TransitionRight();
            Assert.EndsWith(to, row.sceneNames[row.currentTransitionIndex]);
        }
    }
}
