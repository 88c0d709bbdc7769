namespace Mobbi.Cars.Tests;

public sealed class DesertStationTests : DesertFixture
{
    [Fact]
    public void The_horn_answers_taps_as_soon_as_the_car_needs_a_station()
    {
        Tap(controller.car);
        DriveUntil(() => controller.ActiveStation is not null);

        Tap(controller.car);

        Assert.True(Sound.IsPlaying(controller.car.anim.hornSound));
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
    }

    [Fact]
    public void Repeated_taps_do_not_restart_the_service_at_a_station()
    {
        Tap(controller.car);
        WaitUntilCarBrakes();
        play.WaitUntil(() => controller.IsAtStation);

        Tap(controller.car);
        Tap(controller.car);

        play.WaitUntil(() => !controller.IsServing);
        Assert.Equal(2, controller.ActiveStation!.Step);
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
    public void The_charging_cable_does_not_lag_behind_the_scrolling_ground()
    {
        var station = controller.stations.OfType<DB_StationFuel>().Single();
        controller.stationIndex = Array.IndexOf(controller.stations, station);
        Tap(controller.car);
        DriveUntil(() => station.Object.IsActive);

        play.Wait(1);

        // The attendant holds the cable to the left of the charging post.
        var cable = station.hose.Require<LineRenderer>();
        float rightEnd = Enumerable.Range(0, cable.Count).Max(point => cable[point].X);
        Assert.Equal(station.hose.hoseAnchor.Position.X, rightEnd, .1f);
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
}
