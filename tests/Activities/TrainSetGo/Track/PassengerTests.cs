using Toybox.Toys;
using Toybox.Toys.People;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

public class PassengerTests
{
    // Screen position above the train, to which figures are dragged, in pixels.
    static readonly Vector2 highInAir = new(300, 600);

    readonly PlaySession play;
    readonly StationGround ground;
    readonly TrainStationController_TSG station;
    readonly TSG_Tottle leo;

    public PassengerTests()
    {
        var line = new RailwayTestScene(Railway.StationStopSection);
        play = PlaySession.Open(line).WaitUntilParked();
        ground = line.Grounds[1];
        station = MainScene.ActiveTrainStation!;
        leo = AddToStation(ground.AddFigure(Characters.Leo, new(0, 0, 2)));
    }

    static TrainTottleAttachPoint_TSG Seat => Train.trainCarts[1].tottleAttachPoints[0];

    [Fact]
    public void A_passenger_cannot_be_dragged_off_the_train_on_the_way()
    {
        SeatLeo();

        play.LeaveStation().Tap("Leo").Wait(3).Drag("Leo", leo.Transform.Position + new Vector3(0, 3, 0)).Wait(3);

        Assert.True(leo.IsAttachedToTrain);
    }

    [Fact]
    public void A_passenger_can_get_off_at_the_next_station()
    {
        SeatLeo();
        play.LeaveStation().Tap("Next station").WaitUntilParked().Wait(1);

        leo.JumpOffTrain();
        play.Wait(2);

        Assert.Equal([leo], MainScene.ActiveTrainStation!.trainStopTottles);
        Assert.Equal(Railway.PlatformZ, leo.Transform.Position.Z, .05f);
        Assert.True(leo is { IsTouchable: true, IsDraggable: true });
    }

    void SeatLeo()
    {
        play.Drag("Leo", Seat.Transform.Position + new Vector3(0, .6f, 0), holdSeconds: .4f).Wait(1);
        Assert.Equal([leo], Train.tottlesOnTrain);
        Assert.Empty(station.trainStopTottles);
    }

    [Fact]
    public void A_passenger_who_jumps_off_as_the_train_leaves_stays_at_the_station()
    {
        leo.AttachToPoint(Seat);
        play.Wait(1);
        Assert.True(leo.IsAttachedToTrain);
        leo.JumpOffTrain();
        play.LeaveStation();
        Assert.Empty(Train.tottlesOnTrain);
        Assert.Equal([leo], station.trainStopTottles);
        play.ReturnToStation();

        Assert.True(leo.IsTouchable);
        Assert.True(leo.IsDraggable);
        Assert.InRange(leo.Transform.Position.X - ground.Centre.Position.X, -8, 8);
    }

    [Fact]
    public void A_figure_that_is_dragged_while_the_train_leaves_stays_at_the_station()
    {
        var finger = play.Touch("Leo").MoveTo(highInAir);
        play.LeaveStation();
        finger.MoveTo(highInAir + new Vector2(100, 0)).Lift().Wait(2);
        Assert.InRange(leo.Transform.Position.X - ground.Centre.Position.X, -12, 12);
        Assert.Equal(0, leo.Transform.Position.Y, .05f);
    }

    [Fact]
    public void A_figure_that_cannot_start_its_jump_can_still_be_touched()
    {
        bool isDone = false;
        play.Touch("Leo").MoveTo(highInAir).Lift();
        Assert.True(leo.IsInAir);
        leo.JumpOffTrain(() => isDone = true);
        play.Wait(2);

        Assert.True(isDone);
        Assert.True(leo.IsTouchable);
    }

    [Fact]
    public void On_a_full_train_a_passenger_gives_up_a_seat()
    {
        // Deactivates one seat, and fills all others.
        Seat.Object.IsActive = false;
        foreach (var seat in Train.trainCarts.SelectMany(cart => cart.tottleAttachPoints).Except([Seat]))
            AddToStation(ground.AddFigure(Characters.Mei, default)).AttachToPoint(seat);
        var (freeSeat, evictedPassenger) = MainScene.GetTrainTottleAttachPoint();

        Assert.True(freeSeat.IsAvailable);
        Assert.Contains(evictedPassenger!, station.trainStopTottles);
        Assert.Equal((freeSeat, null), MainScene.GetTrainTottleAttachPoint());
    }

    [Fact]
    public void A_pet_is_put_down_after_its_owner_has_spun_it_round()
    {
        int celebrations = 0;
        var (owner, dog) = AddOwnerWithDog();
        owner.OnCelebrationComplete += _ => celebrations++;

        dog.AttachToPoint(owner.petHoldPoint!);
        play.Wait(.2f);
        Assert.False(dog.IsTouchable);
        play.Wait(4);

        Assert.Equal(1, celebrations);
        AssertIsFreeOnGround(dog);
    }

    [Fact]
    public void A_pet_is_put_down_if_its_owner_is_dragged_away_while_spinning_it()
    {
        var (owner, dog) = AddOwnerWithDog();
        owner.OnCelebrationComplete += static _ => Assert.Fail("The owner was interrupted.");
        dog.AttachToPoint(owner.petHoldPoint!);
        play.Wait(.2f);

        play.Drag(owner.Name, owner.Transform.Position + new Vector3(4, 1, 0)).Wait(4);

        AssertIsFreeOnGround(dog);
    }

    [Fact]
    public void Only_pets_can_be_held_like_a_pet() => Assert.False(AddOwnerWithDog().Owner.petHoldPoint!.CanAttach(leo));

    (TSG_Tottle Owner, DogTottle_TSG Dog) AddOwnerWithDog()
    {
        var dog = AddToStation(ground.Add(Toy.AnimalFigure("pug"), new(-4, 0, 2), name: "Dog").AddStationFigure<DogTottle_TSG>());
        var owner = AddToStation(ground.AddFigure<TSG_Tottle>(Characters.Mei, new(4, 0, 2), configure: owner => owner.pets = [dog]));
        return (owner, dog);
    }

    static void AssertIsFreeOnGround(TSG_Tottle figure)
    {
        Assert.True(figure is { IsTouchable: true, IsAttached: false });
        Assert.Equal(0, figure.Transform.Position.Y, .05f);
    }

    [Fact]
    public void A_chicken_wanders_about_its_station_and_stops_at_a_tap()
    {
        var hen = AddToStation(ground.Add(Toy.AnimalFigure("hen"), new(-4, 0, 2), name: "Hen").AddStationFigure<ChickenTottle_TSG>());
        station.RegisterTottleEvents([hen]);
        var start = hen.Transform.Position;
        hen.Wandering = true;
        play.WaitUntil(() => Vector3.Distance(start, hen.Transform.Position) > 1).Tap("Hen").Wait(.3f);

        Assert.IsType<Mobbi.Tottle.States.WavingState>(hen.CurrentState);
    }

    T AddToStation<T>(T figure) where T : TSG_Tottle
    {
        station.AddTottle(figure);
        play.Wait(.1f);
        return figure;
    }
}
