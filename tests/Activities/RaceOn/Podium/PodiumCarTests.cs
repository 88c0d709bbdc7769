namespace Mobbi.RacingCars.Tests;

public sealed class PodiumCarTests : PodiumFixture
{
    [Fact]
    public void Only_the_first_time_of_a_car_on_the_podium_brings_the_next_car()
    {
        play.WaitUntil(() => party.cars[0].carProp.IsAttached);
        foreach (int place in new[] { 0, 1, 2 }) PutCarOnPodium(car: 0, place);
        Assert.Same(party.cars[1], party.CurrentCar);

        PutCarOnPodium(car: 1, place: 0);
        Assert.Same(party.cars[2], party.CurrentCar);
    }

    [Fact]
    public void A_car_whose_place_on_the_podium_was_taken_meanwhile_moves_to_a_free_one()
    {
        play.WaitUntil(() => party.cars[0].carProp.IsAttached);
        PutCarOnPodium(car: 0, place: 0);

        var finger = play.Touch("Car 1").MoveTo(Screen.Size * new Vector2(.3f, .8f));
        play.Drag("Car 2", onto: "Place 1");
        finger.Lift().Wait(1);

        Assert.Same(party.podiumPoints[0], party.cars[1].carProp.AttachPoint);
        Assert.Contains(party.cars[0].carProp.AttachPoint, party.podiumPoints);
    }
}
