namespace Mobbi.Cars.Tests;

public sealed class DriveTests
{
    readonly PlaySession play;
    readonly DB_SceneController controller;

    public DriveTests()
    {
        CarsSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("Cars/Drive"))
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true });
        controller = DB_SceneController.Instance!;
        Assert.NotNull(controller.car.Driver.Seat);
        play.WaitUntil(() => !controller.car.IsDriving).Wait(1.5f);
    }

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
        play.Tap("Left arrow").WaitUntil(static () => IsInSubScene("Cars/Wash"));
        Tap(controller.car);
        Assert.False(controller.car.IsDriving);

        play.Tap("Right arrow").WaitUntil(static () => IsInSubScene("Cars/Drive"));
        Assert.Equal(CarSelector.DriverType.HipsterDad, ((DB_CarDriver)controller.car.Driver).type);
        Assert.Equal(CarSelector.BaseType.Big_2_Aqua, controller.car.GetInChildren<ComponentType_Base>()!.baseType);
        var top = controller.car.GetInChildren<ComponentType_Top>()!;
        Assert.Equal(CarSelector.TopType.Truck_Fire, top.topType);
        Assert.Same(top.Seat, controller.car.Driver.Seat);

        // The ladder of the new fire engine responds to taps.
        play.Wait(4).Tap("Ladder");
        Assert.Equal(44, top.Ladder!.Transform.LocalEulerAngles.X, .1f);

        static bool IsInSubScene(string name) =>
            SubSceneSession.Current is { HasArrived: true } session && session.Object.Scene.Name == name;
    }

    [Fact]
    public void A_tap_while_the_car_brakes_at_a_station_does_not_send_it_on()
    {
        Tap(controller.car);
        WaitUntilCarBrakes();
        Assert.False(controller.IsAtStation);
        Tap(controller.car);
        Assert.False(controller.car.IsDriving);
        play.WaitUntil(() => controller.IsAtStation);
        Assert.False(controller.IsServing);
        Assert.Equal(1, controller.ActiveStation!.Step);

        // Further taps do not restart the service at the station.
        Tap(controller.car);
        Tap(controller.car);
        play.WaitUntil(() => !controller.IsServing);
        Assert.Equal(2, controller.ActiveStation.Step);
    }

    [Fact]
    public void Tapping_the_mechanic_splashes_no_mud()
    {
        Tap(controller.car);
        WaitUntilCarBrakes();
        play.WaitUntil(() => controller.IsAtStation).Wait(4).Tap("Mechanic");
        Assert.True(controller.IsServing);
        Assert.DoesNotContain(Scenes.FindFirst<DB_MudSplatterUI>()!.mudSplatterSprites, static mud => mud.Object.IsActive);
    }

    [Fact]
    public void The_last_flip_of_the_sign_wins()
    {
        var station = controller.stations.OfType<DB_StationStopSign>().Single();
        station.Object.IsActive = true;
        var sign = station.stopSign;
        sign.ShowGo();
        play.Wait(1.1f);
        Assert.Equal(180, sign.signMesh.LocalEulerAngles.Z, 1f);

        sign.Spin();
        play.Wait(.1f);
        Assert.True(Sound.IsPlaying("sfx_cr_mobbi_traffic_sign_stop"));

        play.Wait(.2f);
        sign.ShowStop();
        play.Wait(2);
        Assert.Equal(0, sign.signMesh.LocalEulerAngles.Z, 1f);
    }

    [Fact]
    public void Four_bird_droppings_attract_flies()
    {
        var dirt = controller.car.Get<DB_DirtyCar>()!;
        var gull = SubSceneSession.Current!.Object.Scene.FindAll<ScreenCrossingSeagull>(includeInactive: true)[0];
        play.WaitUntil(() => gull.Object.IsActive && MathF.Abs(gull.Transform.Position.X - controller.car.Transform.Position.X) < .3f,
            timeout: 60);

        gull.poopParticles!.Play();
        play.Wait(2);
        Assert.Equal(.25f, dirt.DirtinessLevel);

        dirt.IncreaseDirtLevel();
        dirt.IncreaseDirtLevel();
        Assert.Equal(.75f, dirt.DirtinessLevel);
        Assert.False(dirt.fliesParticleSystem.IsEmitting);

        dirt.IncreaseDirtLevel();
        dirt.IncreaseDirtLevel();
        Assert.Equal(1, dirt.DirtinessLevel);
        Assert.True(dirt.fliesParticleSystem.IsEmitting);
    }

    /// <summary>Waits until the car brakes at the next station. Prevents the idle timeout, which would also stop the car.</summary>
    void WaitUntilCarBrakes() => play.WaitUntil(() =>
    {
        if (Time.FrameCount % 240 == 0) controller.ResetTimeout();
        return !controller.car.IsDriving;
    });

    void Tap(IPointerClick click)
    {
        click.OnPointerClick(new());
        play.Wait(.1f);
    }
}
