using static Mobbi.RescueAdventure.StopAndGoController.SceneState;

namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the pedestrian crossing: drags a car back, stops the traffic for waiting pedestrians, tips the bed of the
/// truck, and lets the cars drive on.
/// </summary>
sealed class CrossingPlaythrough() : Playthrough("RescueAdventure/Crossing")
{
    StopAndGoController game = null!;
    PoliceMan police = null!;

    protected override void Play()
    {
        game = Require<StopAndGoController>();
        police = Require<PoliceMan>();
        RepeatUntil("cars drive", () => game.State == TrafficMoving, () =>
        {
            if (game.State == TrafficStopped) Tap(police);
        });
        PushCarBack();
        WaitUntil("somebody wants to cross", () => game.PedestriansAreWaiting, timeout: 60);
        TakeScreenshot("Somebody waits");
        StopTraffic();
        if (game.FrontVehicle is { } first && CanTouch(first)) Tap(first);
        WaitForReward("all are across, and glad", () => game.State == TrafficStopped && IsAnyoneCelebrating(), timeout: 60);
        TapTruckBed();
        // The policeman shakes his head as long as pedestrians are on the road.
        RepeatUntil("the cars drive on", () => game.IsTrafficMoving, () => Tap(police));
        TakeScreenshot("Off you go");
    }

    void PushCarBack()
    {
        if (game.vehicles.Find(candidate => game.IsVehicleInScreenBounds(candidate) && CanTouch(candidate)) is not { } car) return;
        Press(car).MoveBy(-.25f, 0).Lift();
        TakeScreenshot("Back a little!");
    }

    // Taps the policeman until the cars stop, and waits until the pedestrians cross.
    void StopTraffic()
    {
        var hasSomebodyCrossed = Watch(() => game.State == PeopleCrossing);
        var isTrafficHalting = () => game.State is TrafficStopping or TrafficStopped or PeopleCrossing;
        RepeatUntil("the cars stop", isTrafficHalting, () => Tap(police));
        WaitUntil("somebody crosses", hasSomebodyCrossed);
        TakeScreenshot("The road is free");
    }

    void TapTruckBed()
    {
        if (FindAll<TruckContainer>().Find(candidate => CanTouch(candidate)) is not { } bed) return;
        Tap(bed);
        Wait(1);
        TakeScreenshot("Oops");
    }

    bool IsAnyoneCelebrating() =>
        FindAll<Pedestrian>().Concat<IPedestrian>(FindAll<PedestrianAnimal>()).Any(static pedestrian => pedestrian.IsCelebrating);
}
