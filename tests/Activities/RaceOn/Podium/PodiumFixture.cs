namespace Mobbi.RacingCars.Tests;

/// <summary>Base class for tests of the award ceremony. Opens the scene, and puts cars on the podium.</summary>
public abstract class PodiumFixture
{
    protected readonly PlaySession play = RaceOnTestScenes.Open("Podium");
    protected readonly SceneController_TRPY party = SceneController_TRPY.Instance;

    /// <summary>Puts a car on a place of the podium, and waits until the next car has arrived.</summary>
    /// <param name="car">Index of the car, from 0.</param>
    /// <param name="place">Index of the place, from 0.</param>
    protected void PutCarOnPodium(int car, int place)
    {
        var prop = party.cars[car].carProp;
        prop.Detach();
        prop.AttachToPoint(party.podiumPoints[place]);
        play.Wait(3);
    }
}
