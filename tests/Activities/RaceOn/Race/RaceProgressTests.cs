namespace Mobbi.RacingCars.Tests;

public sealed class RaceProgressTests : RaceFixture
{
    [Fact]
    public void A_drag_at_a_green_light_makes_the_car_jump_without_starting_it()
    {
        var car = race.car;
        play.WaitUntil(() => !Road.TrafficStop).Wait(1);
        var initialLane = car.RoadLane;
        float groundHeight = car.Transform.LocalPosition.Y;

        play.Touch(car.Object.Name).MoveTo(Pointers.Fingers[0].Position + new Vector2(200, 90))
            .WaitUntil(() => car.Transform.LocalPosition.Y > groundHeight + .2f, timeout: 1).Lift().Wait(1);

        Assert.False(Road.IsCarMoving);
        Assert.Equal(initialLane, car.RoadLane);

        play.Tap(car.Object.Name);
        Assert.True(Road.IsCarMoving);
    }

    [Fact]
    public void A_tap_at_a_green_light_starts_the_car()
    {
        play.WaitUntil(() => !Road.TrafficStop).Wait(1).Tap(race.car.Object.Name);
        Assert.True(Road.IsCarMoving);
    }

    [Fact]
    public void Every_part_of_a_lane_can_be_touched()
    {
        play.WaitUntil(() => !Road.TrafficStop);
        for (float z = -10; z < 25; z++)
        {
            var finger = play.Touch(race.roadsLanes[1] with { Y = 0, Z = z });
            Assert.Equal("Lane 2", Pointers.Fingers[0].Pressed!.Name);
            finger.Lift();
        }
    }

    [Fact]
    public void Ten_stars_bring_the_finish_line_and_reset_the_count()
    {
        StartRace();

        for (int i = 0; i < 10; i++) race.CollectStart();

        Assert.Equal(0, race.collectableManager.CollectableCount);
        play.WaitUntil(() => Road.ActiveObstacles.Any(static obstacle => obstacle is FinishLine_GPRX), timeout: 3);
    }

    [Fact]
    public void The_tenth_star_lights_up_before_the_row_is_emptied()
    {
        var lastStar = race.collectableManager.collectableUI.collectablesUi[^1];
        StartRace();

        for (int i = 0; i < 10; i++) race.CollectStart();

        Assert.Equal(RgbaColour.White, lastStar.Colour);
        play.WaitUntil(() => lastStar.Colour != RgbaColour.White, timeout: 3);
    }

    [Fact]
    public void A_booster_appears_after_ten_other_obstacles_at_the_latest()
    {
        const int MaxOtherObstacles = 10;
        const float SecondsPerObstacle = 2.6f;
        StartRace();

        play.WaitUntil(() => Road.ActiveObstacles.Any(static obstacle => obstacle is SpeedBoosters_GPRX),
            timeout: MaxOtherObstacles * SecondsPerObstacle);
    }

    [Fact]
    public void A_boosted_car_drifts_through_bends()
    {
        StartRace();

        play.WaitUntil(() =>
        {
            if (!Road.IsBoosting) race.TriggerSpeedBooster();
            return race.car.driftParticlesLeft.IsPlaying;
        });
        play.WaitUntil(() => !race.car.driftParticlesLeft.IsPlaying);
    }

    [Fact]
    public void A_short_visit_to_the_next_scene_does_not_end_the_race()
    {
        StartRace();
        race.CollectStart();

        play.GoTo("Left arrow", "Garage").GoTo("Right arrow", "Race");

        Assert.True(race.IsRacing);
        Assert.Equal(1, race.collectableManager.CollectableCount);
    }

    [Fact]
    public void A_long_visit_to_the_next_scene_ends_the_race()
    {
        StartRace();
        race.CollectStart();

        play.GoTo("Left arrow", "Garage").Wait(6).GoTo("Right arrow", "Race");
        Assert.False(race.IsRacing);
        Assert.Equal(0, race.collectableManager.CollectableCount);

        StartRace();
    }
}
