using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.RacingCars.Tests;

public sealed class RaceTests
{
    readonly PlaySession play = RaceOnTestScenes.Open("Race");
    readonly SceneController_GPRX race = SceneController_GPRX.Instance;

    RoadManager_GPRX Road => race.roadManager;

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

    [Fact]
    public void At_a_green_light_a_drag_makes_the_car_jump_and_a_tap_starts_it()
    {
        play.WaitUntil(() => !Road.TrafficStop).Wait(1);
        var car = race.car;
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
    public void Ten_stars_bring_the_finish_line_and_reset_the_count()
    {
        StartRace();

        for (int i = 0; i < 10; i++) race.CollectStart();

        Assert.Equal(0, race.collectableManager.CollectableCount);
        play.WaitUntil(() => Road.ActiveObstacles.Any(static obstacle => obstacle is FinishLine_GPRX), timeout: 3);
    }

    [Fact]
    public void Confetti_flies_in_from_the_edges_of_the_screen()
    {
        StartRace();
        play.Wait(2);

        var confetti = race.collectableManager.confettiCelebration;
        Assert.All([confetti.confettiLeft, confetti.confettiCenter, confetti.confettiRight], cannon =>
        {
            var position = Camera.GetCameraOf(race).ToViewport(cannon.Transform.Position);
            Assert.True(position is { X: > -.2f and < 1.2f, Y: > -.2f and < 1.2f }, $"{position}");
        });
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
    public void Only_engines_and_cheers_are_heard_if_background_music_is_switched_off()
    {
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);

        StartRace();

        Assert.True(Sound.IsPlaying(Audio_RacingCars.SFX.rem_kids_cheer));
        Assert.False(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_grandprix_main_loop));
    }

    [Fact]
    public void Spectators_jump_on_their_own_seats()
    {
        const int FrameCount = 300;
        const float FrameSeconds = 1 / 60f;
        var stand = Scenes.FindAll<Bleachers_GPRX>().First(static stand => stand.isOnStartingLine);
        var spectator = stand.crowdBrickHeads[^1].Transform;
        float seatHeight = spectator.LocalPosition.Y;

        float maxJumpHeight = 0;
        for (int frame = 0; frame < FrameCount; frame++)
        {
            play.Wait(FrameSeconds);
            maxJumpHeight = MathF.Max(maxJumpHeight, spectator.LocalPosition.Y - seatHeight);
        }

        Assert.InRange(maxJumpHeight, .05f, .35f);
    }

    /// <summary>Waits for the green light, and starts the player's car with a tap.</summary>
    void StartRace()
    {
        play.WaitUntil(() => !Road.TrafficStop && race.car.IsTouchable).Wait(.5f);
        var position = Camera.GetCameraOf(race).ToScreen(race.car.Transform.Position + new Vector3(0, .8f, 0));
        play.Tap(position.AsVector2());
        play.WaitUntil(() => race.IsRacing, timeout: 1);
    }

    void SpawnPassingCar() => Assert.True(Road.TrySpawnPassingCar(race.roadsLanes[0], 0));
}
