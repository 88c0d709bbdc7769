namespace Mobbi.AirplaneAdventures.Tests;

public sealed class VisitorTests
{
    readonly PlaySession play;
    readonly IncidentalItemManager manager;

    public VisitorTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/Flying").Run(1);
        manager = Scenes.FindAll<IncidentalItemManager>().Single();
    }

    [Fact]
    public void No_balloon_hangs_at_the_edge_of_the_sky_while_the_plane_stands()
    {
        for (int i = 0; i < 20; i++) Send(manager.hotAirBalloonPrefab, depth: 40 + i);
        play.Run(1);

        Assert.All(Scenes.FindAll<HotAirBalloon>(), static balloon => Assert.False(balloon.Object.GetBelow<Renderer>()!.IsVisible));
    }

    [Fact]
    public void A_gull_flies_on_while_the_plane_stands()
    {
        var gull = Send(manager.seagullPrefab, depth: 25);
        float x = gull.Transform.Position.X;
        play.Run(1);

        Assert.True(x - gull.Transform.Position.X > 2);
    }

    AbstractIncidental Send(AbstractIncidental kind, float depth)
    {
        var visitor = kind.Object.Copy(at: new(0, 10, depth), isActive: true).Require<AbstractIncidental>();
        visitor.Init(manager.game.MainCam, manager.game.paralaxingTarget);
        return visitor;
    }
}
