namespace Mobbi.RacingCars.Tests;

/// <summary>Automated playthrough of the race: starts at the green light and steers the car to the finish line.</summary>
sealed class RaceRound() : Round("RaceOn/Race")
{
    SceneController_GPRX race = null!;
    readonly HashSet<string> shownCaptions = [];
    int laneChanges;

    protected override void Play()
    {
        race = Require<SceneController_GPRX>();
        if (!race.IsRacing)
        {
            Greet(race.npcCars, "A rival hops");
            WaitUntil("the light is green", () => race.IsRacing || !race.roadManager.TrafficStop && race.car.IsTouchable);
            Show("Green!");
            Until("off it goes", () => race.IsRacing, () => Tap(race.car));
            Wait(1);
            Show("Off it goes");
        }
        var flag = ListenFor("flag_trans");
        Until("the finish line", flag, () =>
        {
            ReportMilestones();
            Steer();
        });
        Wait(.5f);
        Reward("the flag is waved", flag);
    }

    void ReportMilestones()
    {
        int stars = race.collectableManager.CollectableCount;
        ShowOnce(stars == 1, "One star");
        ShowOnce(stars == 6, "Six stars");
        ShowOnce(race.splatEffect.water.IsShowing, "Splash!");
        ShowOnce(race.splatEffect.bananaSplatImages.Exists(static splat => splat.Object.IsActive), "A banana peel");
        ShowOnce(race.roadManager.passingCar.Object.IsActive && CanSee(race.roadManager.passingCar), "Somebody comes past");
        Greet([race.roadManager.passingCar], "Hello there!");
        Greet(All<BrokenDownCar_GPRX>().Where(static car => car.Transform.Position.Z < 5), "A car waves for help");
        if (race.roadManager.IsBoosting && shownCaptions.Add("Faster!"))
        {
            Wait(1);
            Show("Faster!");
        }
        ShowOnce(race.roadManager.ActiveObstacles.Any(static obstacle => obstacle is FinishLine_GPRX && obstacle.Transform.Position.Z < 2),
            "There is the finish line");
    }

    void Greet(IEnumerable<Component> cars, string caption)
    {
        var car = cars.FirstOrDefault(car => car.Object.IsActiveInHierarchy && CanTouch(car));
        if (car is null || shownCaptions.Contains(caption)) return;
        Tap(car);
        ShowOnce(condition: true, caption);
    }

    void ShowOnce(bool condition, string caption)
    {
        if (condition && shownCaptions.Add(caption)) Show(caption);
    }

    void Steer()
    {
        var star = race.roadManager.ActiveObstacles.OfType<Collectable_GPRX>()
            .Where(static star => star.CanBeHit && star.Transform.Position.Z > -15)
            .MinBy(static star => star.Transform.Position.Z);
        if (star is null || star.Transform.Position.Z > 25 || !race.car.CanSwapLanes || race.car.FreezeCarRotation) return;
        var lane = race.roadsLanes.Single(lane => lane.X == star.LaneOffset);
        if (lane == race.car.RoadLane) return;
        var position = lane with { Y = 0, Z = -13 };
        laneChanges++;
        if (laneChanges % 3 == 0) Drag(race.car, onto: lane with { Y = .9f });
        else Tap(position);
    }
}
