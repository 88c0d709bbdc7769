namespace Mobbi.RacingCars.Tests;

public sealed class PassingCarTests : RaceFixture
{
    [Fact]
    public void A_car_that_appears_during_a_boost_slows_down_the_road_but_does_not_end_the_boost()
    {
        StartRace();
        race.TriggerSpeedBooster();
        Assert.Equal(2, Road.StepMultiplier);

        SpawnPassingCar();
        Assert.Equal(.5f, Road.StepMultiplier);

        play.Wait(.5f);
        Assert.Equal(2, Road.StepMultiplier);

        play.Wait(2.2f);
        Assert.Equal(1, Road.StepMultiplier);
    }

    [Fact]
    public void Only_one_car_passes_at_a_time()
    {
        StartRace();

        Assert.True(Road.TrySpawnPassingCar(race.roadsLanes[0], 0));
        Assert.False(Road.TrySpawnPassingCar(race.roadsLanes[1], 1));
    }

    [Fact]
    public void A_passing_car_stays_on_the_screen_until_the_scene_has_left_it()
    {
        StartRace();
        SpawnPassingCar();
        play.Wait(1).Tap("Right arrow").Wait(.3f);
        Assert.True(Road.passingCar.Object.IsActive);

        play.Wait(4).Tap("Left arrow").Wait(4);
        Assert.False(Road.passingCar.Object.IsActive);
    }

    [Fact]
    public void A_passing_car_takes_off_only_once_although_it_touches_the_ramp_for_several_frames()
    {
        StartRace();
        SpawnPassingCar();
        play.Wait(.5f);
        var car = Road.passingCar;
        float groundHeight = car.Transform.LocalPosition.Y;
        var ramp = new SceneObject(name: "Ramp").Add<BoxCollider>().Object.Add<Ramp_GPRX>();

        for (int frame = 0; frame < 12; frame++)
        {
            ramp.TriggerObstacleHit(car);
            play.Wait(Time.FrameSeconds);
        }

        Assert.InRange(car.Transform.LocalPosition.Y - groundHeight, 1, 2);
        Assert.True(ramp.CanBeHit);
    }
}
