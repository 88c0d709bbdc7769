namespace Mobbi.SchoolDays.Tests;

/// <summary>
/// Automated playthrough of the school bus: changes lanes, speeds up, boards each waiting child, and drives on until the children wave at
/// the school and the next trip begins.
/// </summary>
sealed class BusRound() : Round("SchoolDays/Bus")
{
    protected override void Play()
    {
        var game = Require<BusSceneController>();
        var bus = Require<Bus>();
        var route = Require<StopManager>();
        WaitUntil("the bus is on the road", () => !bus.IsAutoDriving);
        if (route.ActiveStop is null)
        {
            Drag(bus, Target.Beside(bus, 0, .22f));
            Show("Another lane");
            Tap(bus);
            Tap(bus);
            Wait(.6f);
            Show("Off on a rainbow");
        }
        Stop? previousStop = null;
        Until("the bus has come to the school", () => game.IsBusParked && route.IsFinalStop, () =>
        {
            if (!game.IsBusParked || route.ActiveStop is not { } stop) return;
            if (stop.Crossing is not null)
            {
                if (previousStop != stop) Wait(2.2f);
                if (previousStop != stop) Show("Somebody crosses the road");
                previousStop = stop;
            }
            else if (stop.IsStopAvailable)
            {
                if (stop.kid!.IsIdle && CanTouch(stop.kid))
                {
                    if (AnyOf(true, false)) Tap(stop.kid);
                    else Drag(stop.kid, bus.GetAvailablePassengerSeat()!);
                }
                Wait(1.5f);
            }
            else
            {
                if (previousStop != stop) Show($"{bus.Passengers.Count} on board");
                previousStop = stop;
                Tap(bus);
                Wait(1);
            }
        }, atMost: 300);
        Wait(3);
        Show("Good morning, school!");
        Reward("a new trip begins", () => !route.IsFinalStop && route.stops.TrueForAll(static stop => stop.IsStopAvailable));
    }
}
