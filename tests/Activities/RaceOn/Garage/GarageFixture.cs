namespace Mobbi.RacingCars.Tests;

/// <summary>Base class for tests of the pit garage. Opens the scene.</summary>
public abstract class GarageFixture
{
    protected readonly PlaySession play = RaceOnTestScenes.Open("Garage");
    protected readonly SceneController_BYRC pit = SceneController_BYRC.Instance;

    /// <summary>Visits the race scene, and returns to the garage, where the car is now broken.</summary>
    protected void ReturnFromRace() => play.GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Wait(1);
}
