using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars.Tests;

public sealed class RepairTests : GarageFixture
{
    [Fact]
    public void The_car_is_in_pieces_when_the_player_returns()
    {
        Assert.False(pit.brokenCar.Object.IsActive);

        ReturnFromRace();

        var (body, wheels, _) = GetPlayerDefinedCar();
        Assert.Equal(body, Assert.Single(pit.brokenCar.bodies, static part => part.Object.IsActiveInHierarchy).BodyType);
        Assert.Equal(wheels, Assert.Single(pit.brokenCar.wheels, static part => part.Object.IsActiveInHierarchy).WheelType);
    }

    [Fact]
    public void A_new_driver_repairs_the_car()
    {
        ReturnFromRace();

        play.Tap("Driver").Wait(.5f);

        Assert.False(pit.brokenCar.Object.IsActive);
        Assert.True(pit.carComponentBuilder.Object.IsActiveInHierarchy);
    }

    [Fact]
    public void A_wrench_held_on_the_car_repairs_it_and_returns_to_its_place()
    {
        ReturnFromRace();
        var initialPosition = pit.wrench.Transform.Position;
        var finger = play.Touch("Wrench").MoveTo("Spanner attach point").Wait(4);
        Assert.False(pit.brokenCar.Object.IsActive);

        finger.Lift().Wait(1);
        Assert.Equal(initialPosition, pit.wrench.Transform.Position);
        Assert.True(pit.wrench.IsDraggable);
    }

    [Fact]
    public void A_wrench_dropped_anywhere_on_the_car_repairs_it()
    {
        ReturnFromRace();

        play.Drag("Wrench", onto: "Broken car").Wait(4);

        Assert.False(pit.brokenCar.Object.IsActive);
    }

    [Fact]
    public void A_wrench_tapped_with_a_sliding_finger_flies_to_the_car_without_a_leap()
    {
        const float MaxStep = .25f;
        ReturnFromRace();
        var position = play.GetTouchPoint("Wrench");
        play.Touch(position).MoveTo(position.Add(x: .02f * Screen.Height), seconds: .1f).Lift();

        for (int frame = 0; frame < 30; frame++)
        {
            var previousPosition = pit.wrench.Transform.Position;
            play.Wait(Time.FrameSeconds);
            Assert.InRange(Vector3.Distance(previousPosition, pit.wrench.Transform.Position), 0, MaxStep);
        }
    }

    [Fact]
    public void A_repair_does_not_continue_when_the_player_returns()
    {
        ReturnFromRace();
        play.Tap("Wrench").Wait(.3f);

        ReturnFromRace();
        play.Wait(2);

        Assert.True(pit.brokenCar.Object.IsActive);
    }
}
