using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests that a train which enters a station parks there, whatever the player does meanwhile.</summary>
public class StationParkingTests
{
    [Fact]
    public void A_train_that_enters_a_station_parks_there_although_go_is_held()
    {
        var play = OpenJustBeforeStation();
        play.Touch("Go");
        WaitForStation(play);

        AssertParksAtStation(play);
    }

    [Fact]
    public void A_train_that_enters_a_station_parks_there_although_a_finger_drags_it_on()
    {
        var play = OpenJustBeforeStation();
        play.Touch("Nose").MoveTo(new Vector2(Screen.Width, 300), seconds: 1);
        WaitForStation(play);

        AssertParksAtStation(play);
    }

    [Fact]
    public void A_train_that_enters_a_station_parks_there_although_it_brakes()
    {
        var play = OpenJustBeforeStation();
        play.Touch("Go");
        WaitForStation(play);
        Train.Brake();

        AssertParksAtStation(play);
    }

    static PlaySession OpenJustBeforeStation()
    {
        var play = OpenAt(OpenSection);
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(GetParkingX(Railway.StationStopSection) - 6, 0, Railway.RailsZ)));
        Train.sSpeed = 0;
        return play.Wait(3);
    }

    static void WaitForStation(PlaySession play) => play.WaitUntil(() => MainScene.ActiveTrainStation is not null).Wait(.5f);

    static void AssertParksAtStation(PlaySession play)
    {
        play.WaitUntilParked().Wait(2);
        Assert.Equal(GetParkingX(Railway.StationStopSection), CurrentEngineX, .02f);
        Assert.Equal(0, Train.sSpeed);
        Assert.Equal(0, EnginePitch);
        Assert.False(Train.IsTrainMoving);
        Assert.False(MainScene.IsDrivingInterfaceShown);
    }
}
