namespace Mobbi.RacingCars.Tests;

public sealed class TrafficTests : GarageFixture
{
    [Fact]
    public void One_and_two_and_three_cars_pass_in_turn()
    {
        play.Wait(1);
        foreach (int carCount in new[] { 1, 2, 3, 1 })
        {
            play.Tap("Traffic light").Wait(.1f);
            Assert.Equal(carCount, PassingCarCount);
            play.Wait(6);
        }
    }

    [Fact]
    public void A_green_light_ignores_further_taps()
    {
        play.Wait(1).Tap("Traffic light").Wait(.1f).Tap("Traffic light").Wait(.1f);
        Assert.Equal(1, PassingCarCount);
    }

    static int PassingCarCount => Scenes.FindAll<BackgroundCar_BYRC>().Count;
}
