namespace Mobbi.SchoolDays.Tests;

/// <summary>
/// Automated playthrough of the school bus: changes lanes, speeds up, picks up each waiting kid, and drives on until the kids wave at the
/// school and the next trip begins.
/// </summary>
sealed class BusPlaythrough() : Playthrough("SchoolDays/Bus")
{
    BusSceneController game = null!;
    Bus bus = null!;
    StopManager route = null!;
    Stop? shownStop;

    protected override void Play()
    {
        game = Require<BusSceneController>();
        bus = Require<Bus>();
        route = Require<StopManager>();
        WaitUntil("the bus is on the road", () => !bus.IsAutoDriving);
        if (route.ActiveStop is null) TryDriving();
        shownStop = null;
        RepeatUntil("the bus has come to the school", () => game.IsBusParked && route.IsFinalStop, ServeStop, timeout: 300);
        Wait(3);
        TakeScreenshot("Good morning, school!");
        WaitForReward("a new trip begins", () => !route.IsFinalStop && route.stops.TrueForAll(static stop => stop.IsStopAvailable));
    }

    void TryDriving()
    {
        Drag(bus, Target.Beside(bus, 0, .22f));
        TakeScreenshot("Another lane");
        Tap(bus);
        Tap(bus);
        Wait(.6f);
        TakeScreenshot("Off on a rainbow");
    }

    void ServeStop()
    {
        if (!game.IsBusParked || route.ActiveStop is not { } stop) return;
        if (stop.Crossing is not null) WatchCrossing(stop);
        else if (stop.IsStopAvailable) BoardKid(stop.kid!);
        else DriveOn(stop);
    }

    void WatchCrossing(Stop stop)
    {
        if (shownStop == stop) return;
        Wait(2.2f);
        TakeScreenshot("Somebody crosses the road");
        shownStop = stop;
    }

    void BoardKid(Tottle_SD kid)
    {
        if (kid.IsIdle && CanTouch(kid))
        {
            if (PickRandom(true, false)) Tap(kid);
            else Drag(kid, bus.GetAvailablePassengerSeat()!);
        }
        Wait(1.5f);
    }

    void DriveOn(Stop stop)
    {
        if (shownStop != stop) TakeScreenshot($"{bus.Passengers.Count} on board");
        shownStop = stop;
        Tap(bus);
        Wait(1);
    }
}
