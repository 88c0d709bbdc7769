namespace Mobbi.AirplaneAdventures.Tests;

public sealed class StarTests
{
    readonly PlaySession play;
    readonly FH_SceneController game;

    public StarTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/Flying");
        game = play.Find<FH_SceneController>(nameof(FH_SceneController));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_new_star_appears_off_the_screen_ahead_of_the_plane(int direction)
    {
        play.Wait(1);
        game.paralaxingTarget.SetDirection(direction);
        game.starController.SpawnStar();

        var star = game.starController.starCloudCollectable;
        Assert.True(star.Position.X * direction > Utils.ScreenRightPosition(game.MainCam, star).X);
    }

    [Theory]
    [InlineData(12)]
    [InlineData(45)]
    public void A_star_passes_close_to_the_plane_at_any_altitude(float height)
    {
        var plane = game.airplane.Transform;
        var star = game.starController.starCloudCollectable;
        plane.Position = plane.Position with { Y = height };
        foreach (float offset in new[] { 15, 8 })
        {
            star.Position = game.MainCam.GetRightEdge(star.Position with { Y = 25 }, offset);
            play.Wait(Time.FrameSeconds);
        }
        Assert.InRange(star.Position.Y, height - 6, height + 6);
    }
}
