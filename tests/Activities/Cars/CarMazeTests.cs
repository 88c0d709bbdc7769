namespace Mobbi.Cars.Tests;

public sealed class CarMazeTests : IDisposable
{
    public void Dispose() =>
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.RedRacer, CarSelector.BaseType.Big_1_White, CarSelector.TopType.RaceCar_Red);

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void The_childs_own_car_is_on_offer(int seed)
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.BlueJacketMan, CarSelector.BaseType.Big_1_Aqua, CarSelector.TopType.SportsCar);
        var game = Open("Cars/Maze", seed);
        var own = game.dreamCarChoices.Single(static option => option.Car.Top == CarSelector.TopType.SportsCar);
        Assert.Contains(own.CarSprite, game.selectionScreenContainer.buttons.Select(static button => button.Get<UiImage>()!.Picture));
    }

    [Fact]
    public void The_corridor_to_learn_on_waits_until_the_child_comes()
    {
        Open("Cars/Build", seed: 1);
        Assert.False(CarMazeController.HasOnboarded);
    }

    static CarMazeController Open(string place, int seed)
    {
        CarsSet.Register();
        Play.Open(PlaySet.WayTo(place), seed).RunUntil(static () => CarMazeController.Instance is not null).Run(2);
        return CarMazeController.Instance!;
    }
}
