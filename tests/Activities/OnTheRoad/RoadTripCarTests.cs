using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

/// <summary>Tests for the family car on the road and the cars around it.</summary>
public sealed class RoadTripCarTests : RoadTripFixture
{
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
    public void The_car_stays_in_view_after_a_tap_on_the_road_at_the_screen_edge()
    {
        var car = Game.Car.Transform;
        float left = Camera.Main!.ClampToView(car.Position.Add(x: -99), margin: 1.9f).X;

        play.Tap(Screen.Size * new Vector2(.02f, .2f)).Wait(1.9f);

        Assert.InRange(car.Position.X, left, -3);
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
    public void Dragging_a_picture_on_the_bingo_card_does_not_change_the_scene()
    {
        var session = SubSceneSession.Current;

        play.Touch(Screen.Size * new Vector2(.25f, .88f)).MoveTo(Screen.Size * new Vector2(.7f, .7f)).Lift().Wait(2);

        Assert.Same(session, SubSceneSession.Current);
    }

    /// <summary>Returns the screen position of a point on a lane of the road.</summary>
    /// <param name="x">Distance from the centre of the screen, in units.</param>
    static Vector2 GetPointOnLane(int lane, float x) => ToScreen(Game.Background.lanes[lane].Position.Add(x: x));

    /// <summary>Returns the distance from a car's centre to the edge of its colliders on one side. Ignores passengers.</summary>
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

    static Vector2 ToScreen(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
