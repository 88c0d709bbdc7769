namespace Mobbi.RacingCars.Tests;

sealed class RaceRound() : Round("RaceOn/Race")
{
    SceneController_GPRX race = null!;
    int turns;

    protected override void Play()
    {
        race = The<SceneController_GPRX>();
        if (!race.IsRacing)
        {
            WaitUntil("the light is green", () => race.IsRacing || !race.roadManager.TrafficStop && race.car.IsTouchable);
            Show("Green!");
            Until("off it goes", () => race.IsRacing, () => Tap(race.car));
            Wait(1);
            Show("Off it goes");
        }
        var flag = ListenFor("flag_trans");
        int stars = race.collectableManager.CollectableCount;
        Until("the finish line", flag, () =>
        {
            if (race.collectableManager.CollectableCount != stars)
            {
                stars = race.collectableManager.CollectableCount;
                if (stars is 1 or 5 or 0) Show(stars == 0 ? "Ten stars: faster!" : stars == 1 ? "One star" : "Five stars");
            }
            Steer();
        });
        Wait(.5f);
        Show("The finish line");
        Reward("the flag is waved", flag);
    }

    void Steer()
    {
        var star = race.roadManager.ActiveObstacles.OfType<Collectable_GPRX>().Where(static star => star.CanBeHit && star.Transform.Position.Z > -15)
            .MinBy(static star => star.Transform.Position.Z);
        if (star is null || star.Transform.Position.Z > 25 || !race.car.CanSwapLanes || race.car.FreezeCarRotation) return;
        var lane = race.roadsLanes.Single(lane => lane.X == star.Aside);
        if (lane == race.car.RoadLane) return;
        var spot = lane with { Y = 0, Z = -13 };
        if (turns++ % 3 == 2) Drag(race.car, onto: lane with { Y = .9f });
        else Tap(spot);
    }
}
