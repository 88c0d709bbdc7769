namespace Mobbi.RacingCars.Tests;

public sealed class TrophyTests : PodiumFixture
{
    [Fact]
    public void The_trophy_is_won_by_the_car_on_which_it_is_dropped()
    {
        play.Wait(5).Drag("Trophy", onto: "Car 1").Wait(.5f);

        Assert.Same(party.trophyPoints[0], party.trophy.AttachPoint);
    }

    [Fact]
    public void The_trophy_is_dragged_in_front_of_the_cars_and_not_through_them()
    {
        var finger = play.Wait(5).Touch("Trophy");
        foreach (string objectName in new[] { "Car 1", "Photo camera" })
        {
            finger.MoveTo(objectName).Wait(.5f);
            Assert.Equal("Trophy", Pointers.Fingers[0].ObjectUnderPointer?.Name);
        }
    }

    [Fact]
    public void A_car_that_wins_the_trophy_twice_in_a_row_stands_as_straight_as_before()
    {
        play.Wait(5);
        var chassis = party.cars[0].carComponentBuilder.Transform;
        var initialRotation = chassis.LocalRotation;

        for (int i = 0; i < 2; i++)
        {
            party.trophy.Detach();
            party.trophy.AttachToPoint(party.trophyPoints[0]);
            play.Wait(.05f);
        }
        play.Wait(2);

        Assert.Equal(0, Angle.Between(initialRotation, chassis.LocalRotation), 1e-2f);
    }
}
