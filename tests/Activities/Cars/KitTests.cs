using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars.Tests;

public sealed class KitTests
{
    [Fact]
    public void The_finished_car_of_the_player_is_remembered()
    {
        SetPlayerDefinedCar(DriverType.RedRacer, BaseType.Small, TopType.SmallCar_Blue);

        Assert.Equal((DriverType.RedRacer, BaseType.Small, TopType.SmallCar_Blue), GetPlayerDefinedCar());
    }

    [Fact]
    public void An_unfinished_car_of_the_player_is_replaced_by_a_random_dream_car_with_its_driver()
    {
        SetPlayerDefinedCar(DriverType.None, BaseType.Small, TopType.SmallCar_Blue);

        var cars = Enumerable.Range(0, 200).Select(static _ => GetPlayerDefinedCar()).ToHashSet();

        Assert.Equal(DreamCars.Count(), cars.Count);
        Assert.All(cars, static car => Assert.Equal(car.Driver, GetDriverByTop(car.Top)));
    }

    [Fact]
    public void There_is_a_model_for_every_base_and_top()
    {
        Assert.Equal(Enum.GetValues<BaseType>().Except([BaseType.None]), CarBases.All.Keys.Order());
        Assert.Equal(Enum.GetValues<TopType>().Except([TopType.None]), CarTops.All.Keys.Order());
    }

    [Fact]
    public void Every_top_fits_all_bases_of_its_size_and_its_seat_is_above_the_deck()
    {
        var scene = new TestScene();
        PlaySession.Open(scene);
        foreach (var top in CarTops.All.Values)
        {
            var fittingBases = CarBases.All.Values.Where(carBase => carBase.IsSmall == top.IsSmall);
            foreach (var carBase in fittingBases)
            {
                var carTop = scene.Add(new Car(carBase.Type, top.Type)).GetInChildren<ComponentType_Top>()!;
                Assert.Equal(CarBase.DeckHeight, carTop.Transform.Position.Y, .001f);
                Assert.InRange(MathF.Abs(carTop.Seat.Transform.Position.Z), 0, carBase.AxleOffset);
            }
        }
    }

    [Fact]
    public void Five_taps_raise_the_ladder_and_further_taps_lower_it()
    {
        var scene = new TestScene();
        var play = PlaySession.Open(scene);
        var ladder = scene.Add(new Car(BaseType.Big_1_White, TopType.Truck_Fire)).GetInChildren<ComponentType_Top>()!.Ladder!;
        play.Wait(.1f);
        float[] angles = [.. Enumerable.Range(0, 7).Select(_ =>
        {
            ladder.TapMoveLadder();
            return MathF.Round(ladder.Transform.LocalEulerAngles.X);
        })];
        Assert.Equal([44, 33, 22, 11, 0, 11, 22], angles);
    }

    sealed class TestScene : Scene
    {
        protected override void Build() { }
    }
}
