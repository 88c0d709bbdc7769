namespace Mobbi.AirplaneAdventures.Tests;

public sealed class VisitorTests
{
    [Fact]
    public void No_balloon_hangs_at_the_edge_of_the_sky_while_the_plane_stands()
    {
        AirplaneAdventuresSet.Register();
        var play = Play.Open("AirplaneAdventures/Flying");
        var manager = Scenes.FindAll<IncidentalItemManager>().Single();
        play.Run(1);
        for (int i = 0; i < 20; i++)
        {
            var balloon = manager.hotAirBalloonPrefab.Object.Copy(at: new(0, 10, 40 + i), isActive: true).The<HotAirBalloon>();
            balloon.Init(manager.game.MainCam, manager.game.paralaxingTarget);
        }
        play.Run(1);

        Assert.All(Scenes.FindAll<HotAirBalloon>(), static balloon => Assert.False(balloon.Object.GetBelow<Renderer>()!.IsVisible));
    }
}
