namespace Mobbi.RescueAdventure.Tests;

public sealed class CrossingTests
{
    readonly Play play;

    public CrossingTests()
    {
        RescueAdventureSet.Register();
        play = Play.Open(PlaySet.WayTo("RescueAdventure/Crossing"));
        play.RunUntil(static () => Game is { State: StopAndGoController.SceneState.TrafficMoving }, 20);
    }

    static StopAndGoController? Game => StopAndGoController.Instance;

    [Fact]
    public void Every_car_stands_when_somebody_steps_onto_the_road_right_before_they_start()
    {
        Game!.TryToggleTrafficFlow();
        play.RunUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, 20);
        Game.TryToggleTrafficFlow();
        play.Run(.5f);
        var late = Scenes.First<PathFollowingPedestrian>()!;
        late.pedestrianPath.AddPedestrianToTraffic(late);
        float[] places = [.. Game.vehicles.Select(static one => one.X)];
        play.Run(2);

        Assert.Equal(places, Game.vehicles.Select(static one => one.X));
    }
}
