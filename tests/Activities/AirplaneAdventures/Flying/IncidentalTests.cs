namespace Mobbi.AirplaneAdventures.Tests;

public sealed class IncidentalTests
{
    readonly PlaySession play;
    readonly IncidentalItemManager manager;

    public IncidentalTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/Flying").Wait(1);
        manager = Scenes.FindAll<IncidentalItemManager>().Single();
    }

    [Fact]
    public void No_hot_air_balloon_is_visible_while_the_plane_is_on_the_ground()
    {
        for (int i = 0; i < 20; i++) Spawn(manager.hotAirBalloonPrefab, depth: 40 + i);
        play.Wait(1);

        Assert.All(Scenes.FindAll<HotAirBalloon>(), static balloon => Assert.False(balloon.Object.GetInChildren<Renderer>()!.IsVisible));
    }

    [Fact]
    public void Seagulls_fly_on_while_the_plane_is_on_the_ground()
    {
        var gull = Spawn(manager.seagullPrefab, depth: 25);
        float x = gull.Transform.Position.X;
        play.Wait(1);

        Assert.True(x - gull.Transform.Position.X > 2);
    }

    AbstractIncidental Spawn(AbstractIncidental prefab, float depth)
    {
        var visitor = prefab.Object.Copy(position: new(0, 10, depth), isActive: true).Require<AbstractIncidental>();
        visitor.Init(manager.game.MainCam, manager.game.paralaxingTarget);
        return visitor;
    }
}
