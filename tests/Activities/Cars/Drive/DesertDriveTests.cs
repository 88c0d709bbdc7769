namespace Mobbi.Cars.Tests;

public sealed class DesertDriveTests : DesertFixture
{
    DB_DirtyCar Dirt => controller.car.Get<DB_DirtyCar>()!;

    [Fact]
    public void Without_taps_the_car_stops_on_the_road_and_has_no_needs_until_it_is_sent_on()
    {
        Tap(controller.car);
        Assert.True(controller.car.IsDriving);

        play.Wait(10);
        Assert.False(controller.car.IsDriving);

        play.Wait(20);
        Assert.Null(controller.ActiveStation);

        Tap(controller.car);
        play.Wait(6);
        Assert.NotNull(controller.ActiveStation);
    }

    [Fact]
    public void The_player_returns_to_the_car_that_was_built_last()
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.HipsterDad, CarSelector.BaseType.Big_2_Aqua, CarSelector.TopType.Truck_Fire);
        GoTo("Cars/Wash", arrow: "Left arrow");
        GoTo("Cars/Drive", arrow: "Right arrow");

        Assert.Equal(CarSelector.DriverType.HipsterDad, ((DB_CarDriver)controller.car.Driver).type);
        Assert.Equal(CarSelector.BaseType.Big_2_Aqua, controller.car.GetInChildren<ComponentType_Base>()!.baseType);
        var top = controller.car.GetInChildren<ComponentType_Top>()!;
        Assert.Equal(CarSelector.TopType.Truck_Fire, top.topType);
        Assert.Same(top.Seat, controller.car.Driver.Seat);
    }

    [Fact]
    public void The_ladder_of_a_new_fire_engine_responds_to_taps()
    {
        const float AngleAfterTap = 44;
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.HipsterDad, CarSelector.BaseType.Big_2_Aqua, CarSelector.TopType.Truck_Fire);
        GoTo("Cars/Wash", arrow: "Left arrow");
        GoTo("Cars/Drive", arrow: "Right arrow");

        play.Wait(4).Tap("Ladder");

        Assert.Equal(AngleAfterTap, controller.car.GetInChildren<ComponentType_Top>()!.Ladder!.Transform.LocalEulerAngles.X, .1f);
    }

    [Fact]
    public void The_car_does_not_start_while_the_player_is_elsewhere()
    {
        GoTo("Cars/Wash", arrow: "Left arrow");

        Tap(controller.car);

        Assert.False(controller.car.IsDriving);
    }

    [Fact]
    public void A_dropping_of_a_seagull_above_the_car_makes_it_dirty()
    {
        var gull = SubSceneSession.Current!.Object.Scene.FindAll<ScreenCrossingSeagull>(includeInactive: true)[0];
        play.WaitUntil(() => gull.Object.IsActive && MathF.Abs(gull.Transform.Position.X - controller.car.Transform.Position.X) < .3f,
            timeout: 60);

        gull.poopParticles!.Play();
        play.Wait(2);

        Assert.Equal(.25f, Dirt.DirtinessLevel);
    }

    [Fact]
    public void Flies_come_when_the_car_is_completely_dirty()
    {
        for (int dropping = 0; dropping < 3; dropping++) Dirt.IncreaseDirtLevel();
        Assert.Equal(.75f, Dirt.DirtinessLevel);
        Assert.False(Dirt.fliesParticleSystem.IsEmitting);

        Dirt.IncreaseDirtLevel();
        Assert.Equal(1, Dirt.DirtinessLevel);
        Assert.True(Dirt.fliesParticleSystem.IsEmitting);
    }

    [Fact]
    public void A_car_cannot_get_more_than_completely_dirty()
    {
        for (int dropping = 0; dropping < 5; dropping++) Dirt.IncreaseDirtLevel();
        Assert.Equal(1, Dirt.DirtinessLevel);
    }

    void GoTo(string scene, string arrow) => play.Tap(arrow).WaitUntil(() =>
        SubSceneSession.Current is { HasArrived: true } session && session.Object.Scene.Name == scene);
}
