using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

/// <summary>Tests for the stops of the road trip, where the family eats, uses the toilet and rests.</summary>
public sealed class RoadTripStopTests : RoadTripFixture
{
    public RoadTripStopTests()
    {
        DriveToStop();
        // The family gets out of the car.
        play.Wait(3);
    }

    [Fact]
    public void Leaving_at_a_stop_puts_the_family_into_the_car_and_the_car_back_on_the_road()
    {
        var stool = CurrentStop.foodStand!.stools[0];
        for (int visit = 0; visit < 4; visit++)
        {
            stool.Attach(Family[0]);
            play.LeaveAndReturn(Game, secondsAway: .5f);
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
        play.Wait(3);
        var food = (BaseProp)CurrentStop.foodStand!.foodPoint.Attached!;
        food.Object.Name = "Snack";

        play.Tap("Snack").WaitUntil(() => Family.Exists(figure => figure.HeldProps.Contains(food)), timeout: 10);
    }

    [Fact]
    public void Figures_that_sit_down_to_eat_are_fully_visible()
    {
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
    public void The_toilet_door_closes_behind_a_figure_that_sits_down_while_the_door_still_opens()
    {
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
        var loo = CurrentStop.loo!;
        var driver = Family[0];
        var passenger = Family[1];

        loo.GoToToilet(passenger);
        play.WaitUntil(() => !loo.seat.IsAvailable).WaitUntil(() => loo.seat.IsAvailable).Wait(4);

        Assert.True(MathF.Abs(driver.Transform.Position.X - passenger.Transform.Position.X) > .7f);
    }

    [Fact]
    public void Figures_that_finish_eating_together_use_the_toilet_in_turn_and_never_stand_inside_each_other()
    {
        const float BodyWidth = .5f;
        var stand = CurrentStop.foodStand!;
        foreach (var figure in Family)
        {
            stand.TryGrabFood(figure);
            play.WaitUntil(() => figure is { IsSitting: true, IsHoldingProp: true, IsIdle: true }, timeout: 15);
            ((BaseProp)figure.HeldProps[0]).Require<Food>().numBitesRequiredToConsume = 1;
        }
        foreach (var figure in Family) play.Tap(figure.Transform.Position.Add(y: .6f));

        HashSet<IAttachable> guests = [];
        play.WaitUntil(() =>
        {
            Assert.True(Vector3.Distance(Family[0].Transform.Position, Family[1].Transform.Position) > BodyWidth);
            if (CurrentStop.loo!.seat.Attached is { } guest) guests.Add(guest);
            return guests.Count == Family.Count && CurrentStop.loo.seat.IsAvailable;
        }, timeout: 40);
    }

    [Fact]
    public void The_pond_splashes_where_it_is_tapped()
    {
        while (CurrentStop.canoe is null) Game.Station.SetupStop();
        var position = CurrentStop.Object.Find("Water")!.Transform.Position + new Vector3(.9f, 0, -.8f);

        play.Wait(1).Tap(position);

        Assert.Contains(Game.splatter.splatters, splash => Vector3.Distance(splash.Transform.Position, position) < .2f);
    }
}
