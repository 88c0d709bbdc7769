namespace Mobbi.AirplaneAdventures.Tests;

public sealed class StarTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_new_star_waits_out_of_sight_ahead_of_the_plane(int direction)
    {
        AirplaneAdventuresSet.Register();
        var play = Play.Open("AirplaneAdventures/Flying");
        var game = play.Find<FH_SceneController>(nameof(FH_SceneController));
        play.Run(1);
        game.paralaxingTarget.SetDirection(direction);
        game.starController.SpawnStar();

        var star = game.starController.starCloudCollectable;
        Assert.True(star.Position.X * direction > Utils.ScreenRightPosition(game.MainCam, star).X);
    }
}
