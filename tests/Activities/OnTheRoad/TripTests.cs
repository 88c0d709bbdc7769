using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

public sealed class TripTests
{
    readonly PlaySession play;

    public TripTests()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("OnTheRoad/Trip")).Wait(4);
    }

    static RoadtripSceneController Game => RoadtripSceneController.Instance;

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void The_car_stops_on_the_line_at_any_speed(int station)
    {
        while (Game.radio.station < station) Game.DialRadioUp();
        DriveToStop();
        Assert.InRange(Game.Station.Transform.Position.X - Game.stopLine.Position.X, -.05f, .05f);
        play.Wait(3);
        Assert.InRange(Vector3.Distance(Game.Car.Transform.Position, Game.Station.parkingSpot.Position), 0, .05f);
        Assert.All(Game.Car.owners, figure => Assert.False(Game.Car.HasOccupant(figure)));
    }

    [Fact]
    public void Dragging_a_picture_on_the_bingo_card_does_not_change_the_scene()
    {
        var session = SubSceneSession.Current;
        int pointerId = play.Press(Screen.Size * new Vector2(.25f, .88f));
        play.Move(pointerId, Screen.Size * new Vector2(.7f, .7f)).Release(pointerId).Wait(2);
        Assert.Same(session, SubSceneSession.Current);
    }

    [Fact]
    public void Leaving_at_a_stop_puts_the_family_into_the_car_and_the_car_back_on_the_road()
    {
        DriveToStop();
        play.Wait(3);
        var stool = Game.Station.activeStop!.foodStand!.stools[0];
        for (int visit = 0; visit < 4; visit++)
        {
            stool.Attach(Game.Car.owners[0]);
            Game.HandleTransitionAway();
            play.Wait(.5f);
            Game.HandleTransitionIn();
            Game.HandleTransitionInComplete();
            play.Wait(4);
            Assert.Equal(Phase.Driving, Game.CurrentPhase);
            Assert.True(Game.Car.IsFull() && !Game.Car.IsStopped);
            Assert.True(stool.IsAvailable);
            Assert.Single(Game.cars, static car => car.Object.IsActive);
            Assert.Equal(Game.Car.Object.Scene.Find("Road")!.Transform.Parent, Game.Car.Transform.Parent);
        }
    }

    [Fact]
    public void Tapping_food_on_the_counter_sends_a_figure_to_fetch_it()
    {
        DriveToStop();
        play.Wait(6);
        var stand = Game.Station.activeStop!.foodStand!;
        var food = (BaseProp)stand.foodPoint.Attached!;
        food.Object.Name = "Snack";
        play.Tap("Snack").WaitUntil(() => Game.Car.owners.Exists(figure => figure.HeldProps.Contains(food)), atMost: 10);
    }

    [Fact]
    public void The_car_pulls_in_at_the_stop_even_if_taps_move_it_from_lane_to_lane()
    {
        while (Game.radio.station < 5) Game.DialRadioUp();
        play.WaitUntil(() => Game.CurrentPhase == Phase.StationInSight, atMost: 60);
        for (int i = 0; i < 30 && Game.CurrentPhase == Phase.StationInSight; i++)
            play.Tap(PixelOf(Game.Background.lanes[i % 2].Position.Add(x: i % 2 == 0 ? 3 : -3))).Wait(1);
        play.WaitUntil(() => Game.CurrentPhase == Phase.Parked, atMost: 10);
        Assert.InRange(Vector3.Distance(Game.Car.Transform.Position, Game.Station.parkingSpot.Position), 0, .05f);
    }

    [Fact]
    public void A_car_dragged_during_a_lane_change_follows_the_finger_from_there()
    {
        var car = Game.Car.Transform;
        play.Tap(PixelOf(Game.Background.lanes[1].Position.Add(x: 2))).Wait(.2f);
        int pointerId = play.Press(PixelOf(car.Position.Add(y: .3f)));
        play.Move(pointerId, PixelOf(Game.Background.lanes[0].Position.Add(x: -2)), seconds: .5f).Wait(4);
        Assert.InRange(car.Position.X, -2.5f, -1.5f);
    }

    [Fact]
    public void Other_cars_pass_in_the_next_lane_without_touching_the_family_car()
    {
        float laneDistance = Game.Background.lanes[0].Position.Z - Game.Background.lanes[1].Position.Z;
        foreach (var car in Game.cars)
            foreach (var other in Game.npcs)
                Assert.True(Reach(car, -1) + Reach(other, 1) < laneDistance, $"{car} and {other}");

        static float Reach(Component car, int side) => car.Object.GetAllInChildren<BoxCollider>(inactive: true)
            .Where(static box => box.GetInParents<RoadFig>() is null)
            .Max(box => side * ((side > 0 ? box.Bounds.Max : box.Bounds.Min).Z - car.Transform.Position.Z));
    }

    [Fact]
    public void A_car_that_bumps_into_the_family_car_from_behind_stays_behind_it()
    {
        var other = Game.npcs.Find(static car => car.IsInPlay)!;
        other.Object.IsActive = true;
        other.Transform.Position = Game.Car.Transform.Position.Add(x: -3);
        play.Wait(1);
        Assert.True(other.Transform.Position.X < Game.Car.Transform.Position.X - 3);
    }

    [Fact]
    public void The_toilet_door_closes_behind_a_figure_that_sits_down_while_the_door_still_opens()
    {
        DriveToStop();
        play.Wait(3);
        var loo = Game.Station.activeStop!.loo!;
        loo.OpenDoor();
        play.Wait(.3f);
        loo.seat.Attach(Game.Car.owners[0]);
        play.Wait(2.5f);
        Assert.Equal(RoadLoo.DoorState.Closed, loo.doorState);
    }

    [Fact]
    public void A_figure_coming_out_of_the_toilet_is_not_hidden_by_another_one()
    {
        DriveToStop();
        play.Wait(3);
        var loo = Game.Station.activeStop!.loo!;
        var driver = Game.Car.owners[0];
        var passenger = Game.Car.owners[1];
        loo.GoToToilet(passenger);
        play.WaitUntil(() => !loo.seat.IsAvailable).WaitUntil(() => loo.seat.IsAvailable).Wait(4);
        Assert.True(MathF.Abs(driver.Transform.Position.X - passenger.Transform.Position.X) > .7f);
    }

    [Fact]
    public void Figures_that_sit_down_to_eat_are_fully_visible()
    {
        DriveToStop();
        play.Wait(3);
        var family = Game.Car.owners;
        foreach (var _ in Game.Station.roadStops)
        {
            Game.Station.SetupStop();
            if (Game.Station.activeStop!.foodStand is not { } stand) continue;
            for (int i = 0; i < family.Count; i++) stand.stools[i].Attach(family[i]);
            play.Wait(.5f);
            foreach (var figure in family)
                foreach (float height in (float[])[.3f, 1])
                {
                    int pointerId = play.Press(PixelOf(figure.Transform.Position.Add(y: height)));
                    Assert.Same(figure.Object, Pointers.Fingers[0].Pressed);
                    play.Release(pointerId);
                }
        }
    }

    [Fact]
    public void The_pond_splashes_where_it_is_tapped()
    {
        DriveToStop();
        while (Game.Station.activeStop!.canoe is null) Game.Station.SetupStop();
        var position = Game.Station.activeStop.Object.Find("Water")!.Transform.Position + new Vector3(.9f, 0, -.8f);
        play.Wait(1).Tap(PixelOf(position));
        Assert.Contains(Game.splatter.splatters, splash => Vector3.Distance(splash.Transform.Position, position) < .2f);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    void DriveToStop()
    {
        for (int second = 0; Game.CurrentPhase != Phase.Parked; second++)
        {
            Assert.True(second < 150, "No stop has come.");
            play.Wait(1);
        }
    }
}
