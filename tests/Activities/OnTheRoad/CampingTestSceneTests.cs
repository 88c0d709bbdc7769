using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

public sealed class CampingTestSceneTests
{
    const int FastestStation = 5;

    readonly PlaySession play;

    public CampingTestSceneTests()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("OnTheRoad/Trip")).Wait(4);
    }

    static RoadtripSceneController Game => RoadtripSceneController.Instance;

    static RoadStop CurrentStop => Game.Station.activeStop!;

    static List<RoadFig> Family => Game.Car.owners;

    static float DistanceToParkingSpot => Vector3.Distance(Game.Car.Transform.Position, Game.Station.parkingSpot.Position);

    [Theory]
    [InlineData(1)]
    [InlineData(FastestStation)]
    public void The_car_stops_on_the_line_at_any_speed(int radioStation)
    {
        TuneRadio(radioStation);
        DriveToStop();
        Assert.InRange(Game.Station.Transform.Position.X - Game.stopLine.Position.X, -.05f, .05f);

        play.Wait(3);
        Assert.InRange(DistanceToParkingSpot, 0, .05f);
        Assert.All(Family, figure => Assert.False(Game.Car.HasOccupant(figure)));
    }

    [Fact]
    public void Dragging_a_picture_on_the_bingo_card_does_not_change_the_scene()
    {
        var session = SubSceneSession.Current;

        play.Touch(Screen.Size * new Vector2(.25f, .88f)).MoveTo(Screen.Size * new Vector2(.7f, .7f)).Lift().Wait(2);

        Assert.Same(session, SubSceneSession.Current);
    }

    [Fact]
    public void Leaving_at_a_stop_puts_the_family_into_the_car_and_the_car_back_on_the_road()
    {
        DriveToStop();
        play.Wait(3);
        var stool = CurrentStop.foodStand!.stools[0];
        for (int visit = 0; visit < 4; visit++)
        {
            stool.Attach(Family[0]);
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
        var food = (BaseProp)CurrentStop.foodStand!.foodPoint.Attached!;
        food.Object.Name = "Snack";

        play.Tap("Snack").WaitUntil(() => Family.Exists(figure => figure.HeldProps.Contains(food)), timeout: 10);
    }

    [Fact]
    public void The_car_pulls_in_at_the_stop_even_if_taps_move_it_from_lane_to_lane()
    {
        TuneRadio(FastestStation);
        play.WaitUntil(() => Game.CurrentPhase == Phase.StationInSight, timeout: 60);
        for (int i = 0; i < 30 && Game.CurrentPhase == Phase.StationInSight; i++)
        {
            var (lane, x) = i % 2 == 0 ? (0, 3) : (1, -3);
            play.Tap(GetPointOnLane(lane, x)).Wait(1);
        }
        play.WaitUntil(() => Game.CurrentPhase == Phase.Parked, timeout: 10);

        Assert.InRange(DistanceToParkingSpot, 0, .05f);
    }

    [Fact]
    public void A_car_dragged_during_a_lane_change_follows_the_finger_from_there()
    {
        var car = Game.Car.Transform;
        play.Tap(GetPointOnLane(1, x: 2)).Wait(.2f);

        play.Touch(car.Position.Add(y: .3f)).MoveTo(GetPointOnLane(0, x: -2), seconds: .5f).Wait(4);

        Assert.InRange(car.Position.X, -2.5f, -1.5f);
    }

    [Fact]
    public void Other_cars_pass_in_the_next_lane_without_touching_the_family_car()
    {
        float laneDistance = Game.Background.lanes[0].Position.Z - Game.Background.lanes[1].Position.Z;
        foreach (var car in Game.cars)
        {
            foreach (var other in Game.npcs)
                Assert.True(GetHalfWidth(car, side: -1) + GetHalfWidth(other, side: 1) < laneDistance, $"{car} and {other}");
        }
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
        var loo = CurrentStop.loo!;
        loo.OpenDoor();
        play.Wait(.3f);

        loo.seat.Attach(Family[0]);
        play.Wait(2.5f);

        Assert.Equal(RoadLoo.DoorState.Closed, loo.doorState);
    }

    [Fact]
    public void A_figure_coming_out_of_the_toilet_is_not_hidden_by_another_one()
    {
        DriveToStop();
        play.Wait(3);
        var loo = CurrentStop.loo!;
        var driver = Family[0];
        var passenger = Family[1];

        loo.GoToToilet(passenger);
        play.WaitUntil(() => !loo.seat.IsAvailable).WaitUntil(() => loo.seat.IsAvailable).Wait(4);

        Assert.True(MathF.Abs(driver.Transform.Position.X - passenger.Transform.Position.X) > .7f);
    }

    [Fact]
    public void Figures_that_sit_down_to_eat_are_fully_visible()
    {
        DriveToStop();
        play.Wait(3);
        foreach (var _ in Game.Station.roadStops)
        {
            Game.Station.SetupStop();
            if (CurrentStop.foodStand is not { } stand) continue;
            for (int i = 0; i < Family.Count; i++) stand.stools[i].Attach(Family[i]);
            play.Wait(.5f);

            foreach (var figure in Family)
            {
                AssertCanTouch(figure, height: .3f);
                AssertCanTouch(figure, height: 1);
            }
        }

        void AssertCanTouch(RoadFig figure, float height)
        {
            var finger = play.Touch(figure.Transform.Position.Add(y: height));
            Assert.Same(figure.Object, Pointers.Fingers[0].Pressed);
            finger.Lift();
        }
    }

    [Fact]
    public void The_pond_splashes_where_it_is_tapped()
    {
        DriveToStop();
        while (CurrentStop.canoe is null) Game.Station.SetupStop();
        var position = CurrentStop.Object.Find("Water")!.Transform.Position + new Vector3(.9f, 0, -.8f);

        play.Wait(1).Tap(position);

        Assert.Contains(Game.splatter.splatters, splash => Vector3.Distance(splash.Transform.Position, position) < .2f);
    }

    static Vector2 ToScreen(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    /// <summary>Returns the screen position of a point on a lane of the road.</summary>
    /// <param name="x">Distance from the centre of the screen, in units.</param>
    static Vector2 GetPointOnLane(int lane, float x) => ToScreen(Game.Background.lanes[lane].Position.Add(x: x));

    /// <summary>Returns the distance from the centre of a car to the edge of its colliders, without those of its passengers.</summary>
    /// <param name="side">1 for the far side, -1 for the near side.</param>
    static float GetHalfWidth(Component car, int side)
    {
        var boxes = car.Object.GetAllInChildren<BoxCollider>(includeInactive: true)
            .Where(static box => box.GetInParents<RoadFig>() is null);
        return boxes.Max(box =>
        {
            var edge = side > 0 ? box.Bounds.Max : box.Bounds.Min;
            return side * (edge.Z - car.Transform.Position.Z);
        });
    }

    /// <summary>Selects a radio station by its number, starting at 1. The number also determines the speed of the car.</summary>
    static void TuneRadio(int station)
    {
        while (Game.radio.station < station) Game.DialRadioUp();
    }

    /// <summary>Waits until the car has parked at the next stop.</summary>
    void DriveToStop()
    {
        const int MaxSeconds = 150;
        for (int second = 0; Game.CurrentPhase != Phase.Parked; second++)
        {
            Assert.True(second < MaxSeconds, "No stop has come.");
            play.Wait(1);
        }
    }
}
