namespace Mobbi.RacingCars.Tests;

sealed class RaceRound() : Round("RaceOn/Race")
{
    SceneController_GPRX race = null!;
    readonly HashSet<string> reported = [];
    int turns;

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
        Once(stars == 1, "One star");
        Once(stars == 6, "Six stars");
        Once(race.splatEffect.water.IsShowing, "Splash!");
        Once(race.splatEffect.bananaSplatImages.Exists(static splat => splat.Object.IsActive), "A banana peel");
        Once(race.roadManager.passingCar.Object.IsActive && CanSee(race.roadManager.passingCar), "Somebody comes past");
        Greet([race.roadManager.passingCar], "Hello there!");
        Greet(All<BrokenDownCar_GPRX>().Where(static car => car.Transform.Position.Z < 5), "A car waves for help");
        if (race.roadManager.IsBoosting && reported.Add("Faster!"))
        {
            Wait(1);
            Show("Faster!");
        }
        Once(race.roadManager.ActiveObstacles.Any(static obstacle => obstacle is FinishLine_GPRX && obstacle.Transform.Position.Z < 2),
            "There is the finish line");
    }

    void Greet(IEnumerable<Component> cars, string words)
    {
        if (reported.Contains(words) || cars.FirstOrDefault(car => car.Object.IsActiveInHierarchy && CanTouch(car)) is not { } car) return;
        Tap(car);
        Once(true, words);
    }

    void Once(bool isSo, string words)
    {
        if (isSo && reported.Add(words)) Show(words);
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
        if (turns++ % 3 == 2) Drag(race.car, onto: lane with { Y = .9f });
        else Tap(position);
    }
}
