namespace Mobbi.RacingCars.Tests;

/// <summary>Automated playthrough of the race: starts at the green light and steers the car to the finish line.</summary>
sealed class RacePlaythrough() : Playthrough("RaceOn/Race")
{
    readonly HashSet<string> shownCaptions = [];
    SceneController_GPRX race = null!;
    int laneChanges;

    protected override void Play()
    {
        race = Require<SceneController_GPRX>();
        if (!race.IsRacing) StartRace();
        var isFlagWaving = ListenFor("flag_trans");
        RepeatUntil("the finish line", isFlagWaving, () =>
        {
            ShowHighlights();
            SteerToNextStar();
        });
        Wait(.5f);
        WaitForReward("the flag is waved", isFlagWaving);
    }

    void StartRace()
    {
        TapOnce(race.npcCars, "A rival hops");
        WaitUntil("the light is green", () => race.IsRacing || !race.roadManager.TrafficStop && race.car.IsTouchable);
        TakeScreenshot("Green!");
        RepeatUntil("off it goes", () => race.IsRacing, () => Tap(race.car));
        Wait(1);
        TakeScreenshot("Off it goes");
    }

    /// <summary>Takes screenshots of the highlights of the race, and taps other cars to greet them.</summary>
    void ShowHighlights()
    {
        var road = race.roadManager;
        int stars = race.collectableManager.CollectableCount;
        TakeScreenshotOnce(stars == 1, "One star");
        TakeScreenshotOnce(stars == 6, "Six stars");
        TakeScreenshotOnce(race.splatEffect.water.IsShowing, "Splash!");
        TakeScreenshotOnce(race.splatEffect.bananaSplatImages.Exists(static splat => splat.Object.IsActive), "A banana peel");
        TakeScreenshotOnce(road.passingCar.Object.IsActive && CanSee(road.passingCar), "Somebody comes past");
        TapOnce([road.passingCar], "Hello there!");
        TapOnce(FindAll<BrokenDownCar_GPRX>().Where(static car => car.Transform.Position.Z < 5), "A car waves for help");
        if (road.IsBoosting) ShowBoost();
        TakeScreenshotOnce(road.ActiveObstacles.Any(static obstacle => obstacle is FinishLine_GPRX && obstacle.Transform.Position.Z < 2),
            "There is the finish line");
    }

    void ShowBoost()
    {
        const string Caption = "Faster!";
        if (!shownCaptions.Add(Caption)) return;
        // Waits for the rainbow behind the car, which needs some time to appear.
        Wait(1);
        TakeScreenshot(Caption);
    }

    /// <summary>Taps the first touchable car, and takes a screenshot. Does nothing if the caption has already been used.</summary>
    void TapOnce(IEnumerable<Component> cars, string caption)
    {
        var car = cars.FirstOrDefault(car => car.Object.IsActiveInHierarchy && CanTouch(car));
        if (car is null || shownCaptions.Contains(caption)) return;
        Tap(car);
        TakeScreenshotOnce(condition: true, caption);
    }

    void TakeScreenshotOnce(bool condition, string caption)
    {
        if (condition && shownCaptions.Add(caption)) TakeScreenshot(caption);
    }

    /// <summary>Moves the car to the lane of the next star, by tapping the lane or, one time in three, by dragging.</summary>
    void SteerToNextStar()
    {
        const float MaxDistance = 25;
        var star = race.roadManager.ActiveObstacles.OfType<Collectable_GPRX>()
            .Where(static star => star.CanBeHit && star.Transform.Position.Z > -15)
            .MinBy(static star => star.Transform.Position.Z);
        if (star is null || star.Transform.Position.Z > MaxDistance) return;
        if (!race.car.CanSwapLanes || race.car.FreezeCarRotation) return;
        var lane = race.roadsLanes.Single(lane => lane.X == star.LaneOffset);
        if (lane == race.car.RoadLane) return;
        laneChanges++;
        if (laneChanges % 3 == 0) Drag(race.car, onto: lane with { Y = .9f });
        else Tap(lane with { Y = 0, Z = -13 });
    }
}
