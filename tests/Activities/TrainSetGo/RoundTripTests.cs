using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>End-to-end test of the train set with simulated touches, from building the train to the return to the yard.</summary>
public sealed class RoundTripTests
{
    readonly PlaySession play = OpenAtFirstCarriage();

    public RoundTripTests()
    {
        play.Drag("Carriages", GetPointOnCart(1, 0)).Wait(2.5f).Drag("Bricks", GetPointOnCart(2, 0)).Wait(1);
        play.Tap("Done").Wait(2);
    }

    static float TotalMud => Train.MudControllers.Sum(static mud => mud.CurrentDirtAmount);

    [Fact]
    public void A_train_that_has_passed_all_stations_comes_home_with_its_bricks_and_conductor()
    {
        var bricks = BuiltBricks;
        var conductor = play.GetConductor();
        Assert.Equal(3, bricks.Count);

        StopBetweenStations();
        ServeFirstGuest(DriveOn<SceneController_PSTP>());
        DriveOn<SceneController_RAIL>();
        ThrowPieceOfLuggage();
        // Whether a train gets muddy in the puddle is random, so the test sets the mud itself.
        foreach (var mud in Train.MudControllers) mud.SetDirtAmount(1);
        WashAndCharge(DriveOn<SceneController_TWSH>());
        float remainingMud = TotalMud;

        DriveOn<SceneController_MKTR>();
        Assert.True(Train.IsBuildMode);
        Assert.True(conductor.IsAttachedToTrain);
        Assert.Equal(bricks, BuiltBricks);
        Assert.Equal(remainingMud, TotalMud);
    }

    void StopBetweenStations()
    {
        play.Hold("Go", seconds: 4).Tap("Stop").Wait(2.5f);
        Assert.Equal(0, Train.sSpeed);
    }

    void ServeFirstGuest(SceneController_PSTP stop)
    {
        var guest = stop.foodCounter!.tottleQueue[0];
        play.Tap("Bell").WaitUntil(() => guest is { IsSitting: true, IsHoldingProp: true });
    }

    void ThrowPieceOfLuggage()
    {
        var tower = play.Find<PropTowerController>("Luggage tower");
        var porter = play.Find<TSG_Tottle>("Porter");
        play.WaitUntil(() => tower.IsTowerDropped).Wait(1).Tap("Porter").WaitUntil(() => porter.IsHoldingLuggage).Wait(.5f);
        play.Tap("Porter").WaitUntil(() => tower.FindAllPieces().Count == 5);
    }

    void WashAndCharge(SceneController_TWSH wash)
    {
        var playthrough = new WashPlaythrough(play);
        for (int cart = 0; cart < 3; cart++) playthrough.Scrub(cart);
        for (int cart = 0; cart < 3; cart++) playthrough.Rinse(cart);
        play.WaitUntil(() => wash.AreAllRinsesComplete && playthrough.IsBatteryShown).Wait(3);
        playthrough.PlugIn();
        playthrough.Charge();
        Assert.True(playthrough.IsConfettiFlying);
    }

    [Theory]
    [InlineData("Next station")]
    [InlineData("Previous station")]
    public void Leaving_every_station_in_the_middle_of_an_action_does_no_harm(string arrow)
    {
        const int StationCount = 4;
        foreach (var mud in Train.MudControllers) mud.SetDirtAmount(.5f);
        var bricks = BuiltBricks;
        List<TrainStationController_TSG> visited = [];
        for (int stop = 0; stop < 2 * StationCount; stop++)
        {
            // The first tap makes the train leave the station, and the second one skips the journey.
            play.Tap(arrow).Wait(3.6f).Tap(arrow).WaitUntilParked().Wait(1.5f);
            var station = MainScene.ActiveTrainStation!;
            visited.Add(station);
            string target = station switch
            {
                SceneController_PSTP => "Bell",
                SceneController_RAIL => "Porter",
                SceneController_TWSH wash => wash.waterGun.Name,
                _ => "Done",
            };
            play.Tap(target).Wait(1);
        }

        Assert.Equal(StationCount, visited.Distinct().Count());
        Assert.Equal(visited[..StationCount], visited[StationCount..]);
        Assert.Equal(bricks, BuiltBricks);
        Assert.True(TotalMud >= 1.5f);
        Assert.True(play.GetConductor().IsAttachedToTrain);
        // Waits for each figure, because a figure on the toilet cannot be touched for a while.
        Assert.All(Scenes.FindAll<TSG_Tottle>(), figure => play.WaitUntil(() => figure.IsTouchable, timeout: 15));
    }

    [Fact]
    public void Random_play_does_not_pile_up_coroutines()
    {
        var fuzzer = new TouchFuzzer(seed: 4);
        int initialCount = PlayAndCountCoroutines(fuzzer, seconds: 60);
        // Busy figures run additional coroutines at some of these moments, so only a rise of the lowest count indicates a leak.
        int lowestCount = Enumerable.Range(0, 3).Min(_ => PlayAndCountCoroutines(fuzzer, seconds: 150));

        Assert.InRange(lowestCount, 0, initialCount);
    }

    /// <summary>
    /// Runs a monkey test, then parks the train in a quiet meadow to make results comparable. Returns the lowest number of running
    /// coroutines there.
    /// </summary>
    int PlayAndCountCoroutines(TouchFuzzer fuzzer, float seconds)
    {
        const int MeadowSection = 1;
        const float ParkingSeconds = 8;
        const float SettlingSeconds = 30;
        const int SampleCount = 40;
        Pointers.Simulator = fuzzer;
        play.Wait(seconds);
        Pointers.Simulator = null;
        World.SetFocus(false);
        World.SetFocus(true);
        play.Wait(ParkingSeconds).StandAt(MeadowSection, 0).Wait(SettlingSeconds);
        return Enumerable.Range(0, SampleCount).Min(_ =>
        {
            play.Wait(.5f);
            return Coroutine.Count;
        });
    }

    // Drives to the next station, and opens the barriers on the way. Returns the controller of the station.
    T DriveOn<T>() where T : TrainStationController_TSG
    {
        if (MainScene.ActiveTrainStation is not null) play.Tap("Next station").WaitUntil(() => MainScene.ActiveTrainStation is null);
        while (MainScene.ActiveTrainStation is null)
        {
            Assert.True(Time.Now < 600);
            play.Wait(1.2f).Touch("Go").WaitUntil(() => !MainScene.IsDrivingInterfaceShown, timeout: 60).Lift().Wait(3);
            if (MainScene.ActiveTrainStation is null) OpenBarrier();
        }
        return Assert.IsType<T>(MainScene.ActiveTrainStation);
    }

    // Opens the barrier that has stopped the train.
    void OpenBarrier()
    {
        var barrierPosition = Scenes.FindAll<Barrier_TSG>().Select(static barrier => barrier.Transform.Position)
            .MinBy(static position => Vector3.Distance(position, Train.Transform.Position));
        play.Tap(barrierPosition + new Vector3(0, 2, 0)).WaitUntil(() => MainScene.IsDrivingInterfaceShown);
    }
}
