namespace Mobbi.Cars.Tests;

public sealed class CarWashTests : IDisposable
{
    public void Dispose()
    {
        Screen.Resize(1280, 720);
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.RedRacer, CarSelector.BaseType.Big_1_White, CarSelector.TopType.RaceCar_Red);
    }

    [Fact]
    public void Rubbing_cleans_a_car_in_about_ten_seconds_at_any_resolution()
    {
        foreach (var (width, height) in new[] { (800, 450), (2560, 1440) })
        {
            Screen.Resize(width, height);
            var (play, car) = Open();
            var centre = Camera.Main!.ToScreen(car.top.GetBounds().Centre).AsVector2();
            int pointerId = play.Press(centre);
            float seconds = 0;
            for (; !car.top.IsClean && seconds < 30; seconds += .25f)
            {
                // The finger moves from side to side over a quarter of the screen height.
                play.Move(pointerId, centre + new Vector2(seconds % .5f < .25f ? .125f : -.125f, 0) * Screen.Height, seconds: .25f);
            }
            play.Release(pointerId);
            Assert.InRange(seconds, 7, 13);
        }
    }

    [Fact]
    public void The_ladder_of_a_fire_engine_can_be_tapped()
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.RedRacer, CarSelector.BaseType.Big_1_White, CarSelector.TopType.Truck_Fire);
        var (play, car) = Open();
        play.Tap("Ladder");
        Assert.Equal(44, car.kind.Ladder!.Transform.LocalEulerAngles.X, .1f);
    }

    [Fact]
    public void The_players_car_comes_first_and_each_car_differs_from_the_previous_one()
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.WhitePug, CarSelector.BaseType.Small, CarSelector.TopType.SmallCar_Green);
        var (play, car) = Open();
        Assert.Equal(CarSelector.TopType.SmallCar_Green, car.kind.topType);
        for (int i = 0; i < 6; i++)
        {
            while (!car.top.IsClean) car.top.Splash();
            var before = car.kind.topType;
            car = WaitForNextCar(play, car);
            Assert.NotEqual(before, car.kind.topType);
        }
    }

    static (PlaySession Play, CarWashCar Car) Open()
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("Cars/Wash"));
        return (play, WaitForNextCar(play, previous: null));
    }

    static CarWashCar WaitForNextCar(PlaySession play, CarWashCar? previous)
    {
        play.WaitUntil(() => CarWashController.Instance?.currentCar is { top.IsReadyToWash: true } current && current != previous,
            atMost: 20);
        return CarWashController.Instance!.currentCar!;
    }
}
