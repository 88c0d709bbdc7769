using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

/// <summary>Base class for tests on the road trip, with helpers that tune the radio and drive to the next stop.</summary>
public abstract class RoadTripFixture
{
    protected const int FastestStation = 5;

    protected readonly PlaySession play;

    protected RoadTripFixture()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("OnTheRoad/Trip")).Wait(4);
    }

    protected static RoadtripSceneController Game => RoadtripSceneController.Instance;

    protected static RoadStop CurrentStop => Game.Station.activeStop!;

    protected static List<RoadFig> Family => Game.Car.owners;

    protected static float DistanceToParkingSpot => Vector3.Distance(Game.Car.Transform.Position, Game.Station.parkingSpot.Position);

    /// <summary>Turns the radio up to a station, which also determines the speed of the car.</summary>
    /// <param name="station">Number of the station, counting from 1. Must not be below the current one.</param>
    protected static void TuneRadio(int station)
    {
        while (Game.radio.station < station) Game.DialRadioUp();
    }

    /// <summary>Waits until the car has parked at the next stop.</summary>
    protected void DriveToStop()
    {
        const int MaxSeconds = 150;
        for (int second = 0; Game.CurrentPhase != Phase.Parked; second++)
        {
            Assert.True(second < MaxSeconds, "No stop has come.");
            play.Wait(1);
        }
    }
}
