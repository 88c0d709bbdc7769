namespace Mobbi.RacingCars.Tests;

/// <summary>Base class for tests of the race. Opens the scene, and starts the race.</summary>
public abstract class RaceFixture
{
    protected readonly PlaySession play = RaceOnTestScenes.Open("Race");
    protected readonly SceneController_GPRX race = SceneController_GPRX.Instance;

    protected RoadManager_GPRX Road => race.roadManager;

    /// <summary>Waits for the green light, and starts the player's car with a tap.</summary>
    protected void StartRace()
    {
        play.WaitUntil(() => !Road.TrafficStop && race.car.IsTouchable).Wait(.5f);
        var position = Camera.GetCameraOf(race).ToScreen(race.car.Transform.Position + new Vector3(0, .8f, 0));
        play.Tap(position.AsVector2());
        play.WaitUntil(() => race.IsRacing, timeout: 1);
    }

    protected void SpawnPassingCar() => Assert.True(Road.TrySpawnPassingCar(race.roadsLanes[0], 0));
}
