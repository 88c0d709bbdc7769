namespace Mobbi.RacingCars.Tests;

public sealed class TrafficTests : GarageFixture
{
    [Fact]
    public void One_and_two_and_three_cars_pass_in_turn_and_a_green_light_ignores_further_taps()
    {
        play.Wait(1);
        foreach (int carCount in new[] { 1, 2, 3, 1 })
        {
            play.Tap("Traffic light").Wait(.1f);
            Assert.Equal(carCount, Scenes.FindAll<BackgroundCar_BYRC>().Count);

            play.Tap("Traffic light").Wait(.1f);
            Assert.Equal(carCount, Scenes.FindAll<BackgroundCar_BYRC>().Count);

            play.Wait(6);
        }
    }
}
