using System.Numerics;
using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for figures that travel by train from one station to another.</summary>
public sealed class TravellerTests
{
    static List<TrainStationController_TSG> Stations => [.. Scenes.FindAll<TrainStationController_TSG>()];

    [Theory]
    [InlineData("Station", "Porter", 1)]
    [InlineData("Wash", "Washer", 2)]
    public void A_worker_who_queues_at_another_station_returns_to_work_when_the_train_gets_there(string home, string name, int stations)
    {
        var play = OpenTrainSet(home).WaitUntilParked().Wait(3);
        var work = MainScene.ActiveTrainStation!;
        var worker = play.Find<TSG_Tottle>(name);

        SeatOnTrain(play, worker);
        RideTrain(play, -stations);
        var stop = Assert.IsType<SceneController_PSTP>(MainScene.ActiveTrainStation);
        DragTo(play, worker, stop.Transform.Position + new Vector3(3, 0, 0));
        play.Tap("Bell");
        play.WaitUntil(() => stop.foodCounter!.IsQueued(worker));

        RideTrain(play, stations);
        Assert.False(stop.foodCounter!.IsQueued(worker));
        Assert.DoesNotContain(worker, stop.trainStopTottles);

        play.Wait(25);
        Assert.InRange(worker.Transform.Position.X - work.Transform.Position.X, -10, 10);
    }

    [Fact]
    public void A_guest_who_boards_with_food_arrives_with_free_hands_for_luggage()
    {
        var play = OpenTrainSet(place: "Stop").WaitUntilParked();
        var counter = ((SceneController_PSTP)MainScene.ActiveTrainStation!).foodCounter!;
        var guest = counter.tottleQueue[0];
        // Removes the juices from the menu, because a drinking guest cannot be dragged to the train.
        counter.foodPrefabs.RemoveAll(FoodCounter_PSTP.IsJuice);
        play.Tap("Bell").WaitUntil(() => guest is { IsSitting: true, IsHoldingProp: true, IsIdle: true });
        SeatOnTrain(play, guest);
        RideTrain(play, 1);
        var tower = play.Find<PropTowerController>("Luggage tower");

        Assert.False(guest.IsHoldingProp);
        Assert.False(counter.IsQueued(guest));
        play.WaitUntil(() => tower.IsTowerDropped);
        play.Tap(GetFacePosition(guest));
        play.WaitUntil(() => guest.IsHoldingLuggage);
    }

    [Theory]
    [InlineData(null, "Make your train")]
    [InlineData("Station", "Rail station")]
    [InlineData("Wash", "Train wash")]
    public void Figures_that_are_all_put_at_the_same_position_at_the_edge_spread_out_within_the_picture(string? place, string name)
    {
        var play = OpenTrainSet(place);
        var destination = play.Find<TrainStationController_TSG>(name);
        play.Wait(4).LeaveStation();
        var figures = Stations.Where(station => station != destination).SelectMany(static station => station.trainStopTottles)
            .Where(static figure => figure.IsTouchable).ToList();
        foreach (var figure in figures) MoveToStation(figure, destination);
        play.ReturnToStation().Wait(30);

        Assert.All(figures.Where(static figure => !figure.IsAttached), figure =>
        {
            Assert.InRange(GetFacePosition(figure).X, 30, Screen.Width - 30);
            Assert.Null(Record.Exception(() => play.GetTouchPoint(figure.Name)));
        });
    }

    // Puts a figure at the left edge of a station, without a ride on the train.
    static void MoveToStation(TSG_Tottle figure, TrainStationController_TSG destination)
    {
        Vector3 leftEdge = new(-13, 0, 0);
        foreach (var station in Stations) station.RemoveTottle(figure);
        figure.StopTask();
        figure.Detach();
        figure.TrySetState(new Mobbi.Tottle.States.IdleState());
        figure.Transform.Position = destination.Transform.Position + leftEdge;
        destination.AddTottle(figure);
    }

    [Fact]
    public void A_tapped_figure_does_not_climb_to_a_seat_that_is_too_high_to_be_touched()
    {
        var play = OpenAtFirstCarriage().Drag("Carriages", GetPointOnCart(1, 0)).Wait(2.5f);
        for (int brick = 0; brick < 5; brick++)
        {
            float top = Train.GetAllInChildren<ModelRenderer>().Max(static renderer => renderer.Bounds.Max.Y);
            play.Drag("Numbers", GetPointOnCart(0, 1.2f) with { Y = top }, holdSeconds: .3f).Wait(.5f);
        }
        var seats = Building.GetTottleAttachPoints().Where(seat => seat.CanAttach(play.GetConductor()));
        Assert.True(seats.MaxBy(static seat => seat.Transform.Position.X)!.Transform.Position.Y > 7);

        var harlo = play.GetStation().trainStopTottles.Find(static tottle => tottle.Name == "Harlo")!;
        play.Tap("Harlo").WaitUntil(() => harlo is { IsAttachedToTrain: true, IsIdle: true, IsTouchable: true });
        DragTo(play, harlo, play.GetStation().Transform.Position + new Vector3(-4, 0, 2));
        Assert.False(harlo.IsAttached);
    }

    static Vector2 GetFacePosition(TSG_Tottle tottle) => OnScreen(tottle.Transform.Position + new Vector3(0, 1.6f, 0));

    static void DragTo(PlaySession play, TSG_Tottle tottle, Vector3 feet) =>
        play.Touch(GetFacePosition(tottle)).MoveTo(feet + new Vector3(0, 1.4f, 0)).Wait(.4f).Lift().Wait(1);

    static void SeatOnTrain(PlaySession play, TSG_Tottle tottle)
    {
        Assert.True(Building.GetFrontTottleAttachPoint(tottle, out var seat));
        DragTo(play, tottle, seat.Transform.Position);
        Assert.True(tottle.IsAttachedToTrain);
    }

    static void RideTrain(PlaySession play, int stations)
    {
        string arrow = stations > 0 ? "Next station" : "Previous station";
        for (int i = 0; i < Math.Abs(stations); i++) play.Tap(arrow).Wait(3.6f).Tap(arrow).WaitUntilParked().Wait(1.5f);
    }
}
