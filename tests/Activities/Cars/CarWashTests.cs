namespace Mobbi.Cars.Tests;

public sealed class CarWashTests : IDisposable
{
    public void Dispose()
    {
        Screen.Resize(width: 1280, height: 720);
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.RedRacer, CarSelector.BaseType.Big_1_White, CarSelector.TopType.RaceCar_Red);
    }

    [Theory]
    [InlineData(800, 450)]
    [InlineData(2560, 1440)]
    public void Rubbing_cleans_a_car_in_about_ten_seconds_at_any_resolution(int width, int height)
    {
        Screen.Resize(width, height);
        var (play, car) = OpenCarWash();

        float seconds = ScrubUntilClean(play, car, maxSeconds: 30);

        Assert.InRange(seconds, 7, 13);
    }

    [Fact]
    public void The_ladder_of_a_fire_engine_can_be_tapped()
    {
        const float AngleAfterTap = 44;
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.RedRacer, CarSelector.BaseType.Big_1_White, CarSelector.TopType.Truck_Fire);
        var (play, car) = OpenCarWash();
        play.Tap("Ladder");
        Assert.Equal(AngleAfterTap, car.kind.Ladder!.Transform.LocalEulerAngles.X, .1f);
    }

    [Fact]
    public void The_players_car_comes_first()
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.WhitePug, CarSelector.BaseType.Small, CarSelector.TopType.SmallCar_Green);

        var (_, car) = OpenCarWash();

        Assert.Equal(CarSelector.TopType.SmallCar_Green, car.kind.topType);
    }

    [Fact]
    public void Each_car_differs_from_the_previous_one()
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.WhitePug, CarSelector.BaseType.Small, CarSelector.TopType.SmallCar_Green);
        var (play, car) = OpenCarWash();
        for (int i = 0; i < 6; i++)
        {
            var previousTop = car.kind.topType;
            while (!car.top.IsClean) car.top.Splash();
            car = WaitForNextCar(play, car);
            Assert.NotEqual(previousTop, car.kind.topType);
        }
    }

    [Fact]
    public void The_next_car_waits_for_a_clean_one_to_drive_off_even_if_the_player_was_away()
    {
        var (play, car) = OpenCarWash();
        while (!car.top.IsClean) car.top.Splash();

        play.Wait(1.5f).Tap("Right arrow").WaitUntil(static () => !IsInCarWash).Tap("Left arrow");

        play.WaitUntil(() => CarWashController.Instance!.currentCar is { } next && next != car);
        Assert.False(car.IsAlive);
    }

    static bool IsInCarWash => SubSceneSession.Current is not { HasArrived: true } session || session.Object.Scene.Name == "Cars/Wash";

    /// <summary>Scrubs the middle of a car with a finger until the car is clean. Returns the elapsed time in seconds.</summary>
    static float ScrubUntilClean(PlaySession play, CarWashCar car, float maxSeconds)
    {
        const float StrokeSeconds = .25f;
        var centre = Camera.Main!.ToScreen(car.top.GetBounds().Centre).AsVector2();
        // Offset from the centre to the right end of the scrubbing movement.
        var stroke = new Vector2(.125f, 0) * Screen.Height;
        var finger = play.Touch(centre);
        float seconds = 0;
        while (!car.top.IsClean && seconds < maxSeconds)
        {
            bool movesRight = seconds % (2 * StrokeSeconds) < StrokeSeconds;
            finger.MoveTo(movesRight ? centre + stroke : centre - stroke, seconds: StrokeSeconds);
            seconds += StrokeSeconds;
        }
        finger.Lift();
        return seconds;
    }

    static (PlaySession Play, CarWashCar Car) OpenCarWash()
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("Cars/Wash"));
        return (play, WaitForNextCar(play, previous: null));
    }

    static CarWashCar WaitForNextCar(PlaySession play, CarWashCar? previous)
    {
        play.WaitUntil(() => CarWashController.Instance?.currentCar is { top.IsReadyToWash: true } current && current != previous,
            timeout: 20);
        return CarWashController.Instance!.currentCar!;
    }
}
